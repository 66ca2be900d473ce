// Cash and proof of delivery of a booking that exists.
import { fullViewScreenAction } from '@common/state/actions';
import type { AppThunk } from '@common/state/types';
import { convertToRawPriceByCountry } from '@common/utils/formatPrice';
import { withDialCode } from '@common/utils/phone';
import type { BookingLocation, BookingTrackingRecord } from '@vehicle/core/types';
import { updateCpodApi } from '../state/api';
import { createBookingCommand } from '../state/createBookingCommand';
import { describeFailure } from '../state/failures';
import { latestStopChange } from '../state/getBookingDetail';
import { laterForBooking } from '../state/timers';
import type { CpodUpdateRequest } from '../state/types';

/** What the form holds of a stop; the amount as it was typed. */
type CpodEntry = Omit<BookingLocation, 'cod_invoice_fees'> & {
  /**
   * One note for the stop; `withEntry` files it under `cod_note` or `pod_note`.
   */
  notes?: string | null;
  cod_invoice_fees?: string | number | null;
};
/** By the position of the stop. */
type CpodEntries = Partial<Record<number, CpodEntry | null>>;

/**
 * The form's `address` is renamed to `address_1` when the request is built.
 */
type ReturnAddress = Omit<BookingTrackingRecord, 'address_1' | 'status'> & {
  address?: string | null;
};

/**
 * Lays an entry over its stop. The old notes and amount are taken out first and only those that
 * still apply are put back, so a stop that no longer needs cash keeps no amount. Needing both
 * kinds, it gets the note as `cod_note` only; needing proof alone, as `pod_note`; needing neither,
 * it gets no note.
 */
const withEntry = (stop: BookingLocation, entry: CpodEntry, country?: string): BookingLocation => {
  const {
    cod_note: _cod,
    pod_note: _pod,
    cod_invoice_fees: _fees,
    ...rest
  } = { ...stop, ...entry };
  // Only null or undefined falls back to the stop, so an explicit `false` switches a need off, and
  // an emptied note stays empty.
  const need_cod = entry.need_cod ?? stop.need_cod;
  const need_pod = entry.need_pod ?? stop.need_pod;
  const note = entry.notes ?? (stop.cod_note || stop.pod_note);
  const sent = { ...rest, need_cod, need_pod };
  if (!need_cod) return need_pod ? { ...sent, pod_note: note } : sent;
  // Text is read by the country's way of writing, so "12.500,5" becomes 12500.5 for Indonesia.
  // Without typed text, the amount already on the stop is kept.
  const cod_invoice_fees =
    typeof entry.cod_invoice_fees === 'string'
      ? convertToRawPriceByCountry(entry.cod_invoice_fees, country)
      : stop.cod_invoice_fees;
  return { ...sent, cod_note: note, cod_invoice_fees };
};

type CpodChange = { locations: CpodEntries; bookingTrackingAttributes?: ReturnAddress };

export const updateCpod = createBookingCommand(
  'VEHICLE/UPDATE_CPOD',
  async (
    { locations, bookingTrackingAttributes }: CpodChange,
    { booking, bookingId, dispatch },
  ) => {
    const country = booking.country_code?.toLowerCase();
    const request: CpodUpdateRequest = {
      locations_attributes: (booking.locations ?? []).map((stop, position) => {
        // Entries are matched by index, so the list must keep the booking's order and length.
        // Stops without an entry are sent unchanged.
        const entry = locations[position];
        return entry ? withEntry(stop, entry, country) : stop;
      }),
    };
    if (booking.new_gen_pod && bookingTrackingAttributes) {
      const { address, ...rest } = bookingTrackingAttributes;
      request.booking_tracking_attributes = { ...rest, address_1: address };
    }
    await updateCpodApi(bookingId, request);
    // Reached only once the server has accepted the request; after a failure `latestStopChange` is
    // left as it was.
    latestStopChange.cancel();
    dispatch(fullViewScreenAction.hideAppLoading());
    return request;
  },
  (error, { dispatch }) => {
    dispatch(fullViewScreenAction.showError(describeFailure(error)));
    // Thrown again so that the command counts as rejected, which `submit` turns into `false`.
    throw error;
  },
);

const submit =
  (change: CpodChange): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Checked before the loading layer appears, since without a booking nothing would follow to
    // take it away.
    if (!getState().vehicle.booking.detail) return false;
    dispatch(fullViewScreenAction.showAppLoading());
    return updateCpod.fulfilled.match(await dispatch(updateCpod(change)));
  };

export type DocumentReturnForm = {
  name?: string;
  address?: string;
  phone?: { dialCode?: string; phone?: string };
  optionalNoteToDriver?: string;
  latitude?: number;
  longitude?: number;
  state?: string;
  city?: string;
  postalCode?: string;
};

const DONE_DELAY = 1000;

/** For documents that come back by courier. An empty field other than the note sends nothing. */
export const onSubmitNewGenThunk =
  (
    form: DocumentReturnForm,
    locations: CpodEntries,
    done: () => void,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { optionalNoteToDriver, ...required } = form;
    // The note was split off above because it may be empty. A postal code of '' ends here with
    // `false`, before any request or loading layer.
    if (Object.values(required).includes('')) return false;
    const { name, address, phone, latitude, longitude, state, city, postalCode } = required;
    const bookingTrackingAttributes = {
      recipient_name: name,
      address,
      recipient_phone: withDialCode(phone?.phone, phone?.dialCode),
      notes: optionalNoteToDriver,
      latitude,
      longitude,
      state,
      city,
      postal_code: postalCode,
    };
    const isSaved = await dispatch(submit({ locations, bookingTrackingAttributes }));
    // `done` is only scheduled here, so the caller gets `true` before it has run.
    if (isSaved) laterForBooking(done, DONE_DELAY);
    return isSaved;
  };

/**
 * For documents without a return address. `done` runs at once after a successful save, and not at
 * all after a failed one.
 */
export const onSubmitNormalPodThunk =
  (locations: CpodEntries, done: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (await dispatch(submit({ locations }))) done();
  };
