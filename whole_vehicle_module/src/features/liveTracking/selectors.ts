/*
 * Reads the values that the live map needs out of the app state, so that its users need not know
 * where they are kept. The selectors hand out stored values or primitives and build no new
 * objects, so a component subscribed to one does not render again for unrelated changes.
 */
import type { RootState } from '@common/state/types';

export const selectMap = ({ vehicle }: RootState) => vehicle.map;

export const selectDriverLocation = (state: RootState) => selectMap(state).driverLocation;
export const selectDirections = (state: RootState) => selectMap(state).directions;
export const selectEtaTime = (state: RootState) => selectMap(state).etaTime;
export const selectShowDepartETA = (state: RootState) => selectMap(state).showDepartETA;
export const selectTrailingPosition = (state: RootState) => selectMap(state).trailingPosition;
export const selectTimelines = (state: RootState) => selectMap(state).timelines;
export const selectIsOutsideMGZ = (state: RootState) => selectMap(state).isOutsideMGZ;

/** The vehicle type shows an ETA, and the first one has been dealt with. */
export const selectIsBubbleReady = (state: RootState) =>
  selectMap(state).isEnabledETA && selectMap(state).initETAValue;

export const selectServerConfig = ({ setting }: RootState) => setting.serverConfig;

export const selectPreDriverId = ({ vehicle }: RootState) => vehicle.booking.preDriverId;
export const selectIsSaverBooking = ({ vehicle }: RootState) => vehicle.booking.isShowSaverBooking;
/**
 * A missing count or one that is not a number becomes NaN, which `||` turns into 0.
 */
export const selectUnreadFromDriver = ({ vehicle }: RootState) =>
  Number(vehicle.booking.unreadMessage.fleetAndDriverMsg) || 0;
/**
 * Undefined while there is no payment setting, or when it has no translations.
 */
export const selectPaymentServiceName = ({ vehicle }: RootState) =>
  vehicle.booking.paymentSetting?.translations?.serviceTypeName;
