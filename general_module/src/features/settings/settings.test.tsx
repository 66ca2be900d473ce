/*
 * Runs the settings screen against a sandbox server and host, checking what reaches each of them
 * as well as what is shown. One test covers a guest, the other a customer whose first change is
 * refused.
 */
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { SettingScreen } from './SettingScreen';

test('a guest has no options, and changes the language without the server', async () => {
  const { sandbox, host } = openSandbox({ customer: null });
  await renderScreen(<SettingScreen />);
  await settled();
  await fireEvent.press(screen.getByText('ภาษาไทย'));
  await settled();
  expect(screen.getByRole('radio', { name: 'ภาษาไทย' })).toBeChecked();
  expect(host.state.language).toBe('th');
  // The host has the new language by now, so an empty list shows that the guest's change skipped
  // the server.
  expect(sandbox.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  expect(screen.queryByText('Options')).toBeNull();
});

test('an option that the server refuses stays as it was, and the eye changes nothing', async () => {
  const { sandbox, host, store } = openSandbox();
  // Refuses one request only, so the same press fails first and succeeds the second time.
  sandbox.trouble.replies = [{ path: 'settings/customers', status: 422, times: 1 }];
  await renderScreen(<SettingScreen />);
  await settled();
  // Reads the store anew at each call; before keeps the value from the start.
  const ticked = () => store.getState().general.setting.sendSMSToRecipients;
  const before = ticked();
  const press = async (testID: string) => {
    await fireEvent.press(screen.getByTestId(testID));
    await settled();
  };
  await press('cb_sendSMSToRecipients');
  // After the refusal neither the slice nor the host has changed.
  expect([ticked(), host.callsOf('saveOptionSetting')]).toEqual([before, []]);
  await press('cb_sendSMSToRecipients');
  expect([ticked(), host.callsOf('saveOptionSetting')]).toEqual([
    !before,
    [['sendSMSToRecipients', !before]],
  ]);
  await press('ic_eye');
  expect(JSON.stringify(host.calls.at(-1))).toMatch(/openEyePopup.*ar_sc_pn_td/);
  const change = { settings: { 'customer.send_sms_to_recipients': !before } };
  // Both presses send the same body, because the refused one left the value as it was: starting
  // from false, each asks for true. Requests without a body drop out, so the eye is shown to have
  // sent none.
  expect(sandbox.requests.flatMap(({ body }) => body ?? [])).toEqual([change, change]);
});
