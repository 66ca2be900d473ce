/*
 * Draws the list with two filled sections and an empty one, then works it by touches on the
 * letters and by typing. Timers are fake because jumps and filtering can be held back. Scrolling
 * is replaced by a spy, and the jumps are read from the section indexes it was asked for. The last
 * test computes places directly, without drawing anything.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SectionList, Text } from 'react-native';
import { AlphabetList } from './AlphabetList';
import { placeElements } from './alphabetList/sections';

jest.useFakeTimers();

const sections = [
  { title: 'A', data: ['Ambon', 'Ancol'] },
  { title: 'B', data: ['Bekasi'] },
  { title: 'C', data: [] },
];
const scroll = jest.spyOn(SectionList.prototype, 'scrollToLocation').mockImplementation(() => {});

const show = (props: { language?: string; setShowNewLocationBtn?: (has: boolean) => void } = {}) =>
  render(
    <AlphabetList
      {...props}
      sections={sections}
      renderItem={({ item }) => <Text>{item}</Text>}
      validateSearch={(row, text) => row.toLowerCase().includes(text)}
    />,
  );

const touch = (name: 'responderGrant' | 'responderMove', locationY: number) =>
  fireEvent(screen.getByTestId('alphabet_index'), name, { nativeEvent: { locationY } });

const jumps = () => scroll.mock.calls.map(([{ sectionIndex }]) => sectionIndex);

// The spy sits on the prototype and is shared, so calls from one test would count in the next.
beforeEach(() => scroll.mockClear());

test('a finger on the letters jumps at once, then at most every 400 ms', async () => {
  await show();
  await touch('responderGrant', 5);
  await touch('responderMove', 20);
  expect(jumps()).toEqual([0]);
  await act(() => jest.advanceTimersByTime(400));
  expect(jumps()).toEqual([0, 1]);

  // Lets the pause after the last jump run out, so that it can't be what holds back the touches
  // below.
  await act(() => jest.advanceTimersByTime(400));
  // The same letter again, an empty section, and below the last letter.
  for (const y of [20, 30, 200]) await touch('responderGrant', y);
  await act(() => jest.advanceTimersByTime(400));
  expect(jumps()).toEqual([0, 1]);
});

test('a search filters the rows, hides the headers and says whether any is left', async () => {
  const hasRows = jest.fn();
  await show({ setShowNewLocationBtn: hasRows });
  const search = screen.getByTestId('alphabet_search');
  await fireEvent(search, 'focus');
  // Focus alone hides the letters, before any text is typed.
  expect(screen.queryByTestId('alphabet_index')).toBeNull();

  await fireEvent.changeText(search, 'am');
  expect(screen.queryByText('Ancol')).toBeNull();
  expect(screen.getByText('Ambon')).toBeTruthy();
  expect(screen.queryByText('A')).toBeNull();

  // 'am' filtered without a wait, but this text follows another and is held back: Ambon stays
  // until the timers have run on.
  await fireEvent.changeText(search, 'xyz');
  expect(screen.getByText('Ambon')).toBeTruthy();
  await act(() => jest.advanceTimersByTime(600));
  expect(screen.queryByText('Ambon')).toBeNull();
  expect(hasRows).toHaveBeenLastCalledWith(false);

  await fireEvent.press(screen.getByTestId('alphabet_search_clear'));
  await act(() => jest.advanceTimersByTime(600));
  expect(screen.getByText('Ancol')).toBeTruthy();
  expect(screen.getByTestId('alphabet_index')).toBeTruthy();
});

test('every element has its place, and headers that are not drawn take none', () => {
  const heights = {
    getItemHeight: () => 40,
    getSeparatorHeight: () => 1,
    getSectionHeaderHeight: () => 24,
    getSectionFooterHeight: (section: number) => (section === 0 ? 6 : 0),
  };
  const place = placeElements(sections.slice(0, 2), heights, ({ title }) => title !== 'A');
  // The indexes run through header, rows and footer of each section. A's header takes 0, Ambon 40
  // and a separator 1, so Ancol starts at 41 and the footer at 81. Its 6 put B's header at 87,
  // whose 24 put Bekasi at 111.
  expect([0, 1, 2, 3, 4, 5].map((index) => place(index).offset)).toEqual([0, 0, 41, 81, 87, 111]);
});
