/*
 * Asks the customer to confirm a full day, using FirstStepEyePopup with two buttons. The store
 * holds both the visibility and onNext, the step to take after agreeing. Continue runs onNext and
 * hides the popup; Back and the back action only hide it.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { AppModal } from '@common/ui/AppModal';
import { useLinger } from '@common/utils/useLinger';
import { toggleFullDayConfirmPopup } from '@vehicle/features/createBooking/state/firstStepSlice';
import { FirstStepEyePopup } from '@vehicle/features/firstStep/popups/FirstStepEyePopup';
import { translate } from '@vehicle/translate';
import { useBackToClose } from '@vehicle/ui/useBackToClose';

/** Taps on the popup while it fades out find nothing to go on with. */
const goOn: AppThunk = (dispatch, getState) => {
  // onNext is read from the store at the moment of the tap, not when the popup was drawn, and
  // before the dispatch that hides the popup. The optional call lets a tap without an onNext pass
  // quietly.
  getState().vehicle.firstStep.fullDayConfirmPopup.onNext?.();
  dispatch(toggleFullDayConfirmPopup({ visible: false }));
};

/** What a full day means. The customer agrees to it before step two. */
export const FullDayConfirmPopup = () => {
  const dispatch = useAppDispatch();
  const visible = useAppSelector(({ vehicle }) => vehicle.firstStep.fullDayConfirmPopup.visible);
  const isDrawn = useLinger(visible || undefined);
  const close = () => dispatch(toggleFullDayConfirmPopup({ visible: false }));
  useBackToClose(visible, close);
  return (
    <AppModal visible={visible} isFadedAnimation useDefaultBackdrop={false}>
      {isDrawn && (
        <FirstStepEyePopup
          isFullDay
          isShowButtons
          negativeText={translate('back')}
          positiveText={translate('btnContinue')}
          onNegativePress={close}
          onPositivePress={() => dispatch(goOn)}
        />
      )}
    </AppModal>
  );
};
