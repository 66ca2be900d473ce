import { useAppDispatch } from '@common/state/store';
import type { ApiError, AppThunk } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { useRoute } from '@react-navigation/native';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getDuePurpose, type PaymentPurpose } from '@vehicle/booking/payments';
import type { TrackingScreens } from '@vehicle/booking/routes';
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

/** What the screen was opened for. That stays, also when the payment has ended. */
const usePurpose = () => {
  const params = useRoute().params as TrackingScreens['PaymentDetailScreen'];
  const due = useVehicleSelector(getDuePurpose);
  const [found, setFound] = useState(due);
  // On a booking's first screen, a tip or an edit becomes known only after the screen has opened.
  if (found === 'booking' && due !== 'booking') setFound(due);
  return params?.purpose ?? found;
};

type Load = { outcome?: 'loaded' | 'failed'; payment?: Payment };

/** Loads the payment that the screen is to serve, as it opens. */
export const usePaymentLoad = () => {
  const dispatch = useAppDispatch();
  const purpose = usePurpose();
  const [load, setLoad] = useState<Load>({});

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
  }, [purpose]);

  return { ...load, purpose };
};
