/*
 * Drives the booking screen through a sandbox server and checks what the customer sees, which
 * popup layer opens and which route is current. Each test opens a story, then changes the
 * sandbox's record, dispatches an action or presses something, and lets the fake clock run before
 * it looks. Popups and toasts come with a delay, so the waits are part of what is tested. The
 * first group covers the screen itself, the second how changes of the booking and notifications
 * are announced.
 */
import { setServerConfig } from '@app/state/settingSlice';
import { navigationRef } from '@common/navigation/navigation';
import { provideAddressOpener } from '@common/platform/openAddress';
import { isIOS } from '@common/platform/os';
import { Toast } from '@common/ui/Toast';
import { renderTracking } from '@sandbox/openBooking';
import { openSandbox, settled } from '@sandbox/testing';
import { type StoryName, seededId } from '@sandbox/world/booking/stories';
import { type StepName, step } from '@sandbox/world/lifecycle';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { TrackingRouteParams } from '@vehicle/booking/routes';
import { setForceReload } from '@vehicle/booking/state/actions';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import {
  forceOpenReimbursementAction,
  openLayer,
  resetLayer,
  setNotificationEvent,
} from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { updateTouchAddTip } from '../vendorTipping/actions';

const MINUTE = 60_000;
const seconds = () => Math.floor(Date.now() / 1000);

type Start = Pick<TrackingRouteParams, 'notification'> & { fields?: object; booking?: object };

/**
 * Fields are written into the sandbox's own record before the screen is drawn, so the first load
 * already brings them. The other params go to renderTracking as they are. The record is kept, and
 * change later alters that same object.
 */
const open = async (story: StoryName, { fields, ...params }: Start = {}) => {
  const world = openSandbox();
  const { sandbox, store } = world;
  const record = Object.assign(sandbox.world.bookings.get(seededId(story)) ?? {}, fields);
  const opened = await renderTracking(world, story, { stack: 'BookingDetailScreen', ...params });
  const send = async (action: Parameters<typeof store.dispatch>[0] | object) => {
    await act(async () => void store.dispatch(action as never));
    await settled();
  };
  return {
    ...opened,
    send,
    layer: () => store.getState().vehicle.app.layerFullScreen,
    // Answers one request with the failure; the next one to that path is served as usual, which
    // lets a test retry.
    fail: (path: string, status = 422) => sandbox.trouble.replies.push({ path, status, times: 1 }),
    take: async (name: StepName) => {
      step(sandbox, opened.id, name);
      await settled(10);
    },
    // The screen learns of the change by loading the booking again, so tests see the same path as
    // a real refresh.
    change: (others: object) => {
      Object.assign(record, others);
      return send(getBookingDetail({}));
    },
  };
};

/**
 * Takes the first match, since a pattern or an id may fit several elements; none at all fails the
 * test.
 */
const press = async (testID: string | RegExp) => {
  await fireEvent.press(screen.getAllByTestId(testID)[0] as never);
  await settled();
};
const route = () => navigationRef.getCurrentRoute();

let toast: jest.SpyInstance;
beforeEach(() => {
  // Starts on a whole second, so that times made with seconds() lose no fraction against the clock
  // and the countdowns read the same on every run.
  jest.useFakeTimers({ now: Math.floor(Date.now() / 1000) * 1000 });
  toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});
});
afterEach(() => {
  toast.mockRestore();
  jest.useRealTimers();
});

describe('the screen', () => {
  // While the reload flag is up, BookingDetail draws a placeholder in place of the tabs and
  // listeners, and these mount anew afterwards. That is why the rating comes again, while the
  // chosen tab has to outlive the unmounting.
  test('a forced reload keeps the tab and asks for the rating again; a failed one offers a retry', async () => {
    const { send, layer, fail, id } = await open('delivered', { booking: { openExpRating: true } });
    await settled(700);
    expect(layer().name).toBe(LAYER_NAME.RATE_EXPERICENCE);
    await send(resetLayer());
    await press('tab_locations');

    await send(setForceReload(true));
    await settled(700);
    expect(layer().name).toBe(LAYER_NAME.RATE_EXPERICENCE);
    await send(resetLayer());
    expect(screen.getByTestId('tab_locations')).toBeSelected();

    // The flag falls after a fulfilled load, so this refusal leaves the placeholder standing until
    // the retry.
    fail(`bookings/${id}?`);
    await send(setForceReload(true));
    expect(screen.getByTestId('booking_placeholder')).toBeTruthy();
    await press('btn_retry_booking');
    expect(screen.queryByTestId('booking_placeholder')).toBeNull();
  });

  // Each row puts values of the wrong type into fields the screen reads. A flag or a zero taken
  // for a time would print a date in 1970, and a text taken for a number NaN; the distance "far"
  // has to read as 0 km.
  test.each<[string, object]>([
    ['times and numbers that are none', { accepted_at: [1], pickup_time: 'soon', rating: 'good' }],
    ['an unknown status and kind', { status: 'on_hold', time_type: 'weekly', reference_type: 7 }],
    ['flags for times', { review_changes_timeout_at: false, auto_confirm_at: true }],
    ['records for ids', { driver_id: { id: 5 }, batch_id: {}, discount_id: [3] }],
    ['texts for records', { vehicle_type: 'Van', fleet_partner: 'none', sub_account_tag: 'A' }],
    ['lists and records in each other’s place', { driver: [], recipient_dropoffs: {} }],
  ])('with %s a booking opens, and says nothing untrue of them', async (_, odd) => {
    await open('delivered', { fields: { ...odd, total_distance: 'far' } });
    expect(screen.getByText('Standard Fare 0 km')).toBeTruthy();
    expect(screen.queryByText(/NaN|undefined|null|Invalid|1970/)).toBeNull();
  });

  // The refused press must also leave no loading state behind, or the button could not be tried
  // again. In the second round the last toast is still that of the first, so the check before the
  // wait holds there too.
  test('saving is told after a moment, and a refusal leaves the booking unsaved', async () => {
    const { fail, store } = await open('delivered');
    fail('favorite');
    await press('btn_save');
    expect(screen.getByTestId('btn_save')).toHaveTextContent('Save');
    expect(JSON.stringify(store.getState())).not.toContain('"LOADING"');

    for (const text of ['Save Successfully', 'Unsaved Successfully']) {
      await press('btn_save');
      expect(toast).not.toHaveBeenLastCalledWith(text);
      await settled(300);
      expect(toast).toHaveBeenLastCalledWith(text);
    }
  });

  // The shown time lags by a minute. 7530 seconds are 2h 5m 30s; a minute later 2h 4m 30s remain,
  // yet 2h 5m still stands, and after two minutes it turns to 2h 4m. Overtime of 600 seconds
  // likewise stays at 10m once before it grows to 11m.
  test.each([
    ['remaining', 7530, ['2h 5m', '2h 5m', '2h 4m', '2h 3m'], 'remaining'],
    ['over_time', -600, ['10m', '10m', '11m', '12m'], 'overtime'],
  ])('"%s" first moves after two minutes', async (status, ahead, times, word) => {
    const { sandbox, id, send, store } = await open('inProgress');
    const tally = {
      current_estimate_status: status,
      original_estimate_values: [seconds() + ahead],
    };
    // Starts from the booking already loaded, so the reply is a whole record, with the figures
    // both on it and in tally_info.
    const object = { ...store.getState().vehicle.booking.detail, ...tally, tally_info: tally };
    const body = { object: { ...object, tally_enabled: true } };
    sandbox.trouble.replies.push({ path: `bookings/${id}?include`, status: 200, body });
    await send(getBookingDetail({}));

    for (const time of times) {
      expect(screen.getByTestId('top_bar_title_large')).toHaveTextContent(`${time} ${word}`);
      expect(screen.getByText(time)).toBeTruthy();
      await settled(MINUTE);
    }
  });

  // With a timeout of 1 and a booking completed 50 seconds ago, 9 seconds are shown, which fits a
  // window of one minute. When it ends, the alert hides its button and also clears
  // need_confirmation in the store; both are checked.
  test('the review of claims is offered until its window ends', async () => {
    const { send, store } = await open('toReview', { fields: { completed_at: seconds() - 50 } });
    await send(setServerConfig({ paid_reimbursement_confirmation_timeout_after: 1 }));
    expect(screen.getByTestId('btn_review_reimbursement')).toHaveTextContent(/\(9s left\)/);
    await settled(9000);
    expect(screen.queryByTestId('btn_review_reimbursement')).toBeNull();
    expect(store.getState().vehicle.booking.detail?.need_confirmation).toBe(false);
  });

  // The same button opens the contact popup for a booking under way or in review, and otherwise
  // asks the settings state for the support contact.
  test.each<[StoryName, boolean]>([
    ['inProgress', true],
    ['toReview', true],
    ['searching', false],
    ['delivered', false],
  ])('the header of %s offers the contacts of the booking: %s', async (story, hasContacts) => {
    const { store } = await open(story);
    await press('top_bar_contact_layout');
    const { vehicle, setting } = store.getState();
    expect(vehicle.app.contactPopup.visible).toBe(hasContacts);
    expect(JSON.stringify(setting).includes('SUPPORT_CONTACT')).toBe(!hasContacts);
  });

  // The first address has a scheme other than http or https, so pressing it must neither leave the
  // screen nor reach the opener.
  test('a document opens only at a web address', async () => {
    const opener = jest.fn(async () => {});
    provideAddressOpener({ open: opener });
    const pdf = (document_url: string, document_file_name: string) => ({
      document_url,
      document_file_name,
      document_content_type: 'application/pdf',
    });
    const booking_attachments = [pdf('intent://pay', 'ab.pdf'), pdf('https://a.test/b', 'abc.pdf')];
    await open('severalStops', { fields: { booking_attachments } });
    expect(screen.getByTestId('iv_attachment_1')).toHaveTextContent('ab.pdf');
    expect(screen.getByTestId('iv_attachment_2')).toHaveTextContent('abc.pdf...');

    await press('iv_attachment_1');
    expect(route()?.name).toBe('BookingDetailScreen');
    expect(opener).not.toHaveBeenCalled();
    await press('iv_attachment_2');
    // On iOS the document is shown on a screen of the app; elsewhere the address goes to the
    // opener.
    if (isIOS) expect(route()?.params).toEqual({ uri: 'https://a.test/b', title: 'abc.pdf' });
    else expect(opener).toHaveBeenCalledWith('https://a.test/b');
  });

  // A presigned payment holds the edit back only if it comes with a host. No payment, or a failed
  // request for it, must not keep the customer from editing.
  test.each([
    [{ status: 'virtual_account_created' }, LAYER_NAME.PENDING_EDIT_PAYMENT],
    [{ status: 'presigned', host: 'https://a.test' }, LAYER_NAME.PENDING_EDIT_PAYMENT],
    [{ status: 'presigned' }, LAYER_NAME.EDIT_BOOKING],
    [null, LAYER_NAME.EDIT_BOOKING],
    [404, LAYER_NAME.EDIT_BOOKING],
    [502, LAYER_NAME.EDIT_BOOKING],
  ])('editing a paid booking whose edit has the payment %j asks first', async (payment, name) => {
    const { sandbox, take, send, layer } = await open('paidByTransfer');
    await send(setServerConfig({ ceb_enabled_feature: true }));
    await take('accept');
    // Closes the popup that announces the driver, so the layer read below comes from the edit
    // button.
    await send(resetLayer());
    const isFailure = typeof payment === 'number';
    const body = { object: payment && { payment } };
    const reply = isFailure ? { status: payment } : { status: 200, body };
    sandbox.trouble.replies.push({ path: 'customer_quote_payment', ...reply });
    await press('btn_edit_booking');
    expect(layer().name).toBe(name);
  });

  test('the bar to pay counts down and leads to the payment, and goes when that fails', async () => {
    const { take } = await open('awaitingTransfer', { fields: { country_code: 'TH' } });
    expect(screen.getByTestId('btn_pay')).toHaveTextContent(/^Pay ฿ \d/);
    const before = screen.getByTestId('txt_time_left').props.children;
    await settled(1000);
    expect(screen.getByTestId('txt_time_left')).not.toHaveTextContent(before);
    await press('btn_pay');
    expect(route()).toMatchObject({
      name: 'PaymentDetailScreen',
      params: { purpose: 'booking' },
    });
    await act(async () => navigationRef.goBack());
    await take('expire');
    // Hidden elements are searched too, since a bar covered by another screen would otherwise pass
    // as gone.
    expect(screen.queryByTestId(/btn_pay|locating_driver/, { hidden: true })).toBeNull();
  });
});

describe('news', () => {
  // Neither a forced reload nor the driver's arrival may announce the same driver again. The
  // request for the driver's section fails before the takeover, so the new name has to appear
  // without it.
  test('a first and a new driver are announced once, by their own names', async () => {
    const { take, send, layer, fail, sandbox, id } = await open('searching');
    await take('accept');
    expect(layer().childProps).toEqual({ title: 'Booking Assigned' });
    await send(resetLayer());
    await send(setForceReload(true));
    await take('arrive');
    expect(layer().name).toBe('');
    fail('section_type=customer_driver');
    await take('takeOver');
    expect(layer().childProps).toEqual({ title: 'New Driver Assigned' });
    expect(screen.getByText(String(sandbox.world.bookings.get(id)?.driver?.name))).toBeTruthy();
  });

  // The first two rows differ in recovery_status alone: a declined recovery leaves the screen,
  // though the driver cancelled in both. Where canceled_status_was decides, locating_driver
  // leaves, an accepted booking stays without a popup, and cs_finding_driver stays with one.
  test.each([
    [{ recovery_status: 'decline_recovery', is_driver_cancel: true }, 'general_module', ''],
    [{ is_driver_cancel: true }, 'BookingDetailScreen', LAYER_NAME.CANCELED_BOOKING],
    [{ canceled_status_was: 'driver_accept_booking' }, 'BookingDetailScreen', ''],
    [{ canceled_status_was: 'locating_driver' }, 'general_module', ''],
    [
      { canceled_status_was: 'cs_finding_driver' },
      'BookingDetailScreen',
      LAYER_NAME.COULD_NOT_ASSIGN_YOUR_BOOKING,
    ],
    [
      { is_major: true, is_assign_driver_booking: true },
      'BookingDetailScreen',
      LAYER_NAME.DRIVER_NOT_AVAIBLE,
    ],
  ])('a cancellation with %j leads to %s', async (fields, screenName, name) => {
    const { change, layer } = await open('assigning');
    await change({ status: 'canceled', ...fields });
    expect([route()?.name, layer().name]).toEqual([screenName, name]);
  });

  // The table above shows that a cancellation from locating_driver leaves the screen. With the
  // sheet for the reason open it must not, or the sheet would lose the screen beneath it.
  test("the customer's own cancellation waits for its reason", async () => {
    const { change, send } = await open('searching');
    await send(openLayer({ name: LAYER_NAME.CANCEL_REASON }));
    const by = { canceled_status_was: 'locating_driver', canceled_by_customer: true };
    await change({ status: 'canceled', ...by });
    expect(route()?.name).toBe('BookingDetailScreen');
  });

  test('a refusal that came under another screen is told on return', async () => {
    const { take, layer } = await open('assigning');
    await act(async () => navigationRef.navigate('WebViewScreen' as never));
    await take('decline');
    await settled(1000);
    expect(layer().name).toBe('');
    await act(async () => navigationRef.goBack());
    await settled(300);
    expect(layer().name).toBe(LAYER_NAME.DRIVER_NOT_AVAIBLE);
  });

  // A notification may be opened long after it was sent, so its popup shows only if the booking
  // still fits it: a confirmation of changes is told while accepted, but not once in progress.
  test.each<[StoryName, string, LAYER_NAME | '']>([
    ['accepted', 'booking_reconfirmed', LAYER_NAME.CHANGES_CONFIRMED],
    ['inProgress', 'booking_reconfirmed', ''],
    ['accepted', 'booking_driver_accept_booking', LAYER_NAME.DRIVER_ASSIGNED],
    ['delivered', 'booking_driver_accept_booking', ''],
    ['canceledByDriver', 'booking_canceled_by_driver', LAYER_NAME.CANCELED_BOOKING],
    ['helpFailed', 'booking_canceled_cs_finding_driver', LAYER_NAME.COULD_NOT_ASSIGN_YOUR_BOOKING],
    ['declined', 'booking_driver_declined_booking_assigning_driver', LAYER_NAME.DRIVER_NOT_AVAIBLE],
  ])('%s, opened by the notification %s', async (story, event, name) => {
    const { layer } = await open(story, { notification: { event, object_id: seededId(story) } });
    await settled(700);
    expect(layer().name).toBe(name);
  });

  // The event alone must lock the review, before the record says that the fees were received; the
  // later change of the record has to keep it locked.
  test('the host opens the review, which turns read-only once the driver has the money', async () => {
    const { id, send, change } = await open('toReview');
    await send(forceOpenReimbursementAction({ value: true }));
    expect(screen.getAllByTestId('cb_dispute')).toHaveLength(4);
    await send(setNotificationEvent({ event: 'fees_received', booking_id: id }));
    expect(route()?.name).toBe('ReviewReimbursementScreen');
    expect(screen.queryByTestId(/cb_dispute|btn_confirm_reimbursement/)).toBeNull();
    await change({ reimbursement_status: 'driver_fee_received' });
    expect(screen.queryByTestId(/cb_dispute|btn_confirm_reimbursement/)).toBeNull();
  });

  test('the payment of a tip is left when the delivery has begun', async () => {
    const { change } = await open('awaitingTip');
    // The pattern fits both the first tip's button and the one for a further tip.
    await press(/btn_add_tip/);
    expect(route()?.name).toBe('PaymentDetailScreen');
    await change({ status: 'delivery_in_progress' });
    expect(route()?.name).toBe('BookingDetailScreen');
  });

  // The unpaid tip alone opens nothing, as the first wait shows. The flag does, and it is lowered
  // before the payment opens, so a later render cannot open it a second time.
  test('a tip that was just added leads to its payment, once', async () => {
    const { send, store } = await open('awaitingTip');
    await settled(700);
    expect(route()?.name).toBe('BookingDetailScreen');
    await send(updateTouchAddTip(true));
    expect(store.getState().vehicle.vendorTipping.touchAddTip).toBe(false);
    await settled(600);
    expect(route()?.name).toBe('PaymentDetailScreen');
  });

  // The rating needs a moment to open, as the first test shows. Leaving within that moment has to
  // cancel it; the wait runs well past the delay.
  test('no popup opens after the booking has been left', async () => {
    const { view, layer } = await open('delivered', { booking: { openExpRating: true } });
    await view.unmount();
    await settled(1000);
    expect(layer().name).toBe('');
  });
});
