/*
 * Leads the user through two pickers, first for a day and then for a time within that day's
 * window, and stores the result. `due` names the picker to open next, and an effect opens it once
 * both are closed and a short delay has passed. A day without a window opens a layer that offers
 * another day, and a time outside the window leads back to the day picker. A change of day also
 * fetches the price anew.
 */
import { useAppDispatch } from '@common/state/store';
import { Toast } from '@common/ui/Toast';
import { appConfig } from '@maritime/core/appConfig';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { usePickupTime } from '@maritime/state/createBooking/hooks';
import { fetchTargetPrice, setPickupTime } from '@maritime/state/createBooking/operations';
import { findWindow, PICKUP_TIME_FORMAT } from '@maritime/state/createBooking/rules/pickupWindows';
import { translate } from '@maritime/translate';
import dayjs, { type Dayjs } from 'dayjs';
import { useEffect, useState } from 'react';
import { CommonDateTimePicker } from './CommonDateTimePicker';

const DAY_FORMAT = 'YYYY-MM-DD';
/** One picker has to be gone before the next comes. */
const PICKER_DELAY = 300;
const LONG_TOAST_MS = 3500;

/**
 * Text that dayjs can't read gives undefined instead of an invalid date, so callers can use a
 * plain truth test.
 */
const readTime = (text?: string) => {
  const time = dayjs(text ?? '');
  return time.isValid() ? time : undefined;
};

type EditPickupTimeProps = {
  datePickerVisible: boolean;
  setOpenningDatePicker: (isVisible: boolean) => void;
};

/** Asks for a day that has a pickup window, and then for a time within it. */
export const EditPickupTime = ({
  datePickerVisible,
  setOpenningDatePicker,
}: EditPickupTimeProps) => {
  const dispatch = useAppDispatch();
  const { pickupTime: windows, pickupTimeSelected, minimumDate, maximumDate } = usePickupTime();
  // The picked day with the bounds of its window. The time picker isn't rendered until this is
  // set.
  const [chosen, setChosen] = useState<{ day: string; from: Dayjs; to: Dayjs }>();
  const [isTimePickerOpen, setTimePickerOpen] = useState(false);
  const [due, setDue] = useState<'date' | 'time'>();
  // `dayjs(undefined)` would mean the present moment; `Route` mounts this component only when a
  // pickup time is stored.
  const selected = dayjs(pickupTimeSelected);

  const isAnyOpen = datePickerVisible || isTimePickerOpen;
  useEffect(() => {
    // `chooseDay` and `chooseTime` set `due` while their own picker is still open, so the wait
    // starts when that one closes.
    if (!due || isAnyOpen) return;
    const timer = setTimeout(() => {
      // Cleared before opening; otherwise the same picker would come back as soon as it was
      // closed.
      setDue(undefined);
      (due === 'date' ? setOpenningDatePicker : setTimePickerOpen)(true);
    }, PICKER_DELAY);
    // Drops the pending opening if a picker opens meanwhile or the component unmounts.
    return () => clearTimeout(timer);
  }, [due, isAnyOpen, setOpenningDatePicker]);

  const chooseDay = (picked: Date) => {
    const day = dayjs(picked).format(DAY_FORMAT);
    const window = findWindow(windows, day);
    const from = readTime(window?.earliestTimeAtDepot);
    const to = readTime(window?.lastTimeAtDepot);
    // Both bounds are needed, since `chooseTime` checks against each of them.
    if (from && to) {
      setChosen({ day, from, to });
      setDue('time');
      return;
    }
    setDue(undefined);
    dispatch(
      openLayer({
        name: LAYER_NAME.INVALID_PICKUP_TIME,
        childProps: { onChooseAnotherDate: () => setOpenningDatePicker(true) },
        modalProps: {},
      }),
    );
  };

  const chooseTime = (picked: Date) => {
    const time = dayjs(picked);
    // Compared by the minute, with both bounds allowed. For a window from 08:00 to 17:00, a pick
    // at 17:00:40 passes, while 07:59 and 17:01 are refused.
    if (!chosen || time.isBefore(chosen.from, 'minute') || time.isAfter(chosen.to, 'minute')) {
      Toast.show(translate('pickupTimeIsInvalid'), LONG_TOAST_MS);
      setDue('date');
      return;
    }
    // `selected` belongs to this render, so the check below still compares with the former pickup
    // time. A move from 09:00 to 14:00 on the same day fetches no price.
    dispatch(setPickupTime({ pickupTime: time.format(PICKUP_TIME_FORMAT) }));
    // The truck's price goes by the day.
    if (!time.isSame(selected, 'day')) {
      dispatch(fetchTargetPrice({ method: 'fetch', isLoading: true }));
    }
  };

  const labels = { okLabelName: translate('done'), cancelLabelName: translate('cancel') };
  // The time picker starts at the stored time if that lies on the chosen day, and otherwise at the
  // start of the window. Its date part is thus the chosen day, which matters because `chooseTime`
  // compares whole moments, not just hours.
  return (
    <>
      <CommonDateTimePicker
        {...labels}
        mode="date"
        value={selected.toDate()}
        minimunDate={readTime(minimumDate)?.startOf('day').toDate()}
        maximumDate={readTime(maximumDate)?.endOf('day').toDate()}
        locale={appConfig.languageCode?.toLowerCase() === 'id' ? 'id' : 'en_GB'}
        isOpenningModal={datePickerVisible}
        toggleModal={setOpenningDatePicker}
        onOk={chooseDay}
        onCancel={() => setDue(undefined)}
      />
      {chosen && (
        <CommonDateTimePicker
          {...labels}
          mode="time"
          value={(selected.format(DAY_FORMAT) === chosen.day ? selected : chosen.from).toDate()}
          minimunDate={chosen.from.toDate()}
          maximumDate={chosen.to.toDate()}
          isOpenningModal={isTimePickerOpen}
          toggleModal={setTimePickerOpen}
          onOk={chooseTime}
        />
      )}
    </>
  );
};
