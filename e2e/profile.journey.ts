/*
 * Follows the customer's account through the profile screens: avatar and name, password, deletion
 * and signing out. Short helpers find fields and buttons by their visible text, and `told` waits
 * until the host app has been called. After an account is deleted or signed out, the store, the
 * local storage and in places the page's text are searched for what belonged to that customer.
 * Journeys that type passwords also watch the console from their first line on.
 */
import assert from 'node:assert/strict';
import { employeeOf } from '@sandbox/world/people';
import type { Page } from 'playwright-core';
import { journey, requestsOf } from './journey';
import { openMyBookings } from './myBookings';
import { chooseDestination, control, onScreen } from './steps';
import { eventually } from './waiting';

/**
 * Takes the last visible match, the one latest in the document, so a label that occurs more than
 * once doesn't stop the journey with an ambiguous match.
 */
const text = (page: Page, shown: string) =>
  page.getByText(shown, { exact: true }).filter({ visible: true }).last();
const press = (page: Page, label: string) => text(page, label).click();
const field = (page: Page, name: string) => page.getByPlaceholder(name, { exact: true });
/**
 * Waits for exactly one call of that name, so a host that is told twice doesn't count as told.
 */
const told = (page: Page, operation: string) =>
  eventually(() => page.evaluate((name) => sandbox.host.callsOf(name).length, operation), 1);
/**
 * Dispatches a thunk that hands back the whole store, and joins it with a copy of the local
 * storage in one string. A single pattern can then search both.
 */
const stateOf = (page: Page) =>
  page.evaluate(() =>
    JSON.stringify([
      sandbox.dispatch(((_: unknown, state: () => unknown) => state()) as never),
      { ...localStorage },
    ]),
  );

const openOptions = async (page: Page) => {
  // A route must be showing before another is opened over it, as this also runs straight after the
  // start.
  await page.waitForFunction(() => sandbox.shownRoute());
  await page.evaluate(() => sandbox.openRoute('user_profile_module'));
  await press(page, 'Manage Your Account');
};

/** Gives a check that nothing secret has been written to the console since. */
const watchConsole = (page: Page) => {
  // Lines are gathered from this call on, so it has to come before the first secret is typed. The
  // returned check can be made at any later point and covers all lines until then.
  const lines: string[] = [];
  page.on('console', (line) => lines.push(line.text()));
  return () => assert.doesNotMatch(lines.join('\n'), /sandbox\.ey|new-secret|wrong-secret/);
};

const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

journey('A new avatar and name are saved after one refusal', {}, async ({ page }) => {
  await openOptions(page);
  await press(page, 'Edit Profile');
  await press(page, 'Replace photo');
  // The wait for the file chooser starts before the press that opens it, or the event could pass
  // unheard.
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Library');
  await (await chooser).setFiles({
    name: 'me.png',
    mimeType: 'image/png',
    buffer: Buffer.from(PIXEL, 'base64'),
  });
  // The picked photo is shown from a local blob address at first. Once saved, the avatar must come
  // from a path with /avatars/ instead.
  await page.locator('img[src^="blob:"]').waitFor({ state: 'attached' });

  // A lone space is the name that gets refused. The refusal is found among the statuses of all
  // requests so far, and the form must stay open for the second try.
  await field(page, 'First Name').fill(' ');
  await press(page, 'Save Changes');
  const answers = async () => (await requestsOf(page)).map(({ status }) => status);
  await eventually(async () => (await answers()).includes(422), true);
  await field(page, 'First Name').fill('Ratna');
  await press(page, 'Save Changes');
  await text(page, 'Ratna Wijaya').waitFor();
  await field(page, 'First Name').waitFor({ state: 'detached' });
  await page.getByTestId('profile_back').filter({ visible: true }).click();
  await page
    .getByTestId('profile_avatar')
    .locator('img[src*="/avatars/"]')
    .waitFor({ state: 'attached' });
});

for (const os of ['android', 'ios'] as const) {
  const launch = { navigationConfig: { module: 'user_profile_module', options: { from: 'menu' } } };
  journey(
    `A profile that the host opens is the customer’s, ${os}`,
    { os, launch, late: 500 },
    async ({ page }) => {
      await press(page, 'Manage Your Account');
      await press(page, 'Edit Profile');
      // The customer's own name has to reach the field before it is overwritten, which shows that
      // the form belongs to that customer and has loaded.
      await eventually(() => field(page, 'First Name').inputValue(), 'Sari');
      await field(page, 'First Name').fill('Ratna');
      await press(page, 'Save Changes');
      await text(page, 'Ratna Wijaya').waitFor();
      await press(page, 'More');
      await press(page, 'Delete Account');
      await text(page, 'I have another account').waitFor();
    },
  );
}

journey('The password is changed, also after it was forgotten', { os: 'ios' }, async ({ page }) => {
  const assertNoSecrets = watchConsole(page);
  // Shared by both ways to a new password. The dialog is closed by a tap near the corner of its
  // backdrop, and the form must then be gone.
  const saveNew = async (password: string) => {
    await field(page, 'New Password').fill(password);
    await field(page, 'Confirm New Password').fill(password);
    await press(page, 'Save Changes');
    await text(page, 'Your password has successfully been changed.').waitFor();
    await page.getByTestId('dialog_backdrop').click({ position: { x: 5, y: 5 } });
    await field(page, 'New Password').waitFor({ state: 'detached' });
  };
  await page.waitForFunction(() => sandbox.shownRoute());
  // The forgotten password comes first and asks for no old one. The password saved here is then
  // the old one that the ordinary change below needs.
  await page.evaluate(() => sandbox.news.changePassword(sandbox.host));
  await saveNew('new-secret');
  await told(page, 'onUserChangedPasswordAfterForgot');

  await openOptions(page);
  await press(page, 'Change Password');
  await field(page, 'Old Password').fill('new-secret');
  assert.equal(await field(page, 'Old Password').getAttribute('type'), 'password');
  await saveNew('new-secret-2');
  assertNoSecrets();
});

journey('The account is deleted with the right password only', {}, async ({ page }) => {
  const assertNoSecrets = watchConsole(page);
  await openOptions(page);
  for (const label of ['More', 'Delete Account', 'I have another account', 'Continue'])
    await press(page, label);
  await page.getByText('Yes, I want to permanently').click();
  await press(page, 'Continue');
  await field(page, 'Password').fill('wrong-secret');
  await press(page, 'Delete Account & Data');
  await text(page, 'Incorrect password. Try again.').waitFor();
  await field(page, 'Password').fill('sandbox');
  // A double click must still send one request. A second one would add a third status to the list
  // below, which has to be exactly 422 for the wrong password and 200 for the right one.
  await text(page, 'Delete Account & Data').dblclick();
  await text(page, 'Account Deleted.').waitFor();
  await told(page, 'onAccountDeleted');

  const deletions = (await requestsOf(page)).filter(({ path }) => path.endsWith('delete_account'));
  assert.deepEqual(
    deletions.map(({ status }) => status),
    [422, 200],
  );
  assert.doesNotMatch(await stateOf(page), /Wijaya|sandbox\.ey/);
  assertNoSecrets();
});

journey('Signing out leaves nothing for the next customer', { frontPage: 0 }, async ({ page }) => {
  // Traces of the first customer, looked for after signing out and again once the next customer
  // has signed in.
  const first = /Wijaya|Anggrek|Pasar Pagi|1001-0/;
  await chooseDestination(page);
  await openOptions(page);
  await press(page, 'Sign Out');
  await press(page, 'Log out');
  await told(page, 'onUserSignedOut');
  // The first step opens anew, at the phone's position.
  await control(page, 'rcv_locations').getByText('Jalan Merdeka').first().waitFor();
  await text(page, 'Van').waitFor();
  assert.doesNotMatch(await stateOf(page), first);

  // The employee is looked up here in Node and passed into the page as plain data.
  await page.evaluate((next) => sandbox.host.signIn(next), employeeOf('ID'));
  await openOptions(page);
  await text(page, 'Budi Santoso').waitFor();
  assert.doesNotMatch(await page.locator('body').innerText(), first);

  // This time the host signs the customer out, not the menu. The store must be just as empty, now
  // of the second customer's traces.
  await page.evaluate(() => sandbox.host.signOut());
  await text(page, 'Van').waitFor();
  assert.doesNotMatch(await stateOf(page), /Santoso|Toko Maju|1002-0/);
});

journey(
  'Signing out empties every module that was open',
  { user: 'employee', company: 1 },
  async ({ page }) => {
    await control(page, 'btn_copy_id').waitFor();
    // Opens one module after another and waits for each to show its content, so that each has
    // something loaded to lose when the customer signs out.
    await page.evaluate(() => sandbox.openRoute('maritime_module', { stack: 'BookingStep1' }));
    await onScreen(page, 'BookingStep1');
    await page.evaluate(() => sandbox.openRoute('wallet'));
    await page.getByText('Credits Available').first().waitFor();
    await openMyBookings(page);
    await page
      .getByTestId(/^booking_card_/)
      .first()
      .waitFor();
    await openOptions(page);
    await press(page, 'Sign Out');
    await press(page, 'Log out');
    await onScreen(page, 'portal_module.PortalScreen');
    const first = /Santoso|Toko Maju|Gudang Sentosa|VK10\d{3}|sandbox\.ey/;
    assert.doesNotMatch(await stateOf(page), first);
    assert.doesNotMatch(await page.locator('body').innerText(), first);
  },
);
