/*
 * Shows the route on a map with its pins, port dots and legs. When the points are known and the
 * map is ready, it fits them between the header and the sheet. Each move of the map plans a new
 * measuring of the dashes, whose lengths go back into state and on to the lines. The parent hears
 * of drags by hand, so that it can clear the sheet away, and of the end of each move.
 */
import { MapView } from '@common/platform/map/MapView';
import type { MapHandle, MapRegion } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { useCoordinates, useGetIsD2D } from '@maritime/state/createBooking/hooks';
import { useMapStyle } from '@maritime/state/serverConfig/hooks';
import { LegLine } from '@maritime/ui/map/LegLine';
import { legsOf } from '@maritime/ui/map/legs';
import { MarkerCustom } from '@maritime/ui/map/pins';
import { useMapReady } from '@maritime/ui/map/useMapReady';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DotMap } from './DotMap';
import { type Dashes, measureDashes } from './dashes';

const FIT_DELAY = 300;
/**
 * The first is longer because it counts from the same moment as FIT_DELAY: the fit comes at 300 ms
 * and the measuring at 600.
 */
const DASH_DELAY = { afterFit: 600, afterMove: 300 };
/** Clear of the header and the sheet. */
const FIT_MARGINS = { top: 100, left: 50, right: 50, bottom: 400 };

export type RouteMapProps = { onDrag?: () => void; onFinishDrag?: () => void };

export const RouteMap = ({ onDrag, onFinishDrag }: RouteMapProps) => {
  const map = useRef<MapHandle>(null);
  const { top, bottom } = useSafeAreaInsets();
  const mapStyle = useMapStyle();
  const isD2D = useGetIsD2D();
  const points = useCoordinates();
  const { frLandPoint, frPortPoint, desLandPoint, desPortPoint, regionPoint } = points;
  const legs = legsOf(points, isD2D);
  // A region without a latitude isn't usable yet, so the map gets none.
  const region =
    regionPoint && regionPoint.latitude !== undefined ? (regionPoint as MapRegion) : undefined;

  const isReady = useMapReady();

  const [dashes, setDashes] = useState<Dashes>({});
  const dashTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Each call replaces the pending one, so a stream of region changes leads to one measuring after
  // the last. New lengths are merged into the held ones: a leg that couldn't be measured keeps its
  // earlier dash.
  const measureDashesIn = (delay: number) => {
    if (!isIOS) return;
    clearTimeout(dashTimer.current);
    dashTimer.current = setTimeout(() => {
      if (!map.current) return;
      measureDashes(map.current, legs).then(
        (measured) => setDashes((held) => ({ ...held, ...measured })),
        // The next move of the map measures again.
        () => {},
      );
    }, delay);
  };
  useEffect(() => () => clearTimeout(dashTimer.current), []);

  // An effect event sees the current legs without making them a dependency, which would fit the
  // map again on each render.
  const measureAfterFit = useEffectEvent(() => measureDashesIn(DASH_DELAY.afterFit));
  useEffect(() => {
    // The pickup may be known by its port alone, but both destination points are required.
    if (!isReady || !(frLandPoint ?? frPortPoint) || !desLandPoint || !desPortPoint) return;
    const known = [frLandPoint, frPortPoint, desLandPoint, desPortPoint].flatMap(
      (one) => one ?? [],
    );
    // With insets of 47 and 34 the padding is 147 at the top and 434 at the bottom.
    const edgePadding = {
      ...FIT_MARGINS,
      top: FIT_MARGINS.top + top,
      bottom: FIT_MARGINS.bottom + bottom,
    };
    const timer = setTimeout(
      () => map.current?.fitToCoordinates(known, { edgePadding, animated: false }),
      FIT_DELAY,
    );
    measureAfterFit();
    return () => clearTimeout(timer);
  }, [isReady, frLandPoint, frPortPoint, desLandPoint, desPortPoint, top, bottom]);

  return (
    <MapView
      ref={map}
      testID="shipment_map"
      style={StyleSheet.absoluteFill}
      initialRegion={region}
      region={region}
      customMapStyle={mapStyle}
      rotateEnabled
      pitchEnabled={false}
      showsCompass
      showsUserLocation
      onRegionChange={(_, { isGesture }) => {
        // The fit also changes the region, and must not hide the sheet as a drag does.
        if (isGesture) onDrag?.();
        measureDashesIn(DASH_DELAY.afterMove);
      }}
      onRegionChangeComplete={() => onFinishDrag?.()}
    >
      {isReady && (
        <>
          <MarkerCustom type="from" position={frLandPoint ?? frPortPoint} />
          {isD2D && frLandPoint && <DotMap type="from" position={frPortPoint} />}
          {desLandPoint && <DotMap type="to" position={desPortPoint} />}
          <MarkerCustom type="to" position={desLandPoint ?? desPortPoint} />
          {legs.map((leg) => (
            <LegLine key={leg.name} leg={leg} dash={dashes[leg.name]} />
          ))}
        </>
      )}
    </MapView>
  );
};
