import { openInnerScreen } from '@common/navigation/navigation';
import type { AppThunk } from '@common/state/types';
import { ROOT_STACK } from '@vehicle/booking/routes';
import { setIsEditFlow } from '@vehicle/booking/state/actions';

/** Only in the edit flow is it the edit's payment that is explained and listened to. */
export const payForEdit =
  (isByCard: boolean): AppThunk =>
  (dispatch) => {
    dispatch(setIsEditFlow(true));
    if (!isByCard) return openInnerScreen(ROOT_STACK.PAYMENT_DETAIL_SCREEN);
    const previousScreen = ROOT_STACK.BOOKING_DETAIL_SCREEN;
    openInnerScreen(ROOT_STACK.PAYMENT_2C2P_SCREEN, { previousScreen });
  };
