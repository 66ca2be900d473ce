/*
 * Runs the four trackers against fakes and checks the payloads that leave them. Those that use the
 * native bridge end in `trackEvent`, supplied through `provideHost`, while OpenPanel's events end
 * in `mockTrack`, because its SDK class is replaced. No test here clears these mocks, so the later
 * tests look at the last call.
 */
import { provideHost } from '@common/platform/hostModules';
import { FirebaseTracker } from './firebaseTracker';
import { CommonMoengage } from './moengage';
import { OpenPanelUtils } from './openPanel';
import { PinpointUtils } from './pinpoint';

jest.mock('@common/platform/os', () => ({ isIOS: true }));
const mockTrack = jest.fn(async (..._event: unknown[]) => {});
jest.mock('@openpanel/sdk', () => ({
  OpenPanel: class {
    /**
     * The arrow reads `mockTrack` only when an event is sent. The client is built while the
     * imports load, before that constant has its value.
     */
    track = (...event: unknown[]) => mockTrack(...event);
  },
}));

const trackEvent = jest.fn();
const lastData = () => trackEvent.mock.lastCall[0].eventData;
provideHost({ modules: { HostBridge: { trackEvent } }, events: jest.fn() });

test('tells both booking trackers of a stop', () => {
  // Index 2 becomes 'destination_2', the two coordinates become one text, and the 'aws' source
  // reaches the host as 'pinpoint'.
  PinpointUtils.trackingSetLocation({ latitude: -6.2, longitude: 106.8, index: 2 });
  expect(trackEvent).toHaveBeenCalledWith({
    eventName: 'set_location',
    eventData: { booking_location: 'destination_2', gps_coordinate: '-6.2, 106.8' },
    trackingSource: 'pinpoint',
  });
});

test('names the customer in every direct event, over what the caller says', async () => {
  // The id 0 counts as no user and is expected as 'null'.
  OpenPanelUtils.setUserProperties({ userId: 0, companyId: 15 });
  const code = { discount_code_validation: 'valid', company_id: 'other' } as const;
  OpenPanelUtils.trackingApplyDiscountCode(code);
  expect(mockTrack).toHaveBeenLastCalledWith('apply_discount_code', {
    discount_code_validation: 'valid',
    user_id: 'null',
    company_id: '15',
    source_raw: 'customer-user-ios',
    timestamp: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/),
  });

  const error = jest.spyOn(console, 'error').mockImplementation();
  mockTrack.mockRejectedValueOnce(new Error('offline'));
  OpenPanelUtils.trackingTally({ total: 1 });
  // The rejection is handled asynchronously, so the test lets a tick pass before it looks for the
  // log entry.
  await new Promise(process.nextTick);
  expect(error).toHaveBeenCalled();
});

test.each([
  ['th', 'THB'],
  ['', 'IDR'],
])('reports the currency of %j', (country_code, currency) => {
  FirebaseTracker.trackCreateNewBooking({ booking_id: 1, country_code });
  expect(lastData()).toEqual({ booking_id: 1, price_currency: currency });
});

test('describes a chosen location, and leaves out what is not known', () => {
  CommonMoengage.trackSetLocation({
    source: 'Contacts',
    position: 3,
    product: 'FTL',
    isOSA: false,
    latLng: { latitude: 1, longitude: 2 },
  });
  expect(lastData()).toEqual({
    'Location source': 'Contacts',
    'Outside service area': false,
    'Booking location': 'destination 3',
    'GPS coordinate': '1, 2',
    Product: 'FTL',
  });
  const source = 'Default location';
  // For LCL the stop loses its number, and the default location loses its service area flag,
  // although `isOSA` is true.
  CommonMoengage.trackSetLocation({ source, position: 3, product: 'LCL', isOSA: true });
  expect(lastData()).toEqual({
    'Location source': source,
    'Booking location': 'destination',
    Product: 'LCL',
  });
  CommonMoengage.trackOpenMapOrClearLocation({ sentTo: 'my location', isClear: true });
  expect(lastData()).toEqual({ 'Booking location': 'my location' });
});
