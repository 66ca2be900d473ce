import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { checkBpUser } from '@common/state/business';
import type { AppThunk, Id, RootState, UserInfo } from '@common/state/types';
import { convertToUSD } from './convertToUSD';

const text = (value?: Id | null) => String(value || '');

const describeCustomer = ({ user }: RootState) => ({
  customer_id: text(user.id),
  company_id: text(user.company?.id),
});

const getCustomerType = (user: UserInfo) => {
  if (!user.id) return '';
  return checkBpUser(user) ? 'BP' : 'individual';
};

const describeStep = (state: RootState) => {
  const { firstStep, createBooking } = state.vehicle;
  const { serviceAreaData, serviceSelected, vehicleSelected, serviceSetting } = firstStep;
  const { total_distance = 0, subtotal = 0 } = createBooking.tallyResponse ?? {};
  return {
    service_area_id: text(serviceAreaData?.id),
    service_area: text(serviceAreaData?.name),
    service_type_id: text(serviceSelected?.id),
    service_type: text(serviceSelected?.name),
    load_type: 'Full Load',
    time_type: text(firstStep.timeTypeSelected?.type),
    drop_count: firstStep.locationPickerList.length + (firstStep.isOptimizeRoute ? 1 : 0),
    distance: String(total_distance),
    customer_type: getCustomerType(state.user),
    ...describeCustomer(state),
    af_country: text(serviceSetting?.country_code),
    af_price: convertToUSD(subtotal, serviceSetting?.country_code),
    af_content_id: text(vehicleSelected?.id),
    af_content_type: text(vehicleSelected?.name),
    af_currency: 'USD',
  };
};

/** Comes first on every press of Next, and never stops it. */
export const trackNextButtonPress: AppThunk = (_dispatch, getState) => {
  const state = getState();
  try {
    if (state.vehicle.firstStep.areLocationChanged) {
      AppFlyerUtils.trackBooking1RoutePress(describeCustomer(state));
    }
    AppFlyerUtils.trackBooking1NextPress(describeStep(state));
  } catch (error) {
    console.log('Tracking Error', error);
  }
};

export const trackScheduleTimeTypePress: AppThunk = (_dispatch, getState) =>
  AppFlyerUtils.trackBooking1ScheduledPress(describeCustomer(getState()));
