import { FTL_TIME_TYPE } from '@common/booking/enums';
import { changePlaceContact, type PlaceContact } from '@common/booking/placeContact';
import { changeUserAtStepOne, updateFirstStepLocation } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { now } from '@common/utils/now';
import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import { DISABLED_TYPE, setDisabledEditType } from '@vehicle/core/editLock';
import type {
  BookingCreating,
  CachedServiceType,
  FirstStepLocation,
  LocationCorrection,
  LocationErrorFlags,
  RoundTripRoute,
  RouteCache,
  ServiceAreaData,
  ServiceSetting,
  ServiceType,
  TimeTypeSelection,
  VehicleType,
} from '@vehicle/core/firstStepTypes';
import {
  LOCATION_TYPE,
  PICKUP_KEY,
  PREFIX_DROP_OFF_KEY,
  ROUND_TRIP_KEY,
} from '@vehicle/core/locationKeys';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { resolveSelection } from '../services/selection';
import { checkDistancePickUpAndLastLeg, isComplete } from '../stops/stops';
import { CHECK_LAST_LEG } from './enums';
import { OUTCOMES, OVERTAKEN } from './firstStepOutcomes';

export { PICKUP_KEY, PREFIX_DROP_OFF_KEY, ROUND_TRIP_KEY } from '@vehicle/core/locationKeys';
export { mergeLocations } from '../stops/stops';

export type FirstStepState = {
  pickupLocation: FirstStepLocation;
  /** Key of the stop whose row is open; empty for none. */
  expandingLocation: string;
  /** The drop-offs in visiting order. */
  locationPickerList: FirstStepLocation[];
  isShowMap: boolean;
  /** The drop-offs are in the server's best order. */
  isOptimizeRoute: boolean;
  /** The customer returns to the pickup, at a discount. */
  isReturnDiscount: boolean;
  isReturnDiscountVisible: boolean;
  serviceSetting: ServiceSetting | null;
  serviceList: ServiceType[];
  /** The place and the account that they were loaded for, if that is known. */
  servicesFor: string;
  serviceSelected: ServiceType | null;
  vehicleSelected: VehicleType | null;
  timeTypeSelected: TimeTypeSelection | null;
  /** The drop-off that is being dragged. */
  hoverLocation: (FirstStepLocation & { index: number }) | null;
  /** The pickup can't be served: a panel asks for another one in place of the pickers. */
  isShowPickupOSA: boolean;
  isShowScreenLoading: boolean;
  serviceAreaData: ServiceAreaData | null;
  /** The booking has changed so much that step two drops its extras. */
  resetExtraServices: boolean;
  routeCacheData: RouteCache | null;
  returnDiscountLocation: FirstStepLocation | null;
  roundTripRoute: RoundTripRoute | null;
  locationCorrection: LocationCorrection | null;
  ongoingBooking: VehicleBookingRecord | null;
  /** What the customer just tried to change in a booking that is edited: a kind, or a row's text. */
  disabledEditType: string;
  areLocationChanged: boolean;
  bookingCreating: BookingCreating | null;
  longHaulAddressValid: boolean;
  isShowMapOptions: boolean;
  /** The last estimate came while the first step was shown. */
  isUpdateTally: boolean;
  numberOfLocations: number;
  fullDayConfirmPopup: { visible: boolean; onNext?: () => void };
  isUserChanged: boolean;
  isMapMoving: boolean;
  comingServicePopup: { visible: boolean; data?: ServiceType };
  dashLineScaleIOS: number;
  mapHeight: number;
  loadingAfterLogin: boolean;
};

const NOWHERE = { address: '', latitude: 0, longitude: 0, addressComponents: [] };

const emptyDropOff = (key: string): FirstStepLocation => ({
  ...NOWHERE,
  key,
  type: LOCATION_TYPE.DROP_OFF,
});

const initialState: FirstStepState = {
  pickupLocation: { ...NOWHERE, key: PICKUP_KEY, type: LOCATION_TYPE.PICKUP },
  expandingLocation: '',
  locationPickerList: [emptyDropOff(`${PREFIX_DROP_OFF_KEY}1`)],
  isShowMap: true,
  isOptimizeRoute: false,
  isReturnDiscount: false,
  isReturnDiscountVisible: false,
  serviceSetting: null,
  serviceList: [],
  servicesFor: '',
  serviceSelected: null,
  vehicleSelected: null,
  timeTypeSelected: null,
  hoverLocation: null,
  isShowPickupOSA: false,
  isShowScreenLoading: false,
  serviceAreaData: null,
  resetExtraServices: false,
  routeCacheData: null,
  returnDiscountLocation: null,
  roundTripRoute: null,
  locationCorrection: null,
  ongoingBooking: null,
  disabledEditType: DISABLED_TYPE.NONE,
  areLocationChanged: false,
  bookingCreating: null,
  longHaulAddressValid: false,
  isShowMapOptions: false,
  isUpdateTally: false,
  numberOfLocations: 0,
  fullDayConfirmPopup: { visible: false },
  isUserChanged: false,
  isMapMoving: false,
  comingServicePopup: { visible: false },
  dashLineScaleIOS: 25,
  mapHeight: 0,
  loadingAfterLogin: false,
};

/** A reducer that stores its payload as it comes. */
const set =
  <Field extends keyof FirstStepState>(field: Field) =>
  (state: FirstStepState, { payload }: PayloadAction<FirstStepState[Field]>) => {
    state[field] = payload;
  };

const setPickup = (state: FirstStepState, place: Partial<FirstStepLocation>) => {
  const pickup = { key: PICKUP_KEY, type: LOCATION_TYPE.PICKUP };
  state.pickupLocation = { ...state.pickupLocation, ...place, ...pickup };
};

/** Pickup and drop-offs, and the return leg of a round trip. */
const stopsOf = ({
  pickupLocation,
  locationPickerList,
  isReturnDiscount,
  returnDiscountLocation,
}: FirstStepState) => [
  pickupLocation,
  ...locationPickerList,
  ...(isReturnDiscount && returnDiscountLocation ? [returnDiscountLocation] : []),
];

/** The contact of one stop, as step three sends it. */
export type StopContact = Pick<
  FirstStepLocation,
  'description' | 'recipientPhone' | 'recipientName' | 'isPhoneMask' | 'contactDialCode'
>;

/** What a booking that is made again, edited or renewed brings along. */
type DuplicateValues = {
  timeTypeSelected?: TimeTypeSelection | null;
  serviceSelected: ServiceType | null;
  vehicleSelected: VehicleType | null;
  locations: FirstStepLocation[];
  roundTripDiscount?: boolean;
  bookingCreating?: BookingCreating | null;
};

/** A place at which neither cash nor proof has been asked for. */
const withoutPapers = <Place extends Partial<FirstStepLocation>>(
  { podNote, codNote, needPod, ...place }: Place,
  needPodByDefault?: boolean,
) => ({
  ...place,
  needCod: false,
  codInvoiceFees: 0,
  ...(needPodByDefault !== undefined && { needPod: needPodByDefault }),
});

/** Flags that tell of a place. Another place comes with its own. */
const OUTDATED_FLAGS = {
  isOutSideCountryErr: undefined,
  isFMZErr: undefined,
  lazyAddressErr: undefined,
  isSkipCheckExtService: undefined,
} satisfies Partial<FirstStepLocation>;

/** Which saved or recent place a stop is. Another place is none, unless it says so itself. */
const OUTDATED_ORIGIN = {
  contactId: undefined,
  contact: undefined,
  locationName: undefined,
  recentId: undefined,
};

const contactOf = (stop: Partial<FirstStepLocation>): PlaceContact => ({
  name: stop.recipientName,
  phone: stop.recipientPhone,
  dialCode: stop.contactDialCode,
  detail: stop.description,
});

/** The contact of a stop that gets another place. */
const takeContact = (stop: FirstStepLocation, place: Partial<FirstStepLocation>) => {
  const before = stop.broughtContact ?? {};
  const { contact, brought } = changePlaceContact(contactOf(stop), before, contactOf(place));
  return {
    recipientName: contact.name,
    recipientPhone: contact.phone,
    contactDialCode: contact.dialCode,
    description: contact.detail,
    broughtContact: brought,
  } satisfies Partial<FirstStepLocation>;
};

const { onFirstStepNext, onPrepareToNext, onOptimizeRoute } = OUTCOMES;
const isWorking = isAnyOf(onPrepareToNext.pending, onOptimizeRoute.pending);
const isDone = isAnyOf(
  onFirstStepNext.rejected,
  onPrepareToNext.fulfilled,
  onPrepareToNext.rejected,
  onOptimizeRoute.fulfilled,
  onOptimizeRoute.rejected,
);

/** Where from, where to, when and with what: the first step of a new booking. */
export const firstStepSlice = createSlice({
  name: 'firstStep',
  initialState,
  reducers: {
    setLocationSelected: set('expandingLocation'),
    setLocationPickerList: set('locationPickerList'),
    updateDropOffs: set('locationPickerList'),
    setShowMap: set('isShowMap'),
    setOptimizeRoute: set('isOptimizeRoute'),
    setVehicleSelected: set('vehicleSelected'),
    setHoverLocation: set('hoverLocation'),
    setIsShowPickupOSA: set('isShowPickupOSA'),
    setShowScreenLoading: set('isShowScreenLoading'),
    setShowLoadingAfterLogin: set('loadingAfterLogin'),
    updateRoundTripRoute: set('roundTripRoute'),
    setLocationCorrectionData: set('locationCorrection'),
    updateVisibleReturnDiscount: set('isReturnDiscountVisible'),
    setOngoingBooking: set('ongoingBooking'),
    setLongHaulAddressValid: set('longHaulAddressValid'),
    setIsShowMapOptions: set('isShowMapOptions'),
    setIsUpdateTally: set('isUpdateTally'),
    toggleFullDayConfirmPopup: set('fullDayConfirmPopup'),
    toggleComingServicePopup: set('comingServicePopup'),
    setIsMapMoving: set('isMapMoving'),
    setFirstStepMapHeight: set('mapHeight'),

    // --- Stops ---

    addLocationPicker: {
      prepare: (address?: string) => ({ payload: address ?? '', meta: { now: now() } }),
      reducer: (state, { payload, meta }: PayloadAction<string, string, { now: number }>) => {
        const isTaken = (key: string) => state.locationPickerList.some((stop) => stop.key === key);
        let number = meta.now;
        while (isTaken(`${PREFIX_DROP_OFF_KEY}${number}`)) number += 1;
        const added = emptyDropOff(`${PREFIX_DROP_OFF_KEY}${number}`);
        state.locationPickerList.push({ ...added, address: payload, id: 0 });
        state.expandingLocation = '';
      },
    },
    /** Removes the drop-off whose row is open. */
    removeLocationPicker: (state) => {
      const { expandingLocation } = state;
      state.locationPickerList = state.locationPickerList.filter(
        ({ key }) => key !== expandingLocation,
      );
      state.expandingLocation = '';
    },
    setPickupLocation: (state, { payload }: PayloadAction<Partial<FirstStepLocation>>) =>
      setPickup(state, payload),
    /** Takes apart a list in the order of `mergeLocations`. */
    updateLocations: (state, { payload }: PayloadAction<FirstStepLocation[]>) => {
      const [pickup, ...others] = payload;
      if (!pickup) return;
      const returnLeg = state.isReturnDiscount ? others.pop() : undefined;
      state.returnDiscountLocation = returnLeg ?? null;
      if (payload.length > 1) state.locationPickerList = others;
      state.pickupLocation = pickup;
    },
    clearRouteCacheData: (state) => {
      state.routeCacheData = null;
      state.isOptimizeRoute = false;
    },
    renewOptimizeData: (
      state,
      { payload }: PayloadAction<{ cacheData: RouteCache; dropOffs: FirstStepLocation[] }>,
    ) => {
      state.routeCacheData = payload.cacheData;
      state.isOptimizeRoute = true;
      state.locationPickerList = payload.dropOffs;
    },
    setReturnDiscountCheck: (state, { payload }: PayloadAction<boolean>) => {
      state.isReturnDiscount = payload;
      if (payload) return;
      state.returnDiscountLocation = null;
      state.expandingLocation = '';
    },
    /**
     * Builds the return leg. A last drop-off at the pickup's place becomes it. The one that comes
     * with a booking keeps its cash and proof.
     */
    setReturnDiscountLocation: (
      state,
      { payload }: PayloadAction<{ limit: number; needPodByDefault?: boolean; isBooked?: boolean }>,
    ) => {
      const { pickupLocation, locationPickerList } = state;
      const last = locationPickerList.at(-1);
      const isBack =
        checkDistancePickUpAndLastLeg(pickupLocation, last) ===
          CHECK_LAST_LEG.LAST_LEG_SAME_AS_PICK_UP &&
        locationPickerList.filter(isComplete).length > 1;
      const isFull = locationPickerList.length >= payload.limit;
      if (isBack || isFull) state.locationPickerList = locationPickerList.slice(0, -1);

      const { id, ...place } = isBack && last ? last : pickupLocation;
      state.returnDiscountLocation = {
        ...(isBack && payload.isBooked ? place : withoutPapers(place, payload.needPodByDefault)),
        isRoundTripLocation: true,
        key: ROUND_TRIP_KEY,
        type: LOCATION_TYPE.RETURN_DISCOUNT,
      };
    },
    setNumberOfLocations: (state) => {
      state.numberOfLocations = state.locationPickerList.length + (state.isReturnDiscount ? 2 : 1);
    },

    // --- What is wrong with them ---

    /** Index -1 is the pickup. The return leg is never marked. */
    setLocationsErr: (
      state,
      { payload }: PayloadAction<LocationErrorFlags & { forAll?: boolean; indexes?: number[] }>,
    ) => {
      const { forAll, indexes = [], ...flags } = payload;
      const { pickupLocation, locationPickerList } = state;
      const stops = forAll
        ? [pickupLocation, ...locationPickerList]
        : indexes.map((index) => (index === -1 ? pickupLocation : locationPickerList[index]));
      for (const stop of stops) if (stop) Object.assign(stop, flags);
    },
    setLocationsLazyErr: (
      state,
      { payload }: PayloadAction<{ idx: number; lazyAddressErr: string }[]>,
    ) => {
      for (const { idx, lazyAddressErr } of payload) {
        const stop = idx === -1 ? state.pickupLocation : state.locationPickerList[idx];
        if (stop) stop.lazyAddressErr = lazyAddressErr;
      }
    },
    clearErrors: (state, { payload }: PayloadAction<LocationErrorFlags>) => {
      for (const stop of [state.pickupLocation, ...state.locationPickerList]) {
        Object.assign(stop, payload);
      }
    },

    // --- Service, vehicle, time ---

    setServiceList: (state, { payload }: PayloadAction<CachedServiceType | null | undefined>) => {
      if (!payload) return;
      const { data, ...setting } = payload;
      // What the host has kept of the same area will do for the pickup, too.
      const isSameArea = String(setting.area_id) === String(state.serviceSetting?.area_id);
      if (!isSameArea) state.servicesFor = '';
      state.serviceList = data ?? [];
      state.serviceSetting = setting;
    },
    /** The first vehicle type comes with its service. */
    setServiceSelected: (state, { payload }: PayloadAction<ServiceType | null>) => {
      state.serviceSelected = payload;
      const first = payload?.vehicle_types?.[0];
      if (first) state.vehicleSelected = first;
    },
    setTimeTypeSelected: (state, { payload }: PayloadAction<TimeTypeSelection | null>) => {
      state.timeTypeSelected = payload && {
        ...payload,
        displayType: payload.displayType || payload.type,
      };
      // The zone of a full day is drawn on it.
      if (payload?.type === FTL_TIME_TYPE.FULL_DAY) state.isShowMap = true;
    },
    updateTimeTypeSelected: (state, { payload }: PayloadAction<Partial<TimeTypeSelection>>) => {
      state.timeTypeSelected = { ...state.timeTypeSelected, ...payload } as TimeTypeSelection;
    },

    // --- The whole step ---

    /** The area stays where it is; everything else is new. */
    resetBookingCreationData: ({ serviceList, servicesFor, serviceSetting, serviceAreaData }) => ({
      ...initialState,
      serviceList,
      servicesFor,
      serviceSetting,
      serviceAreaData,
    }),
    setDuplicateValues: (state, { payload }: PayloadAction<DuplicateValues>) => {
      const [pickup, ...dropOffs] = payload.locations;
      if (payload.timeTypeSelected) state.timeTypeSelected = payload.timeTypeSelected;
      state.serviceSelected = payload.serviceSelected;
      state.vehicleSelected = payload.vehicleSelected;
      if (dropOffs.length) state.locationPickerList = dropOffs;
      if (pickup) {
        state.pickupLocation = pickup;
        // That was about another pickup.
        state.isShowPickupOSA = false;
      }
      if (payload.roundTripDiscount) state.isReturnDiscount = true;
      state.bookingCreating = payload.bookingCreating ?? null;
      // That was about the booking before, and would drop the extras that come with this one.
      state.resetExtraServices = false;
    },

    // --- For steps two and three ---

    /** Rows in the order of `mergeLocations`. */
    updateLocationsStepThreeAction: (
      state,
      { payload }: PayloadAction<{ data: StopContact[]; payer_position: number }>,
    ) => {
      const { data, payer_position } = payload;
      if (!state.pickupLocation.address) return;
      const fill = (stop: FirstStepLocation, position: number) => {
        const row = data[position];
        if (!row) return;
        stop.description = row.description || '';
        stop.recipientPhone = position === 0 ? row.recipientPhone : row.recipientPhone || '';
        stop.recipientName = row.recipientName;
        // A saved location brings its own code, which would come back over a changed one.
        if (stop.contactDialCode) stop.contactDialCode = row.contactDialCode;
        stop.isPhoneMask = row.isPhoneMask;
        stop.isPayer = payer_position === position;
      };
      fill(state.pickupLocation, 0);
      state.locationPickerList.forEach((stop, index) => {
        fill(stop, index + 1);
      });
      if (state.isReturnDiscount && state.returnDiscountLocation) {
        fill(state.returnDiscountLocation, data.length - 1);
      }
    },
    /** One row for each stop. The return leg has no extras of its own. */
    updateExtraRequirements: (
      state,
      {
        payload,
      }: PayloadAction<{
        extraRequirementId?: Id;
        masterId?: Id | null;
        data: { selected_amount?: number }[];
      }>,
    ) => {
      const position = (state.pickupLocation.extraRequirementLocations ?? []).findIndex(
        ({ extra_requirement_id, masterId }) =>
          isSameId(extra_requirement_id, payload.extraRequirementId) ||
          isSameId(masterId, payload.masterId),
      );
      if (position < 0) return;
      [state.pickupLocation, ...state.locationPickerList].forEach((stop, row) => {
        const extra = stop.extraRequirementLocations?.[position];
        if (extra && payload.data[row]) extra.selected_amount = payload.data[row].selected_amount;
      });
    },
    checkResetExtraServices: (state, { payload }: PayloadAction<BookingCreating>) => {
      const before = state.bookingCreating;
      if (before) {
        state.resetExtraServices =
          !isSameId(before.serviceId, payload.serviceId) ||
          !isSameId(before.vehicleId, payload.vehicleId) ||
          before.timeType !== payload.timeType;
      }
      state.bookingCreating = payload;
    },
    clearPodCod: (state, { payload }: PayloadAction<{ shouldKeepNote?: boolean } | undefined>) => {
      for (const stop of stopsOf(state)) {
        Object.assign(stop, { needCod: false, needPod: false, codInvoiceFees: 0 });
        if (payload?.shouldKeepNote) continue;
        delete stop.podNote;
        delete stop.codNote;
      }
    },
    /** Coming from step two, only when the booking has changed. */
    resetPodCod: (
      state,
      { payload }: PayloadAction<{ defaultPod?: boolean; isFromStepTwo?: boolean }>,
    ) => {
      if (payload.isFromStepTwo && !state.resetExtraServices) return;
      for (const stop of stopsOf(state)) {
        Object.assign(stop, { isPayer: false, needPod: payload.defaultPod, codInvoiceFees: 0 });
        delete stop.needCod;
        delete stop.podNote;
        delete stop.codNote;
      }
    },

    // --- The map ---

    /** Dashes are measured in ground metres on iOS: ten times what a point of the map covers. */
    updateFirstStepIOSDashLine: (state, { payload }: PayloadAction<{ latitudeDelta: number }>) => {
      const metres = payload.latitudeDelta * 111 * 1000;
      state.dashLineScaleIOS = state.mapHeight ? (10 * metres) / state.mapHeight : 25;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(setDisabledEditType, (state, { payload }) => {
        state.disabledEditType = payload;
      })
      .addCase(changeUserAtStepOne, (state, { payload }) => {
        state.isUserChanged = payload;
      })
      .addCase(updateFirstStepLocation, (state, { payload }) => {
        const { id, key: _, type, ...given } = payload.data as Partial<FirstStepLocation>;
        const isPoint = given.latitude !== undefined && given.longitude !== undefined;
        const isPlace = isPoint || Boolean(given.address);
        // Without a position of its own, a place must not keep that of the one before.
        const { latitude = 0, longitude = 0 } = given;
        const fields = isPlace ? { ...given, latitude, longitude } : given;
        const { pickupLocation, locationPickerList, returnDiscountLocation } = state;
        const isPickup = payload.key === PICKUP_KEY;
        const stop = isPickup
          ? pickupLocation
          : locationPickerList.find(({ key }) => key === payload.key);
        if (!stop) return;

        // A contact is no other place: what is wrong with that one stays.
        const isContact = !isPlace && fields.recipientName !== undefined;
        const { isDistanceErr, isOSAError } = isContact ? stop : fields;
        const outdated = isPlace && { ...OUTDATED_FLAGS, ...OUTDATED_ORIGIN };
        const place = { ...outdated, ...fields, isDistanceErr, isOSAError };
        const placeAt = (one: FirstStepLocation) =>
          isPlace ? { ...place, ...takeContact(one, fields) } : place;
        // With two stops alone, a leg of no length is the fault of both.
        const [onlyDropOff, ...others] = locationPickerList;
        const isPair = onlyDropOff !== undefined && others.length === 0;

        if (isPickup) {
          if (isPlace) {
            const isMoved =
              latitude !== pickupLocation.latitude && longitude !== pickupLocation.longitude;
            if (isMoved) state.areLocationChanged = true;
            state.isShowPickupOSA = Boolean(isOSAError || place.isOutSideCountryErr);
          }
          setPickup(state, placeAt(pickupLocation));
          if (isPair) onlyDropOff.isDistanceErr = isDistanceErr;
          if (state.isReturnDiscount && returnDiscountLocation) {
            Object.assign(returnDiscountLocation, placeAt(returnDiscountLocation));
          }
          return;
        }
        Object.assign(stop, placeAt(stop));
        if (isPair) pickupLocation.isDistanceErr = isDistanceErr;
        state.areLocationChanged = true;
      })
      .addCase(OUTCOMES.getAddressByGeocode.fulfilled, (state, { payload }) => {
        if (payload !== OVERTAKEN) setPickup(state, payload);
      })
      .addCase(OUTCOMES.getServicesData.fulfilled, (state, { payload }) => {
        if (payload === OVERTAKEN) return;
        state.loadingAfterLogin = false;
        if (!payload) return;
        Object.assign(state, resolveSelection(state, payload.serviceList), payload);
      })
      .addCase(OUTCOMES.getServicesData.rejected, (state) => {
        state.loadingAfterLogin = false;
      })
      .addCase(OUTCOMES.getServiceAreaData.fulfilled, (state, { payload }) => {
        if (payload !== OVERTAKEN) state.serviceAreaData = payload;
      })
      .addCase(OUTCOMES.getCustomerEarliestBooking.fulfilled, (state, { payload }) => {
        if (payload !== OVERTAKEN) state.ongoingBooking = payload;
      })
      .addMatcher(isWorking, (state) => {
        state.isShowScreenLoading = true;
      })
      .addMatcher(isDone, (state) => {
        state.isShowScreenLoading = false;
      }),
});

export const {
  setLocationSelected,
  setLocationPickerList,
  updateDropOffs,
  setShowMap,
  setOptimizeRoute,
  setVehicleSelected,
  setHoverLocation,
  setIsShowPickupOSA,
  setShowScreenLoading,
  setShowLoadingAfterLogin,
  updateRoundTripRoute,
  setLocationCorrectionData,
  updateVisibleReturnDiscount,
  setOngoingBooking,
  setLongHaulAddressValid,
  setIsShowMapOptions,
  setIsUpdateTally,
  toggleFullDayConfirmPopup,
  toggleComingServicePopup,
  setIsMapMoving,
  setFirstStepMapHeight,
  addLocationPicker,
  removeLocationPicker,
  setPickupLocation,
  updateLocations,
  clearRouteCacheData,
  renewOptimizeData,
  setReturnDiscountCheck,
  setReturnDiscountLocation,
  setNumberOfLocations,
  setLocationsErr,
  setLocationsLazyErr,
  clearErrors,
  setServiceList,
  setServiceSelected,
  setTimeTypeSelected,
  updateTimeTypeSelected,
  resetBookingCreationData,
  setDuplicateValues,
  updateLocationsStepThreeAction,
  updateExtraRequirements,
  checkResetExtraServices,
  clearPodCod,
  resetPodCod,
  updateFirstStepIOSDashLine,
} = firstStepSlice.actions;
