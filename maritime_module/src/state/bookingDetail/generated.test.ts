/*
 * Books twenty generated shipments in the sandbox and checks that editing without a change, and
 * booking again, give the same order. `book` fills the form by seeded dice and returns
 * `confirmAgain`, which takes a form filled by `startEdit` or `startDuplicate` through the steps
 * once more. Each confirmation ends with the saved booking loaded in the detail, and the next edit
 * or duplicate starts from there.
 */
import { onReceiveDestination } from '@common/state/actions';
import {
  onConfirmBooking,
  submitNormalEdit,
} from '@maritime/screens/CreateBookingStepThree/confirm/operations';
import { createDice } from '@sandbox/dice';
import { doorAt, toShipmentStepThree } from '@sandbox/shipmentForm';
import { openSandbox, settled } from '@sandbox/testing';
import { employeeOf } from '@sandbox/world/people';
import { stepShipment } from '@sandbox/world/shipments/lifecycle';
import type { Shipment } from '@sandbox/world/shipments/types';
import * as change from '../createBooking/createBookingSlice';
import * as run from '../createBooking/operations';
import { setBookingId } from './bookingDetailSlice';
import { getBookingDetail } from './operations';
import { startDuplicate, startEdit } from './operations/bookAgain';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const STEPS = { areOpen: () => true, showDetail: () => {} };

/** A shipment as somebody may make it, open in its detail. */
const book = async (seed: number) => {
  // The same seed repeats the same choices. They depend on the order of the draws, so a draw added
  // in the middle changes what follows it for every seed.
  const dice = createDice(seed);
  const companyId = dice.pick([undefined, ...employeeOf('ID').companies.map(({ id }) => id)]);
  const { sandbox, store } = openSandbox({ customer: employeeOf('ID'), companyId });
  const { dispatch } = store;
  const form = () => store.getState().maritime.createBooking;
  const contact = (contactName: string) => ({
    contactName,
    contactPhone: `8155500${100 + dice.below(900)}`,
    contactDialCode: dice.pick(['62', '66']),
    locationDetail: dice.pick(['', 'Gate 3']),
  });
  // An edit that is still proposed counts before the order it would replace. The clone keeps later
  // changes in the sandbox out of the snapshot that the test compares.
  const orderOf = (id: string) => {
    const { order, proposed } = sandbox.world.shipments.get(id) as Shipment;
    return structuredClone(proposed ?? order);
  };
  /** Confirms what the form holds, and opens it. */
  const confirm = async () => {
    const id = String(form().draftBooking?.streamId);
    // Emptied so that only the saves of this confirmation are counted: there must be exactly one,
    // and it must succeed.
    sandbox.requests.length = 0;
    dispatch(form().flow === 'edit' ? submitNormalEdit(STEPS) : onConfirmBooking(STEPS));
    await settled(1500);
    const saves = sandbox.requests.filter(({ path }) => /(edit|confirmation)$/.test(path));
    expect(saves.map(({ status }) => status)).toEqual([200]);
    dispatch(setBookingId(id));
    await dispatch(getBookingDetail());
    return { id, order: orderOf(id) };
  };
  // Without a destination the form keeps the sailings it was filled with, which is what the
  // comparison is about. With one, the goods go elsewhere and sailings are chosen afresh.
  const confirmAgain = async (destination?: string) => {
    await settled(1000);
    if (destination) dispatch(onReceiveDestination(doorAt(destination)));
    await dispatch(run.fetchShipSchedule());
    // Has to follow the fetch, since the indexes point into the schedules that it brings.
    if (destination) dispatch(change.setActiveSchedulesIndexes([0, 1]));
    // A form that already carries a draft keeps it, and with it the id under which the shipment is
    // saved.
    if (!form().draftBooking) await dispatch(run.createBooking());
    await dispatch(run.fetchInitialStepThree({ isD2d: form().serviceType === 'D2D' }));
    await settled();
    return confirm();
  };

  const isFromDoor = dice.isOdd();
  await toShipmentStepThree(dispatch, isFromDoor ? 'door' : 'port');
  const first = dice.below(4);
  // Two neighbouring sailings: a draw of 2 selects 2 and 3.
  dispatch(change.setActiveSchedulesIndexes([first, first + 1]));
  await dispatch(run.fetchInitialStepThree({ isD2d: isFromDoor }));
  await settled();
  if (isFromDoor && dice.isOdd()) dispatch(change.selectExtraService());
  dispatch(change.setGoodInsuranceSelected(1 + dice.below(3)));
  // Invoice can be drawn only for a customer who books for a company; otherwise SMD fills its
  // place.
  dispatch(change.setPayMethod(dice.pick(['SMD', 'NSA', companyId ? 'Invoice' : 'SMD'])));
  const pickupContact = contact('Sari');
  const requireSignature = !isFromDoor || dice.isOdd();
  dispatch(
    change.setContacts({ pickupContact, destinationContact: contact('Andi'), requireSignature }),
  );
  const booked = await confirm();
  return { sandbox, dispatch, booked, confirmAgain, isFromDoor, dice };
};

test.each(Array.from({ length: 20 }, (_, seed) => seed))(
  'shipment %i is the same after an edit that changes nothing, and when it is booked again',
  async (seed) => {
    const { sandbox, dispatch, booked, confirmAgain, isFromDoor, dice } = await book(seed);
    const { switches } = sandbox.world.sea;
    // Switched after the booking is made, before the edit fetches its schedules.
    switches.sailings = dice.pick(['some', 'late']);
    // A shipment from the door that no driver has accepted is withdrawn by the edit and booked
    // anew. The others are changed in place.
    const isWithdrawn = isFromDoor && dice.isOdd();
    if (isFromDoor && !isWithdrawn) stepShipment(sandbox, booked.id, 'accept');
    await dispatch(getBookingDetail());
    dispatch(startEdit(() => {}));
    // The comparison includes the id, so even a withdrawn shipment must come back under its own.
    expect(await confirmAgain()).toEqual(booked);

    switches.sailings = 'late';
    dispatch(startDuplicate(() => {}));
    const copy = await confirmAgain();
    // Here the order must match while the id must not: a duplicate is a shipment of its own.
    expect(copy.id).not.toBe(booked.id);
    expect(copy.order).toEqual(booked.order);

    if (isFromDoor) stepShipment(sandbox, copy.id, 'accept');
    await dispatch(getBookingDetail());
    dispatch(startEdit(() => {}));
    // The last edit moves the destination on purpose, so only the new address is checked, not the
    // whole order.
    const { order } = await confirmAgain('ID-Surabaya-0-0');
    expect(order.destination.address).toContain('Surabaya');
  },
);
