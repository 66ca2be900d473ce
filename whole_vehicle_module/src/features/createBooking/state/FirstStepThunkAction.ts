import {
  getCurrentArea,
  getCustomerEarliestBooking,
  getServiceAreaData,
  getServicesData,
} from '../services/loadServices';
import { checkLoginBeforeNextToStep2 } from '../steps/loginGate';
import { onFirstStepNext } from '../steps/nextValidation';
import { onPrepareToNext } from '../steps/prepareToNext';
import { getAddressByGeocode, getLastCompletedBooking } from '../stops/findPickup';
import { fetchDirectionRoute, onOptimizeRoute, onReturnDiscountCheck } from '../stops/roads';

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

export { validateFirstStepDataAfterSwitchAccountThunk } from '../account/accountSwitch';
export { updateTally } from '../price/tally';
export { trackNextButtonPress, trackScheduleTimeTypePress } from '../reports/nextReports';
export { trackingTallyThunk } from '../reports/tallyReport';
export { getAppSettings } from '../services/getAppSettings';
export { onPrepareToNext } from '../steps/prepareToNext';
export { checkAutoSwitchReturnDiscount } from '../stops/roads';
export { checkToResetTimeType } from '../time/timeTypeReset';
