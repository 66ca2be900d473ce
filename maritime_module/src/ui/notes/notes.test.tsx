/*
 * Checks the foot notes and the note window through their English texts, with a fake clock to time
 * the fade and a fresh sandbox for each test.
 */
import { maritimeI18n } from '@maritime/translate';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { EdittingNoteModal } from './EdittingNoteModal';
import { FootNoteList } from './FootNoteList';

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  // The queries look for English words, so the language must not depend on the environment.
  maritimeI18n.changeLanguage('en');
  openSandbox();
});
afterEach(() => jest.useRealTimers());

const press = (text: string) => fireEvent.press(screen.getByText(text));

test('foot notes open one by one or all at once, and stay open', async () => {
  await renderScreen(<FootNoteList serviceType="D2D" />);
  await settled();
  await press('Final price');
  expect(screen.getByRole('link')).toHaveTextContent('terms of carriage');
  expect(screen.queryByText(/Have your goods packed/)).toBeNull();
  await press('Expand All');
  expect(screen.getByText(/Have your goods packed/)).toBeTruthy();
  // Open notes are no longer buttons, and "Expand All" leaves with the last closed one.
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test('a locked note is not saved, but sent to the chat, once', async () => {
  const [onSave, onSendInChat, onClose] = [jest.fn(), jest.fn(), jest.fn()];
  const handlers = { onSave, onSendInChat, onClose };
  await renderScreen(
    <EdittingNoteModal type="Pickup" note=" Gate 2 " editable={false} {...handlers} />,
  );
  // " Gate 2 " is 8 characters long with its spaces, so 247 remaining implies a limit of 255.
  expect(screen.getByText('247 characters remaining')).toBeTruthy();
  await press('Save');
  await press('Send in Chat');
  await press('Send in Chat');
  // Two quick presses give one message, trimmed, and the locked note never reaches `onSave`.
  expect([onSave.mock.calls, onSendInChat.mock.calls]).toEqual([[], [['Gate 2']]]);

  await press('Dismiss');
  // Stops one millisecond short of the 300 ms fade, so the next step pins down the exact moment of
  // closing.
  await settled(299);
  expect(onClose).not.toHaveBeenCalled();
  await settled(1);
  expect(onClose).toHaveBeenCalledTimes(1);
});
