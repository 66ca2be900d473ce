// From the second step of a booking to its Confirm.

import type { Page } from 'playwright-core';
import { control, goToStepTwo, shown, tap } from './steps';
import { letPass } from './waiting';

/** Leaves step two, and waits for the price. */
export const nextToStepThree = async (page: Page) => {
  await tap(page, 'btn_next_step_2');
  await shown(page, 'Step 3/3').waitFor();
  await control(page, 'tv_total_fee').waitFor();
};

export const goToStepThree = async (page: Page, choices?: Parameters<typeof goToStepTwo>[1]) => {
  await goToStepTwo(page, choices);
  await nextToStepThree(page);
};

/** Position 0 is the pickup. */
export const contact = (page: Page, position: number) => {
  const block = control(page, `contact_${position}`);
  return {
    block,
    name: block.getByTestId('text_recipient_name'),
    phone: block.getByTestId('txt_phone_number'),
  };
};

export const fillContact = async (
  page: Page,
  position: number,
  name = 'Budi',
  phone = '81234567890',
) => {
  await contact(page, position).name.fill(name);
  await contact(page, position).phone.fill(phone);
};

export const confirm = (page: Page) => tap(page, 'btn_confirm_booking');

/** Confirm ignores presses for a while after the last one. */
export const outwaitConfirm = (page: Page) => letPass(page, 2100);

export const openId = async (page: Page) =>
  Number(await page.evaluate(() => sandbox.openBookingId()));
