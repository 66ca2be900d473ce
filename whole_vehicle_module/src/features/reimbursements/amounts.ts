import type { ReimbursementItem } from '@vehicle/core/types';

export const sumOf = <Item>(items: Item[] | null | undefined, amountOf: (item: Item) => unknown) =>
  (items ?? []).reduce((sum, item) => sum + (Number(amountOf(item)) || 0), 0);

export const confirmedOf = (items?: ReimbursementItem[] | null) =>
  (items ?? []).filter((item) => item.is_confirmed);

export const confirmedFeesOf = (items?: ReimbursementItem[] | null) =>
  sumOf(confirmedOf(items), ({ fees }) => fees);

/** A predefined claim is not the customer's to dispute, and never counts in the total. */
export const isPayable = (item: ReimbursementItem) =>
  Boolean(item.is_confirmed && item.can_dispute);
