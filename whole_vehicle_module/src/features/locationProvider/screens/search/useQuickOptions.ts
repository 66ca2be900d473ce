/*
 * Gives the chips their actions: look up the device's position, open the saved locations, or take
 * a recipient from the phone's contacts. A position comes from a thunk and goes on to enterSearch
 * as a coordinate text, while a contact goes to the document return, the sea-freight booking or
 * the first step, depending on who opened the picker. The store's latest place request decides
 * whether a position is still wanted and whether the hook reports that it is locating.
 */
import { CommonMoengage } from '@common/analytics/moengage';
import { openOnTop } from '@common/navigation/navigation';
import { Modules, MY_LOCATION_STACK } from '@common/navigation/routes';
import { setLCLLocationContacts, updateFirstStepLocation } from '@common/state/actions';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Toast } from '@common/ui/Toast';
import { splitDialCode, withDialCode } from '@common/utils/phone';
import { getDialCodeFromPhone } from '@vehicle/booking/formats';
import { openPhoneContact } from '@vehicle/core/openPhoneContact';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import { setPhoneContact } from '@vehicle/features/createBooking/returnAddress/documentReturnSlice';
import { showLocationPermissionPopupThunk } from '@vehicle/features/createBooking/stops/location';
import { pointOf } from '@vehicle/features/createBooking/stops/stops';
import { translate } from '@vehicle/translate';
import { useEffect, useState } from 'react';
import { useLocationProviderScreenParams, useLocationProviderValues } from '../../LocationContext';
import { checkLogin } from '../../loginGate';
import { getDevicePosition } from '../../search';
import { useCheckLocation } from '../../useCheckLocation';
import { isForDocumentReturn } from '../../useLocationProviderBack';

/** What the chips under the search box do. */
export const useQuickOptions = () => {
  const params = useLocationProviderScreenParams();
  const { from, locationKey, locationIndex, isFetchCurrentLocation } = params;
  const { selectedLocation, updateSelectedLocation, lclData } = useLocationProviderValues();
  const { enterSearch } = useCheckLocation();
  const countryCode = useCountryCode();
  const dispatch = useAppDispatch();

  const [positionRequest, setPositionRequest] = useState('');
  // True only while the store's latest place request is the one started here, so a newer request
  // ends it without a call to this hook.
  const isLocating = useAppSelector(
    ({ vehicle }) =>
      positionRequest !== '' && vehicle.locationProvider.placeRequest === positionRequest,
  );

  const fetchCurrentLocation = async (preventGoBack: boolean) => {
    // The dispatched promise carries its request id before it settles. Unwrapping it in the same
    // step would lose the id that isLocating compares.
    const request = dispatch(getDevicePosition());
    setPositionRequest(request.requestId);
    const answer = await request.unwrap();
    setPositionRequest('');
    // What the customer has typed or chosen meanwhile counts.
    if (!answer) return;
    // A null answer was overtaken and stays silent. An answer without a position was still
    // awaited, so that one is told.
    const { position } = answer;
    if (!position) return Toast.show(translate('canNotDetectLocation'));
    // Latitude comes first: 10.5 and 106.7 give "10.5,106.7".
    const input = `${position.latitude},${position.longitude}`;
    await enterSearch({ input, isCurrentLocation: true, preventGoBack });
  };
  useEffect(() => {
    // Passing true keeps the picker open, so that the customer sees the position before setting
    // it; the chip passes false.
    if (isFetchCurrentLocation) fetchCurrentLocation(true);
  }, [isFetchCurrentLocation]);

  const onCurrentLocation = () => {
    const enter = () => fetchCurrentLocation(false);
    // Sea freight asks for the position directly. Otherwise the popup thunk gets the same function
    // for both callbacks, so the lookup runs whichever of them it calls.
    if (lclData) enter();
    else dispatch(showLocationPermissionPopupThunk(enter, enter));
  };

  const onSavedLocations = () =>
    dispatch(
      checkLogin(() =>
        openOnTop(Modules.GENERAL_MODULE, {
          stack: MY_LOCATION_STACK.MY_LOCATION_SCREEN,
          navigateFrom: from,
          locationKey,
          locationIndex,
        }),
      ),
    );

  /** The contact of the stop that is being chosen, chosen already or not. */
  const setRecipient = (recipientName: string, recipientPhone: string) => {
    if (selectedLocation) {
      const { isOSAError, isOutSideCountryErr } = selectedLocation;
      updateSelectedLocation({ ...selectedLocation, recipientPhone, recipientName });
      // The tracked position is the index plus one: a pickup at -1 gives 0, the first destination
      // gives 1. Comparing with undefined keeps index 0 from counting as absent.
      CommonMoengage.trackSetLocation({
        latLng: pointOf(selectedLocation),
        source: 'Contacts',
        product: 'FTL',
        isOSA: Boolean(isOSAError || isOutSideCountryErr),
        position: locationIndex === undefined ? undefined : locationIndex + 1,
      });
    }
    if (locationKey) {
      const data = { recipientPhone, recipientName };
      dispatch(updateFirstStepLocation({ data, key: locationKey }));
    }
  };

  const onPhoneContacts = async () => {
    // Without a readable contact nothing changes.
    const picked = await openPhoneContact().catch(() => undefined);
    // Covers a failed call and a contact without a number alike.
    if (!picked?.selectedPhone?.number) return;
    const name = picked.contact?.name ?? '';
    const answer = await VehicleNativeFunction.formatPhoneNumber(picked.selectedPhone.number);
    const phoneNumber = answer?.phoneNumber ?? '';
    const givenCode = answer?.dialCode ?? '';
    // The document return takes the number unsplit and the dial code as given, even when empty, so
    // it has to leave before the split below.
    if (isForDocumentReturn(from)) {
      dispatch(setPhoneContact({ phoneNumber, name, dialCode: givenCode }));
      return;
    }
    // The formatter's own dial code wins; one is worked out from the number and the country code
    // only when it gave none.
    const { phone, dialCode } = splitDialCode(
      phoneNumber,
      givenCode || getDialCodeFromPhone(phoneNumber, countryCode),
    );
    // A first-step stop gets number and dial code joined again, whereas sea freight keeps them
    // apart.
    if (!lclData) return setRecipient(name, withDialCode(phone, dialCode));
    dispatch(
      setLCLLocationContacts({
        isPickup: Boolean(lclData.isPickup),
        data: { contactPhoneNumber: phone, contactName: name, dialCode },
      }),
    );
  };

  return { isLocating, onCurrentLocation, onSavedLocations, onPhoneContacts };
};
