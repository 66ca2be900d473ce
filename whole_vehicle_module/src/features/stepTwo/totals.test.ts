/*
 * Books with random choices and checks that the sum on the bar equals what the booking record
 * charges. Each case makes a booking, edits it and duplicates the result, emptying the form in
 * between so that it has to be rebuilt from the stored record. The sum is compared after each
 * reload as well as after each booking. A separate test covers a full day whose count is missing.
 */
import {
  bookForm,
  type Form,
  leaveFilledStep,
  leaveFirstStep,
  readyForStepTwo,
} from '@sandbox/bookingForm';
import { createDice } from '@sandbox/dice';
import { changeRows } from '@sandbox/randomChoices';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import {
  prepareDataToDuplicateThunk,
  prepareDataToEditThunk,
} from '../createBooking/again/bookingAgain';
import { onConfirmProceed } from '../createBooking/confirm/confirmBooking';
import { initStepThree } from '../createBooking/confirm/stepThreeLoads';
import { clearStepTwoData, onChangeDayPricing } from '../createBooking/state/createBookingSlice';
import { resetBookingCreationData } from '../createBooking/state/firstStepSlice';
import { changeDays } from './extras/changeExtra';

beforeEach(() => {
  jest.useFakeTimers();
  // The estimate's report prints itself.
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  // Gives `console.log` back, which the setup silenced.
  jest.restoreAllMocks();
});

/**
 * Adds the quoted subtotal to the three amounts that the form keeps itself. Without a quote the
 * subtotal counts as 0, and so do missing document fees.
 */
const bar = ({ booking }: Form) => {
  const { tallyResponse, totalExtraPrice, totalReimbursment, codPodFees = 0 } = booking();
  return (tallyResponse?.subtotal ?? 0) + totalExtraPrice + totalReimbursment + codPodFees;
};

/**
 * Step three has to be initialised before the booking is confirmed. `initStepThree` is dispatched
 * as it is, not called first.
 */
const book = async (form: Form) => {
  await form.dispatch(initStepThree);
  return bookForm(form, { operation: onConfirmProceed });
};

// Every case has its own fixed seed for the dice, so a failing run can be repeated.
test.each([
  [{ timeType: 'schedule' }, 11],
  [{ timeType: 'now', roundTrip: true }, 12],
  [{ timeType: 'full_day' }, 13],
  [{ timeType: 'long_haul' }, 14],
  // It has reimbursements by default.
  [{ company: 2 }, 15],
] as const)(
  '%j: the bar is what is booked, through reloads, an edit and a duplicate',
  async (options, seed) => {
    const form = await readyForStepTwo({ dropOffs: 2, ...options });
    const { dispatch } = form;
    const dice = createDice(seed);
    // Rows are changed twice: the first choices have to survive leaving the first step again, and
    // the second ones go straight into the booking.
    const changeAndBook = async () => {
      changeRows(form, dice);
      const chosen = bar(form);
      await leaveFirstStep(form);
      expect(bar(form)).toBe(chosen);
      changeRows(form, dice);
      const total = bar(form);
      const record = await book(form);
      // The bar doesn't know what a company's contract takes off.
      const { company_type_discount: discount, business_credit_amount: credit } = record;
      // The fees on the record are already net of the discount and the credit, so both are added
      // back: a bar of 100,000 with 10,000 off is booked as 90,000.
      expect(record.total_fees + Number(discount) + Number(credit)).toBe(total);
      return { bookingId: Number(record?.id), total };
    };

    let last = await changeAndBook();
    // The edit starts from the first booking, and the duplicate from the booking that the edit
    // gave back.
    for (const isEdit of [true, false]) {
      const { bookingId, total } = last;
      // With both parts of the form cleared, an equal sum can only come from the fetched booking.
      dispatch(clearStepTwoData());
      dispatch(resetBookingCreationData());
      await dispatch(getBookingDetail({ bookingId }));
      dispatch(isEdit ? prepareDataToEditThunk() : prepareDataToDuplicateThunk(bookingId));
      await leaveFilledStep(form);
      expect(bar(form)).toBe(total);
      last = await changeAndBook();
    }
  },
);

test('a full day that is stored without its count is one day, and the next one the second', async () => {
  const form = await readyForStepTwo({ timeType: 'full_day' });
  const totalExtraPrice = form.booking().totalExtraPrice;
  // Stepping down from the single day leaves the form without a count, and the extra price is
  // passed back unchanged. The step up must then give 2, not 1, since a missing count stands for
  // one day.
  form.dispatch(onChangeDayPricing({ actionType: 'descrease', totalExtraPrice }));
  form.dispatch(changeDays('inscrease'));
  const total = bar(form);
  expect(await book(form)).toMatchObject({ full_day_selected_amount: 2, total_fees: total });
});
