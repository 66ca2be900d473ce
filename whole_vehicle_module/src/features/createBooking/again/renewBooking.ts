/*
 * Fills the form for a new booking from a record that a link has brought. `renewBooking` waits,
 * gives way if a later filling has begun, and then dispatches stops, time, service, vehicle and
 * extras without waiting again. The record may lack any of these, and service and vehicle may come
 * as an object or as a bare id. `latestFilling` comes from `fillFirstStep`, so whatever else
 * begins a filling there overtakes this one.
 */
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { fullViewScreenAction } from '@common/state/actions';
import type { AppThunk, Id } from '@common/state/types';
import { delay } from '@common/utils/delay';
import { setIsCreateFTLDeepLinkFlow } from '@vehicle/core/appSlice';
import type { TimeTypeSelection } from '@vehicle/core/firstStepTypes';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { getDestinationLimit } from '../account/accountRules';
import { setVisitorThunk } from '../account/visitor';
import { endLoading, showSomethingWentWrong } from '../confirm/endings';
import { updateTally } from '../price/tally';
import { clearStepTwoData, initValues } from '../state/createBookingSlice';
import { setDuplicateValues, setReturnDiscountLocation } from '../state/firstStepSlice';
import { GlobalEnv } from '../state/GlobalEnv';
import { getLastCompletedBooking } from '../stops/findPickup';
import { isLocated } from '../stops/stops';
import { getLocationsFromBooking } from './bookingConversion';
import { forgetRoute, latestFilling, loadServicesOf } from './fillFirstStep';

/** What a link brings for a new booking. */
export type NewBookingRecord = VehicleBookingRecord & {
  /** The id of an extra that is to be chosen. */
  upgradeOption?: Id | null;
  /**
   * Counts only when `service_type` has no id; `preServiceTypeId` comes last.
   */
  service_type_id?: Id | null;
  preServiceTypeId?: Id | null;
  vehicle_type_id?: Id | null;
  preVehicleTypeId?: Id | null;
  visitor_id?: string | null;
  round_trip_discount?: boolean | null;
};

const getLinkedTime = (record: NewBookingRecord): TimeTypeSelection | undefined => {
  const { IMMEDIATE, SCHEDULE } = FTL_TIME_TYPE;
  const type = record.time_type as FtlTimeType | null | undefined;
  if (!type) return;
  if (type === IMMEDIATE) return { type, displayType: type };
  // Seconds become milliseconds, 60 giving 60000. Text that is no number makes an invalid date, on
  // which `toISOString` would throw, hence the NaN check below.
  const time = new Date(Number(record.pickup_time) * 1000);
  // Whatever isn't immediate is shown as schedule: a full-day link keeps its own type but gets
  // SCHEDULE as `displayType`.
  return {
    type,
    displayType: SCHEDULE,
    pickupTime:
      record.pickup_time && !Number.isNaN(time.getTime()) ? time.toISOString() : undefined,
    isDataFromDeepLink: true,
  };
};

/** Fills the first step with what a link has brought. */
export const renewBooking =
  (record: NewBookingRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Taken before the wait, so that a filling which begins during the 500 ms makes this one
    // stale.
    const isNewest = latestFilling.begin();
    await delay(500);
    // The next new booking gets its default pickup again.
    dispatch(setIsCreateFTLDeepLinkFlow(false));
    // An overtaken run ends before it shows the loading screen, which only the `finally` below
    // takes down.
    if (!isNewest()) return;
    // Not before the wait: the step may have just opened, and still have found its pickup.
    const { pickupLocation } = getState().vehicle.firstStep;
    dispatch(fullViewScreenAction.showAppLoading());
    try {
      GlobalEnv.setSwitchingAccount(false);
      // The form may be about a booking that exists: Confirm would put the link's in its place.
      const { bookingId, replicatedBookingId } = getState().vehicle.createBooking;
      // Comes before the link's values are set, so that none of them is cleared again.
      if (bookingId || replicatedBookingId) dispatch(clearStepTwoData());
      const locations = getLocationsFromBooking(record);
      if (record.visitor_id) dispatch(setVisitorThunk(record.visitor_id));
      // `||` also passes over 0 and empty text, so a `service_type` without a usable id lets the
      // next candidate have its turn.
      const serviceId =
        record.service_type?.id || record.service_type_id || record.preServiceTypeId;
      const vehicleId =
        record.vehicle_type?.id || record.vehicle_type_id || record.preVehicleTypeId;
      if (locations.length) dispatch(forgetRoute);
      dispatch(
        setDuplicateValues({
          timeTypeSelected: getLinkedTime(record),
          locations,
          serviceSelected: serviceId ? { id: serviceId } : null,
          vehicleSelected: vehicleId ? { id: vehicleId } : null,
          roundTripDiscount: Boolean(record.round_trip_discount),
        }),
      );
      if (locations.length || isLocated(pickupLocation)) {
        // Services are asked for only if the pickup stays where it was. Without stops the old
        // pickup is compared with itself, so they are.
        loadServicesOf(dispatch, pickupLocation, locations[0] ?? pickupLocation);
      } else {
        dispatch(getLastCompletedBooking());
      }
      if (record.round_trip_discount) {
        dispatch(
          setReturnDiscountLocation({ limit: getDestinationLimit(getState()), isBooked: true }),
        );
      }
      // Takes no arguments, so the link's choices have to be in the state by now.
      dispatch(updateTally);

      // A missing option gives 0 or NaN, and both skip the extras.
      const upgrade = Number(record.upgradeOption);
      if (upgrade) {
        // The link doesn't tell the kind of extra, so the same choice goes into all five lists.
        // Option 12 gives ids [12], with an amount of 1.
        const chosen = {
          data: { ids: [upgrade], byId: { [upgrade]: { id: upgrade, selected_amount: 1 } } },
        };
        dispatch(
          initValues({
            extraServices: {
              extra_requirements: chosen,
              extra_requirements_negative_position: chosen,
              vehicle_type_badges: chosen,
              custom_reimbursements: chosen,
              company_badges: chosen,
            },
          }),
        );
      }
    } catch {
      // A link may hold anything.
      dispatch(showSomethingWentWrong());
    } finally {
      dispatch(endLoading);
    }
  };
