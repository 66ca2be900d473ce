/*
 * Drives the settings screen and the notification centre, and compares what they show with the
 * host's state and the requests sent. The settings journey goes through an accepted change, two
 * refused ones and an accepted one again, switching the server's answers in between. The
 * notification journey scrolls to an old entry, changes tab and follows a link into a new page.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey, requested, requestsOf } from './journey';
import { control, STEP_ONE, shown, tap } from './steps';
import { eventually } from './waiting';

const refusals = async (page: Page) =>
  (await requestsOf(page)).filter(({ status }) => status === 422).length;

journey('Settings change once the server has agreed, and only then', STEP_ONE, async ({ page }) => {
  await page.evaluate(() => sandbox.openRoute('general_module', { stack: 'SettingScreen' }));
  const sms = control(page, 'cb_sendSMSToRecipients').getByRole('checkbox');
  const ofHost = () => page.evaluate(() => sandbox.host.state.options.sendSMSToRecipients);
  await control(page, 'ic_eye').waitFor();
  // The opposite of what the host holds now, so the click is a real change whatever the starting
  // value.
  const wanted = !(await ofHost());
  await sms.click();
  await eventually(() => sms.isChecked(), wanted);
  assert.equal(await ofHost(), wanted);

  const refusal = { path: 'customers', method: 'PUT', status: 422, body: { message: 'Not today' } };
  await page.evaluate((one) => sandbox.tell('trouble', { replies: [one] }), refusal);
  for (const refused of [sms, control(page, 'btn_language_th')]) {
    // Counted before the click, because earlier refusals stay in the list: if the checkbox brings
    // it to 1, the language button must bring it to 2.
    const before = await refusals(page);
    await refused.click();
    await eventually(() => refusals(page), before + 1);
    // The next press has to wait until the loading view of this refusal is gone.
    await page.getByTestId('setting_loading').waitFor({ state: 'detached' });
  }
  // The checkbox and the host both keep the value agreed on before the refusals.
  assert.deepEqual([await sms.isChecked(), await ofHost()], [wanted, wanted]);
  assert.equal(await control(page, 'btn_language_en').isChecked(), true);

  // Clears the prepared refusal, or the next language change would meet it too.
  await page.evaluate(() => sandbox.tell('trouble', {}));
  await tap(page, 'btn_language_id');
  await eventually(() => page.evaluate(() => sandbox.host.state.language), 'id');
  await requested(page, 'customers/me?language=id');
});

journey('Notifications are read, paged and followed', STEP_ONE, async ({ page }) => {
  await page.evaluate(() => sandbox.host.emit('NATIVE/GO_TO_NOTIFICATION_CENTER'));
  await control(page, 'rcv_notifications').hover();
  const oldest = page.getByTestId('notification_9001');
  // Each try scrolls 600 pixels further and counts again, until paging has brought the entry in.
  // The wheel acts where the pointer is, hence the hover before it.
  await eventually(() => page.mouse.wheel(0, 600).then(() => oldest.count()), 1);

  await page.getByRole('tab', { name: 'Promotions' }).click();
  await control(page, 'img_notification').waitFor();
  const lastMark = async () =>
    (await requestsOf(page)).findLast(({ path }) => path.endsWith('mark_as_read'))?.body;
  await eventually(lastMark, { categoryKey: 'promotions' });

  // Waiting starts before the click, or the new page could open unnoticed.
  const opened = page.context().waitForEvent('page');
  await shown(page, 'View Details').click();
  await (await opened).waitForURL(/notes\/demand$/);
});
