/*
 * Keeps the portal user's wallet and notification settings. As each load starts, its request id is
 * noted, and only the answer with that id is stored. A report of changed credit marks the wallet
 * stale but keeps showing it until a newer load succeeds.
 */
import { creditReported, logoutAction, setUserInfo } from '@common/state/actions';
import { createSlice } from '@reduxjs/toolkit';
import type { NotificationSettings } from './answers';
import { forAccount } from './forAccount';
import { getSettingNotifications, getWallet } from './operations';

type PortalUserState = {
  /** Of the current country. */
  ewallet: { amount: number; currency: string } | null;
  /** The credit has changed since this one was loaded. */
  isWalletStale?: boolean;
  setting_notifications?: NotificationSettings | null;
  /** The newest requests: only their answers count. */
  walletRequest?: string;
  notificationsRequest?: string;
  account?: string;
};

const initialState: PortalUserState = { ewallet: null, setting_notifications: null };

export const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(logoutAction, () => initialState)
      .addCase(setUserInfo, forAccount(initialState))
      .addCase(creditReported, (state) => {
        state.isWalletStale = true;
        // Drops the answer of a load already under way, since it may tell the credit from before
        // the change. No request has the id `undefined`, so the wallet stays stale until another
        // `getWallet` is fulfilled.
        state.walletRequest = undefined;
      })
      .addCase(getWallet.pending, (state, { meta }) => {
        state.walletRequest = meta.requestId;
      })
      .addCase(getWallet.fulfilled, (state, { payload, meta }) => {
        // Leaves before the stale mark is cleared, so an outdated answer changes neither the
        // amount nor the mark.
        if (state.walletRequest !== meta.requestId) return;
        state.isWalletStale = false;
        const credit = payload?.credit_wallet;
        // A reply without `credit_wallet` becomes an amount of 0 with an empty currency, while an
        // empty reply becomes `null`.
        state.ewallet = payload
          ? { amount: credit?.amount ?? 0, currency: credit?.currency ?? '' }
          : null;
      })
      .addCase(getSettingNotifications.pending, (state, { meta }) => {
        state.notificationsRequest = meta.requestId;
      })
      .addCase(getSettingNotifications.fulfilled, (state, { payload, meta }) => {
        if (state.notificationsRequest === meta.requestId) state.setting_notifications = payload;
      }),
});

export const logOut = logoutAction;
