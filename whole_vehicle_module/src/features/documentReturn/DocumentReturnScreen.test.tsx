/*
 * Runs the document return screen against the sandbox, over the form of a new booking and over an
 * existing one, and checks the entry helpers on their own. The form tests prepare step two, open
 * the screen, press Confirm and read what the form's booking then holds. The tests of an existing
 * booking look at the requests the sandbox received, at its stored booking or at the text on
 * screen.
 */
import { type FormOptions, readyForStepTwo } from '@sandbox/bookingForm';
import { openBooking } from '@sandbox/openBooking';
import { renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import {
  setAddressFromPickLocation,
  setForceValidate,
  setPhoneContact,
} from '@vehicle/features/createBooking/returnAddress/documentReturnSlice';
import { getStops } from '../createBooking/stops/stops';
import { DocumentReturnScreen } from './DocumentReturnScreen';
import { changeEntry, initValue, toAmountText } from './entries';

beforeEach(() => {
  jest.useFakeTimers();
  // The estimate's report prints itself.
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

const show = async (params?: object) => {
  await renderScreen(<DocumentReturnScreen />, params);
  await settled();
};
/**
 * The form must be ready before the screen is drawn, since the first render settles whether the
 * address form is shown.
 */
const open = async (options: FormOptions) => {
  const form = await readyForStepTwo(options);
  await show();
  return form;
};
const press = async (text: string) => {
  await fireEvent.press(screen.getByText(text));
  await settled();
};
/**
 * Frame names its mark after the field plus _error, so this lists the ids of the fields that are
 * marked.
 */
const marks = () => screen.queryAllByTestId(/_error$/).map(({ props }) => props.testID);

/**
 * In the stored address, level 2 ends as the city (Bekasi) and level 1 as the state (Jawa Barat).
 */
const PICKED = {
  address: 'Jalan Baru 1',
  location: { latitude: -6.2, longitude: 106.8 },
  countryCode: 'ID',
  addressComponents: [
    ['route', 'Jalan Baru'],
    ['administrative_area_level_2', 'Bekasi'],
    ['administrative_area_level_1', 'Jawa Barat'],
    ['postal_code', '17111'],
  ].map(([type = '', name = '']) => ({ long_name: name, short_name: name, types: [type] })),
};

// Under the new rule papers and cash go together: asking for cash turns both on, which is an error
// while the amount is missing, and dropping papers turns both off. Under the old rule each changes
// alone. The amount '0,5' clears the error, while the unfinished '0,' keeps it.
describe('an entry', () => {
  const NOTHING = { need_pod: false, need_cod: false, hasError: false };
  const BOTH = { need_pod: true, need_cod: true, hasError: true };
  it.each([
    [true, NOTHING, { need_cod: true }, BOTH],
    [true, BOTH, { need_pod: false }, NOTHING],
    [true, BOTH, { cod_invoice_fees: '0,5' }, { hasError: false }],
    [true, BOTH, { cod_invoice_fees: '0,' }, { hasError: true }],
    [false, NOTHING, { need_cod: true }, { need_pod: false, hasError: false }],
    [false, BOTH, { need_pod: false }, { need_cod: true }],
  ])('with the new rule %s: %j and %j give %j', (enableCodPodNewRule, entry, change, result) =>
    expect(changeEntry(entry, change, { enableCodPodNewRule, country: 'id' })).toMatchObject(
      result,
    ),
  );

  it('starts with the note that is shown', () => {
    // Both notes are stored, and the cash note is the one expected. The fee of 0 counts as a
    // missing amount, hence the error.
    const stored = { needPod: true, needCod: true, codInvoiceFees: 0, currency: '' };
    const notes = { podNote: 'Papers', codNote: 'Cash' };
    const entry = initValue({ ...stored, ...notes }, { enableCodPodNewRule: true, country: 'id' });
    expect(entry).toMatchObject({ notes: 'Cash', hasError: true });
  });

  it('takes digits and separators as its amount', () => {
    // Nothing is left of a lone zero, a lone separator or letters. The minus and 'Rp' are dropped,
    // and 1500 is grouped as '1.500'.
    const typed = ['0', ',', 'abc', '-1500', 'Rp 12,5'].map((text) => toAmountText(text, '', 'id'));
    expect(typed).toEqual([null, null, null, '1.500', '12,5']);
  });
});

it('stores a picked address with its parts, and a phone that was typed a moment ago', async () => {
  const form = await open({ company: 1 });
  await act(() => form.dispatch(setAddressFromPickLocation(PICKED)));
  // Confirm follows without settling in between, so the number just typed must already count. Its
  // leading 0 gives way to the dial code +62.
  await fireEvent.changeText(screen.getByTestId('ed_phone_number'), '081234567890');
  await press('Confirm');
  expect(form.booking().bookingTracking).toMatchObject({
    recipient_phone: '+6281234567890',
    address_1: 'Jalan Baru 1',
    city: 'Bekasi',
    state: 'Jawa Barat',
    postal_code: '17111',
  });
});

// The number comes once without and once with its dial code. Both must end as +66812345678,
// neither under +62 nor with +66 twice.
it.each(['812345678', '+66812345678'])(
  'keeps the dial code of a phone-book contact from abroad, given as %s',
  async (phoneNumber) => {
    const form = await open({ company: 1 });
    await act(() =>
      form.dispatch(setPhoneContact({ name: 'Malee', dialCode: '+66', phoneNumber })),
    );
    await act(() => form.dispatch(setAddressFromPickLocation(PICKED)));
    await press('Confirm');
    expect(form.booking().bookingTracking).toMatchObject({
      recipient_name: 'Malee',
      recipient_phone: '+66812345678',
    });
  },
);

it('marks at once what Next has missed, and leaves without an address when nothing is needed', async () => {
  const form = await readyForStepTwo({
    company: 1,
    settings: { document_return_address: { enabled: true } },
  });
  // Set before the screen is drawn, so the marks must show without a press of Confirm.
  form.dispatch(setForceValidate(true));
  await show();
  expect(marks()).toEqual(['tv_recipient_name_error', 'ed_phone_number_error', 'tv_address_error']);
  expect(screen.getByTestId('edt_city')).toHaveProp('readOnly', true);

  // Once no stop needs papers, Confirm leaves the screen instead of asking for an address.
  for (const box of screen.getAllByTestId('cb_pod')) await fireEvent.press(box);
  await press('Confirm');
  expect(getStops(form.firstStep()).some(({ needPod }) => needPod)).toBe(false);
  // Unmounting runs the screen's clean-up, which must leave its slice empty.
  await screen.unmount();
  expect(form.getState().vehicle.documentReturn).toEqual({});
});

it('saves nothing once the driver is at the pickup', async () => {
  const { sandbox } = await openBooking('atPickup');
  await show({ navigateFromDetail: true });
  await press('Confirm');
  expect(screen.getByText(/Driver is about to reach the location/)).toBeTruthy();
  expect(sandbox.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

const BY_COURIER = {
  new_gen_pod: true,
  booking_tracking: {
    recipient_name: 'Accounts',
    recipient_phone: '+628155500401',
    address_1: 'Jalan Lama 2',
    city: 'Depok',
    state: 'Jawa Barat',
    postal_code: '16411',
  },
};

it("saves a booking's new return address once for two taps", async () => {
  const { sandbox, store, id } = await openBooking('accepted', { fields: BY_COURIER });
  await show({ navigateFromDetail: true });
  await fireEvent.press(screen.getAllByTestId('cb_pod')[1] as never);
  await act(() => store.dispatch(setAddressFromPickLocation(PICKED)));
  // This tap is not settled before the next one comes, so the second meets a save under way and
  // must be dropped.
  await fireEvent.press(screen.getByText('Confirm'));
  await press('Confirm');
  expect(sandbox.requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
  expect(sandbox.world.bookings.get(id)?.booking_tracking).toMatchObject({
    recipient_name: 'Accounts',
    address_1: 'Jalan Baru 1',
    city: 'Bekasi',
  });
});

it('shows only the saved address in the view, which edits nothing while a driver is sought', async () => {
  const { store } = await openBooking('searching', { fields: BY_COURIER });
  await show({ navigateFromDetail: true, mode: 'view' });
  // The slice now holds another address than the booking, which tells the two sources apart.
  await act(() => store.dispatch(setAddressFromPickLocation(PICKED)));
  expect(screen.getByText('Jalan Lama 2')).toBeTruthy();
  await press('Edit Booking');
  expect(screen.getByText('Please wait till we assign a driver for you.')).toBeTruthy();
});
