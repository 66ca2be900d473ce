// A push is tapped while the app is closed. The host mounts the app with the push among its launch
// values, and sends it as an event as soon as the app listens: before it has answered who the
// customer is, and what the settings are.
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { answer, control, goBack, pressBack, says, shown } from './steps';
import { eventually, letPass } from './waiting';
import { emit, followed, seededId, seededShipment, shipmentFollowed, shipmentOf } from './world';

const VAN = seededId('onTheWay');
const SHIPMENT = seededShipment('atSea');

const pushOf = (module: string, stack: string, booking_id: number | string, event?: string) => ({
  navigationConfig: { module, stack, options: { clicked: true } },
  notification: { object: JSON.stringify({ booking_id, event }) },
  booking: { booking_id },
});

const van = (stack: string, testID: string, event?: string) => ({
  type: 'NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING',
  push: pushOf('whole_vehicle_module', stack, VAN, event),
  isOpen: async (page: Page) => {
    await says(page, testID, VAN);
    await followed(page, VAN);
  },
});

const shipment = (stack: string, testID: string) => ({
  type: 'NATIVE/PUSH_NOTIFICATION_EVENT_LCL_BOOKING',
  push: pushOf('maritime_module', stack, SHIPMENT),
  isOpen: async (page: Page) => {
    const { providerRelation } = await shipmentOf(page, SHIPMENT);
    await says(page, testID, String(providerRelation.bookingNumber));
    await shipmentFollowed(page, SHIPMENT);
  },
});

const OPENED = {
  "a van's detail": van('BookingDetailScreen', 'txt_booking_id', 'booking_updated'),
  // Without an event, back uncovers whatever the push has laid below.
  "a van's live map": van('LiveMapScreen', 'txtBookingId'),
  "a shipment's detail": shipment('Full_receipt', 'tv_shipment_id'),
  "a shipment's live map": shipment('LiveTracking', 'shipment_tracking'),
};

const LISTS = 'my_bookings_screen';
const STEP_ONE = 'btn_next_step_1';

/** The last column is what each step back shows. */
const STARTS: [keyof typeof OPENED, 'android' | 'ios', frontPage: 0 | 1, string[]][] = [
  ["a van's detail", 'android', 1, ['front_page']],
  ["a van's detail", 'ios', 0, [STEP_ONE]],
  ["a van's live map", 'ios', 1, ['front_page']],
  ["a van's live map", 'android', 0, [STEP_ONE]],
  ["a shipment's detail", 'ios', 1, [LISTS, 'front_page']],
  ["a shipment's detail", 'android', 0, [LISTS, STEP_ONE]],
  ["a shipment's live map", 'android', 1, ['front_page']],
];

for (const [what, os, frontPage, wayBack] of STARTS) {
  const { type, push, isOpen } = OPENED[what];
  journey(
    `A push opens ${what} from a cold start (${os}, ${frontPage ? 'with' : 'no'} front page)`,
    { os, frontPage, launch: push, late: 3000 },
    async ({ page }) => {
      await emit(page, type, push);
      await isOpen(page);
      for (const testID of wayBack) {
        await (os === 'android' ? pressBack(page) : goBack(page));
        await control(page, testID).waitFor();
      }
    },
  );
}

for (const what of ["a van's detail", "a shipment's detail"] as const) {
  const { type, push, isOpen } = OPENED[what];
  journey(
    `A guest signs in, and the push leads to ${what}`,
    { user: 'none', launch: push, late: 500 },
    async ({ page }) => {
      await emit(page, type, push);
      // A shipment's detail waits for the host; a van's asks for the sign-in.
      if (what === "a van's detail") await page.getByText('Private customer').click();
      else await page.evaluate(() => sandbox.host.signIn());
      await isOpen(page);
      await eventually(() => shown(page, 'Please sign in').count(), 0);
    },
  );
}

journey(
  'The news that a driver has cancelled outlasts the start',
  { late: 3000 },
  async ({ page }) => {
    await page.evaluate(
      (id) => sandbox.news.driverCancelled(sandbox.host, { id }),
      seededId('canceledByAssigned'),
    );
    const haveSettingsCome = () =>
      page.evaluate(() => sandbox.host.callsOf('saveCachedSetting').length > 0);
    await eventually(haveSettingsCome, true);
    await letPass(page, 1000);
    await answer(page, 'Booking Canceled', 'New Booking');
    await control(page, STEP_ONE).waitFor();
  },
);
