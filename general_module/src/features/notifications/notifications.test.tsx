/*
 * Runs the notification screen against a sandboxed server under fake timers, and checks the link
 * and time rules on their own. `open` installs the replies, renders the screen and lets the first
 * requests finish; `choose` then switches tabs. Time moves only as the tests let it through
 * `settled`, so reading delays and slow pages are exact. The assertions look at what the list
 * holds, what was sent and which addresses reached the opener.
 */
import { provideAddressOpener } from '@common/platform/openAddress';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { fireEvent, screen, within } from '@testing-library/react-native';
import { Image } from 'react-native';
import { NotificationScreen } from './NotificationScreen';
import { CONTENT_WIDTH, formatDateTime, isSafeLink } from './rules';

beforeEach(() => {
  jest.useFakeTimers();
  // Addresses with "banner" measure 1000 by 500 and others fail, which gives both outcomes without
  // a network.
  jest.spyOn(Image, 'getSize').mockImplementation(((uri, found, failed) => {
    if (uri.includes('banner')) found?.(1000, 500);
    else failed?.(new Error('Gone'));
  }) as (...args: Parameters<typeof Image.getSize>) => never);
});
afterEach(() => jest.useRealTimers());

const open = async (
  replies: ReturnType<typeof openSandbox>['sandbox']['trouble']['replies'] = [],
) => {
  const { sandbox, sent } = openSandbox();
  // The replies must be in place before rendering, since the first page is requested on mounting.
  sandbox.trouble.replies = replies;
  await renderScreen(<NotificationScreen />);
  await settled();
  return { sandbox, sent };
};
const list = () => screen.getByTestId('rcv_notifications');
const choose = async (name: string) => {
  await fireEvent.press(screen.getByRole('tab', { name }));
  await settled();
};

test('a tab is marked as read after three seconds, unless it is empty or left before', async () => {
  const { sent } = await open();
  // This stops 100 ms short of the reading time, so the first visit to All must send nothing.
  await settled(2900);
  await choose('Promotions');
  await settled(3000);
  await choose('Payments');
  expect(screen.getByText('Nothing to show')).toBeTruthy();
  await settled(3000);
  await choose('All');
  await settled(3000);
  // All is sent as an empty body, because the hook leaves out the key for `all`.
  expect(sent('mark_as_read').map(({ body, status }) => [body, status])).toEqual([
    [{ categoryKey: 'promotions' }, 200],
    [{}, 200],
  ]);
});

test('a further page is added once, and never to a list that has replaced its own', async () => {
  // Only further pages carry `createdAt`, so both end events fire before either answer arrives.
  await open([{ path: 'createdAt', delay: 500 }]);
  await fireEvent(list(), 'endReached');
  await fireEvent(list(), 'endReached');
  await settled(500);
  // Both answers extend the same 10 rows; the second finds the list already changed and is
  // dropped, giving 20 and not 30.
  expect(list().props.data).toHaveLength(20);

  await fireEvent(list(), 'endReached');
  // The refresh answers first and replaces the list, so the late page no longer matches it.
  await fireEvent(list(), 'refresh');
  await settled(500);
  expect(list().props.data).toHaveLength(10);
});

test('failed categories and a failed first page say so, and can be tried again', async () => {
  await open([
    { path: 'categories', status: 500, times: 1 },
    { path: 'categoryKey', status: 500, times: 1 },
  ]);
  // The first round recovers the categories, whose first page then fails; the second recovers that
  // page.
  for (const _ of ['categories', 'page']) {
    expect(screen.queryByText('Nothing to show')).toBeNull();
    await fireEvent.press(screen.getByTestId('btn_try_again'));
    await settled();
  }
  expect(list().props.data).toHaveLength(10);
});

test('a row fits its picture, hides the default action and opens only safe links', async () => {
  const opened = jest.fn();
  provideAddressOpener({ open: opened });
  const action = [
    { actionType: 'default', value: 'https://example.com/hidden' },
    { value: 'shop://offers' },
    { title: 'Script', value: 'javascript:alert(1)' },
  ];
  const body = [
    { id: 1, image: 'https://example.com/banner', action },
    { id: 2, image: 'https://example.com/gone', action: null, createdAt: null },
  ];
  await open([{ path: 'categoryKey', body }]);
  const size = { width: CONTENT_WIDTH, height: CONTENT_WIDTH / 2 };
  // 500 * CONTENT_WIDTH / 1000 is half the width. `getByTestId` throws on two matches, so the
  // unmeasured picture must be absent.
  expect(screen.getByTestId('img_notification')).toHaveStyle(size);
  const links = within(screen.getByTestId('notification_1')).getAllByRole('link');
  for (const link of links) await fireEvent.press(link);
  expect(opened.mock.calls).toEqual([['shop://offers']]);
  await settled(3000);
});

// The third case loses its blank and tab, becomes `JavaScript:x` and is matched whatever its case.
test.each([
  null,
  ' ',
  ' Java\tScript:x',
  'data:text/html,x',
  'file:///a',
  'content://a',
  'intent:a',
])('the link %j is refused', (link) => expect(isSafeLink(link)).toBe(false));

test('the Philippines read the time in twelve hours', () => {
  openSandbox();
  expect(formatDateTime('2025-01-03T00:30', true)).toBe('12:30 am, 3-Jan-25');
  expect(formatDateTime('2025-01-03T00:30', false)).toBe('0:30, 3-Jan-25');
  // The missing time becomes null, which dayjs holds invalid; undefined would mean the present
  // moment.
  expect(formatDateTime(undefined, false)).toBe('');
});
