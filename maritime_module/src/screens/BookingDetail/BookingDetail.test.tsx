/*
 * Runs the booking screens against a sandbox service and checks what the customer sees, which
 * requests go out and what the store holds. A test opens a shipment at a named stage, changes it
 * or announces an event, and lets fake time pass with `settled`. Most expectations hang on exact
 * delays, above all the 3 seconds between an event and the reload it causes.
 */
import { openInnerScreen } from '@common/navigation/navigation';
import { closeLayer } from '@maritime/state/app/appSlice';
import { translateStage } from '@maritime/state/bookingDetail/rules/translateStage';
import { showShipment } from '@sandbox/showShipment';
import { settled } from '@sandbox/testing';
import { announceShipment } from '@sandbox/world/shipments/lifecycle';
import { detailOf } from '@sandbox/world/shipments/records';
import type { Shipment } from '@sandbox/world/shipments/types';
import { act, screen } from '@testing-library/react-native';

// Timers are faked so that delays can be stepped through to the millisecond. `queueMicrotask`
// stays real, so work queued with it runs without the clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

/** The sandbox counts in seconds. */
const fromNow = (seconds: number) => Date.now() / 1000 + seconds;

describe('loading', () => {
  test.each([
    { status: 500, body: { message: 'Down' } },
    { status: 200, body: { data: { statusValue: null } } },
  ])('after %j the spinner ends, and the customer can go back', async (reply) => {
    // The reply is held back for 50 ms, which leaves time to see the spinner before it ends.
    const replies = [{ path: '/detail', delay: 50, ...reply }];
    const { press, route } = await showShipment('assigned', { replies });
    expect(screen.getByTestId('booking_loading')).toBeTruthy();
    await settled(50);
    expect(screen.queryByTestId('booking_loading')).toBeNull();
    await press('backBtn');
    expect(route()).toMatchObject({ name: 'general_module', params: { tabSelected: 0 } });
  });

  test('each event reloads after 3 s, once for all screens, until the module is left', async () => {
    const { sent, step, view } = await showShipment('goingToPickup');
    // A second screen for the same booking is open from here on. If each screen reloaded by
    // itself, the counts below would double.
    await act(async () => openInnerScreen('LiveTracking'));
    await settled(5000);
    expect(sent('/detail')).toHaveLength(1);

    await step('arriveAtPickup', 1000);
    // The first event is now 2999 ms old and the second 1999 ms. One more millisecond brings the
    // first reload, and another 1000 ms the second.
    await step('pickUp', 1999);
    expect(sent('/detail')).toHaveLength(1);
    await settled(1);
    expect(sent('/detail')).toHaveLength(2);
    await settled(1000);
    expect(sent('/detail')).toHaveLength(3);

    // The event after this must cause no request, so the count stays at 3.
    await view.unmount();
    await step('arriveAtDepot');
    expect(sent('/detail')).toHaveLength(3);
  });

  test('a pull reloads after 100 ms', async () => {
    const { sent } = await showShipment('assigned');
    // The pull is made by calling the refresh handler directly.
    await act(async () =>
      screen.getByTestId('scroll_summary').props.refreshControl.props.onRefresh(),
    );
    await settled(99);
    expect(sent('/detail')).toHaveLength(1);
    await settled(1);
    expect(sent('/detail')).toHaveLength(2);
  });
});

test('a tap on a tab is reported, also on the selected one; the first tab and the package line are not', async () => {
  const { press, host } = await showShipment('assigned', { options: { activeIndex: 2 } });
  expect(screen.getByTestId('tab_locations')).toBeSelected();
  await press('tab_locations');
  await press('tab_summary');
  await press('btn_shipment_packages');
  expect(screen.getByTestId('tab_packages')).toBeSelected();
  // Tracked events whose name holds no "... Tab" are dropped by the empty list, so only the tab
  // reports are compared, in order.
  expect(host.tracked().flatMap(({ eventName }) => eventName.match(/\w+ Tab/) ?? [])).toEqual([
    'Locations Tab',
    'Summary Tab',
  ]);
});

describe('going to pickup', () => {
  /** The service's period is one hour. */
  const dueIn = (hours: number) => (shipment: Shipment) => {
    // The pickup lies one period later than the moment the request is due: 0.01 hours means due in
    // 36 seconds with the pickup an hour after that. A negative number makes it overdue.
    shipment.order.pickupAt = fromNow((hours + 1) * 3600);
  };

  test('an overdue request is repeated at a reload, until the driver is on the way', async () => {
    // Only the first request fails, so the repeat can succeed.
    const replies = [{ path: '/going-to-pickup', status: 500, times: 1 }];
    const opened = await showShipment('assigned', { prepare: dueIn(-0.5), replies });
    const { sent, overlay, sandbox, shipment, state } = opened;
    expect(overlay().errorMsg).toBe('Failed to update Going to pickup');
    announceShipment(sandbox, shipment);
    // The first 3 seconds bring the announced reload, which repeats the request. The next 3 let
    // the change it made reach the store.
    await settled(3000);
    await settled(3000);
    expect(state().bookingDetail.headerStatusId).toBe(detailOf(shipment).headerStatusId);
    expect(sent('/going-to-pickup').map(({ status }) => status)).toEqual([500, 200]);
  });

  test('a phone whose clock is three days fast sends nobody on the way', async () => {
    const { sent } = await showShipment('assigned', {
      prepare: (shipment, { clock }) => {
        // The service's clock is set 72 hours behind the phone's. The pickup is 23 hours past for
        // the phone but still 49 hours ahead for the service, so a check by the phone's own time
        // would send the request.
        clock.set(fromNow(-72 * 3600));
        dueIn(-24)(shipment);
      },
    });
    expect(sent('/detail')).toHaveLength(1);
    expect(sent('/going-to-pickup')).toHaveLength(0);
  });

  test('the timer follows a new pickup date, however far, and fires once', async () => {
    const replies = [{ path: '/going-to-pickup', status: 500 }];
    const opened = await showShipment('assigned', { prepare: dueIn(0.01), replies });
    const { sent, sandbox, shipment } = opened;
    const reloadDueIn = async (hours: number) => {
      dueIn(hours)(shipment);
      announceShipment(sandbox, shipment);
      await settled(3000);
    };
    // Thirty days are 2,592,000,000 ms, more than the 2,147,483,647 a single timer can hold, and a
    // longer one would fire at once.
    await reloadDueIn(30 * 24);
    // A minute also passes the first due time of 36 seconds, which shows that the old timer was
    // dropped.
    await settled(60_000);
    await reloadDueIn(0.01);
    // Of the 36 seconds, 3 went by during the reload. After 32 more the request is still a second
    // away.
    await settled(32_000);
    expect(sent('/going-to-pickup')).toHaveLength(0);
    await settled(1000);
    expect(sent('/going-to-pickup')).toHaveLength(1);

    // A further reload with the same date leaves the count at one, although the request failed.
    announceShipment(sandbox, shipment);
    await settled(3000);
    expect(sent('/going-to-pickup')).toHaveLength(1);
  });
});

const RECEIVED = 'lcl_booking_goods_received_at_depot';

// The same event leads to different screens: payment needs both an unpaid booking and a bank code,
// and the receipt is shown otherwise.
test.each([
  ['awaitingPayment', RECEIVED, 'SMD', 'Payment'],
  ['awaitingPayment', RECEIVED, null, 'Full_receipt'],
  ['reimbursement', RECEIVED, 'SMD', 'Full_receipt'],
  ['delivered', 'lcl_booking_goods_delivered_to_destination', 'SMD', 'LiveTracking'],
  ['awaitingPayment', 'lcl_booking_change_fee', 'SMD', 'Full_receipt'],
] as const)(
  '%s, opened by %s, with the bank %s, shows %s',
  async (name, event, bankCode, shown) => {
    const prepare = ({ order }: Shipment) => Object.assign(order, { bankCode });
    const { route, state } = await showShipment(name, { event, prepare });
    expect([route().name, state().bookingDetail.notificationEventName]).toEqual([shown, event]);
    // The event name is used up after opening, so that it can't steer the customer a second time.
    await settled(2000);
    expect(state().bookingDetail.notificationEventName).toBe('');
  },
);

test('popups tell of changes, not of how the booking was found', async () => {
  const { state, step, store, sandbox, shipment, overlay } = await showShipment('assigned');
  // Reads the title first and then closes the layer, so each call tells only of a popup raised
  // since the last one. It gives undefined when there was none.
  const takePopup = async () => {
    const { childProps } = state().app.layerFullScreen;
    await act(async () => void store.dispatch(closeLayer()));
    await settled(1000);
    return (childProps as { title?: string } | undefined)?.title;
  };
  const reloadAs = async (changes: object) => {
    const body = { data: { ...detailOf(shipment), ...changes } };
    // The changed answer serves a single reload, after which the sandbox replies from the shipment
    // itself again.
    sandbox.trouble.replies = [{ path: '/detail', status: 200, body, times: 1 }];
    announceShipment(sandbox, shipment);
    await settled(3000);
  };
  // The booking is opened with its driver already assigned, which isn't news.
  expect(await takePopup()).toBeUndefined();

  await step('driverCancel');
  await step('fleetAccept');
  expect(await takePopup()).toBe('New Driver Assigned');
  // No driver event is sent here: the change of this flag alone, seen at the reload, brings the
  // popup again.
  shipment.truck.isFleet = false;
  await reloadAs({});
  expect(await takePopup()).toBe('New Driver Assigned');

  shipment.proposed = shipment.order;
  // The proposal has to be loaded before it is accepted, so that there is a change to notice.
  await reloadAs({});
  await step('acceptChanges');
  expect(await takePopup()).toBe('Changes Confirmed');

  await reloadAs({ statusValue: 'Rejected' });
  expect(overlay().errorMsg).toMatch(/^System encounter/);
});

test('the claims banner goes when its time is up', async () => {
  // The extra half second keeps the countdown at 5 when the screen opens. After 5 seconds less
  // than one whole second is left, and the banner is already gone.
  const prepare = (shipment: Shipment) => Object.assign(shipment, { reviewEndsAt: fromNow(5.5) });
  await showShipment('reimbursement', { prepare });
  expect(screen.getByText('Review reimbursements (5s left)')).toBeTruthy();
  await settled(5000);
  expect(screen.queryByTestId('reimbursement_alert')).toBeNull();
});

test('a stage is named by its timeline', () => {
  // The flag selects the timeline's wording, so stage 6 has two names. Stage 9 has none there and
  // gives an empty string.
  const names = [translateStage(6), translateStage(6, true), translateStage(9, true)];
  expect(names).toEqual(['At Sea', 'On Ship', '']);
});
