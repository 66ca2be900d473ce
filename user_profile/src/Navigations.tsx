/*
 * Builds the profile module's native stack, in which each screen's code is required on first
 * opening. The route table is typed by ProfileScreens, so a route added there without a loader
 * here fails to compile. Navigations picks the names to register, and Stack turns them into
 * screens with shared options and the common wrapper.
 */
import { PROFILE_STACK } from '@common/navigation/routes';
import { guardScreen } from '@common/ui/ErrorBoundary';
import { wrapScreen } from '@common/ui/ScreenWrapper';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { ProfileScreens } from './core/navigation';

type ScreenName = keyof ProfileScreens;

const { Navigator, Screen } = createNativeStackNavigator<ProfileScreens>();
const OPTIONS = {
  headerShown: false,
  animation: 'slide_from_right',
  gestureEnabled: false,
} as const;

/** Each is loaded when it is first opened. */
const SCREENS: Record<ScreenName, () => ComponentType> = {
  // Object.keys keeps this order, and a stack navigator without an initial route opens on its
  // first screen, so this entry has to stay first.
  ProfileScreen: () => require('./features/profile/ProfileScreen').ProfileScreen,
  EditProfileScreen: () => require('./features/editProfile/EditProfileScreen').EditProfileScreen,
  ProfileOptionsScreen: () =>
    require('./features/profile/ProfileOptionsScreen').ProfileOptionsScreen,
  DeleteAccountScreen: () =>
    require('./features/deleteAccount/DeleteAccountScreen').DeleteAccountScreen,
  DeletePolicyScreen: () =>
    require('./features/deleteAccount/DeletePolicyScreen').DeletePolicyScreen,
  ChangePasswordScreen: () =>
    require('./features/changePassword/ChangePasswordScreen').ChangePasswordScreen,
  WebViewScreen: () => require('./ui/WebviewScreen').WebviewScreen,
};

const Stack = ({ names }: { names: ScreenName[] }) => (
  <Navigator screenLayout={wrapScreen} screenOptions={OPTIONS}>
    {names.map((name) => (
      <Screen
        key={name}
        name={name}
        getComponent={SCREENS[name]}
        // Its sheet dims the status bar, too: it has the wrapper beneath that.
        layout={name === 'EditProfileScreen' ? guardScreen : undefined}
      />
    ))}
  </Navigator>
);

export const Navigations = ({ stack }: { stack?: string | null }) => {
  // Only undefined brings the full stack. Null, or a name other than the password screen's,
  // renders nothing.
  if (stack === undefined) return <Stack names={Object.keys(SCREENS) as ScreenName[]} />;
  return stack === PROFILE_STACK.CHANGE_PASSWORD_SCREEN ? <Stack names={[stack]} /> : null;
};
