/*
 * Checks that the delayed clearing in useBackDetail is given up when the same booking is opened
 * again before its timer fires.
 */
import { initData } from '@maritime/initData';
import { showShipment } from '@sandbox/showShipment';
import { settled } from '@sandbox/testing';
import { seededShipment } from '@sandbox/world/shipments/stories';
import { act } from '@testing-library/react-native';

// queueMicrotask stays real, so work queued with it runs without the fake clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

test('a booking that is opened again right after it was left is not cleared', async () => {
  const { press, store } = await showShipment('assigned');
  const booking_id = seededShipment('assigned');
  await press('backBtn');
  await act(async () => initData({ booking: { booking_id } }, store.dispatch, () => {}));
  // As long as CLEARING_DELAY, so the timer set on leaving falls due within this wait.
  await settled(300);
  expect(store.getState().maritime.bookingDetail.id).toBe(booking_id);
});
