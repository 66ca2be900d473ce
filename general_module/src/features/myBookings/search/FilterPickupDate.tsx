/*
 * Offers the pickup date choices in a sheet: no limit, a new range from the host's picker, or the
 * range remembered in the store. Each choice closes the layer first and then acts on the filter. A
 * picked range is dispatched twice, once as the remembered option and once as part of the filter.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { closeLayer } from '@general/core/appSlice';
import { MOENGAGE_EVT, MOENGAGE_VALUE } from '@general/core/events';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { myBookingsTranslate } from '@general/translate';
import { formatDateRangeFilter } from '../rules/dates';
import { useMyBookings } from '../state/selectors';
import { insertFilter, setDateRangeFilter, setDateRangeOption } from '../state/slice';
import { ChoiceSheet } from '../ui/ChoiceSheet';

enum PICKUP_DATE_OPTION {
  ALL_TIME = 0,
  SELECT_DATE = 1,
  DATE_RANGE = 2,
}

/** The popup slides out before the host's picker comes. */
const PICKER_DELAY = 250;

const askForDates: AppThunk<Promise<void>> = async (dispatch) => {
  // A rejected call becomes undefined and ends like a cancelled one, with the filter left as it
  // was.
  const dateRange = await GeneralHostBridge.showDateRangePickerDialog().catch(() => undefined);
  // A cancelled picker answers too.
  if (!dateRange?.fromTime || !dateRange.toTime) return;
  dispatch(setDateRangeOption(dateRange));
  dispatch(insertFilter({ dateRange }));
};

export const FilterPickupDate = () => {
  const dispatch = useAppDispatch();
  // Decides which row is marked: without a range it is ALL_TIME, with one it is the remembered
  // range. SELECT_DATE is an action and so is never marked.
  const hasDates = useMyBookings(({ filter }) => Boolean(filter?.dateRange));
  const remembered = useMyBookings((state) => state.dateRangeOption);

  const choose = (option: PICKUP_DATE_OPTION) => {
    dispatch(closeLayer());
    if (option === PICKUP_DATE_OPTION.SELECT_DATE) {
      // The timer is not tied to this component, so the picker still opens after the sheet has
      // unmounted.
      setTimeout(() => dispatch(askForDates), PICKER_DELAY);
    } else if (option === PICKUP_DATE_OPTION.DATE_RANGE) {
      dispatch(setDateRangeFilter(remembered));
    } else {
      dispatch(setDateRangeFilter(null));
      GeneralHostBridge.trackMoengageEvent(MOENGAGE_EVT.FILTER_BOOKINGS_ON_MY_BOOKINGS, {
        Type: MOENGAGE_VALUE.ALL_TIME,
      });
    }
  };
  const row = (option: PICKUP_DATE_OPTION, title: string, checked: boolean) => ({
    title,
    checked,
    onPress: () => choose(option),
    testID: `pickup_date_${option}`,
  });

  return (
    <ChoiceSheet
      title={myBookingsTranslate('filterByPickupDate')}
      choices={[
        row(PICKUP_DATE_OPTION.ALL_TIME, myBookingsTranslate('allTime'), !hasDates),
        row(PICKUP_DATE_OPTION.SELECT_DATE, myBookingsTranslate('selectDate'), false),
        ...(remembered
          ? [row(PICKUP_DATE_OPTION.DATE_RANGE, formatDateRangeFilter(remembered), hasDates)]
          : []),
      ]}
    />
  );
};
