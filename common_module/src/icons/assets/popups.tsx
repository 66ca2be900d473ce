/*
 * Binds the names of popup pictures to one shared placeholder, which is 24 by 24 unless the caller
 * gives a size. The `Drawing` type is what callers are checked against, so a real drawing can take
 * a name's place without a change at the places that use it.
 */
import { Placeholder } from '../Placeholder';
import type { Drawing } from '../types';

export const AccountWarning: Drawing = Placeholder;
export const PxCancel: Drawing = Placeholder;
export const RetryBooking: Drawing = Placeholder;
export const Note: Drawing = Placeholder;
export const EdittingBookingIcon: Drawing = Placeholder;
export const PaperWithPen: Drawing = Placeholder;
export const BoxWithPen2: Drawing = Placeholder;
export const ReimbursementPopup: Drawing = Placeholder;
export const GuaranteeIcon: Drawing = Placeholder;
export const OSAIcon: Drawing = Placeholder;
export const DriverTransitIcon: Drawing = Placeholder;
export const SubAccountTagIcon: Drawing = Placeholder;
export const DustbinLocation: Drawing = Placeholder;
export const MyLocationDuplicate: Drawing = Placeholder;
export const MaximumCopyIcon: Drawing = Placeholder;
export const ReminderCopyIcon: Drawing = Placeholder;
