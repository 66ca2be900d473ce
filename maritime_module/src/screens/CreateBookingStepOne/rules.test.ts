/*
 * Checks the calculations behind the first step without rendering anything: windows of sailings,
 * the strip of dates, the drag that collapses the schedules, and the dashes on the map. The
 * expected numbers follow from the constants in those rules, so a changed size or threshold shows
 * up here.
 */
import { legsOf } from '@maritime/ui/map/legs';
import { measureDashes } from './components/Map/dashes';
import { layOutDays, monthAt, positionAfterFling, windowAt } from './components/Schedules/rules';
import { heightWhileDragged, settling } from './useCollapse';

test.each([
  [2, [0, 1, 2, 3], [2, 3, 4]],
  [5, [0, 1, 2, 3], [3, 4, 5]],
  [1, [0, 3, 4], [0, 1, 2]],
  [1, [], []],
])('a tap on sailing %i, with groups that begin at %j, chooses %j', (position, starts, chosen) => {
  // The schedules can be empty objects, as only their number and the group's index count. Without
  // groups the window is empty.
  const groups = starts.map((index) => ({ index, schedules: [{}, {}, {}] }));
  expect(windowAt(position, groups)).toEqual(chosen);
});

test('a fling rounds up, but not by a fraction of a point', () => {
  // Two steps are 177.6 points, so 178 is 0.4 too far and still counts as 2, while 2.3 steps go up
  // to 3. A negative rest gives 0.
  const rests = [-8, 0, 0.4, 2.3 * 88.8, 2 * 88.8, 178];
  expect(rests.map((x) => positionAfterFling(x, 88.8))).toEqual([0, 0, 0, 3, 2, 2]);
});

test('the strip marks a new month, and names the one that has scrolled out last', () => {
  const dates = ['28-Jan-27', '31-Jan-27', '3-Feb-27', '6-Feb-27'];
  const days = layOutDays(dates.map((scheduleDate) => ({ scheduleDate })));
  expect(days.map(({ newMonth }) => Boolean(newMonth))).toEqual([false, false, true, false]);
  const [january, , february] = days.map(({ month }) => month);
  const x = days[2]?.x ?? 0;
  // A month counts as gone once 0.32 of its bubble, 11.52 points, has left. The third bubble
  // begins at 136, so 147 still names January and 148 February.
  const offsets = [0, x + 11, x + 12];
  expect(offsets.map((offset) => monthAt(days, offset))).toEqual([january, january, february]);
});

test.each([
  [80, false, 120, { collapses: true, duration: 240 }],
  [30, false, 170, { collapses: false, duration: 200 }],
  [50, false, 150, undefined],
  [-30, false, 200, undefined],
  [-30, true, 60, { collapses: true, duration: 200 }],
  [-120, true, 150, { collapses: false, duration: 100 }],
])('a drag by %i (collapsed: %p) leaves %i points, then %j', (moved, isCollapsed, height, end) => {
  // The height reached by the drag goes into settling, as in the hook. 80 down leaves 120 of 200,
  // and the rest takes 0.6 of 400 milliseconds, 240; 120 up from the bar reaches 150 and needs a
  // quarter, 100. Exactly 50 settles nothing.
  const area = { height: isCollapsed ? 30 : 200, fullHeight: 200, isCollapsed };
  expect(heightWhileDragged(moved, area)).toBe(height);
  expect(settling(moved, { ...area, height })).toEqual(end);
});

test('dashes follow the scale, down to 90 metres; a leg without length gets none', async () => {
  // Along the equator a degree of longitude is about 111.195 kilometres, so the points lie 5 and
  // 20 kilometres apart.
  const at = (kilometres: number) => ({ latitude: 0, longitude: kilometres / 111.195 });
  const [door, port, farPort] = [at(0), at(5), at(25)];
  const points = { frLandPoint: door, frPortPoint: port, desPortPoint: farPort };
  const legs = legsOf({ ...points, desLandPoint: farPort }, true);
  // The keys are the point objects themselves, so the lookup works only if the legs hand on the
  // same objects. The pickup has 1000 points on screen for 5 kilometres, 5 metres each, and the
  // sea leg 400 for 20, 50 metres each.
  const onScreen = new Map([door, port, farPort].map((one, at) => [one, [0, 1000, 1400][at] ?? 0]));
  const dashes = await measureDashes(
    { pointForCoordinate: async (point) => ({ x: onScreen.get(point) ?? 0, y: 0 }) },
    legs,
  );
  // A precision of -1 allows a difference of less than 5. The last leg begins and ends at farPort
  // and so has no entry.
  expect(dashes).toEqual({ pickup: 90, sea: expect.closeTo(500, -1) });
  expect(legsOf(points, false).map(({ name }) => name)).toEqual(['sea']);
});
