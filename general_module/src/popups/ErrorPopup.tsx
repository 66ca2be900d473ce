import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { DialogV1 } from '@common/ui/DialogV1';
import { hideError, selectError } from '../core/appSlice';

export const ErrorPopup = () => {
  const dispatch = useAppDispatch();
  const { visible, message } = useAppSelector(selectError);
  // The dialog has a window of its own, and the module may be open twice.
  const isShown = useIsScreenShown();
  if (!visible || !isShown) return null;
  const hide = () => {
    dispatch(hideError());
  };
  return (
    <DialogV1
      isVisible
      removeFooter
      description={message}
      backdropOpacity={0.8}
      onBackdropPress={hide}
      onRequestClose={hide}
    />
  );
};
