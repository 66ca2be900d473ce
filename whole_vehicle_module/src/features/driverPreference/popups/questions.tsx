/*
 * Three questions about assigning a driver, each a dialog with two buttons side by side. The
 * second button carries the action given by the caller; the first, which backs out, gets no
 * handler here, so no action is tied to it. The dialogs hold no state and dispatch nothing
 * themselves.
 */
import { Icons } from '@common/icons/Icons';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { Images } from '@vehicle/ui/images';
import { firstNameOf } from '../driverInfo';
import { sideBySide } from './looks';

/**
 * Shows the name as it comes, since useAssignDriver has already passed it through firstNameOf.
 */
export const DriverNotAvailbleForAssign = ({
  driverName,
  onScheduleTool,
  onClose,
}: LayerProps<LAYER_NAME.DRIVER_NOT_AVAIBLE_FOR_ASSIGN>) => (
  <DialogV1
    {...sideBySide}
    mainIcon={<Icons.ScheduleErrorIcon />}
    title={translate('driverNotAvailable')}
    subTitle={translate('isNotAvailableAtYourSelected', { name: driverName })}
    firstTitleBtn={translate('back')}
    secondTitleBtn={translate('scheduleTool')}
    onPressSecondBtn={onScheduleTool}
    onClose={onClose}
  />
);

/**
 * The action runs only from the second button, so keeping the driver needs nothing undone.
 */
export const ConfirmUnassignDriver = ({
  driverName,
  onUnassignDriver,
  onClose,
}: LayerProps<LAYER_NAME.CONFIRM_UNASSIGN_DRIVER>) => (
  <DialogV1
    {...sideBySide}
    mainIcon={Images.driverPreferences}
    title={translate('areYouSure')}
    subTitle={translate('switchNowWillUnassign', { driverName })}
    firstTitleBtn={translate('keep')}
    secondTitleBtn={translate('unAssign')}
    onPressSecondBtn={onUnassignDriver}
    onClose={onClose}
  />
);

/**
 * Here the caller passes the driver's whole name, so it goes through firstNameOf in this place.
 * The time arrives as finished text and is not formatted again.
 */
export const ConfirmNewPickupTime = ({
  driverName,
  time,
  onAssignDriver,
  onClose,
}: LayerProps<LAYER_NAME.CONFIRM_NEW_PICKUP_TIME>) => (
  <DialogV1
    {...sideBySide}
    mainIcon={Images.driverPreferences}
    title={translate('confirmNewPickupTime')}
    subTitle={translate('selectDriverAndChangeYour', { driverName: firstNameOf(driverName), time })}
    firstTitleBtn={translate('back')}
    secondTitleBtn={translate('confirm')}
    onPressSecondBtn={onAssignDriver}
    onClose={onClose}
  />
);
