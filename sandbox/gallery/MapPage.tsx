/*
 * Runs the first step's real map against the app's Redux store, with a sandbox host and made-up
 * places of the chosen market. While the module loads it provides the host and fills the store
 * with map styles and server settings, so both are there before the map first renders. Scene
 * buttons then dispatch a pickup and drop-offs through visit, and some add a route or a flag. The
 * map gets no props from here: the scenes reach it through the store, and the camera through the
 * shared mapRef.
 */
import '@app/texts';
import { setMapStyles, setServerConfig } from '@app/state/settingSlice';
import { rootStore } from '@app/store';
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { provideHost } from '@common/platform/hostModules';
import { Button } from '@common/ui/Button';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { hostOptions, market, query } from '@sandbox/browser/address';
import { createHost } from '@sandbox/host/host';
import { MARKETS, type Point } from '@sandbox/world/markets';
import { type Place, placesIn } from '@sandbox/world/places';
import { roadThrough } from '@sandbox/world/roads';
import { MAP_STYLES } from '@sandbox/world/settings';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { LOCATION_TYPE } from '@vehicle/core/locationKeys';
import * as firstStep from '@vehicle/features/createBooking/state/firstStepSlice';
import { MapContainer } from '@vehicle/features/firstStep/map/MapContainer';
import { HEADER_HEIGHT } from '@vehicle/ui/layout';
import { MapValueProvider, useMapValues } from '@vehicle/ui/MapValueProvider';
import { useEffect } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';

provideHost(createHost(hostOptions));

/** One address of every district, the pickup's first. */
const districts = placesIn(market).filter(({ place_id }) => place_id.endsWith('-0'));

/**
 * Index 0 becomes the pickup and later ones become drop-offs numbered by their index, so the third
 * stop gets the drop-off prefix followed by 2.
 */
const stopAt = (place: Place, index: number): FirstStepLocation => ({
  key: index ? `${firstStep.PREFIX_DROP_OFF_KEY}${index}` : firstStep.PICKUP_KEY,
  type: index ? LOCATION_TYPE.DROP_OFF : LOCATION_TYPE.PICKUP,
  address: place.name,
  latitude: place.latitude,
  longitude: place.longitude,
});

const visit = (...positions: number[]) => {
  // Positions the market doesn't have are dropped before numbering. With five districts, visit(0,
  // 1, 7) gives two stops, with no gap in their keys.
  const stops = positions.flatMap((position) => districts[position] ?? []).map(stopAt);
  const [pickup, ...dropOffs] = stops;
  // A market without districts leaves the store untouched.
  if (!pickup) return stops;
  // The reset goes first so that a scene doesn't build on the previous one; scenes add their own
  // data after visit returns.
  rootStore.dispatch(firstStep.resetBookingCreationData());
  rootStore.dispatch(firstStep.setPickupLocation(pickup));
  if (dropOffs.length) rootStore.dispatch(firstStep.setLocationPickerList(dropOffs));
  return stops;
};

const SCENES = {
  pickup: () => visit(0),
  stops: () => visit(0, 1, 2, 3),
  optimised: () => {
    const [, ...dropOffs] = visit(0, 3, 1, 4);
    // The route follows the drop-offs in the order visited, with the pickup's district put back in
    // front.
    const way = [districts[0], ...dropOffs] as Point[];
    rootStore.dispatch(
      firstStep.renewOptimizeData({
        cacheData: { optimizeRoutes: roadThrough(way), locations: [], oldLocations: [] },
        dropOffs,
      }),
    );
  },
  roundTrip: () => {
    const stops = visit(0, 1, 4) as Point[];
    rootStore.dispatch(firstStep.setReturnDiscountCheck(true));
    // Adding the first stop again closes the loop: A, B, C becomes A, B, C, A. The slice adds
    // nothing when there are no stops.
    const route = roadThrough([...stops, ...stops.slice(0, 1)]);
    rootStore.dispatch(firstStep.updateRoundTripRoute({ route, oldLocations: [] }));
  },
  fullDay: () => {
    visit(0, 1, 7);
    rootStore.dispatch(firstStep.setTimeTypeSelected({ type: FTL_TIME_TYPE.FULL_DAY }));
  },
};

const Scenes = () => {
  const { mapRef } = useMapValues();
  useEffect(() => {
    // Without the parameter this yields a latitude of 0 and no longitude, so the camera stays
    // where it is.
    const [latitude, longitude, zoom] = (query.get('at') ?? '').split(',').map(Number);
    if (!latitude || !longitude) return;
    // The ref is read when the timer fires, not when it is set, and a map still missing then is
    // skipped.
    const timer = setTimeout(
      () => mapRef.current?.setCamera({ center: { latitude, longitude }, zoom }),
      300,
    );
    // Stops a pending camera move if the page goes away first.
    return () => clearTimeout(timer);
  }, [mapRef]);
  return (
    <View style={{ position: 'absolute', zIndex: 3, bottom: 10, left: 10, right: 10 }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 4 }}>
        {Object.entries(SCENES).map(([name, show]) => (
          <Button
            key={name}
            btnType="secondary"
            size="sm"
            title={name}
            onPress={show}
            testID={`show_${name}`}
          />
        ))}
      </View>
    </View>
  );
};

rootStore.dispatch(setMapStyles(MAP_STYLES));
// The centre is passed as one string, latitude and longitude joined by a comma, taken from the
// market's first area.
rootStore.dispatch(
  setServerConfig({
    default_center_lat_lng: `${MARKETS[market].areas[0].latitude},${MARKETS[market].areas[0].longitude}`,
    enable_full_day_megazone: true,
    full_day_megazone_main_radius: 12,
  }),
);

/** The map of the first step: `?gallery=map&at=latitude,longitude,zoom` looks at any place. */
export default function MapPage() {
  // The margin of -16 cancels the padding of the gallery's ScrollView, so the map reaches the
  // screen's edges.
  return (
    <Provider store={rootStore}>
      <View style={{ margin: -16, width: SCREEN_WIDTH, height: SCREEN_HEIGHT - HEADER_HEIGHT }}>
        <MapValueProvider>
          <MapContainer />
          <Scenes />
        </MapValueProvider>
      </View>
    </Provider>
  );
}
