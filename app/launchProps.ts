import type { AppHeader, FrontPageContent, Id, ServerConfig } from '@common/state/types';
import { convertJSON } from '@common/utils/convertJSON';
import { weakMapMemoize } from '@reduxjs/toolkit';

/** What the host gives the root view: each value as JSON text or as a record. */
export type LaunchProps = {
  navigationConfig?: unknown;
  setting?: unknown;
  header?: unknown;
  notification?: unknown;
  booking?: unknown;
  /** The maritime module reads further ones. */
  [other: string]: unknown;
};

type Fields = Record<string, unknown>;

export type NavigationConfig = {
  module?: string | null;
  stack?: string | null;
  stackName?: string | null;
  screen?: string | null;
  options?: Fields | null;
  needPayMore?: boolean | null;
  wentFrom?: string | null;
  navigationFromModule?: string | null;
};

export type LaunchBooking = {
  booking_id?: Id | null;
  is_inbound?: boolean | null;
  open_rate_exp?: boolean | null;
};

/** `object` is the notification's own record, again as JSON text. */
export type PushNotificationRecord = { object?: unknown; navigationConfig?: { stack?: string } };

export type Launch = {
  navigationConfig: NavigationConfig;
  setting: ServerConfig & { front_page?: FrontPageContent | null };
  /** Absent when the host gave none. */
  header?: AppHeader;
  notification: PushNotificationRecord;
  booking: LaunchBooking;
};

/** The record in a value from outside; absent stays absent, and anything else has no fields. */
export const readRecord = <Value extends object = Fields>(value: unknown): Value | undefined => {
  const read = convertJSON<unknown>(value) ?? undefined;
  if (read === undefined) return undefined;
  return (typeof read === 'object' && !Array.isArray(read) ? read : {}) as Value;
};

/** The root view draws several times with the same launch values. */
export const readLaunch = weakMapMemoize((props: LaunchProps): Launch => {
  const navigationConfig = readRecord<NavigationConfig>(props.navigationConfig);
  return {
    navigationConfig: { ...navigationConfig, options: readRecord(navigationConfig?.options) },
    setting: readRecord(props.setting) ?? {},
    header: readRecord(props.header),
    notification: readRecord(props.notification) ?? {},
    booking: readRecord(props.booking) ?? {},
  };
});

export const asksForInspector = ({ navigationConfig: { stack, screen } }: Launch) =>
  stack === 'Networking' || screen === 'Networking';

/** The HTTP client takes whole tokens, the host gives them with or without the prefix. */
export const withBearer = (token: unknown) => {
  if (typeof token !== 'string' || !token) return undefined;
  return token.includes('Bearer ') ? token : `Bearer ${token}`;
};
