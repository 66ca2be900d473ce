/*
 * Routes the shared booking events through the native bridge under the 'aws' source, and replaces
 * `trackingTally` with one that logs its data first.
 */
import { NativeFunction } from '@common/host/NativeFunction';
import { BOOKING_EVENT, createBookingTracker, type EventData } from './events';

export const PINPOINT_EVENT = BOOKING_EVENT;

const tracker = createBookingTracker((eventName, data) =>
  NativeFunction.trackMoengageEvent(eventName, data, 'aws'),
);

export const PinpointUtils = {
  ...tracker,
  trackingTally: (data: EventData) => {
    console.log(PINPOINT_EVENT.TALLY_INFO, data);
    tracker.trackingTally(data);
  },
};
