import type { RootState } from '@common/state/types';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export type GeneralNavigationState = {
  /** Who opened the module: a chosen saved location goes back there. */
  options: { navigateFrom?: string | null };
  /** The screen that it was opened on. */
  stack?: string | null;
};

const initialState: GeneralNavigationState = { options: { navigateFrom: null } };

export const navigationSlice = createSlice({
  name: 'GENERAL/navigation',
  initialState,
  reducers: {
    setNavigation: (_state, { payload }: PayloadAction<GeneralNavigationState>) => ({
      options: payload.options,
      stack: payload.stack,
    }),
  },
});

export const selectNavigation = ({ general }: RootState) => general.navigation;

export const { setNavigation } = navigationSlice.actions;
