/*
 * Sends the payment screens' analytics events to the host through one helper, which fixes the
 * channel.
 */
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';

/**
 * The default also covers an explicit `undefined`, so the host gets an object either way.
 */
const report = (name: string, data: Record<string, unknown> = {}) =>
  VehicleNativeFunction.trackMoengageEvent(name, data, 'moengage');

export const reportNumberCopied = () => report(MOENGAGE_EVT.VA_NUMBER_COPY);

export const reportBookingDetails = (Screen: 'VA payment' | 'VA paid success') =>
  report(MOENGAGE_EVT.PAYMENT_BOOKING_DETAILS_BUTTON_CLICK, { Screen });

/** Without a row, all of a table. */
export const reportExpanded = (row?: { title?: string | null }) =>
  report(MOENGAGE_EVT.PAYMENT_INSTRUCTIONS_ROW_EXPANDED, row && { Type: row.title });
