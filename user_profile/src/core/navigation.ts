/*
 * Types the profile stack: each route with its parameters, and a navigation hook bound to them, so
 * a wrong name or parameter fails to compile.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import type { UserDeleteData } from '../state/types';

export type ProfileScreens = {
  ProfileScreen: undefined;
  EditProfileScreen: undefined;
  ProfileOptionsScreen: undefined;
  DeleteAccountScreen: undefined;
  DeletePolicyScreen: { userDeleteData: UserDeleteData };
  ChangePasswordScreen: undefined;
  WebViewScreen: { url?: string; title?: string } | undefined;
};

export const useProfileNavigation = () => useAppNavigation<ProfileScreens>();
