import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { AppDispatch, AppThunk } from '@common/state/types';
import { createLatest, createShared } from '@common/state/underWay';
import { delay } from '@common/utils/delay';
import { BOOKING_MODE, type BookingMode } from '@vehicle/core/enums';
import type { FirstStepLocation, TimeTypeSelection } from '@vehicle/core/firstStepTypes';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import dayjs from 'dayjs';
import { getDestinationLimit } from '../account/accountRules';
import { getServicesData } from '../services/loadServices';
import {
  clearRouteCacheData,
  setDuplicateValues,
  setReturnDiscountCheck,
  setReturnDiscountLocation,
  updateDropOffs,
  updateRoundTripRoute,
} from '../state/firstStepSlice';
import type { BookedChoices } from './bookedChoices';
import { getLocationsFromBooking, getTimeTypeToBookingAgain } from './bookingConversion';

export type Booked = VehicleBookingRecord & BookedChoices;

/** Of two bookings that are to fill the form, the later one does. */
export const latestFilling = createLatest();

const openings = createShared<void>();

/** Whether a first step that goes now makes room for one whose mode is set already. */
export const isFormOpening = () => Boolean(openings.underWay());

/** Gives the first step the time to take the place of an earlier one. */
export const waitForFirstStep = (ms: number) => openings.newest(() => delay(ms));

const getTimeSelection = (booking: Booked, mode: BookingMode): TimeTypeSelection | undefined => {
  const type = getTimeTypeToBookingAgain(booking) as FtlTimeType | undefined;
  if (!type) return;
  const isImmediate = type === FTL_TIME_TYPE.IMMEDIATE;
  // "Within an hour" counts from when it is booked again.
  const isSoon = isImmediate || Boolean(booking.quick_choice_id);
  const keepsTime = !isSoon || mode === BOOKING_MODE.NORMAL_EDIT;
  const seconds = keepsTime && Number(booking.pickup_time);
  // The time of an immediate booking is sent only with a quick choice.
  const hasQuickChoice = booking.quick_choice_id || (isImmediate && seconds);
  return {
    type,
    displayType: type,
    pickupTime: seconds ? dayjs(seconds * 1000).format() : undefined,
    quickChoice: hasQuickChoice ? { id: booking.quick_choice_id ?? 0 } : undefined,
  };
};

/** The services of a pickup load when it changes; where it stays, somebody has to ask. */
export const loadServicesOf = (
  dispatch: AppDispatch,
  before: FirstStepLocation,
  pickup?: FirstStepLocation,
) => {
  const isSame = pickup?.latitude === before.latitude && pickup?.longitude === before.longitude;
  if (!isSame) return;
  dispatch(getServicesData({ lat: before.latitude, lng: before.longitude }));
};

/** The step may hold an earlier route already, and the way back to where that began. */
export const forgetRoute: AppThunk = (dispatch) => {
  dispatch(setReturnDiscountCheck(false));
  dispatch(updateRoundTripRoute(null));
  dispatch(clearRouteCacheData());
};

/** Puts a booking into the first step, whose pickup was `before`. Gives its stops. */
export const fillFirstStep =
  (booking: Booked, mode: BookingMode, before: FirstStepLocation): AppThunk<FirstStepLocation[]> =>
  (dispatch, getState) => {
    const locations = getLocationsFromBooking(booking);
    const { service_type, vehicle_type, time_type } = booking;
    dispatch(forgetRoute);
    // A full day from the pickup alone.
    if (locations.length === 1) dispatch(updateDropOffs([]));
    dispatch(
      setDuplicateValues({
        timeTypeSelected: getTimeSelection(booking, mode),
        locations,
        serviceSelected: service_type?.id ? { ...service_type, id: service_type.id } : null,
        vehicleSelected: vehicle_type?.id
          ? { ...vehicle_type, id: vehicle_type.id, settings: vehicle_type.settings ?? undefined }
          : null,
        roundTripDiscount: Boolean(booking.round_trip_discount),
        bookingCreating: {
          vehicleId: vehicle_type?.id ?? undefined,
          serviceId: service_type?.id ?? undefined,
          timeType: (time_type as FtlTimeType | null) ?? undefined,
        },
      }),
    );
    loadServicesOf(dispatch, before, locations[0]);
    if (booking.round_trip_discount) {
      dispatch(
        setReturnDiscountLocation({ limit: getDestinationLimit(getState()), isBooked: true }),
      );
    }
    return locations;
  };
