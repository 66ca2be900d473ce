/*
 * Renders the packages tab over a sandbox backend and checks what a user sees and what a press
 * sets off. Each test fills the store through showTab, which runs the real fetches against replies
 * given beforehand, then presses tiles by their test id. Timers are fake, so reply delays and the
 * download throttle pass only as far as a test lets them.
 */
import { Toast } from '@common/ui/Toast';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import type { BookedItem } from '@maritime/state/bookingDetail/types';
import { fetchHandlingUnits } from '@maritime/state/serverConfig/operations';
import type { GivenReply } from '@sandbox/backend/sandbox';
import { openShipment } from '@sandbox/openShipment';
import { renderScreen, settled } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import library from 'react-native-blob-util';
import { ItemTab } from './ItemTab';

/**
 * Jest lifts the mock call above the imports and lets its factory use outer variables only if
 * their names begin with "mock". The getter reads the value at each use, so a test can change
 * platform after the modules have loaded.
 */
let mockIsIOS = false;
jest.mock('@common/platform/os', () => ({
  get isIOS() {
    return mockIsIOS;
  },
}));

const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});
jest.spyOn(console, 'warn').mockImplementation(() => {});
beforeEach(() => {
  mockIsIOS = false;
  // Clears the recorded calls but keeps the silent implementations of the spies above.
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

/**
 * The order matters: replies must be given before the fetch that reads them, and the address reply
 * before the tiles are rendered.
 */
const showTab = async (items?: (BookedItem | null)[], address?: Partial<GivenReply>) => {
  const world = await openShipment('assigned');
  await world.run(fetchHandlingUnits());
  if (items) world.give({ path: '/detail', body: { data: { ...world.booking(), items } } });
  await world.run(getBookingDetail());
  if (address) world.give({ path: '/download/url', ...address });
  await renderScreen(<ItemTab />);
  await settled();
  return world;
};
const press = async (testID: string, wait = 0) => {
  await fireEvent.press(screen.getByTestId(testID));
  await settled(wait);
};

const light = { unitQuantity: 1, weight: 0.04 };
/**
 * Two units of 10 × 10 × 30 make 6.000 cm³, and 2 × 0.06 kg is shown as 0,1 kg.
 */
const box = { handlingUnitId: 1, unitQuantity: 2, weight: 0.06, length: 10, width: 10, height: 30 };

// The null entry between two items is skipped, so the second real item becomes Package 2. No case
// may let a missing value through as "undefined" or "NaN".
test.each<[string, (BookedItem | null)[], string[], string[]]>([
  ['no cargo', [], ['0 packages • 0 kg'], ['Package 1']],
  ['no unit or size', [light, null, light], ['2 packages • 0 kg', 'Package 2'], ['Type:', 'CBM:']],
  ['a small box', [box], ['2 packages (2 Box)', '0,1 kg • 6.000 cm³', '0,1 kg', 'Box'], []],
])('%s', async (_, items, shown, absent) => {
  await showTab(items);
  for (const text of shown) screen.getByText(text);
  for (const text of [...absent, /undefined|NaN/]) expect(screen.queryByText(text)).toBeNull();
});

// No real layout happens in a test, so the event reports two lines itself.
test('kinds that do not fit on a line leave the summary', async () => {
  await showTab([box]);
  await fireEvent(screen.getByText(/\(2 Box\)/), 'textLayout', {
    nativeEvent: { lines: [{}, {}] },
  });
  screen.getByText('2 packages • 0,1 kg • 6.000 cm³');
});

// The first press comes while the address is still a second away, and it is not remembered when
// the address arrives. The second press opens the viewer, where the document beside the photo is
// not counted.
test('a photo opens only once its address is known', async () => {
  await showTab(undefined, { delay: 1000 });
  await press('imgPackage_0_0', 1000);
  expect(screen.queryByTestId('image_viewer')).toBeNull();
  await press('imgPackage_0_0');
  screen.getByText('1/1');
});

test('on Android, presses on a document start one download in three seconds', async () => {
  const { give } = await showTab();
  await press('imgPackage_0_1', 1000);
  await press('imgPackage_0_1', 2500);
  expect(library.config).toHaveBeenCalledTimes(1);
  await press('imgPackage_0_1');
  expect(library.config).toHaveBeenCalledTimes(2);

  give({ path: '/download/url', status: 500 });
  await press('imgPackage_0_1');
  expect(toast).toHaveBeenLastCalledWith('Downloading...');
});

// The second reply holds a file address, so the host's count stays at one.
test('on iOS the host saves a document, from a web address only', async () => {
  mockIsIOS = true;
  const { host, give } = await showTab();
  await press('imgPackage_0_1');
  give({ path: '/download/url', body: [{ value: 'file:///private/token' }] });
  await press('imgPackage_0_1');
  expect(host.callsOf('downloadAndSaveFile')).toHaveLength(1);
});
