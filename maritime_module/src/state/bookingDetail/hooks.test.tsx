/*
 * Runs the detail's hooks inside a real navigation stack, against shipments of the sandbox.
 * `start` opens a named shipment and draws `Caller`, which leaves the hooks' latest results in
 * `hooks`. The tests press those actions and then look at the store, the routes, the requests sent
 * and the overlay. Time is faked, so `settled` and the durations given to `press` and `run` decide
 * how far things have got.
 */
import { navigationRef } from '@common/navigation/navigation';
import { showError } from '@maritime/core/fullScreen';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { setAppData } from '@maritime/state/app/appSlice';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { openShipment } from '@sandbox/openShipment';
import { renderScreen, settled } from '@sandbox/testing';
import type { ShipmentName } from '@sandbox/world/shipments/stories';
import { act } from '@testing-library/react-native';
import { selectExtraService, setContacts } from '../createBooking/createBookingSlice';
import * as form from '../createBooking/operations';
import { useLoadDriverAvatar } from '../driver/hooks';
import * as load from '../serverConfig/operations';
import { useDuplicateBooking, useEditBooking, useSaveBooking } from './editHooks';
import { useCountUnreadMsg, useReviewTimeOut } from './hooks';
import { checkEditBookingType, editBookingAfterDriverAccept, getBookingDetail } from './operations';
import { useBackDetail } from './useBackDetail';

// `queueMicrotask` stays real, so work queued with it runs without the clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const useAll = () => ({
  ...useEditBooking(),
  ...useDuplicateBooking(),
  ...useSaveBooking(),
  ...useBackDetail(),
  ...useReviewTimeOut(),
  unread: useCountUnreadMsg(),
});
/**
 * Replaced at every drawing. Read it at the moment of use, as in `press(hooks.onBack)`; a copy
 * taken earlier would hold the callbacks of an older drawing.
 */
let hooks: ReturnType<typeof useAll>;

const { Navigator, Screen } = createNativeStackNavigator();
const Caller = () => {
  hooks = useAll();
  // Called for its effect alone: the last test counts the downloads it causes.
  useLoadDriverAvatar();
  return null;
};
const Nothing = () => null;

/**
 * `first` is the route that the stack begins with and the one that draws `Caller`. The other route
 * draws nothing.
 */
const start = async (name: ShipmentName, first = 'Full_receipt') => {
  const world = await openShipment(name);
  await renderScreen(
    <Navigator initialRouteName={first}>
      {['Full_receipt', 'BookingStep1'].map((route) => (
        <Screen key={route} name={route} component={route === first ? Caller : Nothing} />
      ))}
    </Navigator>,
  );
  await settled();
  // Wraps the sandbox's `run` in `act`, so the changes are drawn before the test goes on, and
  // carries the action's outcome out of it. In the returned object it must come after `...world`
  // to take the place of the original.
  const run: typeof world.run = async (action, milliseconds) => {
    let outcome = {};
    await act(async () => {
      outcome = await world.run(action, milliseconds);
    });
    return outcome;
  };
  /** What the steps ask for on the way to the third. */
  const toStepThree = async () => {
    await run(load.fetchLCLSettings());
    await run(load.getBankList());
    await run(load.fetchGoodInsurances());
    await run(form.fetchShipSchedule());
    // Edits and withdrawn bookings may come with a draft, whose id has to stay. Only a form
    // without one asks for a new one.
    if (!world.state().createBooking.draftBooking) await run(form.createBooking());
    await run(
      form.fetchInitialStepThree({ isD2d: world.state().createBooking.serviceType === 'D2D' }),
    );
  };
  return { ...world, run, toStepThree, flow: () => world.state().createBooking.flow };
};

/**
 * Taps twice in the same `act`, before anything can be drawn in between. Every test that uses it
 * therefore also checks that the second tap does nothing. An undefined action is simply not
 * called.
 */
const press = async (action?: () => unknown, milliseconds = 1000) => {
  await act(async () => {
    action?.();
    action?.();
  });
  await settled(milliseconds);
};
/**
 * The names in the stack nested in the first root route, from the bottom to the top.
 */
const routes = () => navigationRef.getRootState()?.routes[0]?.state?.routes.map(({ name }) => name);

describe('editing', () => {
  // The number says how many `cancel-to-edit` requests the edit needs: one with a driver assigned,
  // none for a booking from the port.
  test.each([
    ['assigned', 1],
    ['portBooked', 0],
  ] as const)('%s is changed in place', async (name, holds) => {
    const { run, state, booking, flow, sent, overlay, toStepThree, id, give, sandbox } =
      await start(name);
    const charge = { id: 1, serviceName: 'Repacking', serviceFee: 120_000, isPaid: true };
    // Added before the detail is loaded, so that the edit knows the paid charge and has to hand
    // its 120,000 on to the pricing.
    sandbox.world.shipments.get(id)?.charges.push(charge);
    await run(getBookingDetail());
    await press(hooks.editBooking);
    expect([flow(), routes(), overlay().viewModalName]).toEqual([
      'edit',
      ['Full_receipt', 'BookingStep1'],
      '',
    ]);
    expect(sent('cancel-to-edit')).toHaveLength(holds);
    // A reload in the middle of an edit must not lose the deadline that came with
    // `cancel-to-edit`.
    await run(getBookingDetail());
    expect(Boolean(booking().allowToEditBookingTime)).toBe(Boolean(holds));

    await toStepThree();
    expect(sent('/pricing').at(-1)?.body).toMatchObject({ additional_fee: 120_000 });
    const { destinationContact, ...rest } = state().createBooking;
    // A contact's name is the only change, which has to count as a minor edit.
    await run(
      setContacts({ ...rest, destinationContact: { ...destinationContact, contactName: 'Wati' } }),
    );
    const handlers = { onHandleMajor: jest.fn(), onHandleMinor: jest.fn() };
    await run(checkEditBookingType(handlers));
    expect(handlers.onHandleMinor).toHaveBeenCalledTimes(1);

    // Fails just once: the first attempt must show the error, and the second must succeed from the
    // same form.
    give({ path: '/edit', status: 500, times: 1 });
    await run(editBookingAfterDriverAccept());
    expect(overlay().errorMsg).toBe('Failed to edit booking');
    // Forgets the failed attempt, so the counts below belong to the second one.
    sandbox.requests.length = 0;
    await run(editBookingAfterDriverAccept());
    expect(sent('/detail')).toHaveLength(1);
    expect(overlay().viewModalName).toBe('');
    expect(booking()).toMatchObject({ id, destinationAddresses: [{ contactName: 'Wati' }] });
    // 10 is the status that a major edit gets while it waits for the driver. A minor one must not
    // end there.
    expect(booking().statusId).not.toBe(10);
    expect(sent('/edit')).toMatchObject([
      {
        body: {
          items: booking().items?.map(({ handlingUnitName }) => ({ handlingUnitName })),
          detail: { distanceFromPortToDestination: expect.any(Number) },
        },
      },
    ]);
    // `expect.any(Number)` accepts 0 as well, so a distance of zero has to be ruled out
    // separately.
    expect(JSON.stringify(sent('/edit'))).not.toMatch(/"distanceFromPortToDestination":0/);
  });

  test('a major edit waits for the driver', async () => {
    const { run, booking, toStepThree, overlay } = await start('assigned');
    await press(hooks.editBooking);
    await toStepThree();

    // Adding the extra service is what makes this edit a major one. The price is fetched again
    // before the kind of edit is checked.
    await run(selectExtraService());
    await run(form.fetchTargetPrice({ method: 'fetch' }));
    const handlers = { onHandleMajor: jest.fn(), onHandleMinor: jest.fn() };
    await run(checkEditBookingType(handlers));
    expect(handlers.onHandleMajor).toHaveBeenCalledTimes(1);
    await run(editBookingAfterDriverAccept());
    expect([booking().statusId, overlay().viewModalName]).toEqual([10, '']);
  });

  test('a booking without a driver is withdrawn, and booked anew under its id', async () => {
    const { run, booking, flow, toStepThree, open, id, state } = await start('locating');
    await press(hooks.editBooking);
    // A withdrawn booking goes through the duplicate flow: the detail is emptied and the stack
    // starts over. Its id lives on in the draft, so confirming saves it under the same one.
    expect([flow(), routes(), booking().id]).toEqual(['duplicate', ['BookingStep1'], '']);
    expect(state().createBooking.draftBooking?.streamId).toBe(id);
    await toStepThree();
    expect((await run(form.confirmBooking())).type).toMatch(/fulfilled$/);
    await open('locating');
    expect(booking().headerStatusId).toBe(0);
  });

  test('a refusal is told, a late answer fills no form, and accepted cargo has no edit', async () => {
    const { give, open, overlay, flow, booking } = await start('locating');
    give({ path: 'cancel-to-edit', status: 500 });
    await press(hooks.editBooking);
    expect(overlay()).toMatchObject({ viewModalName: 'ERROR', errorMsg: 'Cannot edit' });

    give({ path: 'cancel-to-edit', delay: 100 });
    // No time passes here, so the answer, delayed by 100 ms, is still on its way when another
    // booking is opened. When it does arrive, the form must stay in 'create' and the screen where
    // it is.
    await press(hooks.editBooking, 0);
    await act(() => open('atSea'));
    await settled(2000);
    expect([flow(), overlay().viewModalName, navigationRef.getCurrentRoute()?.name]).toEqual([
      'create',
      '',
      'Full_receipt',
    ]);
    expect([booking().headerStatusId, hooks.editBooking]).toEqual([7, undefined]);
  });

  test('an error that comes up meanwhile outlasts the loading view', async () => {
    const { run, overlay } = await start('portBooked', 'BookingStep1');
    // Stops after 100 ms, so that the error is raised while the edit is still under way. Step one
    // is already the first route here, so no navigation takes place.
    await press(hooks.editBooking, 100);
    await run(showError('No sailings'), 1000);
    expect(overlay().errorMsg).toBe('No sailings');
  });
});

test.each(['delivered', 'portAtSea'] as const)(
  'a duplicate of %s becomes a new shipment',
  async (name) => {
    const { run, booking, state, flow, toStepThree, host, id, sandbox } = await start(name);
    await press(hooks.duplicateBooking);
    expect([flow(), routes(), booking().id]).toEqual(['duplicate', ['BookingStep1'], '']);
    // Tapped twice, tracked once.
    expect(JSON.stringify(host.callsOf('trackEvent')).match(/Select Duplicate On/g)).toHaveLength(
      1,
    );

    await toStepThree();
    // Read before confirming, as the new order is looked up by this id afterwards.
    const copy = String(state().createBooking.draftBooking?.streamId);
    expect((await run(form.confirmBooking())).type).toMatch(/fulfilled$/);
    const orderOf = (key: string) => sandbox.world.shipments.get(key)?.order;
    expect(copy).not.toBe(id);
    expect(orderOf(copy)?.destination.contactName).toBe(orderOf(id)?.destination.contactName);
    expect(orderOf(copy)?.items.map(({ weight }) => weight)).toEqual(
      orderOf(id)?.items.map(({ weight }) => weight),
    );
  },
);

test('a double tap toggles the bookmark once, and a failure leaves it as it was', async () => {
  const { booking, give, overlay } = await start('atSea');
  await press(hooks.saveBooking);
  // Two toggles would cancel out and leave false, so true shows that only one went through.
  expect([booking().bookingMarkedAsFavorite, overlay().viewModalName]).toEqual([true, '']);
  give({ path: '/bookmark', status: 500 });
  await press(hooks.saveBooking);
  // The second press would have removed the bookmark. Its failure keeps it and brings up no error
  // view.
  expect([booking().bookingMarkedAsFavorite, overlay().viewModalName]).toEqual([true, '']);
});

describe('going back', () => {
  test('from a detail that the host opened leads to My bookings, and then clears', async () => {
    const { booking, id } = await start('assigned');
    // The detail is cleared 300 ms after the tap. At 299 ms the booking must still be there, and
    // one more millisecond empties it.
    await press(hooks.handleGoBackFromDetailScreen, 299);
    expect(navigationRef.getRootState()?.routes).toMatchObject([
      { name: 'general_module', params: { stack: 'MyBookingsScreen', tabSelected: 0 } },
    ]);
    expect(booking().id).toBe(id);
    await settled(1);
    expect(booking().id).toBe('');
  });

  test('leaves alone a booking that has been opened since', async () => {
    const { booking, run, open } = await start('assigned');
    await run(setAppData({ navigationConfig: { navigationFromModule: 'portal_module' } }));
    await press(hooks.handleGoBackFromDetailScreen, 100);
    // The other booking is opened 100 ms after the tap, before the clearing is due. When that time
    // comes, it must notice that the open booking has changed and leave it alone.
    await act(() => open('atSea'));
    await settled(300);
    expect([booking().headerStatusId, navigationRef.getCurrentRoute()?.name]).toEqual([
      7,
      'Full_receipt',
    ]);
  });

  test('goes to the host once when nothing is left; a duplicate keeps its booking', async () => {
    const { booking, id } = await start('assigned');
    // The spy only counts and lets the real call through. Two taps must reach the host once.
    const toHost = jest.spyOn(MaritimeHostBridge, 'handleBackButtonNavigation');
    await press(hooks.onBackDuplicateFlow);
    expect([toHost.mock.calls.length, booking().id]).toEqual([1, id]);
    toHost.mockRestore();
  });

  test('within the module clears nothing', async () => {
    const { flow } = await start('portBooked');
    await press(hooks.editBooking);
    await press(hooks.onBack);
    // Only one route is popped in spite of two taps, and the form stays in its edit.
    expect([routes(), flow()]).toEqual([['Full_receipt'], 'edit']);
  });
});

test('the review counts down to its end', async () => {
  const { booking } = await start('reimbursement');
  // Sets the clock 62 seconds before the deadline. One second later 61 are left, shown as '1m 1s';
  // after those 61 the hook returns null.
  await act(async () =>
    jest.setSystemTime(Date.parse(booking().ftlRelation?.reviewTimeoutAt ?? '') - 62_000),
  );
  await settled(1000);
  expect(hooks.reviewTimeout).toBe('1m 1s');
  await settled(61_000);
  expect(hooks.reviewTimeout).toBeNull();
});

test("the unread count is the open booking's, and the driver's picture comes after every load", async () => {
  const ask = jest
    .spyOn(MaritimeHostBridge, 'unreadLCLMessageCount')
    .mockImplementation(({ driver_id }, answer) => answer(driver_id ? 3 : 0));
  const { run, state, open, sent } = await start('assigned');
  expect(hooks.unread).toBe(3);
  await run(getBookingDetail());
  await settled();
  // Two downloads: one for the first load in `start`, one for the reload. A new load brings the
  // picture again even though the driver is the same.
  expect([state().driver.imageUrl, sent('download/url').length]).toEqual([
    expect.stringMatching(/^http/),
    2,
  ]);
  await act(() => open('portBooked'));
  expect(hooks.unread).toBe(0);
  ask.mockRestore();
});
