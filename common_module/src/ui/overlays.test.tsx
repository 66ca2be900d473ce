/*
 * Tests how overlays open and close, and how tabs change. Fake timers let a test stop in the
 * middle of an animation, which is where the closing cases look. The owner's part is played by
 * rendering again with another `visible` or `index`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { AppModal } from './AppModal';
import { BottomSheet } from './BottomSheet';
import { Modal } from './Modal';
import { SCREEN_HEIGHT } from './sizes';
import { Tab, type TabItemProps } from './Tab';

/**
 * Moves the clock inside `act`, so that the updates set off by the timers are done before the next
 * check.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
// The types are those of the browser's form, which takes no view.
const styleOf = getAnimatedStyle as unknown as (view: unknown) => object;
/**
 * Queries skip elements hidden from accessibility, and would not find a closed overlay's content
 * without this.
 */
const hidden = { includeHiddenElements: true };

beforeEach(() => jest.useFakeTimers());
// Real timers come back after each test, so the fake clock does not leak into the next one.
afterEach(() => jest.useRealTimers());

test('an overlay slides in, and lets touches through as soon as it is told to hide', async () => {
  // Looks the element up anew at each call, so it reads the style of that moment.
  const place = () => styleOf(screen.getByText('Content', hidden).parent);
  const overlay = (visible: boolean) => (
    <AppModal visible={visible}>
      <Text>Content</Text>
    </AppModal>
  );
  const { rerender } = await render(overlay(true));
  // Before any time has passed the content is transparent and one screen height below its place.
  expect(place()).toMatchObject({ opacity: 0, transform: [{ translateY: SCREEN_HEIGHT }] });
  await pass(550);
  expect(place()).toMatchObject({ opacity: 1, transform: [{ translateY: 0 }] });

  await rerender(overlay(false));
  // No time has passed since the hiding began: touches already go through while the content is
  // still opaque.
  expect(screen.getByTestId('app_modal', hidden).props.pointerEvents).toBe('none');
  expect(place()).toMatchObject({ opacity: 1 });
  await pass(550);
  expect(place()).toMatchObject({ opacity: 0 });
});

test.each([
  ['window', (visible: boolean, row: ReactNode) => <Modal isVisible={visible}>{row}</Modal>],
  [
    'sheet',
    (visible: boolean, row: ReactNode) => <BottomSheet visible={visible}>{row}</BottomSheet>,
  ],
])('a %s that is closing takes no second tap', async (_, draw) => {
  const choose = jest.fn();
  const row = <Text onPress={choose}>Makassar</Text>;
  const { rerender } = await render(draw(true, row));
  await fireEvent.press(screen.getByText('Makassar'));
  // The clock stands still from here on, so the row is still on the screen and can be found. The
  // second press has to be swallowed by the closing overlay, which leaves the count at one.
  await rerender(draw(false, row));
  await fireEvent.press(screen.getByText('Makassar'));
  expect(choose).toHaveBeenCalledTimes(1);
});

/**
 * Marks the selected tab with a star, so a test can read the selection from the text.
 */
const Item = ({ route, isSelected, changeTab }: TabItemProps) => (
  <Text onPress={changeTab}>{`${route.title}${isSelected ? ' *' : ''}`}</Text>
);

test('a pressed tab is selected once its owner passes the position back', async () => {
  const setIndex = jest.fn();
  const tabs = (index: number) => (
    <Tab index={index} setIndex={setIndex} renderTabItem={Item}>
      <Tab.View keyView="business" title="Business">
        <Text>Warehouse</Text>
      </Tab.View>
      <Tab.View keyView="personal" title="Personal">
        <Text>Home</Text>
      </Tab.View>
    </Tab>
  );
  const { rerender } = await render(tabs(0));
  await fireEvent.press(screen.getByText('Personal'));
  // `setIndex` is a mock and changes nothing, so "Business" stays selected until the new index is
  // passed in.
  expect(setIndex).toHaveBeenCalledWith(1);
  expect(screen.getByText('Business *')).toBeTruthy();
  await rerender(tabs(1));
  expect(screen.getByText('Personal *')).toBeTruthy();
});
