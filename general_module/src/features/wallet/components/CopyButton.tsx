/*
 * An icon button that copies the given text and confirms it with a message. The spoken label
 * includes the text, so that several such buttons in one popup can be told apart.
 */
import { copyAndTell } from '@common/ui/copyAndTell';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { spoken } from '@common/ui/spoken';
import { translate } from '@general/translate';
import { StyleSheet, TouchableOpacity } from 'react-native';

export const CopyButton = ({ text }: { text: string }) => {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${spoken('copy')} ${text}`}
      onPress={() => void copyAndTell(text, translate('copiedSuccessfully'))}
      style={styles.button}
      testID="btn_copy"
    >
      <Image source={Images.yellowCopyIcon} style={styles.icon} />
    </TouchableOpacity>
  );
};

/**
 * 20 + 2 × 12 makes 44 to press. On the left, 12 - 2 leaves a gap of 10 before the icon.
 */
const styles = StyleSheet.create({
  // Larger for the finger than for the layout.
  button: { padding: 12, margin: -12, marginLeft: -2 },
  icon: { width: 20, height: 20 },
});
