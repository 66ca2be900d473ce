/*
 * Lets the user edit the note of one location and hands the trimmed text to the parent. The text,
 * the visibility and the lock warning are local state. Android's back button, the accessibility
 * escape and Dismiss fade the window out and call `onClose` afterwards, while a successful save
 * and a tap on the backdrop call it at once. If the note is locked, pressing Save replaces the
 * button with a warning and an offer to send the text in the chat.
 */
import { Icons } from '@common/icons/Icons';
import { NativeModal } from '@common/platform/NativeModal';
import { isIOS } from '@common/platform/os';
import { ModalAboveKeyboard } from '@common/ui/KeyboardAwareScrollView';
import { LONGEST_NOTE, NoteBox } from '@common/ui/NoteBox';
import { Text } from '@common/ui/Text';
import { useFirstPress } from '@common/utils/useFirstPress';
import { translate } from '@maritime/translate';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { MaritimeColors } from '../colors';
import { ErrorIcon } from '../icons/controls';
import { MainBtn } from '../MainBtn';
import { NextStepButton } from '../NextStepButton';

/**
 * `onClose` waits this long, since a parent that removes the component on that call would cut the
 * fade short.
 */
const FADING_MS = 300;
const QUIET_MS = 500;

const DriverIsNear = ({ onDismiss, onSend }: { onDismiss: () => void; onSend: () => void }) => {
  // Keeps a quick second tap from sending the same text twice. Sending does not close the window,
  // so the button stays within reach.
  const press = useFirstPress(QUIET_MS);
  return (
    <>
      <View accessibilityLiveRegion="polite" style={styles.warning}>
        <ErrorIcon />
        <Text size={14} color={MaritimeColors.tomato} style={styles.fill}>
          {translate('driverReachLocation')}
        </Text>
      </View>
      <View style={styles.buttons}>
        <MainBtn title={translate('dismiss')} onPress={onDismiss} />
        <NextStepButton
          title={translate('sendInChat')}
          onPressNextStep={() => press(onSend)}
          containerStyle={styles.send}
        />
      </View>
    </>
  );
};

type EdittingNoteModalProps = {
  type: 'Pickup' | 'Des';
  /**
   * Null and undefined both open an empty box.
   */
  note?: string | null;
  placeholder?: string;
  address?: string | null;
  /** When it is too late for a note, Save offers the driver's chat instead. */
  editable?: boolean;
  onSave: (text: string) => void;
  /**
   * Without this handler the send button does nothing.
   */
  onSendInChat?: (text: string) => void;
  onClose: () => void;
};

/** The note on a location, in a window of its own. Open for as long as it is drawn. */
export const EdittingNoteModal = ({
  type,
  note,
  placeholder,
  address,
  editable = true,
  onSave,
  onSendInChat,
  onClose,
}: EdittingNoteModalProps) => {
  const [isVisible, setVisible] = useState(true);
  // The prop only seeds the box on mount. A later change of `note` does not overwrite what is
  // being typed.
  const [text, setText] = useState(note ?? '');
  // Set by pressing Save on a locked note. The warning also requires `!editable`, so Save returns
  // if the note becomes editable again.
  const [isLockShown, setLockShown] = useState(false);

  // Calls the `onClose` of the latest render without being a dependency, so a parent that passes a
  // new function each time does not restart the timer.
  const hasFaded = useEffectEvent(onClose);
  useEffect(() => {
    if (isVisible) return;
    const timer = setTimeout(() => hasFaded(), FADING_MS);
    // If the parent removes the window during the fade, `onClose` is not called any more.
    return () => clearTimeout(timer);
  }, [isVisible]);

  const fadeOut = () => setVisible(false);
  const save = () => {
    // The typed text is kept, as it is what the chat will be offered.
    if (!editable) return setLockShown(true);
    // Saving comes before closing, so the parent has the text by the time it removes the window. A
    // cleared box is saved as an empty string.
    onSave(text.trim());
    onClose();
  };

  // The remaining count below uses the untrimmed text, spaces included, and stops at 0 for a note
  // that is already longer than `LONGEST_NOTE`.
  return (
    <NativeModal transparent visible={isVisible} animationType="fade" onRequestClose={fadeOut}>
      <ModalAboveKeyboard
        behavior="padding"
        keyboardVerticalOffset={isIOS ? 50 : 0}
        style={styles.middle}
      >
        <Pressable
          accessible={false}
          onPress={() => onClose()}
          style={styles.backdrop}
          testID="note_backdrop"
        />
        <View accessibilityViewIsModal onAccessibilityEscape={fadeOut} style={styles.card}>
          <View style={[styles.strip, styles.header]}>
            {type === 'Pickup' ? (
              <Icons.FromIcon content={translate('FR')} />
            ) : (
              <Icons.ToIcon content={translate('TO')} />
            )}
            <Text size={15} numberOfLines={2} style={styles.fill}>
              {address}
            </Text>
          </View>
          <NoteBox
            text={text}
            placeholder={placeholder}
            onChange={setText}
            color={MaritimeColors.greyishBrown}
            placeholderColor={MaritimeColors.warmGrey}
            testID="edt_note"
          />
          <Text size={13} color={MaritimeColors.warmGreyTwo} style={styles.strip}>
            {translate('characterRemaining', { count: Math.max(LONGEST_NOTE - text.length, 0) })}
          </Text>
          <View style={styles.foot}>
            {isLockShown && !editable ? (
              <DriverIsNear onDismiss={fadeOut} onSend={() => onSendInChat?.(text.trim())} />
            ) : (
              <NextStepButton
                title={translate('save')}
                onPressNextStep={save}
                testID="btn_save_note"
              />
            )}
          </View>
        </View>
      </ModalAboveKeyboard>
    </NativeModal>
  );
};

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.9)' },
  middle: { flex: 1, justifyContent: 'center' },
  card: {
    marginHorizontal: 15,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: MaritimeColors.white,
  },
  strip: { paddingVertical: 8, paddingHorizontal: 15, backgroundColor: MaritimeColors.whiteSix },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  foot: { gap: 15, padding: 15 },
  warning: { flexDirection: 'row', gap: 8 },
  buttons: { flexDirection: 'row' },
  send: { flex: 1.4 },
  fill: { flex: 1 },
});
