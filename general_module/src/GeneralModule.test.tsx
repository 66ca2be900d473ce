/*
 * Renders the module and single parts of it against the sandbox's store, and checks what is
 * dispatched, which screen opens and what lies over it. `open` does the common start: it spies on
 * the store, renders, notes the seeding and lets the starting time pass. The tests then dispatch
 * actions or press what is drawn, and compare the state with the screen. Timers are fake, so
 * `settled` stands between a change and whatever the module does later.
 */
import { navigationRef, openRoute } from '@common/navigation/navigation';
import { customerCancelFtlBooking } from '@common/state/actions';
import { Toast } from '@common/ui/Toast';
import { CommonActions } from '@react-navigation/native';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { closeLayer, openLayer, selectError, selectLayer, showError } from './core/appSlice';
import { showFailure } from './core/failure';
import { LAYER_NAME } from './core/layers';
import type { GeneralLaunchParams } from './core/navigation';
import { GeneralModule } from './GeneralModule';
import { ClearableTextInput, type ClearableTextInputHandle } from './ui/ClearableTextInput';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The spy has to be there before the render, because the module dispatches its seeds in its first
 * effects. `seeded` holds just those, while `sent` reads the calls anew each time.
 */
const open = async (params?: GeneralLaunchParams) => {
  const { store } = openSandbox();
  const dispatch = jest.spyOn(store, 'dispatch');
  await renderScreen(<GeneralModule />, params);
  expect(screen.getByTestId('general_starting')).toBeTruthy();
  // Keeps the last part of a type, so `general/app/openLayer` reads `openLayer`. Whatever has no
  // type, such as a thunk, is left out.
  const sent = () =>
    dispatch.mock.calls
      .map(([action]) => action as { type?: string; payload?: unknown })
      .flatMap(({ type, payload }) => (type ? [[type.split('/').at(-1), payload]] : []));
  // Taken before the 200 ms are over, while no screen is mounted that could add its own actions.
  const seeded = sent();
  await settled(200);
  return { store, dispatch, sent, seeded };
};

it('seeds the state in order, and takes only address and tab from later parameters', async () => {
  const editData = { bookingId: 7 };
  const { dispatch, sent, seeded } = await open({
    stack: 'AboutScreen',
    tabSelected: '2',
    editData,
  });
  // The tab comes twice: from the seeding, and from the effect that follows the parameters and
  // runs on mount too. `toEqual` passes over undefined properties, so `options` matches though it
  // has the key `navigateFrom`.
  expect(seeded).toEqual([
    ['setTracking', 'FTL'],
    ['setAddressFromNative', undefined],
    ['setDefaultTab', 2],
    ['setNavigation', { options: {}, stack: 'AboutScreen' }],
    ['openLayer', expect.objectContaining({ childProps: { data: editData } })],
    ['setDefaultTab', 2],
  ]);

  dispatch.mockClear();
  const params = { stack: 'SettingScreen', tabSelected: 1, addLocationData: '{}', product: 'LCL' };
  await act(() => navigationRef.dispatch(CommonActions.navigate('screen', params)));
  // No `setTracking` and no `setNavigation`: the new product and stack are ignored, and the screen
  // stays.
  expect(sent()).toEqual([
    ['setAddressFromNative', '{}'],
    ['setDefaultTab', 1],
  ]);
  expect(navigationRef.getCurrentRoute()?.name).toBe('AboutScreen');
});

// Without a name, or with one that isn't a screen, the first screen opens. The last row also shows
// the initial parameters arriving.
it.each([
  [undefined, { name: 'DriverPreference' }],
  ['Networking', { name: 'DriverPreference' }],
  ['AddEditScreen', { name: 'AddEditScreen', params: { type: 0 } }],
])('opens %s as %j', async (stack, route) => {
  await open({ stack });
  expect(navigationRef.getCurrentRoute()).toMatchObject(route);
});

it('draws popup 0, the toast and the error, and clears what has no popup', async () => {
  const { store } = await open({ stack: 'AboutScreen' });
  const name = () => selectLayer(store.getState()).name;
  await act(() => store.dispatch(openLayer({ name: LAYER_NAME.FILTER_PICKUP_DATE })));
  await settled(500);
  expect(screen.getByTestId('bottom_sheet_outside')).toBeTruthy();
  await act(() => store.dispatch(closeLayer()));
  // 0 is a real popup's name, so it must not be tested for truth; the empty text means none. The
  // name stays while the popup closes, and goes after that.
  expect(name()).toBe(0);
  await settled(500);
  expect(name()).toBe('');

  // This name has no popup here, so the slot is emptied at once instead of staying taken.
  await act(() => store.dispatch(openLayer({ name: LAYER_NAME.TOP_UP })));
  expect(name()).toBe('');

  await act(() => store.dispatch(customerCancelFtlBooking()));
  expect(screen.getByText('Your booking is now canceled.')).toBeTruthy();
  // Long enough for the toast to leave by itself and clear its layer.
  await settled(4200);
  expect(name()).toBe('');

  await act(() => store.dispatch(showError('No such tag')));
  expect(screen.getByText('No such tag')).toBeTruthy();
  await fireEvent.press(screen.getByTestId('dialog_backdrop'));
  expect(screen.queryByText('No such tag')).toBeNull();
});

it('tells of a failure at once where the module was left, and not at its next opening', async () => {
  const { store } = await open({ stack: 'AboutScreen' });
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  await act(() => openRoute('portal_module'));
  await act(() => store.dispatch(showFailure({ status: 422, message: 'No' })));
  expect(toast).toHaveBeenCalledWith('No');
  // Had the error been kept in the state, its popup would appear when the module opens again.
  expect(selectError(store.getState()).visible).toBe(false);
});

it('tells of a cleared search field, but not of a text that was set', async () => {
  openSandbox();
  const field = createRef<ClearableTextInputHandle>();
  const changed = jest.fn();
  await renderScreen(<ClearableTextInput ref={field} onChangeText={changed} />);
  await act(() => field.current?.setValue('van'));
  expect(field.current?.value).toBe('van');
  await fireEvent.press(screen.getByTestId('btn_clear_text'));
  // One call, with the empty text: `setValue('van')` made none.
  expect(changed.mock.calls).toEqual([['']]);
  expect(screen.queryByTestId('btn_clear_text')).toBeNull();
});
