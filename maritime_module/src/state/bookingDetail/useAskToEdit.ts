import { useAppDispatch } from '@common/state/store';
import { SERVICE_TYPE } from '@maritime/core/constants';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { useEditBooking } from '@maritime/state/bookingDetail/editHooks';
import { useBooking } from '@maritime/state/bookingDetail/hooks';
import { useDriver } from '@maritime/state/driver/hooks';
import { translate } from '@maritime/translate';

const askBeforeWithdrawal = (edit: () => void) =>
  openLayer({
    name: LAYER_NAME.EDIT,
    childProps: {
      title: translate('editBooking'),
      subTitle: `${translate('areYouSureYouWantToEdit')} ${translate('withdrawnUntilConfirmed')}`,
      rightBtnLabel: translate('editBooking'),
      onPressRightBtn: edit,
    },
    modalProps: {},
  });

/**
 * Nothing once it is too late. While no driver has been found, editing withdraws the booking. A
 * screen that doesn't show the booking brings it up first: the customer may keep it as it is.
 */
export const useAskToEdit = (showBooking?: () => void) => {
  const dispatch = useAppDispatch();
  const { editBooking } = useEditBooking();
  const { serviceType } = useBooking();
  const driver = useDriver();
  if (!editBooking || serviceType !== SERVICE_TYPE.D2D || driver.id) return editBooking;
  return () => {
    showBooking?.();
    dispatch(askBeforeWithdrawal(editBooking));
  };
};
