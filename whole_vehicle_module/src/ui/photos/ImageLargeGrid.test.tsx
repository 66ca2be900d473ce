/*
 * Renders the large grid with more photos than tiles and presses the last tile: it shows 10 - 6 =
 * 4 left over, yet reports its own index, 5.
 */
import { openSandbox, renderScreen } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { ImageLargeGrid } from './ImageLargeGrid';

test('of ten photos six show, and the last counts the others', async () => {
  openSandbox();
  const open = jest.fn();
  await renderScreen(
    <ImageLargeGrid images={Array(10).fill('photo')} layoutWidth={310} onImagePress={open} />,
  );
  expect(screen.getAllByRole('button')).toHaveLength(6);
  await fireEvent.press(screen.getByText('4+'));
  expect(open).toHaveBeenCalledWith(5);
});
