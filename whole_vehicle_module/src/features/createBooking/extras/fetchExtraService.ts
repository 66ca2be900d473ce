import { FTL_TIME_TYPE } from '@common/booking/enums';
import { checkBpUser } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id, RootState } from '@common/state/types';
import { getCompanyId } from '@vehicle/core/account';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { handleError } from '@vehicle/core/errors';
import { getExtraServicesApi } from '../api';
import { GlobalEnv } from '../state/GlobalEnv';
import { FETCH_EXTRA_SERVICES } from '../state/outcomes';
import type {
  Badge,
  CompanySettings,
  ExtraRequirement,
  ExtraServicesReply,
  ExtraServicesResult,
  KeyedList,
} from '../state/types';
import { getStops } from '../stops/stops';
import {
  getSelectedAmountExtra,
  getSelectedAmountForByOptions,
  handleExtraPerLocation,
  mapReimbursement,
} from './carryOver';
import {
  type BookingSize,
  serialiseCustomReimbursementData,
  serializeBadge,
  serializeExtraData,
} from './extraRules';

/** The earlier record of an item. Another account's has another id, but the same master id. */
const findBefore = <Item extends { id: Id }>(
  list: KeyedList<Item> | undefined,
  item: Item,
  masterKey: keyof Item,
): Item | undefined => {
  if (!list) return;
  const { ids, byId } = list.data;
  if (!GlobalEnv.isSwitchingAcount) return ids.includes(item.id) ? byId[item.id] : undefined;
  const master = item[masterKey];
  if (master == null) return;
  return ids.map((id) => byId[id]).find((before) => before?.[masterKey] === master);
};

/** The lists as the server sent them, with what the customer had chosen. */
const carryOver = (reply: ExtraServicesReply, state: RootState) => {
  const { app, firstStep, createBooking } = state.vehicle;
  const isDropped = firstStep.resetExtraServices;
  const held = isDropped ? undefined : createBooking.extraServices;
  const mode = app.bookingMode;
  const timeType = firstStep.timeTypeSelected?.type;
  const stops = getStops(state.vehicle.firstStep);

  const extrasOf = (key: 'extra_requirements' | 'extra_requirements_negative_position') =>
    (reply[key]?.data ?? []).map((extra): ExtraRequirement => {
      if (isDropped) return extra;
      const before = findBefore(held?.[key], extra, 'extra_requirement_id');
      return {
        ...extra,
        selected_amount: getSelectedAmountExtra(extra, before, timeType, mode, stops),
        pricingSelectedId: getSelectedAmountForByOptions(before),
        editExtraId: before?.editExtraId,
      };
    });
  const badgesOf = (key: 'company_badges' | 'vehicle_type_badges') =>
    (reply[key]?.data ?? []).map((badge): Badge => {
      if (isDropped) return badge;
      const isForeign = key === 'company_badges' && GlobalEnv.isSwitchingAcount;
      const amount = held?.[key]?.data.byId[badge.id]?.selected_amount;
      const otherwise = mode === BOOKING_MODE.CREATE ? undefined : 0;
      return { ...badge, selected_amount: isForeign ? undefined : (amount ?? otherwise) };
    });

  return {
    extras: extrasOf('extra_requirements'),
    extrasBefore: extrasOf('extra_requirements_negative_position'),
    companyBadges: badgesOf('company_badges'),
    vehicleBadges: badgesOf('vehicle_type_badges'),
    reimbursements: (reply.custom_reimbursements ?? []).map((item) => {
      if (isDropped) return item;
      const before = findBefore(held?.custom_reimbursements, item, 'custom_reimbursement_id');
      return mapReimbursement(item, mode, firstStep.serviceSetting?.country_code, before);
    }),
    fullDay: isDropped
      ? (reply.full_day_pricing ?? {})
      : {
          ...reply.full_day_pricing,
          selected_amount: held?.full_day_pricing?.selected_amount,
        },
  };
};

const countFees = (settings?: CompanySettings | null) =>
  [
    settings?.allow_tolls_fees,
    settings?.allow_parking_fees,
    settings?.allow_waiting_time_fees,
  ].filter(Boolean).length;

/** Loads what can be booked besides the vehicle. Earlier choices are kept where they still apply. */
export const fetchExtraService = createAppThunk(
  FETCH_EXTRA_SERVICES,
  async (
    _: undefined,
    { dispatch, getState, rejectWithValue },
  ): Promise<ExtraServicesResult | ReturnType<typeof rejectWithValue>> => {
    try {
      const asked = getState();
      const { serviceSelected, vehicleSelected, timeTypeSelected } = asked.vehicle.firstStep;
      const timeType = timeTypeSelected?.type;
      const reply =
        (await getExtraServicesApi({
          vehicle_type_id: vehicleSelected?.id ?? '',
          service_type_id: serviceSelected?.id,
          company_id: getCompanyId(asked) ?? 0,
          time_type: timeType,
          is_long_haul: timeType === FTL_TIME_TYPE.LONG_HAUL,
          is_full_day: timeType === FTL_TIME_TYPE.FULL_DAY,
          dropoff_count: getStops(asked.vehicle.firstStep).length - 1,
        })) ?? {};

      // Read again: the stops are written back, with what was entered since.
      const state = getState();
      const { user, setting, vehicle } = state;
      const stops = getStops(state.vehicle.firstStep);
      const lists = carryOver(reply, state);
      const size: BookingSize = {
        timeType,
        locationSize: stops.length,
        fullDaySelectedAmount: lists.fullDay.selected_amount,
        totalWorkingDay: vehicle.firstStep.locationCorrection?.long_haul_pickup?.total_working_days,
      };
      const extras = serializeExtraData(lists.extras, size);
      handleExtraPerLocation(dispatch, timeType, lists.extras, stops);
      GlobalEnv.setSwitchingAccount(false);

      const extrasBefore = serializeExtraData(lists.extrasBefore, size);
      const reimbursements = serialiseCustomReimbursementData(lists.reimbursements);
      const companyBadges = serializeBadge(lists.companyBadges);
      const vehicleBadges = serializeBadge(lists.vehicleBadges);
      const hasFeeSwitches =
        checkBpUser(user) &&
        Boolean(reply.company_settings) &&
        (Boolean(setting.serverConfig.enable_parking_tolls_feature) ||
          timeType === FTL_TIME_TYPE.LONG_HAUL);

      const keyed = <Item>({ ids, byId }: KeyedList<Item>['data']): KeyedList<Item> => ({
        data: { ids, byId },
      });
      return {
        ...reply,
        extra_requirements: keyed(extras),
        extra_requirements_negative_position: keyed(extrasBefore),
        custom_reimbursements: keyed(reimbursements),
        company_badges: keyed(companyBadges),
        vehicle_type_badges: keyed(vehicleBadges),
        full_day_pricing: lists.fullDay,
        countMoreSectionSelected:
          extras.countMoreSectionSelected +
          countFees(reply.company_settings) +
          reimbursements.selectedAmount +
          companyBadges.selectedAmount +
          vehicleBadges.selectedAmount,
        totalExtrasPrice: extras.totalPrice + extrasBefore.totalPrice,
        totalReimbursementPrice: reimbursements.totalPrice,
        hasReimbursements: reimbursements.ids.length > 0 || hasFeeSwitches,
        resetExtraServices: vehicle.firstStep.resetExtraServices,
      };
    } catch (error) {
      const { status, message } = error as ApiError;
      handleError(status, message);
      return rejectWithValue(error as ApiError);
    }
  },
);
