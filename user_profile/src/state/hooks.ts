/*
 * Gives components their values from the store, so that they need not know where in the state
 * these lie. The selectors return what is stored, or a boolean, and build no new objects, so an
 * unrelated change in the store does not look like a new value.
 */
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';

const selectProfile = (state: RootState) => state.userProfile.user;
const selectLoading = (state: RootState) => selectProfile(state).loading;
const selectReasons = (state: RootState) => selectProfile(state).deleteReasons;
const selectOptions = (state: RootState) => selectProfile(state).navigationOptions;
const selectSignedInUser = (state: RootState) => state.user;
const selectPolicyUrl = ({ setting }: RootState) => setting.serverConfig.privacy_policy_link;
/**
 * A setting that is absent counts as not allowed.
 */
const selectCanDelete = ({ setting }: RootState) =>
  Boolean(setting.serverConfig.allow_user_delete_account);

/** The profile record; `useSignedInUser` gives the host's. */
export const useUser = () => useAppSelector(selectProfile);
export const useSignedInUser = () => useAppSelector(selectSignedInUser);
export const useLoading = () => useAppSelector(selectLoading);
export const useDeleteReasonList = () => useAppSelector(selectReasons);
export const useNavigationOptions = () => useAppSelector(selectOptions);
export const usePolicyUrl = () => useAppSelector(selectPolicyUrl);
export const useCanDeleteAccount = () => useAppSelector(selectCanDelete);
