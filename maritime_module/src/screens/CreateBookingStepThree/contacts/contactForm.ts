/*
 * Keeps the two contacts and the signature choice while they are edited, and decides which fields
 * are wrong. Errors are derived from the values on each render and not stored, so a mark goes away
 * as soon as its field is right. What is stored is the set of names already checked, which keeps
 * an untouched form free of red.
 */
import { LONGEST_NOTE } from '@common/ui/NoteBox';
import type { LclContact } from '@maritime/state/createBooking/types';
import { useState } from 'react';

export type ContactFormValues = {
  pickData: LclContact;
  desData: LclContact;
  requireSignature?: boolean | null;
};

export type Side = 'pickData' | 'desData';
/**
 * addMe is a flag beside the typed fields, so it has no rule and cannot be an error.
 */
type Field = Exclude<keyof LclContact, 'addMe'>;
export type FieldName = `${Side}.${Field}`;
export type ContactErrors = FieldName[];

/** With the calling code. */
const LONGEST_PHONE = 19;

const RULES: Record<Field, (contact: Partial<LclContact>) => boolean> = {
  contactName: ({ contactName }) => Boolean(contactName),
  contactDialCode: ({ contactDialCode }) => Boolean(contactDialCode),
  // The sum counts digits without the plus: code '+84' gives 2, so 17 digits make 19 and pass,
  // while 18 make 20 and fail.
  contactPhone: ({ contactPhone, contactDialCode }) =>
    Boolean(contactPhone) &&
    `${contactDialCode ?? ''}`.replace('+', '').length + `${contactPhone}`.length <= LONGEST_PHONE,
  locationDetail: ({ locationDetail }) => (locationDetail ?? '').length <= LONGEST_NOTE,
};
const FIELDS = Object.keys(RULES) as Field[];

/** Nobody is asked for at a port. */
export const findErrors = (values: ContactFormValues, isD2D: boolean): ContactErrors => {
  const sides: Side[] = isD2D ? ['pickData', 'desData'] : ['desData'];
  return sides.flatMap((side) =>
    FIELDS.filter((field) => !RULES[field](values[side])).map(
      (field) => `${side}.${field}` as const,
    ),
  );
};

/**
 * 'pickData.contactName' becomes 'pickData' and 'contactName'.
 */
const partsOf = (name: FieldName) => name.split('.') as [Side, Field];

/** The contacts as they are being typed. A field is marked once it has changed, or all were checked. */
export const useContactForm = (initial: ContactFormValues, isD2D: boolean) => {
  const [values, setValues] = useState({
    ...initial,
    requireSignature: Boolean(initial.requireSignature),
  });
  const [checked, setChecked] = useState<ReadonlySet<string>>(new Set());
  const errors = findErrors(values, isD2D);

  const check = (names: string[]) => setChecked((held) => new Set([...held, ...names]));
  // Merges into the newest held values, so an answer that arrives late, as from the phone book,
  // does not undo other fields typed meanwhile.
  const setSide = (side: Side, changes: Partial<LclContact>) => {
    setValues((held) => ({ ...held, [side]: { ...held[side], ...changes } }));
    check(Object.keys(changes).map((field) => `${side}.${field}`));
  };

  return {
    values,
    setSide,
    getValue: (name: FieldName) => {
      const [side, field] = partsOf(name);
      return values[side][field] ?? '';
    },
    setValue: (name: FieldName, text: string) => {
      const [side, field] = partsOf(name);
      setSide(side, { [field]: text });
    },
    toggleSignature: () =>
      setValues((held) => ({ ...held, requireSignature: !held.requireSignature })),
    hasError: (name: FieldName) => checked.has(name) && errors.includes(name),
    // Marks the failing fields and returns them in the order of sides and rules.
    validate: () => {
      check(errors);
      return errors;
    },
  };
};

export type ContactForm = ReturnType<typeof useContactForm>;

/** What binds a field to the form. */
export type FieldProps = { control: ContactForm; name: FieldName };
