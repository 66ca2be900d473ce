/*
 * Wraps the first step in a drawer navigator and decides how a booking's form gets its first
 * content. On preparation it either leaves the stops to a link or looks for the last completed
 * booking, and the side menu's new-booking action clears the form and starts that same lookup
 * again. Account changes asked for in the menu pass through a guard that receives the
 * continuation.
 */
import type { CreationStackParams } from '@common/navigation/navigation';
import { getSideMenu } from '@common/navigation/sideMenu';
import { globalVariableService } from '@common/state/globalVariables';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { useRoute } from '@react-navigation/native';
import { selectIsEditing, setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { clearStepTwoData } from '@vehicle/features/createBooking/state/createBookingSlice';
import { resetBookingCreationData } from '@vehicle/features/createBooking/state/firstStepSlice';
import { GlobalEnv } from '@vehicle/features/createBooking/state/GlobalEnv';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';
import { useWindowDimensions } from 'react-native';
import { FirstStepScreen } from './FirstStepScreen';
import { checkNetworkForLink, fetchLastCompletedBooking } from './prefill';
import { useFirstStepPreparationHooks } from './useFirstStepPreparationHooks';

const Drawer = createDrawerNavigator<{ FirstStep: undefined }>();

/** A link that names pickup and first drop-off fills the form itself. */
const bringsStops = (params: CreationStackParams | undefined) => {
  const locations = params?.newBooking?.locations as ({ name?: string } | undefined)[] | undefined;
  // Both names must be non-empty: a link with a pickup but no named first drop-off still gets the
  // usual prefill.
  return Boolean(locations?.[0]?.name && locations[1]?.name);
};

/** The first step of a new booking, with the side menu. */
export const FirstStepWrapper = () => {
  const dispatch = useAppDispatch();
  const params = useRoute().params as CreationStackParams | undefined;
  const { width } = useWindowDimensions();
  const isEditing = useAppSelector(selectIsEditing);

  useFirstStepPreparationHooks(() => {
    dispatch(bringsStops(params) ? checkNetworkForLink : fetchLastCompletedBooking);
  });

  // The order matters. The prefill takes a snapshot of the state as it starts, gives up unless the
  // mode is CREATE, and stops when the pickup no longer matches that snapshot. So the mode is set
  // and the old data cleared before it is dispatched.
  const onNewBooking = () => {
    GlobalEnv.setSwitchingAccount(false);
    dispatch(setBookingMode(BOOKING_MODE.CREATE));
    dispatch(clearStepTwoData());
    dispatch(resetBookingCreationData());
    dispatch(fetchLastCompletedBooking);
  };
  const onPreChangeAccount = (proceed: () => void) =>
    dispatch(showChangeBookingRequirementIfNeeded(proceed));

  return (
    <Drawer.Navigator
      screenOptions={{
        headerShown: false,
        drawerStyle: { width: width / 1.2 },
        // Only the button opens it: a swipe from the edge would move the map.
        swipeEdgeWidth: 0,
        swipeEnabled: !globalVariableService.getIsTurnOnFP() && !isEditing,
      }}
      drawerContent={(drawer) => {
        // Looked up whenever the drawer's content is drawn; without a registered menu the drawer
        // stays empty.
        const SideMenu = getSideMenu();
        return (
          SideMenu && (
            <SideMenu
              {...drawer}
              onNewBooking={onNewBooking}
              onPreChangeAccount={onPreChangeAccount}
            />
          )
        );
      }}
    >
      <Drawer.Screen name="FirstStep" component={FirstStepScreen} />
    </Drawer.Navigator>
  );
};
