import { getFreshChatBadgeNumber, logoutAction } from '@common/state/actions';
import type { RootState } from '@common/state/types';
import { createSlice } from '@reduxjs/toolkit';

const initialState = { badgeNumber: 0 };

/** How many messages of the support chat are unread, as the host last said. */
export const freshChatSlice = createSlice({
  name: 'GENERAL/FRESHCHAT',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(getFreshChatBadgeNumber, (state, { payload }) => {
        state.badgeNumber = Number(payload?.number) || 0;
      })
      .addCase(logoutAction, () => initialState),
});

export const selectBadgeNumber = ({ general }: RootState) => general.freshChat.badgeNumber;
