/*
 * Runs the booking operations against the sandbox backend, starting from a filled third step, and
 * checks both what the store holds and what was sent. The cases cover a plain confirmation, one
 * whose answer is lost, missing pickup windows, and edits at various distances from the pickup.
 * The helpers lose and edit build the shared starting points. They return functions that read the
 * current state, so a test can change the form and go through the same step again.
 */
import { onReceivePickup, setUserInfo } from '@common/state/actions';
import type { GivenReply } from '@sandbox/backend/sandbox';
import {
  atStepThree,
  doorAt,
  fillShipmentContactsAndBank,
  toShipmentStepThree,
} from '@sandbox/shipmentForm';
import { openSandbox, settled } from '@sandbox/testing';
import { HOUR } from '@sandbox/world/booking/facts';
import { stepShipment } from '@sandbox/world/shipments/lifecycle';
import dayjs from 'dayjs';
import { setBookingId } from '../bookingDetail/bookingDetailSlice';
import { getBookingDetail } from '../bookingDetail/operations';
import { toEditedForm } from '../bookingDetail/rules/toForm';
import {
  resetForm,
  selectExtraService,
  setActiveSchedulesIndexes,
  setGoodItems,
  updateDataFromEditMode,
} from './createBookingSlice';
import {
  confirmBooking,
  createBooking,
  fetchInitialStepThree,
  fetchShipSchedule,
} from './operations';
import { selectTargetPrices } from './prices';
import type { GoodItem } from './types';

test.each([
  ['door', 'Approved'],
  ['port', 'Booked'],
] as const)('from a %s, the service books at the total that was shown', async (start, status) => {
  const { sandbox, dispatch, state, kept } = await atStepThree(openSandbox(), start);
  if (start === 'door') dispatch(selectExtraService());
  // Taken before the confirmation, so that it is the total on offer and not one worked out from a
  // form that has changed since.
  const { total } = selectTargetPrices(state());
  await dispatch(confirmBooking());
  await settled();
  // Comparing the failed requests themselves with an empty list shows them when the test breaks,
  // which a count would not.
  expect(sandbox.requests.filter((request) => request.status >= 400)).toEqual([]);
  expect(kept()).toMatchObject({ statusValue: status, detail: { totalPrice: total } });
});

describe('a confirmation whose answer was lost', () => {
  beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
  afterEach(() => jest.useRealTimers());

  // Fills the form first and arms the fault afterwards, so that only the confirmation is
  // disturbed. It makes the first attempt itself and returns its outcome as first.
  const lose = async (others: GivenReply[] = [], status?: number) => {
    const world = await atStepThree(openSandbox(), 'port');
    const { sandbox, store, dispatch, state } = world;
    const confirm = async () => {
      // As step two does: the form has dropped its draft since the host's report.
      if (!state().createBooking.draftBooking) await dispatch(createBooking());
      // Not awaited at once: the operation may be waiting for timers that move only while settled
      // runs, so an await here could hang. The last part of the action type is then the outcome,
      // "fulfilled" or "rejected".
      const confirming = dispatch(confirmBooking());
      await settled(5000);
      return (await confirming).type.split('/').at(-1);
    };
    sandbox.trouble.replies = [{ path: 'confirmation', isLost: true, status, times: 1 }, ...others];
    const first = await confirm();
    // The host may report the customer at any time.
    dispatch(setUserInfo(store.getState().user));
    const form = () => state().createBooking;
    const sent = () => sandbox.requests.filter(({ path }) => path.endsWith('/confirmation')).length;
    const told = () => store.getState().setting.fullScreenLayout.errorMsg;
    return { ...world, first, confirm, form, sent, told };
  };
  // Refuses two requests for the version, which keeps the first attempt from learning what became
  // of the shipment. The tests count on the fault being used up by then, as their second attempt
  // does find it.
  const UNSEEN = { path: '/version', status: 429, times: 2 };

  test.each([undefined, 409])(
    'is a success once the shipment is found, also if a repeat gets %p',
    async (status) => {
      const { first, form, sent } = await lose([], status);
      // The count of 1 matters as much as the outcome: the success is established without a second
      // confirmation being sent.
      expect([first, form().isBooked, sent()]).toEqual(['fulfilled', true, 1]);
    },
  );

  test('and that can’t be looked up, is not sent again', async () => {
    const { first, told, confirm, form, sent } = await lose([UNSEEN]);
    expect([first, told(), form().isBooked]).toEqual([
      'rejected',
      expect.stringContaining('hear whether'),
      undefined,
    ]);
    // The elements are evaluated from left to right, so confirm has to stay first for the others
    // to see its effects. The count is still 1, so this success doesn't come from another
    // confirmation.
    expect([await confirm(), form().isBooked, sent()]).toEqual(['fulfilled', true, 1]);
  });

  test('is no success for what the form holds since', async () => {
    const { dispatch, confirm, form, sent, told, kept } = await lose([UNSEEN]);
    // The form now differs from what was sent, so finding the first shipment must not pass for a
    // success of this one.
    dispatch(setGoodItems(form().items.map((item) => ({ ...item, description: 'Shoes' }))));
    expect([await confirm(), told(), sent(), form().draftBooking]).toEqual([
      'rejected',
      expect.stringContaining('has been done after all'),
      1,
      null,
    ]);
    // Now she knows, and may mean it.
    expect([await confirm(), sent(), form().isBooked]).toEqual(['fulfilled', 2, true]);
    // The second confirmation did not overwrite the first shipment, which still has its old
    // description.
    expect(kept().items[0]?.description).toBe('Shirts');
  });

  test('is told before the same is booked from a new form', async () => {
    const { dispatch, confirm, sent, told } = await lose([UNSEEN]);
    // This empties the whole slice, so what reveals the earlier booking can't come from the form's
    // old contents.
    dispatch(resetForm());
    await toShipmentStepThree(dispatch, 'port');
    fillShipmentContactsAndBank(dispatch);
    expect([await confirm(), told(), sent()]).toEqual([
      'rejected',
      expect.stringContaining('has been done after all'),
      1,
    ]);
    expect([await confirm(), sent()]).toEqual(['fulfilled', 2]);
  });
});

test('without a pickup window the customer is told why, and no price is asked', async () => {
  const { sandbox, host, store, dispatch } = await atStepThree(openSandbox(), 'door');
  sandbox.world.sea.switches.windows = 'none';
  await dispatch(fetchInitialStepThree({ isD2d: true }));
  await settled();
  expect(store.getState().setting.fullScreenLayout.errorMsg).toMatch(/port to door/i);
  // As the pickup-time request is the last one, no request for a price came after it.
  expect(sandbox.requests.at(-1)?.path).toMatch(/pickup-time$/);
  expect(JSON.stringify(host.callsOf('trackEvent'))).toMatch(/Can't Get Pickup.+Vehicle Type ID/);
});

describe('an edit', () => {
  // Books from a door, has the booking accepted, and sets the clock to the given number of hours
  // before its pickup. The booking is then loaded into the form as an edit. toStepThree is left to
  // the test, which can change places, cargo or windows before calling it.
  const edit = async (hoursBefore: number) => {
    const world = await atStepThree(openSandbox(), 'door');
    const { sandbox, dispatch, state, id } = world;
    await dispatch(confirmBooking());
    stepShipment(sandbox, id, 'accept');
    const pickupAt = Number(sandbox.world.shipments.get(id)?.order.pickupAt);
    sandbox.world.clock.set(pickupAt - hoursBefore * HOUR);

    dispatch(setBookingId(id));
    await dispatch(getBookingDetail());
    // Has to come before the edited form is loaded: that is laid over the current form, and a
    // field it lacks would keep its value from the first booking.
    dispatch(resetForm());
    const booked = toEditedForm(state().bookingDetail);
    dispatch(updateDataFromEditMode(booked));
    const toStepThree = async () => {
      await dispatch(fetchShipSchedule());
      await dispatch(fetchInitialStepThree({ isD2d: true }));
      await settled();
    };
    return { ...world, bookedTime: String(booked.pickupTimeSelected), toStepThree };
  };

  test.each(['all', 'none'] as const)(
    'shortly before the pickup does not move it (%s of the later windows are open)',
    async (windows) => {
      const { sandbox, state, bookedTime, toStepThree } = await edit(1);
      sandbox.world.sea.switches.windows = windows;
      await toStepThree();
      // The two loading flags show that the requests have ended, so the time was kept after the
      // answers and not merely while they were pending.
      expect(state().createBooking).toMatchObject({
        pickupTimeSelected: bookedTime,
        pickupTime: { isLoading: false },
        targetPrice: { isLoading: false },
      });
    },
  );

  const toOtherPlace = () => onReceivePickup(doorAt('ID-Jakarta-0-1'));
  const toMoreCargo = (items: GoodItem[]) =>
    setGoodItems(items.map((item) => ({ ...item, unitQuantity: '30' })));

  // The last column moves the only window on offer. With 0 it lies on the booked day, and with 1
  // on the day before, so that the booked day is no longer available.
  test.each([
    ['another place', toOtherPlace, 0],
    ['a place from which its day is too late', toOtherPlace, 1],
    ['more cargo', toMoreCargo, 0],
  ])('for %s keeps to the windows', async (_, change, daysBefore) => {
    // At 54 hours before the pickup, even a window on the previous day is still ahead of the
    // clock.
    const { sandbox, dispatch, state, bookedTime, toStepThree } = await edit(54);
    const time = () => state().createBooking.pickupTimeSelected;
    const day = dayjs(bookedTime).subtract(daysBefore, 'day').format('YYYY-MM-DD');
    const window = { earliestTimeAtDepot: `${day}T05:00:00Z`, lastTimeAtDepot: `${day}T06:00:00Z` };
    const body = { data: { pickupWindows: { [`${day}T00:00:00Z`]: window } } };
    sandbox.trouble.replies = [{ path: 'pickup-time', status: 200, body }];
    await toStepThree();
    // Nothing has been changed yet, so the booked time stays, even in the case where the only
    // window is on another day.
    expect(time()).toBe(bookedTime);

    dispatch(change(state().createBooking.items));
    await toStepThree();
    // After the change the time moves to the start of the window: a booking on the 10th with
    // daysBefore 1 ends up on the 9th at 05:00.
    expect(time()).toBe(`${day}T05:00:00`);
  });

  test('for a place from which no day is left is refused', async () => {
    const { sandbox, store, dispatch, toStepThree } = await edit(30);
    dispatch(toOtherPlace());
    sandbox.world.sea.switches.windows = 'none';
    await toStepThree();
    expect(store.getState().setting.fullScreenLayout.errorMsg).toMatch(/too close to container/);
  });

  test('from another port takes a time of the ship that sails there', async () => {
    const { dispatch, state, bookedTime, toStepThree } = await edit(1);
    dispatch(onReceivePickup(doorAt('ID-Surabaya-0-0')));
    dispatch(setActiveSchedulesIndexes([0, 1]));
    await toStepThree();
    // Compared by day, so a later hour on the booked day would not be enough.
    expect(dayjs(state().createBooking.pickupTimeSelected).isAfter(bookedTime, 'day')).toBe(true);
  });
});
