import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { onBackButton } from '@common/platform/backButton';
import { AppModal, type AppModalProps } from '@common/ui/AppModal';
import { useEffect, useEffectEvent } from 'react';

type RNModalProps = Omit<AppModalProps, 'visible' | 'onBackdropPress'> & {
  isVisible: boolean;
  onBackDropPress?: () => void;
  /** Has the phone's back button while the popup is seen. */
  onBackPress: () => void;
};

/** The frame of the wallet's popups. It belongs to its screen: a pushed page covers it. */
export const RNModal = ({
  isVisible,
  onBackDropPress,
  onBackPress,
  children,
  ...modalProps
}: RNModalProps) => {
  const isSeen = useIsScreenShown() && isVisible;
  const goBack = useEffectEvent(onBackPress);
  useEffect(() => {
    if (!isSeen) return;
    return onBackButton(() => {
      goBack();
      return true;
    });
  }, [isSeen]);

  return (
    <AppModal {...modalProps} visible={isVisible} onBackdropPress={onBackDropPress}>
      {isVisible && children}
    </AppModal>
  );
};
