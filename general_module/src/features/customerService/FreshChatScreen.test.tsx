/*
 * Checks that the screen fixes its rows at opening yet keeps the unread count live.
 */
import { setInitData } from '@app/state/settingSlice';
import { getFreshChatBadgeNumber } from '@common/state/actions';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FreshChatScreen } from './FreshChatScreen';

test('the rows stay as they opened, while the badge follows the host', async () => {
  const { store, host } = openSandbox();
  await renderScreen(<FreshChatScreen />);
  await act(() => {
    // Turns the FAQ on after the first render, so its row must stay away until the screen is
    // opened anew.
    store.dispatch(setInitData({ serverConfig: { show_customer_faqs: true } }));
    store.dispatch(getFreshChatBadgeNumber({ number: 3 }));
  });
  expect(screen.queryByText('FAQ')).toBeNull();
  await fireEvent.press(screen.getByText('3'));
  expect(JSON.stringify(host.calls.at(-1))).toContain('openHotlineLiveChat');
  // A payload without a number counts as 0, which removes the badge.
  await act(() => store.dispatch(getFreshChatBadgeNumber({})));
  expect(screen.queryByTestId('tv_badge')).toBeNull();
});
