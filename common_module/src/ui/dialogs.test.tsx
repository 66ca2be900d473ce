/*
 * Renders the dialogs with various props and checks which texts end up on the screen. The cases
 * pin down the defaults: what counts as "not given", what replaces what, and when a dialog counts
 * as open. Several cases render again with other props, so they also cover a change on a mounted
 * dialog.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { DialogV1 } from './DialogV1';
import { DialogV3 } from './DialogV3';
import { ErrorHandler } from './ErrorHandler';

// Zero counts as not given: 0 is drawn at 0.5 just like undefined, while 0.8 is kept.
test.each([
  [undefined, 0.5],
  [0, 0.5],
  [0.8, 0.8],
])('a backdrop of %s is drawn at %s', async (backdropOpacity, drawn) => {
  await render(<DialogV1 isVisible backdropOpacity={backdropOpacity} />);
  const { style } = screen.getByTestId('dialog_backdrop').props;
  // The style may be a nested list, so it is merged before the opacity is read.
  expect(StyleSheet.flatten(style).opacity).toBe(drawn);
});

test('texts in place of elements are ignored, elements are drawn', async () => {
  const { rerender } = await render(<DialogV1 isVisible title="Sure?" body="no" footer="no" />);
  expect(screen.getByText('Sure?')).toBeTruthy();
  expect(screen.getByText('Back')).toBeTruthy();
  expect(screen.queryByText('no')).toBeNull();
  // An element as body takes the place of the title, which is still passed here.
  await rerender(<DialogV1 isVisible title="Sure?" body={<Text>own</Text>} leftBtnDisabled />);
  expect(screen.getByText('own')).toBeTruthy();
  expect(screen.queryByText('Sure?')).toBeNull();
  expect(screen.queryByText('Back')).toBeNull();
});

// Neither render passes `isVisible`, so a missing value has to mean closed.
test.each([
  ['DialogV1', DialogV1],
  ['DialogV3', DialogV3],
])('a %s that nobody has opened stays closed', async (_, Dialog) => {
  await render(<Dialog title="Sure?" />);
  expect(screen.queryByText('Sure?')).toBeNull();
});

test('inside a layout, a dialog is drawn whatever its visibility', async () => {
  const { rerender } = await render(<DialogV1 title="Sure?" isVisible={false} />);
  expect(screen.queryByText('Sure?')).toBeNull();
  await rerender(<DialogV1 title="Sure?" isVisible={false} useNormalView />);
  expect(screen.getByText('Sure?')).toBeTruthy();
});

test('an empty button title says "Back", and without a body there is no button', async () => {
  const { rerender } = await render(<DialogV3 isVisible buttonTitle="" />);
  expect(screen.getByText('Back')).toBeTruthy();
  await rerender(<DialogV3 isVisible removeBody />);
  expect(screen.queryByText('Back')).toBeNull();
});

// The message stays the same in the props, so the hiding has to come from `ErrorHandler` itself
// and not from its owner.
test('a message hides when tapped outside, and tells its owner once', async () => {
  const onClose = jest.fn();
  await render(<ErrorHandler message="No drivers left" onClose={onClose} />);
  expect(screen.getByText('No drivers left')).toBeTruthy();
  expect(onClose).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByTestId('dialog_backdrop'));
  expect(screen.queryByText('No drivers left')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
});
