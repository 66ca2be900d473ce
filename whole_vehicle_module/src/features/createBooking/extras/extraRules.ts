import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { Id, ServerPopup } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { formatPriceByCountryV2 } from '@vehicle/booking/formats';
import { translate } from '@vehicle/translate';
import type {
  Badge,
  CustomReimbursement,
  ExtraRequirement,
  ExtraServices,
  Keyed,
  PricingOption,
  SelectedAmount,
} from '../state/types';

const { FULL_DAY, LONG_HAUL } = FTL_TIME_TYPE;

/** A typed amount has separators. What is no amount counts as 0. */
export const convertSelectedAmount = (value?: SelectedAmount) => {
  const amount = Number(typeof value === 'string' ? value.replace(/[.,]/g, '') : value);
  return Math.max(amount || 0, 0);
};

type Choosable = { selected_amount?: SelectedAmount; check_by_default?: boolean | null };

/** Untouched, the server's default applies: `byDefault` is how much that is. */
export const getAmount = ({ selected_amount, check_by_default }: Choosable, byDefault = 1) => {
  if (selected_amount != null) return convertSelectedAmount(selected_amount);
  return check_by_default ? byDefault : 0;
};

export const isChosen = (item: Choosable) => getAmount(item) > 0;

export const isPerLocation = (extra: ExtraRequirement, timeType?: FtlTimeType) =>
  Boolean(extra.is_flat_per_location) && timeType === LONG_HAUL;

/** How an extra is chosen. One that is hidden has no row, but is of a kind all the same. */
export const getRowKind = (extra: ExtraRequirement, timeType?: FtlTimeType) => {
  if (isPerLocation(extra, timeType)) return 'perLocation';
  if (extra.pricing_method === 'by_options') return 'dropdown';
  return (extra.amount ?? 0) > 1 ? 'counter' : 'checkBox';
};

export const getSelectedOption = (extra?: ExtraRequirement) =>
  extra?.pricings?.find(({ isSelected }) => isSelected);

/** How much of an extra that is chosen for each stop is chosen in all. */
export const getSelectedAmountLongHaul = (extra: ExtraRequirement, locationSize: number) =>
  getAmount(extra, locationSize);

type Duration = {
  timeType?: FtlTimeType;
  /** Days of a full-day booking. */
  fullDaySelectedAmount?: number;
  /** Days that a long haul takes. */
  totalWorkingDay?: number;
};

/** What the prices of extras depend on. */
export type BookingSize = Duration & {
  /** Pickup and return leg included. */
  locationSize: number;
};

type Display = { countryCode?: string | null; hidCurrency?: boolean; hasTranslate?: boolean };

/** Gives a number, or with `hasTranslate` what the row shows. */
type PriceRule<Row, Shown = string> = {
  (row: Row & Display & { hasTranslate: true }): Shown;
  (row: Row & Display & { hasTranslate?: false }): number;
};

/** `price` gives nothing for a row that isn't chosen. */
const priceRule = <Row>(price: (row: Row) => number | undefined) =>
  ((row: Row & Display) => {
    const amount = price(row);
    if (!row.hasTranslate) return amount ?? 0;
    if (amount === undefined) return '-';
    if (amount === 0) return translate('free');
    return formatPriceByCountryV2(amount, row.countryCode, Boolean(row.hidCurrency));
  }) as PriceRule<Row>;

const priceUnits = (extra: ExtraRequirement, units: number, duration: Duration) => {
  const { timeType, fullDaySelectedAmount, totalWorkingDay } = duration;
  const price = extra.unit_price ?? 0;
  if (timeType !== FULL_DAY && timeType !== LONG_HAUL) return price * units;
  if (extra.is_flat) return price;
  if (timeType === FULL_DAY) return price * units * (fullDaySelectedAmount || 1);
  return price * units * (extra.is_per_unit_fee ? 1 : totalWorkingDay || 1);
};

export const getPriceForRowWithCounter = priceRule<Duration & { extra: ExtraRequirement }>(
  ({ extra, ...duration }) =>
    isChosen(extra) ? priceUnits(extra, getAmount(extra), duration) : undefined,
);

export const getPriceForCheckBox = priceRule<
  Duration & { extra: ExtraRequirement; checkBoxValue?: SelectedAmount }
>(({ extra, checkBoxValue, ...duration }) =>
  convertSelectedAmount(checkBoxValue) ? priceUnits(extra, 1, duration) : undefined,
);

export const getPriceForRowPerLocation = priceRule<{
  extra: ExtraRequirement;
  locationSize: number;
}>(({ extra, locationSize }) => {
  const units = getSelectedAmountLongHaul(extra, locationSize);
  return units ? (extra.unit_price ?? 0) * units : undefined;
});

type AnyRow = BookingSize & { extra?: ExtraRequirement };

/** What an extra of any kind adds to the price. An option and an empty box stay numbers. */
export const getPriceForExtra = (({ extra, ...rest }: AnyRow & Display) => {
  if (!extra) return 0;
  // The mode is handed on as it came.
  const row = { ...rest, extra } as typeof rest & { extra: ExtraRequirement; hasTranslate?: false };
  const countryCode = row.countryCode?.toLowerCase();
  switch (getRowKind(extra, row.timeType)) {
    case 'perLocation':
      return getPriceForRowPerLocation(row);
    case 'dropdown':
      return getSelectedOption(extra)?.fees ?? 0;
    case 'counter':
      return getPriceForRowWithCounter({ ...row, countryCode });
    case 'checkBox':
      return isChosen(extra) ? getPriceForCheckBox({ ...row, countryCode, checkBoxValue: 1 }) : 0;
  }
}) as PriceRule<AnyRow, string | number>;

/** The items of a list, in its order. */
export const getItems = <Item>(list?: Keyed<Item> | null): Item[] =>
  (list?.ids ?? []).flatMap((id) => list?.byId[id] ?? []);

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

const isShown = (extra: ExtraRequirement) => !extra.hide_from_services_selection;

const sumUpExtras = (extras: ExtraRequirement[], size: BookingSize) =>
  sum(extras.filter(isShown).map((extra) => getPriceForExtra({ ...size, extra })));

/** What both groups of extras come to, with every full day after the first: the fare has that. */
export const getTotalExtraPrice = (services: ExtraServices | undefined, size: BookingSize) => {
  const extras = [
    ...getItems(services?.extra_requirements?.data),
    ...getItems(services?.extra_requirements_negative_position?.data),
  ];
  const moreDays = size.timeType === FULL_DAY ? (size.fullDaySelectedAmount || 1) - 1 : 0;
  return sumUpExtras(extras, size) + (services?.full_day_pricing?.unit_price ?? 0) * moreDays;
};

const getPopupType = (isPackage?: boolean, timeType?: FtlTimeType) => {
  if (isPackage) return 'es_pk_pe';
  if (timeType === FULL_DAY) return 'es_fd_pe';
  return timeType === LONG_HAUL ? 'es_lh_pe' : undefined;
};

/** What explains a row. Packages, full days and long hauls take only what was written for them. */
export const getPopup = (
  popups?: ServerPopup[] | null,
  isPackage?: boolean,
  timeType?: FtlTimeType,
) => {
  const wanted = getPopupType(isPackage, timeType);
  return popups?.find(({ popup_type }) => (wanted ? popup_type === wanted : popup_type));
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
    (pricingSelectedId && options.find(({ id }) => isSameId(id, pricingSelectedId))) ||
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

export const serializeExtraData = (
  list: ExtraRequirement[] | null | undefined,
  locationSize: number,
  timeType?: FtlTimeType,
  fullDaySelectedAmount?: number,
  totalWorkingDay?: number,
) => {
  if (!list?.length) return;
  const extras = list.map((extra) => withOptions(extra, timeType));
  const size = { locationSize, timeType, fullDaySelectedAmount, totalWorkingDay };
  return {
    ...toKeyed(extras),
    totalPrice: sumUpExtras(extras, size),
    countMoreSectionSelected: extras.filter(
      (extra) => isShown(extra) && extra.section_dropdown && isChosen(extra),
    ).length,
  };
};

/** What a reimbursement adds to their total. A typed one is its amount, the server's by default. */
export const getReimbursementPrice = (item: CustomReimbursement) => {
  if (item.allow_user_to_enter_amount) return getAmount(item, item.amount ?? 0);
  const quantity = getAmount(item);
  return (item.amount ?? 0) * ((item.unit ?? 1) > 1 ? quantity : Math.min(quantity, 1));
};

/** What is to be told where more was typed than a driver may pay out. */
export const getCapWarning = (item: CustomReimbursement, country: string) => {
  const cap = item.customer_maximum_cap_per_location ?? 0;
  const isCapped = Boolean(item.allow_user_to_enter_amount) && cap > 0;
  if (!isCapped || convertSelectedAmount(item.selected_amount) <= cap) return;
  return translate('exceedMaxCap', { price: formatPriceByCountryV2(cap, country, false) });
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
