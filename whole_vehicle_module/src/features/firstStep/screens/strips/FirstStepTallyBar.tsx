/*
 * Shows the tally strip once tallies are on and the stops make a route. Its height is a shared
 * value from the map values, animated here and handed to the strip as well. The first tally is
 * also requested from here.
 */
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { isTallyOn } from '@vehicle/features/createBooking/price/fetchTally';
import { TallyBar } from '@vehicle/features/createBooking/price/TallyBar';
import { updateTally } from '@vehicle/features/createBooking/price/tally';
import { isComplete } from '@vehicle/features/createBooking/stops/stops';
import { selectIsFullDay } from '@vehicle/features/createBooking/time/timeTypes';
import { DIVIDER_HEIGHT, TALLY_HEIGHT } from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { withTiming } from 'react-native-reanimated';
import { Strip } from './Strip';

const OPEN_HEIGHT = TALLY_HEIGHT + DIVIDER_HEIGHT;

/** Price, distance and duration, as soon as there is a route. */
export const FirstStepTallyBar = () => {
  const dispatch = useAppDispatch();
  const { tallyHeightValue } = useMapValues();
  const isEnabled = useAppSelector(({ vehicle }) => isTallyOn(vehicle.firstStep));
  // One complete stop in the list is enough, wherever it stands. A full-day booking can do without
  // and needs only its pickup.
  const hasRoute = useAppSelector((state) => {
    const { locationPickerList, pickupLocation } = state.vehicle.firstStep;
    return (
      locationPickerList.some(isComplete) || (selectIsFullDay(state) && isComplete(pickupLocation))
    );
  });
  const isVisible = isEnabled && hasRoute;

  // Once: whatever changes the route later asks by itself.
  const hasAsked = useRef(false);
  // If tallies are on at mount, the request goes out even before there is a route. If they come on
  // later, it waits until the strip first shows.
  useEffect(() => {
    if (isEnabled && !hasAsked.current) {
      hasAsked.current = true;
      dispatch(updateTally);
    }
    tallyHeightValue.set(withTiming(isVisible ? OPEN_HEIGHT : 0, { duration: 400 }));
  }, [isVisible]);

  // The strip goes at once, while the shared height still takes 400 ms to reach 0.
  if (!isVisible) return null;
  return (
    <Strip heightValue={tallyHeightValue} fullHeight={OPEN_HEIGHT} style={styles.strip}>
      <TallyBar screen={CREATE_STACK.FIRST_STEP_SCREEN} />
    </Strip>
  );
};

const styles = StyleSheet.create({ strip: { paddingTop: DIVIDER_HEIGHT, overflow: 'hidden' } });
