import { myBookingsTranslate } from '@general/translate';
import { getFeeString } from '../rules/money';
import type { BatchBookingSummary } from '../state/slice';

/** Unlike on the cards, "Đ" and "rp" are grouped with commas here. */
export const batchPriceOf = ({ currency, totalFee }: Partial<BatchBookingSummary> = {}) => {
  if (totalFee == null) return '–';
  const groupedAs = currency === '₫' || currency === 'Rp' ? currency : undefined;
  return `${currency ?? ''} ${getFeeString(totalFee, groupedAs, false)}`;
};

/** A bucket that the summary doesn't list holds nothing. Without a summary there is no count. */
export const bucketTitleOf = (bucket: string, summary?: BatchBookingSummary) => {
  const label = myBookingsTranslate(bucket, { defaultValue: bucket });
  return summary ? `${summary.statusSummaryV2[bucket] ?? 0} ${label}` : label;
};
