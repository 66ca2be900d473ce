// What is chosen at each stop while the screen is open. Nothing of it is stored before Confirm.
import { convertToRawPriceByCountry, onChangePriceText } from '@common/utils/formatPrice';
import { getCPODValueBookingDetail, type VehicleState } from '@vehicle/booking/state/getters';
import { getCPODValueStepOne } from '../createBooking/stops/stopReaders';

export const NOTE_LIMIT = 255;

export type DocumentReturnLocationEntry = {
  need_pod: boolean;
  need_cod: boolean;
  notes?: string;
  /** The stored number until the field is edited; then its text, or null when that is empty. */
  cod_invoice_fees?: number | string | null;
  /** Cash is to be collected, and it isn't said how much. */
  hasError: boolean;
};
type Entry = DocumentReturnLocationEntry;

export type EntryChange = Partial<Omit<Entry, 'hasError'>>;

export type EntryRules = {
  /** Cash on delivery needs an amount, and comes with signed documents. */
  enableCodPodNewRule: boolean;
  /** In lower case. */
  country: string;
};

/** What a stop of the open booking, or of the form, holds so far. */
export const getStoredChoice = (vehicle: VehicleState, position: number, fromDetail: boolean) =>
  (fromDetail ? getCPODValueBookingDetail : getCPODValueStepOne)(vehicle, position);

/** The market of the open booking, or of the form, in lower case. */
export const getCountry = ({ booking, firstStep }: VehicleState, fromDetail: boolean) =>
  (fromDetail ? booking.detail : firstStep.serviceSetting)?.country_code?.toLowerCase() ?? '';

const judged = (entry: Omit<Entry, 'hasError'>, rules: EntryRules): Entry => {
  const cash = entry.cod_invoice_fees;
  const amount = typeof cash === 'string' ? convertToRawPriceByCountry(cash, rules.country) : cash;
  return { ...entry, hasError: rules.enableCodPodNewRule && entry.need_cod && !amount };
};

export const initValue = (stored: ReturnType<typeof getStoredChoice>, rules: EntryRules) =>
  judged(
    {
      need_pod: stored.needPod,
      need_cod: stored.needCod,
      notes: stored.codNote || stored.podNote || undefined,
      cod_invoice_fees: stored.codInvoiceFees,
    },
    rules,
  );

export const changeEntry = (entry: Entry, change: EntryChange, rules: EntryRules) => {
  const changed = { ...entry, ...change };
  if (rules.enableCodPodNewRule) {
    if (change.need_pod === false) changed.need_cod = false;
    if (change.need_cod) changed.need_pod = true;
  }
  return judged(changed, rules);
};

export const needsAnything = (entries: Entry[]) =>
  entries.some(({ need_pod, need_cod }) => need_pod || need_cod);

/** What the amount field holds after a key or a paste. */
export const toAmountText = (typed: string, before: string, country: string) => {
  const text = typed.replace(/[^\d.,]/g, '');
  if (text === ',' || text === '0') return null;
  return onChangePriceText(text, before, country) || null;
};
