/*
 * Shows the services step of a booking: driver preference, full-day choices where they apply,
 * services and more, above a bottom bar that rises with the keyboard. Mounting it runs
 * enterStepTwo once, which reports the arrival, asks for the suspension popup and switches the
 * tally flag. What is drawn depends on the store alone: nothing until the step's values are ready,
 * and the tally in the bar only if it is on.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { FirebaseTracker } from '@common/analytics/firebaseTracker';
import { PINPOINT_EVENT } from '@common/analytics/pinpoint';
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { AboveKeyboard, KeyboardAwareScrollView } from '@common/ui/KeyboardAwareScrollView';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { isTallyOn } from '@vehicle/features/createBooking/price/fetchTally';
import { describeCustomer } from '@vehicle/features/createBooking/reports/funnel';
import { checkOpenPanelEvent } from '@vehicle/features/createBooking/reports/stepReports';
import { getPopupForSuspendNewBooking } from '@vehicle/features/createBooking/services/areaPopups';
import { setIsUpdateTally } from '@vehicle/features/createBooking/state/firstStepSlice';
import {
  getTimeType,
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import { HeaderScreen } from '@vehicle/ui/HeaderScreen';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { DriverPreference } from '../driverPreference/DriverPreference';
import { Bottom, Spacing } from './components/Bottom';
import { MoreSection } from './components/MoreSection';
import { FullDay } from './extras/FullDay';
import { Services } from './extras/Services';

/** The bottom bar rises with the keyboard, and the field that is typed in has to clear both. */
const ROOM_FOR_BAR = 140;

/**
 * Goes by how the flag is used, not by its name in the store: a truthy stepTwoValue.isLoading lets
 * the screen draw, and a falsy one keeps it blank.
 */
const getIsLoaded = ({ createBooking }: VehicleState) => createBooking.stepTwoValue.isLoading;
/**
 * Feeds hideTally of the bottom bar in negated form, so a tally that is off hides the estimate but
 * leaves the bar in place.
 */
const getHasTally = ({ firstStep }: VehicleState) => isTallyOn(firstStep);

const enterStepTwo: AppThunk = (dispatch, getState) => {
  // The customer is described from the state as it is on arrival, before the dispatches below can
  // change it.
  AppFlyerUtils.trackBooking2ServiceShowsUp(describeCustomer(getState()));
  FirebaseTracker.trackingStep1ToStep2Success();
  dispatch(checkOpenPanelEvent(PINPOINT_EVENT.STEP_1_TO_STEP_2_SUCCESS));
  dispatch(getPopupForSuspendNewBooking());
  // From here on the estimate includes the extras.
  dispatch(setIsUpdateTally(false));
};

export const BookingStepTwoScreen = () => {
  const dispatch = useAppDispatch();
  const isLoaded = useVehicleSelector(getIsLoaded);
  const isFullDay = useVehicleSelector(getTimeType) === FTL_TIME_TYPE.FULL_DAY;
  const hasTally = useVehicleSelector(getHasTally);
  // Bound to mounting and not to isLoaded, so the arrival is reported once, even while the screen
  // is still blank.
  useEffect(() => {
    dispatch(enterStepTwo);
  }, []);

  // Must stay below the hooks: returning earlier would change how many of them run between
  // renders, which React does not allow.
  if (!isLoaded) return null;
  return (
    <ScreenWrapper>
      <HeaderScreen hasTranslate title="services" subTitle="step2" />
      <Spacing />
      <KeyboardAwareScrollView
        bottomOffset={ROOM_FOR_BAR}
        contentContainerStyle={styles.cards}
        showsVerticalScrollIndicator={false}
        testID="step_two"
      >
        <DriverPreference />
        {isFullDay && <FullDay />}
        <Services />
        <MoreSection />
      </KeyboardAwareScrollView>
      <AboveKeyboard>
        <Bottom hideTally={!hasTally} testID="btn_next_step_2" />
      </AboveKeyboard>
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({ cards: { paddingTop: 15, paddingHorizontal: 10 } });
