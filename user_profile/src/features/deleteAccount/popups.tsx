/*
 * Holds the two modals of account deletion: the password sheet at the bottom of the screen and the
 * closing notice in its middle. Neither decides when it is visible, and the sheet's text and error
 * also belong to the parent, to which it reports typing, closing and submitting. Its only own
 * knowledge is the loading flag and the safe area.
 */
import { Icons } from '@common/icons/Icons';
import { NativeModal } from '@common/platform/NativeModal';
import { ModalAboveKeyboard } from '@common/ui/KeyboardAwareScrollView';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { useLoading } from '@profile/state/hooks';
import { translate } from '@profile/translate';
import { PasswordInput } from '@profile/ui/PasswordInput';
import { Placeholder } from '@profile/ui/Placeholder';
import { ProfileButton } from '@profile/ui/ProfileButton';
import { Colors } from '@profile/ui/styles';
import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type PasswordInputPopupProps = {
  visible?: boolean;
  title: string;
  passwordValue: string;
  error?: string;
  onChangeText: (text: string) => void;
  /**
   * Serves the cross and the modal's own close request, such as Android's back button.
   */
  onClose: () => void;
  onSubmit: () => void;
};

export const PasswordInputPopup = ({
  visible = false,
  title,
  passwordValue,
  error,
  onChangeText,
  onClose,
  onSubmit,
}: PasswordInputPopupProps) => {
  // Focus is given from onShow: before the modal is on screen, the keyboard may not come up for
  // its field.
  const input = useRef<TextInputInstance>(null);
  // The loading cover is drawn inside the modal, because one on the screen would lie beneath it.
  // As the last child, it also lies above the card.
  const isLoading = useLoading();
  // The inset is added to the card's own padding, so the button clears the system's home bar: an
  // inset of 34 gives 46, and none leaves 12.
  const { bottom } = useSafeAreaInsets();

  return (
    <NativeModal
      transparent
      animationType="fade"
      visible={visible}
      onRequestClose={onClose}
      onShow={() => input.current?.focus()}
    >
      <ModalAboveKeyboard behavior="padding" style={[styles.backdrop, styles.atBottom]}>
        <View style={[styles.card, { paddingBottom: 12 + bottom }]} accessibilityViewIsModal>
          <View style={styles.header}>
            <Text h4 medium color={Colors.black} style={styles.title}>
              {title}
            </Text>
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={spoken('close')}
              hitSlop={12}
              onPress={onClose}
            >
              <Icons.TimesRounded />
            </TouchableOpacity>
          </View>
          <View style={styles.field}>
            <PasswordInput
              ref={input}
              hasErrorIcon
              disableAccessoryView
              placeholder="Password"
              autoComplete="current-password"
              value={passwordValue}
              error={error}
              inputErrorStyle={styles.refused}
              onChangeText={onChangeText}
            />
          </View>
          <ProfileButton
            look="red"
            title={translate('deleteAccount&Data')}
            disabled={!passwordValue}
            onPress={onSubmit}
          />
        </View>
      </ModalAboveKeyboard>
      {isLoading && <Placeholder />}
    </NativeModal>
  );
};

/**
 * It has no button and passes no close handler, so it stays until the parent sets visible to
 * false. The box is a single accessible element, read as one alert.
 */
export const AccountDeletedPopup = ({ visible = false }: { visible?: boolean }) => (
  <NativeModal transparent visible={visible}>
    <View style={[styles.backdrop, styles.inMiddle]}>
      <View style={styles.box} accessible accessibilityRole="alert">
        <Text h5 medium color={Colors.black}>
          {translate('accountDeleted')}
        </Text>
      </View>
    </View>
  </NativeModal>
);

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  atBottom: { justifyContent: 'flex-end' },
  inMiddle: { alignItems: 'center', justifyContent: 'center' },
  card: { borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: Colors.white },
  header: { flexDirection: 'row', alignItems: 'center', padding: 16, gap: 12 },
  title: { flex: 1 },
  field: { paddingHorizontal: 16, paddingBottom: 12 },
  refused: { backgroundColor: 'rgb(245, 218, 216)' },
  box: {
    paddingVertical: 24,
    paddingHorizontal: 32,
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
});
