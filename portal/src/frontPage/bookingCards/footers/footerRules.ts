/*
 * Decides from a booking which footer block its card gets, and shapes the driver and fleet data
 * for it. chooseFooter hands D2D and P2D bookings to seaFooter, which goes by the numeric
 * status_id; the others are judged by the text in status. A driver block also carries a Reach,
 * telling which ways of contact are switched off. getDriverAndFleetInfo fills gaps in the booking
 * with empty values, and chatRequestOf builds the chat payload from its result.
 */
import { FTL_STATUS, type FtlStatus, HEADER_STATUS as SEA } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import type { Id } from '@common/state/types';
import type { DriverChatPayload, RecentBookingRecord } from '@portal/core/types';
import { joined } from '@portal/core/utils';
import { isAccepted } from '../labels';

export type Reach = { disableCall?: boolean; disableChat?: boolean; disableCallandChat?: boolean };
export type FooterChoice =
  { block: 'assigning' | 'vessel' | 'ground' | 'depot' } | { block: 'driver'; reach: Reach };

type Party = { id: Id; name: string; phone: string; avatar: string };
export type DriverAndFleetInfo = {
  /** The truck's part of the way is over. */
  disableCommunity: boolean;
  firstText: string;
  secondText: string;
  driver: Party;
  fleet: Party & { beta: boolean };
};

/**
 * This reads ftl_status, while chooseFooter tests status; the two are separate fields of a
 * booking.
 */
const isTruckDone = (item: RecentBookingRecord) =>
  item.ftl_status === FTL_STATUS.delivery_completed;

/**
 * The picture comes as its own argument because a driver keeps it in driver_image_url and a fleet
 * in photo_url.
 */
const partyOf = (
  party: RecentBookingRecord['driver' | 'fleet_partner'],
  avatar?: string | null,
): Party => ({
  id: party?.id ?? '',
  name: party?.name ?? '',
  phone: party?.phone ?? '',
  avatar: avatar ?? '',
});

export const getDriverAndFleetInfo = (item: RecentBookingRecord): DriverAndFleetInfo => {
  const { vehicle, driver, fleet_partner: fleet } = item;
  return {
    disableCommunity: isTruckDone(item),
    firstText: joined([item.vehicle_type?.name, vehicle?.plate_number], ' - '),
    secondText: joined([vehicle?.vehicle_make, vehicle?.vehicle_model]),
    driver: partyOf(driver, driver?.driver_image_url),
    fleet: { ...partyOf(fleet, fleet?.photo_url), beta: fleet?.beta ?? false },
  };
};

/**
 * Number('') is 0, so an empty id would pass for a real one. chatRequestOf therefore calls this
 * only for a party that has an id.
 */
const chatPartyOf = ({ id, name, phone, avatar }: Party) => ({
  id: Number(id),
  name,
  phone,
  driver_image_url: avatar,
});

export type ChatIds = {
  ftlId: string;
  lclId?: Id | null;
  veskNumber?: string | null;
  mediaChatEnable?: boolean;
};

/**
 * A party without an id is left out of the payload altogether, since spreading null adds no key.
 * The same ftlId fills both ftl_relation_id and id.
 */
export const chatRequestOf = (
  { driver, fleet }: DriverAndFleetInfo,
  { ftlId, lclId, veskNumber, mediaChatEnable = false }: ChatIds,
): DriverChatPayload => ({
  ...(driver.id ? { driver: chatPartyOf(driver) } : null),
  ...(fleet.id ? { fleet_partner: { ...chatPartyOf(fleet), beta: fleet.beta } } : null),
  lcl_booking_id: lclId,
  ftl_relation_id: ftlId,
  vesk_number: veskNumber,
  media_chat_enable: mediaChatEnable,
  id: ftlId,
  is_inbound: false,
});

/** Of part loads, and of the trucks that fetch sea freight: without chat one can still call. */
const sharedTruck = (item: RecentBookingRecord): FooterChoice => ({
  block: 'driver',
  reach: { disableCallandChat: isTruckDone(item), disableChat: !item.chat_enable },
});

const WITH_TRUCK: number[] = [
  SEA.CONFIRMED,
  SEA.GOING_TO_PICKUP,
  SEA.AT_PICKUP,
  SEA.GOING_TO_DEPOT,
  SEA.AT_DEPOT,
  SEA.SUBMITTING_EDITS,
];
const WITH_SHIP: number[] = [
  SEA.GOODS_ACCEPTANCE,
  SEA.AT_SEA,
  SEA.AT_DESTINATION_PORT,
  SEA.STRIPPING,
];
const INLAND: number[] = [SEA.GOING_TO_DESTINATION, SEA.COMPLETED];

/**
 * States with a ship or inland are settled first, as they look the same for both services. The
 * rest differ: CONFIRMED gives the driver block for D2D, but the depot block for P2D.
 */
const seaFooter = (item: RecentBookingRecord, isFromDoor: boolean): FooterChoice | undefined => {
  const state = item.status_id ?? -1;
  if (WITH_SHIP.includes(state)) return { block: 'vessel' };
  if (INLAND.includes(state)) return { block: 'ground' };
  if (isFromDoor) {
    if (state === SEA.ASSIGNING) return { block: 'assigning' };
    return WITH_TRUCK.includes(state) ? sharedTruck(item) : undefined;
  }
  if (state === SEA.CONFIRMED) return { block: 'depot' };
  return state === SEA.AT_DEPOT ? { block: 'vessel' } : undefined;
};

const isSought = oneOf<FtlStatus>(
  'assigning_driver',
  'locating_driver',
  'cs_finding_driver',
  'waiting_approval',
);

/**
 * The order of the tests matters. Completed bookings must be caught before the accepted test,
 * which would drop them. For accepted ones, a missing chat_enable closes only the chat of a part
 * load, but both call and chat of a whole vehicle.
 */
export const chooseFooter = (item: RecentBookingRecord): FooterChoice | undefined => {
  const { status } = item;
  const service = item.service_type?.name;
  if (service === 'D2D' || service === 'P2D') return seaFooter(item, service === 'D2D');
  if (isSought(status)) return { block: 'assigning' };
  if (status === FTL_STATUS.delivery_completed)
    return { block: 'driver', reach: { disableCallandChat: true } };
  if (!isAccepted(status) && status !== FTL_STATUS.delivery_in_progress) return;
  if (item.is_ltl) return sharedTruck(item);
  return {
    block: 'driver',
    reach: {
      disableCall: status === FTL_STATUS.fleet_timeout,
      disableCallandChat: !item.chat_enable,
    },
  };
};
