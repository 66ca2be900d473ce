import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Toast } from '@common/ui/Toast';
import { withDialCode } from '@common/utils/phone';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getLazyAddressComponentError } from '@vehicle/core/addressComponents';
import { setForceValidate } from '@vehicle/features/createBooking/returnAddress/documentReturnSlice';
import { useEffect, useState } from 'react';
import { getCountry } from '../entries';
import {
  cleanPhone,
  type DocumentReturnAddressValues,
  findMissing,
  fromSource,
  getSource,
  type Marks,
  toPhone,
  withHeldAddress,
} from './addressValues';

type Values = DocumentReturnAddressValues;
type Form = { values: Values; marks: Marks };

const marked = (values: Values): Form => ({ values, marks: findMissing(values) });

/** The form's values and error marks, and what reaches them from other screens. */
export const useAddressForm = (isEditable: boolean, fromDetail: boolean) => {
  const dispatch = useAppDispatch();
  const country = useVehicleSelector((vehicle) => getCountry(vehicle, fromDetail));
  const source = useAppSelector((state) => getSource(state, fromDetail));
  const settings = useAppSelector(({ setting }) => setting.serverConfig);
  // The view lies beneath the screen that edits, and shows only what was saved.
  const {
    tempBookingTracking: held,
    phoneContact,
    addressComponents: geocoded,
    forceValidate,
  } = useVehicleSelector(({ documentReturn }) => (isEditable ? documentReturn : undefined)) ?? {};

  const stored = fromSource(source, country);
  const [{ values, marks }, setForm] = useState<Form>({ values: stored, marks: {} });

  // Compared by what the form shows: the record also changes for reasons of its own.
  const storedText = JSON.stringify(stored);
  const [taken, setTaken] = useState(storedText);
  if (taken !== storedText) {
    setTaken(storedText);
    setForm({ values: stored, marks: {} });
  }

  // One that was picked before the form came back is in the held address, or was typed over.
  const [takenContact, setTakenContact] = useState(phoneContact);
  if (takenContact !== phoneContact) {
    setTakenContact(phoneContact);
    if (phoneContact) {
      const { name, phoneNumber, dialCode } = phoneContact;
      const phone = toPhone(withDialCode(phoneNumber, dialCode), country);
      setForm((form) => ({
        values: { ...form.values, name, phone },
        marks: { ...form.marks, name: !name, phone: !phoneNumber },
      }));
    }
  }

  const [takenAddress, setTakenAddress] = useState<typeof held>();
  if (takenAddress !== held) {
    setTakenAddress(held);
    if (held) setForm((form) => marked(withHeldAddress(form.values, held, country)));
  }

  useEffect(() => {
    if (!forceValidate) return;
    setForm((form) => marked(form.values));
    dispatch(setForceValidate(false));
  }, [forceValidate]);

  const change = <Key extends keyof Values>(key: Key, value: Values[Key]) =>
    setForm((form) => ({
      values: { ...form.values, [key]: value },
      marks: value ? { ...form.marks, [key]: false } : form.marks,
    }));

  const addressComponents = geocoded ?? values.addressComponents;

  /** Null, and the faults are marked, when something is missing; `raw` checks nothing. */
  const getValues = (raw = false) => {
    const read = { ...values, phone: cleanPhone(values.phone) };
    if (raw) return read;
    const missing = findMissing(read);
    const vague = getLazyAddressComponentError({ addressComponents }, settings);
    if (vague && !missing.name) Toast.show(vague);
    const faults = { ...missing, address: missing.address || Boolean(vague) };
    if (!Object.values(faults).includes(true)) return read;
    setForm((form) => ({ ...form, marks: faults }));
    return null;
  };

  return {
    hasSource: Boolean(source),
    country,
    values,
    marks,
    addressComponents,
    change,
    getValues,
  };
};
