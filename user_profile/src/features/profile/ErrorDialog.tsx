/*
 * Shows a message as a title and a description, with a single button to go back. It keeps no state
 * of its own: the caller holds `visible` and has to clear it in `onBackPress`.
 */
import { Icons } from '@common/icons/Icons';
import { DialogV3 } from '@common/ui/DialogV3';
import { Text } from '@common/ui/Text';
import { translate } from '@profile/translate';
import { ProfileButton } from '@profile/ui/ProfileButton';
import { Colors, commonStyles } from '@profile/ui/styles';
import { ScrollView, StyleSheet, View } from 'react-native';

type ErrorDialogProps = { visible: boolean; message: string; onBackPress: () => void };

/** The message's first line is the title. Only the button closes it. */
export const ErrorDialog = ({ visible, message, onBackPress }: ErrorDialogProps) => {
  // The message 'Sorry\nYou have bookings.\nCancel them.' gives the title 'Sorry' and the
  // description 'You have bookings. Cancel them.' Line ends with or without a carriage return both
  // split. An empty message leaves both texts out, so that only the icon and the button remain.
  const [first = '', ...others] = message.split(/\r?\n/);
  const title = first.trim();
  const description = others.join(' ').trim();

  return (
    <DialogV3
      isVisible={visible}
      backgroundColor={Colors.white}
      icon={<Icons.AccountWarning />}
      body={
        <View style={styles.body}>
          <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.texts}>
            {title ? (
              <Text h4 medium color={Colors.black} style={commonStyles.centred}>
                {title}
              </Text>
            ) : null}
            {description ? (
              <Text h6 color={Colors.black} style={commonStyles.centred}>
                {description}
              </Text>
            ) : null}
          </ScrollView>
          <ProfileButton look="framed" title={translate('back')} onPress={onBackPress} />
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  body: { flexShrink: 1, paddingBottom: 12 },
  texts: { padding: 16, gap: 8 },
});
