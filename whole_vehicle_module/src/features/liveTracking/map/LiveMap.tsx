/*
 * Holds the map of a booking and connects its events to the store. The opening region is worked
 * out once, from the booking as it is at mount; after that the children draw the driver, the route
 * and the full-day circle. While the region changes the driver's label is placed anew, and once it
 * has settled iOS passes it on to the store. The layout event supplies the map's height, which the
 * slice needs for its dash scale.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { Circle, MapView } from '@common/platform/map/MapView';
import type { MapRegion } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { useDebounced } from '@common/utils/useDebounced';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { getZoneRadius } from '@vehicle/features/routeMap/fullDayZone';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getFollowedKey, getLastKnownPosition } from '../driver';
import { mapRegionChangeCompleted } from '../etaOperations';
import { toPoint } from '../geometry';
import { setViewSize } from '../mapSlice';
import { selectServerConfig } from '../selectors';
import { getPlacesToFit, getRegionOf } from './camera';
import { PositionContainer } from './PositionContainer';
import { type MapRef, useTrailingSide } from './useTrailingSide';

/** How far a full-day booking may go. */
export const FullDayMegaZone = ({ booking }: { booking: VehicleBookingRecord }) => {
  const config = useAppSelector(selectServerConfig);
  // The circle is centred on the first stop; without a point for it there is no circle.
  const pickup = toPoint(booking.locations?.[0]);
  if (!pickup || booking.time_type !== FTL_TIME_TYPE.FULL_DAY || !config.enable_full_day_megazone) {
    return null;
  }
  return (
    <Circle
      center={pickup}
      radius={getZoneRadius(config)}
      strokeWidth={1}
      strokeColor={Colors.fullDayMGZStoke}
      fillColor={Colors.fullDayMGZFill}
      refillAfter={1000}
    />
  );
};

/**
 * The caller owns the ref; the label's placement here and the camera fit in PositionContainer both
 * work through it.
 */
type LiveMapProps = { booking: VehicleBookingRecord; mapRef: MapRef };

export const LiveMap = ({ booking, mapRef }: LiveMapProps) => {
  const dispatch = useAppDispatch();
  const mapStyles = useAppSelector(({ setting }) => setting.mapStyles);
  // Until the camera is fitted the map would show the whole world.
  const [start] = useState(() =>
    getRegionOf(getPlacesToFit(booking, getLastKnownPosition(booking))),
  );

  const placeLabel = useTrailingSide(mapRef);
  // The label's best side depends on where the driver is on the screen, so a moved map needs a new
  // answer.
  const onRegionChange = useDebounced(() => {
    if (booking.isInbound && booking.isShowTrailingText) placeLabel();
  }, 50);

  // A ref, since a new span needs no render. No result of toFixed(5) equals '0', so the first
  // region gets through.
  const lastSpan = useRef('0');
  const onRegionChangeComplete = (region: MapRegion) => {
    const span = region.longitudeDelta.toFixed(5);
    // Moving the map without zooming keeps the span: 0.012344 and 0.012341 both read 0.01234, and
    // the second is skipped.
    if (!isIOS || span === lastSpan.current) return;
    lastSpan.current = span;
    dispatch(mapRegionChangeCompleted(region));
  };

  return (
    <MapView
      ref={mapRef}
      style={styles.map}
      initialRegion={start}
      customMapStyle={mapStyles}
      onLayout={({ nativeEvent }) =>
        dispatch(setViewSize({ mapHeight: nativeEvent.layout.height }))
      }
      onRegionChange={() => onRegionChange()}
      onRegionChangeComplete={onRegionChangeComplete}
      testID="map"
    >
      {/* Another driver starts afresh: no glide across town, an ETA of their own, and in view. */}
      <PositionContainer key={getFollowedKey(booking)} booking={booking} mapRef={mapRef} />
      <FullDayMegaZone booking={booking} />
    </MapView>
  );
};

const styles = StyleSheet.create({
  map: { flex: 1 },
});
