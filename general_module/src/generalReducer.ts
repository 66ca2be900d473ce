import type { Id } from '@common/state/types';
import { combineReducers, createAction, createSlice } from '@reduxjs/toolkit';

export const forceOpenReimbursementAction = createAction<
  { bookingID?: Id | null } | null | undefined
>('NATIVE/GO_TO_REIMBURSEMENT_FROM_MY_BOOKINGS');

const initialState: { forceOpenReimbursement: { bookingID: Id | null } } = {
  forceOpenReimbursement: { bookingID: null },
};

const appSlice = createSlice({
  name: 'general/app',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder.addCase(forceOpenReimbursementAction, (state, { payload }) => {
      state.forceOpenReimbursement.bookingID = payload?.bookingID ?? null;
    }),
});

export const generalReducer = combineReducers({ app: appSlice.reducer });

declare module '@common/state/types' {
  interface RootState {
    general: ReturnType<typeof generalReducer>;
  }
}
