/*
 * Drives the booking form through the real store while a spy on Axios answers from a table keyed
 * by the last segment of the url. The helper open sets both ends of a route and fetches its
 * sailings, and toStepThree then drafts the booking and loads what step three needs. A test may
 * swap an answer between those steps, then compares what was sent with what the form holds. The
 * later tables skip the store and pass one action straight to the reducer, and the last test
 * checks the geometry of a drawn line.
 */
import { Axios } from '@common/api/httpClient';
import {
  onReceiveDestination,
  onReceivePickup,
  setUserInfo,
  switchAccountAction,
} from '@common/state/actions';
import { DIRECTION, drawPolyLine } from '@maritime/core/seaRoute';
import { openSandbox } from '../../../../sandbox/testing';
import { fetchGoodInsurances } from '../serverConfig/operations';
import * as change from './createBookingSlice';
import { initialForm } from './initialForm';
import * as run from './operations';
import { selectIsWaiting, selectTargetPrices } from './prices';

const door = (address: string) => ({ address, latitude: -6, longitude: 106, isInside: true });
/**
 * Pass this very object to open, not a copy: the helper compares by identity to tell a port pickup
 * from a door.
 */
const PORT = { portId: 1, unPortId: 'IDJKT', islandId: 1, address: 'Priok' };
const sailings = [{ vesselName: 'One' }, { vesselName: 'Two' }];
const offer = (contractDetailId: number) => ({
  data: {
    vesselScheduleInfos: sailings,
    vesselScheduleGroups: [{ index: 0, schedules: sailings }],
    departDepot: { cyLat: -6.1, cyLong: 106.8 },
    contractDetailId,
  },
});
/**
 * A key and value pair for Object.fromEntries: 2030-01-02 gives the key 2030-01-02T00:00:00Z with
 * a window from 08:00 to 16:00.
 */
const windowOn = (day: string) => [
  `${day}T00:00:00Z`,
  { earliestTimeAtDepot: `${day}T08:00:00Z`, lastTimeAtDepot: `${day}T16:00:00Z` },
];

/** The real store, with services that answer as each test tells them. */
const open = async (pickup: Parameters<typeof onReceivePickup>[0]) => {
  const { dispatch, getState } = openSandbox().store;
  // Handed back to the test and looked up at the moment of each request, so replacing an entry
  // changes the next answer.
  const replies: Record<string, unknown> = {
    vessel: offer(7),
    booking: { streamId: 'S1', id: 5, addresses: [{ addressType: 'Pickup', id: 11 }] },
    extra_infos: { vehicle_type_id: 3 },
    'pickup-time': {
      data: {
        pickupWindows: Object.fromEntries(
          ['2030-01-01', '2030-01-02', '2030-01-03', '2030-01-04'].map(windowOn),
        ),
      },
    },
    pricing: { totalPrice: 1_000_000, truckingData: { extraServiceFees: 150_000 } },
    routes: { route: { distance: 42 } },
    insurances: { data: [] },
    confirmation: { id: 'S1' },
  };
  const asked: [name: string, body: unknown][] = [];
  jest.spyOn(Axios, 'request').mockImplementation(async ({ url, data }) => {
    // A url ending in /vessel?x=1 gives vessel. A name missing from the table is answered with
    // undefined, not with a failure.
    const name = url?.split('?')[0]?.split('/').at(-1) ?? '';
    asked.push([name, data]);
    return replies[name];
  });
  const sent = (name: string) => asked.filter(([one]) => one === name).map(([, body]) => body);
  // A timer runs after the promise callbacks already queued, so work that nobody awaited can
  // settle before the test looks.
  const rest = () => new Promise((done) => setTimeout(done));
  // Both ends come before the search, because receiving either one drops the sailings already
  // found.
  dispatch(onReceivePickup(pickup));
  dispatch(onReceiveDestination(door('Shop')));
  await dispatch(run.fetchShipSchedule());
  const toStepThree = async () => {
    await dispatch(run.createBooking());
    await dispatch(run.fetchInitialStepThree({ isD2d: pickup !== PORT }));
    await dispatch(fetchGoodInsurances());
    await rest();
  };
  return {
    dispatch,
    getState,
    replies,
    sent,
    rest,
    toStepThree,
    form: () => getState().maritime.createBooking,
  };
};

// Gives Axios its own request back, so the answers of one test don't reach the next.
afterEach(() => jest.restoreAllMocks());

test('door to door is drafted once, priced and confirmed once', async () => {
  const { dispatch, getState, sent, toStepThree, form } = await open(door('Home'));
  dispatch(change.updateDataFromDuplicateMode({ additionalServices: [{ serviceFee: 300 }] }));
  await toStepThree();
  expect(sent('booking')).toHaveLength(1);
  // The 5 is the id from the booking answer, and the time is the opening of the second of the four
  // days offered.
  expect(sent('pricing')).toMatchObject([{ request_id: 5, pickup_time: '2030-01-02T08:00:00Z' }]);
  dispatch(change.selectExtraService());
  // The price of 1,000,000 plus the 150,000 of extra service fees.
  expect(selectTargetPrices(getState().maritime).total).toBe(1_150_000);
  // The second call starts while the first is on its way, so the thunk's condition stops it and
  // one request goes out.
  await Promise.all([dispatch(run.confirmBooking()), dispatch(run.confirmBooking())]);
  // 11 is the pickup's address id from the draft, 42 the distance from the routes answer, and
  // 850,000 is 1,000,000 less the 150,000 of extra fees.
  expect(sent('confirmation')).toMatchObject([
    {
      id: 'S1',
      pickUpAddress: { id: 11 },
      detail: { oceanLandFreightFee: 850_000, distanceFromPortToDestination: 42 },
    },
  ]);
  // The next shipment is another one, without these charges.
  expect(form()).toMatchObject({ draftBooking: null, additionalServices: [] });
});

test('port to door: Confirm waits for the price, which the next way to step three brings', async () => {
  const { dispatch, getState, replies, sent, toStepThree, form } = await open(PORT);
  const isWaiting = () => selectIsWaiting(getState().maritime);
  // Chosen for a door, before the route began at a port.
  dispatch(change.selectExtraService());
  // An answer without a total leaves the form waiting, and going to step three again sends the
  // second pricing request, the one at index 1.
  replies.pricing = {};
  await toStepThree();
  expect(isWaiting()).toBe(true);
  replies.pricing = { totalPrice: 500 };
  await toStepThree();
  expect([isWaiting(), sent('pricing')[1]]).toEqual([
    false,
    expect.objectContaining({ port_id: 'IDJKT' }),
  ]);
  // An empty answer counts as a failed confirmation, so the form must not be marked as booked.
  replies.confirmation = {};
  await dispatch(run.confirmBooking());
  expect(sent('confirmation')).toMatchObject([
    { serviceType: 'P2D', detail: { totalPrice: 500, loadingServicesSelected: false } },
  ]);
  expect(form().isBooked).toBeUndefined();
});

test.each([
  ['pickup', onReceivePickup],
  ['destination', onReceiveDestination],
] as const)('another %s drops the sailings for the route before', async (_, receive) => {
  const { dispatch, form } = await open(door('Home'));
  // Deliberately not awaited: the address changes while the search is on its way, and its late
  // answer must not bring the old sailings back.
  const late = dispatch(run.fetchShipSchedule());
  dispatch(receive(door('Elsewhere')));
  await late;
  expect([form().shipSchedule.data, form().activeSchedules]).toEqual([[], []]);
});

test('an upload follows its slot, and is dropped with it', async () => {
  const { dispatch, form } = await open(door('Home'));
  dispatch(change.addGoodItem({}));
  for (const itemIndex of [0, 1])
    dispatch(change.uploadStarted({ id: `u${itemIndex}`, itemIndex, fileIndex: 0 }));
  // Item 1 becomes item 0. Ending u1 first and u0 last shows that the dropped upload doesn't
  // overwrite the slot that moved into its place.
  dispatch(change.removeGoodItem(0));
  for (const id of ['u1', 'u0']) dispatch(change.uploadEnded({ id, data: { streamId: id } }));
  expect(form().items.map((item) => item.itemAttachmentFiles)).toEqual([[{ streamId: 'u1' }]]);
});

// User 1 reported with company 7 is no longer customer 1, so the draft goes. In an edit it stays
// whoever is reported.
test.each([
  ['create', { id: 1 }, true],
  ['create', { id: 1, company: { id: 7 } }, false],
  ['create', { id: 2 }, false],
  ['edit', { id: 2 }, true],
] as const)(
  'in the flow %s, a report of %j leaves the draft of customer 1: %s',
  (flow, user, stays) => {
    const draftBooking = { streamId: 'S1', account: { customerId: 1 } };
    const form = { ...initialForm, flow, draftBooking };
    const reported = change.createBookingSlice.reducer(form, setUserInfo(user));
    expect(Boolean(reported.draftBooking)).toBe(stays);
  },
);

// The text null counts as no number, and the held number then stays together with its dial code. A
// dial code is stored without its plus sign.
test.each([
  [{ contactPhoneNumber: '8155500042', dialCode: '+62' }, '62', '8155500042'],
  [{ contactPhoneNumber: 'null', dialCode: null }, '84', '912345678'],
  [{ contactName: 'Sari' }, '84', '912345678'],
])('a place with %j gives the contact +%s %s', (contact, contactDialCode, contactPhone) => {
  const held = { ...initialForm.pickupContact, contactDialCode: '84', contactPhone: '912345678' };
  const form = change.createBookingSlice.reducer(
    { ...initialForm, pickupContact: held },
    onReceivePickup({ ...door('Home'), ...contact }),
  );
  expect(form.pickupContact).toMatchObject({ contactDialCode, contactPhone });
});

// A company id of 0 means no company, just like a missing one.
test.each([
  [{ company_id: 12 }, 'Invoice'],
  [{ company_id: 0 }, undefined],
  [{}, undefined],
])('after a switch to %j the invoice of a company becomes %p', (account, payMethod) => {
  const form = { ...initialForm, payMethod: 'Invoice' };
  const { reducer } = change.createBookingSlice;
  expect(reducer(form, switchAccountAction(account)).payMethod).toBe(payMethod);
});

test('a line bends south whichever way it runs, and north on its next leg', () => {
  const [west, east] = [0, 1].map((longitude) => ({ latitude: 0, longitude }));
  const line = drawPolyLine([east, west, east], DIRECTION.DOWN);
  // Two legs of 41 points make 82, so 20 is the middle of the first leg and 61, which is 41 + 20,
  // the middle of the second.
  expect([line.length, line[20]?.latitude, line[61]?.latitude]).toEqual([82, -0.1875, 0.1875]);
});
