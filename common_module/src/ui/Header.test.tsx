/*
 * Renders the header inside a hand-made navigation context and replaces the phone's back button
 * with an array of listeners. Calling the functions in that array stands for pressing the button,
 * and what they return tells whether the header took the press. The tests compare this with
 * presses on the header's own button, and cover changed dependencies, covered screens and the
 * optional icons.
 */
import { IsRootCovered } from '@common/navigation/rootViews';
import { onBackButton } from '@common/platform/backButton';
import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { Text } from 'react-native';
import { Header, type HeaderProps } from './Header';

const listeners: (() => boolean)[] = [];
jest.mock('@common/platform/backButton', () => ({ onBackButton: jest.fn() }));
// Like the real subscription as the header uses it: registering returns the function that removes
// the listener. `clearAllMocks` clears the recorded calls but keeps this implementation.
jest.mocked(onBackButton).mockImplementation((listener) => {
  listeners.push(listener);
  return () => listeners.splice(listeners.indexOf(listener), 1);
});

const goBack = jest.fn();
const onBackPress = jest.fn();

/**
 * Read at the time of the call, so a test can cover the screen without rendering again. It has to
 * be set back to true for what follows.
 */
let isFocused = true;
const on = (props: HeaderProps, canGoBack = true) => (
  <NavigationContext.Provider
    value={
      {
        canGoBack: () => canGoBack,
        goBack,
        isFocused: () => isFocused,
      } as unknown as ContextType<typeof NavigationContext>
    }
  >
    <Header {...props} />
  </NavigationContext.Provider>
);

beforeEach(() => jest.clearAllMocks());

// The columns are the props, whether the navigator can go back, and the expected calls of `goBack`
// and of `onBackPress` after one press.
test.each([
  ['goes back one screen', {}, true, 1, 0],
  ['stays on the first screen', {}, false, 0, 0],
  ["leaves it to the screen's own action", { onBackPress }, true, 0, 1],
])('%s, with either button', async (_, props, canGoBack, navigated, own) => {
  await render(on(props, canGoBack));
  await fireEvent.press(screen.getByTestId('backBtn'));
  expect(goBack).toHaveBeenCalledTimes(navigated);
  expect(onBackPress).toHaveBeenCalledTimes(own);
  // The answer is true even on the first screen, where nothing happens: the header still takes the
  // press.
  expect(listeners.map((press) => press())).toEqual([true]);
  expect(goBack).toHaveBeenCalledTimes(2 * navigated);
  expect(onBackPress).toHaveBeenCalledTimes(2 * own);
});

test("the phone's button runs the action of the last change of the dependencies", async () => {
  const other = jest.fn();
  await render(on({ onBackPress, hasBackButton: false, hardwareBackPressDependencies: [1] }));
  expect(screen.queryByTestId('backBtn')).toBeNull();

  // The dependencies are the same, so the listener from the first render stays and calls
  // `onBackPress`, while the button on the screen already calls `other`.
  await screen.rerender(on({ onBackPress: other, hardwareBackPressDependencies: [1] }));
  listeners[0]?.();
  await fireEvent.press(screen.getByTestId('backBtn'));
  expect([onBackPress.mock.calls.length, other.mock.calls.length]).toEqual([1, 1]);

  await screen.rerender(on({ onBackPress: other, hardwareBackPressDependencies: [2] }));
  // The old listener was removed before the new one was added.
  expect(listeners).toHaveLength(1);
  listeners[0]?.();
  expect(other).toHaveBeenCalledTimes(2);

  await screen.unmount();
  expect(listeners).toEqual([]);
});

test("a screen that is covered leaves the phone's button to others", async () => {
  await render(on({ onBackPress }));
  isFocused = false;
  expect(listeners.map((press) => press())).toEqual([false]);
  isFocused = true;
  // A root view that the host opened over this one.
  await screen.rerender(<IsRootCovered value>{on({ onBackPress })}</IsRootCovered>);
  // False hands the press on to whoever else listens.
  expect(listeners.map((press) => press())).toEqual([false]);
  expect(onBackPress).not.toHaveBeenCalled();
});

test('only a view makes a right button, and a left icon always makes a left one', async () => {
  // The string is a valid node but not an element, so no right button appears.
  await render(on({ RightIcon: 'Help', hasBackButton: false, leftIcon: <Text>Menu</Text> }));
  expect(screen.queryByTestId('rightIcon')).toBeNull();
  expect(screen.getByTestId('backBtn')).toHaveTextContent('Menu');
  await screen.rerender(on({ RightIcon: <Text>Help</Text>, rightIconTestID: 'help' }));
  // The button and the view inside it carry the same test ID, hence two matches.
  expect(screen.getAllByTestId('help')).toHaveLength(2);
});
