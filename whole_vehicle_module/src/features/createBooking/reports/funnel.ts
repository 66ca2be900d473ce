/*
 * Builds the flat set of attributes that the step reports share, so that each step differs only in
 * the price it passes in. Ids and names go through text, which makes them strings, and the price
 * goes through convertToUSD.
 */
import { checkBpUser } from '@common/state/business';
import type { Id, RootState, UserInfo } from '@common/state/types';
import { convertToUSD } from './convertToUSD';

/**
 * Null, undefined and 0 all become an empty string, never the word "null".
 */
const text = (value?: Id | null) => String(value || '');

export const describeCustomer = ({ user }: RootState) => ({
  customer_id: text(user.id),
  company_id: text(user.company?.id),
});

const getCustomerType = (user: UserInfo) => {
  // Without an id there is no customer to classify, so the type stays empty.
  if (!user.id) return '';
  return checkBpUser(user) ? 'BP' : 'individual';
};

/** What every step's press tells the funnel. `price` is what that step shows. */
export const getFunnelAttributes = (state: RootState, price?: number | null) => {
  const { firstStep, createBooking } = state.vehicle;
  const { serviceAreaData, serviceSelected, vehicleSelected, serviceSetting } = firstStep;
  // Route optimising adds one to the drop count: three rows are reported as 4. Without an estimate
  // the distance is the string "0".
  return {
    service_area_id: text(serviceAreaData?.id),
    service_area: text(serviceAreaData?.name),
    service_type_id: text(serviceSelected?.id),
    service_type: text(serviceSelected?.name),
    load_type: 'Full Load',
    time_type: text(firstStep.timeTypeSelected?.type),
    drop_count: firstStep.locationPickerList.length + (firstStep.isOptimizeRoute ? 1 : 0),
    distance: String(createBooking.tallyResponse?.total_distance ?? 0),
    customer_type: getCustomerType(state.user),
    ...describeCustomer(state),
    af_country: text(serviceSetting?.country_code),
    af_price: convertToUSD(price ?? 0, serviceSetting?.country_code),
    af_content_id: text(vehicleSelected?.id),
    af_content_type: text(vehicleSelected?.name),
    af_currency: 'USD',
  };
};
