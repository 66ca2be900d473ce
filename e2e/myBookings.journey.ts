/*
 * Goes through My bookings: loading, swiping, searching, tagging, following replacements, editing,
 * cancelling, and arriving by a push. Most journeys open the lists, narrow them to one seeded
 * booking by its number, act on its card, and then look at the lists again. Whether something was
 * loaded or filtered is read from the recorded requests, and whether a tag was saved from the
 * booking's record, so the screen is not the sole witness.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { cancelAndSave, confirm, fillContact, goToStepThree, openId, passStepTwo } from './booking';
import { journey, requested, requestsOf } from './journey';
import { card, findBooking, openCard, openMyBookings, search, tab } from './myBookings';
import { control, goBack, onScreen, openDetail, STEP_ONE, shown, tap, touchScreen } from './steps';
import { eventually, restingPlace } from './waiting';
import { emit, recordOf, seededId } from './world';

const cardsIn = (page: Page, list: string) =>
  control(page, `list_${list}`)
    .getByTestId(/^booking_card_/)
    .count();

/**
 * Takes the latest request for cards that carries a sort order, and gives its search text and
 * first date. A parameter that was not sent is null, and so are both when there was no such
 * request.
 */
const lastQuery = async (page: Page) => {
  const requests = await requestsOf(page);
  const last = requests.findLast(({ path }) => /get_booking_cards.*sort_by/.test(path));
  const query = new URLSearchParams(last?.path.split('?')[1]);
  return [query.get('filter_key'), query.get('from_time')];
};

journey('The lists load page by page, and tab by tab', {}, async ({ page }) => {
  await openMyBookings(page);
  await eventually(() => cardsIn(page, 'ongoing'), 5);
  const strip = control(page, 'search_strip');
  const { y: top } = await restingPlace(strip);
  const scroll = (by: number) =>
    control(page, 'list_ongoing').evaluate((list, by) => list.scrollBy(0, by), by);
  // How far the strip has moved up from where it stood before the first scroll. It is 0 at rest
  // and grows as the strip leaves.
  const pushedUp = async () => top - (await restingPlace(strip)).y;

  await scroll(30);
  await eventually(pushedUp, 30);
  await scroll(9000);
  await eventually(async () => (await cardsIn(page, 'ongoing')) > 5, true);
  // The strip stops at 67 points, however far the list goes. Scrolling back by 20 brings it down
  // at once, to 67 - 20 = 47, although the list is still far from its top.
  await eventually(pushedUp, 67);
  await scroll(-20);
  await eventually(pushedUp, 47);

  // A tab loads its cards when it is first opened, so up to here no request may have asked for the
  // other two. After Saved, Past must still be missing.
  assert.doesNotMatch(JSON.stringify(await requestsOf(page)), /scope=(completed|favorited)/);
  await tab(page, 'Saved').click();
  await eventually(() => cardsIn(page, 'saved'), 5);
  // The new tab starts at its own top, so the strip is back in full.
  await eventually(pushedUp, 0);
  assert.doesNotMatch(JSON.stringify(await requestsOf(page)), /scope=completed/);
  await tab(page, 'Past').click();
  await eventually(() => cardsIn(page, 'past'), 5);
});

journey('A swipe turns the tab, but not on the inbound cards', {}, async ({ page }) => {
  const touch = await touchScreen(page);
  const swipeLeft = async (testID: string) => {
    const { y } = await restingPlace(control(page, testID));
    await touch('touchStart', { x: 300, y: y + 12 });
    // The finger goes from 300 to 20 in moves of 20 points, 12 points below the element's top edge
    // so that it touches the element itself.
    for (let x = 280; x >= 20; x -= 20) await touch('touchMove', { x, y: y + 12 });
    await touch('touchEnd');
  };
  const selected = () => control(page, 'selected').innerText();
  await openMyBookings(page);

  await swipeLeft('inbound_list');
  await eventually(
    () => control(page, 'inbound_list').evaluate((list) => list.scrollLeft > 100),
    true,
  );
  // The cards have scrolled by now. The tabs are given time to come to rest before the selection
  // is read, as a tab that was turning by mistake might not show it yet.
  await restingPlace(control(page, 'count_ongoing'));
  assert.equal(await selected(), 'Ongoing');

  await swipeLeft('count_ongoing');
  await eventually(selected, 'Past');
  await eventually(() => cardsIn(page, 'past'), 5);
});

journey('The dates stay when the search text is cleared', { os: 'ios' }, async ({ page }) => {
  // The name comes from the seeded record, so the search finds something whatever the driver is
  // called.
  const name = String((await recordOf(page, seededId('accepted'))).driver?.name);
  await openMyBookings(page);
  await search(page, 'Driver name', name);
  await control(page, 'count_ongoing')
    .getByText(/found$/)
    .waitFor();

  await tap(page, 'btn_pickup_date');
  await shown(page, 'Select Dates').click();
  await control(page, 'host_dates_from').fill('2020-03-05');
  await control(page, 'host_dates_to').fill('2060-03-05');
  await tap(page, 'host_dates_ok');
  await eventually(() => lastQuery(page), [name, '5-Mar-20']);

  await tap(page, 'btn_clear_search');
  // Clearing the text must send a new request without the search key but with the same first date.
  await eventually(() => lastQuery(page), [null, '5-Mar-20']);
  await control(page, 'count_ongoing')
    .getByText(/\(5\D+20 to 5\D+60\)/)
    .waitFor();
});

journey('In a batch, a tag is removed and another one set', {}, async ({ page }) => {
  const id = seededId('batchOnTheRoad');
  const tagOf = async () => (await recordOf(page, id)).sub_account_tag?.sub_account_name;
  await openMyBookings(page);
  await findBooking(page, id);
  await card(page, id).getByText('Part of Batch').click();
  await shown(page, 'Weekly restock').waitFor();
  await shown(page, '6 Total Bookings').click();
  await tap(page, 'bucket_to_at_destination');
  await requested(page, 'batch_booking_status_v2=to_at_destination');
  await eventually(() => cardsIn(page, 'batch'), 1);

  await card(page, id).getByTestId('subAccountSection').click();
  await tap(page, 'tagCheck');
  await eventually(tagOf, undefined);
  // Until the tag list has finished loading after the removal, a tap on the check could meet the
  // old state.
  await page.getByTestId('full_list_loading').waitFor({ state: 'detached' });
  await tap(page, 'tagCheck');
  await tap(page, 'btn_sort_tags');
  await shown(page, 'A-Z').click();
  await requested(page, 'sort_by=name');
  // The sheet with the sort orders lies over the tags, and would catch the click meant for one of
  // them.
  await page.getByTestId('bottom_sheet_outside').waitFor({ state: 'detached' });
  const tag = control(page, 'select_tag_screen').getByRole('radio').last();
  // The name is read before the click, because choosing a tag leaves this screen for the card.
  const name = await tag.innerText();
  await tag.click();
  await card(page, id).getByText(name).first().waitFor();
  assert.equal(await tagOf(), name);
});

journey('A chain of replacements is followed, and left', {}, async ({ page }) => {
  // As a constant tuple its three places are known to the types, so chain[0] is a number and needs
  // no check.
  const chain = [seededId('replaced'), seededId('replacedAgain'), seededId('replacement')] as const;
  // Tab 1 is Past, where a replaced booking is looked for.
  await openMyBookings(page, 1);
  await findBooking(page, chain[0]);
  await card(page, chain[0]).getByTestId('replacementLink').click();
  await card(page, chain[1]).getByTestId('replacementLink').click();
  await card(page, chain[2]).waitFor();
  // Going back retraces the chain one card at a time, from the last replacement to the first
  // booking.
  await goBack(page);
  await card(page, chain[1]).waitFor();
  await goBack(page);
  await card(page, chain[0]).waitFor();
});

journey('A new booking is listed, and moves when it is cancelled', STEP_ONE, async ({ page }) => {
  await goToStepThree(page, { time: 'schedule' });
  await fillContact(page, 1);
  await confirm(page);
  await control(page, 'btn_cancel_booking').waitFor();
  const id = await openId(page);
  await goBack(page);
  await findBooking(page, id);

  await openCard(page, id);
  await cancelAndSave(page);
  await shown(page, 'Your booking is now canceled.').waitFor();
  // Cancelling with saving puts the booking into Saved. The search by its number in Ongoing then
  // has to come up empty, which shows that it moved and was not copied.
  await control(page, 'list_saved').getByTestId(`booking_card_${id}`).waitFor();

  await tab(page, 'Ongoing').click();
  await search(page, 'Booking ID', String(id));
  await control(page, 'list_ongoing').getByText('No bookings to show.').waitFor();
  await goBack(page);
  await control(page, 'btn_next_step_1').waitFor();
});

journey('A small edit is confirmed over the list', {}, async ({ page }) => {
  const id = seededId('accepted');
  await openMyBookings(page);
  await findBooking(page, id);
  await openCard(page, id);
  await tap(page, 'btn_edit_booking');
  await control(page, 'tv_tally_price').getByText(/\d/).waitFor();
  await passStepTwo(page);
  await fillContact(page, 1, 'Rina');
  await confirm(page);
  await control(page, 'change_confirmed').getByText(`#${id}`).waitFor();
  await shown(page, 'Track Booking').click();
  await onScreen(page, 'LiveMapScreen');
  await control(page, 'live_tracking_footer').waitFor();
  await goBack(page);
  // Five cards, and not the single one that the search had left: the lists are back without their
  // filter.
  await eventually(() => cardsIn(page, 'ongoing'), 5);
  await page.getByTestId('change_confirmed').waitFor({ state: 'detached' });
});

journey('A booking leaves the list with its confirmed reimbursements', {}, async ({ page }) => {
  const id = seededId('toReview');
  await openMyBookings(page);
  await findBooking(page, id);
  await tap(page, 'ReimbursementStrip');
  await tap(page, 'btn_confirm_reimbursement');
  await tap(page, 'btn_reimbursement_complete');
  await shown(page, 'No bookings to show.').waitFor();
});

journey('A push opens the lists over themselves, and back leads home', {}, async ({ page }) => {
  await openMyBookings(page);
  await page.evaluate(
    (id) => sandbox.news.bookingUpdated(sandbox.host, { id }, 'MyBookingsScreen'),
    seededId('accepted'),
  );
  // The lists that were open stay in the page beneath the new ones, and this count includes them.
  // One step back must nevertheless pass both and reach the front page.
  await eventually(() => page.getByTestId('list_ongoing').count(), 2);
  await eventually(() => cardsIn(page, 'ongoing'), 5);
  await goBack(page);
  await control(page, 'front_page').waitFor();
});

journey('A booking under the lists of a push is still there afterwards', {}, async ({ page }) => {
  await openDetail(page, seededId('accepted'));
  await control(page, 'btn_edit_booking').waitFor();
  // The tab travels as JSON text inside the notification, not as an object. Its 1 opens Past.
  await emit(page, 'NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING', {
    navigationConfig: { module: 'general_module', stack: 'MyBookingsScreen' },
    notification: { object: '{"tabSelected":1}' },
  });
  await control(page, 'list_past').waitFor();
  await goBack(page);
  await control(page, 'btn_edit_booking').waitFor();
});
