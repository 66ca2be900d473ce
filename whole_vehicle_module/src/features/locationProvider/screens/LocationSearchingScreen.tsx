/*
 * Puts the picker together: header, map, search, error sheet and loading cover. useOpenedRoute
 * decides which request the picker is serving, and that route is provided to everything below in
 * place of the navigator's own. A new request raises visit, which remounts the context and clears
 * the slice, while an answer from the saved locations is checked by a thunk and leaves the screen
 * alone. Whether the map shows comes from the shared context, which the header uses too.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { NavigationRouteContext, type RouteProp, useRoute } from '@react-navigation/native';
import { LocationPermissionCustomPopup } from '@vehicle/ui/dialogs/LocationPermissionCustomPopup';
import isEqual from 'lodash/isEqual';
import omit from 'lodash/omit';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LocationContextProvider, useLocationProviderValues } from '../LocationContext';
import { checkLocationFromMyLocationThunk } from '../lclLocation';
import { clearLocationProviderData } from '../locationProviderSlice';
import { BottomErrorModal } from '../popups/BottomErrorModal';
import type { LocationProviderParams } from '../types';
import { LocationProviderHeader } from './LocationProviderHeader';
import { ChooseOnMapContainer } from './map/ChooseOnMapContainer';
import { TextSearchingContainer } from './search/TextSearchingContainer';
import { TextSearchingProvider } from './search/TextSearchingProvider';

type PickerRoute = RouteProp<{ location_provider: LocationProviderParams }>;

/** Whether both ask for the same stop, and not just for the device's position as well. */
const isSameRequest = (one: PickerRoute, other: PickerRoute) =>
  isEqual(omit(one.params, 'isFetchCurrentLocation'), omit(other.params, 'isFetchCurrentLocation'));

/**
 * An open picker can be asked for something else: `visit` counts that, for nothing may be left of
 * the earlier request. But the saved locations answer a sea-freight picker in this way. It stays
 * what it was opened as, and keeps what was typed: the place may be refused.
 */
const useOpenedRoute = () => {
  const route = useRoute<PickerRoute>();
  const [opened, setOpened] = useState({ route, visit: 0 });
  const { forLclCreation, location } = route.params;
  // A location counts as an answer only if the picker was opened with lcl. Without it, the same
  // params are a new request.
  const answer = forLclCreation && opened.route.params.lcl ? location : undefined;
  // State is set during rendering, so React renders again before children see the old route. It
  // ends there, as the route then equals the opened one.
  if (route !== opened.route && !answer) {
    // Asking again for the same stop takes over the new route but keeps visit, so what the
    // customer has typed survives.
    const visit = isSameRequest(route, opened.route) ? opened.visit : opened.visit + 1;
    setOpened({ route, visit });
  }
  return { ...opened, answer };
};

/** Finds one place, for whichever form has asked for it. */
export const LocationSearchingScreen = () => {
  const dispatch = useAppDispatch();
  const { top, bottom } = useSafeAreaInsets();
  const { route, visit, answer } = useOpenedRoute();

  useEffect(() => {
    if (answer) dispatch(checkLocationFromMyLocationThunk(answer, route.params.lcl));
  }, [answer]);
  // The cleanup runs when visit changes and when the screen closes, so the slice starts empty for
  // the next request.
  useEffect(() => {
    return () => {
      dispatch(clearLocationProviderData());
    };
  }, [visit]);

  return (
    <NavigationRouteContext.Provider value={route}>
      <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
        <LocationContextProvider key={visit}>
          <LocationProviderHeader />
          <LocationProviderContent />
          <BottomErrorModal screen="location_provider" />
        </LocationContextProvider>
        <Loading />
        <LocationPermissionCustomPopup />
      </View>
    </NavigationRouteContext.Provider>
  );
};

/** The map above the search, in a column that slides. */
const LocationProviderContent = () => {
  const { showMap, contentHeight } = useLocationProviderValues();
  const shown = useSharedValue(0);
  useEffect(() => {
    shown.set(withTiming(showMap ? 1 : 0, { duration: 500 }));
    if (showMap) Keyboard.dismiss();
  }, [showMap]);
  // With a contentHeight of 600, hidden is -600, which puts the search in view, and shown is 0,
  // which brings the map down.
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (shown.get() - 1) * contentHeight }],
  }));

  // The empty view is as tall as the map, so the search keeps its place in the column when the map
  // is mounted or removed. While the map shows, the search stays mounted with its text but is
  // hidden from screen readers.
  return (
    <View style={styles.window}>
      <Animated.View style={slide}>
        {showMap ? (
          <ChooseOnMapContainer containerHeight={contentHeight} />
        ) : (
          <View style={{ height: contentHeight }} />
        )}
        <View aria-hidden={showMap}>
          <TextSearchingProvider>
            <TextSearchingContainer contentHeight={contentHeight} />
          </TextSearchingProvider>
        </View>
      </Animated.View>
    </View>
  );
};

const Loading = () => {
  const isLoading = useAppSelector(({ vehicle }) => vehicle.locationProvider.screenLoading);
  if (!isLoading) return null;
  // Covers the whole screen, header included, so nothing beneath can be pressed. The phone's back
  // button still gets through, and the header ignores it while loading.
  return (
    <View
      style={styles.loading}
      accessibilityViewIsModal
      accessibilityLabel={spoken('loading')}
      testID="location_loading"
    >
      <ActivityIndicator size="large" color={Colors.forest} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  window: { flex: 1, overflow: 'hidden' },
  loading: {
    ...StyleSheet.absoluteFill,
    zIndex: 99,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.socialApple033,
  },
});
