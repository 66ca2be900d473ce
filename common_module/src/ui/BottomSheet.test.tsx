/*
 * Plays a sheet's openings, closes, drags and touches on fake timers and checks two results: where
 * the panel stands and how often the owner hears of a close. `sheet` builds the element, `pass`
 * moves the clock inside `act`, and `offset` reads the animated style. A full slide takes 300 ms
 * by default and an opening settles 100 ms later, which is why many tests wait 450 ms before they
 * go on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { getAnimatedStyle } from 'react-native-reanimated';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';
import { SCREEN_HEIGHT } from './sizes';

/**
 * The `mock` prefix matters: Jest lifts `jest.mock` above the other statements and lets its
 * factory refer to outer variables only if they are named so.
 */
const mockBackListeners = new Set<() => boolean>();
jest.mock('@common/platform/backButton', () => ({
  onBackButton: (listener: () => boolean) => {
    mockBackListeners.add(listener);
    return () => mockBackListeners.delete(listener);
  },
}));

const onClose = jest.fn();
const sheet = (props: BottomSheetProps = {}) => (
  <BottomSheet visible onClose={onClose} {...props}>
    <Text>Content</Text>
  </BottomSheet>
);
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

// The types are those of the browser's form, which takes no view.
const styleOf = getAnimatedStyle as unknown as (view: unknown) => {
  transform: [{ translateY: number }];
};

/** How far the panel lies below its place. */
const offset = () => {
  const panel = screen.getByTestId('bottom_sheet_outside').parent;
  return styleOf(panel).transform[0].translateY;
};
/**
 * Distances count from the touch-down at 400, not from the step before: `drag(40, 99)` sends 400,
 * 440 and 499.
 */
const drag = (...way: number[]) =>
  act(async () =>
    fireGestureHandler(
      getByGestureTestId('bottom_sheet_drag'),
      [0, ...way].map((down) => ({ absoluteY: 400 + down })),
    ),
  );

beforeEach(() => {
  jest.useFakeTimers();
  onClose.mockClear();
});
afterEach(() => jest.useRealTimers());

test('opens, and tells its owner once when it has closed', async () => {
  const { rerender } = await render(sheet());
  expect(offset()).toBe(SCREEN_HEIGHT);
  await pass(450);
  expect(offset()).toBe(0);

  await rerender(sheet({ visible: false }));
  await pass(250);
  expect(onClose).not.toHaveBeenCalled();
  await pass(100);
  expect(offset()).toBe(SCREEN_HEIGHT);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test.each([true, false])('a sheet created hidden tells its owner (animated: %s)', async (on) => {
  await render(sheet({ visible: false, turnOnAnimated: on }));
  await pass(0);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a close cuts an opening short, and nothing opens it again', async () => {
  const { rerender } = await render(sheet());
  // Half of the 300 ms. An opening that is cut off reports `finished` as false, so its settling
  // timer is never set and cannot raise the panel afterwards.
  await pass(150);
  await rerender(sheet({ visible: false }));
  await pass(600);
  expect(offset()).toBe(SCREEN_HEIGHT);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('an opening cuts a close short, and the owner still hears of the close', async () => {
  const { rerender } = await render(sheet());
  await pass(450);
  await rerender(sheet({ visible: false }));
  await pass(100);
  await rerender(sheet());
  // A close calls its owner even when it is interrupted, so the call comes now and not after a
  // full slide.
  await pass(0);
  expect(onClose).toHaveBeenCalledTimes(1);
  await pass(600);
  expect(offset()).toBe(0);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a close right after an opening is cut short by the settling', async () => {
  const { rerender } = await render(sheet());
  // The opening ends at about 300 ms and its settling timer fires at about 400, while the close
  // begun at 330 is still running.
  await pass(330);
  await rerender(sheet({ visible: false }));
  await pass(120);
  expect(offset()).toBe(0);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('without animation it shows after 100 ms and stays until the owner removes it', async () => {
  const { rerender } = await render(sheet({ turnOnAnimated: false }));
  await pass(90);
  expect(offset()).toBe(SCREEN_HEIGHT);
  await pass(30);
  expect(offset()).toBe(0);
  await rerender(sheet({ turnOnAnimated: false, visible: false }));
  // No time passes here: the unanimated close calls the owner straight from the effect and leaves
  // the panel where it is.
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(offset()).toBe(0);
});

// The default `collapseHeight` is 100 and a drag must fall short of it to spring back, so 99
// returns and 100 closes.
test.each([
  ['99 points down', [40, 99], 99, 0],
  ['100 points down', [40, 100], 100, 1],
  ['upwards', [-40, -200], 0, 0],
])('a drag %s', async (_name, way, dragged, closes) => {
  await render(sheet());
  await pass(450);
  await drag(...way);
  expect(offset()).toBe(dragged);
  await pass(120);
  if (!closes) expect(offset()).toBe(0);
  await pass(300);
  expect(onClose).toHaveBeenCalledTimes(closes);
  expect(offset()).toBe(closes ? SCREEN_HEIGHT : 0);
});

test.each([
  [{}, true],
  [{ allowCollapse: false, allowCloseByPressBack: true }, true],
  [{ allowCollapse: false }, false],
])('touching above the content of %j', async (props, closes) => {
  await render(sheet(props));
  await pass(450);
  // The touch is not released: touching down is enough.
  await fireEvent(screen.getByTestId('bottom_sheet_outside'), 'responderGrant');
  await pass(400);
  expect(onClose).toHaveBeenCalledTimes(closes ? 1 : 0);
});

test('the back button always closes, and is kept from others only while visible', async () => {
  const press = () => act(async () => [...mockBackListeners].map((listener) => listener()));
  const { rerender, unmount } = await render(sheet({ allowCollapse: false }));
  await pass(450);
  expect(await press()).toEqual([true]);
  await pass(400);
  expect(onClose).toHaveBeenCalledTimes(1);

  await rerender(sheet({ visible: false }));
  await pass(0);
  // The back button left `visible` true, so hiding the sheet afterwards closed it a second time;
  // that call is not counted below.
  onClose.mockClear();
  expect(await press()).toEqual([false]);
  await pass(0);
  expect(onClose).toHaveBeenCalledTimes(1);

  await unmount();
  expect(mockBackListeners.size).toBe(0);
});

test('a sheet that is removed while closing tells its owner, too', async () => {
  const { rerender, unmount } = await render(sheet());
  await pass(450);
  await rerender(sheet({ visible: false }));
  await pass(100);
  await unmount();
  await pass(500);
  expect(onClose).toHaveBeenCalledTimes(1);
});
