/*
 * Walks from the front page to the places it leads to, and checks that it is right again on the
 * way back. Some targets are screens of the app, which `onScreen` awaits; others belong to the
 * host, where `hostWasAsked` looks into the record of its calls. The cards of recent bookings
 * serve as a measure, too: of how often they are loaded, and of whose account is shown.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey, requestsOf } from './journey';
import { control, goBack, onScreen, pressBack, STEP_ONE, shown, tap } from './steps';
import { eventually } from './waiting';

const cardIds = (page: Page) => page.getByTestId('btn_copy_id').allInnerTexts();
const cardLoads = async (page: Page) =>
  (await requestsOf(page)).filter(({ path }) => path.includes('recent_bookings')).length;
/**
 * Waits for exactly one call. If the host were asked twice before the first look, the count would
 * never be 1 and the wait would run out.
 */
const hostWasAsked = (page: Page, operation: string) =>
  page.waitForFunction((name) => sandbox.host.callsOf(name).length === 1, operation);

journey(
  'A guest signs in on the front page',
  { user: 'none', lang: 'id', brand: 'Quelvantrope' },
  async ({ page }) => {
    await control(page, 'img_Quelvantrope').waitFor();
    await shown(page, 'Kirim Muatan').waitFor();
    await tap(page, 'hamburger');
    await tap(page, 'btn_signin_up');
    await page.getByText('Sari Wijaya').click();
    await page.getByTestId('side_menu').waitFor({ state: 'detached' });
    await shown(page, 'Pesanan Terbaru').waitFor();
    await control(page, 'btn_wallet').waitFor();
  },
);

journey('Services and news lead where they say', {}, async ({ page }) => {
  await tap(page, 'RAZ1');
  await hostWasAsked(page, 'navigateToPartialLoad');
  await tap(page, 'URL3');
  await onScreen(page, 'WebView');
  await goBack(page);
  await tap(page, 'FTL0');
  await shown(page, 'Step 1/3').waitFor();
  await pressBack(page);
  await tap(page, 'news_0_0');
  await onScreen(page, 'BookingStep1');
});

journey(
  "A card's id is copied and its booking opened; coming back loads nothing",
  {},
  async ({ page }) => {
    // The page needs leave to read the clipboard, from which the copied id is taken below.
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    const card = page.getByTestId(/^card_\d+$/).first();
    await card.getByTestId('btn_copy_id').click();
    await shown(page, 'Copied').waitFor();
    const id = await page.evaluate(() => navigator.clipboard.readText());
    // The card is looked up by the copied id, so a wrong id would find no card or open another
    // booking. The click is forced because it must not wait until the status itself is what
    // receives it.
    await page.getByTestId(`card_${id}`).getByTestId('txt_card_status').click({ force: true });
    await control(page, 'txt_booking_id').getByText(id).waitFor();
    await pressBack(page);
    await onScreen(page, 'portal_module.PortalScreen');
    // The one load is that of the start. A second would mean that coming back has asked for the
    // cards again.
    assert.equal(await cardLoads(page), 1);
  },
);

/**
 * The test id of each menu row, with the name of the screen it must open.
 */
const ROWS = {
  MyBookings: 'MyBookingsScreen',
  MyLocations: 'MyLocationScreen',
  Wallet: 'ListWalletScreen',
  Notifications: 'notification_center',
  DriverPreferences: 'DriverPreference',
  Settings: 'SettingScreen',
  About: 'AboutScreen',
};

for (const [place, start, button] of [
  ['the front page', {}, 'hamburger'],
  ['step one', STEP_ONE, 'btn_drawer'],
] as const) {
  journey(`The side menu of ${place} leads into every module`, start, async ({ page }) => {
    for (const [row, screen] of Object.entries(ROWS)) {
      await tap(page, button);
      await tap(page, row);
      await onScreen(page, screen);
      // Going back must end where the menu was opened, since the next round looks for the same
      // button there.
      await pressBack(page);
    }
    await tap(page, button);
    await shown(page, /^\d+ ongoing$/).waitFor();
    await control(page, 'txt_unread').waitFor();
    // This row opens no screen of the app but asks the host, so it stands apart from the others.
    await tap(page, 'ReferFriends');
    await hostWasAsked(page, 'openReferFriends');
    await tap(page, button);
    await tap(page, 'btn_view_profile');
    await shown(page, 'sari.wijaya@example.com').waitFor();
  });
}

journey(
  'An employee switches to her own account and back',
  { user: 'employee', company: 1 },
  async ({ page }) => {
    // Gives her own account a known credit before the switch: 25,000 shows as `25.000` in the
    // wallet.
    await page.evaluate(() => sandbox.tell('offers', { credit: { 1002: 25_000 } }));
    await control(page, 'btn_copy_id').waitFor();
    // The first card of the company marks its list from here on. It is read after a card has
    // appeared, or there would be no id to remember.
    const [ofCompany = ''] = await cardIds(page);
    const switchTo = async (company: number, name: string) => {
      await tap(page, 'sme_label_layout');
      await tap(page, `company_${company}`);
      await control(page, 'txt_customer_name').getByText(name).waitFor();
    };
    const showsCompany = async () => (await cardIds(page)).includes(ofCompany);

    await tap(page, 'hamburger');
    // Company 0 is her own account. The menu is opened once, as it stays open from one switch to
    // the next.
    await switchTo(0, 'Budi Santoso');
    await page.getByTestId('btn_wallet').getByText('25.000').waitFor();
    // The name may change before the cards do, so the list is asked until it no longer has the
    // company's card.
    await eventually(showsCompany, false, "The company's cards stay");
    await switchTo(501, 'Toko Maju Bersama');
    // The wallet goes with her own account: it was there a moment ago and must vanish for the
    // company.
    await page.getByTestId('btn_wallet').waitFor({ state: 'detached' });
    await eventually(showsCompany, true, "The company's cards don't return");
  },
);
