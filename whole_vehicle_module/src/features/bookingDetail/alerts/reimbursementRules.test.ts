/*
 * Checks which message getMainTile picks for a booking, once with a millisecond left to review and
 * once with none, so each row shows what the end of the window changes.
 */
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { getMainTile } from './reimbursementRules';

const REVIEW = 'pleaseReviewReimbursement';
const PAY = 'completeBookingByReimbursingYourDriver';
const APPROVED = 'theDriversReimbursements';
const WAIT = 'waitingForDriverToConfirmReimbursement';

// The company_id "0" counts as no business, unlike 7. Fees of null are not 0, so that row still
// waits for the driver, while 0 means nothing is to be handed over.
test.each<[VehicleBookingRecord, string, string]>([
  [{}, '', ''],
  [{ need_confirmation: true }, REVIEW, ''],
  [{ waiting_for_customer_confirmation: true, company_id: 7 }, REVIEW, ''],
  [{ need_confirmation: true, isInbound: true }, '', ''],
  [{ reimbursement_status: 'driver_submitted_claim', company_id: '0' }, REVIEW, PAY],
  [{ reimbursement_status: 'customer_confirmed', total_fees: null }, WAIT, ''],
  [{ reimbursement_status: 'auto_confirmed' }, PAY, PAY],
  [{ reimbursement_status: 'driver_fee_received' }, '', ''],
  [{ reimbursement_status: 'auto_confirmed', total_fees: 0 }, APPROVED, APPROVED],
  [{ reimbursement_status: 'customer_confirmed', company_id: 7 }, '', ''],
  [
    { reimbursement_status: 'customer_confirmed', company_id: 7, auto_confirm_at: 1 },
    APPROVED,
    APPROVED,
  ],
])('%j says "%s" in the window and "%s" after it', (booking, during, after) => {
  expect([getMainTile(booking, 1), getMainTile(booking, 0)]).toEqual([during, after]);
});
