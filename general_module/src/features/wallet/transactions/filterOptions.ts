/*
 * Builds the option groups of the transaction filter and the labels for a chosen filter. Option
 * titles double as keys below `walletDetail`, except for years, which are shown as digits.
 */
import { now } from '@common/utils/now';
import { translate } from '@general/translate';
import { ALL_TRANSACTIONS, FILTER_TYPE, type FilterType, LAST_30_DAYS } from '../constants';
import type { TransactionFilter } from '../types';

export type FilterSection = { type: FilterType; data: { title: string }[] };

const optionsOf = (...titles: string[]) => titles.map((title) => ({ title }));

/**
 * With 2026 as `year`, the time options are `LAST_30_DAYS`, 2026, 2025, 2024 and 2023.
 */
export const getInitSelectPopupData = (year = new Date(now()).getFullYear()): FilterSection[] => [
  { type: FILTER_TYPE.CATEGORY, data: optionsOf(ALL_TRANSACTIONS, 'deduction', 'credit') },
  {
    type: FILTER_TYPE.TIME,
    data: optionsOf(LAST_30_DAYS, ...[0, 1, 2, 3].map((ago) => String(year - ago))),
  },
];

export const optionLabel = (title: string) =>
  /^\d+$/.test(title) ? title : translate(`walletDetail.${title}`);

/** "All (Last 30 days)", "Credit (2024)". */
export const filterLabel = ({ category, time }: TransactionFilter) =>
  `${category === ALL_TRANSACTIONS ? translate('all') : optionLabel(category)} (${optionLabel(time)})`;
