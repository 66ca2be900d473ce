/*
 * Checks the arithmetic of dragging and the resting heights of the panel, without rendering
 * anything. Drag cases feed a distance through getHoverIndex and getTargetSlot, or through
 * holdInList, and their expected numbers hold for a SLOT of 50. The panel cases compare tops, so a
 * smaller number means a higher panel.
 */
import { getPanelStops, getRestingTop } from './panelStops';
import { getHoverIndex, getTargetSlot, holdInList, moveItem, SLOT } from './reorder';

test.each([
  ['down', 0, 2, 'bcad'],
  ['up', 3, 1, 'adbc'],
  ['to the end', 0, 3, 'bcda'],
  ['nowhere', 1, 1, 'abcd'],
])('moves one stop %s and leaves the others in their order', (_, from, to, expected) => {
  // The source array is checked again after the move, because callers pass in lists they still
  // hold.
  const stops = [...'abcd'];
  expect(moveItem(stops, from, to).join('')).toBe(expected);
  expect(stops.join('')).toBe('abcd');
});

// Going up, (-74 + 2 * 50) / 50 is 0.52, which rounds to slot 1. Exactly half a slot already
// counts as the next one.
test.each([
  ['less than half a slot', 0, 24, 0],
  ['half a slot', 0, 25, 1],
  ['up', 2, -74, 1],
  ['beyond the last', 1, 500, 3],
  ['above the first', 1, -500, 0],
])('a row lands in the nearest slot: %s', (_, activeIndex, dragY, expected) => {
  expect(getTargetSlot(getHoverIndex(activeIndex, dragY, 4))).toBe(expected);
});

// Three rows are seen: the pickup and two drop-offs.
const LIST = { scrollY: 0, listHeight: 3 * SLOT };

// For index 0 the row's top is 50 and its lowest shift 100, so scrolling starts below -40 and
// above 50.
test.each([
  ['in the middle', { ...LIST, activeIndex: 0 }, 10, 10, 0],
  ['at the top', { ...LIST, activeIndex: 0 }, -45, -45, -1],
  ['above the top', { ...LIST, activeIndex: 0 }, -90, -50, -1],
  ['at the bottom', { ...LIST, activeIndex: 0 }, 51, 51, 1],
  ['below the bottom', { ...LIST, activeIndex: 0 }, 170, 100, 1],
  ['in a list that has scrolled', { ...LIST, scrollY: 200, activeIndex: 4 }, -20, -20, 0],
])('a row stays inside the list: %s', (_, place, moved, dragY, direction) => {
  expect(holdInList(moved, place)).toEqual({ dragY, direction });
});

describe('the panel', () => {
  const stops = getPanelStops(723, 0);
  const { oneInput, twoInput, threeInput } = stops;
  // `of` is the set of stops that the earlier top belonged to; it differs only where the screen
  // has changed.
  const rest = (count: number, before: number, top: number, of = stops) =>
    getRestingTop(count, stops, { count: before, top, stops: of });

  it('stands as high as its stops need', () => {
    expect(stops).toEqual({ threeInput: 411, twoInput: 501, oneInput: 551 });
    expect(rest(0, 1, twoInput)).toBe(oneInput);
    expect(rest(1, 4, 0)).toBe(twoInput);
    expect(rest(2, 1, twoInput)).toBe(threeInput);
    expect(rest(3, 0, oneInput)).toBe(threeInput);
  });

  it('stays where the customer has put it among several stops', () => {
    expect(rest(3, 2, 0)).toBeUndefined();
    expect(rest(2, 3, 120)).toBeUndefined();
  });

  it('finds its place again on a screen of another height', () => {
    expect(rest(2, 2, 300, getPanelStops(612, 0))).toBe(threeInput);
    // On so low a screen only the order of the tops is checked, not their values.
    const low = getPanelStops(250, 20);
    expect(0 < low.threeInput && low.threeInput < low.twoInput).toBe(true);
    expect(low.twoInput).toBeLessThan(low.oneInput);
  });
});
