import DateTimePicker from '@react-native-community/datetimepicker';
import type { DateTimeWheelsProps } from './dateTime';

/** The wheels of iOS. */
export const DateTimeWheels = ({ onChange, ...props }: DateTimeWheelsProps) => (
  <DateTimePicker
    {...props}
    display="spinner"
    themeVariant="light"
    onValueChange={(_event, time) => onChange(time)}
  />
);
