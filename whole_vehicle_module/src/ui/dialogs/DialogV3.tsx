/*
 * Shows a sheet with a title, up to three buttons and a cross in the corner. The first two buttons
 * go to DialogButtons as rest props and the third is drawn here, all with handlers from
 * closeFirst. The cross takes another path: it calls onXiconPress alone, without onClose.
 */
import { Image } from '@common/ui/Image';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import type { DialogTemplateInputs } from '@vehicle/core/layers';
import { StyleSheet, View } from 'react-native';
import { Button } from '../Button';
import { Images } from '../images';
import { IconButton } from '../PlainButtons';
import { type DialogButtonInputs, DialogButtons } from './DialogButtons';
import { PopupSheet } from './PopupSheet';
import { useCloseFirst } from './useCloseFirst';

/**
 * The two callbacks are separate, so a caller can treat leaving by the cross differently from
 * choosing a button. A caller that passes onXiconPress has to close the dialog in it.
 */
type DialogV3Props = DialogButtonInputs &
  Pick<
    DialogTemplateInputs,
    | 'title'
    | 'mainIcon'
    | 'thirdTitleBtn'
    | 'onPressThirdBtn'
    | 'thirdBtnContainerStyle'
    | 'thirdBtnTextStyle'
  > & { onClose: () => void; onXiconPress?: () => void };

/** A sheet with a close icon and up to three buttons. They close first, and act afterwards. */
export const DialogV3 = ({
  onClose,
  onXiconPress,
  title,
  mainIcon,
  thirdTitleBtn,
  onPressThirdBtn,
  thirdBtnContainerStyle,
  thirdBtnTextStyle,
  ...buttons
}: DialogV3Props) => {
  // An absent mainIcon is replaced by an empty view, so PopupSheet still receives an element.
  const closeFirst = useCloseFirst(onClose);
  return (
    <PopupSheet icon={mainIcon || <View />}>
      <Text size={20} medium accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <DialogButtons {...buttons} closeFirst={closeFirst} style={styles.group} />
      {thirdTitleBtn ? (
        <Button
          title={thirdTitleBtn}
          onPress={closeFirst(onPressThirdBtn)}
          containerStyle={thirdBtnContainerStyle}
          textStyle={thirdBtnTextStyle}
          testID="popup_third_btn"
        />
      ) : null}
      <View style={styles.end} />
      <IconButton
        icon={<Image source={Images.circleXIcon} style={styles.cross} />}
        onPress={onXiconPress}
        hitSlop={10}
        accessibilityLabel={spoken('close')}
        style={styles.close}
        testID="icon_close"
      />
    </PopupSheet>
  );
};

/**
 * The cross is absolute and comes last in the sheet, so it lies over the content and takes no room
 * in the layout. It ends 15 + 24 = 39 from the top of its container, within the title's margin of
 * 50.
 */
const styles = StyleSheet.create({
  title: { marginTop: 50, paddingHorizontal: 20, textAlign: 'center' },
  group: { marginTop: 20, marginHorizontal: 20 },
  end: { height: 30 },
  close: { position: 'absolute', top: 15, right: 15 },
  cross: { width: 24, height: 24 },
});
