import { logoutAction, setUserInfo, switchAccountAction } from '@common/state/actions';
import type { Id, UserInfo } from '@common/state/types';
import { combineReducers, createSlice } from '@reduxjs/toolkit';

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

const userSlice = createSlice({
  name: 'user',
  initialState: signedOut,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(setUserInfo, (_, { payload }) => payload)
      .addCase(logoutAction, () => signedOut),
});

type BookingFormState = {
  payMethod?: string;
  draftBooking: { account?: { customerId?: Id } } | null;
};
const emptyForm: BookingFormState = { draftBooking: null };

const createBookingSlice = createSlice({
  name: 'createBooking',
  initialState: emptyForm,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(switchAccountAction, (state, { payload }) => {
        const isPersonal = String(payload.company_id) === '0';
        if (isPersonal && state.payMethod === 'Invoice') state.payMethod = undefined;
      })
      .addCase(setUserInfo, (state) => {
        if (state.draftBooking?.account?.customerId) state.draftBooking = null;
      })
      .addCase(logoutAction, () => emptyForm),
});

export const maritimeReducer = combineReducers({
  createBooking: createBookingSlice.reducer,
  user: userSlice.reducer,
});

declare module '@common/state/types' {
  interface RootState {
    maritime: ReturnType<typeof maritimeReducer>;
  }
}
