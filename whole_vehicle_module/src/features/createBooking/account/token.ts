import { Axios } from '@common/api/httpClient';
import type { Id } from '@common/state/types';

type TokenClaims = { company_id?: Id | null; [claim: string]: unknown };

/** Bytes that are no UTF-8 stay one character each. */
const readUtf8 = (bytes: string) => {
  const escaped = [...bytes].map((byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
  try {
    return decodeURIComponent(escaped.join(''));
  } catch {
    return bytes;
  }
};

/** What the token that requests carry says of itself. Its signature is the service's to check. */
export const decodeJWT = (): TokenClaims | null => {
  const payload = Axios.getHeader().Authorization?.split('.')[1];
  if (!payload) return null;
  try {
    const base64 = payload.replace(/-/g, '+').replace(/_/g, '/');
    return JSON.parse(readUtf8(atob(base64.padEnd(Math.ceil(base64.length / 4) * 4, '='))));
  } catch {
    return null;
  }
};
