// What the host tells, by the texts and records that it uses, and what the customer then sees.
import { journey, requestsOf } from './journey';
import { openMyBookings } from './myBookings';
import { control, goBack, onScreen, openDetail, openLiveMap, STEP_ONE, shown, tap } from './steps';
import { eventually } from './waiting';
import { emit, seededId } from './world';

/**
 * One event for two ways in: `wentFrom` tells the app from where the customer came.
 */
const REVIEW = 'NATIVE/GO_TO_REIMBURSEMENT_FTL';

journey(
  'The driver’s chat leads to his claims, from the lists and from the detail',
  {},
  async ({ page }) => {
    const bookingID = seededId('toReview');
    await openMyBookings(page);
    // From the lists no booking is open, so the event has to name it. Going back must then lead to
    // the lists, not to a detail that was never opened.
    await emit(page, REVIEW, { options: { wentFrom: 'myBookings', bookingID } });
    await control(page, 'btn_confirm_reimbursement').waitFor();
    await goBack(page);
    await onScreen(page, 'MyBookingsScreen');

    await openDetail(page, bookingID);
    await control(page, 'btn_review_reimbursement').waitFor();
    // No id this time: the booking is the one whose detail is open.
    await emit(page, REVIEW, { options: { wentFrom: 'bookingDetails' } });
    await tap(page, 'btn_confirm_reimbursement');
    const reimburse = shown(page, 'Please reimburse your driver');
    await reimburse.waitFor();
    // The driver has his money, and the request to reimburse him must go without the customer
    // doing anything.
    await emit(page, 'BOOKING/REIMBURSEMENT_DRIVER_FEE_RECEIVED', { booking_id: bookingID });
    await reimburse.waitFor({ state: 'detached' });
  },
);

journey('The live map tells of messages, and of a van outside its zone', {}, async ({ page }) => {
  const id = seededId('fullDay');
  await openLiveMap(page, id);
  await shown(page, `ID: ${id}`).waitFor();
  // The id is handed over as an argument, because the function runs in the page and cannot see the
  // variables out here.
  await page.evaluate((id) => sandbox.news.unreadDriverChat(sandbox.host, { id }, 2), id);
  await control(page, 'chat_unread').getByText('2').waitFor();
  await emit(page, 'ADDING_BOOKING_OUTSIDE_MEGA_ZONE');
  await shown(page, /swipe to dismiss/i).waitFor();
});

journey(
  'The host’s word reaches the lists, the chat and a form',
  { os: 'ios' },
  async ({ page }) => {
    const bookingId = seededId('inProgress');
    // The token comes before the lists are opened, so their requests can carry it.
    await emit(page, 'NATIVE/UPDATE_FCM_TOKEN', { fcmToken: 'push-1' });
    await openMyBookings(page);
    // Takes the latest request for the upcoming bookings, as an earlier one may have gone out
    // without the token. As long as there is none, it gives `undefined` and the wait goes on.
    const tokenOfLists = async () =>
      (await requestsOf(page)).findLast(({ path }) => path.includes('upcoming'))?.headers[
        'fcm-token'
      ];
    await eventually(tokenOfLists, 'push-1');

    // The key is `bookingId` here, `bookingID` for the claims and `booking_id` for the fee. The
    // spelling belongs to each event and must not be made uniform.
    await emit(page, 'GENERAL/MY_BOOKINGS/CUSTOMER_CHANGE_MINOR_FTL_BOOKING', { bookingId });
    await shown(page, 'Track Booking').click();
    await onScreen(page, 'LiveMapScreen');

    await emit(page, 'NATIVE/GO_TO_FRESH_CHAT');
    await emit(page, 'GENERAL/FRESHCHAT/GET_BADGE_NUMBER', { number: 3 });
    await control(page, 'tv_badge').getByText('3').waitFor();

    await page.evaluate(() => {
      sandbox.openRoute('portal_module');
      sandbox.openRoute('general_module', { stack: 'AddEditScreen' });
    });
    // The form is awaited before the event, so that the address finds it open.
    await control(page, 'location_form').waitFor();
    await emit(page, 'GENERAL/EDIT_ADDRESS_FIELD_ON_MY_LOCATION_FROM_NATIVE', {
      address: 'Jalan Melati 9',
      location: { latitude: -6.2, longitude: 106.8 },
    });
    await control(page, 'txt_address').getByText('Jalan Melati 9').waitFor();
  },
);

for (const os of ['android', 'ios'] as const) {
  journey(`A link fills the first step, from any screen (${os})`, { os }, async ({ page }) => {
    // The link comes while the lists are open, so the app must find its own way to the first step
    // before it fills in the two stops.
    await openMyBookings(page);
    await emit(page, 'NATIVE/DEEPLINK/CREATE_FTL_BOOKING', {
      locations: [
        { name: 'Toko Melati', latitude: -6.21, longitude: 106.82 },
        { name: 'Gudang Kenanga', latitude: -6.25, longitude: 106.86 },
      ],
    });
    for (const name of ['Toko Melati', 'Gudang Kenanga']) {
      await control(page, 'rcv_locations').getByText(name).first().waitFor();
    }
  });
}

journey('A push can ask for the rating', STEP_ONE, async ({ page }) => {
  const booking_id = seededId('delivered');
  // The notification is JSON within JSON: `object` is itself a text, and the id in it is a text as
  // well. The booking beside it has the id as a number, and `open_rate_exp` asks for the rating.
  await emit(page, 'NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING', {
    navigationConfig: { stack: 'BookingDetailScreen' },
    notification: JSON.stringify({ object: JSON.stringify({ object_id: String(booking_id) }) }),
    booking: { booking_id, open_rate_exp: true },
  });
  // The journey began on step one, so the push has to open the booking before the question can
  // show.
  await shown(page, 'How was your experience?').waitFor();
});

journey(
  'A forgotten password is not asked for, though the profile is open',
  {},
  async ({ page }) => {
    // The profile is opened first because a change of password from there could ask for the old
    // one, which the customer has forgotten.
    await page.evaluate(() => sandbox.openRoute('user_profile_module'));
    await shown(page, 'Manage Your Account').waitFor();
    await page.evaluate(() => sandbox.news.changePassword(sandbox.host));
    await page.getByPlaceholder('Confirm New Password').waitFor();
    // The new form is awaited first, as the old field would also be missing from a screen that is
    // not drawn yet.
    await eventually(() => page.getByPlaceholder('Old Password').count(), 0);
  },
);
