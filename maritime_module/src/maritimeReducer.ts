import { logoutAction, setUserInfo, switchAccountAction } from '@common/state/actions';
import type { Id } from '@common/state/types';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { combineReducers, createSlice } from '@reduxjs/toolkit';
import { persistReducer } from 'redux-persist';
import { appSlice } from './state/app/appSlice';
import { locationsSlice } from './state/location/locationSlice';
import { serverConfigSlice } from './state/serverConfig/serverConfigSlice';
import { reducerPlaceholders } from './state/slicePlaceholders';
import { userSlice } from './state/user/userSlice';

const persistence = { key: 'app', storage: AsyncStorage, whitelist: ['country_code'] };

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
  ...reducerPlaceholders,
  app: persistReducer(persistence, appSlice.reducer),
  serverConfig: serverConfigSlice.reducer,
  createBooking: createBookingSlice.reducer,
  user: userSlice.reducer,
  location: locationsSlice.reducer,
});

declare module '@common/state/types' {
  interface RootState {
    maritime: ReturnType<typeof maritimeReducer>;
  }
}
