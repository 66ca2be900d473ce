/*
 * Puts the title bar above two views of the same sailings, one by date and one by vessel. Both get
 * the same data, chosen positions and lock, and both report a position to one handler, which
 * stores the whole window around it. The new choice comes back to them from the store, so neither
 * list has to know of the other.
 */
import { useAppDispatch } from '@common/state/store';
import { Text } from '@common/ui/Text';
import { MOENGAGE_EVT, type MoengageEvent } from '@maritime/core/analytics';
import { LAYER_NAME } from '@maritime/core/layers';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { openLayer } from '@maritime/state/app/appSlice';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import { setActiveSchedulesIndexes } from '@maritime/state/createBooking/createBookingSlice';
import { useActiveScheduleIndexes, useShipSchedules } from '@maritime/state/createBooking/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet, View } from 'react-native';
import { EXTRA_PADDING_SCHEDULE_VIEW } from '../../useCollapse';
import { InfoButton } from '../InfoButton';
import { Dates } from './Dates';
import { windowAt } from './rules';
import { Vessels } from './Vessels';

/** The customer chooses a window of sailings: the cargo goes on the first that can take it. */
export const Schedules = () => {
  const dispatch = useAppDispatch();
  const { data, activatedAmount, vesselScheduleGroups } = useShipSchedules();
  const activeIndexes = useActiveScheduleIndexes();
  const editable = useEditFields().schedule;
  // Shared by both lists, so that they cannot differ in what is chosen or whether it may be
  // changed.
  const list = { data, activeIndexes, editable };

  // The position touched need not become the first of the window. With groups of three that begin
  // at 0, 1, 2 and 3, position 5 gives 3, 4 and 5, because no later group begins. The event
  // differs by list, so tracking can tell a choice by date from one by vessel.
  const onSetActiveItems = (position: number, event: MoengageEvent) => {
    dispatch(setActiveSchedulesIndexes(windowAt(position, vesselScheduleGroups)));
    MaritimeHostBridge.trackMoengageEvent(event);
  };
  const explain = () =>
    dispatch(openLayer({ name: LAYER_NAME.SCHEDULE_EXPLANATION, modalProps: {} }));

  return (
    <>
      <View style={styles.bar}>
        <Text medium size={14} accessibilityRole="header" maxFontSizeMultiplier={1.3}>
          {translate('schedule')}
        </Text>
        <InfoButton about={translate('schedule')} onPress={explain} />
      </View>
      <View style={styles.body}>
        <Text size={12} color={MaritimeColors.greyishBrownThree} style={styles.hint}>
          {translate(data.length > activatedAmount ? 'scrollToSelect' : 'theAvailableSchedule')}
        </Text>
        <Dates
          {...list}
          onSelectActiveIndex={(position) =>
            onSetActiveItems(position, MOENGAGE_EVT.SELECT_SCHEDULE_DATE)
          }
        />
        <Vessels
          {...list}
          onSelectActiveIndex={(position) =>
            onSetActiveItems(position, MOENGAGE_EVT.SELECT_VESSEL_SCHEDULE)
          }
        />
      </View>
    </>
  );
};

/**
 * The bar takes its height from the constant that useCollapse leaves standing, 30 points: another
 * height here would cut the title or let some of the body show when the area is collapsed.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: EXTRA_PADDING_SCHEDULE_VIEW,
    paddingHorizontal: 10,
    backgroundColor: MaritimeColors.whiteSix,
  },
  body: { gap: 6, paddingTop: 6, paddingBottom: 8 },
  hint: { paddingHorizontal: 10 },
});
