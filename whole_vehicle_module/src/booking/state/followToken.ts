import type { AppThunk, Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { setFollowToken } from './actions';
import { getFollowTokenApi } from './api';

const requests = createShared<string>();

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

    const token = await requests.join(
      async () => (await getFollowTokenApi(bookingId))?.follow_token ?? '',
      id,
    );
    if (isOpen()) dispatch(setFollowToken(token));
    return token;
  };
