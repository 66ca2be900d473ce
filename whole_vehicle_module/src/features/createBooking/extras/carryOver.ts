import type { FtlTimeType } from '@common/booking/enums';
import type { AppDispatch } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import type { BookingMode } from '@vehicle/core/enums';
import type { ExtraRequirementLocation, FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { updateLocations } from '../state/firstStepSlice';
import { GlobalEnv } from '../state/GlobalEnv';
import type { CustomReimbursement, ExtraRequirement, Keyed, SelectedAmount } from '../state/types';
import { shouldForceToUncheck } from '../time/timeTypes';
import {
  getAmount,
  getItems,
  getSelectedAmountLongHaul,
  getSelectedOption,
  isPerLocation,
} from './extraRules';

// Extras are loaded anew whenever the customer goes on to step two. What was chosen before stays
// chosen, as far as the new list offers it. Another account offers its own records of the same
// services: they are recognised by their master ids.

/** A check box may come without a quantity. */
const getLimit = ({ amount }: ExtraRequirement) => Math.max(amount ?? 0, 1);

const isLocked = (item: Pick<ExtraRequirement, 'check_by_default' | 'can_toggle'>) =>
  Boolean(item.check_by_default && !item.can_toggle);

const getDefault = (extra: ExtraRequirement, isForEachStop: boolean, stops: number) => {
  if (!isForEachStop && extra.pricing_method === 'by_options') return extra.selected_amount;
  if (!extra.check_by_default) return 0;
  return isForEachStop ? stops : 1;
};

const findEntry = (
  { extraRequirementLocations = [] }: FirstStepLocation,
  { id, extra_requirement_id }: ExtraRequirement,
): ExtraRequirementLocation | undefined =>
  extraRequirementLocations.find(
    (entry) =>
      isSameId(entry.extra_requirement_id, id) ||
      (GlobalEnv.isSwitchingAcount && isSameId(entry.masterId, extra_requirement_id)),
  );

/** The quantity of an extra at one stop. */
const getStopAmount = (stop: FirstStepLocation, extra: ExtraRequirement) => {
  const entry = findEntry(stop, extra);
  const byDefault = extra.check_by_default ? 1 : 0;
  if (!entry) return byDefault;
  const amount = entry.selected_amount ?? 0;
  const limit = getLimit(extra);
  return GlobalEnv.isSwitchingAcount && amount > limit ? byDefault : Math.min(amount, limit);
};

const sumOfStops = (stops: FirstStepLocation[], extra: ExtraRequirement) =>
  stops.reduce((total, stop) => total + getStopAmount(stop, extra), 0);

/** The quantity with which an extra starts, after it was loaded again. */
export const getSelectedAmountExtra = (
  extra: ExtraRequirement,
  before: ExtraRequirement | undefined,
  timeType: FtlTimeType | undefined,
  mode: BookingMode,
  stops: FirstStepLocation[],
): SelectedAmount | undefined => {
  // What a booking lacks wasn't chosen for it.
  if (!before) return shouldForceToUncheck(mode) ? 0 : undefined;
  const isForEachStop = isPerLocation(extra, timeType);
  const held = before.selected_amount == null ? undefined : getAmount(before);

  if (!GlobalEnv.isSwitchingAcount) {
    if (!isForEachStop && extra.pricing_method === 'by_options') return extra.selected_amount;
    if (held === undefined) return undefined;
    return isForEachStop ? sumOfStops(stops, extra) : Math.min(held, getLimit(extra));
  }

  const isLost = isForEachStop
    ? stops.every((stop) => {
        const entry = findEntry(stop, extra);
        return !entry || (entry.selected_amount ?? 0) > getLimit(extra);
      })
    : (held ?? 0) > getLimit(extra);
  if (isLost) return extra.selected_amount;
  if (isLocked(extra) && !isLocked(before)) return getDefault(extra, isForEachStop, stops.length);
  if (isForEachStop) return sumOfStops(stops, extra);
  return held ?? getDefault(before, false, stops.length);
};

/** The option that was chosen. A booking names it by its id alone, and another account's has another. */
export const getSelectedAmountForByOptions = (
  before: ExtraRequirement | undefined,
  { pricings }: ExtraRequirement,
) => {
  const chosen = getSelectedOption(before);
  if (!chosen) return before?.extra_requirement_pricing_id;
  if (!GlobalEnv.isSwitchingAcount) return chosen.id;
  return pricings?.find(({ level_price }) => level_price === chosen.level_price)?.id;
};

/** A reimbursement that was loaded again, with what was chosen before. */
export const mapReimbursement = (
  item: CustomReimbursement,
  mode: BookingMode,
  before: CustomReimbursement | undefined,
): CustomReimbursement => {
  const isTyped = Boolean(item.allow_user_to_enter_amount);
  const withAmount = (selected_amount?: SelectedAmount) => ({ ...item, selected_amount });
  if (!before) return shouldForceToUncheck(mode) ? withAmount(0) : item;

  // A booking may not say so.
  const wasTyped = before.allow_user_to_enter_amount ?? isTyped;
  const isOtherKind = wasTyped !== isTyped || (before.unit === 1 && item.unit !== 1);
  const units = item.unit ?? 1;
  const held = getAmount(before);
  // Left at its default, a typed amount is the server's.
  const isUntouched = isTyped && before.selected_amount == null;

  if (!GlobalEnv.isSwitchingAcount) {
    const isFilledIn = before.isEditting || before.isDuplicate;
    if (isFilledIn && shouldForceToUncheck(mode)) {
      if (!wasTyped && !isTyped) return withAmount(Math.min(before.unit ?? 1, units));
      return withAmount(wasTyped && isTyped ? (before.amount ?? 0) : 0);
    }
    if (isOtherKind || isUntouched) return withAmount(undefined);
    return withAmount(isTyped ? held : Math.min(held, units));
  }

  const limit = isTyped
    ? item.customer_maximum_cap_per_location || Number.POSITIVE_INFINITY
    : units;
  if (isOtherKind || isUntouched || held > limit) return item;
  if (isTyped || !isLocked(item) || isLocked(before)) return withAmount(held);
  return withAmount(before.check_by_default ? 1 : held || 1);
};

const withStopAmount = (stop: FirstStepLocation, { id }: ExtraRequirement, amount: number) => ({
  ...stop,
  extraRequirementLocations: [
    { extra_requirement_id: id, selected_amount: amount },
    ...(stop.extraRequirementLocations ?? []),
  ],
});

/** A booking lists only what a stop has: where an extra is missing, its default doesn't apply. */
export const withoutDefaultAtStops = (stops: FirstStepLocation[], extra: ExtraRequirement) =>
  stops.map((stop) => (findEntry(stop, extra) ? stop : withStopAmount(stop, extra, 0)));

/**
 * The row shows an extra's sum, but its stops are what is booked. Where the row has started anew,
 * they do too.
 */
export const alignStopsWithRow = (stops: FirstStepLocation[], extra: ExtraRequirement) => {
  const shown = getSelectedAmountLongHaul(extra, stops.length);
  if (shown === sumOfStops(stops, extra)) return stops;
  return stops.map((stop, position) =>
    withStopAmount(stop, extra, Math.max(Math.ceil((shown - position) / stops.length), 0)),
  );
};

/** Writes the extras that are chosen for each stop into the stops. Only long hauls have them. */
export const handleExtraPerLocation = (
  dispatch: AppDispatch,
  timeType: FtlTimeType | undefined,
  extras: Keyed<ExtraRequirement> | undefined,
  stops: FirstStepLocation[],
) => {
  const offered = getItems(extras).filter((extra) => isPerLocation(extra, timeType));
  const filled = stops.map((stop): FirstStepLocation => {
    const { extraRequirementLocations: _, ...rest } = stop;
    if (offered.length === 0) return rest;
    const entries = offered.map((extra) => ({
      extra_requirement_id: extra.id,
      masterId: extra.extra_requirement_id,
      name: extra.name,
      amount: extra.amount,
      unit_price: extra.unit_price,
      is_flat_per_location: extra.is_flat_per_location,
      selected_amount: getStopAmount(stop, extra),
    }));
    return { ...rest, extraRequirementLocations: entries };
  });
  dispatch(updateLocations(filled));
};
