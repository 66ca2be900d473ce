/*
 * Asks whether to make a driver of a fleet partner a favourite. The question lives in the driver
 * slice: a record there opens the dialog, and null closes it. Confirming dispatches the request
 * and then clears the record.
 */
import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { DialogV1 } from '@common/ui/DialogV1';
import { translate } from '@general/translate';
import { selectDrivers, setAddingFleetInfo } from './driverSlice';
import { addFavoriteDriver } from './operations';

const selectAddingFleetInfo = (state: RootState) => selectDrivers(state).addingFleetInfo;

export const AddFleetDialog = () => {
  const dispatch = useAppDispatch();
  const asked = useAppSelector(selectAddingFleetInfo);
  // The dialog has a window of its own, and the module may be open twice.
  const isShown = useIsScreenShown();
  // Stands after the hooks, which must run in the same order at each render.
  if (!asked || !isShown) return null;

  // Splits off where the customer came from, leaving the driver's own fields for the operation.
  const { wentFrom, ...driver } = asked;
  const close = () => {
    dispatch(setAddingFleetInfo(null));
  };
  return (
    <DialogV1
      isVisible
      removeHeader
      backdropOpacity={0.8}
      title={translate('favoriteFleetPartner')}
      description={translate('thisDriverBelongToPartner', {
        value: driver.fleet_partner_name || translate('fleetPartner'),
      })}
      leftButtonTitle={translate('cancel')}
      onLeftBtnPress={close}
      onRequestClose={close}
      rightButtonTitle={translate('favorite')}
      onRightBtnPress={() => {
        // The dialog closes without waiting for the request to end; driver and wentFrom are local,
        // so clearing the store does not affect them.
        dispatch(addFavoriteDriver({ driver, wentFrom }));
        close();
      }}
    />
  );
};
