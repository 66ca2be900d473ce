/*
 * Reads the booking detail slice for the rest of the module. Plain selectors pass the booking to a
 * small reader or to one of the rule functions, and those that build new objects are memoized on
 * the booking. The schedule selector combines the carrier's data with the booked sailings and
 * writes times by the clock of the port concerned.
 */
import { onClockAt } from '@common/booking/placeClock';
import type { Place } from '@common/booking/zones';
import { DATE_FORMAT, HOUR_DATE_FORMAT } from '@maritime/core/dates';
import { createSelector } from '@reduxjs/toolkit';
import type { VesselScheduleInfo } from '../createBooking/types';
import type { MaritimeState } from '../hooks';
import { statusLabelOf } from './rules/labels';
import { placesOf } from './rules/places';
import * as progress from './rules/progress';
import { payMethodOf } from './rules/toForm';
import type { LclBookingDetail } from './types';

/**
 * One shared array for missing lists. A fresh [] on each call would look like a change to
 * subscribers and defeat the memoized selectors that take such a list as input. It must not be
 * mutated.
 */
const NONE: never[] = [];

export const selectBooking = ({ bookingDetail }: MaritimeState) => bookingDetail;

/**
 * Wraps a function of the booking as a selector of the state. Nothing is cached, so a reader that
 * builds a new object or array would give a new reference on every call.
 */
const reading =
  <Value>(read: (booking: LclBookingDetail) => Value) =>
  ({ bookingDetail }: MaritimeState) =>
    read(bookingDetail);

export const selectBookingId = reading(({ id }) => id || '');
export const selectBookingCode = reading(({ providerRelation }) => providerRelation?.bookingNumber);
/**
 * A status value of 0 or an empty one counts as not loaded.
 */
export const selectIsLoaded = reading(({ statusValue }) => Boolean(statusValue));
export const selectStatusValue = reading(({ statusValue }) => statusValue);
export const selectTruckingStatus = reading(({ ftlRelation }) => ftlRelation?.status);
export const selectIsSaved = reading(({ bookingMarkedAsFavorite }) => !!bookingMarkedAsFavorite);
export const selectTitle = reading(({ headerTitle }) => headerTitle ?? '');
export const selectServiceType = reading(({ serviceType }) => serviceType);
export const selectItems = reading(({ items }) => items ?? NONE);
export const selectSchedules = reading(({ schedule }) => schedule?.schedules ?? NONE);
export const selectStages = reading(({ stages }) => stages ?? NONE);
export const selectStatusId = reading(({ statusId }) => statusId);
export const getHeaderStatusId = reading(({ headerStatusId }) => headerStatusId);
export const selectVesselId = reading(({ providerRelation }) => providerRelation?.vesselId);
export const selectVeskStatus = reading(({ providerRelation }) => providerRelation?.status);
export const selectDepartureDepot = reading(({ pickupAddress }) => pickupAddress?.depot);
export const selectFtlRelation = reading(({ ftlRelation }) => ftlRelation);
export const selectFtlId = reading(({ ftlRelation }) => ftlRelation?.ftlId);
export const selectIsChatEnabled = reading(({ ftlRelation }) => ftlRelation?.settings?.chatEnable);
export const selectReviewDeadline = reading(({ ftlRelation }) => ftlRelation?.reviewTimeoutAt);
export const selectBank = reading(progress.bankOf);
export const selectIsPayNow = reading(({ detail }) => detail?.isPayNow);
export const selectPayMethod = reading(payMethodOf);
export const selectStatusLabel = reading(statusLabelOf);
export const selectIsNewTimeline = reading(progress.isNewTimeline);
/**
 * Returns an element of the booking's own stages, not a copy, so the reference holds while the
 * booking is unchanged.
 */
export const getActivateStage = reading(progress.activeStageOf);
export const selectCargoAtDepot = reading(progress.cargoAtDepotOf);
export const selectIsCargoAccepted = reading(progress.isCargoAccepted);
export const selectPaymentStatus = reading(progress.paymentStatusOf);
/**
 * Memoized because progressOf builds a new object each time it runs.
 */
export const selectProgress = createSelector(selectBooking, progress.progressOf);

/** As the sailings service would write it: by the port's clock, in English whatever the language. */
const write = (port: Place, time: string | null | undefined, pattern: string) => {
  // Any empty time is passed as null, because dayjs reads undefined as the current moment. An
  // invalid date then becomes undefined instead of text.
  const value = onClockAt(port, time || null);
  return value.isValid() ? value.locale('en').format(pattern) : undefined;
};

/** The vessel that the carrier has named, or until then the first of the booked sailings. */
export const selectActualSchedule = createSelector(
  [selectBooking, selectSchedules],
  (booking, [first]): VesselScheduleInfo => {
    const { providerRelation: carrier } = booking;
    const { departurePort, arrivalPort } = placesOf(booking);
    // Closing and departure times use the departure port's clock, and only the berthing time uses
    // the arrival port's.
    const closingDate = write(departurePort, carrier?.closingTime, HOUR_DATE_FORMAT);
    if (!carrier?.vesselId) {
      // The booked sailing is copied, not changed in place, and the carrier's closing time
      // replaces the planned one if there is any. Without a sailing, that closing time is dropped
      // as well.
      return first ? { ...first, closingDate: closingDate ?? first.closingDate } : {};
    }
    // Nothing of the booked sailing is mixed in from here on: missing names become empty text and
    // missing times undefined. Berthing prefers the vessel's arrival and falls back to etb.
    return {
      vesselId: carrier.vesselId,
      vesselName: carrier.vesselName ?? '',
      voyageNumber: carrier.voyageNumber ?? '',
      berthingDate: write(arrivalPort, carrier.vesselArrival || carrier.etb, HOUR_DATE_FORMAT),
      closingDate,
      scheduleDate: write(departurePort, carrier.vesselDeparture, DATE_FORMAT),
      scheduleDay: write(departurePort, carrier.vesselDeparture, 'ddd'),
      scheduleTime: write(departurePort, carrier.vesselDeparture, 'HH:mm'),
    };
  },
);

/**
 * Missing main amounts become 0, but the last few fields are passed on as they are and may be
 * undefined. The loading fee counts only when the service is selected: a fee of 5 without it gives
 * 0. Unconfirmed claims are filtered out, which makes a new array, so memoizing keeps the result
 * stable until the booking changes.
 */
export const selectPriceBreakdown = createSelector(
  selectBooking,
  ({ detail, goodsInsurance, ftlRelation }) => ({
    oceanLandFreightFee: detail?.oceanLandFreightFee ?? 0,
    extraLoadingServicesFee:
      (detail?.loadingServicesSelected && detail.extraLoadingServicesFee) || 0,
    onlinePaymentServiceFee: detail?.onlinePaymentServiceFee ?? 0,
    subTotal: detail?.totalPrice ?? 0,
    totalPrice: detail?.totalPrice ?? 0,
    paidPrice: detail?.totalPaid ?? 0,
    customerCurrency: detail?.customerCurrency || 'Rp',
    creditUsed: 0,
    goodsInsurance,
    reimbursements: ftlRelation?.reimbursements?.filter((claim) => claim?.isConfirmed) ?? [],
    reimbursementFee: detail?.reimbursementFee,
    adminFee: detail?.adminFee,
    paymentStatus: detail?.paymentStatus,
    electronicPodSelected: detail?.electronicPodSelected,
    isChangedOceanFee: detail?.isChangedOceanFee,
  }),
);
