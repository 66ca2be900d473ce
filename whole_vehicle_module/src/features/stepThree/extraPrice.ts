/*
 * Picks the text for the price of an extra. The kind of its row decides which rule from extraRules
 * does the sum; a dropdown is priced here, from its selected option. The amounts come back
 * formatted, so they are for display and not for adding up.
 */
import type { FtlTimeType } from '@common/booking/enums';
import { formatPriceByCountryV2 } from '@common/utils/formatPrice';
import { translate } from '@vehicle/translate';
import {
  getPriceForCheckBox,
  getPriceForRowPerLocation,
  getPriceForRowWithCounter,
  getRowKind,
  getSelectedOption,
} from '../createBooking/extras/extraRules';
import type { ExtraRequirement } from '../createBooking/state/types';

/** The server marks the fee by its name alone. */
export const checkingPlatFormFee = (name?: string | null) =>
  name === translate('platformFee') || name === 'Booking Fee';

type Size = {
  timeType?: FtlTimeType;
  locationSize: number;
  fullDaySelectedAmount?: number;
  totalWorkingDays?: number;
};

/** The price of a chosen extra as its line shows it, without a currency sign. */
export const getPriceExtraByTimeType = (
  extra: ExtraRequirement,
  countryCode: string,
  { totalWorkingDays, ...size }: Size,
) => {
  // The rules take the number of days as totalWorkingDay, so it is pulled out of the size and
  // passed on under that name.
  const row = {
    ...size,
    extra,
    countryCode,
    totalWorkingDay: totalWorkingDays,
    hidCurrency: true,
    hasTranslate: true,
  } as const;
  switch (getRowKind(extra, size.timeType)) {
    case 'perLocation':
      return getPriceForRowPerLocation(row);
    case 'counter':
      return getPriceForRowWithCounter(row);
    case 'checkBox': {
      // A stored 0 means unticked and is kept by ??; the default counts only while no amount is
      // stored.
      const checkBoxValue = extra.selected_amount ?? (extra.check_by_default ? 1 : 0);
      return getPriceForCheckBox({ ...row, checkBoxValue });
    }
    case 'dropdown': {
      const option = getSelectedOption(extra);
      // Nothing selected gives an empty text, unlike a selected option without fees, which reads
      // as free.
      if (!option) return '';
      const fees = option.fees ?? 0;
      return fees > 0 ? formatPriceByCountryV2(fees, countryCode, true) : translate('free');
    }
  }
};
