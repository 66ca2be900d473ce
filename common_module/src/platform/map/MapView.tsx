/*
 * Draws the phones' Google map and its markers, lines and circles behind the same props and handle
 * as the browser's map. The map keeps its last laid-out size and whether a drag is going on in
 * refs, so that neither causes a render: the size limits the insets when places are fitted, and
 * the drag flag turns the library's stream of pan events into one start. Animated markers and
 * lines render their first value and then take shared values through animated props.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import PlatformMap, {
  MapCircle,
  MapMarker,
  MapPolyline,
  type MapStyleElement,
  PROVIDER_GOOGLE,
} from 'react-native-maps';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import { fitInsets, NO_INSETS } from './insets';
import type {
  AnimatedMarkerProps,
  AnimatedPolylineProps,
  CircleProps,
  MapHandle,
  MapViewProps,
  MarkerHandle,
  MarkerProps,
  PolylineProps,
} from './types';

/** The map of both phones. Everything that it draws is one of its children. */
export const MapView = ({
  ref,
  customMapStyle,
  onDragStart,
  onPanDrag,
  onRegionChangeComplete,
  onPoiClick,
  onLayout,
  ...props
}: MapViewProps) => {
  const map = useRef<PlatformMap>(null);
  const size = useRef({ width: 0, height: 0 });
  const isDragging = useRef(false);

  // Made once: each call reads the refs anew. The reads reject without a map, the moves do
  // nothing.
  useImperativeHandle(ref, (): MapHandle => {
    const setCamera: MapHandle['setCamera'] = (camera) => map.current?.setCamera(camera);
    return {
      getCamera: async () => {
        if (!map.current) throw new Error('The map is gone');
        return map.current.getCamera();
      },
      setCamera,
      animateCamera: (camera, { duration } = {}) => {
        // The library takes a duration of 0 for none.
        if (duration === 0) setCamera(camera);
        else map.current?.animateCamera(camera, { duration });
      },
      fitToCoordinates: (points, { edgePadding = NO_INSETS, animated } = {}) => {
        if (points.length === 0) return;
        const { width, height } = size.current;
        // Before the first layout the size is 0 by 0, and the insets go through as they are.
        const insets = width && height ? fitInsets(edgePadding, { width, height }) : edgePadding;
        map.current?.fitToCoordinates(points, { edgePadding: insets, animated });
      },
      pointForCoordinate: async (point) => {
        if (!map.current) throw new Error('The map is gone');
        return map.current.pointForCoordinate(point);
      },
    };
  }, []);

  // Without a listener the library gets no pan handler at all.
  const watchesDrags = Boolean(onDragStart || onPanDrag);
  return (
    <PlatformMap
      {...props}
      ref={map}
      provider={PROVIDER_GOOGLE}
      customMapStyle={customMapStyle?.length ? (customMapStyle as MapStyleElement[]) : undefined}
      showsIndoors={false}
      showsMyLocationButton={false}
      toolbarEnabled={false}
      moveOnMarkerPress={false}
      paddingAdjustmentBehavior="never"
      onLayout={(event) => {
        size.current = event.nativeEvent.layout;
        onLayout?.(event);
      }}
      onPanDrag={
        watchesDrags
          ? () => {
              // The flag is set after the first event, so three pans give one start and three
              // drags, until a region change completes.
              if (!isDragging.current) onDragStart?.();
              isDragging.current = true;
              onPanDrag?.();
            }
          : undefined
      }
      onRegionChangeComplete={(region, details) => {
        isDragging.current = false;
        onRegionChangeComplete?.(region, details);
      }}
      onPoiClick={onPoiClick && (({ nativeEvent }) => onPoiClick(nativeEvent.coordinate))}
    />
  );
};

/**
 * Gives the caller nothing but `redraw`, which does nothing while there is no native marker.
 */
const useRedraw = (ref: Ref<MarkerHandle> | undefined) => {
  const marker = useRef<MapMarker>(null);
  useImperativeHandle(ref, () => ({ redraw: () => marker.current?.redraw() }), []);
  return marker;
};

export const Marker = ({ ref, ...props }: MarkerProps) => (
  <MapMarker {...props} ref={useRedraw(ref)} />
);

const MovingMarker = Animated.createAnimatedComponent(MapMarker);

export const AnimatedMarker = ({ ref, position, ...props }: AnimatedMarkerProps) => {
  // Held from the first render, so that a later render repeats the same props while movement comes
  // through the animated ones.
  const [start] = useState(() => position.get());
  const animatedProps = useAnimatedProps(() => position.get());
  return <MovingMarker {...props} {...start} ref={useRedraw(ref)} animatedProps={animatedProps} />;
};

export const Polyline = (props: PolylineProps) => <MapPolyline {...props} />;

const MovingPolyline = Animated.createAnimatedComponent(MapPolyline);

export const AnimatedPolyline = ({ points, ...props }: AnimatedPolylineProps) => {
  // The points at mounting, for the first drawing; later ones skip React's render.
  const [coordinates] = useState(() => points.get());
  const animatedProps = useAnimatedProps(() => ({ coordinates: points.get() }));
  return <MovingPolyline {...props} coordinates={coordinates} animatedProps={animatedProps} />;
};

export const Circle = ({ refillAfter, strokeWidth = 0, ...props }: CircleProps) => {
  const circle = useRef<MapCircle>(null);
  const { fillColor, strokeColor } = props;
  // Sends the same colours once more after `refillAfter` milliseconds. New colours start the wait
  // again, and without the prop no timer is set.
  useEffect(() => {
    if (refillAfter === undefined) return;
    const timer = setTimeout(
      () => circle.current?.setNativeProps({ fillColor, strokeColor }),
      refillAfter,
    );
    return () => clearTimeout(timer);
  }, [refillAfter, fillColor, strokeColor]);
  return <MapCircle {...props} ref={circle} strokeWidth={strokeWidth} />;
};
