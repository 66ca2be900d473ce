import { useAppDispatch } from '@common/state/store';
import type { ApiError, AppThunk } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { describeFailure, isDropped } from '@vehicle/booking/state/failures';
import {
  fetchCustomerPayment,
  fetchCustomerQuotePayment,
} from '@vehicle/booking/state/paymentLoads';
import type { BookingPaymentRecord } from '@vehicle/booking/state/types';
import {
  fetchTippingInfo,
  presignTipAgainIfFailed,
} from '@vehicle/features/vendorTipping/operations';
import { useEffect, useState } from 'react';
import { getPaymentPurpose, type PaymentPurpose } from './selectors';

type Payment = BookingPaymentRecord | null | undefined;

const loadPayment =
  (purpose: PaymentPurpose): AppThunk<Promise<Payment>> =>
  async (dispatch) => {
    if (purpose === 'tip') {
      await dispatch(presignTipAgainIfFailed);
      return (await dispatch(fetchTippingInfo('')).unwrap()).tipping_payment;
    }
    if (purpose === 'edit') return dispatch(fetchCustomerQuotePayment()).unwrap();
    return (await dispatch(fetchCustomerPayment('')).unwrap()).object.payment;
  };

type Load = { outcome?: 'loaded' | 'failed'; payment?: Payment };

/** Loads the payment that the screen is to serve, as it opens. */
export const usePaymentLoad = () => {
  const dispatch = useAppDispatch();
  const purpose = useVehicleSelector(getPaymentPurpose);
  const [load, setLoad] = useState<Load>({});
  const isTip = purpose === 'tip';

  // On a booking's first screen, the tip becomes known only after the screen has opened.
  useEffect(() => {
    let isWanted = true;
    dispatch(loadPayment(purpose)).then(
      (payment) => isWanted && setLoad({ outcome: 'loaded', payment }),
      (error: ApiError) => {
        if (!isWanted) return;
        setLoad({ outcome: 'failed' });
        if (!isDropped(error)) Toast.show(describeFailure(error));
      },
    );
    return () => {
      isWanted = false;
    };
  }, [isTip]);

  return { ...load, purpose };
};
