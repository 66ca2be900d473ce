/*
 * Runs the pickup, drop-off and distance checks against a sandbox server and compares what they
 * return and, for pickups, the warning they leave in the store. Each case opens its own sandbox,
 * and a forced failure or reply has to be set before the check is called, because the check asks
 * at once. Pickup cases rely on the areas of the sandbox's world, while drop-off and distance
 * cases dictate the reply, so that they test only how it is read.
 */
import type { FtlTimeType } from '@common/booking/enums';
import type { ServerConfig } from '@common/state/types';
import { openSandbox } from '@sandbox/testing';
import { MARKETS } from '@sandbox/world/markets';
import type { LocationCorrection } from '@vehicle/core/firstStepTypes';
import { aStop } from '../state/fixtures';
import {
  checkDistanceErrForAllLocations,
  isValidDistance,
  isValidDropOff,
  isValidPickup,
} from './locationChecks';

const [JAKARTA] = MARKETS.ID.areas;

const open = () => {
  const all = openSandbox();
  // Reads the store at each call: a value taken on opening would miss what a check dispatches
  // later.
  const isWarned = () => all.store.getState().vehicle.firstStep.isShowPickupOSA;
  return { ...all, isWarned };
};

describe('a pickup', () => {
  // Leaving the country out passes undefined, which skips the country test. An empty string does
  // not skip it.
  const check = (latitude: number, longitude: number, country?: string) =>
    isValidPickup(latitude, longitude, undefined, country);
  const { latitude, longitude } = JAKARTA;

  // 'ID' passes because the code is lower-cased before it is compared. 'sg' is refused by country
  // alone, although the position lies in Jakarta.
  test.each<[string, Parameters<typeof check>, object]>([
    ['inside its area', [latitude, longitude, 'ID'], { isOSAError: false }],
    ['in a country that nobody named', [latitude, longitude], { isOSAError: false }],
    ['at sea', [0.5, 90, 'id'], { isOSAError: true }],
    ['in Singapore', [latitude, longitude, 'sg'], { isOSAError: true, isOutSideCountryErr: true }],
    ['in no country', [latitude, longitude, ''], { isOSAError: true, isOutSideCountryErr: true }],
  ])('%s', async (_, pickup, expected) => {
    const { isWarned } = open();
    expect(await check(...pickup)).toEqual(expected);
    expect(isWarned()).toBe('isOSAError' in expected && expected.isOSAError);
  });

  test('is accepted when nobody can tell', async () => {
    const { sandbox, isWarned } = open();
    // The same position at sea is refused when the server answers, so only the failed request can
    // explain the acceptance.
    sandbox.trouble.status = 500;
    expect(await check(0.5, 90)).toEqual({ isOSAError: false });
    expect(isWarned()).toBe(false);
  });

  test('that was checked last decides the warning, whichever answer comes last', async () => {
    const { isWarned } = open();
    // Not awaited on purpose. Each check takes its turn as soon as it is called, so the order of
    // calls counts here, not the order of answers.
    const first = check(0.5, 90);
    const last = check(latitude, longitude, 'sg');
    await last;
    // The refusal for 'sg' has raised the warning by now. This third check clears it, and the
    // first one must not raise it again, though its caller still gets its error.
    await check(latitude, longitude);
    expect(await first).toEqual({ isOSAError: true });
    expect(isWarned()).toBe(false);
  });
});

describe('the second drop-off', () => {
  // The lists count the pickup as 0, so `locationIndex` 1 is looked up as 2.
  const both = { extended_list: [2], outside_list: [2] };
  const allowed = { allow_drop_off_inside_extend_area_for_immediate_booking: true };
  const neither = { isInside: false, isExtendServices: false };
  const inside = { isInside: true, isExtendServices: false };

  // The order of the rules shows here: a switch between long haul and schedule wins over
  // `outside_list`, then the time type decides, then the lists. An extended stop costs more only
  // when `oos_popup_content` has an entry and the stop is not outside.
  test.each<[FtlTimeType, LocationCorrection, expected: object, settings?: ServerConfig]>([
    ['full_day', { outside_list: [2] }, { isFMZErr: true }],
    ['full_day', { outside_list: [1] }, inside],
    ['now', both, { isChangeTimeType: true }],
    ['now', both, neither, allowed],
    ['schedule', both, neither],
    ['schedule', { ...both, long_haul_address_valid: true }, inside],
    ['long_haul', { ...both, change_longhaul_to_schedule: true }, inside],
    [
      'schedule',
      { extended_list: [2], oos_popup_content: ['!'] },
      { isInside: true, isExtendServices: true },
    ],
    ['schedule', { extended_list: [2], oos_popup_content: [] }, inside],
  ])('of a booking "%s" that is told %j', async (timeType, body, expected, settings = {}) => {
    const { sandbox } = open();
    sandbox.trouble.replies = [{ path: 'check_locations', body }];
    // The locations can stay empty, since the dictated reply and the index decide the result.
    const request = { locations: [], timeType, locationIndex: 1 };
    expect(await isValidDropOff(request, settings)).toEqual(expected);
  });

  test('is inside when nobody can tell', async () => {
    open().sandbox.trouble.status = 500;
    expect(await isValidDropOff({ locations: [], locationIndex: 1 }, {})).toEqual({
      isInside: true,
    });
  });
});

describe('a leg without length', () => {
  // Takes one distance per leg, the first being the way from the pickup to the first drop-off.
  const given = (...distances: number[]) => {
    const routes = distances.map((distance) => ({ distance }));
    const body = { object: { routes } };
    open().sandbox.trouble.replies = [{ path: 'bookings/calculate?only=routes', body }];
  };
  const [pickup, a, b] = [aStop(0), aStop(1), aStop(2)];
  // Only the address is copied, so the address alone has to make the two stops count as one place.
  const sameAsA = { ...b, address: a.address };

  // With two stops a bad leg marks both ends, [-1, 0]. With more it gives the leg's index, which
  // is also the index of the drop-off it leads to: [5, 0] gives [1].
  test.each([
    ['to the only drop-off', [a], [0], [-1, 0]],
    ['to the same address', [{ ...a, address: pickup.address }], [0], undefined],
    ['between drop-offs at one address', [a, sameAsA], [5, 0], undefined],
    ['between drop-offs', [a, b], [5, 0], [1]],
    ['nowhere', [a, b], [5, 5], undefined],
  ])('%s', async (_, dropOffs, distances, expected) => {
    given(...distances);
    const locations = [pickup, ...dropOffs];
    expect(await checkDistanceErrForAllLocations({ locations })).toEqual(expected);
  });

  // The pickup's -1 is raised to 0, so the pickup and the first drop-off are judged by the same
  // leg.
  test.each([
    ['pickup', -1, b, [0, 5], false],
    ['first drop-off', 0, b, [0, 5], false],
    ['second drop-off', 1, b, [5, 0], false],
    ['second drop-off at the address of the first', 1, sameAsA, [5, 0], true],
  ])('and the %s', async (_, locationIndex, second, distances, isValid) => {
    given(...distances);
    const locations_attributes = [pickup, a, second];
    expect(await isValidDistance({ locationIndex, locations_attributes })).toBe(isValid);
  });

  test('is no reason to refuse when nobody can measure', async () => {
    open().sandbox.trouble.status = 500;
    const locations = [pickup, a];
    // A failure counts as no legs here, but `isValidDistance` passes it on, and its callers have
    // to handle it.
    expect(await checkDistanceErrForAllLocations({ locations })).toBeUndefined();
    await expect(
      isValidDistance({ locationIndex: 0, locations_attributes: locations }),
    ).rejects.toMatchObject({ status: 500 });
  });
});
