/*
 * Derives the types of a loaded booking from the readers in answers, so a field that changes in a
 * reader changes here as well. The named parts are picked out of the read type by field name, and
 * LclBookingDetail then puts its own payment method in place of the one that was read and adds the
 * two fields set on the device.
 */
import type { Read } from '@common/api/read';
import type { Id, Received } from '@common/state/types';
import type { LclDepot } from '../createBooking/types';
import type { TextItem, VaBank } from '../serverConfig/types';
import type * as answers from './answers';

export type ReceivedBooking = Read<typeof answers.shipment>;
/**
 * Strips null and undefined from the field, so that the aliases below can index further into it.
 */
type FieldOf<Name extends keyof ReceivedBooking> = NonNullable<ReceivedBooking[Name]>;

export type LclBookingAddress = FieldOf<'pickupAddress'>;
export type LclDetail = FieldOf<'detail'>;
export type BookedItem = FieldOf<'items'>[number];
export type LclStage = FieldOf<'stages'>[number];
export type TruckingStop = NonNullable<FieldOf<'ftlRelation'>['locations']>[number];
export type LclDriver = NonNullable<FieldOf<'ftlRelation'>['driver']>;
export type StoredImage = NonNullable<TruckingStop['signature']>;

export type LclPaymentMethod = Received<{ method: string; bankInfo: VaBank }>;

/**
 * The read paymentMethod has to be omitted first: an intersection would combine the two
 * declarations of the field instead of replacing one with the other.
 */
export type LclBookingDetail = Omit<ReceivedBooking, 'paymentMethod'> &
  Received<{
    paymentMethod: LclPaymentMethod;
    /** Set on the device, and kept across loads. */
    notificationEventName: string;
    /** Set on the device, and kept across loads. */
    breakTime: (TextItem & Received<{ itemNo: Id }>)[];
  }>;

export type LocationNote = { note: string; addressType: 'Pickup' | 'Destination' };
export type DepotInstruction = Pick<LclDepot, 'instructionFileName' | 'instructionDownloadUrl'>;

export type CancelledToEdit = Read<typeof answers.cancelledToEdit>;
/** What an edit is answered with. */
export type EditedBooking = NonNullable<Read<typeof answers.edited>>['data'];
export type LocationReimbursements = NonNullable<
  Read<typeof answers.claims>['location_reimbursements']
>[number];
export type ReimbursementItem = NonNullable<LocationReimbursements['custom']>[number];
