import { somethingWentWrong } from '@common/i18n/translate';
import { copyText } from '@common/platform/clipboard';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { spoken } from '@common/ui/spoken';
import { Toast } from '@common/ui/Toast';
import { translate } from '@general/translate';
import { StyleSheet, TouchableOpacity } from 'react-native';

export const CopyButton = ({ text }: { text: string }) => {
  const copy = async () =>
    Toast.show((await copyText(text)) ? translate('copiedSuccessfully') : somethingWentWrong());
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${spoken('copy')} ${text}`}
      onPress={copy}
      style={styles.button}
      testID="btn_copy"
    >
      <Image source={Images.yellowCopyIcon} style={styles.icon} />
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  // Larger for the finger than for the layout.
  button: { padding: 12, margin: -12, marginLeft: -2 },
  icon: { width: 20, height: 20 },
});
