import assert from 'node:assert/strict';
import { confirm, nextToStepThree } from './booking';
import { journey } from './journey';
import { control, next, onScreen, openBooking, shown, stepTwo, tap } from './steps';
import { recordOf, seededId, step } from './world';

const BANNER = "You're in editing mode";

journey(
  'An edit of a paid booking asks for what it adds, and holds once that is paid',
  {},
  async ({ page }) => {
    const id = seededId('paidByTransfer');
    await step(page, id, 'accept');
    await openBooking(page, id);
    await tap(page, 'btn_edit_booking');
    await shown(page, 'To confirm any booking edits').waitFor();
    await tap(page, 'popup_second_btn');
    await shown(page, BANNER).waitFor();
    await control(page, 'tv_tally_price').getByText(/\d/).waitFor();
    await next(page);
    await stepTwo(page).waitFor();
    await control(page, 'extra_Helper').getByTestId('add_icon').click();
    await nextToStepThree(page);
    const total = await control(page, 'tv_total_fee').innerText();
    await confirm(page);

    await onScreen(page, 'PaymentDetailScreen');
    await control(page, 'txt_amount').getByText(total).waitFor();
    const extras = async () =>
      JSON.stringify((await recordOf(page, id)).booking_extra_requirements);
    assert.doesNotMatch(await extras(), /Helper/);
    await step(page, id, 'pay');
    assert.match(await extras(), /Helper/);
  },
);

journey('An edit that a push ends is over', {}, async ({ page }) => {
  await openBooking(page, seededId('accepted'));
  await tap(page, 'btn_edit_booking');
  await control(page, 'tv_tally_price').getByText(/\d/).waitFor();
  await shown(page, BANNER).waitFor();
  await openBooking(page, seededId('searching'));
  await onScreen(page, 'BookingDetailScreen');

  await page.evaluate(() => sandbox.openRoute('creation_stack', { stack: 'FirstStepScreen' }));
  await shown(page, 'Select Address').waitFor();
  assert.equal(await page.getByText(BANNER).count(), 0);
});
