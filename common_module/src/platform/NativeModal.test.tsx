/*
 * Plays a line of modals through its turns: a first dialog is open before each test, and a
 * rerender then changes the list. The turn passes either by the dismissal callback or by the
 * clock. The last test reads source files instead.
 */
import { globSync, readFileSync } from 'node:fs';
import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { ModalTurns, NativeModal } from './NativeModal';

jest.useFakeTimers();

/**
 * The key ties a dialog to its name, so that leaving one out of the list unmounts that one.
 */
const dialog = (name: string, visible = true, inside?: ReactNode) => (
  <NativeModal key={name} visible={visible}>
    <Text>{name}</Text>
    {inside}
  </NativeModal>
);
const show = (...dialogs: ReactNode[]) => screen.rerender(<ModalTurns>{dialogs}</ModalTurns>);
const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children);

beforeEach(() => render(<ModalTurns>{[dialog('first')]}</ModalTurns>));

test('on iOS the next modal waits while the last one stands and closes', async () => {
  await show(dialog('first'), dialog('withdrawn'), dialog('second'));
  expect(shown()).toEqual(['first']);
  // Taken while "first" still stands; it looks up the turn to give only when it is called.
  const { onDismiss } = screen.root!.props;

  // "withdrawn" never had the turn, so it leaves the line at once.
  await show(dialog('first', false), dialog('second'));
  expect(shown()).toEqual([]);
  await act(async () => onDismiss());
  expect(shown()).toEqual(['second']);
});

test('one that is taken out of the tree gives up its turn without a word from the system', async () => {
  await show(dialog('second'));
  expect(shown()).toEqual([]);
  // No `animationType` means "none", hence 200 ms.
  await act(async () => jest.advanceTimersByTime(200));
  expect(shown()).toEqual(['second']);
});

test('one inside another does not wait for it', async () => {
  await show(dialog('first', true, dialog('inner')));
  expect(shown()).toEqual(['first', 'inner']);
});

test('nobody jumps the line with React Native’s own modal', () => {
  const jumping = globSync('{app,portal,user_profile,*_module}/**/*.tsx')
    .filter((file) => !/(NativeModal|\.test|\.web)\.tsx$/.test(file))
    .filter((file) => /\bModal\b[^;]*\} from 'react-native';/.test(readFileSync(file, 'utf8')));
  expect(jumping).toEqual([]);
});
