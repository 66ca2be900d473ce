/*
 * Draws the notification reminder bar as it looks when notifications are blocked. Texts and the
 * permission check are provided while the module loads, before the first render can need them.
 */
import { settingReducer } from '@app/state/settingSlice';
import { registerTexts } from '@common/i18n/translate';
import { providePermissions } from '@common/platform/permissions';
import { NotificationReminderBar } from '@common/ui/NotificationReminderBar';
import { configureStore } from '@reduxjs/toolkit';
import { lang } from '@vehicle/lang';
import { Provider } from 'react-redux';
import { Specimen } from './Specimen';

registerTexts('whole_vehicle_module', lang);
// Answers 'blocked' whichever permission is asked about, without consulting the browser or device.
providePermissions({ check: async () => 'blocked' });
const store = configureStore({ reducer: { setting: settingReducer } });

export default function RemindersPage() {
  return (
    <Provider store={store}>
      <Specimen name="Notifications are blocked">
        <NotificationReminderBar isOnNotificationCenter />
      </Specimen>
    </Provider>
  );
}
