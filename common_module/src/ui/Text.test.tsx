/*
 * Pins down which prop wins when several compete for the size, font or colour of a text. Each
 * table row pairs props with the style they must lead to, and the props as JSON name the test.
 * Properties missing from the expected style are not checked.
 */
import { render, screen } from '@testing-library/react-native';
import { FONTS } from './fonts';
import { responsiveFontSize } from './sizes';
import { NormalText, Text } from './Text';
import { razTextTheme } from './theme';

const { size, color } = razTextTheme;

test.each([
  [{}, { fontSize: undefined, fontFamily: FONTS.REGULAR, color: color.defaultColor }],
  [{ h8: true, h4: true }, { fontSize: size.h4 }],
  [{ size: 30, h4: true }, { fontSize: responsiveFontSize(30) }],
  [{ size: 30, useRF: false }, { fontSize: 30 }],
  [{ size: 0, h5: true }, { fontSize: size.h5 }],
  [{ medium: true, bold: true }, { fontFamily: FONTS.BOLD }],
  [{ italic: true, medium: true }, { fontFamily: FONTS.MEDIUM }],
  [{ italic: true, regular: true }, { fontFamily: FONTS.REGULAR }],
  [{ color: '' }, { color: color.defaultColor }],
  [
    { color: 'red', size: 12, style: { color: 'blue', fontSize: 9 } },
    { color: 'blue', fontSize: 9 },
  ],
])('%j', async (props, look) => {
  await render(<Text {...props}>Van</Text>);
  expect(screen.getByText('Van')).toHaveStyle(look);
});

// Passes useRF on purpose, to prove that NormalText overrides it.
test('a normal text is never scaled to the screen', async () => {
  const text = 'Van';
  await render(
    <NormalText useRF size={30}>
      {text}
    </NormalText>,
  );
  expect(screen.getByText(text)).toHaveStyle({ fontSize: 30 });
  // If scaling left 30 unchanged on the test screen, the check above would pass without proving
  // anything.
  expect(responsiveFontSize(30)).not.toBe(30);
});
