/*
 * Opens a page of the phone's settings, by address on iOS and by intent on Android. A failure is
 * logged and doesn't reach the caller.
 */
import { Linking } from 'react-native';
import { isIOS } from './os';

const PAGES = {
  main: { ios: 'App-Prefs:', android: 'android.settings.SETTINGS' },
  time: {
    ios: 'App-Prefs:root=General&path=DATE_AND_TIME',
    android: 'android.settings.DATE_SETTINGS',
  },
  location: {
    ios: 'App-Prefs:root=LOCATION_SERVICES',
    android: 'android.settings.LOCATION_SOURCE_SETTINGS',
  },
};

/** Opens a page of the phone's own settings. */
export const openSystemSettings = async (page: keyof typeof PAGES) => {
  try {
    // Without this `await` a rejected promise would slip past the `catch`.
    await (isIOS ? Linking.openURL(PAGES[page].ios) : Linking.sendIntent(PAGES[page].android));
  } catch (error) {
    console.warn(`The ${page} settings did not open`, error);
  }
};
