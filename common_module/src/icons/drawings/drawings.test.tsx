/*
 * Checks the drawings by rendering them and reading the resulting tree, either as one JSON string
 * for comparing whole pictures or through the root's test id for its style and size. Every read
 * goes through the screen object, which stands for the latest render, so a render has to be
 * awaited first.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { LocationPinDestination, LocationPinPicker } from './actions';
import { PinToNumber, ScheduleSelectedIcon, TimelineDeliveryIcon } from './controls';
import { ArrowDownIcon, CirclePlusIcon } from './navigation';
import { TriangleIcon } from './progress';

/**
 * Serialising the whole tree lets a test search for a single coordinate or compare two pictures
 * exactly.
 */
const show = async (drawing: React.ReactElement) => {
  await render(drawing);
  return JSON.stringify(screen.toJSON());
};

/**
 * Flattening is needed because a style may be a nested array, whose entries could not be matched
 * as plain keys.
 */
const rootStyle = () => StyleSheet.flatten(screen.getByTestId('icon').props.style);

test('the pickup pin lies under other markers, whatever its style', async () => {
  await render(<LocationPinPicker testID="icon" style={{ zIndex: 5, margin: 3 }} />);
  expect(rootStyle()).toMatchObject({ zIndex: -999 });
  expect(rootStyle()).not.toHaveProperty('margin');
  await render(<LocationPinDestination testID="icon" style={{ margin: 3 }} />);
  expect(rootStyle()).toMatchObject({ margin: 3 });
});

test('numbers of two digits start further left in their pin', async () => {
  expect(await show(<PinToNumber number={9} />)).toContain('13.793');
  const ten = await show(<PinToNumber number={10} />);
  expect(ten).not.toContain('13.793');
});

test('an empty colour is the default one', async () => {
  const bare = await show(<TimelineDeliveryIcon />);
  expect(await show(<TimelineDeliveryIcon fill="" />)).toBe(bare);
  expect(await show(<TimelineDeliveryIcon fill="#FFDB00" />)).not.toBe(bare);
});

test('a turned pointer is turned on the phones too', async () => {
  await render(<TriangleIcon testID="icon" rotation={180} style={{ margin: 3 }} />);
  expect(rootStyle()).toMatchObject({ margin: 3, transform: [{ rotate: '180deg' }] });
});

// The query form returns null for a missing test id, where the get form would throw before the
// expectation ran.
test('badges and the country arrow take no foreign property; others keep their scale', async () => {
  const badge = await show(<ScheduleSelectedIcon />);
  expect(await show(<ScheduleSelectedIcon width={24} style={{ margin: 3 }} />)).toBe(badge);
  await render(<ArrowDownIcon testID="icon" />);
  expect(screen.queryByTestId('icon')).toBeNull();
  await render(<CirclePlusIcon testID="icon" width={20} height={20} />);
  expect(screen.getByTestId('icon').props).toMatchObject({ bbWidth: 20 });
  expect(screen.getByTestId('icon').props.vbWidth).toBeFalsy();
});
