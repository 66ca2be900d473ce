import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { AppThunk } from '@common/state/types';
import { onDisputeReimbursement } from '@vehicle/booking/state/actions';
import type { Dispute } from '@vehicle/booking/state/types';
import type { ReimbursementItem } from '@vehicle/core/types';

/**
 * Disputes a claim, or takes the dispute back. Outside a full day the server hears one verdict for
 * all tolls of a stop, and one for its parking: these go together, so that the bill is what is sent.
 */
export const toggleClaim =
  (item: ReimbursementItem, claim: Pick<Dispute, 'type' | 'field'>, position: number): AppThunk =>
  (dispatch, getState) => {
    const { detail, reimbursement } = getState().vehicle.booking;
    const stop = reimbursement?.location_reimbursements[position];
    const kind = (['tolls', 'parking'] as const).find((one) => one === claim.type);
    const together = kind && detail?.time_type !== FTL_TIME_TYPE.FULL_DAY && stop?.[kind];

    for (const { id, fees, is_confirmed } of together || [item]) {
      if (Boolean(is_confirmed) !== Boolean(item.is_confirmed)) continue;
      const amount = Number(fees) || 0;
      const change = is_confirmed ? 0 - amount : amount;
      dispatch(onDisputeReimbursement({ ...claim, fees: change, position, id }));
    }
  };
