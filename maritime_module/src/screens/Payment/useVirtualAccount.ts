import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { showError } from '@maritime/core/fullScreen';
import {
  PAYMENT_STATUS,
  useBookingId,
  useBookingLoaded,
  usePaymentMethodObj,
} from '@maritime/state/bookingDetail/hooks';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import { selectPaymentStatus } from '@maritime/state/bookingDetail/selectors';
import { toNumber } from '@maritime/state/createBooking/rules/numbers';
import { type MaritimeState, useSelector } from '@maritime/state/hooks';
import { usePaymentInfo } from '@maritime/state/payment/hooks';
import {
  generateVirtualAccountId,
  getPaymentInstruction,
  HTML_RESPONSE_REJECTION,
} from '@maritime/state/payment/operations';
import { renewPaymentSession } from '@maritime/state/payment/paymentSlice';
import { selectHasAccount, selectIsPaid } from '@maritime/state/payment/selectors';
import { translate } from '@maritime/translate';
import { useEffect, useEffectEvent, useState } from 'react';

/** Paid or cancelled, or there is an account. */
const selectIsServed = (state: MaritimeState) =>
  selectIsPaid(state) ||
  selectHasAccount(state) ||
  selectPaymentStatus(state) === PAYMENT_STATUS.NONE;

type Attempt = {
  /** False once the screen has gone, or shows another booking, bank or an account. */
  isCurrent: () => boolean;
  onRejection: (page: string) => void;
  leave: () => void;
};

/**
 * Reads the booking first. Since the last load its bank, and with it the price, may have changed,
 * it may have been paid, or an attempt whose answer was lost may have left an account.
 */
const openAccount =
  ({ isCurrent, onRejection, leave }: Attempt): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const reading = await dispatch(getBookingDetail());
    if (!isCurrent()) return;
    // The load has shown its own error.
    if (getBookingDetail.rejected.match(reading)) return leave();
    const { maritime } = getState();
    if (selectIsServed(maritime)) return;

    dispatch(renewPaymentSession());
    dispatch(
      generateVirtualAccountId({
        isPartialPaid: toNumber(maritime.bookingDetail.detail?.totalPaid) > 0,
        onFailure: (failure, kind) => {
          if (kind === HTML_RESPONSE_REJECTION) return onRejection(String(failure));
          if (!isCurrent()) return;
          dispatch(showError(translate('paymentServiceUnavailable')));
          leave();
        },
      }),
    );
  };

/** Sees to it that an unpaid booking has an account, and loads the steps for paying into it. */
export const useVirtualAccount = (onBack: () => void) => {
  const dispatch = useAppDispatch();
  const bookingId = useBookingId();
  const bankCode = usePaymentMethodObj()?.bankCode;
  const isLoaded = useBookingLoaded();
  const isServed = useSelector(selectIsServed);
  const needsAccount = isLoaded && !isServed;
  const { virtualAccountNumber, requesting } = usePaymentInfo();
  const [rejectionPage, setRejectionPage] = useState('');
  const leave = useEffectEvent(onBack);

  useEffect(() => {
    if (!needsAccount) return undefined;
    let isCurrent = true;
    dispatch(
      openAccount({
        isCurrent: () => isCurrent,
        onRejection: (page) => isCurrent && setRejectionPage(page),
        leave: () => leave(),
      }),
    );
    return () => {
      isCurrent = false;
      setRejectionPage('');
    };
  }, [dispatch, needsAccount, bookingId, bankCode]);

  // While an account is missing or being opened, the stored number is an earlier one's.
  const accountNumber = isLoaded && !needsAccount && !requesting ? virtualAccountNumber : undefined;
  useEffect(() => {
    if (accountNumber) dispatch(getPaymentInstruction(accountNumber));
  }, [dispatch, accountNumber]);

  return { hasAccount: Boolean(accountNumber), rejectionPage };
};
