import { logoutAction } from '@common/state/actions';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { DriverChatPayload } from '../core/types';

/** The chat for which the contact layer offers the driver and the fleet. */
const initialState: { fleetAndDriver: DriverChatPayload | null } = { fleetAndDriver: null };

export const serverConfigSlice = createSlice({
  name: 'serverConfig',
  initialState,
  reducers: {
    openChat: (_, { payload }: PayloadAction<DriverChatPayload>) => ({ fleetAndDriver: payload }),
    closeChat: () => initialState,
  },
  // The next customer must not find it open.
  extraReducers: (builder) => builder.addCase(logoutAction, () => initialState),
});

export const { openChat, closeChat } = serverConfigSlice.actions;
