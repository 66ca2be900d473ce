import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect } from 'react';
import { type DateTimeDialogProps, withinBounds } from './dateTime';

/** Android's own dialog, open for as long as this is drawn. */
export const DateTimeDialog = ({
  mode,
  value,
  onChange,
  display,
  positiveButtonLabel,
  negativeButtonLabel,
  minimumDate,
  maximumDate,
}: DateTimeDialogProps) => {
  useEffect(() => {
    const bounds = { minimumDate, maximumDate };
    const dismissed = () => onChange({ type: 'dismissed', nativeEvent: {} });
    const chosen = (time: Date) =>
      onChange({ type: 'set', nativeEvent: { timestamp: time.getTime() } });

    const ask = (part: 'date' | 'time', from: Date, next: (time: Date) => void) =>
      DateTimePickerAndroid.open({
        ...bounds,
        mode: part,
        value: from,
        display: mode === 'datetime' ? 'default' : display,
        is24Hour: true,
        positiveButton: { label: positiveButtonLabel },
        negativeButton: { label: negativeButtonLabel },
        onValueChange: (_event, time) => next(time),
        onDismiss: dismissed,
      });

    // Android asks for a day and for a time, never for both at once, and its clock knows no bounds.
    if (mode === 'datetime') {
      ask('date', value, (day) => ask('time', day, (time) => chosen(withinBounds(time, bounds))));
    } else {
      ask(mode, value, chosen);
    }
  }, []);

  return null;
};
