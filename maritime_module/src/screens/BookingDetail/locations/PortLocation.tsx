/*
 * Renders the depot card that replaces the pickup door for port-to-door bookings: address,
 * contact, opening hours, breaks, closing time and instructions. The working-hours row measures
 * its label, and that width is passed on to the break-time row so that their values line up. The
 * opening hours show today's line and unfold to the whole week. The depot may be missing, in which
 * case the rows fall back to empty or "not available" texts.
 */
import { recordsIn } from '@common/api/replies';
import { onClockAt } from '@common/booking/placeClock';
import { Colors } from '@common/ui/colors';
import { keepDateWhole } from '@common/ui/largeText';
import { NormalText } from '@common/ui/Text';
import { now } from '@common/utils/now';
import { FORMAT_TYPE, formatDate, readDate, translateWeekdayShortV2 } from '@maritime/core/dates';
import type { LclDepot, VesselScheduleInfo } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { AddressField } from '@maritime/ui/booking/AddressField';
import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BreakTime } from './BreakTime';
import { DepotInstruction } from './DepotInstruction';
import { DepotRow } from './DepotRow';
import { CompletedMark, type Completion, LocationCard } from './parts';
import { UserInfo } from './UserInfo';

type WorkTime = NonNullable<LclDepot['workTimes']>[number];

/**
 * At the usual text size; it is multiplied by the font scale below, so 1.5 gives 54.
 */
const WEEKDAY_WIDTH = 36;

/**
 * "08:00" and "17:00" give "08:00 - 17:00". A day that is not listed and a day without an opening
 * time read the same, while a missing closing time leaves the end blank.
 */
const hoursOf = (time?: WorkTime) =>
  time?.from ? `${time.from} - ${time.to ?? ''}` : translate('notAvailable');

const OpeningHours = ({ depot }: { depot?: LclDepot | null }) => {
  const place = { latitude: depot?.cyLat, longitude: depot?.cyLong };
  // The weekday on the depot's clock, which can be a day ahead of the phone's. It is kept in
  // English because it is compared with the `day` of the records; translation happens only on
  // display. It is read once, when the component mounts.
  const [today] = useState(() => onClockAt(place, now()).locale('en').format('ddd'));
  // A day may have two records. The unfolded week lists both, while the folded line takes the
  // first that matches.
  const [week] = useState(() => recordsIn(depot?.workTimes));
  const [isUnfolded, setUnfolded] = useState(false);
  const weekday = { minWidth: WEEKDAY_WIDTH * useWindowDimensions().fontScale };
  const toggle = () => {
    // Has to come before the state change, as it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setUnfolded(!isUnfolded);
  };

  return (
    <Pressable
      accessibilityRole="button"
      aria-expanded={isUnfolded}
      hitSlop={8}
      onPress={toggle}
      style={styles.week}
      testID="depot_hours"
    >
      {isUnfolded ? (
        week.map((time, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a day may open twice
          <View key={position} style={styles.day}>
            <NormalText size={14} medium={time.day === today} style={weekday}>
              {`${translateWeekdayShortV2(time.day)} `}
            </NormalText>
            <NormalText size={14} medium={time.day === today} style={styles.hours}>
              {hoursOf(time)}
            </NormalText>
          </View>
        ))
      ) : (
        <NormalText size={14} medium>
          {`${translateWeekdayShortV2(today)} ${hoursOf(week.find(({ day }) => day === today))}`}
          <NormalText size={14} color={Colors.mediumGreen}>{` ${translate('more')} `}</NormalText>
        </NormalText>
      )}
    </Pressable>
  );
};

type PortLocationProps = Completion & {
  depot?: LclDepot | null;
  addressType: 'Pickup';
  schedule?: VesselScheduleInfo;
};

/** The depot to which a port-to-door customer brings the goods. */
export const PortLocation = ({
  depot,
  addressType,
  schedule,
  isCompleted,
  completedAt,
}: PortLocationProps) => {
  // Starts at 0, which lets the break-time label take its own width until the first measurement.
  // Only a wider value replaces it: after 120, a report of 118 changes nothing, so repeated
  // layouts cannot make the column swing.
  const [labelWidth, setLabelWidth] = useState(0);
  const closing = formatDate(readDate(schedule?.closingDate), FORMAT_TYPE.HOUR_DATE_FORMAT);
  return (
    <LocationCard isCompleted={isCompleted} testID="depot_card">
      <AddressField
        primaryAddress={`${translate('depot')} ${depot?.cyName ?? ''}`}
        secondaryAddress={depot?.cyAddress}
        addressType={addressType}
        isCompleted={isCompleted}
      />
      <UserInfo name={depot?.picName} phone={depot?.picPhoneNumber} />
      <DepotRow
        label={translate('depotWorkingHours')}
        onLabelWidth={(width) => setLabelWidth((widest) => Math.max(widest, width))}
      >
        <OpeningHours depot={depot} />
      </DepotRow>
      <BreakTime labelWidth={labelWidth} />
      <DepotRow label={translate('containerClose')}>
        <NormalText size={14} medium>
          {keepDateWhole(closing)}
        </NormalText>
      </DepotRow>
      <DepotInstruction depot={depot} />
      {isCompleted && <CompletedMark completedAt={completedAt} />}
    </LocationCard>
  );
};

const styles = StyleSheet.create({
  // Without any hours there is still something to press, to fold it again.
  week: { gap: 4, minHeight: 16 },
  day: { flexDirection: 'row' },
  hours: { flexShrink: 1 },
});
