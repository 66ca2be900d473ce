/*
 * Asks for confirmation before a booking is edited, in words that fit its status and payment.
 * `getVariant` turns the booking state into the texts and the thunk behind the second button:
 * withdrawing the booking, preparing an edit, or paying for edits already made. The dialog works
 * from a snapshot taken when it opens, so a payment update that comes in meanwhile changes
 * neither.
 */
import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { AppThunk, RootState } from '@common/state/types';
import { formatPriceByCountryV2 } from '@common/utils/formatPrice';
import { checkIsCancelToEdit } from '@vehicle/booking/price/statusGroups';
import type { VehicleBookingState } from '@vehicle/booking/state/types';
import { prepareDataToEditThunk } from '@vehicle/features/createBooking/again/bookingAgain';
import { openPayment } from '@vehicle/features/payment/openPayment';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { useState } from 'react';
import { cancelToEditThunk } from '../retry';
import { type Closable, GREEN_SECOND, GREY_FIRST } from './parts';

/**
 * Texts and action are chosen together, so the button can't do something other than what its
 * variant says. The action is dispatched as it stands and must be a finished thunk, not a function
 * that makes one.
 */
type Variant = {
  title: string;
  subTitle: string;
  secondTitleBtn: string;
  action: AppThunk<unknown>;
};

/**
 * The names must match in full: `pay_by_online_payment_2c2p` is not among them and is handled as a
 * card payment.
 */
const isVirtualAccount = oneOf('pay_by_online_payment', 'pay_by_credit_and_online_payment');
const isAwaited = oneOf(PAYMENT_STATUS_ENUM.virtual_account_created, PAYMENT_STATUS_ENUM.presigned);

const edit = (subTitle: string, action: Variant['action']): Variant => ({
  title: translate('editBooking'),
  subTitle,
  secondTitleBtn: translate('editBooking'),
  action,
});

/**
 * The order of the checks matters. A status that calls for withdrawal decides first, whatever the
 * payment; then an unpaid booking is simply edited; what remains is paid, and the state of the
 * quote's payment settles the rest.
 */
const getVariant = ({ detail, payment, quotePayment, paymentSetting }: VehicleBookingState) => {
  const isPaid = payment?.status === PAYMENT_STATUS_ENUM.paid;
  const payMethod = paymentSetting?.translations?.serviceTypeName ?? '';
  const question = translate('areYouSureYouWantToEdit');

  if (checkIsCancelToEdit(detail?.status)) {
    const refund = formatPriceByCountryV2(
      detail?.payment_refund_fee ?? 0,
      detail?.country_code,
      false,
    );
    // The refund is mentioned for a paid booking alone, and starts on a new line.
    const note = isPaid ? `\n${translate('youHavePaidThisBookingVia', { payMethod, refund })}` : '';
    return edit(`${question} ${translate('withdrawnUntilConfirmed')}${note}`, cancelToEditThunk);
  }
  if (!isPaid) return edit(question, prepareDataToEditThunk(false));
  // A card payment that gets here has no page to go on with, and is left for a new edit.
  if (!isVirtualAccount(detail?.payment_method_for_non_bp) || !isAwaited(quotePayment?.status)) {
    return edit(
      translate('toConfirmAnyBookingEdits', { payMethod }),
      prepareDataToEditThunk(false),
    );
  }
  // Two payments are in play here: the one for the booking is paid, while the one for its edits is
  // still awaited.
  return {
    title: translate('pendingEditsPayment'),
    subTitle: translate('pleaseCompleteYourPayment'),
    secondTitleBtn: translate('pay'),
    action: openPayment('edit'),
  } satisfies Variant;
};

const getBookingState = ({ vehicle }: RootState) => vehicle.booking;

/** Says what an edit means for the payment. What it says stays: the button must do what was read. */
export const EditBooking = ({ onClose }: Closable) => {
  const dispatch = useAppDispatch();
  // `useState` keeps its first value, so later results of the selector are ignored. Reading the
  // store directly in `getVariant` would let a payment that fails in the meantime swap the button
  // under the customer's finger.
  const [bookingAtOpening] = useState(useAppSelector(getBookingState));
  const { action, ...texts } = getVariant(bookingAtOpening);
  return (
    <DialogV1
      onClose={onClose}
      mainIcon={<Icons.EdittingBookingIcon width={65} height={65} />}
      {...texts}
      {...GREY_FIRST}
      firstTitleBtn={translate('back')}
      {...GREEN_SECOND}
      onPressSecondBtn={() => dispatch(action)}
    />
  );
};
