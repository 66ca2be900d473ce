/*
 * Loads what surrounds the price: wallets, foot notes, ways to pay and the settings of the area.
 * They are separate loads, each reading its own request from the state. The last two share a
 * failure handler that lets the caller go on unless the network is gone.
 */
import { checkBpUser } from '@common/state/business';
import type { ApiError } from '@common/state/types';
import { ERROR_CODE, handleError } from '@vehicle/core/errors';
import { getWalletsApi, paymentGateWaySettingApi, settingByAreaApi, summaryStepApi } from '../api';
import { createLoad } from '../state/createLoad';
import { LOADS } from '../state/outcomes';
import { checkNormalEdit, getPriceRecord, getTimeType } from '../state/selectors';

// What step three loads around the price.

/** Only a lost network stops the caller: a booking can be priced without these settings. */
const goOnWithout = (error: ApiError) => {
  // Thrown before `handleError`, so the caller has to deal with it. Other errors are handled here
  // and the load ends with undefined.
  if (error.status === ERROR_CODE.NETWORK_ERROR) throw error;
  handleError(error.status, error.message);
  return undefined;
};

export const fetchWallet = createLoad(LOADS.wallets, {
  ask: ({ setting }) => getWalletsApi({ country_code: setting.currentCountryCode?.toLowerCase() }),
  // An amount that is missing or no number counts as 0. For a private customer the spread of
  // `false` adds nothing, so `cashbackAmount` is absent rather than 0.
  take: (reply, { asked }) => ({
    creditAmount: Number(reply?.credit_wallet?.amount) || 0,
    ...(checkBpUser(asked.user) && { cashbackAmount: Number(reply?.cashback_wallet?.amount) || 0 }),
  }),
});

/** The foot notes of the price. */
export const getSummaryStep = createLoad(LOADS.footNotes, {
  // The surcharge is read from the held price, so this belongs after the price: without one, it
  // asks as if there were none.
  ask: ({ vehicle }) =>
    summaryStepApi({
      vehicle_type_id: vehicle.firstStep.vehicleSelected?.id ?? '',
      time_type: getTimeType(vehicle),
      is_surcharge: Boolean(getPriceRecord(vehicle)?.has_surcharge),
    }),
  take: (reply) => reply || {},
});

/** The ways to pay in the booking's country. */
export const getPaymentGateWaySetting = createLoad(LOADS.paymentSettings, {
  ask: ({ vehicle, user }) =>
    paymentGateWaySettingApi({
      country: vehicle.firstStep.serviceSetting?.country_code || user.country_code,
    }),
  take: (reply, { asked }) => ({
    paymentSetting: reply ?? [],
    isNormalEdit: checkNormalEdit(asked.vehicle),
  }),
  fail: goOnWithout,
});

export const fetchSettingByArea = createLoad(LOADS.areaSettings, {
  ask: ({ vehicle }) =>
    settingByAreaApi({
      area_id: vehicle.firstStep.serviceSetting?.area_id,
      section_type: 'area_special_settings',
    }),
  take: (reply) => reply || undefined,
  fail: goOnWithout,
});
