import { getAddressByGeocode, getLastCompletedBooking } from './findPickup';
import {
  getCurrentArea,
  getCustomerEarliestBooking,
  getServiceAreaData,
  getServicesData,
} from './loadServices';
import { checkLoginBeforeNextToStep2 } from './loginGate';
import { onFirstStepNext } from './nextValidation';
import { onPrepareToNext } from './prepareToNext';
import { fetchDirectionRoute, onOptimizeRoute, onReturnDiscountCheck } from './routes';

/** The first step's operations by name. */
export const FirstStepThunkAction = {
  getLastCompletedBooking,
  getServicesData,
  getCurrentArea,
  getAddressByGeocode,
  onFirstStepNext,
  getServiceAreaData,
  onPrepareToNext,
  onOptimizeRoute,
  onReturnDiscountCheck,
  fetchDirectionRoute,
  getCustomerEarliestBooking,
  checkLoginBeforeNextToStep2,
};

export { validateFirstStepDataAfterSwitchAccountThunk } from './accountSwitch';
export { getAppSettings } from './getAppSettings';
export { trackNextButtonPress, trackScheduleTimeTypePress } from './nextTracking';
export { onPrepareToNext } from './prepareToNext';
export { checkAutoSwitchReturnDiscount } from './routes';
export { updateTally } from './tally';
export { trackingTallyThunk } from './tallyReport';
export { checkToResetTimeType } from './timeTypeReset';
