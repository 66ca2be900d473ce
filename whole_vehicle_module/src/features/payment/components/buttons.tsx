/*
 * Offers two ways from the payment page to the booking: a plain button, and one for a paid payment
 * that also leaves by itself when its countdown ends. Both report the visit before they call
 * onLeave, each under its own name.
 */
import { Colors } from '@common/ui/colors';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { reportBookingDetails } from '../reports';

type Props = { onLeave: () => void };

export const BookingDetailButton = ({ onLeave }: Props) => (
  <Button
    title={translate('bookingDetails')}
    onPress={() => {
      reportBookingDetails('VA payment');
      onLeave();
    }}
    containerStyle={styles.link}
    textStyle={styles.linkText}
    testID="btn_booking_details"
  />
);

/**
 * Starts both the number shown and the effect's own count, which must agree.
 */
const FIRST_COUNT = 5;

const BookingDetailButtonFixedBottom = ({ onLeave }: Props) => {
  const [count, setCount] = useState(FIRST_COUNT);
  // Shared by the tap and the countdown, so analytics get the same report for both.
  const leave = () => {
    reportBookingDetails('VA paid success');
    onLeave();
  };

  // The effect below runs once, and would otherwise keep the onLeave of the first render.
  const runOut = useEffectEvent(leave);
  useEffect(() => {
    // Counted apart from the state, because the interval's closure would see count as 5 for ever.
    let left = FIRST_COUNT;
    const timer = setInterval(() => {
      left -= 1;
      // The ticks show 4, 3, 2, 1 and 0; the sixth makes left -1 and leaves, about six seconds
      // after mounting.
      if (left >= 0) return setCount(left);
      // Stops the timer before leaving, or each further tick would report and leave again.
      clearInterval(timer);
      runOut();
    }, 1000);
    // After a tap, unmounting stops the count, so it can't leave a second time.
    return () => clearInterval(timer);
  }, []);

  return (
    <Button
      title={`${translate('bookingDetails')} (${count})`}
      onPress={leave}
      containerStyle={styles.button}
      textStyle={styles.buttonText}
      testID="btn_booking_details"
    />
  );
};

/** Counts down, and then returns to the booking by itself. */
export const BottomButton = ({ onLeave }: Props) => (
  <View style={styles.bottom}>
    <BookingDetailButtonFixedBottom onLeave={onLeave} />
  </View>
);

const styles = StyleSheet.create({
  link: {
    paddingVertical: 16,
    borderRadius: 0,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
  linkText: { fontSize: 16, color: Colors.grassTwo },
  bottom: { paddingVertical: 12, paddingHorizontal: 16 },
  button: { minHeight: 48, backgroundColor: Colors.grassTwo },
  buttonText: { color: Colors.white },
});
