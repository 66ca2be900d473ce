import { isIOS } from '@common/platform/os';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { Id, ServerConfig } from '@common/state/types';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { getLazyAddressComponentError } from '@vehicle/core/addressComponents';
import { createContext, type ReactNode, useContext, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { mapOpened, searchChanged } from './locationProviderSlice';
import { locationProviderData } from './recentPlaces';
import type { LclLocationParams, LocationProviderParams, PickedLocation } from './types';

export const HEADER_HEIGHT = 56;

/** What the picker was opened for. */
export const useLocationProviderScreenParams = () =>
  useRoute<RouteProp<{ location_provider: LocationProviderParams }>>().params;

type LocationProviderValues = {
  /** The chosen place, with what is wrong with it. */
  selectedLocation: PickedLocation | null;
  updateSelectedLocation: (location: PickedLocation | null) => void;
  /** The map is shown in place of the search. */
  showMap: boolean;
  toggleShowMap: (isShown: boolean) => void;
  /** What the header leaves of the screen. */
  contentHeight: number;
  recentlyList: PickedLocation[];
  updateRecentlyList: (places: PickedLocation[]) => void;
  /** They are still on their way. */
  isRecentlyListAwaited: boolean;
  /** Only for sea freight. */
  lclData?: LclLocationParams;
  /** The port that the sea-freight booking starts at. */
  portIdSelected?: Id;
};

const LocationContext = createContext<LocationProviderValues | undefined>(undefined);

export const useLocationProviderValues = () => {
  const values = useContext(LocationContext);
  if (values) return values;
  throw new Error('useLocationProviderValues must be called from within LocationContextProvider!');
};

/** The settings may have changed since the place was chosen. */
const checkAgain = (
  { location, lcl }: LocationProviderParams,
  settings: ServerConfig,
): PickedLocation | null => {
  if (!location?.address) return null;
  const lazyAddressErr = getLazyAddressComponentError(location, settings, Boolean(lcl));
  return lazyAddressErr ? { ...location, lazyAddressErr } : location;
};

const NONE: PickedLocation[] = [];

/** What the screens of one open picker share. */
export const LocationContextProvider = ({ children }: { children: ReactNode }) => {
  const params = useLocationProviderScreenParams();
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const deviceHeight = useAppSelector(({ setting }) => setting.deviceHeight);
  const settings = useAppSelector(({ setting }) => setting.serverConfig);
  const [selectedLocation, updateSelectedLocation] = useState(() => checkAgain(params, settings));
  const [showMap, setShowMap] = useState(false);
  const [recentlyList, setRecentlyList] = useState<PickedLocation[]>();

  const toggleShowMap = (isShown: boolean) => {
    // Without its pin, an address for it must not replace what is chosen next.
    dispatch(isShown ? mapOpened() : searchChanged());
    setShowMap(isShown);
  };
  const updateRecentlyList = (places: PickedLocation[]) => {
    setRecentlyList(places);
    locationProviderData.setRecentlyLocations(places);
  };

  return (
    <LocationContext.Provider
      value={{
        selectedLocation,
        updateSelectedLocation,
        showMap,
        toggleShowMap,
        contentHeight: (isIOS ? height : deviceHeight) - HEADER_HEIGHT - top,
        recentlyList: recentlyList ?? NONE,
        updateRecentlyList,
        isRecentlyListAwaited: !recentlyList,
        lclData: params.lcl,
        portIdSelected: params.lcl?.isPickup ? (params.lcl.pickup?.portId ?? undefined) : undefined,
      }}
    >
      {children}
    </LocationContext.Provider>
  );
};
