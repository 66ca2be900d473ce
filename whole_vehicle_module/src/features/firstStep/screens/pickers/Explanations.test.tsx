/*
 * Renders the carousel under fake timers and reads its position from the dot that carries the
 * current test ID. Time passes only through `wait`, and a swipe is simulated by the event that
 * ends its momentum, so each turn can be checked to the millisecond.
 */
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { TimeTypeExplanation } from '@vehicle/core/firstStepTypes';
import { Explanations } from './Explanations';

beforeEach(() => {
  jest.useFakeTimers();
  openSandbox();
});
afterEach(() => {
  jest.useRealTimers();
});

/**
 * Without `start` no slide is marked, and the carousel begins at 0.
 */
const slides = (count: number, start?: number): TimeTypeExplanation[] =>
  Array.from({ length: count }, (_, index) => ({
    title: `Slide ${index}`,
    shown_as_default: index === start,
  }));

/**
 * Wrapped in act, so that the state set by a timer is rendered before the next check.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
/** The filled dot's position. */
const current = () =>
  screen
    .getByTestId('explanation_dots')
    .children.findIndex(
      (dot) => typeof dot !== 'string' && dot.props.testID === 'current_explanation',
    );
const swipeTo = (index: number) =>
  fireEvent(screen.getByTestId('explanation_slides'), 'momentumScrollEnd', {
    nativeEvent: { contentOffset: { x: index * SCREEN_WIDTH, y: 0 } },
  });

it('starts on the marked slide and goes round', async () => {
  await renderScreen(<Explanations data={slides(3, 1)} />);
  const seen = [current()];
  // From slide 1 of three, the turns go to 2, round to 0 and back to 1.
  for (let turn = 0; turn < 3; turn++) {
    await wait(3500);
    seen.push(current());
  }
  expect(seen).toEqual([1, 2, 0, 1]);
});

it('gives a full turn only to another slide', async () => {
  await renderScreen(<Explanations data={slides(3)} />);
  await wait(2000);
  await swipeTo(1);
  await wait(3499);
  expect(current()).toBe(1);
  // Landing on the same slide leaves its timer running: 3499 ms have passed since the first swipe,
  // so one more turns it.
  await swipeTo(1);
  await wait(1);
  expect(current()).toBe(2);
});

it.each([
  ['more', ['more']],
  ['less', []],
  ['', []],
])('makes a link of the first "%s" in the text', async (link_text, links) => {
  await renderScreen(<Explanations data={[{ content: 'Learn more or more.', link_text }]} />);
  expect(screen.getByText('Learn more or more.')).toBeTruthy();
  expect(screen.queryAllByRole('link').map(({ children }) => children[0])).toEqual(links);
});
