/*
 * Reads the driver part of the module's state and joins it with the open booking's leg and ids.
 * The chat info is built in two memoized layers: first the partner from single driver fields, then
 * the booking's ids on top. It therefore keeps its identity until one of those values changes,
 * whatever else moves in the driver state.
 */
import type { LclDriverChatInfo } from '@maritime/core/MaritimeHostBridge';
import { createSelector } from '@reduxjs/toolkit';
import {
  selectBookingCode,
  selectBookingId,
  selectFtlId,
  selectFtlRelation,
} from '../bookingDetail/selectors';
import type { MaritimeState } from '../hooks';
import type { VaBank } from '../serverConfig/types';

export { getActivateStage, getHeaderStatusId } from '../bookingDetail/selectors';

export const selectDriver = ({ driver }: MaritimeState) => driver;
export const selectDriverLocation = ({ driver }: MaritimeState) => driver.driverLocation;

/** The key of the driver's stored picture, while that has no address. */
export const selectMissingAvatar = ({ driver }: MaritimeState) =>
  driver.imageUrl ? undefined : driver.imgObjectKey;

export const selectDriverDetail = createSelector(
  [selectDriver, selectFtlRelation],
  (driver, leg) => ({
    driver,
    vehicle: leg?.vehicle,
    vehicleType: leg?.vehicleType,
    vehicleServiceType: leg?.vehicleServiceType,
  }),
);

// Field by field: a new position is no news for the chat.
const field =
  <Name extends keyof MaritimeState['driver']>(name: Name) =>
  ({ driver }: MaritimeState) =>
    driver[name];

/**
 * Sets exactly one of the two keys: isDriver true gives { driver: {...} }, while false or
 * undefined gives { fleet_partner: {...} }. The inputs are single fields because the whole driver
 * object changes with each position.
 */
const selectChatPartner = createSelector(
  [field('isDriver'), field('id'), field('name'), field('phone'), field('imageUrl')],
  (isDriver, id, name, phone, driver_image_url): LclDriverChatInfo => ({
    [isDriver ? 'driver' : 'fleet_partner']: { id, name, phone, driver_image_url },
  }),
);

export const selectDriverChatInfo = createSelector(
  [selectChatPartner, selectBookingId, selectFtlId, selectBookingCode],
  (partner, lcl_booking_id, ftl_relation_id, vesk_number): LclDriverChatInfo => ({
    ...partner,
    lcl_booking_id,
    ftl_relation_id,
    vesk_number,
  }),
);

export const formatBankName = (bank?: Pick<VaBank, 'bankName'> | null) => bank?.bankName ?? '';
