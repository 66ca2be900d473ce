/*
 * Wraps the inherited `send` so that callers get the response body on success and an `ApiError` on
 * failure. `request` hands whatever was thrown to `handlingError`, which also reacts to an expired
 * token: it resets the shared authorization header and then calls `onTokenExpired`.
 */
import type { ApiError } from '@common/state/types';
import type { AxiosError } from 'axios';
import { HeaderKeeper, type RequestOptions } from './httpClient';
import { messageOf } from './replies';

/** The earlier client: no area header, no sign-in, no network check. New calls go through `Axios`. */
export class OldAxios extends HeaderKeeper {
  private readonly onTokenExpired: () => void;

  constructor({ onTokenExpired }: { onTokenExpired: () => void }) {
    super(120_000);
    this.onTokenExpired = onTokenExpired;
  }

  async request<Body = unknown>({ method = 'GET', ...options }: RequestOptions) {
    try {
      return (await this.send<Body>({ ...options, method })).data;
    } catch (failure) {
      throw this.handlingError(failure);
    }
  }

  handlingError(failure?: unknown): ApiError {
    const { response } = (failure ?? {}) as Partial<AxiosError<string | { error?: string }>>;
    // A failure without a response, such as a broken connection, gets a fixed message and no
    // status.
    if (!response) return { message: 'Unknown API Error' };
    const body = response.data;
    const message = messageOf(typeof body === 'string' ? body : body?.error);
    // Both the status and the exact text must match: a 401 with another message is returned as an
    // ordinary error and leaves the token alone.
    const isExpired = response.status === 401 && message === '401 Unauthorized';
    if (isExpired && this.isAboutPresentToken(failure as AxiosError)) {
      this.setAuthorizationHeader();
      this.onTokenExpired();
    }
    return { message, status: response.status };
  }
}
