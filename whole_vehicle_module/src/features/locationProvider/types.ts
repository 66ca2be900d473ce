import type { LclAddress, Port } from '@common/booking/seaPlaces';
import type { PickedLocation } from '@vehicle/core/firstStepTypes';

export type { LclAddress, PickedLocation, Port };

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
