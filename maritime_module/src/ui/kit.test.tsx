/*
 * Renders the shared booking controls against a sandbox store and checks what a user or the host
 * application would notice. The platform flag and the phone's back button are replaced by mocks,
 * and the clock is fake, so each test decides when delayed work runs. The flag, the mock call
 * records and the clock are reset around every test, while each test that needs a store opens its
 * own sandbox.
 */
import { setServerConfig } from '@app/state/settingSlice';
import { onBackButton } from '@common/platform/backButton';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Keyboard } from 'react-native';
import { Provider } from 'react-redux';
import { MaritimeHostBridge } from '../core/MaritimeHostBridge';
import { updateDataFromEditMode } from '../state/createBooking/createBookingSlice';
import { HeaderBooking, ListModal, NextStepButton, OptionPicker, ScrollViewAwareKeyboard } from '.';
import { getIcon } from './icons';
import { shouldShowCSButton } from './support';
import { tID } from './testID';

/**
 * The `mock` prefix is required: Jest moves `jest.mock` above the imports and lets its factory
 * refer only to outside variables named this way.
 */
let mockIsIOS = true;
// A getter reads the variable at every access, so a test can switch platforms midway. A plain
// value would be fixed when the module loads.
jest.mock('@common/platform/os', () => ({
  get isIOS() {
    return mockIsIOS;
  },
}));
// The mock returns an unsubscribe function, as an effect may call it on cleanup. `clearAllMocks`
// wipes the recorded calls but keeps this implementation.
jest.mock('@common/platform/backButton', () => ({ onBackButton: jest.fn(() => () => {}) }));

beforeEach(() => {
  // `queueMicrotask` stays real, so work queued with it finishes without the clock being moved.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  jest.clearAllMocks();
  mockIsIOS = true;
});
afterEach(() => jest.useRealTimers());

test("the phone's back button runs the newest action, without listening anew", async () => {
  const { store } = openSandbox();
  const onBack = jest.fn();
  const header = (flow: string) => (
    <Provider store={store}>
      <HeaderBooking step={2} onBack={() => onBack(flow)} />
    </Provider>
  );
  await render(header('duplicate'));
  await screen.rerender(header('create'));
  // The single `true` proves two things: there was one registration over both renders, and its
  // handler reports the press as handled. That handler was registered during the 'duplicate'
  // render, yet it must run the 'create' action.
  expect(jest.mocked(onBackButton).mock.calls.map(([press]) => press())).toEqual([true]);
  expect(onBack.mock.calls).toEqual([['create']]);
});

test('an edit says so, and customer service is one tap away where it is open', async () => {
  const { store } = openSandbox();
  const track = jest.spyOn(MaritimeHostBridge, 'trackMoengageEvent').mockImplementation();
  await renderScreen(<HeaderBooking step={2} />);
  screen.getByText('Add Package');
  expect(screen.queryByLabelText('Customer service')).toBeNull();

  // An empty edit is enough to switch the header to editing. The dispatches come from outside
  // React, so `act` is needed to have the header redrawn before the queries.
  await act(async () => {
    store.dispatch(updateDataFromEditMode({}));
    store.dispatch(setServerConfig({ contact_cs_individual_chat_service: true }));
  });
  for (const text of ['Step 2/3', 'Edit Package', "You're in editing mode"]) screen.getByText(text);
  await fireEvent.press(screen.getByLabelText('Customer service'));
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('SUPPORT_CONTACT');
  expect(track).toHaveBeenCalledWith('Select CS Chat On Booking Creation', { Step: 'Step 2' });
  // With the second argument true, the call service alone does not bring up the button.
  expect(shouldShowCSButton({ contact_cs_individual_call_service: true }, true)).toBe(false);
});

test('the step button takes no press while it loads', async () => {
  const onPress = jest.fn();
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  await render(<NextStepButton title="Next" loading onPressNextStep={onPress} />);
  await fireEvent.press(screen.getByText('Next'));
  await screen.rerender(<NextStepButton title="Next" onPressNextStep={onPress} />);
  await fireEvent.press(screen.getByText('Next'));
  // Of the two presses only the one after loading counts, both for the handler and for putting the
  // keyboard away.
  expect([onPress.mock.calls.length, dismiss.mock.calls.length]).toEqual([1, 1]);
});

test('the menu closes before it reports, and a disabled row does neither', async () => {
  const onPressItem = jest.fn();
  const data = [
    { key: 'copy', label: 'Duplicate' },
    { key: 'remove', label: 'Remove', disabled: true },
  ];
  await render(<OptionPicker data={data} onPressItem={onPressItem} />);
  await fireEvent.press(screen.getByTestId('dropbtnOptionPicker'));
  await fireEvent.press(screen.getByText('Remove'));
  await fireEvent.press(screen.getByText('Duplicate'));
  // 'Duplicate' could still be pressed after 'Remove', so a disabled row leaves the menu open. Now
  // the menu is gone but nothing has been reported; the key, not the label, follows within 100 ms.
  expect([screen.queryByText('Duplicate'), onPressItem.mock.calls]).toEqual([null, []]);
  await settled(100);
  expect(onPressItem.mock.calls).toEqual([['copy']]);
});

test('a list is searched anywhere in its texts, and opens whole again', async () => {
  const props = {
    data: [
      { id: 1, name: 'Tanjung Priok' },
      { id: 2, name: 'Makassar' },
    ],
    schema: { key: 'id', value: 'name' } as const,
    setVisibility: jest.fn(),
    onSelectItem: jest.fn(),
  };
  await render(<ListModal {...props} visible />);
  // 'KAS' sits in the middle of 'Makassar' and differs in case, so this covers both matching
  // inside a text and ignoring case.
  await fireEvent.changeText(screen.getByPlaceholderText('Search'), 'KAS');
  await settled(100);
  expect(screen.queryByText('Tanjung Priok')).toBeNull();
  await fireEvent.press(screen.getByText('Makassar'));
  // The schema maps the row's own fields: `id` 2 becomes `key` and `name` becomes `value`.
  expect(props.onSelectItem).toHaveBeenCalledWith({ key: 2, value: 'Makassar' });
  expect(props.setVisibility).toHaveBeenCalledWith(false);

  // `setVisibility` is a mock here, so the list closes only when the prop changes. Reopening must
  // clear the old query as well as the filter.
  await screen.rerender(<ListModal {...props} visible={false} />);
  await screen.rerender(<ListModal {...props} visible />);
  screen.getByText('Tanjung Priok');
  expect(screen.getByPlaceholderText('Search').props.value).toBe('');
});

test('room is made only for the part of the keyboard that covers the content', async () => {
  openSandbox();
  await renderScreen(<ScrollViewAwareKeyboard keyboardOffset={50} />);
  // Queried anew each time, so that the assertions see the element as last rendered.
  const spacer = () => screen.getByTestId('keyboard_spacer');
  // The second, much smaller layout must not affect the result, which follows from the first.
  for (const height of [SCREEN_HEIGHT - 150, 10]) {
    await fireEvent(spacer().parent!, 'layout', { nativeEvent: { layout: { y: 20, height } } });
  }
  const keyboard = { endCoordinates: { height: 300 } };
  await act(async () => DeviceEventEmitter.emit('keyboardWillShow', keyboard));
  // The content ends at 20 + SCREEN_HEIGHT - 150, which is 130 above the bottom of the screen. The
  // keyboard therefore covers 300 - 130 = 170, and the offset of 50 makes it 220.
  expect(spacer()).toHaveStyle({ height: 220 });
  await act(async () => DeviceEventEmitter.emit('keyboardWillHide', keyboard));
  expect(spacer()).toHaveStyle({ height: 0 });
});

test("only Android's test identifiers carry the application's, once", () => {
  mockIsIOS = false;
  const android = tID('menu');
  expect(android).toMatch(/:id\/menu$/);
  // An identifier that already has its prefix is left as it is, and an empty one gives undefined.
  expect([tID(android), tID('')]).toEqual([android, undefined]);
  mockIsIOS = true;
  // On iOS a prefix that is already there is taken off again.
  expect([tID(android), tID('menu')]).toEqual(['menu', 'menu']);
});

test('icons are looked up by their exact name, and only some take props', () => {
  const props = { color: 'red' };
  expect([getIcon('from', props)?.props, getIcon('clock', props)?.props]).toEqual([props, {}]);
  // 'constructor' exists on every plain object, so the lookup must not accept inherited properties
  // as icons.
  for (const name of ['', 'Clock', 'trash_bin', 'constructor']) expect(getIcon(name)).toBeNull();
});
