/*
 * Takes a place from the picker to the sea-freight booking form. `checkForBooking` turns away
 * places without a position and runs the check thunk, which asks whether the place is served and,
 * for some edits, whether the contract stays the same. `handToBookingForm` then converts the
 * marked place and dispatches it to the pickup or the destination, and navigation closes the
 * picker or reopens it for the destination. The thunk's request id ties it to `placeRequest` in
 * the picker's state, so an answer that comes after the customer has moved on is dropped. Ports
 * skip the check.
 */
import type { LclGeoPayload } from '@common/booking/seaPlaces';
import { getNavigationRef, replaceRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import type { MapPoint } from '@common/platform/map/types';
import { onReceiveDestination, onReceivePickup } from '@common/state/actions';
import { createAppThunk } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { isSameId } from '@common/utils/isSameId';
import { splitDialCode } from '@common/utils/phone';
import { getDialCodeFromPhone } from '@vehicle/booking/formats';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { updateServiceArea } from '@vehicle/features/createBooking/services/updateServiceArea';
import { countryOf } from '@vehicle/features/createBooking/stops/geocoding';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { translate } from '@vehicle/translate';
import { type ContractEnd, checkLCLDropOffApi, checkLCLPickupApi, getLCLContract } from './lclApi';
import { locationProviderData, storeRecentLocation } from './recentPlaces';
import { isAwaited, tellFailure } from './search';
import type { LclAddress, LclLocationParams, LclServiceType, PickedLocation, Port } from './types';

type InsideRequest = { location: MapPoint; countryCode: string; isPickup?: boolean };

export const locationProviderHandlers = {
  /** Whether sea freight is fetched from, or brought to, a position. No answer counts as no. */
  checkInsideLCLLocation: async ({
    location: { latitude, longitude },
    countryCode,
    isPickup,
  }: InsideRequest): Promise<{ isInside: boolean; areaID?: Id | null }> => {
    try {
      // The two ends are asked of different services, and only the pickup's answer names an area.
      // So a destination never changes the current area.
      if (!isPickup) {
        const answer = await checkLCLDropOffApi(latitude, longitude);
        return { isInside: answer?.data?.isInside === true };
      }
      const answer = await checkLCLPickupApi({
        country_code: countryCode,
        locations: [{ lat: latitude, lng: longitude }],
      });
      return { isInside: answer?.is_inside === true, areaID: answer?.area_id };
    } catch {
      return { isInside: false };
    }
  },
};

type LclCheckRequest = {
  value: PickedLocation;
  /** The other end of the booking. */
  extraValue?: LclAddress | null;
  isEdit?: boolean;
  serviceType?: LclServiceType;
  /** The contract of the booking that is edited. */
  contractId?: number;
  isPickup?: boolean;
};

const toEnd = ({ latitude, longitude, address }: PickedLocation): ContractEnd => ({
  location: { latitude, longitude },
  address,
});

const isOnContract = async (request: LclCheckRequest) => {
  const { value, extraValue, isPickup, serviceType, contractId } = request;
  const picked = toEnd(value);
  // Without another end the spread adds nothing, and the end is sent without position or address
  // instead of throwing here.
  const other = toEnd({ ...extraValue?.location, address: extraValue?.address });
  // The contract depends on the direction, so the picked place has to take the role of the end
  // being edited.
  const [pickup, destination] = isPickup ? [picked, other] : [other, picked];
  const answer = await getLCLContract({ serviceType, pickup, destination });
  // The contract id stands in for the island: as long as the booking keeps its contract, the new
  // place is accepted.
  return isSameId(answer?.data?.contractDetailId, contractId);
};

/**
 * Checks one end of a sea-freight booking, and marks what is wrong with it. Without a result when
 * the contract can't be had, or when the customer has gone on to another place.
 */
const checkLclLLocation = createAppThunk(
  'LOCATION_PROVIDER/CHECK_LCL_LOCATION',
  async (
    request: LclCheckRequest,
    { dispatch, getState, requestId },
  ): Promise<PickedLocation | undefined> => {
    const { value, isEdit = false, serviceType, isPickup } = request;
    const { latitude = 0, longitude = 0, addressComponents } = value;
    // Read before the first `await`, so the comparison below is with the area that was current
    // when the check began.
    const { currentAreaId } = getState().setting;
    const { isInside, areaID } = await locationProviderHandlers.checkInsideLCLLocation({
      location: { latitude, longitude },
      countryCode: value.countryCode || countryOf(addressComponents) || 'id',
      isPickup,
    });
    // Repeated after each answer: by then another look-up may have begun, and a late result must
    // neither switch the area nor enter the recent places.
    if (!isAwaited(getState(), requestId)) return;
    const refused = { ...value, isOSAError: true, hasError: true };
    // Outside takes precedence over the island, and the island flag is reset in case an earlier
    // check had set it.
    if (!isInside) return { ...refused, isErrWhenChangeDiffIsland: false };

    // An edited pickup is compared whatever the service type, a destination only for `D2D`. With
    // `P2D`, or with no type, a new destination passes without a contract look-up.
    if (isEdit && (isPickup || serviceType === 'D2D')) {
      try {
        const isSameIsland = await isOnContract(request);
        if (!isAwaited(getState(), requestId)) return;
        if (!isSameIsland) return { ...refused, isErrWhenChangeDiffIsland: true };
      } catch {
        // A failed look-up says nothing about the place, so it isn't marked as refused;
        // `checkForBooking` takes the missing result for a failure.
        return;
      }
    }
    // The switch is started and not awaited. The comparison saves a request when a pickup lies in
    // the area that is current already.
    if (areaID && !isSameId(areaID, currentAreaId)) {
      dispatch(updateServiceArea({ areaId: areaID, countryCode: value.countryCode, isLCL: true }));
    }
    // Only a place that has passed gets this far, so refused ones don't show up among the recent
    // places.
    const recentlyList = locationProviderData.getRecentlyLocations();
    dispatch(storeRecentLocation({ location: value, recentlyList }));
    // All three flags are written, since `value` may be the result of an earlier, refused check.
    return { ...value, hasError: false, isOSAError: false, isErrWhenChangeDiffIsland: false };
  },
);

export const LclLocationProviderThunkActions = { checkLclLLocation };

/** Checks a place for the end that the picker was opened for. */
export const checkForBooking =
  (
    value: PickedLocation,
    lcl: LclLocationParams = {},
  ): AppThunk<Promise<PickedLocation | undefined>> =>
  async (dispatch) => {
    // The services would take it for a place that isn't served.
    if (!isLocated(value)) return void Toast.show(translate('isNotRecognizedDescription'));
    // The request is kept apart from its result because the id is needed afterwards. `extraValue`
    // is the opposite end: the drop-off when a pickup is picked, and the other way round.
    const request = dispatch(
      checkLclLLocation({
        value,
        extraValue: lcl.isPickup ? lcl.dropOff : lcl.pickup,
        isEdit: lcl.flow === 'edit',
        serviceType: lcl.serviceType,
        contractId: lcl.editData?.contractDetailId,
        isPickup: lcl.isPickup,
      }),
    );
    const checked = await request.unwrap().catch(() => undefined);
    // The id goes along because a missing result can also mean that the customer has gone on, not
    // just that something failed.
    if (!checked) dispatch(tellFailure(request.requestId, 'textErrorSomethingWentWrong'));
    return checked;
  };

/** The number apart from its dial code; whole when the host can't read it. */
const splitPhone = async ({ recipientPhone, countryCode = 'id' }: PickedLocation) => {
  const whole = { contactPhoneNumber: recipientPhone };
  if (!recipientPhone) return whole;
  try {
    const answer = await VehicleNativeFunction.formatPhoneNumber(recipientPhone);
    const number = answer?.phoneNumber ?? '';
    // The host's dial code comes first; the one derived from the number and the country steps in
    // when it gives none.
    const given = answer?.dialCode || getDialCodeFromPhone(recipientPhone, countryCode);
    // With `+66812345678` the number comes out as `812345678` and the code as `66`, even if the
    // country is left at `id`.
    const { phone: contactPhoneNumber, dialCode } = splitDialCode(number, given);
    // If nothing remains once the code is off, the number is handed over whole, without a dial
    // code.
    return contactPhoneNumber ? { contactPhoneNumber, dialCode } : whole;
  } catch {
    return whole;
  }
};

/**
 * A place counts as inside unless a check has marked it, so this has to follow the check. Without
 * a readable phone number the payload has no `dialCode`.
 */
export const convertToLCLGeo = async (place: PickedLocation): Promise<LclGeoPayload> => ({
  address: place.address,
  latitude: place.latitude,
  longitude: place.longitude,
  addressComponents: place.addressComponents,
  countryCode: place.countryCode,
  contactName: place.recipientName,
  ...(await splitPhone(place)),
  locationDetail: place.description,
  isInside: !place.isOSAError,
  islandChangeDetected: place.isErrWhenChangeDiffIsland,
});

/** Gives a checked place to the sea-freight booking form. */
export const handToBookingForm =
  (location: PickedLocation, isPickup?: boolean): AppThunk<Promise<LclGeoPayload>> =>
  async (dispatch) => {
    const payload = await convertToLCLGeo(location);
    // The payload also goes back to the caller, which decides from its flags where to go next.
    dispatch(isPickup ? onReceivePickup(payload) : onReceiveDestination(payload));
    return payload;
  };

const goBack = () => {
  const navigation = getNavigationRef();
  if (navigation.canGoBack()) navigation.goBack();
};

/** The picker turns into the one for the destination, if there is none yet, and closes otherwise. */
export const goOnAfterPickup = (pickup: LclAddress, lcl: LclLocationParams | undefined) => {
  // With the other end known there is nothing left to ask for, as when the pickup of a complete
  // booking is edited.
  if (!lcl || lcl.dropOff) return goBack();
  // Replacing the route keeps the finished pickup picker out of the way back. A known service type
  // is kept; otherwise a port gives `P2D` and an address leaves it open.
  replaceRoute(Modules.LOCATION_PROVIDER, {
    from: 'LCL',
    locationIndex: 0,
    lcl: {
      pickup: { ...pickup, isInside: true },
      dropOff: null,
      isShowPort: false,
      isShowPortAsDefault: false,
      flow: lcl.flow ?? 'create',
      isPickup: false,
      serviceType: lcl.serviceType ?? (pickup.portId ? 'P2D' : undefined),
    },
  });
};

/**
 * Only the position and the address go on to the next picker; the error flags and the contact stay
 * behind.
 */
export const toLclAddress = ({
  latitude,
  longitude,
  address,
  addressComponents,
}: PickedLocation): LclAddress => ({
  location: { latitude, longitude },
  address,
  addressComponents,
});

/** A chosen port is the pickup as it stands: no check follows. */
export const selectPort =
  (port: Port, lcl: LclLocationParams | undefined): AppThunk =>
  (dispatch) => {
    // The form gets the port before the picker is replaced or closed.
    dispatch(onReceivePickup(port));
    goOnAfterPickup(port, lcl);
  };

/** A saved location was chosen for the sea-freight booking that the picker is open for. */
export const checkLocationFromMyLocationThunk =
  (location: PickedLocation, lcl: LclLocationParams | undefined): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const checked = await dispatch(checkForBooking(location, lcl));
    // The customer has been told already, and the picker stays open for another choice.
    if (!checked) return;
    const { isInside, islandChangeDetected } = await dispatch(
      handToBookingForm(checked, lcl?.isPickup),
    );
    // A refused place has reached the form too, flags included, and the picker closes. Only an
    // accepted pickup leads on to the destination.
    if (!isInside || islandChangeDetected || !lcl?.isPickup) return goBack();
    goOnAfterPickup(toLclAddress(location), lcl);
  };
