import { unreadableAnswer } from '@common/api/replies';
import { isFulfilled, type Middleware } from '@reduxjs/toolkit';

/**
 * An answer on which a reducer throws is stored by none of them, and its spinner would turn for
 * good. For the state it is a failed request; the error goes on to whoever asked.
 */
export const unstoredAnswers: Middleware = () => (next) => (action) => {
  try {
    return next(action);
  } catch (error) {
    if (isFulfilled(action)) {
      next({
        type: action.type.replace(/fulfilled$/, 'rejected'),
        meta: { ...action.meta, requestStatus: 'rejected', rejectedWithValue: true },
        payload: unreadableAnswer(),
        error: { message: 'Rejected' },
      });
    }
    throw error;
  }
};
