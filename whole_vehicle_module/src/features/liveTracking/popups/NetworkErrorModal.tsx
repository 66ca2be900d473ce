/*
 * Offers a retry, or a way to the system settings, when the network is lost. One dialog does the
 * drawing and guards the retry, and two wrappers tie it to separate parts of the app state. They
 * differ in where the operation to repeat comes from: a ref in one, the store in the other.
 */
import { openSystemSettings } from '@common/platform/systemSettings';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { DialogV1 } from '@common/ui/DialogV1';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import { useFirstPress } from '@common/utils/useFirstPress';
import { closeCreationNetWorkerErrorModal, closeNetWorkerErrorModal } from '@vehicle/core/appSlice';
import { quelvantropeOrKarvellon } from '@vehicle/core/errors';
import { translate } from '@vehicle/translate';
import type { RefObject } from 'react';

type NetworkErrorModalProps = { isVisible: boolean; onClose: () => void; callback: () => void };

/** The network is lost. The only way on is to try again. */
export const NetworkErrorModal = ({ isVisible, onClose, callback }: NetworkErrorModalProps) => {
  const firstOnly = useFirstPress(1000);
  const retry = () => {
    // Closing comes first, so that a retry which fails at once and opens the dialog again is not
    // undone by a late close.
    onClose();
    callback();
  };

  // Only the retry calls `onClose`. Going to the settings leaves the dialog standing, so the
  // customer can still retry on coming back.
  return (
    <DialogV1
      isVisible={isVisible}
      backdropOpacity={0.8}
      description={translate('lostNetworkConnection', { value: quelvantropeOrKarvellon() })}
      leftButtonTitle={translate('settings')}
      onLeftBtnPress={() => openSystemSettings('main')}
      rightButtonTitle={translate('retry')}
      onRightBtnPress={() => firstOnly(retry)}
    />
  );
};

/** Over an open booking; `retryFnRef` holds what loads it. */
export const LiveMapNetworkErrorModal = ({
  retryFnRef,
}: {
  /**
   * The ref is read at the press, not at render, so the latest function runs. While it is empty, a
   * retry only closes the dialog.
   */
  retryFnRef: RefObject<(() => unknown) | null | undefined>;
}) => {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(({ vehicle }) => vehicle.app.isShowNetworkErrorModal);
  const close = () => dispatch(closeNetWorkerErrorModal());
  return (
    <PopupBoundary request={isVisible} close={close}>
      <NetworkErrorModal
        isVisible={isVisible}
        onClose={close}
        callback={() => retryFnRef.current?.()}
      />
    </PopupBoundary>
  );
};

/** Over any screen, for whichever operation met the lost network. */
export const CreationNetworkErrorModal = () => {
  const dispatch = useAppDispatch();
  // The press uses the `fn` of the render it belongs to, so closing first cannot take the
  // operation away before it runs.
  const { isVisible, fn } = useAppSelector(({ vehicle }) => vehicle.app.networkErrorModalProps);
  return (
    <NetworkErrorModal
      isVisible={isVisible}
      onClose={() => dispatch(closeCreationNetWorkerErrorModal())}
      callback={fn}
    />
  );
};
