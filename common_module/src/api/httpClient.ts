import { NativeFunction } from '@common/host/NativeFunction';
import { isOnline, watchNetwork } from '@common/platform/network';
import type { ApiError, AppHeader, AppStore, Id } from '@common/state/types';
import { askTime } from '@common/utils/now';
import { throttle } from '@common/utils/throttle';
import axios, {
  type AxiosAdapter,
  type AxiosError,
  AxiosHeaders,
  type AxiosRequestConfig,
} from 'axios';
import { isOwnAddress } from './addresses';
import { isWebPage, messageOf, NO_NETWORK, unreadableAnswer } from './replies';

type ErrorBody = {
  message?: unknown;
  error?: unknown;
  code?: Id;
  statusCode?: number;
  data?: unknown;
};
type Failure = Partial<AxiosError<ErrorBody | string>>;

export type RequestOptions = Omit<AxiosRequestConfig, 'adapter' | 'baseURL'> & {
  /** Leaves out all the shared headers, for a request that somebody else has prepared and signed. */
  ownHeadersOnly?: boolean;
};

const INSTANCE_TIMEOUT = 20_000;
const REQUEST_TIMEOUT = 100_000;

/** What names the customer or the device. */
const PRIVATE_HEADERS = ['authorization', 'fcm-token'];

const NOT_MY_BOOKING = 4030;
const BOOKING_REFUSED = 4031;
const hasCode = (body: unknown, code: number) =>
  String((body as ErrorBody | undefined)?.code) === String(code);

/** One for the whole run: several answers in a row open the sign-in screen once. */
const askForSignIn = throttle(() => NativeFunction.showLoginScreen(), 2000, { trailing: false });

/** The headers that requests share. The two tokens go to the service's own roots only. */
export class HeaderKeeper {
  protected readonly transport;
  private readonly shared: AppHeader = { 'Content-type': 'application/json' };

  constructor(timeout: number) {
    this.transport = axios.create({ timeout });
  }

  /** Takes the whole value, "Bearer " included. */
  setAuthorizationHeader(value?: string | null) {
    const headers = this.getHeader();
    if (value) headers.Authorization = value;
    else delete headers.Authorization;
  }

  /** Adds to what is there; a key with an absent value is no longer sent. */
  setHeader(headers: AppHeader = {}) {
    Object.assign(this.getHeader(), headers);
  }

  /** The live record, not a copy. */
  getHeader() {
    return this.shared;
  }

  /**
   * Puts another transport under the client, for the sandbox and for tests. Any function of
   * `fetch`'s form becomes one by `getAdapter('fetch', { env: { fetch } })` of axios.
   */
  setAdapter(adapter: AxiosAdapter) {
    this.transport.defaults.adapter = adapter;
  }

  protected async send<Body>({ ownHeadersOnly, headers, ...options }: RequestOptions) {
    const isOwn = isOwnAddress(options.url);
    const all = new AxiosHeaders();
    for (const [name, value] of Object.entries(ownHeadersOnly ? {} : this.shared)) {
      if (isOwn || !PRIVATE_HEADERS.includes(name.toLowerCase())) all.set(name, value as string);
    }
    all.set(headers as AxiosHeaders, true);

    const hearTime = askTime(options.method);
    const answer = await this.transport.request<Body>({ ...options, headers: all });
    // A proxy or a network's sign-in page has answered in the service's place.
    if (isWebPage(answer.data)) throw unreadableAnswer();
    if (isOwn) hearTime(answer.headers);
    return answer;
  }

  /** Whether the service has refused the token that is in use now, and not an earlier one. */
  protected isAboutPresentToken({ config }: Pick<Failure, 'config'>) {
    const sent = config?.headers.get('Authorization') || undefined;
    return isOwnAddress(config?.url) && sent === (this.shared.Authorization || undefined);
  }
}

class HttpClient extends HeaderKeeper {
  private store?: AppStore;
  private readonly onTokenExpired: () => void;

  constructor({ onTokenExpired }: { onTokenExpired: () => void }) {
    super(INSTANCE_TIMEOUT);
    this.onTokenExpired = onTokenExpired;

    this.transport.interceptors.request.use((config) => {
      const areaId = this.store?.getState().setting.currentAreaId;
      if (areaId && config.url?.includes('v1/catalog')) config.headers.set('area-id', areaId);
      return config;
    });
  }

  protected override async send<Body>(options: RequestOptions) {
    try {
      return await super.send<Body>(options);
    } catch (failure) {
      const { response } = failure as Failure;
      const isForeignBooking =
        options.url?.includes('booking-entry/bookings') && hasCode(response?.data, NOT_MY_BOOKING);
      const isRefused = response?.status === 401 && !isForeignBooking;
      if (isRefused && this.isAboutPresentToken(failure as Failure)) askForSignIn();
      throw failure;
    }
  }

  setStore(store: AppStore) {
    this.store = store;
    watchNetwork();
  }

  /** Gives the answer's body, or fails with an `ApiError`. Lists in `params` get their brackets. */
  async request<Body = unknown>({ method = 'GET', timeout, ...options }: RequestOptions) {
    try {
      const answer = await this.send<Body>({
        ...options,
        method,
        timeout: timeout ?? REQUEST_TIMEOUT,
      });
      return answer.data;
    } catch (failure) {
      // When even the device can't say, the failure speaks for itself.
      if (await isOnline().catch(() => true)) throw this.handlingError(failure);
      throw { status: NO_NETWORK, message: 'network error' } satisfies ApiError;
    }
  }

  /**
   * Delivers a request that somebody else has prepared and signed. Nothing is added to it, and the
   * answer's body and any failure come back as they are.
   */
  async forward(options: Omit<RequestOptions, 'ownHeadersOnly'>) {
    const answer = await axios.request<unknown>({
      ...options,
      adapter: this.transport.defaults.adapter,
      // The library would trim a text, and so break its signature.
      ...(typeof options.data === 'string' && { transformRequest: [] }),
    });
    return answer.data;
  }

  /** The full answer with its "etag", for requests that must not overwrite somebody's change. */
  async makeApiRequest<Body = unknown>(
    method: string,
    url: string,
    data?: unknown,
    options: RequestOptions = {},
  ) {
    try {
      const answer = await this.send<Body>({ ...options, method, url, data });
      const { status, statusText, headers } = answer;
      return { data: answer.data, status, statusText, headers, etag: headers.etag as string };
    } catch (failure) {
      throw describeFailure(failure as Failure);
    }
  }

  handlingError(failure?: unknown): ApiError {
    try {
      const { response, message: own } = (failure ?? {}) as Failure;
      if (!response) return { message: messageOf(own) };

      const { status } = response;
      const text = typeof response.data === 'string' ? response.data : undefined;
      const body: ErrorBody = (text === undefined && (response.data as ErrorBody)) || {};

      const isExpired = status === 401 && body.error === '401 Unauthorized';
      if (isExpired && this.isAboutPresentToken(failure as Failure)) {
        this.setAuthorizationHeader();
        this.onTokenExpired();
      }
      const message = messageOf(body.message);
      if (status === 423 && hasCode(body, BOOKING_REFUSED)) {
        return { message, status: body.statusCode, data: body.data };
      }
      if (message) return { message, status };
      return {
        message: messageOf(text ?? body.error),
        status: body.statusCode || status,
        errorCode: body.code,
      };
    } catch {
      return { message: 'Unknown API Error' };
    }
  }
}

const describeFailure = (failure: Failure) => {
  const { response, message = 'An unknown error occurred.' } = failure;
  const isCanceled = axios.isCancel(failure);
  const isNetworkError = !isCanceled && !response && !!failure.request;
  if (isCanceled) return { message: 'Request was canceled.', isNetworkError, isCanceled };
  if (isNetworkError) {
    const lost = 'Network Error: No response received from server.';
    return { message: lost, isNetworkError, isCanceled };
  }
  if (!response) return { message, isNetworkError, isCanceled };

  const details = response.data;
  const { message: told, code } = (details || {}) as ErrorBody;
  const known: Record<number, string> = {
    304: 'Not Modified: Resource is up to date.',
    412: 'Precondition Failed: Resource has been modified by another user.',
  };
  return {
    message: known[response.status] ?? (messageOf(told) || `API Error: ${response.statusText}`),
    isNetworkError,
    isCanceled,
    status: response.status,
    code,
    details,
  };
};

/** The one client through which every server call goes. */
export const Axios = new HttpClient({ onTokenExpired: () => {} });
