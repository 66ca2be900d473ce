import type { RootState } from '@common/state/types';

type Running = { getState: () => RootState; requestId: string };

/** False once the request has been overtaken, or its form emptied: it then tells nobody anything. */
export const isAwaited = (type: string, { getState, requestId }: Running) =>
  getState().maritime.createBooking.requests[type] === requestId;
