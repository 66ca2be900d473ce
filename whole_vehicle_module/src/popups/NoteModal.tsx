/*
 * Edits the note for one stop in a native modal and hands the trimmed text to the opener. Save
 * passes a reply function along: the opener answers false to close the window, or true to keep it
 * open and swap Save for a warning that offers the chat. Back, the escape gesture and Dismiss
 * first hide the window and report onClose after the fade, while a tap on the backdrop and a false
 * reply call onClose directly. The component holds the typed text itself, so the text lasts as
 * long as it stays mounted.
 */
import { Icons } from '@common/icons/Icons';
import { NativeModal } from '@common/platform/NativeModal';
import { isIOS } from '@common/platform/os';
import { Colors } from '@common/ui/colors';
import { LONGEST_NOTE, NoteBox } from '@common/ui/NoteBox';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { useFirstPress } from '@common/utils/useFirstPress';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { getLocationSize } from '@vehicle/features/createBooking/state/selectors';
import { useAddressName } from '@vehicle/features/createBooking/stops/stopReaders';
import { translate } from '@vehicle/translate';
import { AddressAndIcon } from '@vehicle/ui/AddressAndIcon';
import { Button } from '@vehicle/ui/Button';
import { styles as buttons } from '@vehicle/ui/dialogs/styles';
import { CLOSING_MS } from '@vehicle/ui/dialogs/useCloseFirst';
import { getStopLabel } from '@vehicle/ui/stopBadge';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';

/**
 * Length from which the remaining characters are shown; a counter on short notes would be noise.
 */
const COUNTED_FROM = 230;
/**
 * A second tap on the same button within this time doesn't save or send again.
 */
const QUIET_MS = 500;

export type NoteModalProps = LayerProps<LAYER_NAME.LOCATION_NOTE> & {
  /** Another screen lies over the one that asked: the note is kept, but its window must not show. */
  isCovered?: boolean;
};

/**
 * An existing booking brings its own label; otherwise the label is worked out from the position
 * and the number of stops. The colours follow iconLabel in both cases, and anything but 'FR' is
 * drawn as a drop-off.
 */
const Stop = ({
  position = 0,
  iconLabel,
  fromDetail,
}: Pick<NoteModalProps, 'position' | 'iconLabel' | 'fromDetail'>) => {
  const address = useAddressName(position, fromDetail);
  const stopCount = useVehicleSelector(getLocationSize);
  const isPickup = iconLabel === 'FR';
  return (
    <AddressAndIcon
      address={address}
      showTwoLine
      iconLabel={fromDetail ? iconLabel : getStopLabel(position, stopCount)}
      iconBgColor={isPickup ? Colors.aquaBlue : Colors.yellowChat}
      labelColor={isPickup ? Colors.white : Colors.lightBlack}
      containerStyle={styles.stop}
    />
  );
};

/**
 * Takes the place of Save after a reply of true. The live region makes Android's screen reader
 * announce the warning, which appears without a change of focus.
 */
const DriverIsNear = ({ onDismiss, onSend }: { onDismiss: () => void; onSend: () => void }) => (
  <View style={styles.foot}>
    <View accessibilityLiveRegion="polite" style={styles.warning}>
      <Icons.ErrorIcon />
      <NormalText size={16} color={Colors.redSecondary} style={styles.shrink}>
        {translate('driverIsAboutToReachTheLocationContactThemInstead')}
      </NormalText>
    </View>
    <View style={styles.row}>
      <Button
        title={translate('dismiss')}
        onPress={onDismiss}
        containerStyle={buttons.grayBorderBtn}
        textStyle={styles.small}
      />
      <Button
        title={translate('sendInChat')}
        onPress={onSend}
        containerStyle={buttons.secondGrassBtn}
        textStyle={[styles.small, buttons.textWhiteColor]}
      />
    </View>
  </View>
);

/** The driver's instructions for one stop, in a window of their own. */
export const NoteModal = ({
  onClose,
  note,
  placeholder,
  onSave,
  onSendInChat,
  allowCloseByPressBack = true,
  isCovered = false,
  ...stop
}: NoteModalProps) => {
  // Kept apart from the popup's slot in the store, so that the window can fade out before its
  // owner removes it.
  const [isShown, setShown] = useState(true);
  // The note is just the starting value: a later change of the prop doesn't overwrite what was
  // typed.
  const [text, setText] = useState(note);
  const [isDriverNear, setDriverNear] = useState(false);
  // Two guards, so that a press on Save doesn't silence Send in Chat, which may appear right after
  // it.
  const pressSave = useFirstPress(QUIET_MS);
  const pressSend = useFirstPress(QUIET_MS);

  // Once the window has gone, a late answer or timer would close the popup that followed it.
  const isThere = useRef(true);
  useEffect(() => {
    // Set again because React may run cleanup and effect once more on the same component, as
    // Strict Mode does; the ref would otherwise stay false and replies would be ignored.
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  // Reads the latest onClose without being a dependency. A new function on each render would
  // otherwise restart the timer and delay the close.
  const hasFaded = useEffectEvent(onClose);
  useEffect(() => {
    if (isShown) return;
    const timer = setTimeout(() => hasFaded(), CLOSING_MS);
    return () => clearTimeout(timer);
  }, [isShown]);

  // Hides the window and no more; the effect above calls onClose after CLOSING_MS.
  const onCloseModal = () => setShown(false);
  // A changed text is a new note, so both guards are cancelled with it.
  const change = (typed: string) => {
    setText(typed);
    pressSave.cancel();
    pressSend.cancel();
  };
  // The opener calls this when it knows where the driver is, perhaps long after the press. Until
  // then the window stays open with Save in place.
  const reply = (isNear: boolean) => {
    if (!isThere.current) return;
    if (!isNear) return onClose();
    // The warning and its buttons reach lower than Save did.
    Keyboard.dismiss();
    setDriverNear(true);
  };

  // The backdrop is a sibling behind the card, so a press on the card doesn't reach it. The
  // counter stops at 0, since a note handed in may already be longer than the limit.
  return (
    <NativeModal
      transparent
      visible={isShown && !isCovered}
      animationType="fade"
      onRequestClose={onCloseModal}
    >
      <Pressable
        accessible={false}
        onPress={allowCloseByPressBack ? onClose : undefined}
        style={styles.backdrop}
        testID="note_backdrop"
      />
      <KeyboardAvoidingView
        enabled={isIOS}
        behavior="padding"
        keyboardVerticalOffset={50}
        style={isIOS ? styles.middle : styles.high}
      >
        <View accessibilityViewIsModal onAccessibilityEscape={onCloseModal} style={styles.card}>
          <Stop {...stop} />
          <NoteBox text={text} placeholder={placeholder} onChange={change} testID="edit_text" />
          {text.length >= COUNTED_FROM && (
            <NormalText size={13} color={Colors.dimGray} style={styles.counter}>
              {translate('characterRemaining', { count: Math.max(LONGEST_NOTE - text.length, 0) })}
            </NormalText>
          )}
          {isDriverNear ? (
            <DriverIsNear
              onDismiss={onCloseModal}
              onSend={() => pressSend(() => onSendInChat?.(text.trim()))}
            />
          ) : (
            <Button
              title={translate('save')}
              onPress={() => pressSave(() => onSave(text.trim(), reply))}
              containerStyle={[styles.foot, styles.save]}
              textStyle={buttons.textWhiteColor}
              testID="btn_save"
            />
          )}
        </View>
      </KeyboardAvoidingView>
    </NativeModal>
  );
};

/**
 * box-none lets touches around the card through to the backdrop; without it the keyboard view,
 * which fills the window, would swallow them.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.8)' },
  middle: { flex: 1, justifyContent: 'center', pointerEvents: 'box-none' },
  // Nothing lifts the card on Android: it stands where the keyboard won't come.
  high: { flex: 1, paddingTop: SCREEN_HEIGHT * 0.05, pointerEvents: 'box-none' },
  card: {
    marginHorizontal: 15,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
  stop: { paddingVertical: 12, paddingHorizontal: 15, backgroundColor: Colors.greyThree },
  counter: { paddingVertical: 6, paddingHorizontal: 15, backgroundColor: Colors.greyThree },
  foot: { margin: 15, marginTop: 10 },
  save: { backgroundColor: Colors.grassThree },
  warning: { flexDirection: 'row', gap: 10, marginBottom: 15 },
  row: { flexDirection: 'row' },
  shrink: { flexShrink: 1 },
  small: { fontSize: 16 },
});
