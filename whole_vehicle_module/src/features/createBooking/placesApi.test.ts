/*
 * Checks the requests that the calls make, by replacing `Axios.request` with a spy and reading
 * what it was last given. The calls build their request synchronously, so the tests can look at it
 * without awaiting an answer. The last test makes the spy reject once, to see the failure turned
 * into an empty list.
 */
import { Axios } from '@common/api/httpClient';
import {
  addressAutocompleteApi,
  getAddressByGeocodeApi,
  getCustomerEarliestBookingApi,
  getOptimizeRouteApi,
  locationCorrectionApi,
  myLocationSearchApi,
} from './placesApi';

const request = jest.spyOn(Axios, 'request').mockResolvedValue(undefined);
/**
 * The trip through JSON drops undefined keys, so the assertions see which values are really
 * absent.
 */
const sent = () => JSON.parse(JSON.stringify(request.mock.lastCall?.[0]));

const locations = [{ lat: 1, lng: 2 }];
const chosen = { service_type_id: 5, vehicle_type_id: 6 };

// `check_cod_pod` needs a service, a vehicle and a time type. Company '0' stays in it as text but
// is left out beside it, as `Number('0')` is 0.
test.each<[Partial<Parameters<typeof locationCorrectionApi>[0]>, object]>([
  [chosen, { service_type_id: 5, vehicle_type_id: 6 }],
  [
    { timeType: 'now', vehicle_type_id: 6 },
    { booking_type: 1, vehicle_type_id: 6 },
  ],
  [{ timeType: 'long_haul', service_type_id: '' }, { booking_type: 4 }],
  [
    { ...chosen, timeType: 'full_day', company_id: '12' },
    {
      ...chosen,
      booking_type: 3,
      company_id: 12,
      check_cod_pod: { time_type: 'full_day', company_id: '12' },
    },
  ],
  [
    { ...chosen, timeType: 'schedule', company_id: '0' },
    { ...chosen, booking_type: 2, check_cod_pod: { time_type: 'schedule', company_id: '0' } },
  ],
])('the location check of %j', (step, body) => {
  locationCorrectionApi({ locations, ...step });
  expect(sent().data).toEqual({ locations, ...body });
});

// Only a session token together with a supported country narrows the search; LCL searches 'id'
// whatever else is given.
test.each([
  [{ countryCode: 'th', sessiontoken: 's' }, 'th'],
  [{ countryCode: 'th' }, 'id|th|ph|vn'],
  [{ countryCode: 'vn', sessiontoken: 's' }, 'id|th|ph|vn'],
  [{ countryCode: 'th', sessiontoken: 's', isLCL: true }, 'id'],
])('addresses are searched by %j in %s', (where, country) => {
  addressAutocompleteApi({ input: 'Jalan', ...where });
  expect(sent().params.country).toBe(country);
});

test('headers and lists are left out where there is nothing to say', () => {
  getOptimizeRouteApi([]);
  expect(sent()).not.toHaveProperty('headers');
  getCustomerEarliestBookingApi();
  expect(sent().params).toEqual({ version: 2 });
  getAddressByGeocodeApi({ latlng: '1,2', countryCode: 'TH' });
  expect(sent()).toMatchObject({
    params: { country: 'th', latlng: '1,2' },
    headers: { 'x-use-case': 'new_booking' },
  });
});

test('saved locations that can’t be searched are none', async () => {
  request.mockRejectedValueOnce({ status: 500 });
  expect(await myLocationSearchApi({ search_text: 'x' })).toEqual({ data: [] });
});
