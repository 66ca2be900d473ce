/*
 * Opens the app in different ways and checks what comes up: the front page or a new booking, the
 * host's request list, another language, and values that cannot be read. Launch values go in
 * through open, later ones through the sandbox's host.
 */
import { journey } from './journey';

journey('The front page opens where it is on', {}, async ({ page, open }) => {
  await page.getByTestId('front_page').waitFor();
  // Opening again with the front page off must lead straight to a new booking.
  await open({ frontPage: 0 });
  await page.getByText('New Booking', { exact: true }).waitFor();
});

journey('The host can open the recorded requests', { os: 'ios' }, async ({ page }) => {
  await page.getByTestId('front_page').waitFor();
  const launch = { navigationConfig: { stack: 'Networking' } };
  await page.evaluate((values) => sandbox.open(values), launch);
  await page.getByText('/settings/map_style').first().waitFor();
  await page.getByText('Close').click();
  await page.getByText('Outside the app').waitFor();
});

journey('The launch header chooses the language', { lang: 'th' }, async ({ page }) => {
  await page.getByTestId('front_page').waitFor();
  await page.evaluate(() =>
    sandbox.host.emit('CUSTOMER/TOGGLE_FULL_SCREEN_VIEW', { name: 'SUPPORT_CONTACT' }),
  );
  await page.getByText('ติดต่อฝ่ายบริการลูกค้า').waitFor();
});

journey('Broken launch values, answers and events stop nothing', {}, async ({ page, open }) => {
  // The text breaks off inside a string, so parsing it as JSON throws.
  const broken = '{"turn_on';
  await open({
    launch: { header: broken, booking: broken, notification: broken, setting: broken },
  });
  await page.getByText('New Booking', { exact: true }).waitFor();
  await page.evaluate(() => {
    for (const type of ['COMMON/SET_USER_INFO', 'NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING']) {
      sandbox.host.emit(type, '{"id');
      // The same event without any payload, which is a different case from one that cannot be
      // parsed.
      sandbox.host.emit(type);
    }
  });
  await page.getByText('New Booking', { exact: true }).waitFor();
});
