/*
 * Runs ModalCustomize against a sandbox application, with modals opened by dispatching to the real
 * store as any module would. The start helper renders it and returns ways to show a modal and to
 * read which name the store holds. Each group adds its own opener that prepares settings or a
 * booking first, because the modals read these when they appear. The checks cover the texts and
 * buttons, and also what happens when requests fail or answer late.
 */
import { setInitData } from '@app/state/settingSlice';
import { i18nInstance } from '@common/i18n/translate';
import { navigationRef } from '@common/navigation/navigation';
import { provideAddressOpener } from '@common/platform/openAddress';
import { toggleFullScreenView } from '@common/state/actions';
import { globalVariableService } from '@common/state/globalVariables';
import type { FullScreenLayout, FullScreenViewName, ServerConfig } from '@common/state/types';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { ModalCustomize } from './ModalCustomize';

/**
 * Stands in for the platform's way of opening addresses, so a call shows up as a recorded "tel:"
 * address.
 */
const openAddress = jest.fn(async () => {});
provideAddressOpener({ open: openAddress });

// Clears the recorded calls but keeps the implementations, so openAddress goes on resolving in
// every test.
beforeEach(() => jest.clearAllMocks());
// The tests look for English texts, so a language changed in one must not reach the next.
afterEach(() => i18nInstance.changeLanguage('en'));

const start = async (options?: Parameters<typeof openSandbox>[0]) => {
  const world = openSandbox(options);
  const { store } = world;
  await renderScreen(<ModalCustomize />);
  // Dispatching inside an async act lets the render and its effects, such as the first request of
  // a modal, start before the test goes on.
  const show = (name: FullScreenViewName, more: Omit<FullScreenLayout, 'viewModalName'> = {}) =>
    act(async () => store.dispatch(toggleFullScreenView({ name, ...more })));
  const shown = () => store.getState().setting.fullScreenLayout.viewModalName;
  return { ...world, show, shown };
};

test('one modal takes the place of another, and an unknown one shows nothing', async () => {
  const { show, shown } = await start();
  // Spied on after the first render, so only listeners added by the modals shown from here on are
  // counted.
  const backButton = jest.spyOn(BackHandler, 'addEventListener');
  await show('LOADING');
  expect(screen.getByTestId('loading-fullscreen')).toBeTruthy();
  // On a bad line it may stand for long, and the customer can still leave.
  expect(backButton).not.toHaveBeenCalled();
  await show('SUPPORT_CONTACT');
  expect(screen.queryByTestId('loading-fullscreen')).toBeNull();
  expect(screen.getByText('Contact Support')).toBeTruthy();
  // The cast lets through a name outside the type, which must reach the default case and remove
  // the modal before it.
  await show('NEW_ONE' as FullScreenViewName);
  expect(screen.queryByText('Contact Support')).toBeNull();

  await show('LIMIT_COD', { errorMsg: 'Rp 5.000.000 at most' });
  expect(screen.getByText('Rp 5.000.000 at most')).toBeTruthy();
  await fireEvent.press(screen.getByTestId('dialog_backdrop'));
  expect(shown()).toBe('');
  expect(screen.queryByText('Rp 5.000.000 at most')).toBeNull();
});

describe('support contact', () => {
  // The codes are in lower case while the settings use upper case, so these tests also cover the
  // comparison that ignores case.
  const PHONES = [
    { country_code: 'id', phone_number: '+62 21 5000 100' },
    { country_code: 'th', phone_number: '+66 2 500 1000' },
  ];
  const settings: ServerConfig = {
    current_country_code: 'ID',
    customer_service_phone_numbers: PHONES,
    contact_cs_individual_chat_service: true,
    contact_cs_individual_call_service: true,
  };
  // The settings go into the store before the modal is shown, and each test overrides just the
  // fields it is about.
  const open = async (changes: ServerConfig = {}, options?: Parameters<typeof start>[0]) => {
    const world = await start(options);
    world.store.dispatch(setInitData({ serverConfig: { ...settings, ...changes } }));
    await world.show('SUPPORT_CONTACT');
    return world;
  };

  // "TH" has a number of its own. "PH" has none and gets the first in the list, the Indonesian
  // one.
  test.each([
    ['TH', 'tel:+6625001000'],
    ['PH', 'tel:+62215000100'],
  ])('in %s the call goes to %s', async (current_country_code, address) => {
    const { shown } = await open({ current_country_code });
    await fireEvent.press(screen.getByTestId('btn_call_support'));
    expect(shown()).toBe('');
    // The sheet is already closed here but the call is still waiting for its delay, so the address
    // opens only later.
    expect(openAddress).not.toHaveBeenCalled();
    await waitFor(() => expect(openAddress).toHaveBeenCalledWith(address));
  });

  // The pairs give the expected presence of the call button, then the chat button. The first case
  // loses both, although both services stay switched on.
  test.each([
    ['no number', { customer_service_phone_numbers: [] }, [false, false]],
    ['calls only', { contact_cs_individual_chat_service: false }, [true, false]],
    ['chat only', { contact_cs_individual_call_service: false }, [false, true]],
  ])('with %s', async (_name, changes, buttons) => {
    await open(changes);
    expect(screen.getByText(/24x7/)).toBeTruthy();
    const ids = ['btn_call_support', 'btn_chat_support'];
    expect(ids.map((id) => screen.queryByTestId(id) !== null)).toEqual(buttons);
  });

  // The settings still say "ID", so the Thai text has to come from one of the other country codes
  // in the store.
  test('a Thai customer is told the Thai hours, wherever the settings are from', async () => {
    await open({}, { market: 'TH' });
    expect(screen.getByText(/07:00 – 22:00/)).toBeTruthy();
  });

  test('the chat is the host’s, or begins with the frequent questions', async () => {
    const { host, show, store } = await open();
    await fireEvent.press(screen.getByTestId('btn_chat_support'));
    expect(host.callsOf('openHotlineLiveChat')).toHaveLength(1);

    store.dispatch(setInitData({ serverConfig: { ...settings, show_customer_faqs: true } }));
    await show('SUPPORT_CONTACT');
    await fireEvent.press(screen.getByTestId('btn_chat_support'));
    // Lets the pending navigation finish before the current route is read.
    await act(async () => {});
    expect(navigationRef.getCurrentRoute()?.name).toBe('fresh_chat');
    // Still one, from the first half: the way through the frequent questions must not open the
    // host's chat as well.
    expect(host.callsOf('openHotlineLiveChat')).toHaveLength(1);
  });
});

describe('a cancelled booking', () => {
  // The first person's bookings with a credit, and with a chosen driver.
  const CREDIT = 800_006;
  const ASSIGNED = 800_007;
  // The changes are written into the sandbox's booking before the modal is shown, since it fetches
  // the booking on mount. Waiting for "popup_view" then means that loading is over, as the empty
  // sheet before it has no such id.
  const open = async (bookingId: number, changes = {}) => {
    const world = await start({ market: 'ID' });
    Object.assign(world.sandbox.world.bookings.get(bookingId) ?? {}, changes);
    await world.show('BOOKING_CANCELED', { modalProps: { bookingId } });
    await screen.findByTestId('popup_view');
    return world;
  };

  // Covers each branch of the subtitle. The credit "1234.6" arrives as text and shows as 1,235, a
  // credit of 0 asks to book again, and the assigned-driver text wins over a credit of 2500.
  test.each([
    [CREDIT, {}, /added Rp 2\.500 to/],
    [CREDIT, { country_code: 'TH', customer_sorry_credit_amount: 1500 }, /added ฿ 1,500 to/],
    [CREDIT, { country_code: null, customer_sorry_credit_amount: '1234.6' }, /added ₱ 1,235 to/],
    [CREDIT, { customer_sorry_credit_amount: 0 }, /^Booking canceled by driver\. Please/],
    [ASSIGNED, { customer_sorry_credit_amount: 2500 }, /^Sorry but your assigned driver/],
  ])('%i with %j', async (id, changes, text) => {
    await open(id, changes);
    expect(screen.getByText(text)).toBeTruthy();
    expect(screen.getByText(`#${id}`)).toBeTruthy();
  });

  test('names the chosen driver, and does without when that can’t be told', async () => {
    const { sandbox, show } = await open(ASSIGNED);
    const driver = sandbox.world.bookings.get(ASSIGNED)?.assign_driver_booking?.driver_name ?? '';
    expect(screen.getByText(driver)).toBeTruthy();
    // Takes the sheet away first. Shown again with the same id it would otherwise keep its key and
    // its loaded driver, and send no new request.
    await show('');
    // Only the assignment's path fails. The booking itself still loads, so the sheet must appear
    // without the name.
    sandbox.trouble.replies = [{ path: '/customers/bookings/', status: 500 }];
    await show('BOOKING_CANCELED', { modalProps: { bookingId: ASSIGNED } });
    await screen.findByTestId('popup_view');
    expect(screen.queryByText(driver)).toBeNull();
  });

  test('a booking that can’t be had closes the modal, but not the one in its place', async () => {
    const { sandbox, show, shown } = await start();
    sandbox.trouble.offline = true;
    await show('BOOKING_CANCELED', { modalProps: { bookingId: CREDIT } });
    await waitFor(() => expect(shown()).toBe(''));

    // The 30 ms delay makes the failure arrive after the support modal has taken over, which is
    // the moment when a careless close would remove the wrong modal.
    Object.assign(sandbox.trouble, { offline: false, status: 500, delay: 30 });
    await show('BOOKING_CANCELED', { modalProps: { bookingId: CREDIT } });
    await show('SUPPORT_CONTACT');
    await settled();
    expect(shown()).toBe('SUPPORT_CONTACT');
  });

  test('"Save & Close" closes, also when it could not save', async () => {
    const { sandbox, show, shown } = await open(CREDIT);
    await fireEvent.press(screen.getByTestId('btn_save_and_close'));
    await waitFor(() => expect(shown()).toBe(''));
    expect(sandbox.world.bookings.get(CREDIT)?.marked_as_favorite).toBe(true);

    // The second round fails just the favourite request, and closing must go through all the same.
    sandbox.trouble.replies = [{ path: '/favorite', status: 500 }];
    await show('BOOKING_CANCELED', { modalProps: { bookingId: CREDIT } });
    await fireEvent.press(await screen.findByTestId('btn_save_and_close'));
    await waitFor(() => expect(shown()).toBe(''));
  });

  test('"New Booking" stays open after a failure, then leads to the first step', async () => {
    globalVariableService.setIsTurnOnFP(true);
    const { sandbox, shown } = await open(CREDIT);
    // With times set to 1 the first save fails and the second press succeeds, on the same open
    // sheet.
    sandbox.trouble.replies = [{ path: '/favorite', status: 500, times: 1 }];
    await fireEvent.press(screen.getByTestId('btn_new_booking'));
    await settled();
    expect(shown()).toBe('BOOKING_CANCELED');

    await fireEvent.press(screen.getByTestId('btn_new_booking'));
    await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('creation_stack'));
    expect(shown()).toBe('');
    // The creation stack must lie on top of the portal and carry the id of the booking to copy.
    expect(navigationRef.getRootState()?.routes).toMatchObject([
      { name: 'portal_module' },
      { params: { duplicateBookingId: CREDIT, stack: 'FirstStepScreen' } },
    ]);
  });
});
