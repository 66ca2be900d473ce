import type { MapHandle } from '@common/platform/map/types';
import type { TimeTypeSelection } from '@vehicle/core/firstStepTypes';
import { createContext, type ReactNode, type RefObject, useContext, useRef, useState } from 'react';
import {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

const MOVE = { duration: 70 };
const MOVES = 10;

/** A sideways shake that draws the eye to what is missing. However often it starts, it ends at 0. */
const useShake = (amplitude: number) => {
  const offset = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  const start = () => {
    const moves = Array.from({ length: MOVES }, (_, move) =>
      withTiming(move % 2 ? amplitude : -amplitude, MOVE),
    );
    offset.set(withSequence(...moves, withTiming(0, MOVE)));
  };
  return { style, start };
};

type ShakeStyle = ReturnType<typeof useShake>['style'];

/** What the parts of the first step share, so that they move together. */
export type MapValues = {
  /** 0: everything in place. 100: moved aside, while the customer drags the map. */
  translateValue: SharedValue<number>;
  translateWithTiming: (target: number) => void;
  mapRef: RefObject<MapHandle | null>;
  /** Opens the time-type options. */
  timeTypePressRef: RefObject<(() => void) | null>;
  /** Opens the pickup-date picker of a time type. */
  chooseTimeRef: RefObject<((type: TimeTypeSelection['type']) => void) | null>;
  // Heights that push what stands below or above them.
  editLabelHeightValue: SharedValue<number>;
  vehicleListHeightValue: SharedValue<number>;
  tallyHeightValue: SharedValue<number>;
  serviceNoteHeightValue: SharedValue<number>;
  serviceErrStyle: ShakeStyle;
  startServiceErr: () => void;
  vehicleErrStyle: ShakeStyle;
  startVehicleErr: () => void;
  pickerErrStyle: ShakeStyle;
  startPickerErr: () => void;
};

const MapValueContext = createContext<MapValues | null>(null);

export const MapValueProvider = ({ children }: { children?: ReactNode }) => {
  const translateValue = useSharedValue(0);
  const mapRef = useRef<MapHandle>(null);
  const timeTypePressRef: MapValues['timeTypePressRef'] = useRef(null);
  const chooseTimeRef: MapValues['chooseTimeRef'] = useRef(null);
  const editLabelHeightValue = useSharedValue(0);
  const vehicleListHeightValue = useSharedValue(0);
  const tallyHeightValue = useSharedValue(0);
  const serviceNoteHeightValue = useSharedValue(0);
  const service = useShake(3);
  const vehicle = useShake(3);
  const picker = useShake(2);

  // Kept from the first draw: effects and worklets of the parts hold on to these.
  const [values] = useState<MapValues>(() => ({
    translateValue,
    translateWithTiming: (target) => {
      translateValue.set(withTiming(target, { duration: 500 }));
    },
    mapRef,
    timeTypePressRef,
    chooseTimeRef,
    editLabelHeightValue,
    vehicleListHeightValue,
    tallyHeightValue,
    serviceNoteHeightValue,
    serviceErrStyle: service.style,
    startServiceErr: service.start,
    vehicleErrStyle: vehicle.style,
    startVehicleErr: vehicle.start,
    pickerErrStyle: picker.style,
    startPickerErr: picker.start,
  }));

  return <MapValueContext value={values}>{children}</MapValueContext>;
};

export const useMapValues = () => {
  const values = useContext(MapValueContext);
  if (!values) throw new Error('useMapValues must be called from within MapValueProvider!');
  return values;
};
