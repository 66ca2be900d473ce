/*
 * Two commands that act on one stop of the open booking, both finding it by its position in the
 * stored list. One sends a note to the server through a shared queue and hands back the reply's
 * object; the other asks no server and passes the stop's data to a form in the general module.
 */
import { openOnTop } from '@common/navigation/navigation';
import { Modules, MY_LOCATION_STACK } from '@common/navigation/routes';
import type { AppThunk } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { getPhoneNumber } from '../formats';
import { updateLocationsApi } from '../state/api';
import { createBookingCommand } from '../state/createBookingCommand';
import { reportStatus, SOMETHING_WRONG } from '../state/failures';
import { latestStopChange } from '../state/getBookingDetail';

// A slow one must not replace the one that was saved after it.
const notes = createShared<Awaited<ReturnType<typeof updateLocationsApi>>>();

/** Saves a stop's note. Who asks explains a failure. */
export const updateLocations = createBookingCommand(
  'VEHICLE/UPDATE_LOCATIONS_NOTE',
  async ({ note, position }: { note: string; position: number }, { booking }) => {
    const stopId = booking.locations?.[position]?.id;
    // A position outside the list, or a stop without an id, ends here before anything is queued.
    if (!stopId) throw SOMETHING_WRONG;
    const save = () => updateLocationsApi(stopId, 'note', { description: note });
    const reply = await notes.queue(save, stopId);
    // Reached only when the await has not thrown, so a failed save leaves `latestStopChange` as it
    // was.
    latestStopChange.cancel();
    return reply?.object;
  },
  reportStatus,
);

/** Opens the form that keeps a stop among the saved locations. */
export const saveLocationThunk =
  (position: number): AppThunk =>
  (_dispatch, getState) => {
    // The empty object lets this destructure before a booking has come; the stop is then undefined
    // and no form opens.
    const { locations, country_code } = getState().vehicle.booking.detail ?? {};
    const stop = locations?.[position];
    if (!stop) return;
    // The booking's country lets a national number be read. One that cannot be parsed stays whole,
    // with an empty dial code.
    const { dialCode, phone } = getPhoneNumber(stop.recipient_phone ?? '', country_code);
    openOnTop(Modules.GENERAL_MODULE, {
      stack: MY_LOCATION_STACK.ADD_EDIT_SCREEN,
      addLocationData: {
        phone: { phoneNumber: phone, dialCode },
        name: stop.recipient_name,
        countryCode: country_code,
        addressComponents: stop.address_components,
        locationId: String(stop.id ?? ''),
        address: stop.name,
        location: { longitude: stop.longitude, latitude: stop.latitude },
      },
      navigateFrom: 'FTLBookingDetail',
    });
  };
