import type { Id } from '@common/state/types';

/** Whether a company is invoiced for it. The customer who looks at it may act for another account. */
export const isBusinessBooking = (booking?: { company_id?: Id | null } | null) =>
  Boolean(Number(booking?.company_id));
