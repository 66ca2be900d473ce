/**
 * Types shared by the date and time pickers, and the rule that keeps a time within optional
 * bounds.
 */
export type DateTimeMode = 'date' | 'time' | 'datetime';

export type DateTimeBounds = { minimumDate?: Date; maximumDate?: Date };

/**
 * Both bounds are allowed values themselves, and a missing one sets no limit. With a minimum of
 * 10:00, 9:30 becomes 10:00. The minimum is checked first, so it wins if the two cross.
 */
export const withinBounds = (time: Date, { minimumDate, maximumDate }: DateTimeBounds) => {
  if (minimumDate && time < minimumDate) return minimumDate;
  if (maximumDate && time > maximumDate) return maximumDate;
  return time;
};

export type DateTimeWheelsProps = DateTimeBounds & {
  mode: DateTimeMode;
  value: Date;
  onChange: (time: Date) => void;
  locale?: string;
};

type DateTimeEvent = {
  /** "set" when the customer confirmed. */
  type: 'set' | 'dismissed';
  nativeEvent: { timestamp?: number };
};

export type DateTimeDialogProps = DateTimeBounds & {
  mode: DateTimeMode;
  value: Date;
  onChange: (event: DateTimeEvent) => void;
  display?: 'calendar' | 'clock' | 'default' | 'spinner';
  positiveButtonLabel?: string;
  negativeButtonLabel?: string;
  /** Android's dialog speaks the device's language. */
  locale?: string;
};
