import { isIOS } from '@common/platform/os';
import { logoutAction, setUserInfo } from '@common/state/actions';
import type { UserInfo } from '@common/state/types';
import {
  createSlice,
  isFulfilled,
  isPending,
  isRejected,
  type PayloadAction,
} from '@reduxjs/toolkit';
import {
  changePassword,
  checkCouldDeleteProfile,
  deleteAccount,
  editProfile,
  getDeleteReasonList,
  signOut,
} from './operations';
import type { NavigationOptions, UserProfileRecord } from './types';

const initialState: UserProfileRecord = {
  id: 0,
  name: '',
  first_name: '',
  last_name: '',
  business_name: '',
  email: '',
  phone: '',
  referral_code: '',
  country_code: 'id',
  loading: false,
};

const EDITED = [
  'id',
  'name',
  'phone',
  'referral_code',
  'country_code',
  'first_name',
  'last_name',
  'email',
  'business_name',
  'avatar_square',
];

const covering = [
  editProfile,
  changePassword,
  checkCouldDeleteProfile,
  getDeleteReasonList,
  deleteAccount,
] as const;

/** The working copy's own fields. iOS has one picture. */
const copyOf = (user: UserInfo) => ({
  ...user,
  avatar_square: isIOS ? user.photo_url : user.avatar_square,
});

/** Other slices are named "user" too: the names of these reducers must differ from theirs. */
export const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    setUser: (_, { payload }: PayloadAction<UserInfo>) => ({
      ...copyOf(payload),
      loading: false,
    }),
    setNavigationOptions: (state, { payload }: PayloadAction<NavigationOptions>) => {
      state.navigationOptions = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(setUserInfo, (state, { payload }) => {
        // The host has opened the profile before it said whose it is.
        if (!state.id) Object.assign(state, copyOf(payload));
      })
      // Whoever signs in over the open profile must not see or save the former customer's details.
      .addCase(logoutAction, ({ loading, deleteReasons }) => ({
        ...initialState,
        loading,
        deleteReasons,
      }))
      .addCase(editProfile.fulfilled, (state, { payload }) => {
        const edited = Object.entries(payload?.object ?? {}).filter(([name]) =>
          EDITED.includes(name),
        );
        Object.assign(state, Object.fromEntries(edited));
      })
      .addCase(getDeleteReasonList.fulfilled, (state, { payload }) => {
        if (Array.isArray(payload?.data)) state.deleteReasons = payload.data.filter((one) => !!one);
      })
      .addMatcher(isPending(signOut, ...covering), (state) => {
        state.loading = true;
      })
      // After a sign-out the overlay stays until the module is left.
      .addMatcher(isFulfilled(...covering), (state) => {
        state.loading = false;
      })
      .addMatcher(isRejected(signOut, ...covering), (state) => {
        state.loading = false;
      }),
});

export const { setUser, setNavigationOptions } = userSlice.actions;
