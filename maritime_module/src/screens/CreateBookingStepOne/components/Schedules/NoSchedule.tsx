/*
 * Tells the customer that there are no upcoming sailings, after a short wait in which it renders
 * nothing.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { translate } from '@maritime/translate';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { card } from '../card';

/** A new route has no sailings either, for the moment before they are asked for. */
const DELAY = 100;

export const NoSchedule = () => {
  const [isShown, setShown] = useState(false);
  // The wait begins on mounting and runs once. If the component is taken away within 100
  // milliseconds, the cleanup stops the timer and the message does not flash up; to wait again it
  // has to be mounted anew.
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), DELAY);
    return () => clearTimeout(timer);
  }, []);
  if (!isShown) return null;

  return (
    <View style={card.below} accessibilityRole="alert">
      <View style={styles.box}>
        <Icons.ScheduleErrorIcon />
        <Text size={15} style={styles.text}>
          {translate('noUpcomingSchedule')}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: 10,
    margin: 10,
    padding: 16,
    borderRadius: 6,
    backgroundColor: Colors.lightTomato,
  },
  text: { textAlign: 'center' },
});
