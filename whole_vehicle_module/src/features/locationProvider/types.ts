import type { LclAddress, Port } from '@common/booking/seaPlaces';
import type { MapPoint } from '@common/platform/map/types';
import type { AddressComponent } from '@common/state/actions';
import type { Id } from '@common/state/types';
import type { FirstStepLocation, LocationErrorFlags } from '@vehicle/core/firstStepTypes';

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

export type { LclAddress, Port };

/** Door to door, or port to door. */
export type LclServiceType = 'D2D' | 'P2D';

/** What the picker must know of the sea-freight booking that it finds a place for. */
export type LclLocationParams = {
  pickup?: LclAddress | null;
  dropOff?: LclAddress | null;
  /** The pickup of the booking that is edited is a port. */
  isShowPort?: boolean;
  isShowPortAsDefault?: boolean;
  flow?: 'create' | 'edit';
  /** Which end is being chosen. */
  isPickup?: boolean;
  serviceType?: LclServiceType;
  /** Only while editing: a changed end has to stay on this contract. */
  editData?: {
    pickupAddress: null;
    serviceType?: LclServiceType;
    contractDetailId: number;
    countryCode: string;
  };
};

type PickerCaller =
  | 'FTL_FIRST_STEP'
  | 'MY_LOCATION_SCREEN'
  | 'DOCUMENT_RETURN_SCREEN_STEP_TWO'
  | 'DOCUMENT_RETURN_SCREEN_BOOKING_DETAIL'
  | 'LCL';

export type LocationProviderParams = {
  from: PickerCaller;
  /** The stop of the first step that is being chosen. */
  locationKey?: string;
  location?: PickedLocation;
  /** -1 is a pickup, others count the destinations; absent where there is only one address. */
  locationIndex?: number;
  /** Looks up where the device is as soon as the picker opens. */
  isFetchCurrentLocation?: boolean;
  /** A saved location comes back to a picker that is open for sea freight. */
  forLclCreation?: boolean;
  lcl?: LclLocationParams;
};

/** A picked address for a form: a saved location's, or that of the document return. */
export type AddLocationData = {
  address?: string;
  location: Partial<MapPoint>;
  addressComponents?: AddressComponent[];
  countryCode: string;
};

/** A picked place for a stop of the first step. */
export type FirstStepParams = {
  geoLocation?: {
    data: PickedLocation;
    /** The stop's key. */
    key: string;
    /** The place comes from the saved locations, and its service area wasn't checked. */
    shouldCheckPickup?: boolean;
  };
};

declare module '@common/navigation/navigation' {
  interface RootParams {
    location_provider: LocationProviderParams;
  }
  interface CreationStackParams {
    firstStepParams?: FirstStepParams;
  }
}
