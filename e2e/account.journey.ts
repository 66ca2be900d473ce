import { journey, requested } from './journey';

journey('Signing out at the host leaves the first screen', {}, async ({ page }) => {
  await page.getByTestId('front_page').waitFor();
  await page.evaluate(() => sandbox.news.notificationCentre(sandbox.host));
  await page.getByTestId('front_page').waitFor({ state: 'hidden' });
  await page.evaluate(() => sandbox.host.signOut());
  await page.getByTestId('front_page').waitFor();
  await requested(page, '/customers/settings');
});

journey('Refused requests ask for sign-in once', {}, async ({ page }) => {
  await page.getByTestId('front_page').waitFor();
  await page.evaluate(() => sandbox.trouble({ status: 401 }));
  await page.evaluate(() => {
    for (const company of [0, 1, 2]) {
      sandbox.host.emit(
        'COMMON/SET_USER_INFO',
        JSON.stringify({ id: 5, company: { id: company } }),
      );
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
    await sandbox.trouble({ replies: [{ path: 'customers/settings', status: 503, body }] });
    sandbox.host.signOut();
  });
  await page.getByText('Back in a minute').waitFor();
  await page.mouse.click(180, 20);
  await page.getByText('Back in a minute').waitFor({ state: 'hidden' });
});
