/*
 * Shows the running search above the booking lists and leads to the search screen, to clearing the
 * text and to the pickup date layer. It reads the filter and the hide flags from the store and
 * keeps no state of its own. Text and dates are shown apart: the text in the field with its clear
 * button, the dates as a highlight on the calendar button.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { openLayer } from '@general/core/appSlice';
import { LAYER_NAME } from '@general/core/layers';
import { useGeneralNavigation } from '@general/core/navigation';
import { myBookingsTranslate } from '@general/translate';
import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BOOKING_KEY, SCOPE } from '../constants';
import { HEADER_EXPANDED_HEIGHT } from '../lists/sizes';
import { getScopeFromTabIndex } from '../rules/predicates';
import { kindOf } from '../state/api';
import { useMyBookings } from '../state/selectors';
import { clearKeyFilter } from '../state/slice';
import type { MyBookingsFilter } from '../types';
import { useFilter } from './useFilter';

/**
 * Turns the filter into the words for the field. A text search gives its key as typed, a missing
 * filter gives undefined, and a booking type gives its translated label, because its key is an
 * identifier and not meant for display.
 */
const textOf = (filter?: MyBookingsFilter) => {
  const kind = kindOf(filter);
  if (!kind) return filter?.key;
  // ALL gives an empty text, so the bar looks the same as without a search and offers nothing to
  // clear.
  return kind === BOOKING_KEY.ALL ? '' : myBookingsTranslate(`bookingTypeLabel.${kind}`);
};

export const SearchBar = ({ activeIndex }: { activeIndex: number }) => {
  const dispatch = useAppDispatch();
  const { navigate } = useGeneralNavigation();
  const { filter } = useFilter();
  const scope = getScopeFromTabIndex(activeIndex);
  // The upcoming scope has a second, inbound list, so there the bar hides only when both lists ask
  // for it. With the upcoming flag set and the inbound flag unset it stays visible; in another
  // scope the list's own flag is enough.
  const isHidden = useMyBookings(
    ({ bookings }) =>
      bookings[scope].isHideSearchBar &&
      (scope !== SCOPE.UP_COMING || bookings.upcoming_inbound.isHideSearchBar),
  );
  // This return must stay below the hooks, as React needs the same hooks in the same order on each
  // render.
  if (isHidden) return null;

  // Undefined and an empty string count alike below: both bring the grey italic placeholder and
  // leave out the clear button.
  const text = textOf(filter);
  // Dates never fill the field. With a range but no key, the placeholder stays and only the
  // calendar button changes its look.
  const hasDates = Boolean(filter?.dateRange);
  return (
    <View style={styles.strip} testID="search_strip">
      <View style={[styles.box, styles.field]}>
        <Pressable
          accessibilityRole="button"
          onPress={() => navigate('SearchBookingsScreen')}
          style={styles.opener}
          testID="btn_open_search"
        >
          <Icons.Search fill={Colors.gray1} />
          <Text
            size={16}
            italic={!text}
            numberOfLines={1}
            color={text ? Colors.lightBlack : Colors.warmGrey}
            style={styles.text}
          >
            {text || myBookingsTranslate('search')}
          </Text>
        </Pressable>
        {text ? (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={spoken('clear')}
            hitSlop={10}
            onPress={() => dispatch(clearKeyFilter())}
            style={styles.clear}
            testID="btn_clear_search"
          >
            <Icons.X />
          </TouchableOpacity>
        ) : null}
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={myBookingsTranslate('filterByPickupDate')}
        accessibilityState={{ selected: hasDates }}
        onPress={() =>
          dispatch(
            openLayer({
              name: LAYER_NAME.FILTER_PICKUP_DATE,
              modalProps: { backDropColor: 'rgba(0,0,0, 0.8)' },
            }),
          )
        }
        style={[styles.box, styles.calendar, hasDates && styles.active]}
        testID="btn_pickup_date"
      >
        <Icons.CalendarTodayIcon color={hasDates ? Colors.greenSecondary : undefined} />
      </TouchableOpacity>
    </View>
  );
};

/**
 * Used for the height of both boxes and for the calendar's width, which keeps that button square.
 */
const BOX = 44;

const styles = StyleSheet.create({
  strip: {
    height: HEADER_EXPANDED_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 10,
    backgroundColor: Colors.whiteSix,
  },
  box: {
    height: BOX,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  field: { flex: 1, flexDirection: 'row' },
  opener: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12 },
  text: { flex: 1 },
  clear: { justifyContent: 'center', paddingHorizontal: 12 },
  calendar: { width: BOX, alignItems: 'center', justifyContent: 'center' },
  active: { borderColor: Colors.grassFive, backgroundColor: Colors.calendarActiveBackground },
});
