import type { ContactsForm } from '@vehicle/features/createBooking/confirm/contactsForm';
import { toFullPhone } from '@vehicle/features/createBooking/confirm/contactsForm';
import type { ContactRow } from '@vehicle/features/createBooking/stops/contacts';
import { useSyncExternalStore } from 'react';

export type FormRow = ContactRow & {
  /** A name that nobody has touched or confirmed yet is not wrong for being empty. */
  isNameChecked?: boolean;
};
type Values = ContactsForm & { data: FormRow[] };

/** The values of the contacts form. Each stop listens to its own row: a key redraws one block. */
export const createFormState = (data: ContactRow[], isDestinationPaying: boolean) => {
  const marked = data.findIndex(({ is_payer }) => is_payer);
  const fallback = isDestinationPaying ? data.length - 1 : 0;
  let values: Values = { data, payer_position: marked >= 0 ? marked : fallback };
  const listeners = new Set<() => void>();
  const set = (changes: Partial<Values>) => {
    values = { ...values, ...changes };
    for (const listener of listeners) listener();
  };

  return {
    getValues: () => values,
    getRow: (position: number) => values.data[position] as FormRow,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    setRow: (position: number, changes: Partial<FormRow>) =>
      set({ data: values.data.map((row, at) => (at === position ? { ...row, ...changes } : row)) }),
    setPayer: (payer_position: number) => set({ payer_position }),

    /** Marks missing names, and numbers that can't be dialled. Gives the first such stop. */
    markFaults: () => {
      const checked = values.data.map((row) => ({
        ...row,
        isNameChecked: true,
        validPhone: toFullPhone(row) !== '',
      }));
      const first = checked.findIndex((row) => !row.recipientName || !row.validPhone);
      if (first < 0) return undefined;
      set({ data: checked });
      return first;
    },
  };
};
export type FormState = ReturnType<typeof createFormState>;

export const useRow = (form: FormState, position: number) =>
  useSyncExternalStore(form.subscribe, () => form.getRow(position));

export const useIsPayer = (form: FormState, position: number) =>
  useSyncExternalStore(form.subscribe, () => form.getValues().payer_position === position);
