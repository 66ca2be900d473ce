import type { AppThunk, Id } from '@common/state/types';
import { setFollowToken } from './actions';
import { getFollowTokenApi } from './api';
import { perStore } from './perStore';

const requestsOf = perStore(() => new Map<string, Promise<string>>());

/**
 * The token to read the open booking with; empty for its sender. A recipient's is asked for once,
 * however many loads need it. Unless told, the held record says whether the booking is inbound.
 */
export const ensureFollowToken =
  (bookingId: Id, isInbound?: boolean | null): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    const id = String(bookingId);
    const isOpen = () => getState().vehicle.booking.openId === id;
    const { followToken, detail } = getState().vehicle.booking;
    if (isOpen() && followToken) return followToken;
    if (!(isInbound ?? (isOpen() && detail?.isInbound))) return '';

    const requests = requestsOf(getState);
    const request =
      requests.get(id) ??
      getFollowTokenApi(bookingId)
        .then((reply) => reply?.follow_token ?? '')
        .finally(() => requests.delete(id));
    requests.set(id, request);
    const token = await request;
    if (isOpen()) dispatch(setFollowToken(token));
    return token;
  };
