/*
 * Renders the whole icon page once, then checks that every icon produced a drawn shape and that
 * nothing was logged as an error.
 */
import { Icons } from '@common/icons/Icons';
import { render, screen } from '@testing-library/react-native';
import IconsPage from './IconsPage';

/**
 * The bare RNSVGSvgView container doesn't match, so an empty drawing counts as a failure.
 */
const SHAPE = /RNSVG(Path|Circle|Rect|Ellipse|Use)/;

const asText = (element: ReturnType<typeof screen.getByTestId>) => JSON.stringify(element.toJSON());

test('every icon draws with what the screens hand to it', async () => {
  // Must come before the render, or errors logged while drawing would be missed.
  const error = jest.spyOn(console, 'error');
  await render(<IconsPage />);
  const names = Object.keys(Icons);
  // With no names at all the filter below would also return an empty list and pass.
  expect(names).not.toEqual([]);
  expect(names.filter((name) => !SHAPE.test(asText(screen.getByTestId(`icon_${name}`))))).toEqual(
    [],
  );
  expect(error).not.toHaveBeenCalled();
});
