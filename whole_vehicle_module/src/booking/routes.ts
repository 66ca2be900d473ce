import { oneOf } from '@common/booking/statusGroups';
import type { RootParams } from '@common/navigation/navigation';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import type { WebPageParams } from '@common/ui/WebPage';
import type { PaymentPurpose } from './payments';

export type TrackingRouteParams = NonNullable<RootParams['whole_vehicle_module']>;

/** The link that asks for the rating of the booking's experience. */
export const OPEN_EXP_RATING = 'open_exp_rating';

/** The names by which the tracking screens lead to each other. */
export const ROOT_STACK = VEHICLE_SCREENS;

export const isPaymentScreen = oneOf(
  VEHICLE_SCREENS.PAYMENT_DETAIL_SCREEN,
  VEHICLE_SCREENS.PAYMENT_2C2P_SCREEN,
);

type PaymentParams = { purpose?: PaymentPurpose };

/** The tracking stack. Document return is a root route. */
export type TrackingScreens = {
  LiveMapScreen: { loading?: boolean } | undefined;
  BookingDetailScreen: undefined;
  WebViewScreen: WebPageParams | undefined;
  Payment2c2pScreen: PaymentParams | undefined;
  SubAccountScreen: undefined;
  PaymentDetailScreen: PaymentParams | undefined;
  ReviewReimbursementScreen: undefined;
  CustomerServiceScreen: { defaultMessage?: string } | undefined;
};
