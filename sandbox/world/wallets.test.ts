/*
 * Checks that wallet credit is neither lost nor made up while a booking is paid, edited, left to
 * expire and cancelled. Each row books with credit and a bank payment, plays its history through
 * the sandbox and the real thunks, and compares the wallet before and after the cancelling.
 */
import { vehicleClearBooking } from '@common/state/actions';
import { bookForm, chooseExtra, goToStepThree, readyForStepThree } from '@sandbox/bookingForm';
import { fetchInitData } from '@vehicle/booking/state/fetchInitData';
import { cancelBooking } from '@vehicle/features/cancellation/cancel';
import { prepareDataToEditThunk } from '@vehicle/features/createBooking/again/bookingAgain';
import { fetchDistanceFeeV2 } from '@vehicle/features/createBooking/price/fetchPrice';
import { selectePaymentMethod } from '@vehicle/features/createBooking/state/createBookingSlice';
import { type StepName, step } from './lifecycle';

// `void` keeps the hook from returning the `jest` object, as Jest accepts only a promise or
// nothing from a hook.
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const GIFT = 5000;

/** A number edits the booking, to so many helpers. */
test.each<[credit: number, held: number, history: (StepName | number)[]]>([
  [10_000, 10_000, ['presign', 'expire']],
  [10_000, GIFT, ['pay', 'accept', 1, 'expire']],
  [10_000, 43_000, ['pay', 'accept', 1, 'pay', 0]],
  // The least that the bank takes is more than was to be paid.
  [95_000, 3000, ['pay']],
])(
  'of %i in a wallet, %i lie there after %j, and all that was paid once it is cancelled',
  async (credit, held, history) => {
    const form = await readyForStepThree();
    const { dispatch, getState, sandbox } = form;
    const { offers, payments } = sandbox.world;
    const customer = Number(getState().user.id);
    offers.credit[customer] = credit;
    dispatch(selectePaymentMethod({ id: 'va-smd' }));
    await dispatch(fetchDistanceFeeV2({ useCredit: true }));
    const { id } = await bookForm(form);
    // Drops the booking from the state and loads it again, so that an edit or a cancelling starts
    // from what the sandbox now says.
    const open = async () => {
      dispatch(vehicleClearBooking());
      const getBookingDetailParams = { bookingId: id, shouldCallCustomerPayment: true };
      await dispatch(fetchInitData({ getBookingDetailParams }));
    };

    // All the customer has put in: the first credit, each gift and, at the end, the paid payments.
    // The second row has 10_000 + 5000 = 15_000 before payments.
    let given = credit;
    for (const act of history) {
      if (typeof act === 'string') step(sandbox, id, act);
      else {
        // An edit to 0 helpers brings no gift.
        if (act) {
          offers.credit[customer] += GIFT;
          given += GIFT;
        }
        await open();
        dispatch(prepareDataToEditThunk());
        await goToStepThree(form);
        chooseExtra(form, 'Helper', act);
        await dispatch(fetchDistanceFeeV2());
        await bookForm(form);
      }
    }
    // Has to come before the cancelling, which may change the credit.
    expect(offers.credit[customer]).toBe(held);

    await open();
    await dispatch(cancelBooking(0));
    // The world holds payments of other bookings as well, and some that were never paid; neither
    // count.
    for (const { booking_id, status, amount } of payments.values()) {
      if (booking_id === id && status === 'paid') given += amount;
    }
    expect(offers.credit[customer]).toBe(given);
  },
);
