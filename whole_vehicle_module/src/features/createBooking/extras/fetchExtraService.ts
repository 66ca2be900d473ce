/*
 * Asks the server which extras, badges and reimbursements go with the chosen vehicle, and merges
 * the reply with the choices held in the store. `ask` sends the request from the state at that
 * moment; `take` hands the reply and a fresh state to `rebuild`. There `carryOver` first puts
 * earlier choices onto the new lists, then the serializers run and the totals are added up. Two
 * flags steer the merge: `GlobalEnv.isSwitchingAcount` changes how an earlier record is matched,
 * and `firstStep.resetExtraServices` drops what was chosen.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { checkBpUser, selectCompanyId } from '@common/state/business';
import type { AppDispatch, Id, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { getExtraServicesApi } from '../api';
import { createLoad } from '../state/createLoad';
import { GlobalEnv } from '../state/GlobalEnv';
import { LOADS } from '../state/outcomes';
import { getTotalWorkingDay, hasReimbursementsPriced } from '../state/selectors';
import type {
  Badge,
  BadgeGroup,
  CompanySettings,
  ExtraRequirement,
  ExtraServices,
  ExtraServicesReply,
  ExtraServicesResult,
  ExtrasGroup,
  Keyed,
  KeyedList,
} from '../state/types';
import { getStops } from '../stops/stops';
import {
  alignStopsWithRow,
  getSelectedAmountExtra,
  getSelectedAmountForByOptions,
  handleExtraPerLocation,
  mapReimbursement,
  withoutDefaultAtStops,
} from './carryOver';
import {
  getTotalExtraPrice,
  isPerLocation,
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
  // Outside a switch this is a direct lookup and `masterKey` is not used. During one, held id 10
  // with master 5 is found for an offered id 20 with master 5; the first match in the order of
  // `ids` wins.
  if (!GlobalEnv.isSwitchingAcount) return byId[item.id];
  const master = item[masterKey] as Id | null | undefined;
  return ids
    .map((id) => byId[id])
    .find((before) => isSameId(before?.[masterKey] as Id | null | undefined, master));
};

/** The lists as the server sent them, with what the customer had chosen. */
const carryOver = (reply: ExtraServicesReply, state: RootState) => {
  const { app, firstStep, createBooking } = state.vehicle;
  const isDropped = firstStep.resetExtraServices;
  // With `held` undefined, the lookups below find no earlier record, so a reset needs no separate
  // handling in them.
  const held = isDropped ? undefined : createBooking.extraServices;
  const mode = app.bookingMode;
  const timeType = firstStep.timeTypeSelected?.type;
  const isAtStops = (extra: ExtraRequirement) => isPerLocation(extra, timeType);
  // An amount of 0 also counts as booked, since the test is against null and undefined alone.
  // While creating, nothing is booked yet.
  const isBooked = (extra: ExtraRequirement) =>
    mode !== BOOKING_MODE.CREATE &&
    findBefore(held?.extra_requirements, extra, 'extra_requirement_id')?.selected_amount != null;
  // The stops must be ready before `extrasOf` runs, because the selected amounts are worked out
  // from them. After a reset no extra passes `isBooked`, so the result is just the stops with
  // their per-location choices cleared.
  const stops = (reply.extra_requirements?.data ?? [])
    .filter((extra) => isAtStops(extra) && isBooked(extra))
    .reduce(
      withoutDefaultAtStops,
      getStops(firstStep).map((stop) =>
        isDropped ? { ...stop, extraRequirementLocations: undefined } : stop,
      ),
    );

  const extrasOf = (key: ExtrasGroup) =>
    (reply[key]?.data ?? []).map((offered): ExtraRequirement => {
      // The edited booking has it under this id, also where what was chosen is dropped.
      const own = createBooking.booked?.[`booking_${key}`]?.find(({ extra_requirement_id }) =>
        isSameId(extra_requirement_id, offered.id),
      );
      // `|| undefined` also turns an empty or zero id into undefined.
      const extra = { ...offered, editExtraId: own?.id || undefined };
      if (isDropped) return extra;
      const before = findBefore(held?.[key], extra, 'extra_requirement_id');
      return {
        ...extra,
        selected_amount: getSelectedAmountExtra(extra, before, timeType, mode, stops),
        pricingSelectedId: getSelectedAmountForByOptions(before, offered),
      };
    });
  const badgesOf = (key: BadgeGroup) =>
    (reply[key]?.data ?? []).map((badge): Badge => {
      // Badges are matched by their own id, without the master id. A company badge loses its
      // amount in a switch even if the id is found. Otherwise a held amount stays, 0 included;
      // with none held it is undefined while creating and 0 in the other modes.
      if (isDropped) return badge;
      const isForeign = key === 'company_badges' && GlobalEnv.isSwitchingAcount;
      const amount = held?.[key]?.data.byId[badge.id]?.selected_amount;
      const otherwise = mode === BOOKING_MODE.CREATE ? undefined : 0;
      return { ...badge, selected_amount: isForeign ? undefined : (amount ?? otherwise) };
    });

  const extras = extrasOf('extra_requirements');
  // The stops are aligned with the extras after those have their amounts, so `extras` has to be
  // built first. The full-day amount comes from the held state, replacing one in the reply, unless
  // the choices are dropped.
  return {
    extras,
    stops: extras.filter(isAtStops).reduce(alignStopsWithRow, stops),
    extrasBefore: extrasOf('extra_requirements_negative_position'),
    companyBadges: badgesOf('company_badges'),
    vehicleBadges: badgesOf('vehicle_type_badges'),
    reimbursements: (reply.custom_reimbursements ?? []).map((item) => {
      if (isDropped) return item;
      const before = findBefore(held?.custom_reimbursements, item, 'custom_reimbursement_id');
      return mapReimbursement(item, mode, before);
    }),
    fullDay: isDropped
      ? (reply.full_day_pricing ?? {})
      : {
          ...reply.full_day_pricing,
          selected_amount: held?.full_day_pricing?.selected_amount,
        },
  };
};

/**
 * Gives 0 to 3: tolls and waiting time allowed but not parking makes 2, and missing settings make
 * 0.
 */
const countFees = (settings?: CompanySettings | null) =>
  [
    settings?.allow_tolls_fees,
    settings?.allow_parking_fees,
    settings?.allow_waiting_time_fees,
  ].filter(Boolean).length;

/**
 * Keeps `ids` and `byId` alone. Sums that a serializer puts on its list, such as `selectedAmount`,
 * are lost here, so `rebuild` reads them from the serialized lists instead.
 */
const keyed = <Item>(list?: Keyed<Item>): KeyedList<Item> => ({
  data: { ids: list?.ids ?? [], byId: list?.byId ?? {} },
});

const rebuild = (
  reply: ExtraServicesReply,
  state: RootState,
  dispatch: AppDispatch,
): ExtraServicesResult => {
  const { firstStep } = state.vehicle;
  const timeType = firstStep.timeTypeSelected?.type;
  const lists = carryOver(reply, state);
  const locationSize = lists.stops.length;
  // Turns null into undefined, so that the serializers and the total price see one form of "not
  // chosen".
  const fullDaySelectedAmount = lists.fullDay.selected_amount ?? undefined;
  const totalWorkingDay = getTotalWorkingDay(state.vehicle);
  const serialize = (list: ExtraRequirement[]) =>
    serializeExtraData(list, locationSize, timeType, fullDaySelectedAmount, totalWorkingDay);

  const extras = serialize(lists.extras);
  // Takes the serialized extras and the aligned stops, so it has to come after both.
  handleExtraPerLocation(dispatch, timeType, extras, lists.stops);
  const reimbursements = serialiseCustomReimbursementData(lists.reimbursements);
  const companyBadges = serializeBadge(lists.companyBadges);
  const vehicleBadges = serializeBadge(lists.vehicleBadges);
  const services: ExtraServices = {
    ...reply,
    extra_requirements: keyed(extras),
    extra_requirements_negative_position: keyed(serialize(lists.extrasBefore)),
    custom_reimbursements: keyed(reimbursements),
    company_badges: keyed(companyBadges),
    vehicle_type_badges: keyed(vehicleBadges),
    full_day_pricing: lists.fullDay,
  };
  const hasFeeSwitches =
    checkBpUser(state.user) && Boolean(reply.company_settings) && hasReimbursementsPriced(state);

  // The count adds up five parts: 2 extras, 1 allowed fee, 1 reimbursement, no company badge and 1
  // vehicle badge make 5.
  return {
    ...services,
    countMoreSectionSelected:
      (extras?.countMoreSectionSelected ?? 0) +
      countFees(reply.company_settings) +
      reimbursements.selectedAmount +
      companyBadges.selectedAmount +
      vehicleBadges.selectedAmount,
    totalExtrasPrice: getTotalExtraPrice(services, {
      timeType,
      locationSize,
      fullDaySelectedAmount,
      totalWorkingDay,
    }),
    totalReimbursementPrice: reimbursements.totalPrice,
    hasReimbursements: reimbursements.ids.length > 0 || hasFeeSwitches,
    resetExtraServices: firstStep.resetExtraServices,
  };
};

/** Loads what can be booked besides the vehicle. Earlier choices are kept where they still apply. */
export const fetchExtraService = createLoad(LOADS.extras, {
  ask: async (state) => {
    const { firstStep } = state.vehicle;
    const timeType = firstStep.timeTypeSelected?.type;
    // Noted before the request, because the flag can change while the reply is awaited.
    const wasSwitching = GlobalEnv.isSwitchingAcount;
    const reply = await getExtraServicesApi({
      vehicle_type_id: firstStep.vehicleSelected?.id ?? '',
      service_type_id: firstStep.serviceSelected?.id,
      company_id: selectCompanyId(state) ?? 0,
      time_type: timeType,
      is_long_haul: timeType === FTL_TIME_TYPE.LONG_HAUL,
      is_full_day: timeType === FTL_TIME_TYPE.FULL_DAY,
      dropoff_count: getStops(firstStep).length - 1,
    });
    return { reply, wasSwitching };
  },
  // The flag may be cleared only after `rebuild`, which still reads it to match records and
  // badges. An empty reply counts as `{}` and gives empty lists.
  take: ({ reply, wasSwitching }, { dispatch, getState }) => {
    // Read again: the stops are written back, with what was entered since.
    const result = rebuild(reply || {}, getState(), dispatch);
    // A switch that came during the request is the next one's to carry out.
    if (wasSwitching) GlobalEnv.setSwitchingAccount(false);
    return result;
  },
});
