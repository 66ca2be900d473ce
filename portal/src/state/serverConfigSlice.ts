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
});

export const { openChat, closeChat } = serverConfigSlice.actions;
