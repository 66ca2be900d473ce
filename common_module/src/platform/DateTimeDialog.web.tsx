/*
 * Shows the date and time picker in a modal and reports the outcome in the events that the Android
 * dialog also sends. Changes in the wheels stay in local state until the customer confirms; only
 * then, or on dismissal, does `onChange` run. The caller closes the dialog by no longer drawing
 * it.
 */
import { Button } from '@common/ui/Button';
import { Modal } from '@common/ui/Modal';
import { useState } from 'react';
import { View } from 'react-native';
import { DateTimeWheels } from './DateTimeWheels';
import { type DateTimeDialogProps, withinBounds } from './dateTime';

export const DateTimeDialog = ({
  mode,
  value,
  onChange,
  positiveButtonLabel = 'OK',
  negativeButtonLabel = 'Cancel',
  ...rest
}: DateTimeDialogProps) => {
  // `value` is only the starting point: a new one passed while the dialog is open doesn't replace
  // the customer's choice.
  const [time, setTime] = useState(value);
  const dismiss = () => onChange({ type: 'dismissed', nativeEvent: {} });
  const confirm = () => {
    // The time field knows no bounds, so a day and time are limited here: with a minimum of 09:00
    // that day, 07:15 becomes 09:00. A time alone is reported as picked, and a picked day was
    // already limited by the wheels.
    const chosen = mode === 'datetime' ? withinBounds(time, rest) : time;
    onChange({ type: 'set', nativeEvent: { timestamp: chosen.getTime() } });
  };
  return (
    <Modal
      isVisible
      animationIn="fadeIn"
      backdropOpacity={0.5}
      onBackdropPress={dismiss}
      onBackButtonPress={dismiss}
      testID="date_time_dialog"
    >
      <View style={{ backgroundColor: 'white', borderRadius: 16, paddingBottom: 8 }}>
        <DateTimeWheels
          mode={mode}
          value={time}
          onChange={setTime}
          locale={rest.locale}
          minimumDate={rest.minimumDate}
          maximumDate={rest.maximumDate}
        />
        <View style={{ flexDirection: 'row', justifyContent: 'flex-end' }}>
          <Button
            type="clear"
            title={negativeButtonLabel}
            onPress={dismiss}
            testID="picker_cancel"
          />
          <Button type="clear" title={positiveButtonLabel} onPress={confirm} testID="picker_ok" />
        </View>
      </View>
    </Modal>
  );
};
