/*
 * Keeps the notification categories and the state of their load. Each load writes its request id
 * when it starts, and an answer counts only if that id is still the stored one. The screen starts
 * the loads and reads the result through the selector; logging out puts everything back to the
 * start.
 */
import { recordsIn } from '@common/api/replies';
import { logoutAction } from '@common/state/actions';
import { createAppOperation } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { createSlice } from '@reduxjs/toolkit';
import { getNotificationCategoriesApi, type NotificationCategory } from './api';

/**
 * The country is read from the state when the load runs, so a retry uses the current one.
 */
export const fetchNotificationCategory = createAppOperation<NotificationCategory[]>(
  'GENERAL/notificationCenter/fetchNotificationCategory',
  (_, { getState }) => getNotificationCategoriesApi(getState().user.country_code).then(recordsIn),
);

export type NotificationCenterState = {
  /** Null until a load has succeeded. */
  notificationCategories: NotificationCategory[] | null;
  isLoading: boolean;
  error: ApiError | string | null;
  /** The load whose answer counts. */
  requestId?: string;
};

const initialState: NotificationCenterState = {
  notificationCategories: null,
  isLoading: false,
  error: null,
};

export const notificationSlice = createSlice({
  name: 'GENERAL/notificationCenter',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchNotificationCategory.pending, (state, { meta }) => {
        // The categories of the last load are left in place, so the tabs stay while a new load
        // runs.
        Object.assign(state, { isLoading: true, error: null, requestId: meta.requestId });
      })
      .addCase(fetchNotificationCategory.fulfilled, (state, { payload, meta }) => {
        // If a retry starts while an earlier load is still running, the earlier answer is dropped
        // here. After a logout no id is stored, so a late answer can't bring the old categories
        // back.
        if (state.requestId !== meta.requestId) return;
        state.isLoading = false;
        state.notificationCategories = payload;
      })
      .addCase(fetchNotificationCategory.rejected, (state, { payload, meta }) => {
        if (state.requestId !== meta.requestId) return;
        state.isLoading = false;
        // A rejection without a payload gets this text, so that `error` is set and the screen can
        // offer a retry.
        state.error = payload ?? 'Failed to fetch notification categories';
      })
      .addCase(logoutAction, () => initialState),
});

export const selectNotificationCenter = ({ general }: RootState): NotificationCenterState =>
  general.notificationCenter;
