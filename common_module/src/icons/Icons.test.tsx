/*
 * Renders icons and reads the resulting props or JSON tree, to check their size and their labels.
 */
import { render, screen } from '@testing-library/react-native';
import { Icons } from './Icons';

const canvas = () => screen.getByTestId('icon').props;
const drawn = () => JSON.stringify(screen.toJSON());

test('an icon scales to the size it is given', async () => {
  await render(<Icons.EditIcon testID="icon" width={12} height={undefined} />);
  // A height of undefined must leave the default 24 in place.
  expect(canvas()).toMatchObject({ bbWidth: 12, bbHeight: 24, vbWidth: 24, vbHeight: 24 });
});

test('stop badges show their label, and shrink a long one', async () => {
  const fontSize = async (label: string) => {
    await render(<Icons.CircleToIcon label={label} />);
    expect(drawn()).toContain(`"content":"${label}"`);
    // The size may be printed as a number or in quotes. Without a match this is NaN, which fails
    // both expectations below.
    return Number(/"fontSize":"?([\d.]+)/.exec(drawn())?.[1]);
  };
  expect(await fontSize('TO')).toBe(10.5);
  expect(await fontSize('KEDUA')).toBeLessThan(7);
});
