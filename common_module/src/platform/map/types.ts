import type { MapStyle } from '@common/state/types';
import type { ReactNode, Ref } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export type MapPoint = { latitude: number; longitude: number };
/** The visible part of the map: its centre and the degrees that it spans. */
export type MapRegion = MapPoint & { latitudeDelta: number; longitudeDelta: number };
type MapCamera = { center: MapPoint; zoom?: number };
export type EdgeInsets = { top: number; right: number; bottom: number; left: number };

/** What a map does when told to. All of it also works before the map has been drawn. */
export type MapHandle = {
  getCamera: () => Promise<MapCamera>;
  setCamera: (camera: Partial<MapCamera>) => void;
  /** Takes 500 ms where no duration is given; 0 moves at once. */
  animateCamera: (camera: Partial<MapCamera>, options?: { duration?: number }) => void;
  fitToCoordinates: (
    points: MapPoint[],
    options?: { edgePadding?: EdgeInsets; animated?: boolean },
  ) => void;
  /** Where a place lies in the view, in points. */
  pointForCoordinate: (point: MapPoint) => Promise<{ x: number; y: number }>;
};

export type MapMoveDetails = { isGesture?: boolean };

/** Markers never move the camera when pressed; the map has no buttons or indoor plans of its own. */
export type MapViewProps = {
  ref?: Ref<MapHandle>;
  initialRegion?: MapRegion;
  /** The camera goes there whenever its values change. */
  region?: MapRegion;
  /** Without rules, or with an empty list, the map looks as its provider draws it. */
  customMapStyle?: MapStyle[] | null;
  minZoomLevel?: number;
  maxZoomLevel?: number;
  /** Keeps the camera's centre away from what covers the map. */
  mapPadding?: EdgeInsets;
  /** The dot at the device's own position. Ask for the permission first. */
  showsUserLocation?: boolean;
  rotateEnabled?: boolean;
  pitchEnabled?: boolean;
  showsCompass?: boolean;
  /** Once for each time the customer begins to drag the map. */
  onDragStart?: () => void;
  /** Again and again while the map is dragged. */
  onPanDrag?: () => void;
  onRegionChange?: (region: MapRegion, details: MapMoveDetails) => void;
  /** The camera has come to rest, whoever moved it. */
  onRegionChangeComplete?: (region: MapRegion, details: MapMoveDetails) => void;
  onPoiClick?: (place: MapPoint) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

type MarkerLook = {
  /** The point of the view that stands on the place, as parts of its size; bottom centre by default. */
  anchor?: { x: number; y: number };
  /** Higher ones lie above. */
  zIndex?: number;
  /** Lies on the map and turns with it. */
  flat?: boolean;
  /**
   * Whether a phone takes a new picture of the view whenever it changes. That costs every frame: a
   * marker that changes seldom gets another `key` instead.
   */
  tracksViewChanges?: boolean;
  onPress?: () => void;
  testID?: string;
  children?: ReactNode;
};

export type MarkerHandle = {
  /** Takes a new picture of the view of a marker that doesn't follow its changes. */
  redraw: () => void;
};

/** Draws its children, any views, on a place. */
export type MarkerProps = MarkerLook & {
  ref?: Ref<MarkerHandle>;
  coordinate: MapPoint;
  /** Clockwise, in degrees. */
  rotation?: number;
};

/** A marker that moves without being drawn again. */
export type AnimatedMarkerProps = MarkerLook & {
  ref?: Ref<MarkerHandle>;
  position: Readonly<SharedValue<{ coordinate: MapPoint; rotation?: number }>>;
};

type LineLook = {
  strokeColor?: string;
  strokeWidth?: number;
  lineCap?: 'butt' | 'round' | 'square';
  lineJoin?: 'miter' | 'round' | 'bevel';
  miterLimit?: number;
  /** Follows the globe's curve between its points. The browser's map draws it straight. */
  geodesic?: boolean;
  /** Lengths of dash and gap: metres of ground on iOS, pixels of the screen on Android. */
  lineDashPattern?: number[];
  zIndex?: number;
};

export type PolylineProps = LineLook & { coordinates: MapPoint[] };

/** A line whose points move without being drawn again. */
export type AnimatedPolylineProps = LineLook & { points: Readonly<SharedValue<MapPoint[]>> };

export type CircleProps = {
  center: MapPoint;
  /** Metres. */
  radius: number;
  fillColor?: string;
  strokeColor?: string;
  /** None by default. */
  strokeWidth?: number;
  /** iOS now and then draws a new circle without its colours. They are set again after so many ms. */
  refillAfter?: number;
};
