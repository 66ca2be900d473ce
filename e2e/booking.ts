// From the second step of a booking to its Confirm, and what is done with it then.

import type { Page } from 'playwright-core';
import {
  amountOn,
  answer,
  control,
  goToStepTwo,
  next,
  onScreen,
  shown,
  stepTwo,
  tap,
} from './steps';
import { letPass } from './waiting';
import { recordOf } from './world';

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

/** From a first step that is filled already. */
export const passStepTwo = async (page: Page) => {
  await next(page);
  await stepTwo(page).waitFor();
  await nextToStepThree(page);
};

/** For an employee, whose recent places are others. */
export const goToDocumentReturn = async (page: Page) => {
  await goToStepTwo(page, { destination: 'Jalan Anggrek 9' });
  const more = control(page, 'ic_more');
  if (await more.count()) await more.click();
  await tap(page, 'document_return_row');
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

/** Waits until a booking's detail has taken the form's place, and gives the server's record. */
export const booked = async (page: Page) => {
  await onScreen(page, 'BookingDetailScreen');
  await page.getByTestId('loading-fullscreen').waitFor({ state: 'detached' });
  return recordOf(page, await openId(page));
};

export const totalOnScreen = (page: Page) => amountOn(control(page, 'tv_total_fee'));

/** On the detail of a booking that still searches. The first question offers a tip, or help. */
export const cancelAndSave = async (page: Page, { canTip = true } = {}) => {
  await tap(page, 'btn_cancel_booking');
  if (canTip) await answer(page, 'Booking Cancellation', 'Cancel');
  else await answer(page, 'Let us help', 'Cancel & Save');
  await answer(page, 'Are you sure you want to cancel?', 'Cancel & Save');
  await answer(page, 'Before you cancel', 'I entered a wrong address');
};
