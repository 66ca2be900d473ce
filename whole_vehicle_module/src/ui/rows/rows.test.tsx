/*
 * Checks the rows by what a customer does to them: typing a price, stepping a counter, pressing a
 * title or a control. The tables give the input beside the expected result, and the rows are found
 * by the test IDs and placeholder that they pass down.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import {
  RowWithCheckBox,
  RowWithCounter,
  RowWithPriceInput,
  RowWithRightArrow,
  type VehicleRowProps,
} from '.';

describe('the price field', () => {
  // Replaces the whole text, as a keystroke does in the end, and returns what the field then
  // shows.
  const type = async (text: string) => {
    await fireEvent.changeText(screen.getByPlaceholderText('price'), text);
    return screen.getByPlaceholderText('price').props.value;
  };

  // '1.0000' is 1.000 with one more zero typed, and '1.00' is 1.000 with one deleted, which leaves
  // 100. Letters alone come out of the formatter as 0.
  it.each([
    { typed: ['1', '10', '100', '1000', '1.0000'], shown: ['1', '10', '100', '1.000', '10.000'] },
    { typed: ['1000', '1.00'], shown: ['1.000', '100'] },
    { typed: ['0'], shown: [''] },
    { typed: ['12', '12.', '12,'], shown: ['12', '12', '12'] },
    { typed: ['1,234,567', 'free'], shown: ['1.234.567', '0'] },
  ])('shows $shown for $typed', async ({ typed, shown }) => {
    await render(<RowWithPriceInput placeHolder="price" />);
    const seen = [];
    // One after the other into the same field, since a refused text falls back on the one before.
    for (const text of typed) seen.push(await type(text));
    expect(seen).toEqual(shown);
  });

  it('starts from its default and then keeps what was typed', async () => {
    const { rerender } = await render(
      <RowWithPriceInput placeHolder="price" defaultPrice={2500000} />,
    );
    expect(screen.getByDisplayValue('2.500.000')).toBeTruthy();
    await type('75');
    // A new default after mounting must not replace the 75.
    await rerender(<RowWithPriceInput placeHolder="price" defaultPrice={9} />);
    expect(screen.getByDisplayValue('75')).toBeTruthy();
  });
});

// Only an amount equal to a limit locks a button, so 5 of 3 can go both ways; disabled locks both
// at any amount.
it.each([
  { at: { selectedAmount: 0, maximum: 3 }, less: false, more: true },
  { at: { selectedAmount: 3, maximum: 3 }, less: true, more: false },
  { at: { selectedAmount: 5, maximum: 3 }, less: true, more: true },
  { at: { selectedAmount: 99 }, less: true, more: true },
  { at: { selectedAmount: 1, disabled: true }, less: false, more: false },
])('counts down ($less) and up ($more) at $at', async ({ at, less, more }) => {
  const descreaseAmount = jest.fn();
  const inscreaseAmount = jest.fn();
  await render(<RowWithCounter {...at} {...{ descreaseAmount, inscreaseAmount }} />);
  await fireEvent.press(screen.getByTestId('sub_icon'));
  await fireEvent.press(screen.getByTestId('add_icon'));
  expect(descreaseAmount).toHaveBeenCalledTimes(less ? 1 : 0);
  expect(inscreaseAmount).toHaveBeenCalledTimes(more ? 1 : 0);
});

const Box = (props: VehicleRowProps) => <RowWithCheckBox {...props} />;
/**
 * Defined out here so that the table below can treat it as one more row with the same props.
 */
const LockedBox = (props: VehicleRowProps) => <RowWithCheckBox {...props} disableCheckBox />;

// With touchRow, the check box and the band share one callback, and a press on the box must still
// call it once, not twice. The arrow row answers although touchRow is false, because it sets that
// prop itself.
it.each([
  { row: 'check box', Row: Box, touchRow: false, press: 'service', presses: 0 },
  { row: 'check box', Row: Box, touchRow: true, press: 'service', presses: 1 },
  { row: 'check box', Row: Box, touchRow: false, press: 'check_box', presses: 1 },
  { row: 'check box', Row: Box, touchRow: true, press: 'check_box', presses: 1 },
  { row: 'disabled check box', Row: LockedBox, touchRow: false, press: 'check_box', presses: 0 },
  { row: 'counter', Row: RowWithCounter, touchRow: false, press: 'service', presses: 0 },
  { row: 'counter', Row: RowWithCounter, touchRow: true, press: 'service', presses: 1 },
  { row: 'arrow', Row: RowWithRightArrow, touchRow: false, press: 'service', presses: 1 },
])('$row row, touchRow $touchRow: pressing $press calls it $presses times', async (rule) => {
  const { Row, touchRow, press, presses } = rule;
  const onPressRow = jest.fn();
  // Locked in edit mode: what a press does then is up to the screen.
  await render(<Row title="Helper" disableInEditMode {...{ touchRow, onPressRow }} />);
  await fireEvent.press(screen.getByTestId(press));
  expect(onPressRow).toHaveBeenCalledTimes(presses);
});
