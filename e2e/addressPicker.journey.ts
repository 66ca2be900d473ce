/*
 * Tries the ways to choose an address: typing, moving the map, a coordinate, the phone's location
 * and, for sea freight, a port or a saved place. Most journeys open the picker from the first step
 * of a booking and end when the address stands there. Others watch the requests that leave the
 * page, or hold an answer back to see which text the list follows.
 */
import type { Page } from 'playwright-core';
import { journey, requested } from './journey';
import { moveMap, openPickup, STEP_ONE } from './steps';

/**
 * Playwright refuses to act on a locator that matches several elements, so the last one is named.
 */
const box = (page: Page) => page.getByTestId('et_search').last();
const place = (page: Page, text: string) =>
  page.getByTestId('location_item').filter({ hasText: text });
/**
 * The picker has to go first: its own list shows the same address and would satisfy the second
 * wait too early.
 */
const onFirstStep = (page: Page, address: string) =>
  page
    .getByTestId('et_search')
    .waitFor({ state: 'detached' })
    .then(() => page.getByText(address).first().waitFor());

journey('Four letters find an address', STEP_ONE, async ({ page }) => {
  // The pickup may get its address by itself.
  await page.getByText('Select Address').last().click();
  // Typed key by key, as a customer does; fill() would put the whole text in at once.
  await box(page).pressSequentially('mela');
  await place(page, 'Jalan Melati 24').click();
  await onFirstStep(page, 'Jalan Melati 24');
});

journey('An address is chosen by moving the map', STEP_ONE, async ({ page }) => {
  await openPickup(page);
  await page.getByTestId('btn_pin_on_map').click();
  const address = page.getByTestId('map_address_bar').getByTestId('txt_location');
  // The city shows that the address has loaded, so `before` holds a real address and no
  // placeholder.
  await address.filter({ hasText: 'Jakarta' }).waitFor();
  const before = (await address.textContent()) ?? '';
  await page.getByTestId('drag_map_hint').waitFor();

  await moveMap(page);
  await page.getByTestId('drag_map_hint').waitFor({ state: 'detached' });
  // Needs the city and not the old text, so neither the old address nor an empty bar passes for
  // the new one.
  await address.filter({ hasText: 'Jakarta', hasNotText: before }).waitFor();
  const after = (await address.textContent()) ?? '';
  await page.getByTestId('btn_set_location').click();
  await onFirstStep(page, after);
});

journey('A place that is not served is explained', STEP_ONE, async ({ page }) => {
  await openPickup(page);
  await box(page).fill('Darmo');
  await place(page, 'Darmo').first().click();
  await page.getByText('Outside service area.').waitFor();
  await page.getByTestId('btn_more_info').click();
  const sheet = page.getByTestId('app_modal').filter({ hasText: 'Map of Service Areas' });
  await sheet.waitFor();
  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
});

journey('The list belongs to the text, however late answers come', STEP_ONE, async ({ page }) => {
  await openPickup(page);
  // Holds back the answer for "mela" alone by four seconds, so the one for "braga" can overtake
  // it.
  await page.evaluate(() =>
    sandbox.trouble({ replies: [{ path: 'autocomplete?input=mela', delay: 4000 }] }),
  );
  // Not awaited here: the listener has to be in place before the typing starts, and the promise is
  // taken up again further down.
  const late = page.evaluate(
    () =>
      new Promise<void>((done) => {
        const answered = 'LOCATION_PROVIDER/ADDRESS_AUTOCOMPLETE/fulfilled';
        // The quotes make it the whole text: an answer for "melati" doesn't count.
        const isLate = (meta: unknown) => JSON.stringify(meta).includes('"mela"');
        sandbox.onAction(({ type, meta }) => {
          // Once the list has been drawn with it.
          if (type === answered && isLate(meta)) requestAnimationFrame(() => setTimeout(done, 50));
        });
      }),
  );
  await box(page).pressSequentially('mela');
  // Waits until a search for "mela" has gone out. If the text were replaced sooner, there might be
  // no late answer to wait for.
  await requested(page, 'contacts/search?search_text=mela');
  await box(page).fill('braga');
  await place(page, 'Braga').first().waitFor();
  await late;
  // count() looks once and doesn't wait, so it means something only after the late answer has been
  // drawn.
  if (await place(page, 'Melati').count()) throw new Error('An old answer took the list over');
  await place(page, 'Braga').first().waitFor();
});

journey('A coordinate is looked up as one', STEP_ONE, async ({ page }) => {
  await openPickup(page);
  // There is no such latitude.
  await box(page).fill('90.5,10');
  await box(page).press('Enter');
  // Out of range, as a latitude ends at 90, the text is looked up like an address. "10.5 106.7" is
  // within range and goes to the reverse lookup, with a space instead of a comma.
  await requested(page, 'geocode?country=id&address=90.5');
  // The first search has to end before the next text is typed.
  await page.getByTestId('location_loading').waitFor({ state: 'detached' });
  await box(page).fill('10.5 106.7');
  await box(page).press('Enter');
  await requested(page, 'geocode/reverse?country=id&latlng=10.5');
});

journey('Without its location the phone still finds addresses', STEP_ONE, async ({ page }) => {
  await openPickup(page);
  // Denied only now, with the picker already open, so the refusal is met when the option is
  // tapped.
  await page.evaluate(() => sandbox.host.change({ location: 'denied' }));
  await page.getByTestId('option-1').click();
  // The toast goes by itself.
  await Promise.all([
    page.getByText('Can not detect your current location.').waitFor(),
    page.getByTestId('host_refuse').click(),
  ]);
  await box(page).fill('Melati');
  await place(page, 'Jalan Melati 24').click();
  await onFirstStep(page, 'Jalan Melati 24');
});

journey('Sea freight starts at a port, or at a saved location', STEP_ONE, async ({ page }) => {
  const open = () =>
    page.evaluate(() =>
      sandbox.openRoute('location_provider', {
        from: 'LCL',
        locationIndex: -1,
        lcl: { flow: 'create', isPickup: true, dropOff: null },
      }),
    );
  const title = (text: string) =>
    page.getByTestId('tv_title_bar').last().filter({ hasText: text }).waitFor();
  await page.getByTestId('btn_next_step_1').waitFor();
  await open();
  await title('Pickup');
  await page.getByTestId('tab_PORT').click();
  await page.getByTestId('edt_search_port').fill('BELA');
  // The port that doesn't match has to leave the list, which shows that "BELA" filters it,
  // whatever the case of the letters.
  await page.getByText('Trisakti', { exact: true }).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Select Belawan' }).click();
  await title('Destination');
  await box(page).fill('Pettarani');
  await place(page, 'Pettarani').first().click();
  await box(page).waitFor({ state: 'detached' });

  // The second round starts with a search under way. The saved location then arrives by route and
  // stands for the pickup, so the title moves on to the destination without a tap in the list.
  await open();
  await box(page).fill('Mela');
  await page.evaluate(() =>
    sandbox.openRoute('location_provider', {
      from: 'MY_LOCATION_SCREEN',
      forLclCreation: true,
      location: { address: 'Jalan Melati', latitude: -6.19, longitude: 106.83, countryCode: 'id' },
    }),
  );
  await title('Destination');
});
