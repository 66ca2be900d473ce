/*
 * Follows a route from the reply with its sailings to the pins on the map. The first tests feed
 * replies to takeSailings, which changes the form in place, and then read which sailings are
 * active and how long the list has become. The last one gives getMapPoints places that coincide or
 * are missing.
 */
import { initialForm } from './initialForm';
import { takeSailings } from './reducers/sailings';
import { getMapPoints } from './rules/mapPoints';
import type { BookingForm } from './types';

/**
 * The vessel is the same throughout, so the voyage number alone tells sailings apart.
 */
const sailing = (number: number) => ({ vesselId: 'KM1', voyageNumber: `V${number}` });
/**
 * Neighbouring groups overlap by one sailing: group 1 holds V1 and V2, group 2 holds V2 and V3.
 */
const group = (index: number) => ({ index, schedules: [sailing(index), sailing(index + 1)] });
const reply = {
  vesselScheduleInfos: [0, 1, 2, 3].map(sailing),
  vesselScheduleGroups: [0, 1, 2].map(group),
  departPort: { portId: 1 },
  berthingPort: { portId: 2 },
};

// The columns are flow, service type, own group, booked ports, chosen voyages and length of the
// list. Group -5 is not in the reply, so a P2D edit adds its two sailings and gets 6. A D2D edit
// between the booked ports keeps just its own 2. When the berthing port is 3 instead of the
// reply's 2, nothing is chosen. Ids given as text match numbers.
test.each([
  ['create', 'D2D', 2, undefined, ['V0', 'V1'], 4],
  ['duplicate', 'D2D', 2, undefined, ['V2', 'V3'], 4],
  ['duplicate', 'P2D', 7, undefined, ['V0', 'V1'], 4],
  ['duplicate', 'D2D', 7, [1, 2], [], 4],
  ['edit', 'P2D', 1, [1, 2], ['V1', 'V2'], 4],
  ['edit', 'P2D', -5, [1, 2], ['V-5', 'V-4'], 6],
  ['edit', 'P2D', 7, [1, 3], [], 4],
  ['edit', 'P2D', 1, [1, 3], [], 4],
  ['edit', 'D2D', 1, ['1', '2'], ['V1', 'V2'], 2],
  ['edit', 'D2D', 7, [1, 2], ['V7', 'V8'], 2],
  ['edit', 'D2D', 7, [1, 3], [], 4],
] as const)(
  '%s, %s, once booked on group %i between the ports %j: %j of %i',
  (flow, serviceType, own, ports, chosen, count) => {
    // A changed berthing date must not keep the group from being recognised.
    const sailings = {
      ...group(own),
      schedules: [{ ...sailing(own), berthingDate: 'earlier' }, sailing(own + 1)],
    };
    const form: BookingForm = {
      ...initialForm,
      ...{ flow, serviceType, selectedSchedules: sailings },
      booked: ports && { sailings, ports: [...ports] },
    };
    // The customer may come back from a route by another port.
    if (ports) takeSailings(form, { ...reply, berthingPort: { portId: 9 } });
    // The reply for the right port must give the same result after one for port 9, so the first
    // call may not use up what was booked.
    takeSailings(form, reply);
    const { data } = form.shipSchedule;
    // Positions are turned into voyage numbers, since the same sailing can stand elsewhere once
    // others are added.
    expect(form.activeSchedules.map((position) => data[position]?.voyageNumber)).toEqual(chosen);
    expect(data).toHaveLength(count);
  },
);

test('a duplicate whose booking could not be loaded begins with the first sailings', () => {
  const form: BookingForm = { ...initialForm, flow: 'duplicate' };
  takeSailings(form, reply);
  expect(form.activeSchedules).toEqual([0, 1]);
});

test('points that coincide are moved apart, and the region follows what is known', () => {
  const here = { latitude: -6, longitude: 106 };
  const there = { latitude: -5, longitude: 119 };
  // The region lies midway between pickup and destination: (-6 - 5) / 2 = -5.5 and (106 + 119) / 2
  // = 112.5.
  expect(getMapPoints(here, here, there, there, null)).toMatchObject({
    frPortPoint: { latitude: -6.00001, longitude: 105.99999 },
    desPortPoint: { latitude: -5.00002, longitude: 118.99998 },
    regionPoint: { latitude: -5.5, longitude: 112.5 },
  });
  // The device is known here but must not count, as the pickup is. In the last case it is the only
  // point left.
  expect(getMapPoints(here, null, here, null, there)).toMatchObject({
    desLandPoint: { latitude: -6.00002 },
    regionPoint: { ...here, latitudeDelta: 0.1 },
  });
  expect(getMapPoints(null, null, null, null, there).regionPoint).toMatchObject(there);
});
