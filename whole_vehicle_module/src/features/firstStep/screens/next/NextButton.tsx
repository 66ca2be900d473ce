/*
 * Draws the button row of the first step and decides which presses get through. NextButton takes
 * its handler from useNext, which dispatches pressNext with the map's values and swallows quick
 * repeats until one of the watched choices changes. While a booking is edited, BackButton shares
 * the row and leaves the screen without passing through pressNext.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { debounce } from '@common/utils/throttle';
import { selectIsEditing, setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { translate } from '@vehicle/translate';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { pressNext } from './pressNext';

/**
 * The first press acts at once, and the repeats that follow within the waiting time are dropped,
 * not saved up for later. A trailing call would open step two a second time, after the customer
 * has already moved on.
 */
const FIRST_PRESS_ONLY = { leading: true, trailing: false };

/** The panel counts on the height of the buttons. */
const MOST_SCALE = 1.5;

const useNext = () => {
  const dispatch = useAppDispatch();
  const map = useMapValues();
  const timeTypeSelected = useAppSelector(({ vehicle }) => vehicle.firstStep.timeTypeSelected);
  const vehicleSelected = useAppSelector(({ vehicle }) => vehicle.firstStep.vehicleSelected);
  const serviceSetting = useAppSelector(({ vehicle }) => vehicle.firstStep.serviceSetting);
  // Memoised because the debounce keeps its timer inside the function: a new one on each render
  // would forget the last press and let a double tap through.
  const press = useMemo(
    () => debounce(() => void dispatch(pressNext(map)), 1000, FIRST_PRESS_ONLY),
    [dispatch, map],
  );
  // After another choice, a press always counts.
  useEffect(() => press.cancel(), [press, timeTypeSelected, vehicleSelected, serviceSetting]);
  return press;
};

const BackButton = () => {
  const dispatch = useAppDispatch();
  const { goBack } = useAppNavigation();
  const back = () => {
    // The mode is put back to CREATE before leaving, so the screen that comes next no longer finds
    // the edit mode.
    dispatch(setBookingMode(BOOKING_MODE.CREATE));
    goBack();
  };
  return (
    <Touchable onPress={back} style={[styles.button, styles.back]} testID="btn_back_step_1">
      <NormalText medium maxFontSizeMultiplier={MOST_SCALE} style={styles.label}>
        {translate('back')}
      </NormalText>
    </Touchable>
  );
};

/** The way from the first step to the second. */
export const NextButton = () => {
  const next = useNext();
  const isEditing = useAppSelector(selectIsEditing);
  return (
    <View style={styles.row}>
      {isEditing && <BackButton />}
      <Touchable hitSlop={5} onPress={next} style={[styles.button, styles.next]}>
        <NormalText
          medium
          color={Colors.white}
          maxFontSizeMultiplier={MOST_SCALE}
          style={styles.label}
          testID="btn_next_step_1"
        >
          {translate('next')}
        </NormalText>
      </Touchable>
    </View>
  );
};

/**
 * Both buttons have flex 1, so Next fills the row alone and takes half of it beside Back. The
 * label's line of 20 grows to 30 at the largest scale of 1.5, which still fits the fixed height of
 * 36.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, width: '100%' },
  button: {
    flex: 1,
    height: 36,
    marginBottom: 10,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  next: { backgroundColor: Colors.grassTwo },
  back: { backgroundColor: Colors.white, borderWidth: 1, borderColor: Colors.gray1 },
  label: { fontSize: 18, lineHeight: 20 },
});
