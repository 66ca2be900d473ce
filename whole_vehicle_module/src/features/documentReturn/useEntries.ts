/*
 * Lays the customer's edits of the document return entries, kept in component state, over what the
 * store holds per stop. At a render an edited position wins; the others run the stored choice
 * through initValue with the country and the server's rule switch. A change passes through
 * changeEntry with the same rules and stays in this state, so saving is up to the caller.
 */
import { useAppSelector } from '@common/state/store';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useLocationCPOD } from '../createBooking/stops/stopReaders';
import {
  changeEntry,
  type DocumentReturnLocationEntry,
  type EntryChange,
  getCountry,
  getStoredChoice,
  initValue,
} from './entries';

/** One entry for each stop: what is stored, until the customer changes it. */
export const useEntries = (fromDetail: boolean) => {
  const stops = useLocationCPOD(fromDetail);
  // The selector builds a new array at every run; shallowEqual compares the elements, so that a
  // new array alone causes no render.
  const stored = useVehicleSelector(
    (vehicle) => stops.map((_, position) => getStoredChoice(vehicle, position, fromDetail)),
    shallowEqual,
  );
  const rules = {
    country: useVehicleSelector((vehicle) => getCountry(vehicle, fromDetail)),
    enableCodPodNewRule: useAppSelector(({ setting }) =>
      Boolean(setting.serverConfig.enable_cod_pod_new_rule),
    ),
  };
  const [changed, setChanged] = useState<Record<number, DocumentReturnLocationEntry>>({});
  const entries = stored.map((choice, position) => changed[position] ?? initValue(choice, rules));

  /** Gives the entries as they are afterwards. */
  const change = (position: number, difference: EntryChange) => {
    const held = entries[position];
    if (!held) return entries;
    const entry = changeEntry(held, difference, rules);
    setChanged((others) => ({ ...others, [position]: entry }));
    // The state shows the edit at the next render, so a caller who needs the result at once gets
    // it put together here.
    return entries.map((other, at) => (at === position ? entry : other));
  };

  return { entries, currencies: stored.map(({ currency }) => currency), rules, change };
};
