/*
 * Starts the module: it puts the launch parameters into the store, shows a loading layer for a
 * moment, and then draws the screens with the popups over them. `useIsStarting` does the seeding
 * and says when the time is up, and `GeneralModule` chooses between the two views by it. A popup
 * that the seeding opens waits in the store meanwhile, as nothing draws it before the start is
 * over.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { useRoute } from '@react-navigation/native';
import { Suspense, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openLayer } from './core/appSlice';
import { LAYER_NAME } from './core/layers';
import type { GeneralLaunchParams } from './core/navigation';
import { setNavigation } from './core/navigationSlice';
import { AddFleetDialog } from './features/drivers/AddFleetDialog';
import { ContactPopup } from './features/myBookings/popups/ContactPopup';
import { setDefaultTab } from './features/myBookings/state/slice';
import { setAddressFromNative, setTracking } from './features/savedLocations/locationsSlice';
import { Navigations } from './Navigations';
import { ErrorPopup } from './popups/ErrorPopup';
import { FullAppLoading } from './popups/FullAppLoading';
import { LayerFullScreen } from './popups/LayerFullScreen';
import { LoadingLayer, Placeholder } from './ui/Placeholder';

/**
 * In milliseconds.
 */
const START_TIME = 200;
/**
 * One object for all renders. A new `{}` each time would count as new parameters and run the
 * effect below after every render.
 */
const NO_PARAMS: GeneralLaunchParams = {};

/**
 * Takes a number or its text: '2' gives 2, while a missing or unreadable tab gives 0.
 */
const tabOf = ({ tabSelected }: GeneralLaunchParams) => Number(tabSelected) || 0;

/** Seeds the state from the route, so that every screen finds it there when it first draws. */
const useIsStarting = (params: GeneralLaunchParams) => {
  const dispatch = useAppDispatch();
  const [isStarting, setStarting] = useState(true);
  // The parameters that were last handled, so that the effect below can tell the first run from a
  // change.
  const seeded = useRef(params);

  // An effect event reads the current parameters without being a dependency, so the seeding
  // doesn't run again when they change.
  const seed = useEffectEvent(() => {
    const { product, addLocationData, navigateFrom, stack, editData } = params;
    dispatch(setTracking(product || 'FTL'));
    dispatch(setAddressFromNative(addLocationData));
    dispatch(setDefaultTab(tabOf(params)));
    dispatch(setNavigation({ options: { navigateFrom }, stack }));
    const timer = setTimeout(() => setStarting(false), START_TIME);
    // Only a changed booking with an id opens the popup; an id of 0 counts as none.
    if (editData?.bookingId) {
      dispatch(
        openLayer({
          name: LAYER_NAME.CHANGE_CONFIRMED,
          modalProps: { backDropColor: 'rgba(0,0,0, 0.8)' },
          childProps: { data: editData },
        }),
      );
    }
    // Becomes the effect's cleanup: a module that is left early doesn't set its state any more.
    return () => clearTimeout(timer);
  });
  useEffect(() => seed(), []);

  // Of new parameters only the address and the tab count.
  useEffect(() => {
    // On mount both are the same object, and the seeding has sent the address already. Later
    // parameters without an address send undefined, which replaces the old one.
    if (seeded.current !== params) dispatch(setAddressFromNative(params.addLocationData));
    seeded.current = params;
    // Runs on mount too, where it repeats the seeded tab.
    dispatch(setDefaultTab(tabOf(params)));
  }, [dispatch, params]);

  return isStarting;
};

/** The module's root view: its screens, and what lies over them. */
export const GeneralModule = () => {
  const params: GeneralLaunchParams = useRoute().params ?? NO_PARAMS;
  const isStarting = useIsStarting(params);
  return (
    <View style={styles.module} testID="general_module">
      {isStarting ? (
        <LoadingLayer testID="general_starting" />
      ) : (
        <>
          <LayerFullScreen>
            <Suspense fallback={<Placeholder />}>
              <Navigations {...params} />
            </Suspense>
          </LayerFullScreen>
          <FullAppLoading />
          <ErrorPopup />
          <AddFleetDialog />
          <ContactPopup />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // The toast waits below the bottom edge.
  module: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white },
});
