/*
 * Holds the pure steps between the service's answer and the screen: readStops fills the gaps,
 * toggleDispute changes a tick, and claimsOf, totalOf and billRowsOf work out what is shown.
 */
import { isSameId } from '@common/utils/isSameId';
import { MARITIME_COUNTRY } from '@maritime/core/constants';
import { formatPriceByCountryV2 } from '@maritime/core/formats';
import type {
  LocationReimbursements,
  ReimbursementItem,
} from '@maritime/state/bookingDetail/types';

export type Stop = Omit<LocationReimbursements, 'custom'> & { custom: ReimbursementItem[] };

/**
 * Without claims `custom` becomes an empty list, so the other functions can map it unchecked.
 */
export const readStops = (list: LocationReimbursements[]): Stop[] =>
  list.map((stop) => ({ ...stop, custom: stop.custom ?? [] }));

export const claimsOf = (stops: Stop[]) => stops.flatMap(({ custom }) => custom);

/**
 * Returns new objects and leaves the old ones as they were, as React state needs.
 */
export const toggleDispute = (stops: Stop[], claim: ReimbursementItem) =>
  stops.map((stop) => ({
    ...stop,
    custom: stop.custom.map((one) =>
      isSameId(one.id, claim.id) ? { ...one, isChecked: !one.isChecked } : one,
    ),
  }));

/** What is disputed is not paid. */
export const totalOf = (claims: ReimbursementItem[]) =>
  claims.reduce((sum, { fees, isChecked }) => sum + (isChecked ? 0 : Number(fees) || 0), 0);

/** One row for each kind of claim that is left to pay; a record lists whole-number keys in order. */
export const billRowsOf = (claims: ReimbursementItem[]) => {
  const kinds = Object.groupBy(claims, (claim) =>
    String(claim.vehicle_type_reimbursement_id ?? claim.reimbursement_name),
  );
  // The first claim names the row, even if it is disputed. A kind that adds up to 0 is dropped.
  return Object.entries(kinds)
    .map(([kind, ofKind = []]) => ({
      kind,
      name: ofKind[0]?.reimbursement_name,
      amount: totalOf(ofKind),
    }))
    .filter(({ amount }) => amount !== 0);
};

/**
 * Null, missing or unreadable amounts become 0, never NaN.
 */
export const formatFee = (amount?: number | null) =>
  formatPriceByCountryV2(Number(amount) || 0, MARITIME_COUNTRY, false);
