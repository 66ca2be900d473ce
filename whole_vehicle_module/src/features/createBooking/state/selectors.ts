import { FTL_TIME_TYPE } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { selectCompanyId } from '@common/state/business';
import type { Id, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { createSelector } from '@reduxjs/toolkit';
import type { VehicleState } from '@vehicle/booking/state/getters';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { mergeLocations } from '../stops/stops';
import { STATIC_REIMBURSEMENTS } from './enums';
import type { Group, GroupItems, KeyedList, PriceRecord, StaticReimbursement } from './types';

export { useVehicleSelector } from '@vehicle/booking/hooks/store';
export type { VehicleState };

/** The tag of the booking that is being made, or changed. */
export const getTag = ({ createBooking, subAccounts }: VehicleState) =>
  subAccounts.list?.[createBooking.subAccountSelected ?? ''];

// --- Extras, badges and reimbursements ---

/** One of the lists, as `{ ids, byId }`. */
export const getGroup = <Name extends Group>({ createBooking }: VehicleState, group: Name) =>
  (createBooking.extraServices?.[group] as KeyedList<GroupItems[Name]> | undefined)?.data;

export const getValueById = <Name extends Group>(vehicle: VehicleState, id: Id, group: Name) =>
  getGroup(vehicle, group)?.byId[id];

export const getValueByIdAndKey = <Name extends Group, Field extends keyof GroupItems[Name]>(
  vehicle: VehicleState,
  id: Id,
  field: Field,
  group: Name,
) => getValueById(vehicle, id, group)?.[field];

export const getCustomReimbursementById = (vehicle: VehicleState, id: Id) =>
  getValueById(vehicle, id, 'custom_reimbursements');

export const getCustomReimbursementByIdAndKey = <
  Field extends keyof GroupItems['custom_reimbursements'],
>(
  vehicle: VehicleState,
  id: Id,
  field: Field,
) => getValueByIdAndKey(vehicle, id, field, 'custom_reimbursements');

/** The ids of the extras that stand in the full-day card. */
export const getNegativeExtraService = createSelector(
  [(vehicle: VehicleState) => getGroup(vehicle, 'extra_requirements_negative_position')],
  (list) => list?.ids.filter((id) => !list.byId[id]?.section_dropdown) ?? [],
);

/** The company's default, its lock, or the customer's own choice: null until there is one. */
export const getValueBySettingOrUser = (
  { createBooking }: VehicleState,
  kind: StaticReimbursement,
  mode: 'setting' | 'lockSetting' | 'user',
) => {
  const { choice, lock } = STATIC_REIMBURSEMENTS[kind];
  if (mode === 'user') return createBooking[choice];
  const settings = createBooking.extraServices?.company_settings;
  return Boolean(settings?.[mode === 'setting' ? choice : lock]);
};

export const getFullDaySelectedAmount = ({ createBooking }: VehicleState) =>
  createBooking.extraServices?.full_day_pricing?.selected_amount || 1;

export const getAssignDriverType = ({ createBooking }: VehicleState) =>
  createBooking.assignDriverType;

// --- From the first step ---

export const getTimeTypeSelected = ({ firstStep }: VehicleState) => firstStep.timeTypeSelected;

export const getTimeType = ({ firstStep }: VehicleState) => firstStep.timeTypeSelected?.type;

export const getIsPackage = ({ firstStep }: VehicleState) =>
  Boolean(firstStep.serviceSelected?.is_package);

/** A long haul's working days, as the check of its stops gave them. */
export const getTotalWorkingDay = ({ firstStep }: VehicleState) =>
  firstStep.locationCorrection?.long_haul_pickup?.total_working_days ?? undefined;

export const getLocationSize = ({ firstStep }: VehicleState) => firstStep.numberOfLocations;

export const getLocationsSelector = createSelector(
  [
    ({ firstStep }: VehicleState) => firstStep.pickupLocation,
    ({ firstStep }: VehicleState) => firstStep.locationPickerList,
    ({ firstStep }: VehicleState) => firstStep.returnDiscountLocation,
  ],
  mergeLocations,
);

export const checkNormalEdit = (vehicle: VehicleState) => selectIsEditing({ vehicle });

// --- The price ---

export const getPriceRecord = ({ createBooking }: VehicleState) =>
  createBooking.pricing?.object ?? undefined;

/** A long haul's working days, as they were priced. */
export const getTotalWorkingDays = (vehicle: VehicleState) =>
  getPriceRecord(vehicle)?.distance_fee_details?.total_working_days || 1;

export const getDemandAdjustmentDynamicText = (vehicle: VehicleState) =>
  getPriceRecord(vehicle)?.demand_adjustment_dynamic_text;

/** The way to pay that is chosen. An edited booking keeps its own, also when it is listed no more. */
export const getPayment = createSelector(
  [
    ({ createBooking }: VehicleState) => createBooking.paymentSettings,
    ({ createBooking }: VehicleState) => createBooking.paymentMethodSelected,
    (vehicle: VehicleState) =>
      checkNormalEdit(vehicle) ? vehicle.booking.paymentSetting : undefined,
  ],
  (methods, chosen, own) =>
    methods?.find(({ id }) => isSameId(id, chosen)) ??
    (isSameId(own?.id, chosen) ? own : undefined),
);

/** Whether the price leaves something to be paid through the gateway. */
export const isPaidOnline = (vehicle: VehicleState) =>
  Boolean(getPriceRecord(vehicle)?.payment_method_for_non_bp?.includes('online_payment'));

/**
 * Whether the price on screen may be booked. A code that is being checked is about to change it, and
 * what an edited booking is paid with is priced as cash while the ways to pay are missing.
 */
export const isPriceCurrent = (vehicle: VehicleState) => {
  const { isPriced, requests, paymentMethodSelected, paymentSettings } = vehicle.createBooking;
  const isPaymentKnown =
    paymentMethodSelected === undefined || Boolean(paymentSettings ?? getPayment(vehicle));
  return Boolean(isPriced) && !requests.discount && isPaymentKnown;
};

const isCover = oneOf('paid_by_credit_and_code', 'paid_by_credit', 'paid_by_code');
/** Whether credit or a code pays the whole price. */
export const isCovered = (price?: PriceRecord) => isCover(price?.payment_method_for_non_bp);

/**
 * Whether the customer may pay through the gateway. What the area's settings don't tell, the price
 * does; otherwise nothing forbids it. Reads the whole state.
 */
export const takesOnlinePayment = (state: RootState) => {
  const { settingByArea, pricing } = state.vehicle.createBooking;
  const isOnline =
    settingByArea?.special_settings?.enable_online_payment ??
    pricing?.object?.special_settings?.enable_online_payment ??
    true;
  return isOnline && selectCompanyId(state) === undefined;
};

/** Whether reimbursements are part of the price. Reads the whole state. */
export const hasReimbursementsPriced = ({ setting, vehicle }: RootState) =>
  Boolean(setting.serverConfig.enable_parking_tolls_feature) ||
  getTimeType(vehicle) === FTL_TIME_TYPE.LONG_HAUL;
