/*
 * Checks the look of the shared controls and their answer to presses. Tables of props are compared
 * with the drawn style of `Button` and with the colours returned by `boxColors` and
 * `circleColors`, which need no drawing. The remaining tests draw a control, press it and count
 * the calls of a mock handler.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';
import { Button } from './Button';
import { boxColors, CheckBox } from './CheckBox';
import { Colors } from './colors';
import { circleColors } from './RadioButton';
import { Touchable } from './Touchable';
import { razTheme } from './theme';

/**
 * A style may be a nested array in which later entries win. Flattening gives the one resulting
 * object, whose keys can then be compared.
 */
const styleOf = (element: { props: { style?: unknown } }) =>
  StyleSheet.flatten(element.props.style as object);

describe('Button', () => {
  // In the case that uses this style, `minHeight` must be 0, since a larger minimum would win over
  // the height of 32. The `sm` case sets no height and keeps a minimum of 40.
  const buttonStyle = { backgroundColor: 'blue', height: 32 };
  test.each([
    [{}, { borderRadius: 0, backgroundColor: Colors.grass }],
    [
      { btnType: 'secondary', size: 'sm' },
      { borderRadius: 4, borderColor: Colors.grass, width: '100%', minHeight: 40 },
    ],
    [
      { btnType: 'primary', size: 'lg', buttonStyle },
      { borderRadius: 4, backgroundColor: 'blue', height: 32, minHeight: 0 },
    ],
    [
      { btnType: 'error', disabled: true, disabledStyle: { backgroundColor: 'pink' } },
      { backgroundColor: 'pink' },
    ],
  ] as const)('%o', async (props, look) => {
    await render(<Button title="Go" testID="button" {...props} />);
    // Only the listed keys are compared, so other parts of the style can change without failing a
    // case.
    expect(styleOf(screen.getByTestId('button'))).toMatchObject(look);
  });

  test('takes no presses while it is loading', async () => {
    const onPress = jest.fn();
    await render(<Button title="Go" loading onPress={onPress} testID="button" />);
    await fireEvent.press(screen.getByTestId('button'));
    expect(onPress).not.toHaveBeenCalled();
    // The title is not drawn during loading, which is why the button is found by its test id.
    expect(screen.queryByText('Go')).toBeNull();
  });
});

describe('check box', () => {
  // The cases fix an order of precedence: forced colours win over everything, then the grey of a
  // disabled box, then the box's own colours, then the defaults. An unchecked box takes
  // `uncheckedColor` for its border alone and stays `#FFF` inside.
  const own = { checkedColor: 'red', uncheckedColor: 'blue' };
  const forced = { forceBorderColor: 'black', forceBgColor: 'gold' };
  test.each([
    [{ checked: true }, Colors.greenSecondary, '#3FAE29'],
    [{ checked: true, ...own }, 'red', 'red'],
    [{}, '#A1A1A1', '#FFF'],
    [{ ...own }, 'blue', '#FFF'],
    [{ disabled: true, checked: true, ...own }, '#A1A1A1', '#A1A1A1'],
    [{ disabled: true, ...own }, '#A1A1A1', '#FFF'],
    [{ checked: true, ...own, ...forced }, 'black', 'gold'],
    [{ disabled: true, ...forced }, 'black', 'gold'],
  ])('%o', (props, borderColor, backgroundColor) => {
    expect(boxColors(props)).toEqual({ borderColor, backgroundColor });
  });

  test('can be found and used by a screen reader, and not while disabled', async () => {
    const onPress = jest.fn();
    await render(<CheckBox title="Insure" checked onPress={onPress} />);
    // `getByRole` throws if nothing matches, so this line also checks the name and the checked
    // state.
    const box = screen.getByRole('checkbox', { name: 'Insure', checked: true });
    await fireEvent(box, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
    await fireEvent.press(box);
    // One call comes from the screen reader's action and one from the press.
    expect(onPress).toHaveBeenCalledTimes(2);

    await screen.rerender(<CheckBox title="Insure" checked disabled onPress={onPress} />);
    await fireEvent.press(screen.getByText('Insure'));
    // The mock is not reset in between, so a total that is still 2 means that the disabled box
    // ignored the press.
    expect(onPress).toHaveBeenCalledTimes(2);
    expect(screen.getByText('Insure')).toHaveStyle({ color: Colors.warmGrey });
  });
});

// An enabled, unchecked button has no dot colour. A disabled one gets `warmGrey` for ring and dot,
// checked or not, whatever colours it was given.
test.each([
  [{ checked: true }, Colors.greenSecondary, Colors.grassFive],
  [{ checked: true, checkedColor: 'red' }, 'red', 'red'],
  [{ uncheckedColor: 'blue' }, 'blue', undefined],
  [{ checked: true, disabled: true, checkedColor: 'red' }, Colors.warmGrey, Colors.warmGrey],
  [{ disabled: true, uncheckedColor: 'blue' }, Colors.warmGrey, Colors.warmGrey],
])('radio button %o', (props, ring, dot) => {
  expect(circleColors(props, razTheme)).toEqual({ ring, dot });
});

test.each(['ios', 'android'] as const)('Touchable on %s', async (os) => {
  // The modules are imported before this replacement, so it affects only checks of `Platform.OS`
  // made after it, such as those during drawing.
  const platform = jest.replaceProperty(Platform, 'OS', os);
  const onPress = jest.fn();
  const area = (disabled: boolean) => (
    <Touchable testID="area" style={{ padding: 7 }} disabled={disabled} onPress={onPress} />
  );
  await render(area(false));
  expect(styleOf(screen.getByTestId('area'))).toMatchObject({ padding: 7 });
  await fireEvent.press(screen.getByTestId('area'));
  await screen.rerender(area(true));
  await fireEvent.press(screen.getByTestId('area'));
  // Of the two presses only the one before disabling counts.
  expect(onPress).toHaveBeenCalledTimes(1);
  // Puts the real value back, so that the next case starts from it.
  platform.restore();
});
