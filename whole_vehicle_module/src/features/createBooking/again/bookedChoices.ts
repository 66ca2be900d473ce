/*
 * Turns a loaded booking into the values that the creation form keeps for steps two and three. One
 * part serves edits and copies alike, the other holds what only an edit may take over, so a caller
 * that copies must use the first alone. Lists of extras, badges and reimbursements become keyed
 * lists, and their items are marked by mode. Nothing here changes the booking or touches the
 * store.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { Id } from '@common/state/types';
import { BOOKING_MODE, type BookingMode } from '@vehicle/core/enums';
import type { ExtraRequirementLocation, FirstStepLocation } from '@vehicle/core/firstStepTypes';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import pick from 'lodash/pick';
import type {
  AttachmentSlot,
  Badge,
  CustomReimbursement,
  DocumentReturnAddress,
  ExtraRequirement,
  ExtraServices,
  FeeSwitches,
  KeyedList,
} from '../state/types';

type BookedExtra = ExtraRequirementLocation;
type BookedBadge = {
  /**
   * The last member admits any string while editors still suggest the two names that are looked up
   * below.
   */
  badgeable_relation_type?: 'VehicleTypeBadge' | 'CompanyBadge' | (string & {});
  badgeable_relation_id?: Id;
  selected_amount?: number;
};

/** What a booking holds for being edited or booked again. */
export type BookedChoices = FeeSwitches & {
  booking_type?: string | null;
  quick_choice_id?: Id | null;
  round_trip_discount?: boolean | null;
  full_day_selected_amount?: number | null;
  booking_badges?: BookedBadge[] | null;
  booking_extra_requirements?: BookedExtra[] | null;
  booking_extra_requirements_negative_position?: BookedExtra[] | null;
  custom_reimbursements?: (CustomReimbursement & { vehicle_type_reimbursement_id?: Id })[] | null;
  booking_tracking?: (DocumentReturnAddress & { id?: Id }) | null;
  require_signatures?: boolean | null;
  sub_account_tag?: { id?: Id; sub_account_id?: Id; sub_account_name?: string } | null;
  visitor_id?: string | null;
  note?: string | null;
  discount_code_info?: string | null;
  job_order_number?: string | null;
  booking_attachments?: AttachmentSlot[] | null;
  marked_as_favorite?: boolean | null;
  send_first_to_favorite?: boolean | null;
};
type Booked = Pick<VehicleBookingRecord, 'time_type' | 'pickup_time' | 'batch_id' | 'locations'> &
  BookedChoices;

/** The records keep their own form: the next list of extras takes over what they say was chosen. */
const keyedBy = <Item extends object, Stored>(
  items: Item[] | null | undefined,
  key: keyof Item,
): KeyedList<Stored> => {
  // A null list gives an empty keyed list. Order is kept in ids; should two items share a key, ids
  // names it twice and byId holds the later item.
  const entries = (items ?? []).map((item) => [item[key] as Id, item] as const);
  return {
    data: {
      ids: entries.map(([id]) => id),
      byId: Object.fromEntries(entries) as unknown as Record<Id, Stored>,
    },
  };
};

/** Extras that were chosen for each stop, with what they come to in all. */
const sumUpStops = (stops: FirstStepLocation[]) => {
  // A Map keeps the extras in the order in which the stops first name them.
  const sums = new Map<Id | null | undefined, BookedExtra>();
  for (const extra of stops.flatMap((stop) => stop.extraRequirementLocations ?? [])) {
    const before = sums.get(extra.extra_requirement_id);
    // A missing amount counts as 0, so amounts of 2, 0 and 1 at three stops come to 3.
    const selected_amount = (before?.selected_amount ?? 0) + (extra.selected_amount ?? 0);
    // Apart from the amount, the fields are those of the first stop that has the extra, its id
    // included.
    sums.set(extra.extra_requirement_id, { ...(before ?? extra), selected_amount });
  }
  return [...sums.values()];
};

const getExtraServices = (
  booking: Booked,
  stops: FirstStepLocation[],
  mode: BookingMode,
): ExtraServices => {
  // Marks differ by kind: copied extras get none, while copied reimbursements are marked as
  // duplicates. In an edit both are marked as being edited.
  const isCopy = mode === BOOKING_MODE.DUPLICATE;
  // Badges of both types arrive in one list, so each group filters out its own. A badge of another
  // type ends up in neither.
  const badgesOf = (type: BookedBadge['badgeable_relation_type']) =>
    keyedBy<BookedBadge, Badge>(
      booking.booking_badges?.filter((badge) => badge.badgeable_relation_type === type),
      'badgeable_relation_id',
    );
  const edited = (extra: BookedExtra) => ({ ...extra, isEditting: true });
  const extrasOf = (extras?: BookedExtra[] | null) =>
    keyedBy<BookedExtra, ExtraRequirement>(
      isCopy ? extras : extras?.map(edited),
      'extra_requirement_id',
    );
  // The mark is spread last, so it wins over a field of the same name in the record.
  const reimbursements = (booking.custom_reimbursements ?? []).map((item) => ({
    ...item,
    ...(isCopy ? { isDuplicate: true } : { isEditting: true }),
  }));
  return {
    full_day_pricing:
      booking.time_type === FTL_TIME_TYPE.FULL_DAY
        ? { selected_amount: booking.full_day_selected_amount ?? undefined }
        : undefined,
    extra_requirements: extrasOf([
      ...(booking.booking_extra_requirements ?? []),
      ...sumUpStops(stops),
    ]),
    extra_requirements_negative_position: extrasOf(
      booking.booking_extra_requirements_negative_position,
    ),
    vehicle_type_badges: badgesOf('VehicleTypeBadge'),
    company_badges: badgesOf('CompanyBadge'),
    custom_reimbursements: keyedBy<(typeof reimbursements)[number], CustomReimbursement>(
      reimbursements,
      'vehicle_type_reimbursement_id',
    ),
  };
};

/** What steps two and three take over from a booking, whether it is edited or copied. */
export const getChoices = (booking: Booked, stops: FirstStepLocation[], mode: BookingMode) => {
  // How far the papers of that booking have come is no part of their address.
  const { id: _, status: __, ...returnAddress } = booking.booking_tracking ?? {};
  // Fee switches that the booking lacks become null, the other missing values undefined. A
  // tracking record with nothing besides id and status counts as no return address.
  return {
    extraServices: getExtraServices(booking, stops, mode),
    allow_tolls_fees: booking.allow_tolls_fees ?? null,
    allow_parking_fees: booking.allow_parking_fees ?? null,
    allow_waiting_time_fees: booking.allow_waiting_time_fees ?? null,
    bookingTracking: Object.keys(returnAddress).length ? returnAddress : undefined,
    requireSignature: booking.require_signatures ?? undefined,
    subAccountSelected: booking.sub_account_tag?.sub_account_id,
    batchId: booking.batch_id ?? undefined,
  };
};

/** What belongs to this one booking, and is not copied. */
export const getOwnChoices = (booking: Booked) => {
  // The code is taken over as valid without being checked here; without a code there is no
  // discount at all.
  const code = booking.discount_code_info;
  // The id of the sub-account tag is kept here, apart from the sub-account itself, because a copy
  // may share the sub-account but not the tag. The files always fill three slots, so with one
  // attachment the second and third are empty objects.
  return {
    markedAsFavorite: Boolean(booking.marked_as_favorite),
    // Null would ask for the account's own.
    note: booking.note ?? '',
    discount: code ? { code, status: 'valid' as const } : undefined,
    subAccountTagId: booking.sub_account_tag?.id,
    booked: pick(booking, [
      'pickup_time',
      'locations',
      'round_trip_discount',
      'booking_extra_requirements',
      'booking_extra_requirements_negative_position',
      'payment_method_for_non_bp',
    ]),
    job_order_number: booking.job_order_number ?? '',
    itemAttachmentFiles: [0, 1, 2].map((slot) => booking.booking_attachments?.[slot] ?? {}),
  };
};
