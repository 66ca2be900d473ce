/*
 * Covers the saved locations: adding them by map, from the picker or from a booking's stop,
 * copying them to a company, and using them as pickup or return address. Steps go through the
 * screen, while `kept` and `recordOf` read what the sandbox's server holds, so a journey can
 * compare the two. Some journeys first shape the data with `addMany` or `sandbox.tell`, which has
 * to happen before the list or booking is opened. Several end with `closed`, which needs the whole
 * module gone and not just its top screen.
 */
import assert from 'node:assert/strict';
import { employeeOf } from '@sandbox/world/people';
import type { Contact } from '@sandbox/world/savedPlaces';
import type { Page } from 'playwright-core';
import { goToDocumentReturn } from './booking';
import { journey, requestsOf } from './journey';
import { control, goBack, moveMap, openDetail, openPickup, STEP_ONE, shown, tap } from './steps';
import { eventually, holdRequests, restingPlace } from './waiting';
import { recordOf, seededId } from './world';

const EMPLOYEE = { ...STEP_ONE, user: 'employee' } as const;

/**
 * Gives the locations in the server's order. The journeys take the last one as the newest.
 */
const kept = (page: Page) => page.evaluate(() => sandbox.tell('contacts')) as Promise<Contact[]>;
const closed = (page: Page) => page.getByTestId('general_module').waitFor({ state: 'detached' });
/**
 * Adds to the customer who is signed in at that moment, whose id is read inside the page.
 */
const addMany = (page: Page, count: number) =>
  page.evaluate(
    (count) => sandbox.tell('contacts', { customerId: sandbox.host.state.customer?.id, count }),
    count,
  );
const openList = (page: Page, navigateFrom?: string) =>
  page.evaluate(
    (navigateFrom) =>
      sandbox.openRoute('general_module', { stack: 'MyLocationScreen', navigateFrom }),
    navigateFrom,
  );
const fillForm = async (page: Page, name: string) => {
  await control(page, 'edt_location_name').fill(name);
  await control(page, 'edt_name').fill('Rina');
  // Typed in the local form with a leading 0. The first journey expects it to be stored as
  // +6281234567890, with +62 in place of that 0.
  await control(page, 'edt_phone').fill('081234567890');
};
/**
 * A tap on a location only selects it; the second tap hands it to the screen that asked.
 */
const set = async (page: Page, name: string) => {
  await tap(page, name);
  await tap(page, 'setBtn');
};

journey('A location is added by map, and becomes the pickup', STEP_ONE, async ({ page }) => {
  await openPickup(page);
  await tap(page, 'option-2');
  await tap(page, 'btn_new_location');
  await fillForm(page, 'Shop');
  await tap(page, 'btn_address');

  // The picker offers the saved locations here too: a second list, which leaves the first as it is.
  await tap(page, 'option-2');
  await control(page, 'Warehouse').waitFor();
  await goBack(page);

  await tap(page, 'btn_pin_on_map');
  await control(page, 'txt_location').filter({ hasText: 'Jakarta' }).waitFor();
  await moveMap(page);
  await page.getByTestId('drag_map_hint').waitFor({ state: 'detached' });
  await tap(page, 'btn_set_location');
  await control(page, 'txt_address').filter({ hasText: 'Jakarta' }).waitFor();
  // Read after the map was moved and the place was set. The same text must later stand in the
  // first step's row and in the server's record.
  const address = await control(page, 'txt_address').innerText();

  await tap(page, 'btn_save');
  // "Shop" is already taken, so the first save is refused. Only the name is typed again, and the
  // check at the end shows that address and phone outlived the refusal.
  await shown(page, 'Location name already in use. Please try another.').waitFor();
  await control(page, 'dialog_backdrop').click({ position: { x: 10, y: 10 } });
  await control(page, 'edt_location_name').fill('Bakery');
  await tap(page, 'btn_save');

  await set(page, 'Bakery');
  await closed(page);
  await control(page, 'rcv_locations').getByText(address).first().waitFor();
  const saved = (await kept(page)).at(-1);
  assert.deepEqual([saved?.address, saved?.phone], [address, '+6281234567890']);
});

journey('A place is saved from the picker, which then finds it', STEP_ONE, async ({ page }) => {
  // Another screen of the module lies beneath, as when a booking is duplicated from its card.
  await page.evaluate(() => sandbox.openRoute('general_module', { stack: 'AboutScreen' }));
  await control(page, 'general_module').waitFor();
  // The picker is opened over the document return, both in one go, with the About screen still
  // beneath. Saving must close the form alone and leave the picker ready to search.
  await page.evaluate(() => {
    sandbox.openRoute('document_return');
    sandbox.openRoute('location_provider', { from: 'DOCUMENT_RETURN_SCREEN_STEP_TWO' });
  });
  await control(page, 'et_search').fill('Melati 24');
  await page.getByRole('button', { name: /^Saved locations: .*Melati 24/ }).click();
  await control(page, 'txt_address').filter({ hasText: 'Melati 24' }).waitFor();
  await fillForm(page, 'Flower stall');
  await tap(page, 'btn_save');
  await page.getByTestId('location_form').waitFor({ state: 'detached' });

  await control(page, 'et_search').fill('Flower');
  await control(page, 'location_item').filter({ hasText: 'Flower stall' }).waitFor();
});

journey('Many locations are copied once', EMPLOYEE, async ({ page }) => {
  const company = await page.evaluate(() => {
    const { customer } = sandbox.host.state;
    // Signs the customer in again with the first company only, and keeps its id to count the
    // copies by.
    if (customer) sandbox.host.signIn({ ...customer, companies: customer.companies.slice(0, 1) });
    return customer?.companies[0]?.id;
  });
  await addMany(page, 8);
  await openList(page, 'Menu');
  await tap(page, 'btn_copy_mode');
  await tap(page, 'cb_all');
  // Eight were added, so by the count on the button four were there before.
  await shown(page, 'Copy (12)').click();

  // Holds the copy request back, so that the second click of the double click falls while the
  // first copy is still under way. Answered at once, the dialog might be gone before a second
  // request could be tried.
  const copying = await holdRequests(page, '/contacts/copy');
  await control(page, 'dialog_right').dblclick();
  await copying.asked();
  await copying.release();
  await shown(page, 'Copied successfully.').waitFor();
  await shown(page, 'My Locations').waitFor();
  const copies = (await requestsOf(page)).filter(({ path }) => path.endsWith('/copy'));
  assert.equal(copies.length, 1);
  // The company had three locations of its own, and the twelve copies make fifteen. A copy made
  // twice would give more.
  assert.equal((await kept(page)).filter((one) => one.company_id === company).length, 3 + 12);
});

journey('A saved location is the return address', { ...EMPLOYEE, company: 1 }, async ({ page }) => {
  await goToDocumentReturn(page);
  await tap(page, 'btn_my_locations');
  await control(page, 'Head office').waitFor();
  // The list opens on the company's locations, where "Head office" is. "Warehouse" is picked from
  // the personal tab.
  await tap(page, 'tab_personal');
  await set(page, 'Warehouse');
  await closed(page);
  await eventually(() => control(page, 'tv_recipient_name').inputValue(), 'Rudi Hartono');
  // The field holds the number without a prefix. It is read once, as the name beside it has
  // already arrived.
  assert.equal(await control(page, 'ed_phone_number').inputValue(), '8155500402');
});

journey('A booking gets another return address', { ...EMPLOYEE, company: 1 }, async ({ page }) => {
  const id = seededId('accepted', employeeOf('ID'));
  // Changes the booking on the server before its detail is opened, so that the detail loads with
  // the flag set.
  await page.evaluate((id) => sandbox.tell(`bookings/${id}`, { new_gen_pod: true }), id);
  await page.evaluate(() => sandbox.openRoute('general_module', { stack: 'MyBookingsScreen' }));
  await openDetail(page, id);
  await shown(page, /^Locations$/i).waitFor();
  await page.evaluate(() =>
    sandbox.openRoute('document_return', { navigateFromDetail: true, mode: 'view' }),
  );
  await tap(page, 'btn_edit');
  await tap(page, 'btn_my_locations');
  await set(page, 'Central depot');
  // `closed` wouldn't do here: the bookings list that this journey began with belongs to the same
  // module and stays open beneath.
  await page.getByTestId('my_locations').waitFor({ state: 'detached' });
  await eventually(() => control(page, 'tv_recipient_name').inputValue(), 'Rudi Hartono');
  await control(page, 'btn_confirm').waitFor();
});

journey('A stop of a booking becomes a saved location', STEP_ONE, async ({ page }) => {
  const id = seededId('accepted');
  await openDetail(page, id);
  await shown(page, /^Locations$/i).click();
  await tap(page, 'btn_save_location');
  await control(page, 'edt_location_name').fill('Best customer');
  await tap(page, 'btn_save');
  await closed(page);
  await shown(page, 'Best customer').waitFor();
  // The new location must also be tied to the booking: one of its stops has to carry the id of the
  // location saved last.
  const linked = (await recordOf(page, id)).locations.map(({ contact_id }) => contact_id);
  assert.ok(linked.includes((await kept(page)).at(-1)?.id));
});

journey('Of 500 locations only the near ones are drawn', STEP_ONE, async ({ page }) => {
  await addMany(page, 500);
  await openList(page);
  await control(page, 'Atelier 1').waitFor();
  const index = await restingPlace(control(page, 'alphabet_index'));
  // The letters stand 14 pixels apart from A down. T is the twentieth, so 14 times 19 plus 7 gives
  // 273, the middle of its row.
  await page.mouse.click(index.x + 15, index.y + 14 * ('T'.charCodeAt(0) - 65) + 7);

  const list = await restingPlace(control(page, 'location_list'));
  const header = await restingPlace(page.getByRole('heading', { name: 'T', exact: true }));
  // The heading should rest about 25 pixels below the list's top, give or take less than 6.
  assert.ok(Math.abs(header.y - list.y - 25) < 6, 'The jump lands beside its letter');
  // Each drawn location has a radio button, so fewer than 80 of them means that most of the 500
  // aren't in the document.
  assert.ok((await page.getByRole('radio').count()) < 80);

  // Typed in lower case on purpose of the match: "cafe 483" has to find "Cafe 483", and nothing
  // else.
  await control(page, 'alphabet_search').fill('cafe 483');
  await control(page, 'Cafe 483').waitFor();
  assert.equal(await control(page, 'location_list').getByRole('radio').count(), 1);
});
