// What the services say of a shipment that is being made.
import { amount, date, flag, given, id, list, number, record, text } from '@common/api/read';
import type { LclDepot, LclPortData } from './types';

/** One sailing. Its dates are texts in the patterns of core/dates. */
export const sailing = record({
  vesselId: id,
  vesselName: text,
  voyageNumber: text,
  scheduleDate: date,
  scheduleTime: date,
  scheduleDay: text,
  closingDate: date,
  berthingDate: date,
  bookingCutOffTime: date,
});

/** Consecutive sailings, offered as one choice. `index` is the position of the first. */
export const sailingGroup = record({ index: id, description: text, schedules: list(sailing) });

export const sailings = record({
  // Chosen by their places.
  vesselScheduleInfos: list(sailing, {}),
  vesselScheduleGroups: list(sailingGroup, {}),
  contractDetailId: id,
  outerCityPortAreaId: id,
  isOuterCity: flag,
  departPort: given<LclPortData>(),
  berthingPort: given<LclPortData>(),
  departDepot: given<LclDepot>(),
});

/** The quote. Its total leaves out the loading service, the insurance and the bank's fee. */
export const targetPrice = record({
  totalPrice: amount,
  oceanAndLandFreight: amount,
  truckingData: record({
    fees: amount,
    vehicleTypeId: id,
    timeType: text,
    distance: number,
    distanceFees: amount,
    travelTime: number,
    ratio: number,
    extraServiceFees: amount,
  }),
  contractData: record({
    adminFee: amount,
    sellingRate: amount,
    cyId: id,
    cyLat: number,
    cyLong: number,
    cyAddress: text,
  }),
});
