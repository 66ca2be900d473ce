/*
 * Takes the app through sign-out, a new password, expired sessions and a change of company. Each
 * journey stages its event through the page's `sandbox`, at the host or in the server's replies,
 * and then waits for what the customer sees or for a request. A refusal that is staged has to be
 * lifted before the customer signs in, or the new session would be refused as well.
 */
import { journey, requested } from './journey';
import { goToStepTwo, STEP_ONE, tap } from './steps';

journey('Signing out at the host leaves the first screen', {}, async ({ page }) => {
  await page.getByTestId('front_page').waitFor();
  // The front page has to be hidden first: otherwise the last wait for it would be met before the
  // sign-out had done anything.
  await page.evaluate(() => sandbox.news.notificationCentre(sandbox.host));
  await page.getByTestId('front_page').waitFor({ state: 'hidden' });
  await page.evaluate(() => sandbox.host.signOut());
  await page.getByTestId('front_page').waitFor();
  await requested(page, '/customers/settings');
});

for (const os of ['android', 'ios'] as const) {
  const profile = { module: 'user_profile_module' };
  const start = { os, launch: { navigationConfig: profile } };
  journey(
    `A forgotten password leads on, and nobody is signed in, ${os}`,
    start,
    async ({ page }) => {
      await page.getByText('Sari Wijaya').waitFor();
      // The token is read while the customer is still signed in, since the sign-out comes next and
      // the password screen needs it in its options.
      const { header } = await page.evaluate(() => sandbox.host.launchValues());
      // The header may come as JSON text or as an object, and both are read.
      const { Authorization: accessToken } =
        typeof header === 'string' ? JSON.parse(header) : header;
      // The app is taken down before the sign-out and opened after it, so the password screen
      // starts with nobody signed in. The settings go in as an argument because this function runs
      // in the page, where the test's own variables don't exist.
      await page.evaluate(
        (navigationConfig) => {
          sandbox.unmount();
          sandbox.host.signOut();
          sandbox.open({ navigationConfig });
        },
        {
          ...profile,
          stackName: 'ChangePasswordScreen',
          options: { accessToken, oldPassword: 'sandbox' },
        },
      );
      await page.getByPlaceholder('New Password', { exact: true }).fill('new-secret');
      await page.getByPlaceholder('Confirm New Password').fill('new-secret');
      await page.getByText('Save Changes').click();
      await page.getByText('Your password has successfully been changed.').waitFor();
      // A click goes to an element's middle by default, where the dialog may lie; the corner hits
      // the backdrop.
      await page.getByTestId('dialog_backdrop').click({ position: { x: 5, y: 5 } });
      await page.getByText('Outside the app').waitFor();
    },
  );
}

for (const [frontPage, found] of [
  [1, 'Recent Bookings'],
  [0, 'You have an ongoing booking'],
] as const) {
  journey(
    `Whose session has expired signs in again, and finds “${found}”`,
    { frontPage },
    async ({ page, open }) => {
      // Set before the app opens, so that its very first requests are refused.
      await page.evaluate(() => sandbox.trouble({ status: 401 }));
      await open();
      // These only describe what to look for. Nothing is searched until a wait or a click, so they
      // can be made before either text is there.
      const [signIn, refusal] = ['Private customer', '401 Unauthorized'].map((text) =>
        page.getByText(text),
      );
      await signIn?.waitFor();
      await refusal?.waitFor();
      await page.evaluate(() => sandbox.trouble({ status: null }));
      await signIn?.click();
      await page.getByText(found).waitFor();
      await refusal?.waitFor({ state: 'detached' });
    },
  );
}

journey(
  'Whose session expires on the way finds no old refusal when she is back',
  STEP_ONE,
  async ({ page }) => {
    await goToStepTwo(page);
    // Nothing else may be refused: the sign-in screen would cover Next.
    const price = { path: 'pricing/calculate', status: 401, body: { error: '401 Unauthorized' } };
    await page.evaluate((reply) => sandbox.trouble({ replies: [reply] }), price);
    await tap(page, 'btn_next_step_2');
    await page.getByText('401 Unauthorized').waitFor();
    // The refusal is lifted before she signs in, so the text that has to vanish can only be the
    // old one.
    await page.evaluate(() => sandbox.trouble({ replies: [] }));
    await page.getByText('Private customer').click();
    await page.getByText('401 Unauthorized').waitFor({ state: 'detached' });
  },
);

journey('Refused requests ask for sign-in once', {}, async ({ page }) => {
  await page.getByTestId('front_page').waitFor();
  await page.evaluate(() => sandbox.trouble({ status: 401 }));
  // Three companies in one go give the app several reasons to ask the server while it refuses
  // everything. However many refusals follow, the host may be asked for its login screen once.
  await page.evaluate(() => {
    for (const company of [0, 1, 2]) {
      sandbox.host.emit('COMMON/SET_USER_INFO', { id: 5, company: { id: company } });
    }
  });
  await page.getByText('Sign in').waitFor();
  const asked = await page.evaluate(() => sandbox.host.callsOf('showLoginScreen').length);
  if (asked !== 1) throw new Error(`Asked ${asked} times`);

  await page.evaluate(() => sandbox.trouble({}));
  await page.getByText('Sari Wijaya').click();
  await page.getByText('Sign in').waitFor({ state: 'hidden' });
});

journey('Another company brings its own settings', { user: 'employee' }, async ({ page }) => {
  await page.getByTestId('front_page').waitFor();
  await page.evaluate(() => sandbox.host.switchCompany(501));
  await requested(page, '/customers/settings?company_id=501');
});

journey('Settings that fail to load are told, and closed by a tap', {}, async ({ page }) => {
  await page.getByTestId('front_page').waitFor();
  await page.evaluate(async () => {
    const body = { message: 'Back in a minute' };
    // Awaited before the sign-out, because signing out is what makes the app load its settings
    // again.
    await sandbox.trouble({ replies: [{ path: 'customers/settings', status: 503, body }] });
    sandbox.host.signOut();
  });
  await page.getByText('Back in a minute').waitFor();
  // A tap at a bare position near the top, on no element in particular.
  await page.mouse.click(180, 20);
  await page.getByText('Back in a minute').waitFor({ state: 'hidden' });
});
