export const REASON = { CREDITS: 'credits', SETTLEMENTS: 'settlements' } as const;
export type Reason = (typeof REASON)[keyof typeof REASON];

export const FILTER_TYPE = { CATEGORY: 'category', TIME: 'time' } as const;
export type FilterType = (typeof FILTER_TYPE)[keyof typeof FILTER_TYPE];

export const LAST_30_DAYS = 'last30Days';
export const ALL_TRANSACTIONS = 'allTransaction';

/** The title bar of the wallet's screens, which the popups leave free. */
export const HEADER_HEIGHT = 55;
