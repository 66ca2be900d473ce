/*
 * Exercises the contacts form through the screen, as a customer would: typing, pressing,
 * confirming and leaving. `open` prepares a booking that is ready for step three, renders the form
 * beside the layer host, and returns the store helpers with a `validate` that stands for Confirm.
 * The tests then look at what is shown, what was submitted and what the store holds after
 * unmounting. Fake timers are in force throughout, so delayed work has to be moved on with
 * `settled`.
 */
import { providePhoneBook } from '@common/platform/phoneBook';
import { readyForStepThree } from '@sandbox/bookingForm';
import { renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { setLocationPickerList } from '@vehicle/features/createBooking/state/firstStepSlice';
import { getContacts } from '@vehicle/features/createBooking/stops/contacts';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';
import { createRef } from 'react';
import { ContactsForm, type ContactsFormHandle } from './ContactsForm';

// `void` keeps the hook from returning the jest object, as a hook should return nothing or a
// promise.
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const open = async (options: Parameters<typeof readyForStepThree>[0] = {}) => {
  const form = await readyForStepThree(options);
  // The phone book answers with the sandbox contact, so no device picker is involved.
  providePhoneBook(async () => form.host.contact());
  const handle = createRef<ContactsFormHandle>();
  const submitted = jest.fn();
  await renderScreen(
    <>
      <ContactsForm ref={handle} onSubmitForm={submitted} />
      <LayerFullScreen />
    </>,
  );
  // `act` lets the marks set by the validation reach the screen before the test goes on.
  return { ...form, submitted, validate: () => act(() => handle.current?.validateForm()) };
};

/**
 * The same test IDs occur at each stop, so the search is limited to the block of one position; 0
 * is the pickup.
 */
const part = (position: number, testID: string) =>
  within(screen.getByTestId(`contact_${position}`)).getByTestId(testID);
const name = (position: number) => part(position, 'text_recipient_name');
const phone = (position: number) => part(position, 'txt_phone_number');
/**
 * Flags in screen order, name before phone at each stop: three stops give six values, and index 3
 * is the phone of stop 1.
 */
const marked = () =>
  screen
    .getAllByTestId(/^(text_recipient_name|txt_phone_number)$/)
    .map(({ props }) => props['aria-invalid']);
const HIDDEN = 'Your number not shown to driver';

test('Confirm marks what is missing or unreadable, and typing takes the mark off', async () => {
  const { validate, submitted, host } = await open({
    dropOffs: 2,
    settings: { default_payer_is_destination: true },
  });
  expect(screen.getAllByTestId('txt_pl_location').map(({ children }) => children[0])).toEqual([
    'FR',
    '1',
    '2',
  ]);
  // Empty fields are not marked before the first attempt to confirm.
  expect(marked()).not.toContain(true);

  await fireEvent.changeText(name(1), 'Rina');
  await fireEvent.changeText(phone(1), '8');
  await validate();
  // The pickup is complete and stop 1 has a name, which gives three times false. The lone "8" is
  // no readable number, and stop 2 has neither name nor phone, which gives three times true.
  expect(marked()).toEqual([false, false, false, true, true, true]);
  expect(submitted).not.toHaveBeenCalled();
  expect(JSON.stringify(host.calls).match(/Booking3_ConfirmPressFailed/g)).toHaveLength(1);

  // Typed with its leading zero, which the submitted `recipientPhone` below no longer has.
  await fireEvent.changeText(phone(1), '081234567');
  await fireEvent.press(part(2, 'btn_phone_contacts'));
  await settled(500);
  expect(marked()).not.toContain(true);
  await validate();
  // With three stops and the destination paying by default, the payer is the last one, position 2.
  expect(submitted.mock.calls[0][0]).toMatchObject({
    payer_position: 2,
    data: [{}, { recipientPhone: '81234567' }, { recipientName: 'Rina', contactDialCode: '62' }],
  });
});

test('"Add Me" is not undone by a number typed just before, and is offered after a change', async () => {
  const { getState } = await open();
  // The button is pressed before the work that follows typing has settled. The 500 ms afterwards
  // would let a late result overwrite the added number.
  await fireEvent.changeText(phone(1), '0812');
  await fireEvent.press(part(1, 'btn_add_me'));
  await settled(500);
  // The field shows the number without its dial code, so the code is put in front for the
  // comparison.
  expect(`+62${phone(1).props.value}`).toBe(getState().user.phone);
  expect(part(1, 'btn_add_me')).toBeDisabled();
  await fireEvent.changeText(name(1), 'Somebody else');
  expect(part(1, 'btn_add_me')).toBeEnabled();
});

test('the hidden own number comes back only where it made room, and keeps a typed name', async () => {
  const { firstStep } = await open({ settings: { show_phone_number_to_driver: false } });
  expect(phone(0)).toHaveDisplayValue(HIDDEN);
  // Both stops get the same treatment: focus must empty the field, and blur must not touch the
  // name. Just the pickup had the hidden number, so it returns at 0 and the field at 1 stays
  // empty.
  for (const position of [0, 1]) {
    await fireEvent.changeText(name(position), 'Rina');
    await fireEvent(phone(position), 'focus');
    expect(phone(position)).toHaveDisplayValue('');
    await fireEvent(phone(position), 'blur');
    expect(name(position)).toHaveDisplayValue('Rina');
  }
  expect([phone(0).props.value, phone(1).props.value]).toEqual([HIDDEN, '']);
  await screen.unmount();
  // What reaches the store is the mask flag along with the typed name.
  expect(firstStep().pickupLocation).toMatchObject({ recipientName: 'Rina', isPhoneMask: true });
});

test('a half-filled stop outlasts the card, with the dial code that was pasted', async () => {
  const { getState } = await open({
    // Starts the stops off with dial code 62, so that the 66 expected at the end can come from the
    // pasted number alone.
    choose: ({ dispatch, firstStep }) =>
      dispatch(
        setLocationPickerList(
          firstStep().locationPickerList.map((stop) => ({ ...stop, contactDialCode: '62' })),
        ),
      ),
  });
  await fireEvent.changeText(phone(1), '+66 81-234-5678');
  await settled(500);
  await fireEvent.press(part(1, 'tv_note'));
  // The spaces and the line break around the note are expected to be gone once it is saved.
  await fireEvent.changeText(screen.getByTestId('edit_text'), ' Blue gate\n');
  await fireEvent.press(screen.getByText('Save'));
  expect(screen.queryByTestId('edit_text')).toBeNull();
  // Nothing was confirmed: leaving the card is what writes the values back, even with the name
  // still empty.
  await screen.unmount();
  expect(getContacts(getState())[1]).toMatchObject({
    recipientName: '',
    recipientPhone: '812345678',
    contactDialCode: '66',
    description: 'Blue gate',
  });
});
