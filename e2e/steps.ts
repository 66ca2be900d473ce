// The steps that many journeys take. Each waits for what the customer would wait for.

import type { Locator, Page } from 'playwright-core';
import { letPass, restingPlace } from './waiting';

/** Starts a journey on the first step. */
export const STEP_ONE = { frontPage: 0 } as const;

/** Screens below the top one stay in the page: these find only what can be seen. */
export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first();
export const control = (page: Page, testID: string) =>
  page.getByTestId(testID).filter({ visible: true }).last();

export const amountIn = (text: string | null) => Number(text?.replace(/\D/g, ''));
export const amountOn = async (text: Locator) => amountIn(await text.innerText());

export const onScreen = (page: Page, name: string) =>
  page.waitForFunction((name) => sandbox.shownRoute()?.name === name, name);

export const tap = (page: Page, testID: string) => control(page, testID).click();

/** An impatient finger: its second tap presses whatever has come to the first one's place. */
export const tapTwice = async (page: Page, testID: string) => {
  const { x, y, width, height } = await restingPlace(control(page, testID));
  await page.evaluate(
    async ([left, top]) => {
      const press = () => {
        const click = new MouseEvent('click', { bubbles: true, cancelable: true });
        document.elementFromPoint(left, top)?.dispatchEvent(click);
      };
      press();
      await new Promise((done) => setTimeout(done, 400));
      press();
    },
    [x + width / 2, y + height / 2] as const,
  );
};

export const goBack = (page: Page) => tap(page, 'backBtn');
/** The phone's own back button. */
export const pressBack = (page: Page) => page.keyboard.press('Escape');

export const chooseVehicle = (page: Page, name = 'Van') =>
  page.getByText(name, { exact: true }).first().click();

/** Fills the first empty stop with one of the customer's recent places. */
export const chooseDestination = async (page: Page, name = 'Pasar Pagi') => {
  await page.getByText('Select Address').first().click();
  await page.getByText(name).first().click();
  await page.getByTestId('rcv_locations').getByText(name).first().waitFor();
};

type Touch = 'touchStart' | 'touchMove' | 'touchEnd';

/** Gives the function that moves a finger over the screen. Its end takes no place. */
export const touchScreen = async (page: Page) => {
  const screen = await page.context().newCDPSession(page);
  return (type: Touch, ...touchPoints: { x: number; y: number }[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints });
};

/** Opens the address picker for a pickup, which may have an address already. */
export const openPickup = async (page: Page) => {
  await control(page, 'btn_next_step_1').waitFor();
  await page.evaluate(() =>
    sandbox.openRoute('location_provider', {
      from: 'FTL_FIRST_STEP',
      locationKey: 'location-picker-pickup',
      locationIndex: -1,
    }),
  );
  await control(page, 'et_search').waitFor();
};

/** Once the map of the address picker has slid in. */
export const moveMap = async (page: Page) => {
  await control(page, 'choose_on_map').hover({ position: { x: 180, y: 250 } });
  await page.mouse.down();
  await page.mouse.move(60, 160, { steps: 6 });
  await page.mouse.up();
};

const HOUR = 3_600_000;
/** In Jakarta, where the journeys' phones are. Read once, as midnight may come meanwhile. */
export const TOMORROW = new Date(Date.now() + (7 + 24) * HOUR).toISOString().slice(0, 10);

/** Tomorrow at half past nine, in the Android host's dialog. */
export const answerTime = async (page: Page) => {
  await page.getByTestId('host_time_field').fill(`${TOMORROW}T09:30`);
  await page.getByTestId('host_time_ok').click();
};

/** The same on iOS. The earliest time, which the wheels open with, would pass during a long way. */
const turnWheels = async (page: Page) => {
  await restingPlace(control(page, 'picker_time'));
  if (!(await control(page, `day_${TOMORROW}`).count())) await tap(page, 'next_month');
  await tap(page, `day_${TOMORROW}`);
  await control(page, 'picker_time').fill('09:30');
  await page.getByText('Done').click();
};

const TIME_TYPES = {
  immediate: 'Immediate',
  schedule: 'Up to 30 days ahead',
  fullDay: '10 hours flat price',
};
type TimeType = keyof typeof TIME_TYPES;

export const chooseTime = async (page: Page, type: TimeType = 'immediate') => {
  await tap(page, 'select_time');
  await page
    .getByTestId(/^sub_time_type_button_/)
    .filter({ hasText: TIME_TYPES[type] })
    .first()
    .click();
  if (type === 'immediate') return;
  const isIOS = await page.evaluate(() => sandbox.host.state.platform === 'ios');
  await (isIOS ? turnWheels(page) : answerTime(page));
};

export const next = (page: Page) => tap(page, 'btn_next_step_1');
/** Quick presses of Next count as one. */
export const nextAgain = async (page: Page) => {
  await letPass(page, 1100);
  await next(page);
};
export const stepTwo = (page: Page) => shown(page, 'Step 2/3');

type Choices = { vehicle?: string; time?: TimeType; destination?: string };

/** A first step that lacks nothing. In English, and in Indonesia unless other names are given. */
export const fillStepOne = async (page: Page, { vehicle, time, destination }: Choices = {}) => {
  await chooseVehicle(page, vehicle);
  await chooseTime(page, time);
  if (time !== 'fullDay') await chooseDestination(page, destination);
};

/** A first step to Surabaya, which only a truck goes to. */
export const fillLongHaul = async (page: Page) => {
  await chooseVehicle(page, 'Engkel');
  await chooseTime(page, 'schedule');
  await shown(page, 'Select Address').click();
  await control(page, 'et_search').fill('Gudang Perak');
  await shown(page, /Surabaya/).click();
  await page.getByTestId('rcv_locations').getByText('Gudang Perak').waitFor();
};

export const goToLongHaul = async (page: Page) => {
  await fillLongHaul(page);
  await next(page);
  await stepTwo(page).waitFor();
};

export const goToStepTwo = async (page: Page, choices: Choices = {}) => {
  await fillStepOne(page, choices);
  await next(page);
  if (choices.time === 'fullDay') await page.getByText('Continue').click();
  await stepTwo(page).waitFor();
};

/** Opens a booking of the sandbox as a push does, without walking the three steps. */
export const openBooking = (page: Page, id: number) =>
  page.evaluate((id) => sandbox.news.bookingUpdated(sandbox.host, { id }), id);

/** Opens the live map of a sandbox's booking, as the label of an ongoing one does. */
export const openLiveMap = (page: Page, bookingId: number, { isInbound = false } = {}) =>
  page.evaluate(
    (booking) =>
      sandbox.openRoute('whole_vehicle_module', {
        stack: 'LiveMapScreen',
        isLiveMapLoading: true,
        booking,
      }),
    { bookingId, isInbound },
  );

/** Opens the detail of a sandbox's booking, as a card in a list does. */
export const openDetail = (page: Page, bookingId: number, { isInbound = false } = {}) =>
  page.evaluate(
    (booking) =>
      sandbox.openRoute('whole_vehicle_module', { stack: 'BookingDetailScreen', booking }),
    { bookingId, isInbound },
  );

/** Presses a button of the dialog that says this. */
export const answer = async (page: Page, question: string | RegExp, button: string) => {
  const dialog = control(page, 'popup_view').filter({ hasText: question });
  await dialog.getByRole('button', { name: button, exact: true }).click();
};

export const dialogGone = (page: Page) =>
  page.getByTestId('popup_view').waitFor({ state: 'detached' });

export const says = (page: Page, testID: string, text: string | number | RegExp) =>
  control(page, testID)
    .filter({ hasText: typeof text === 'number' ? String(text) : text })
    .waitFor();
