/*
 * Disturbs the frame around the first step and checks that the form survives. Root views come and
 * go over it, a screen fails, the form itself fails, the language changes and the map vanishes in
 * mid-zoom. One journey is about tokens instead: a refusal that comes late, for a token no longer
 * in use, must not sign the customer out. Most checks fill the form first and then look for its
 * stops again.
 */
import assert from 'node:assert/strict';
import { employeeOf, tokenFor } from '@sandbox/world/people';
import type { Page, Request } from 'playwright-core';
import { journey } from './journey';
import {
  chooseDestination,
  chooseVehicle,
  control,
  fillStepOne,
  goBack,
  STEP_ONE,
  shown,
} from './steps';

const WRONG = 'Oops something went wrong';
const PICKUP = 'Jalan Anggrek';
const stop = (page: Page, name: string) => control(page, 'rcv_locations').getByText(name).first();

journey('The first step goes on when a root view over it has gone', STEP_ONE, async ({ page }) => {
  await stop(page, PICKUP).waitFor();
  await page.evaluate(() => sandbox.mount({ navigationConfig: { module: 'user_profile_module' } }));
  // The start has reported itself once, so the second call is that of the new view. Without the
  // wait, the view could be taken away before it has started.
  await page.waitForFunction(() => sandbox.host.callsOf('initFrontPageCompleted').length === 2);
  await page.evaluate(() => sandbox.unmount());
  await chooseDestination(page);

  // As Android replaces an activity: the new one first, then the old one goes.
  await page.evaluate(() => sandbox.mount());
  await page.waitForFunction(() => sandbox.host.callsOf('initFrontPageCompleted').length === 3);
  await page.evaluate(() => sandbox.unmount(1));
  await stop(page, 'Pasar Pagi').click();
  await goBack(page);
  await stop(page, 'Pasar Pagi').waitFor();
});

journey('A screen that fails leads back to the filled form', STEP_ONE, async ({ page }) => {
  await stop(page, PICKUP).waitFor();
  await fillStepOne(page);
  // An object cannot be drawn as text, so the screen throws as it is drawn. The cast merely gets
  // it past the type check.
  await page.evaluate(() => sandbox.openRoute('web_view', { title: {} as string }));
  await shown(page, WRONG).waitFor();
  await shown(page, 'Go Back').click();
  await stop(page, 'Pasar Pagi').waitFor();

  const rename = (name: unknown) =>
    page.evaluate((name) => {
      // Without a position, the step that is drawn anew looks for another pickup.
      const place = { address: name, locationName: name, latitude: -6.25, longitude: 106.8 };
      const payload = { key: 'location-picker-pickup', data: place };
      sandbox.dispatch({ type: 'VEHICLE/UPDATE_FIRST_STEP_LOCATION', payload });
    }, name);
  // The same fault now hits the first step itself, which has no screen to go back to and offers
  // another try.
  await rename({});
  await shown(page, WRONG).waitFor();
  // The name is mended before the second try, which would otherwise fail on the same value. The
  // destination must have outlived the failure.
  await rename('Gudang Sari');
  await shown(page, 'Try Again').click();
  await stop(page, 'Pasar Pagi').waitFor();
  await shown(page, 'Gudang Sari').waitFor();
});

journey(
  'A late refusal of an old token signs nobody out',
  { ...STEP_ONE, user: 'employee' },
  async ({ page }) => {
    await shown(page, 'Select Address').waitFor();
    const { id, companies } = employeeOf('ID');
    const [old, fresh] = companies.map((company) => tokenFor(id, company.id));
    const SETTINGS = /customers\/settings/;
    // Holds back the refusal until the host has moved on to the next company, and so makes the
    // late answer certain rather than a matter of luck.
    const held = Promise.withResolvers<void>();
    const body = { error: '401 Unauthorized' };
    // Without this header the browser keeps an answer from another origin from the app, which
    // would then see a failed request and no 401.
    const headers = { 'access-control-allow-origin': '*' };
    // The start asks for settings, too, at any moment: requests are known by their tokens.
    const tokenOf = (request: Request) => request.headers().authorization?.replace('Bearer ', '');
    await page.route(SETTINGS, async (route) => {
      if (tokenOf(route.request()) !== old) return route.fallback();
      await held.promise;
      await route.fulfill({ status: 401, headers, json: body });
    });
    for (const [index, token] of [old, fresh].entries()) {
      // The wait begins before the switch, or a quick request could be over before anyone listens.
      // Both tokens are thus seen in use, the old one first.
      const asked = page.waitForRequest(
        (request) => SETTINGS.test(request.url()) && tokenOf(request) === token,
      );
      await page.evaluate(
        (company) => sandbox.host.switchCompany(company),
        companies[index]?.id ?? 0,
      );
      await asked;
    }

    const refused = page.waitForResponse((reply) => reply.status() === 401);
    held.resolve();
    // The refusal must have arrived in full before the app is tried again, or the check could run
    // ahead of it.
    await (await refused).finished();
    const next = page.waitForRequest('**/locations*');
    await shown(page, 'Select Address').click();
    // The next request must carry the newer token, which shows that the customer is still signed
    // in for the second company.
    assert.equal(tokenOf(await next), fresh);
    assert.deepEqual(await page.evaluate(() => sandbox.host.callsOf('showLoginScreen')), []);
  },
);

journey(
  'Another language redraws the whole screen, and keeps the form',
  STEP_ONE,
  async ({ page, open }) => {
    // Gathers the visible lines and the labels for screen readers, since either could be left in
    // the old language.
    const texts = async () => {
      await control(page, 'select_time').waitFor();
      const labels = await page
        .locator('#root [aria-label]')
        .evaluateAll((all) => all.map((one) => one.ariaLabel));
      const linesOf = async (selector: string) =>
        (await page.locator(selector).innerText()).split('\n');
      // The towns on the map are those of the part that it happens to show.
      const towns = await linesOf('.leaflet-container');
      return [...(await linesOf('#root')), ...labels].filter(
        (text) => !towns.some((town) => town === text),
      );
    };
    await stop(page, PICKUP).waitFor();
    await chooseVehicle(page);
    await chooseDestination(page);
    const english = await texts();

    await page.evaluate(() => {
      sandbox.host.change({ language: 'th' });
      sandbox.update();
    });
    await shown(page, 'ถัดไป').waitFor();
    const redrawn = await texts();

    // What stays the same must be what a start in Thai shows, too: names and addresses.
    await open({ lang: 'th' });
    await stop(page, PICKUP).waitFor();
    await chooseVehicle(page);
    await shown(page, 'เลือกที่อยู่').click();
    await page.getByText('Pasar Pagi').first().click();
    await stop(page, 'Pasar Pagi').waitFor();
    const thai = await texts();
    // A text is at fault if it was there in English, is still there after the change, and is
    // missing from a Thai start. A button left in English would be listed, while `Pasar Pagi` is
    // in all three and passes. The form is filled alike each time, so that the lists can be
    // compared.
    assert.deepEqual(
      redrawn.filter((text) => english.includes(text) && !thai.includes(text)),
      [],
    );
  },
);

journey('The map can go while it is being zoomed', STEP_ONE, async ({ page }) => {
  await stop(page, PICKUP).waitFor();
  // Both happen in one turn of the page, which leaves the zoom no time to finish. An error thrown
  // afterwards by the vanished map would fail the journey as a crash.
  await page.locator('.leaflet-container').evaluate((map) => {
    map.dispatchEvent(new WheelEvent('wheel', { deltaY: 200 }));
    sandbox.open();
  });
  await chooseDestination(page);
});
