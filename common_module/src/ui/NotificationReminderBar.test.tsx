/*
 * Checks the notification bar against a real settings reducer and a mocked permission check. The
 * setup before each test installs the mock and takes hold of the app state, so a test can choose
 * the device's answer and then play a trip to the background and back. Results are read from the
 * screen and from the store that the helper returns.
 */
import { settingReducer } from '@app/state/settingSlice';
import { providePermissions } from '@common/platform/permissions';
import { configureStore } from '@reduxjs/toolkit';
import { holdAppState } from '@sandbox/appState';
import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { NotificationReminderBar } from './NotificationReminderBar';
import { razTheme, ThemeProvider } from './theme';

const LINK = 'whole_vehicle_module.turnOnNotifications';
const check = jest.fn();
let changeAppState: ReturnType<typeof holdAppState>;

/**
 * A new store for each call, so flags set by an earlier render do not carry over.
 */
const show = async (props: ComponentProps<typeof NotificationReminderBar>) => {
  const store = configureStore({ reducer: { setting: settingReducer } });
  await render(
    <Provider store={store}>
      <ThemeProvider theme={razTheme}>
        <NotificationReminderBar {...props} />
      </ThemeProvider>
    </Provider>,
  );
  return store;
};

beforeEach(() => {
  check.mockReset().mockResolvedValue('blocked');
  providePermissions({ check });
  changeAppState = holdAppState();
});

test('leads to the settings until notifications are allowed there', async () => {
  await show({ isOnNotificationCenter: true });
  expect(await screen.findByRole('link')).toHaveTextContent(LINK);
  check.mockResolvedValue('granted');
  await changeAppState('background');
  await changeAppState('active');
  expect(screen.queryByRole('link')).toBeNull();
});

test('asks without a word on a running booking, and not at all on one that is over', async () => {
  const store = await show({});
  expect(store.getState().setting.didBlockedNotification).toBe(true);
  expect(screen.toJSON()).toBeNull();

  // Forgets the calls of the first render but keeps the mocked answer, so the last expectation
  // counts calls of the second render alone.
  check.mockClear();
  await show({ isCancelledOrCompleted: true });
  expect(check).not.toHaveBeenCalled();
});
