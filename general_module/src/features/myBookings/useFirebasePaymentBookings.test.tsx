/*
 * Checks when the payment hook listens, what it does with an event and when it stops. `listen` is
 * mocked, so the test takes the callback from the recorded call and plays the events itself,
 * against a sandbox store with real reducers.
 */
import { listen } from '@common/realtime/listen';
import { vehicleClearBooking } from '@common/state/actions';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { seededId } from '@sandbox/world/booking/stories';
import { act, screen } from '@testing-library/react-native';
import { getMyBookings } from './state/operations';
import { insertFilter } from './state/slice';
import { useFirebasePaymentBookings } from './useFirebasePaymentBookings';

/**
 * The `mock` prefix is needed: Jest moves `jest.mock` above this line and rejects a factory that
 * uses other outer variables. The value is read only once `listen` is called, when it has been
 * set.
 */
const mockDetach = jest.fn();
jest.mock('@common/realtime/listen', () => ({ listen: jest.fn(() => mockDetach) }));

const id = seededId('awaitingTransfer');
/**
 * `void` makes the component return undefined, which React renders as nothing.
 */
const Footer = () => void useFirebasePaymentBookings('p', id);

it('listens while it is shown and the booking is not held, and reads an id that is a number', async () => {
  const { store } = openSandbox();
  // Filters by this booking's id, as the check at the end looks at the first card of the list.
  store.dispatch(insertFilter({ option: 'booking_id', key: String(id) }));
  await store.dispatch(getMyBookings({ scope: 'upcoming', refreshing: true }));
  const meta = { requestId: '', bookingId: id, arg: {} };
  const type = 'VEHICLE/GET_BOOKING_DETAIL';
  // The two actions are dispatched by hand, with the same `meta`, to make this booking the held
  // one without a request.
  store.dispatch({ type: `${type}/pending`, meta });
  store.dispatch({ type: `${type}/fulfilled`, meta, payload: { object: { id } } });
  await renderScreen(<Footer />);
  expect(listen).not.toHaveBeenCalled();

  await act(() => store.dispatch(vehicleClearBooking()));
  const [path, tell] = jest.mocked(listen).mock.calls[0] ?? [];
  expect(path).toEqual(['customers', 1001, 'events', 'payments', 'p']);
  // The null event comes first and must be passed over without an error; the second one carries
  // the news.
  await act(() => [null, { stream_id: id, status: 'paid' }].forEach((event) => void tell?.(event)));
  await settled();
  const { list } = store.getState().general.myBookings.bookings.upcoming;
  expect(list?.[0]?.payment?.status).toBe('paid');

  expect(mockDetach).not.toHaveBeenCalled();
  await screen.unmount();
  expect(mockDetach).toHaveBeenCalledTimes(1);
});
