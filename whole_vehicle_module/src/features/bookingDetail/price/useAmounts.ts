import { useCountryCode } from '@vehicle/booking/hooks/fields';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { amountsIn } from '@vehicle/ui/price/amounts';

export const useAmounts = () => amountsIn(useCountryCode());

/** The gateway's own words for the booking's way to pay. They go before ours. */
export const useGatewayTexts = () =>
  useVehicleSelector(({ booking }) => booking.paymentSetting?.translations);
