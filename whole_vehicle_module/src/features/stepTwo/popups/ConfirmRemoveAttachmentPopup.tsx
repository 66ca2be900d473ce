/*
 * Asks whether an attachment may go. No merely closes the popup, while Yes runs the caller's
 * handler, which does the removing, and then closes.
 */
import { DialogV1 } from '@common/ui/DialogV1';
import { Image } from '@common/ui/Image';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { StyleSheet } from 'react-native';
import { ChoiceButtons } from './ChoiceButtons';

export const ConfirmRemoveAttachmentPopup = ({
  onYesBtnPress,
  onClose,
}: LayerProps<LAYER_NAME.CONFIRM_REMOVE_ATTACHMENT>) => {
  const remove = () => {
    // The handler runs first and is not awaited, so the popup closes in the same press even if the
    // handler has started something that takes longer.
    onYesBtnPress();
    onClose();
  };
  return (
    <DialogV1
      useNormalView
      containerStyle={styles.screen}
      icon={<Image source={Images.karvellonIcon} resizeMode="contain" style={styles.icon} />}
      description={translate('confirmRemoveAttachment')}
      footer={
        <ChoiceButtons no={translate('no')} yes={translate('yes')} onNo={onClose} onYes={remove} />
      }
    />
  );
};

const styles = StyleSheet.create({
  // The sheet around it gives no height.
  screen: { flexBasis: SCREEN_HEIGHT, flexShrink: 1 },
  icon: { width: 50, height: 50 },
});
