/*
 * Holds the signed-in customer: `setUserInfo` replaces the whole record and `logoutAction` brings
 * back the empty one, while `setCompany` changes one field of the current record.
 */
import { logoutAction, setUserInfo } from '@common/state/actions';
import type { Company, UserInfo } from '@common/state/types';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export { logoutAction as logOut } from '@common/state/actions';

const signedOut: UserInfo = {
  access_token: null,
  business_name: '',
  customer_type: 'individual',
  email: '',
  first_name: '',
  id: '',
  last_name: '',
  name: '',
  phone: '',
  referral_code: '',
  allow_post_payment: false,
  photo_url: 'mising.png',
};

/** The module's own copy of the customer, for its operations. Screens read the app's. */
export const userSlice = createSlice({
  name: 'user',
  initialState: signedOut,
  reducers: {
    setCompany: (user, { payload }: PayloadAction<Company>) => {
      user.company = payload;
    },
  },
  // Returning a value replaces the state instead of merging into it, so no field of the previous
  // customer, such as `company`, is left behind.
  extraReducers: (builder) =>
    builder
      .addCase(setUserInfo, (_, { payload }) => payload)
      .addCase(logoutAction, () => signedOut),
});

export const { setCompany } = userSlice.actions;
