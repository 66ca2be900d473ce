/*
 * The portal's asynchronous loads: each takes what it needs from the root state, calls `api` and
 * gives the slices a payload or a rejection. Company and country are worked out here, so
 * components dispatch without arguments.
 */
import { Axios } from '@common/api/httpClient';
import { openLoginScreen } from '@common/host/login';
import { selectCompanyId } from '@common/state/business';
import { createAppOperation, createAppThunk } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { createAsyncThunk } from '@reduxjs/toolkit';
import type { RecentBookingRecord } from '../core/types';
import type { NotificationSettings, WalletReply } from './answers';
import * as api from './api';

/**
 * Without a company the result is `undefined` rather than an empty list, which leaves the filter
 * unset.
 */
const companiesOf = (state: RootState) => {
  const companyId = selectCompanyId(state);
  return companyId ? [companyId] : undefined;
};

/**
 * The chosen country wins over the client's header, which is looked up in two spellings because
 * object keys are case-sensitive. With none of them the result is an empty string.
 */
const countryOf = ({ setting }: RootState) => {
  const headers = Axios.getHeader();
  return String(
    setting.currentCountryCode || headers['Country-Code'] || headers['country-code'] || '',
  );
};

export const fetchBookingCards = createAsyncThunk<
  RecentBookingRecord[],
  void,
  { state: RootState; rejectValue: ApiError | { error: 'error' } }
>('PORTAL/BOOKINGS/FETCH_BOOKING_CARDS', async (_, { getState, rejectWithValue }) => {
  // Without a signed-in user no request is sent; the rejection makes the slice empty its list.
  if (!getState().user.id) return rejectWithValue({ error: 'error' });
  try {
    const reply = await api.getBookingCardsApi(companiesOf(getState()));
    return reply?.data ?? [];
  } catch (failure) {
    return rejectWithValue(failure as ApiError);
  }
});

export const getNumberOfOngoingBookings = createAppThunk<number, void>(
  'PORTAL/BOOKINGS/GET_NUMBER_OF_ONGOING_BOOKINGS',
  async (_, { dispatch, getState, rejectWithValue }) => {
    // Remembered before the wait, so that a 401 which arrives after the user has changed does not
    // open the login screen for somebody else.
    const customerId = getState().user.id;
    try {
      const reply = await api.getNumberOfOngoingBookingsApi(companiesOf(getState()));
      return reply?.pagination?.total_count ?? 0;
    } catch (error) {
      const failure = error as ApiError;
      console.log('error', failure);
      if (failure.status === 401 && getState().user.id === customerId) dispatch(openLoginScreen());
      return rejectWithValue(failure);
    }
  },
);

export const getWallet = createAppThunk<WalletReply | null | undefined, void>(
  'PORTAL/USER/GET_WALLET',
  (_, { getState, rejectWithValue }) => {
    const country = countryOf(getState());
    // Without a country nothing is asked and the payload is `null`, which the user slice stores as
    // no wallet.
    return country ? api.getWalletApi(country).catch(rejectWithValue) : null;
  },
);

export const getSettingNotifications = createAppOperation<NotificationSettings | undefined>(
  'PORTAL/USER/GET_SETTING_NOTIFICATIONS',
  (_, { getState }) =>
    api.getSettingNotificationsApi(getState().user.country_code || countryOf(getState())),
);
