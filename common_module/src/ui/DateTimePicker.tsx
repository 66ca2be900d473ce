import { DateTimeDialog } from '@common/platform/DateTimeDialog';
import type { DateTimeDialogProps } from '@common/platform/dateTime';
import { now } from '@common/utils/now';

export type DateTimePickerProps = Omit<DateTimeDialogProps, 'mode' | 'value'> & {
  mode?: DateTimeDialogProps['mode'];
  value?: Date;
};

/** The picker dialog of Android. Its owner takes it away when it hears `onChange`. */
export const DateTimePicker = ({ mode = 'date', value, ...rest }: DateTimePickerProps) => (
  <DateTimeDialog {...rest} mode={mode} value={value ?? new Date(now())} />
);
