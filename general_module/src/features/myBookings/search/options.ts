/*
 * Lists the rows of the search screen in the order they are shown and decides whether a pending
 * choice is worth searching for.
 */
import type { MyBookingsTextKey } from '@general/translate';
import { BOOKING_KEY, SEARCH_OPTION } from '../constants';
import { kindOf } from '../state/api';
import type { MyBookingsFilter } from '../types';

/** A row without a placeholder has no field: it offers the booking types. */
export type SearchOption = {
  id: string;
  option: string;
  title: MyBookingsTextKey;
  placeholder?: MyBookingsTextKey;
};

export const optionsRender: SearchOption[] = [
  { id: 'option-1', option: SEARCH_OPTION.BOOKING_ID, title: 'bookingId', placeholder: 'id' },
  { id: 'option-2', option: SEARCH_OPTION.DRIVER_NAME, title: 'driveName', placeholder: 'name' },
  { id: 'option-3', option: SEARCH_OPTION.VEHICLE_NAME, title: 'vehicleName', placeholder: 'name' },
  { id: 'option-4', option: SEARCH_OPTION.JOB_NUMBER, title: 'jobNumber', placeholder: 'number' },
  { id: 'option-5', option: SEARCH_OPTION.BOOKING_TYPE, title: 'bookingType' },
];

export type PendingFilter = { option?: string; key?: string };

/** Whether a search would change what the lists show. */
export const isNewSearch = (pending: PendingFilter, filter?: MyBookingsFilter) => {
  if (!pending.key) return false;
  if (pending.option === filter?.option && pending.key === filter?.key) return false;
  // ALL counts as new only when there is a key for it to replace. Pending ALL gives false with no
  // filter or with dates alone, but true while a driver name is searched for. Another kind or a
  // text always counts once it has passed the checks above.
  return kindOf(pending) !== BOOKING_KEY.ALL || Boolean(filter?.key);
};
