/*
 * Lets the customer turn date or time wheels and then confirm or cancel, either in a window that
 * rises from the bottom or in place. The wheels change only a local draft, which reaches the
 * caller through `onOk` when the confirm button is pressed. Each way out first calls its own
 * callback and then `toggleModal(false)`; the caller owns the open state.
 */
import { DateTimeWheels } from '@common/platform/DateTimeWheels';
import { type DateTimeBounds, type DateTimeMode, withinBounds } from '@common/platform/dateTime';
import { now } from '@common/utils/now';
import { type ReactNode, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from './colors';
import { Modal } from './Modal';
import { Text } from './Text';

export type CustomIOSDatePickerProps = DateTimeBounds & {
  mode?: DateTimeMode;
  value?: Date;
  isOpenningModal?: boolean;
  /** Called with false once the customer has confirmed or cancelled. */
  toggleModal?: (isOpen: boolean) => void;
  onOk?: (time: Date) => void;
  onCancel?: () => void;
  /** Drawn in place, without a window. */
  isView?: boolean;
  topViewIOS?: ReactNode;
  locale?: string;
  okLabel?: string;
  cancelLabel?: string;
};

/**
 * Holds the draft and the two buttons, and is the same with or without a window.
 */
const Panel = ({
  mode = 'date',
  value,
  toggleModal,
  onOk,
  onCancel,
  topViewIOS,
  locale,
  okLabel = 'Done',
  cancelLabel = 'Cancel',
  minimumDate,
  maximumDate,
}: CustomIOSDatePickerProps) => {
  const bounds = { minimumDate, maximumDate };
  // The initialiser runs once per mount, so a `value` that changes later doesn't move the wheels.
  // Without a value the draft starts from the current time, and either start is fitted to the
  // bounds.
  const [time, setTime] = useState(() => withinBounds(value ?? new Date(now()), bounds));
  const { bottom } = useSafeAreaInsets();

  const button = (label: string, testID: string, onPress: () => void) => (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => {
        // The result is reported before the request to close, so the caller has the chosen time
        // when it hears `false`.
        onPress();
        toggleModal?.(false);
      }}
      style={styles.button}
      testID={testID}
    >
      <Text h5 medium color={Colors.greenSecondary}>
        {label}
      </Text>
    </TouchableOpacity>
  );

  return (
    <View style={[styles.panel, { paddingBottom: bottom }]}>
      {topViewIOS}
      <View style={styles.bar}>
        {button(cancelLabel, 'picker_cancel', () => onCancel?.())}
        {button(okLabel, 'picker_ok', () => onOk?.(time))}
      </View>
      <DateTimeWheels {...bounds} mode={mode} value={time} onChange={setTime} locale={locale} />
    </View>
  );
};

export const CustomIOSDatePicker = (props: CustomIOSDatePickerProps) => {
  // In place there is no backdrop, and `isOpenningModal` has no effect: the caller shows or hides
  // the panel by mounting it.
  if (props.isView) return <Panel {...props} />;
  // Serves the backdrop and the back button, with the same two calls in the same order as the
  // cancel button.
  const cancel = () => {
    props.onCancel?.();
    props.toggleModal?.(false);
  };
  return (
    <Modal
      isVisible={props.isOpenningModal}
      backdropOpacity={0.5}
      onBackdropPress={cancel}
      onBackButtonPress={cancel}
      style={styles.window}
    >
      <Panel {...props} />
    </Modal>
  );
};

const styles = StyleSheet.create({
  window: { margin: 0, justifyContent: 'flex-end' },
  panel: {
    backgroundColor: Colors.white,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
  },
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
  button: { minHeight: 48, paddingHorizontal: 20, justifyContent: 'center' },
});
