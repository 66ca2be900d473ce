// What the services say of a shipment that is being made.
import {
  amount,
  code,
  date,
  flag,
  given,
  id,
  list,
  number,
  type Read,
  type Reader,
  record,
  text,
} from '@common/api/read';
import { dateTime, point } from '@maritime/core/readers';
import type { LclPortData } from './types';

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
  // For reports only.
  bookingCutOffTime: given<string>(),
});

/** Consecutive sailings, offered as one choice. `index` is the position of the first. */
export const sailingGroup = record({ index: id, description: text, schedules: list(sailing) });

/** The address picker knows ports too, and shares their type. */
export const port = record({
  portName: text,
  cityName: text,
  islandName: text,
  address: text,
  infoLink: text,
  location: point,
}) as Reader<LclPortData>;

/** The container yard that receives the cargo. */
export const depot = record({
  cyId: id,
  cyName: text,
  cyLat: number,
  cyLong: number,
  cyAddress: text,
  picName: text,
  picPhoneNumber: text,
  notes: text,
  workTimes: list(record({ day: text, from: text, to: text })),
  // Filled in on the device.
  instructionFileName: text,
  instructionDownloadUrl: text,
});

export const sailings = record({
  // Chosen by their places.
  vesselScheduleInfos: list(sailing, {}),
  vesselScheduleGroups: list(sailingGroup, {}),
  contractDetailId: id,
  outerCityPortAreaId: id,
  isOuterCity: flag,
  departPort: port,
  berthingPort: port,
  departDepot: depot,
});

/** The server's copy of the form. `streamId` names the booking, and `id` only the copy. */
export const draft = record({
  streamId: id,
  id,
  code: id,
  account: record({ customerId: id, companyId: id }),
  addresses: list(record({ addressType: code(), id })),
  appliedEvents: list(record({ eventName: text, createdAt: text })),
});

const pickupWindow = record({ earliestTimeAtDepot: dateTime, lastTimeAtDepot: dateTime });
export type WindowsByDay = Record<string, Read<typeof pickupWindow> | null>;

/** By day, in the server's order. */
const windowsByDay = (value: unknown, path: string) => {
  const days = Object.keys(record({})(value, path) ?? {}).map((day) => [day, pickupWindow]);
  return record(Object.fromEntries(days))(value, path) as WindowsByDay;
};

export const pickupWindows = record({
  pickupWindows: windowsByDay,
  scheduleInfoValid: given<unknown>(),
});

export const extraServices = record({
  error: given<string>(),
  extra_services: given<unknown[]>(),
  vehicle_type_id: id,
  time_type: text,
  custom_reimbursements: list(record({ reimbursement_name: text, sub_text: text })),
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
