/*
 * Runs the driver state against sandbox shipments: what survives a reload, how a preference is
 * saved and undone, where the driving time leads and how the map is centred. The first three tests
 * dispatch real thunks and then look at the state, the payload or the sent requests. The last one
 * calls the region selector on a state made by hand.
 */
import { HEADER_STATUS as HEADER } from '@maritime/core/constants';
import { openShipment } from '@sandbox/openShipment';
import { settled } from '@sandbox/testing';
import { getBookingDetail } from '../bookingDetail/operations';
import type { LclBookingDetail } from '../bookingDetail/types';
import type { MaritimeState } from '../hooks';
import { setDriverLocation } from './driverSlice';
import { selectRegion } from './mapPoints';
import * as op from './operations';
import { selectDriverChatInfo } from './selectors';

// Timers are faked except queueMicrotask, which stays real.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const position = { latitude: -6.2, longitude: 106.8, online: true, bearing: 90 };
const ban = op.changeDriverPreference({ preferenceType: 'banned', actionType: 'add' });

test('what is known of a driver outlasts a reload, but not the driver', async () => {
  const { run, open, state, give } = await openShipment('assigned');
  const s3Key = state().driver.imgObjectKey ?? '';
  await run(setDriverLocation(position));
  await run(ban);
  await run(op.loadDriverAvatar({ s3Key }));
  expect(selectDriverChatInfo(state()).driver?.driver_image_url).toMatch(/^http/);
  // Loading the same driver again keeps the preference and the bearing but drops the picture's
  // address, as the record has an object key to ask by.
  await run(getBookingDetail());
  expect(state().driver).toMatchObject({
    preferenceType: 'banned',
    bearing: 90,
    imageUrl: undefined,
  });

  // Both paths now answer after 100, as long as settled waits below, so the state is read once
  // those answers have had their time.
  give({ path: 'preference', answerDelay: 100 }, { path: 'download', answerDelay: 100 });
  await run(ban);
  await run(op.getDriverPreference());
  await run(op.loadDriverAvatar({ s3Key }));
  await open('fleetAssigned');
  await settled(100);
  const { driverLocation, preferenceType, imageUrl, online } = state().driver;
  // The new identity resets position, preference and online. The null picture comes from the
  // fleet's own record, since the initial state has no imageUrl at all.
  expect([driverLocation, preferenceType, imageUrl, online]).toEqual([
    undefined,
    null,
    null,
    false,
  ]);
  expect(selectDriverChatInfo(state()).fleet_partner?.name).toBeTruthy();

  // This shipment has no driver id, so the thunk rejects before it sends anything.
  await open('portBooked');
  expect((await run(op.getDriverPreference())).payload).toBe('Driver is empty');
});

test('a preference is saved, read and undone', async () => {
  const { run, state, give, overlay } = await openShipment('assigned');
  await run(ban);
  expect(state().driver.preferenceType).toBe('banned');
  expect((await run(op.getDriverPreference())).payload).toBe('banned');

  const undo = op.changeDriverPreference({ preferenceType: 'banned', actionType: 'undo' });
  // The first undo fails and must leave the ban in place, because the slice clears it just when
  // the change is fulfilled. The second undo then goes through.
  give({ path: 'preference_drivers', status: 500, times: 1 });
  await run(undo);
  expect([overlay().errorMsg, state().driver.preferenceType]).toEqual([
    'Failed to update driver preference',
    'banned',
  ]);
  await run(undo);
  expect(state().driver.preferenceType).toBeNull();
  // The payload is the server's own word, while the slice stores null for it.
  expect((await run(op.getDriverPreference())).payload).toBe('none');
});

test('the driving time is to the next stop, and is 0 without a position', async () => {
  const { run, sent, booking } = await openShipment('goingToDepot');
  const ask = () => run(op.calculateDrivingTimeByCoords());
  // Without a position the thunk rejects with 0 before it asks for a route, hence no request to
  // /routes.
  expect([(await ask()).payload, sent('/routes')]).toEqual([0, []]);
  await run(setDriverLocation(position));
  expect((await ask()).payload).toBeGreaterThan(0);
  expect(sent('/routes')[0]?.path).toContain(
    `destination_lat=${booking().pickupAddress?.port?.location?.latitude}`,
  );
});

const at = (latitude: number, longitude: number) => ({ location: { latitude, longitude } });
/**
 * The four places all differ, so a centre shows which of them were framed. At sea the corners are
 * -6, 106 and -2, 120, with -4, 113 halfway between.
 */
const route: LclBookingDetail = {
  serviceType: 'D2D',
  pickupAddress: { ...at(-6, 108), port: at(-8, 106) },
  destinationAddresses: [{ ...at(-4, 120), port: at(-2, 122) }],
};
/**
 * A changed timeline with stage 4 at status 0, which counts as a truck that has unloaded.
 */
const left = { detail: { isChangedTimeLine: true }, stages: [{ stageId: 4, status: 0 }] };

test.each<[number, LclBookingDetail, number[] | undefined]>([
  [HEADER.AT_SEA, {}, [-4, 113]],
  [HEADER.ASSIGNING, { serviceType: 'P2D' }, [-5, 113]],
  [HEADER.GOING_TO_PICKUP, {}, [-8, 104]],
  [HEADER.AT_PICKUP, {}, [-6, 108]],
  [HEADER.GOING_TO_DEPOT, {}, [-9, 103]],
  [HEADER.AT_DEPOT, {}, [-8, 106]],
  [HEADER.AT_DEPOT, left, [-5, 113]],
  [HEADER.AT_DEPOT, { stages: [{ stageId: 5, status: 1 }] }, [-5, 113]],
  [HEADER.GOING_TO_DESTINATION, {}, [-3, 121]],
  [HEADER.AT_SEA, { destinationAddresses: null }, undefined],
  [HEADER.CANCELED, {}, undefined],
])('at status %i with %j the map is centred on %j', (headerStatusId, fields, centre) => {
  // Holds no more than the two slices that selectRegion reads, hence the cast.
  const region = selectRegion({
    bookingDetail: { ...route, headerStatusId, ...fields },
    driver: { driverLocation: at(-10, 100).location },
  } as MaritimeState);
  expect(region && [region.latitude, region.longitude]).toEqual(centre);
});
