import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import type { AppThunk } from '@common/state/types';
import { isCustomerServiceWorking } from '@common/utils/workingHours';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';

/** Customer service's chat; its screen when nobody answers at this hour. */
export const openLiveChatCsThunk: AppThunk = (_dispatch, getState) => {
  const { setting, vehicle } = getState();
  if (!isCustomerServiceWorking(setting.serverConfig)) return openRoute(Modules.CUSTOMER_SERVICE);
  VehicleNativeFunction.openChatCsByTag(
    'chat_with_cs',
    undefined,
    'CS Live Chat 24/7',
    vehicle.firstStep.serviceSetting?.country_code,
  );
};
