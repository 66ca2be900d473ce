// Reads the price card that a test has drawn, as a customer with a calculator would.
import { screen } from '@testing-library/react-native';

type Drawn = ReturnType<typeof screen.getByText>;

const textOf = (node?: Drawn | string): string =>
  typeof node === 'object' ? node.children.map(textOf).join('') : (node ?? '');

const cells = () =>
  screen.queryAllByTestId('txt_title').map((label) => ({
    label: textOf(label),
    amount: textOf(label.parent?.parent?.children[1]),
  }));

/** From the top: "Helper x2: 40.000". */
export const priceRows = () =>
  cells().map(({ label, amount }) => (amount ? `${label}: ${amount}` : label));

/** The rows added up, and the sums that the card itself names. */
export const addUpRows = () => {
  const sums: { rows: number; subtotal?: number; aboveSubtotal?: number; total?: number } = {
    rows: 0,
  };
  for (const { label, amount } of cells()) {
    const value = Number(amount.replace(/[.,]/g, '')) || 0;
    if (label === 'Subtotal') Object.assign(sums, { subtotal: value, aboveSubtotal: sums.rows });
    else if (label === 'Total' || label === 'Invoice') sums.total = value;
    else sums.rows += value;
  }
  return sums;
};
