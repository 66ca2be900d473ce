/*
 * Keeps the customer's record at the root of the state. User information replaces the record
 * whole, and either sign-out leaves the guest record. The joined company is looked up in a list by
 * id, and `setJoinedCompanyInner` needs the user stored before it, because it takes the company
 * from the state.
 */
import { logoutAction, setUserInfo } from '@common/state/actions';
import { checkBpUser } from '@common/state/business';
import type { Company, JoinedCompany, UserInfo } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/**
 * Mind the capital: `logOut` is the action shared by all modules, `logout` the one of this slice.
 */
export { logoutAction as logOut, setUserInfo as setUser };

const signedOut: UserInfo = {
  access_token: null,
  id: '',
  name: '',
  first_name: '',
  last_name: '',
  business_name: '',
  email: '',
  phone: '',
  referral_code: '',
  customer_type: 'individual',
  allow_post_payment: false,
  photo_url: '',
  joinedCompany: null,
};

/**
 * Only this record has `isGuest`; the initial one goes without it until a guest is reported or a
 * sign-out happens.
 */
const guest: UserInfo = { ...signedOut, isGuest: true };

/**
 * No match gives null, never undefined.
 */
const findCompany = (companies: JoinedCompany[], company?: Company | null) =>
  companies.find(({ id }) => isSameId(id, company?.id)) ?? null;

/** The signed-in customer, as the host told it. */
const userSlice = createSlice({
  name: 'user',
  initialState: signedOut,
  reducers: {
    /** Forgets this record alone; `logOut` also clears what the feature modules keep. */
    logout: () => guest,
    // A record with an id stays untouched, so a late report can't sign a customer out.
    reportGuest: (state) => (state.id ? state : guest),
    setJoinedCompany: (
      state,
      {
        payload,
      }: PayloadAction<{ isBp: boolean; joinedCompany: JoinedCompany[]; company?: Company }>,
    ) => {
      const { isBp, joinedCompany, company } = payload;
      state.joinedCompany = isBp ? findCompany(joinedCompany, company) : null;
    },
    setJoinedCompanyInner: (state, { payload }: PayloadAction<JoinedCompany[]>) => {
      state.joinedCompany = checkBpUser(state) ? findCompany(payload, state.company) : null;
    },
  },
  extraReducers: (builder) =>
    builder.addCase(setUserInfo, (_, { payload }) => payload).addCase(logoutAction, () => guest),
});

export const { logout, reportGuest, setJoinedCompany, setJoinedCompanyInner } = userSlice.actions;
export const userReducer = userSlice.reducer;
