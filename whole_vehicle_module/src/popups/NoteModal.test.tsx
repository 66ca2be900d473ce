/*
 * Covers the note window on its own, without the popup host: trimming, the guard against double
 * presses, the counter near the limit and the offer to use the chat. The handlers are mocks, and
 * fake timers place the moment at which the window reports that it has closed.
 */
import { readyForStepTwo } from '@sandbox/bookingForm';
import { renderScreen, settled } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { NoteModal, type NoteModalProps } from './NoteModal';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

/**
 * The note has spaces around it to show the trimming. Props come last, so a test can replace a
 * handler.
 */
const open = async (props: Partial<NoteModalProps>) => {
  await readyForStepTwo({ dropOffs: 2 });
  const calls = { onClose: jest.fn(), onSave: jest.fn(), onSendInChat: jest.fn() };
  await renderScreen(<NoteModal note=" Gate " position={1} iconLabel="TO" {...calls} {...props} />);
  return calls;
};

test('counts near the limit, saves once, and may not be closed by a tap beside it', async () => {
  const { onSave, onClose } = await open({ allowCloseByPressBack: false });
  screen.getByText('1');
  await fireEvent.press(screen.getByText('Save'));
  await fireEvent.press(screen.getByText('Save'));
  expect(onSave.mock.calls).toEqual([['Gate', expect.any(Function)]]);

  await fireEvent.changeText(screen.getByTestId('edit_text'), 'a'.repeat(229));
  // The counter starts at 230 characters, where 255 - 230 = 25 remain; 229 shows none.
  expect(screen.queryByText(/remaining/)).toBeNull();
  await fireEvent.changeText(screen.getByTestId('edit_text'), 'a'.repeat(230));
  screen.getByText('25 characters remaining');
  await fireEvent.press(screen.getByTestId('note_backdrop', { includeHiddenElements: true }));
  expect(onClose).not.toHaveBeenCalled();
});

test('offers the chat when the driver is too near for a note', async () => {
  // Answers at once that the driver is near.
  const { onSendInChat, onClose } = await open({ onSave: (_note, reply) => reply(true) });
  await fireEvent.press(screen.getByText('Save'));
  await fireEvent.press(screen.getByText('Send in Chat'));
  expect(onSendInChat).toHaveBeenCalledWith('Gate');
  await fireEvent.press(screen.getByText('Dismiss'));
  // onClose waits for the fade: nothing at 299 ms, one call at 300.
  await settled(299);
  expect(onClose).not.toHaveBeenCalled();
  await settled(1);
  expect(onClose).toHaveBeenCalledTimes(1);
});
