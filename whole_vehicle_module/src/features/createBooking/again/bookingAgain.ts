import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { fullViewScreenAction, vehicleClearBooking } from '@common/state/actions';
import { createLatest } from '@common/state/latest';
import type { ApiError, AppDispatch, AppThunk, Id } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { delay } from '@common/utils/delay';
import { fetchBooking } from '@vehicle/booking/state/api';
import { setBookingMode } from '@vehicle/core/appSlice';
import { ASSIGN_DRIVER_TYPE, BOOKING_MODE } from '@vehicle/core/enums';
import { handleError } from '@vehicle/core/errors';
import type {
  ExtraRequirementLocation,
  FirstStepLocation,
  TimeTypeSelection,
} from '@vehicle/core/firstStepTypes';
import { resetToFirstStep } from '@vehicle/core/navigation';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import dayjs from 'dayjs';
import { getDestinationLimit } from '../account/accountRules';
import { setVisitorThunk } from '../account/visitor';
import { updateTally } from '../price/tally';
import { getServicesData } from '../services/loadServices';
import { initValues } from '../state/createBookingSlice';
import {
  clearRouteCacheData,
  setDuplicateValues,
  setReturnDiscountCheck,
  setReturnDiscountLocation,
  updateDropOffs,
  updateRoundTripRoute,
} from '../state/firstStepSlice';
import { GlobalEnv } from '../state/GlobalEnv';
import type {
  Badge,
  CustomReimbursement,
  DocumentReturnAddress,
  ExtraRequirement,
  ExtraServices,
  FeeSwitches,
  KeyedList,
} from '../state/types';
import { getLastCompletedBooking } from '../stops/findPickup';
import { isLocated } from '../stops/stops';
import { getLocationsFromBooking, getTimeTypeToBookingAgain } from './bookingConversion';

type BookedExtra = ExtraRequirementLocation & { id?: Id };
type BookedBadge = {
  badgeable_relation_type?: 'VehicleTypeBadge' | 'CompanyBadge' | (string & {});
  badgeable_relation_id?: Id;
  selected_amount?: number;
};

/** What a booking holds for being booked again. */
type BookedChoices = FeeSwitches & {
  booking_type?: string | null;
  quick_choice_id?: Id | null;
  round_trip_discount?: boolean | null;
  full_day_selected_amount?: number | null;
  booking_badges?: BookedBadge[] | null;
  booking_extra_requirements?: BookedExtra[] | null;
  booking_extra_requirements_negative_position?: BookedExtra[] | null;
  custom_reimbursements?: (CustomReimbursement & { vehicle_type_reimbursement_id?: Id })[] | null;
  booking_tracking?: (DocumentReturnAddress & { id?: Id }) | null;
  require_signatures?: boolean | null;
  sub_account_tag?: { sub_account_id?: Id } | null;
};
type Booked = VehicleBookingRecord & BookedChoices;

/** The records keep their own form: the next list of extras takes over what they say was chosen. */
const keyedBy = <Item extends object, Stored>(
  items: Item[] | null | undefined,
  key: keyof Item,
): KeyedList<Stored> => {
  const entries = (items ?? []).map((item) => [item[key] as Id, item] as const);
  return {
    data: {
      ids: entries.map(([id]) => id),
      byId: Object.fromEntries(entries) as unknown as Record<Id, Stored>,
    },
  };
};

/** Extras that were chosen for each stop, with what they come to in all. */
const sumUpStops = (stops: FirstStepLocation[]) => {
  const sums = new Map<Id | undefined, BookedExtra>();
  for (const extra of stops.flatMap((stop) => stop.extraRequirementLocations ?? [])) {
    const before = sums.get(extra.extra_requirement_id);
    const selected_amount = (before?.selected_amount ?? 0) + (extra.selected_amount ?? 0);
    sums.set(extra.extra_requirement_id, { ...(before ?? extra), selected_amount });
  }
  return [...sums.values()];
};

const getExtraServices = (booking: Booked, stops: FirstStepLocation[]): ExtraServices => {
  const badgesOf = (type: BookedBadge['badgeable_relation_type']) =>
    keyedBy<BookedBadge, Badge>(
      booking.booking_badges?.filter((badge) => badge.badgeable_relation_type === type),
      'badgeable_relation_id',
    );
  const extras = [...(booking.booking_extra_requirements ?? []), ...sumUpStops(stops)];
  const reimbursements = booking.custom_reimbursements?.map((item) => ({
    ...item,
    isDuplicate: true,
  }));
  return {
    full_day_pricing:
      booking.time_type === FTL_TIME_TYPE.FULL_DAY
        ? { selected_amount: booking.full_day_selected_amount ?? undefined }
        : undefined,
    extra_requirements: keyedBy<BookedExtra, ExtraRequirement>(extras, 'extra_requirement_id'),
    extra_requirements_negative_position: keyedBy<BookedExtra, ExtraRequirement>(
      booking.booking_extra_requirements_negative_position,
      'extra_requirement_id',
    ),
    vehicle_type_badges: badgesOf('VehicleTypeBadge'),
    company_badges: badgesOf('CompanyBadge'),
    custom_reimbursements: keyedBy<NonNullable<typeof reimbursements>[number], CustomReimbursement>(
      reimbursements,
      'vehicle_type_reimbursement_id',
    ),
  };
};

const getTimeSelection = (booking: Booked): TimeTypeSelection | undefined => {
  const type = getTimeTypeToBookingAgain(booking) as FtlTimeType | undefined;
  if (!type) return;
  const isTimed = type !== FTL_TIME_TYPE.IMMEDIATE && booking.pickup_time;
  return {
    type,
    displayType: type,
    pickupTime: isTimed ? dayjs(Number(booking.pickup_time) * 1000).format() : undefined,
    quickChoice: booking.quick_choice_id ? { id: booking.quick_choice_id } : undefined,
  };
};

/** The services of a pickup load when it changes; where it stays, somebody has to ask. */
const loadServicesOf = (
  dispatch: AppDispatch,
  before: FirstStepLocation,
  pickup?: FirstStepLocation,
) => {
  const isSame = pickup?.latitude === before.latitude && pickup?.longitude === before.longitude;
  if (!isSame) return;
  dispatch(getServicesData({ lat: before.latitude, lng: before.longitude }));
};

/** The step may hold an earlier route already, and the way back to where that began. */
const forgetRoute: AppThunk = (dispatch) => {
  dispatch(setReturnDiscountCheck(false));
  dispatch(updateRoundTripRoute(null));
  dispatch(clearRouteCacheData());
};

const SPECIAL_PRICING = 'customized_total_price';

/** Of two bookings that are to fill the form, the later one does. */
const latestFilling = createLatest();

/** Starts a new booking as a copy of another one. The creation screens may be open already. */
export const prepareDataToDuplicateThunk =
  (bookingId: Id, isFromCreationStack = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = latestFilling.begin();
    dispatch(fullViewScreenAction.showAppLoading());
    try {
      const booking: Booked | undefined = await fetchBooking(bookingId);
      if (!isNewest()) return;
      if (!booking) throw { status: 404 } satisfies ApiError;

      GlobalEnv.setSwitchingAccount(false);
      const { pickupLocation } = getState().vehicle.firstStep;
      dispatch(setBookingMode(BOOKING_MODE.DUPLICATE));
      if (!isFromCreationStack) dispatch(resetToFirstStep(true));
      await delay(500);
      if (!isNewest()) return;

      if (booking.booking_type === SPECIAL_PRICING) {
        dispatch(fullViewScreenAction.hideAppLoading());
        await delay(300);
        Toast.show(translate('oopsThisBookingHasASpecialPricing'));
        return;
      }

      const locations = getLocationsFromBooking(booking);
      const { service_type, vehicle_type, time_type, booking_tracking } = booking;
      dispatch(forgetRoute);
      // A full day from the pickup alone.
      if (locations.length === 1) dispatch(updateDropOffs([]));
      dispatch(
        setDuplicateValues({
          timeTypeSelected: getTimeSelection(booking),
          locations,
          serviceSelected: service_type?.id ? { ...service_type, id: service_type.id } : null,
          vehicleSelected: vehicle_type?.id
            ? { ...vehicle_type, id: vehicle_type.id, settings: vehicle_type.settings ?? undefined }
            : null,
          roundTripDiscount: Boolean(booking.round_trip_discount),
          bookingCreating: {
            vehicleId: vehicle_type?.id,
            serviceId: service_type?.id,
            timeType: (time_type as FtlTimeType | null) ?? undefined,
          },
        }),
      );
      loadServicesOf(dispatch, pickupLocation, locations[0]);
      if (booking.round_trip_discount) {
        dispatch(setReturnDiscountLocation({ limit: getDestinationLimit() }));
      }
      const { id: _, ...returnAddress } = booking_tracking ?? {};
      dispatch(
        initValues({
          extraServices: getExtraServices(booking, locations),
          allow_tolls_fees: booking.allow_tolls_fees ?? null,
          allow_parking_fees: booking.allow_parking_fees ?? null,
          allow_waiting_time_fees: booking.allow_waiting_time_fees ?? null,
          bookingTracking: Object.keys(returnAddress).length ? returnAddress : undefined,
          requireSignature: booking.require_signatures ?? undefined,
          subAccountSelected: booking.sub_account_tag?.sub_account_id,
          batchId: booking.batch_id ?? undefined,
          replicatedBookingId: booking.id,
          assignDriverType: ASSIGN_DRIVER_TYPE.ALL,
          markedAsFavorite: false,
        }),
      );
      if (!isFromCreationStack) dispatch(vehicleClearBooking());
      dispatch(fullViewScreenAction.hideAppLoading());
    } catch (error) {
      if (!isNewest()) return;
      await delay(200);
      dispatch(fullViewScreenAction.hideAppLoading());
      const { status, message } = error as ApiError;
      if (status) handleError(status, message);
    }
  };

/** What a link brings for a new booking. */
export type NewBookingRecord = VehicleBookingRecord & {
  /** The id of an extra that is to be chosen. */
  upgradeOption?: Id | null;
  service_type_id?: Id | null;
  preServiceTypeId?: Id | null;
  vehicle_type_id?: Id | null;
  preVehicleTypeId?: Id | null;
  visitor_id?: string | null;
  round_trip_discount?: boolean | null;
};

const getLinkedTime = ({ time_type, pickup_time }: NewBookingRecord) => {
  if (!time_type) return;
  const time = new Date(Number(pickup_time) * 1000);
  return {
    type: time_type as FtlTimeType,
    displayType: FTL_TIME_TYPE.SCHEDULE,
    pickupTime: pickup_time && !Number.isNaN(time.getTime()) ? time.toISOString() : undefined,
    isDataFromDeepLink: true,
  };
};

/** Fills the first step with what a link has brought. */
export const renewBooking =
  (record: NewBookingRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = latestFilling.begin();
    const { pickupLocation } = getState().vehicle.firstStep;
    await delay(500);
    if (!isNewest()) return;
    dispatch(fullViewScreenAction.showAppLoading());
    try {
      GlobalEnv.setSwitchingAccount(false);
      const locations = getLocationsFromBooking(record);
      if (record.visitor_id) dispatch(setVisitorThunk(record.visitor_id));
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
        loadServicesOf(dispatch, pickupLocation, locations[0] ?? pickupLocation);
      } else {
        dispatch(getLastCompletedBooking());
      }
      if (record.round_trip_discount) {
        dispatch(setReturnDiscountLocation({ limit: getDestinationLimit() }));
      }
      dispatch(updateTally);

      const upgrade = Number(record.upgradeOption);
      if (upgrade) {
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
    } finally {
      dispatch(fullViewScreenAction.hideAppLoading());
    }
  };
