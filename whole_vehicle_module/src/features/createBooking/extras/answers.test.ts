/*
 * Checks that extra services survive odd replies from the server. Each test lets the form load
 * normally, then loads again with an altered copy of the catalogue and compares the store with
 * what it held before.
 */
import { type Form, readyForStepTwo } from '@sandbox/bookingForm';
import { extrasOf } from '@sandbox/world/offers/extras';
import { fetchExtraService } from './fetchExtraService';

const VEHICLE = /vehicle_types\/\d+\/extra_services/;

/** Loads what the catalogue lists, with each value changed. */
const load = async (form: Form, change: (name: string, value: unknown) => unknown) => {
  const { vehicleSelected, timeTypeSelected } = form.firstStep();
  const listed = extrasOf(vehicleSelected?.id, timeTypeSelected?.type);
  // The reviver sees inner values before the object that holds them, and array items under their
  // index as name.
  const body = JSON.parse(JSON.stringify(listed), change);
  // The path is taken from a request the form has already made, so the form must be ready before
  // this runs.
  const path = form.sandbox.requests.map((one) => one.path.match(VEHICLE)?.[0]).find(Boolean)!;
  form.sandbox.trouble.replies = [{ path, status: 200, body }];
  return form.dispatch(fetchExtraService());
};

// Without "None", the first option of each list is chosen, and has its price.
const withOption = (name: string, value: unknown) =>
  name === 'allow_none_option_pricing_list' ? null : value;

test('prices that are written as texts add up to the same', async () => {
  const form = await readyForStepTwo();
  await load(form, withOption);
  const { totalExtraPrice } = form.booking();
  // With a total of zero, the comparison below would prove nothing.
  expect(totalExtraPrice).toBeGreaterThan(0);
  // A price of 5 becomes "5.0". Ids stay numbers, so that only amounts change their type.
  await load(form, (name, value) =>
    typeof value === 'number' && name !== 'id' ? value.toFixed(1) : withOption(name, value),
  );
  expect(form.booking().totalExtraPrice).toBe(totalExtraPrice);
});

test('one without a price that can’t be read isn’t offered, and costs nobody the others', async () => {
  const form = await readyForStepTwo();
  const idsOf = () => form.booking().extraServices?.extra_requirements?.data.ids ?? [];
  const [first, ...others] = idsOf();
  await load(form, (_, value) =>
    (value as { id?: unknown } | null)?.id === first
      ? { ...(value as object), unit_price: {} }
      : value,
  );
  // Without other extras, the next check would pass on an empty list.
  expect(others).not.toEqual([]);
  expect(idsOf()).toEqual(others);
});

test('an odd explanation costs nobody the service that it explains', async () => {
  const form = await readyForStepTwo();
  const { extraServices } = form.booking();
  await load(form, (name, value) => (name === 'popups' ? { a: 1 } : value));
  // These ids were read from the store before the reload.
  const ids = extraServices?.extra_requirements?.data.ids;
  expect(form.booking().extraServices?.extra_requirements?.data.ids).toEqual(ids);
});
