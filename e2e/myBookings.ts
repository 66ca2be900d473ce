// Ways through My bookings.
import type { Page } from 'playwright-core';
import { control, tap } from './steps';

export const card = (page: Page, id: number | string) => control(page, `booking_card_${id}`);
/** Whole, also while the browser has not laid the card out yet: until then it shows no text. */
export const cardText = async (page: Page, id: number) =>
  String(await card(page, id).textContent());

export const tab = (page: Page, name: 'Ongoing' | 'Past' | 'Saved') =>
  page.getByRole('tab', { name });

export const openMyBookings = async (page: Page, tabSelected = 0) => {
  await page.evaluate(
    (tabSelected) =>
      sandbox.openRoute('general_module', { stack: 'MyBookingsScreen', tabSelected }),
    tabSelected,
  );
  await control(page, 'search_strip').waitFor();
};

export const search = async (page: Page, option: string, text: string) => {
  await tap(page, 'btn_open_search');
  await page.getByRole('radio', { name: option }).click();
  await page.getByRole('textbox', { name: option }).fill(text);
  await tap(page, 'SearchBtn');
  await page.getByTestId('search_bookings_screen').waitFor({ state: 'detached' });
};

/** Leaves one booking in the lists, on whichever page it stood. */
export const findBooking = async (page: Page, id: number) => {
  await search(page, 'Booking ID', String(id));
  await card(page, id).waitFor();
};

export const openCard = (page: Page, id: number) =>
  card(page, id).getByTestId('pickupAddress').click();

/** From the front page, as the customer does. */
export const myBookingsByMenu = async (page: Page) => {
  await tap(page, 'hamburger');
  await tap(page, 'MyBookings');
  await control(page, 'search_strip').waitFor();
};
