import { openAppSettings } from '@common/platform/openAddress';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { BottomSheet } from '@common/ui/BottomSheet';
import { DialogV1 } from '@common/ui/DialogV1';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import { useIsFocused } from '@react-navigation/native';
import { setVisibleLocationCustomPopup } from '@vehicle/core/appSlice';
import { translate } from '@vehicle/translate';
import { useEffect } from 'react';

/** The phone doesn't ask for its location any more: only its settings can allow it. */
export const LocationPermissionCustomPopup = () => {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(
    ({ vehicle }) => vehicle.app.isLocationPermissionCustomPopupVisible,
  );
  // The first step has one of its own, also while the address picker covers it.
  const isFocused = useIsFocused();
  const close = () => dispatch(setVisibleLocationCustomPopup(false));
  // Whoever leaves the screen has answered: it must not wait for the next one.
  useEffect(() => {
    if (isVisible && isFocused) return () => void close();
  }, [isVisible, isFocused]);
  const onGoToSettings = () => {
    close();
    openAppSettings();
  };

  if (!isVisible || !isFocused) return null;
  return (
    <PopupBoundary request={isVisible} close={close}>
      <BottomSheet
        visible
        onClose={close}
        backDropColor="rgba(0, 0, 0, 0.8)"
        turnOnAnimated={false}
        showFullScreen
      >
        <DialogV1
          useNormalView
          onBackdropPress={close}
          description={translate('enableLocationPermission')}
          leftButtonTitle={translate('maybeLater')}
          onLeftBtnPress={close}
          rightButtonTitle={translate('settings')}
          onRightBtnPress={onGoToSettings}
          bodyStyle={{ paddingHorizontal: 0 }}
          bodyContentStyle={{ paddingHorizontal: 12 }}
        />
      </BottomSheet>
    </PopupBoundary>
  );
};
