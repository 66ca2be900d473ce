import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { Id } from '@common/state/types';
import { translate } from '@vehicle/translate';
import type {
  Badge,
  CustomReimbursement,
  ExtraRequirement,
  PricingOption,
  SelectedAmount,
} from '../state/types';

const { FULL_DAY, LONG_HAUL } = FTL_TIME_TYPE;

/** A typed amount has separators. What is no amount counts as 0. */
export const convertSelectedAmount = (value?: SelectedAmount) => {
  const amount = Number(typeof value === 'string' ? value.replace(/[.,]/g, '') : value);
  return Math.max(amount || 0, 0);
};

type Choosable = { selected_amount?: SelectedAmount; check_by_default?: boolean };

/** Untouched, the server's default applies: `byDefault` is how much that is. */
export const getAmount = ({ selected_amount, check_by_default }: Choosable, byDefault = 1) => {
  if (selected_amount != null) return convertSelectedAmount(selected_amount);
  return check_by_default ? byDefault : 0;
};

const isChosen = (item: Choosable) => getAmount(item) > 0;

/** What the prices of extras depend on. */
export type BookingSize = {
  timeType?: FtlTimeType;
  /** Pickup and return leg included. */
  locationSize: number;
  /** Days of a full-day booking. */
  fullDaySelectedAmount?: number;
  /** Days that a long haul takes. */
  totalWorkingDay?: number;
};

export const isPerLocation = (extra: ExtraRequirement, timeType?: FtlTimeType) =>
  Boolean(extra.is_flat_per_location) && timeType === LONG_HAUL;

/** How much of an extra that is chosen for each stop is chosen in all. */
export const getSelectedAmountLongHaul = (extra: ExtraRequirement, locationSize: number) =>
  getAmount(extra, locationSize);

/** What an extra adds to the price of the booking. */
export const getPriceForExtra = (extra: ExtraRequirement | undefined, size: BookingSize) => {
  if (!extra) return 0;
  const { timeType, locationSize, fullDaySelectedAmount, totalWorkingDay } = size;
  const { unit_price = 0, is_flat, is_per_unit_fee } = extra;
  if (isPerLocation(extra, timeType)) {
    return unit_price * getSelectedAmountLongHaul(extra, locationSize);
  }
  if (extra.pricing_method === 'by_options') {
    return extra.pricings?.find(({ isSelected }) => isSelected)?.fees ?? 0;
  }

  const amount = getAmount(extra);
  if (!amount) return 0;
  const isTimed = timeType === FULL_DAY || timeType === LONG_HAUL;
  if (is_flat && isTimed) return unit_price;
  const quantity = (extra.amount ?? 0) > 1 ? amount : 1;
  if (timeType === FULL_DAY) return unit_price * quantity * (fullDaySelectedAmount || 1);
  if (timeType === LONG_HAUL && !is_per_unit_fee) {
    return unit_price * quantity * (totalWorkingDay || 1);
  }
  return unit_price * quantity;
};

const getNoneOption = (): PricingOption => ({
  id: 0,
  fees: 0,
  level_price: 0,
  display_fees: '',
  position: 0,
  isSelected: false,
  display_level_price: translate('none'),
  display_fees_without_currency: translate('none'),
});

const allowsNone = (
  { allow_none_option_pricing_list: allowed }: ExtraRequirement,
  timeType?: FtlTimeType,
) => {
  if (timeType === FULL_DAY) return allowed?.full_day;
  return timeType === LONG_HAUL ? allowed?.long_haul : allowed?.regular_booking;
};

/** Exactly one option is chosen: the one from before, the server's, or the first. */
const withOptions = (extra: ExtraRequirement, timeType?: FtlTimeType): ExtraRequirement => {
  const { pricing_method, pricings, pricingSelectedId } = extra;
  if (pricing_method !== 'by_options' || !pricings?.length) return extra;
  const options = allowsNone(extra, timeType) ? [getNoneOption(), ...pricings] : pricings;
  const chosen =
    (pricingSelectedId && options.find(({ id }) => id === pricingSelectedId)) ||
    options.find(({ isSelected }) => isSelected) ||
    options[0];
  return {
    ...extra,
    pricings: options.map((option) => ({ ...option, isSelected: option === chosen })),
  };
};

/** The server's order and each item by its id. */
const toKeyed = <Item extends { id: Id }>(items: Item[]) => ({
  ids: items.map(({ id }) => id),
  byId: Object.fromEntries(items.map((item) => [item.id, item])) as Record<Id, Item>,
});

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

export const serializeExtraData = (list: ExtraRequirement[], size: BookingSize) => {
  const extras = list.map((extra) => withOptions(extra, size.timeType));
  const shown = extras.filter((extra) => !extra.hide_from_services_selection);
  return {
    ...toKeyed(extras),
    totalPrice: sum(shown.map((extra) => getPriceForExtra(extra, size))),
    countMoreSectionSelected: shown.filter((extra) => extra.section_dropdown && isChosen(extra))
      .length,
  };
};

const getReimbursementPrice = (item: CustomReimbursement) => {
  if (item.allow_user_to_enter_amount) return convertSelectedAmount(item.selected_amount);
  const quantity = getAmount(item);
  return (item.amount ?? 0) * ((item.unit ?? 1) > 1 ? quantity : Math.min(quantity, 1));
};

export const serialiseCustomReimbursementData = (items: CustomReimbursement[]) => ({
  ...toKeyed(items),
  totalPrice: sum(items.map(getReimbursementPrice)),
  selectedAmount: items.filter((item) => !item.hide_from_more_options && isChosen(item)).length,
});

export const serializeBadge = (badges: Badge[]) => ({
  ...toKeyed(badges),
  selectedAmount: badges.filter(isChosen).length,
});
