import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { updateOptionSetting } from './operations';
import { SettingScreen } from './SettingScreen';

test('a guest has no options, and changes the language without the server', async () => {
  const { sandbox, host } = openSandbox({ customer: null });
  await renderScreen(<SettingScreen />);
  await settled();
  await fireEvent.press(screen.getByText('ภาษาไทย'));
  await settled();
  expect(screen.getByRole('radio', { name: 'ภาษาไทย' })).toBeChecked();
  expect(host.state.language).toBe('th');
  expect(sandbox.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  expect(screen.queryByText('Options')).toBeNull();
});

test('a double tap changes an option once, and the eye changes nothing', async () => {
  const { sandbox, host, store } = openSandbox();
  const change = updateOptionSetting({ settingKey: 'sendSMSToRecipients', value: true });
  await Promise.all([store.dispatch(change), store.dispatch(change)]);
  await renderScreen(<SettingScreen />);
  await settled();
  await fireEvent.press(screen.getByTestId('ic_eye'));
  await settled();
  expect(JSON.stringify(host.calls.at(-1))).toMatch(/openEyePopup.*ar_sc_pn_td/);
  expect(sandbox.requests.flatMap(({ body }) => body ?? [])).toEqual([
    { settings: { 'customer.send_sms_to_recipients': true } },
  ]);
});
