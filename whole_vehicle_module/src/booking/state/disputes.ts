import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { ReimbursementItem } from '@vehicle/core/types';
import type { Dispute, VehicleBookingState } from './types';

/** Marks a claim as confirmed or disputed in the slice's draft, and moves the totals with it. */
export const applyDispute = (
  { reimbursement, summaryReimbursement: summary, detail }: VehicleBookingState,
  { type, position = 0, id, field, fees = 0 }: Dispute,
) => {
  if (!reimbursement || !summary) return;
  const stop = reimbursement.location_reimbursements[position];
  const row = summary.custom.find(({ name }) => name === field);
  // A claim without an amount has no sign to say which way it goes.
  const mark = (item?: ReimbursementItem) => {
    if (item) item.is_confirmed = fees ? fees > 0 : !item.is_confirmed;
  };

  if (type === 'tolls' || type === 'parking') {
    const kind = type as 'tolls' | 'parking';
    const sum = summary[kind];
    if (sum === undefined) return;
    summary[kind] = sum + fees;
    summary.total = (summary.total ?? 0) + fees;
    mark(stop?.[kind]?.find((one) => one.id === id) ?? stop?.[kind]?.[0]);
  }

  if (type === 'custom') {
    mark(stop?.custom?.find((one) => one.reimbursement_name === field && one.id === id));
    if (!row) return;
    row.fees += fees;
    summary.total = (summary.total ?? 0) + fees;
  }

  // One mark stands for the claim at every stop, and it never counts in the total.
  if (type === 'predefined') {
    const isFullDay = detail?.time_type === FTL_TIME_TYPE.FULL_DAY;
    for (const { custom } of reimbursement.location_reimbursements) {
      const named = custom?.filter((one) => one.reimbursement_name === field) ?? [];
      for (const item of isFullDay ? named : named.slice(0, 1)) {
        item.is_confirmed = !item.is_confirmed;
      }
    }
    const full = summary.totalPredefined.find(({ name }) => name === field)?.fees ?? 0;
    if (row) row.fees = row.fees > 0 ? 0 : full;
  }
};
