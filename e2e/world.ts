// What happens outside the app, while a journey watches:
//
//   await step(page, seededId('searching'), 'accept');

import type { Booking } from '@sandbox/world/booking/types';
import type { StepName, StepOptions } from '@sandbox/world/lifecycle';
import type { ShipmentStep } from '@sandbox/world/shipments/lifecycle';
import type { ShipmentDetail } from '@sandbox/world/shipments/records';
import type { SeaSwitches } from '@sandbox/world/shipments/types';
import type { Page } from 'playwright-core';
import { eventually } from './waiting';

export { seededId } from '@sandbox/world/booking/stories';
export { seededShipment } from '@sandbox/world/shipments/stories';

const tell = async <Answer>(page: Page, path: string, body?: unknown) => {
  const answer = await page.evaluate(([to, told]) => sandbox.tell(to, told), [path, body] as const);
  const { statusCode, message } = (answer ?? {}) as { statusCode?: number; message?: string };
  if (statusCode) throw new Error(message);
  return answer as Answer;
};

/** An event of the host. */
export const emit = (page: Page, type: string, payload?: object) =>
  page.evaluate(([type, payload]) => sandbox.host.emit(type, payload), [type, payload] as const);

/** Throws when the booking cannot take the step. */
export const step = (page: Page, id: number, name: StepName, options?: StepOptions) =>
  tell<Booking>(page, `bookings/${id}/step`, { name, ...options });

/** Sets the services' clock ahead, not the phone's. */
export const wait = (page: Page, seconds: number) => tell(page, 'clock', { wait: seconds });

export const recordOf = (page: Page, id: number) => tell<Booking>(page, `bookings/${id}`);

/** Throws when the shipment cannot take the step. */
export const stepShipment = (page: Page, id: string, name: ShipmentStep) =>
  tell<ShipmentDetail>(page, `shipments/${id}/step`, { name });

export const shipmentOf = (page: Page, id: string) => tell<ShipmentDetail>(page, `shipments/${id}`);

/** `switchSea(page, { windows: 'none' })` */
export const switchSea = (page: Page, switches: Partial<SeaSwitches>) =>
  tell(page, 'sea', switches);

/** The paths of the realtime database that the app listens to. */
export const listened = (page: Page) => tell<string[]>(page, 'listened');

/** Waits for the booking's listener: a step that is taken before that is no news to the app. */
export const followed = (page: Page, id: number) =>
  eventually(
    async () => (await listened(page)).some((path) => path.endsWith(`/bookings/${id}`)),
    true,
    `Nobody listens to booking ${id}`,
  );

export const shipmentFollowed = (page: Page, id: string) =>
  eventually(
    async () => (await listened(page)).some((path) => path.includes(id)),
    true,
    `Nobody listens to shipment ${id}`,
  );
