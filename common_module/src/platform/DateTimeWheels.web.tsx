/*
 * Lets the customer pick a day, a time or both in the browser, holding no state: each change goes
 * out through `onChange` and comes back as `value`. The calendar's choice is kept within the
 * bounds at once, while the time field's is passed on unlimited.
 */
import { Calendar } from '@common/ui/Calendar';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import dayjs from 'dayjs';
import { View } from 'react-native';
import { type DateTimeWheelsProps, withinBounds } from './dateTime';

/** A calendar and a time field play the phones' pickers. */
export const DateTimeWheels = ({
  mode,
  value,
  onChange,
  locale,
  ...bounds
}: DateTimeWheelsProps) => (
  <View style={{ padding: 16, gap: 12 }}>
    {mode !== 'time' && (
      <Calendar
        {...bounds}
        locale={locale}
        value={value}
        onChange={(time) => onChange(withinBounds(time, bounds))}
      />
    )}
    {mode !== 'date' && (
      <input
        aria-label="time"
        data-testid="picker_time"
        type="time"
        value={dayjs(value).format('HH:mm')}
        onChange={({ target }) => {
          // `07:15` gives 7 and 15.
          const [hour, minute] = target.value.split(':').map(Number);
          // A cleared field gives a single part and so no minute; the change is dropped and the
          // last time stays.
          if (minute === undefined) return;
          // Starts from `value` so that the chosen day survives a change of time.
          onChange(
            dayjs(value)
              .hour(hour ?? 0)
              .minute(minute)
              .second(0)
              .toDate(),
          );
        }}
        style={{
          alignSelf: 'center',
          padding: 12,
          border: `1px solid ${Colors.grayBorder}`,
          borderRadius: 4,
          font: `20px ${FONTS.REGULAR}`,
        }}
      />
    )}
  </View>
);
