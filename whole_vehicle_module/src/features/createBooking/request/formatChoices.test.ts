/*
 * Checks how one stop and single extras turn into request data. The same stop goes through both
 * the pricing and the booking formatter, so that their differences show on equal input; the table
 * then sends one extra at a time through the list formatter as a long-haul edit.
 */
import { aStop } from '../state/fixtures';
import type { ExtraRequirement } from '../state/types';
import {
  formatLocation,
  handleFormatExtraRequirement,
  handleFormatLocation,
} from './formatChoices';

test('a stop sends notes and cash only where it needs them, and its ids only in an edit', () => {
  const entry = { id: 7, extra_requirement_id: 1, name: 'Loading', selected_amount: 2 };
  // The cash note and the 900 are left from a need that is off, so neither may go out, while the
  // proof note does. The second extra has the amount 0 and must drop out.
  const stop = aStop(1, {
    id: 5,
    needPod: true,
    podNote: 'Stamp it',
    codNote: 'Left over',
    codInvoiceFees: 900,
    extraRequirementLocations: [entry, { extra_requirement_id: 2, selected_amount: 0 }],
  });
  const none = { cod_note: undefined, cod_invoice_fees: undefined, pod_note: 'Stamp it' };
  expect(handleFormatLocation(stop)).toMatchObject({
    ...none,
    extra_requirement_locations_attributes: [entry],
  });
  expect(formatLocation(stop)).toMatchObject({
    ...none,
    id: undefined,
    extra_requirement_locations_attributes: [{ id: undefined, selected_amount: 2 }],
  });
  expect(formatLocation(stop, true)).toMatchObject({
    id: 5,
    extra_requirement_locations_attributes: [{ id: 7 }],
  });
});

const dropdown = (chosen: number) => ({
  pricing_method: 'by_options',
  pricings: [0, 4].map((id) => ({ id, fees: id * 10, isSelected: id === chosen })),
});

test.each<[string, Partial<ExtraRequirement>, object[]]>([
  ['an untouched default', { check_by_default: true }, [{ id: 9, selected_amount: 1 }]],
  ['a default that was cleared', { check_by_default: true, selected_amount: 0 }, []],
  ['one that travels with the stops', { is_flat_per_location: true, selected_amount: 2 }, []],
  ['"None"', dropdown(0), []],
  ['an option', dropdown(4), [{ extra_requirement_pricing_id: 4, unit_price: 40 }]],
])('what a long haul’s edit sends of %s', (_, extra, sent) => {
  // The 9 comes from editExtraId and is expected back as the row's id. Array lengths are compared
  // too, so an expected empty list proves that nothing is sent.
  const list = { ids: [1], byId: { 1: { id: 1, editExtraId: 9, ...extra } } };
  expect(handleFormatExtraRequirement(list, 'long_haul', true)).toMatchObject(sent);
});
