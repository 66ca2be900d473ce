/*
 * Shows the booking kinds as a radio group and hands the chosen kind up as a pending filter. The
 * choice is kept here, so it outlasts a change to another row: while unchecked the component
 * renders nothing but stays mounted.
 */
import { myBookingsTranslate } from '@general/translate';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BOOKING_KEY, SEARCH_OPTION } from '../constants';
import { kindOf } from '../state/api';
import { Choice } from '../ui/Choice';
import type { PendingFilter } from './options';
import { useFilter } from './useFilter';

type BookingTypeOptionsProps = { onInsert: (pending: PendingFilter) => void; checked: boolean };

export const BookingTypeOptions = ({ onInsert, checked }: BookingTypeOptionsProps) => {
  const { filter } = useFilter();
  const [selected, select] = useState(kindOf(filter) ?? BOOKING_KEY.ALL);
  const report = useEffectEvent(() =>
    onInsert({ option: SEARCH_OPTION.BOOKING_TYPE, key: selected }),
  );
  // Runs on becoming checked as well as on a change of kind, so the preselected kind reaches the
  // parent without a press.
  useEffect(() => {
    if (checked) report();
  }, [checked, selected]);

  if (!checked) return null;
  return (
    <View accessibilityRole="radiogroup">
      {Object.values(BOOKING_KEY).map((kind) => (
        <Choice
          key={kind}
          title={myBookingsTranslate(`bookingTypeLabel.${kind}`)}
          checked={kind === selected}
          onPress={() => select(kind)}
          style={styles.kind}
          testID={`bookingType-${kind}`}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ kind: { minHeight: 44, paddingLeft: 52 } });
