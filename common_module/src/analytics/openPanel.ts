/*
 * Sends booking events straight to an OpenPanel client. The shared booking tracker passes each
 * event to `send`, which adds customer, time and platform. The customer is a module variable, so
 * `setUserProperties` has to run before the events that should carry its ids.
 */
import { env } from '@common/env';
import { isIOS } from '@common/platform/os';
import { now } from '@common/utils/now';
import { OpenPanel } from '@openpanel/sdk';
import { BOOKING_EVENT, createBookingTracker, type EventData } from './events';

export const OPENPANEL_EVENT = BOOKING_EVENT;

const client = new OpenPanel({
  clientId: env.OPENPANEL_ID ?? '',
  clientSecret: env.SEC_OPENPANEL,
  apiUrl: env.OPENPANEL_API,
  // Without a service of our own the library would send to its maker's.
  filter: () => Boolean(env.OPENPANEL_ID && env.OPENPANEL_API),
});

let customer = { user_id: '', company_id: '' };

const send = async (eventName: string, data: EventData) => {
  // Later spreads win: a `company_id` in the caller's data is replaced by the customer's.
  const properties = {
    ...data,
    ...customer,
    timestamp: new Date(now()).toISOString(),
    source_raw: isIOS ? 'customer-user-ios' : 'customer-user-android',
  };
  // A failed send is logged and goes no further, so tracking can't reject into the caller.
  try {
    await client.track(eventName, properties);
  } catch (error) {
    console.error('An analytics event was not sent', error);
  }
};

const tracker = createBookingTracker(send);

/**
 * Undefined, null, '', 0 and '0' all become the text 'null'; 15 becomes '15'.
 */
const asText = (id: unknown) => (id && id !== '0' ? String(id) : 'null');

export const OpenPanelUtils = {
  ...tracker,
  trackingTally: (data: EventData) => tracker.trackingTally({ data }),
  /** Whom the events after this one belong to. */
  setUserProperties: ({ userId, companyId }: { userId?: unknown; companyId?: unknown }) => {
    customer = { user_id: asText(userId), company_id: asText(companyId) };
  },
};
