/*
 * Draws the map in the browser with Leaflet, behind the same props and handle as on the phones.
 * MapView makes the Leaflet map once after mounting and only then renders its children, which find
 * it through a context and add themselves to it in layout effects. Camera moves from code go
 * through `move`, which marks the motion as not the customer's until it ends or a drag or wheel
 * takes over; the region callbacks report that mark. Marker contents are React portals into
 * elements that Leaflet places, and animated values are written to Leaflet without a render.
 */
import 'leaflet/dist/leaflet.css';
import {
  circle,
  divIcon,
  type LatLngExpression,
  Map as LeafletMap,
  type Marker as LeafletMarker,
  type Polyline as LeafletPolyline,
  latLngBounds,
  marker,
  polyline,
  svg,
} from 'leaflet';
import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import { isIOS } from '../os';
import { readPosition } from '../position';
import { GroundLayer } from './GroundLayer';
import { currentGround } from './ground';
import { fitInsets, NO_INSETS } from './insets';
import { LabelLayer } from './LabelLayer';
import type {
  AnimatedMarkerProps,
  AnimatedPolylineProps,
  CircleProps,
  EdgeInsets,
  MapHandle,
  MapPoint,
  MapRegion,
  MapViewProps,
  MarkerProps,
  PolylineProps,
} from './types';

/**
 * MapView renders the provider only once its map exists, so null means that a child stands outside
 * of one.
 */
const MapContext = createContext<LeafletMap | null>(null);

const useMap = () => {
  const map = use(MapContext);
  if (!map) throw new Error('Markers, lines and circles are drawn inside a MapView');
  return map;
};

const onMap = ({ latitude, longitude }: MapPoint): [number, number] => [latitude, longitude];

const regionOf = (map: LeafletMap): MapRegion => {
  const [center, bounds] = [map.getCenter(), map.getBounds()];
  return {
    latitude: center.lat,
    longitude: center.lng,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
};

/**
 * The deltas span the whole area: latitude 50 with a delta of 2 reaches from 49 to 51.
 */
const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) =>
  latLngBounds(
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  );

/** Where the phones' maps start. */
const WORLD = { center: [0, 0] as LatLngExpression, zoom: 2 };
/**
 * In milliseconds, as callers give durations. Leaflet takes seconds, so 500 is handed on as 0.5.
 */
const MOVE_MS = 500;

/** The same map in the browser. */
export const MapView = (props: MapViewProps) => {
  const { ref, region, customMapStyle, minZoomLevel, maxZoomLevel, mapPadding, testID } = props;
  const frame = useRef<HTMLDivElement>(null);
  // The same map as in the state below. Handles and listeners made once read it here, while the
  // state makes the children render.
  const drawn = useRef<LeafletMap>(null);
  // The map's listeners are added once, at mounting, and find the props of the newest render here.
  const latest = useRef(props);
  // True while a move asked for by code goes on; `isGesture` is its opposite.
  const isOwnMove = useRef(false);
  const [map, setMap] = useState<LeafletMap | null>(null);

  useLayoutEffect(() => {
    latest.current = props;
  });

  // The mark is set before the change, because a move without animation fires its events during
  // the call.
  const move = (change: (map: LeafletMap) => void) => {
    if (!drawn.current) return;
    isOwnMove.current = true;
    change(drawn.current);
  };
  const frameArea = (area: LatLngExpression[], insets: EdgeInsets, animated: boolean) =>
    move((map) => {
      const { x: width, y: height } = map.getSize();
      // The insets are fitted to the size of this moment, so that they leave some of a small map
      // for the area.
      const { top, right, bottom, left } = fitInsets(insets, { width, height });
      map.fitBounds(latLngBounds(area), {
        paddingTopLeft: [left, top],
        paddingBottomRight: [right, bottom],
        animate: animated,
        duration: MOVE_MS / 1000,
      });
    });

  useLayoutEffect(() => {
    if (!frame.current) return;
    // With a `zoomSnap` of 0 the zoom may be a fraction, so an area fills the view instead of
    // dropping to the next whole level. The zoom limits are read here once; later changes of those
    // props don't reach the map.
    const map = new LeafletMap(frame.current, {
      attributionControl: false,
      zoomControl: false,
      zoomSnap: 0,
      bounceAtZoomLimits: false,
      fadeAnimation: false,
      keyboard: false,
      minZoom: minZoomLevel ?? 2,
      maxZoom: maxZoomLevel ?? 20,
      // Lines are there before the finger has pulled them in.
      renderer: svg({ padding: 1 }),
    });
    // Above the lines, which Leaflet draws in a pane at 400.
    map.createPane('views').style.zIndex = '600';
    drawn.current = map;

    // The customer takes over, also from a move of ours that is still going on.
    const takeOver = () => {
      isOwnMove.current = false;
    };
    frame.current.addEventListener('wheel', takeOver, { passive: true });
    map.on('dragstart', () => {
      takeOver();
      latest.current.onDragStart?.();
    });
    map.on('drag', () => latest.current.onPanDrag?.());
    map.on('move', () => {
      const { onRegionChange } = latest.current;
      onRegionChange?.(regionOf(map), { isGesture: !isOwnMove.current });
    });
    map.on('moveend', () => {
      // Read before the mark is cleared, so that the end of a move from code still counts as one.
      const isGesture = !isOwnMove.current;
      isOwnMove.current = false;
      latest.current.onRegionChangeComplete?.(regionOf(map), { isGesture });
    });
    // The listeners are in place by now, and the first view is marked as a move of code, so it
    // isn't reported as a gesture.
    const { initialRegion } = latest.current;
    isOwnMove.current = true;
    if (initialRegion) map.fitBounds(boundsOf(initialRegion), { animate: false });
    else map.setView(WORLD.center, WORLD.zoom);
    // Only after the first view is set: children project coordinates as soon as they mount, and
    // Leaflet can't do that without a view.
    setMap(map);

    const resized = new ResizeObserver(() => {
      // Under another screen it has no size. What moves it meanwhile goes by the last one.
      if (!frame.current?.clientWidth) return;
      // A flight goes on meanwhile, and still isn't the customer's move.
      const isFlying = isOwnMove.current;
      move((map) => map.invalidateSize({ pan: false, animate: false }));
      // A resize can fire its own `moveend`, which clears the mark, so the earlier value is put
      // back.
      isOwnMove.current = isFlying;
    });
    resized.observe(frame.current);
    return () => {
      resized.disconnect();
      drawn.current = null;
      // The library's timers for wheel, zoom and fling outlive the map: they move its empty pane.
      const pane = map.getPane('mapPane');
      // Without its listeners, a late event of the removed map calls none of the props.
      map.remove().off();
      Object.assign(map, { _mapPane: pane });
    };
  }, []);

  useImperativeHandle(ref, (): MapHandle => {
    // In the async methods this throw becomes a rejected promise. The moves do nothing when the
    // map is gone.
    const existing = () => {
      if (!drawn.current) throw new Error('The map is gone');
      return drawn.current;
    };
    return {
      getCamera: async () => {
        const { lat, lng } = existing().getCenter();
        return { center: { latitude: lat, longitude: lng }, zoom: existing().getZoom() };
      },
      setCamera: ({ center, zoom }) =>
        move((map) => {
          // What the camera leaves out stays as it is: a zoom alone keeps the centre, and a centre
          // alone keeps the zoom.
          map.setView(center ? onMap(center) : map.getCenter(), zoom ?? map.getZoom(), {
            animate: false,
          });
        }),
      animateCamera: ({ center, zoom }, { duration = MOVE_MS } = {}) =>
        move((map) => {
          const [target, level] = [center ? onMap(center) : map.getCenter(), zoom ?? map.getZoom()];
          // A flight is reckoned in the map's size, and a covered map has none.
          const { x, y } = map.getSize();
          if (duration === 0 || !x || !y) map.setView(target, level, { animate: false });
          else map.flyTo(target, level, { duration: duration / 1000 });
        }),
      fitToCoordinates: (points, { edgePadding = NO_INSETS, animated = true } = {}) => {
        if (points.length) frameArea(points.map(onMap), edgePadding, animated);
      },
      pointForCoordinate: async (point) => {
        const { x, y } = existing().latLngToContainerPoint(onMap(point));
        return { x, y };
      },
    };
  }, []);

  const { latitude, longitude, latitudeDelta, longitudeDelta } = region ?? {};
  // Depends on the four numbers, so a new object with the same region doesn't pull the map back
  // from where the customer has moved it.
  useEffect(() => {
    if (!region || !map) return;
    const bounds = boundsOf(region);
    // At once, as on the phones: during a zoom of its own the library drops the next region.
    frameArea([bounds.getSouthWest(), bounds.getNorthEast()], mapPadding ?? NO_INSETS, false);
  }, [map, latitude, longitude, latitudeDelta, longitudeDelta]);

  // As text, equal styles in a new array compare as the same, and the ground isn't drawn again at
  // each render.
  const styles = JSON.stringify(customMapStyle ?? []);
  // The children have moved the camera by now, so that nothing is drawn for the first one.
  useEffect(() => {
    if (!map) return;
    const ground = new GroundLayer(JSON.parse(styles)).addTo(map);
    // Shows wherever a tile hasn't been drawn yet.
    map.getContainer().style.background = currentGround().background(JSON.parse(styles));
    return () => {
      ground.remove();
    };
  }, [map, styles]);
  // Apart from the ground, so that a change of styles leaves the labels in place.
  useEffect(() => {
    const labels = map && new LabelLayer().addTo(map);
    return () => {
      labels?.remove();
    };
  }, [map]);

  return (
    <View style={[look.map, props.style]} onLayout={props.onLayout} testID={testID}>
      <div ref={frame} style={{ position: 'absolute', inset: 0 }} />
      {map && (
        <MapContext value={map}>
          {props.showsUserLocation && <DevicePosition />}
          {props.children}
        </MapContext>
      )}
    </View>
  );
};

/**
 * Reads the position once, after mounting, and doesn't follow it. Until there is an answer, or
 * when reading fails, nothing is drawn.
 */
const DevicePosition = () => {
  const [position, setPosition] = useState<MapPoint | null>(null);
  useEffect(() => {
    // An answer that comes after unmounting is dropped.
    let isShown = true;
    const show = (place?: MapPoint) => isShown && place && setPosition(place);
    readPosition().then(show, () => undefined);
    return () => {
      isShown = false;
    };
  }, []);
  return (
    position && (
      <Marker coordinate={position} anchor={{ x: 0.5, y: 0.5 }} zIndex={-1000}>
        <View style={look.halo}>
          <View style={look.dot} />
        </View>
      </Marker>
    )
  );
};

type Look = Omit<MarkerProps, 'coordinate' | 'rotation' | 'ref'>;

/** A view on the map. It is live: there are no pictures of it to be taken. */
const useMarker = (start: MapPoint, { anchor, zIndex = 0, onPress }: Look) => {
  const map = useMap();
  // One element for the marker's whole life: React fills it through the portal, and Leaflet moves
  // the icon around it.
  const [host] = useState(() => document.createElement('div'));
  const placed = useRef<LeafletMarker>(null);
  const pressed = useRef(onPress);
  // Leaflet fixes at creation whether a marker takes clicks, so the marker is made again when this
  // changes. A mere change of handler goes through the ref.
  const isPressable = Boolean(onPress);

  useLayoutEffect(() => {
    pressed.current = onPress;
  });
  useLayoutEffect(() => {
    const icon = divIcon({ html: host, className: '', iconSize: undefined });
    const added = marker(onMap(start), {
      icon,
      pane: 'views',
      interactive: isPressable,
      keyboard: false,
    });
    added.on('click', () => pressed.current?.());
    placed.current = added.addTo(map);
    return () => {
      placed.current = null;
      added.remove();
    };
  }, [map, isPressable]);
  // Far apart, so that a marker in the south doesn't lie above a higher one.
  useLayoutEffect(() => {
    // Runs after the effect that creates the marker, and again for a marker made anew, which would
    // start without an offset.
    placed.current?.setZIndexOffset(zIndex * 100_000);
  }, [zIndex, isPressable]);

  const { x, y } = anchor ?? { x: 0.5, y: 1 };
  const moveTo = (coordinate: MapPoint, rotation = 0, isExact = false) => {
    if (!placed.current) return;
    placed.current.setLatLng(onMap(coordinate));
    // Leaflet places on whole points, and what moves slowly would jerk from one to the next.
    const exact = map.project(onMap(coordinate));
    // The part of a pixel lost by rounding: at 100.3 Leaflet places on 100, and the remaining 0.3
    // goes into the transform.
    const rest = isExact ? exact.subtract(exact.round()) : { x: 0, y: 0 };
    // Puts the anchor on the coordinate: the default of 0.5 and 1 shifts by -50% and -100%, so the
    // bottom centre points at the place. The origin below is the same point, so turning doesn't
    // move it.
    host.style.transform = `translate(${rest.x}px, ${rest.y}px) translate(${-x * 100}%, ${-y * 100}%) rotate(${rotation}deg)`;
    host.style.transformOrigin = `${x * 100}% ${y * 100}%`;
  };
  useLayoutEffect(() => {
    Object.assign(host.style, { position: 'absolute', width: 'max-content', display: 'flex' });
  }, [host]);
  // Through a portal the children stay in React's tree and keep their contexts, though Leaflet
  // holds the element.
  return { moveTo, show: (children: ReactNode) => createPortal(children, host) };
};

/**
 * The browser shows the live element, so there is nothing to redraw, but callers may still ask for
 * it.
 */
const NO_REDRAW = { redraw: () => undefined };

export const Marker = ({ ref, coordinate, rotation, ...look }: MarkerProps) => {
  const { moveTo, show } = useMarker(coordinate, look);
  useImperativeHandle(ref, () => NO_REDRAW, []);
  // After every render, without a list of dependencies, so that a marker made anew also gets its
  // place and rotation.
  useLayoutEffect(() => moveTo(coordinate, rotation));
  return show(look.children);
};

export const AnimatedMarker = ({ ref, position, ...look }: AnimatedMarkerProps) => {
  // Where the marker is created. It isn't read again, since movement goes through `moveTo`.
  const [start] = useState(() => position.get());
  const { moveTo, show } = useMarker(start.coordinate, look);
  useImperativeHandle(ref, () => NO_REDRAW, []);
  // A render may have made the marker anew at its old start, so the present position is set again.
  useLayoutEffect(() => {
    const { coordinate, rotation } = position.get();
    moveTo(coordinate, rotation, true);
  });
  useAnimatedReaction(
    () => position.get(),
    ({ coordinate, rotation }) => moveTo(coordinate, rotation, true),
  );
  return show(look.children);
};

const EQUATOR = 40_075_016;
/** Of a usual Android phone. */
const PIXELS_A_POINT = 2.5;

/** Dashes have the lengths that the phone in play gives them. */
const dashesAt = (map: LeafletMap, pattern: number[] | undefined, latitude: number) => {
  // No pattern means an unbroken line.
  if (!pattern?.length) return undefined;
  // A circle of latitude shrinks towards the poles: at 60 degrees it is half the equator.
  const around = EQUATOR * Math.cos((latitude * Math.PI) / 180);
  // On iOS lengths count as metres: at zoom 10 on the equator a point covers 40075016 / (256 *
  // 1024), about 153, so a dash of 1530 is about 10 points long. Elsewhere they count as pixels,
  // and 25 gives 10 at any zoom.
  const unitsAPoint = isIOS ? around / (256 * 2 ** map.getZoom()) : PIXELS_A_POINT;
  // The least length of 0.1 keeps a tiny dash from being rounded to 0.
  return pattern.map((length) => Math.max(length / unitsAPoint, 0.1).toFixed(1)).join(' ');
};

const useLine = (start: MapPoint[], look: Omit<PolylineProps, 'coordinates'>) => {
  const map = useMap();
  const drawn = useRef<LeafletPolyline>(null);
  const { strokeColor = '#000', strokeWidth = 1, lineCap = 'round', lineDashPattern } = look;
  // Joined to a string, an equal pattern in a new array doesn't cause another painting.
  const pattern = lineDashPattern?.join();
  // The first point stands for the whole line; a line that starts empty is reckoned at the
  // equator.
  const latitude = start[0]?.latitude ?? 0;

  // Creates the line once for a map, from the first points. Later points come through the returned
  // function, which keeps the line and its style.
  useLayoutEffect(() => {
    const line = polyline(start.map(onMap), { interactive: false, smoothFactor: 0.2 }).addTo(map);
    drawn.current = line;
    return () => {
      drawn.current = null;
      line.remove();
    };
  }, [map]);
  useLayoutEffect(() => {
    const paint = () =>
      drawn.current?.setStyle({
        color: strokeColor,
        weight: strokeWidth,
        lineCap,
        dashArray: dashesAt(map, lineDashPattern, latitude),
      });
    paint();
    // Only lengths in metres change on the screen with the zoom; other lines keep the dashes
    // painted above.
    if (!isIOS || !pattern) return;
    map.on('zoomend', paint);
    return () => {
      map.off('zoomend', paint);
    };
  }, [map, strokeColor, strokeWidth, lineCap, pattern, latitude]);
  return (points: MapPoint[]) => {
    drawn.current?.setLatLngs(points.map(onMap));
  };
};

export const Polyline = ({ coordinates, ...look }: PolylineProps) => {
  const draw = useLine(coordinates, look);
  // The effects of `useLine` run before this one, so the line is there to be drawn into.
  useLayoutEffect(() => draw(coordinates), [coordinates]);
  return null;
};

export const AnimatedPolyline = ({ points, ...look }: AnimatedPolylineProps) => {
  const [start] = useState(() => points.get());
  const draw = useLine(start, look);
  // Each new value goes straight into the Leaflet line, without a render of this component.
  useAnimatedReaction(() => points.get(), draw);
  return null;
};

export const Circle = ({
  center,
  radius,
  fillColor,
  strokeColor,
  strokeWidth = 0,
}: CircleProps) => {
  const map = useMap();
  const { latitude, longitude } = center;
  // A change makes a new circle in place of the old one. The centre counts by its numbers, so an
  // equal centre in a new object changes nothing.
  useLayoutEffect(() => {
    const drawn = circle([latitude, longitude], {
      radius,
      interactive: false,
      fillColor,
      // The colour brings its own transparency.
      fillOpacity: 1,
      color: strokeColor,
      weight: strokeWidth,
      stroke: strokeWidth > 0,
    }).addTo(map);
    return () => {
      drawn.remove();
    };
  }, [map, latitude, longitude, radius, fillColor, strokeColor, strokeWidth]);
  return null;
};

/**
 * The `zIndex` of 0 makes the map a stacking context of its own, so that its panes, up to 600 and
 * more, don't rise above the views around it.
 */
const look = StyleSheet.create({
  map: { overflow: 'hidden', zIndex: 0 },
  halo: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(66, 133, 244, 0.16)',
  },
  dot: {
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 2.5,
    borderColor: 'white',
    backgroundColor: '#4285f4',
  },
});
