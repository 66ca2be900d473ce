import { logoutAction } from '@common/state/actions';
import { Toast } from '@common/ui/Toast';
import type { GivenReply } from '@sandbox/backend/sandbox';
import { contactsOf, readyForStepThree } from '@sandbox/bookingForm';
import { settled } from '@sandbox/testing';
import { fetchInitData } from '@vehicle/booking/state/fetchInitData';
import { fetchDistanceFeeV2 } from '../price/fetchPrice';
import { selectePaymentMethod } from '../state/createBookingSlice';
import { onConfirmBookingThunk } from './confirmBooking';
import { updateLocationStepThreeThunk } from './contactsForm';
import { handleAfterPresignPaymentFor2c2p, handleAfterPresignPaymentForVA } from './presign';

// The realtime client holds one line for the whole process: this follows the test's own world.
let mockDatabase: import('@sandbox/realtime/database').Database;
let mockIsMute = false;
jest.mock('@common/realtime/listen', () => {
  const actual = jest.requireActual('@common/realtime/listen');
  return {
    ...actual,
    listen: (path: unknown, onValue: (value: unknown) => void) => {
      let last: string | undefined;
      const timer = setInterval(() => {
        const value = mockDatabase.get(actual.nodeOf(path));
        if (mockIsMute || JSON.stringify(value) === last) return;
        last = JSON.stringify(value);
        onValue(value);
      }, 100);
      return () => clearInterval(timer);
    },
  };
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Toast, 'show').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const DETAIL = 'BookingDetailScreen';

test.each<[string, GivenReply | 'silence' | 'sign-out' | undefined, string]>([
  ['va-smd', undefined, 'PaymentDetailScreen'],
  ['card-id', undefined, 'Payment2c2pScreen'],
  ['va-smd', { path: '/presign', status: 500 }, DETAIL],
  ['va-smd', { path: '/presign', body: {} }, DETAIL],
  ['card-id', { path: '/bookings/', method: 'GET', status: 500 }, DETAIL],
  ['card-id', 'silence', DETAIL],
  ['card-id', 'sign-out', ''],
])(
  'a booking that is paid by %s, with the trouble %j, leads to "%s"',
  async (id, trouble, screen) => {
    const form = await readyForStepThree();
    const { dispatch, sandbox } = form;
    mockDatabase = sandbox.database;
    mockIsMute = trouble === 'silence';
    dispatch(selectePaymentMethod({ id }));
    await dispatch(fetchDistanceFeeV2());
    if (typeof trouble === 'object') sandbox.trouble.replies = [trouble];

    const goToScreen = jest.fn();
    const isAccount = id.startsWith('va');
    const handOver = isAccount ? handleAfterPresignPaymentForVA : handleAfterPresignPaymentFor2c2p;
    dispatch(updateLocationStepThreeThunk(contactsOf(form)));
    dispatch(
      onConfirmBookingThunk(({ payment, bookingId }) => {
        const getBookingDetailParams = { bookingId, shouldCallCustomerPayment: true };
        const load = () => dispatch(fetchInitData({ getBookingDetailParams }));
        dispatch(handOver(payment!, bookingId, load, goToScreen, isAccount));
        if (trouble === 'sign-out') dispatch(logoutAction());
      }),
    );
    for (const wait of [1000, 1000, 1000, 70_000]) await settled(wait);
    expect(goToScreen.mock.calls).toEqual(screen ? [[screen]] : []);
    if (screen) expect(form.shown()).not.toBe('LOADING');
  },
);
