import type { Read } from '@common/api/read';
import type { FtlTimeType } from '@common/booking/enums';
import type { PlaceContact } from '@common/booking/placeContact';
import type { MapPoint } from '@common/platform/map/types';
import type { AddressComponent } from '@common/state/actions';
import type { Id } from '@common/state/types';
import type { extraAtStop } from './bookingRecord';
import type { LocationType } from './locationKeys';
import type * as served from './services';

export type ExtraRequirementLocation = Read<typeof extraAtStop> & {
  // --- Added by the app ---
  masterId?: Id | null;
  name?: string | null;
  amount?: number | null;
  is_flat_per_location?: boolean | null;
};

export type LocationErrorFlags = {
  /** Next was pressed and no stop had been entered. */
  isEmptyErr?: boolean;
  isDistanceErr?: boolean;
  /** Outside the service area. */
  isOSAError?: boolean;
  isOutSideCountryErr?: boolean;
  /** Outside the full-day zone. */
  isFMZErr?: boolean;
  /** Names the address parts that are missing. */
  lazyAddressErr?: string;
};

/** A stop of the first step: pickup, drop-off or return leg. Position 0, 0 means none yet. */
export type FirstStepLocation = LocationErrorFlags & {
  key: string;
  type: LocationType;
  id?: Id;
  address?: string;
  /** What the place is called, where it has a name of its own. */
  locationName?: string;
  latitude?: number;
  longitude?: number;
  addressComponents?: AddressComponent[];
  countryCode?: string;
  contactId?: Id | null;
  contact?: Record<string, unknown> | null;
  description?: string;
  recipientName?: string;
  recipientPhone?: string;
  /** Without its plus. */
  contactDialCode?: string;
  /** What of these came with the place, and goes with it. */
  broughtContact?: PlaceContact;
  isPhoneMask?: boolean;
  isPayer?: boolean;
  needPod?: boolean;
  needCod?: boolean;
  podNote?: string;
  codNote?: string;
  codInvoiceFees?: number;
  extraRequirementLocations?: ExtraRequirementLocation[];
  isSkipCheckExtService?: boolean;
  isRoundTripLocation?: boolean;
};

/**
 * A place as the address picker takes it, checks it and hands it back. Each source fills its own
 * fields. A stop of the first step is one, too.
 */
export type PickedLocation = LocationErrorFlags &
  Pick<
    FirstStepLocation,
    /** 0 for a searched place. */
    | 'id'
    | 'address'
    /** 0, 0 in a suggestion that hasn't been looked up yet. */
    | 'latitude'
    | 'longitude'
    | 'addressComponents'
    /** In lower case. */
    | 'countryCode'
    | 'contactId'
    | 'contact'
    | 'recipientName'
    | 'recipientPhone'
    | 'contactDialCode'
    | 'description'
    | 'isSkipCheckExtService'
  > & {
    placeId?: string;
    /** Who knows the place: "DG" is the outside map provider. */
    source?: string;
    /** Of a saved location. */
    locationName?: string;
    /** Of a place that the server keeps as recently used. */
    recentId?: Id;
    shortenAddress?: string;
    address_detail?: string;
    /** Where the device is. */
    isCurrentLocation?: boolean;
    isFromMap?: boolean;
    /** The map has started there by itself. Nobody has chosen it. */
    isUnasked?: boolean;
    /** The stop that it was checked for. */
    firstStepLocationKey?: string;
    /** The picker stays open after a successful check. */
    preventGoBack?: boolean;
    /** Whatever is wrong with it, this is set. */
    hasError?: boolean;
    /** An edited sea-freight booking would end on another island. */
    isErrWhenChangeDiffIsland?: boolean;
  };

/** A picked address for a form: a saved location's, or that of the document return. */
export type AddLocationData = {
  address?: string;
  location: Partial<MapPoint>;
  addressComponents?: AddressComponent[];
  countryCode: string;
};

export type QuickChoice = Read<typeof served.quickChoice>;

export type TimeTypeSelection = {
  /** What is booked; a quick choice shows another `displayType`. */
  type: FtlTimeType;
  displayType?: FtlTimeType;
  /** ISO 8601. A plain immediate booking has none. */
  pickupTime?: string;
  quickChoice?: QuickChoice;
  isDataFromDeepLink?: boolean;
};

export type { TimeTypeButton } from './services';
export type VehicleTypeSettings = Read<typeof served.vehicleTypeSettings>;
export type TimeTypeExplanation = Read<typeof served.timeTypeExplanation>;
export type VehicleType = Read<typeof served.vehicleType>;
export type ServiceType = Read<typeof served.serviceType>;
export type CachedServiceType = Read<typeof served.services>;
export type ServiceSetting = Read<typeof served.serviceSetting>;
export type ServiceAreaData = Read<typeof served.serviceArea>;

export type LocationCorrection = Read<typeof served.locationCorrection>;

/** The drop-offs in the best order, and in the customer's. */
export type RouteCache = {
  optimizeRoutes: MapPoint[];
  locations: FirstStepLocation[];
  oldLocations: FirstStepLocation[];
};

/** The drawn route of a round trip, and the stops that it was computed for. */
export type RoundTripRoute = { route: MapPoint[]; oldLocations: FirstStepLocation[] };

/** Service, vehicle and time type for which step two was last prepared. */
export type BookingCreating = { serviceId?: Id; vehicleId?: Id; timeType?: FtlTimeType };
