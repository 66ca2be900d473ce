import type { RootState } from '@common/state/types';
import type { RequestKind } from '../types';

type Running = { getState: () => RootState; requestId: string };

/** False once the request has been overtaken, or its form emptied: it then tells nobody anything. */
export const isAwaited = (kind: RequestKind, { getState, requestId }: Running) =>
  getState().maritime.createBooking.requests[kind] === requestId;
