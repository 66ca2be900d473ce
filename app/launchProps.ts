import { flag, given, id, record, text } from '@common/api/read';
import type { RootParams } from '@common/navigation/navigation';
import { Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { readHeader, readSettings } from '@common/state/answers';
import type { AppHeader, ServerConfig } from '@common/state/types';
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

const navigationConfig = record({
  module: text,
  stack: text,
  stackName: text,
  screen: text,
  options: given<unknown>(),
  needPayMore: flag,
  wentFrom: text,
});
const booking = record({ booking_id: id, vesk_number: id, is_inbound: flag, open_rate_exp: flag });

/** `object` is the notification's own record, again as JSON text. */
export type PushNotificationRecord = { object?: unknown; navigationConfig?: { stack?: string } };

export type Launch = {
  navigationConfig: ReturnType<typeof readNavigation>;
  setting: ServerConfig;
  /** Absent when the host gave none. */
  header?: AppHeader;
  notification: PushNotificationRecord;
  booking: ReturnType<typeof readBooking>;
};

/** The record in a value from outside; absent stays absent, and anything else has no fields. */
export const readRecord = <Value extends object = Fields>(value: unknown): Value | undefined => {
  const read = convertJSON<unknown>(value) ?? undefined;
  if (read === undefined) return undefined;
  return (typeof read === 'object' && !Array.isArray(read) ? read : {}) as Value;
};

/** Where the host wants to go, in launch values and in pushes. */
export const readNavigation = (value: unknown) => {
  const read = navigationConfig(readRecord(value) ?? {}, 'navigation');
  return { ...read, options: readRecord(read.options) };
};
export const readBooking = (value: unknown) => booking(readRecord(value) ?? {}, 'launch booking');

/** The root view draws several times with the same launch values. */
export const readLaunch = weakMapMemoize(
  (props: LaunchProps): Launch => ({
    navigationConfig: readNavigation(props.navigationConfig),
    setting: readSettings(readRecord(props.setting)) ?? {},
    header: readHeader(readRecord(props.header)),
    notification: readRecord(props.notification) ?? {},
    booking: readBooking(props.booking),
  }),
);

export const firstRoute = ({ navigationConfig, setting }: Launch) => {
  if (navigationConfig.module === Modules.USER_PROFILE_MODULE) return Modules.USER_PROFILE_MODULE;
  return setting.turn_on_front_page ? Modules.PORTAL_MODULE : Modules.CREATION_STACK;
};

/** What the launch values ask of the routes that the host can open directly. */
export const initialParams = ({ navigationConfig, booking, notification }: Launch) => {
  const { stackName, wentFrom, needPayMore } = navigationConfig;
  const stack = navigationConfig.stack ?? undefined;
  const options = navigationConfig.options ?? {};
  const fields = readRecord(notification.object);
  const isForMyBookings =
    readRecord<{ stack?: string }>(notification.navigationConfig)?.stack ===
    MY_BOOKING_STACK.MY_BOOKINGS_SCREEN;

  return {
    profile: { stack: stackName || stack, options: navigationConfig.options ?? undefined },
    vehicle: {
      stack,
      ...(booking.booking_id && {
        booking: {
          bookingId: booking.booking_id,
          isInbound: booking.is_inbound ?? undefined,
          isEditFlow: options.isEditFlow as boolean | undefined,
          openExpRating: booking.open_rate_exp ?? undefined,
          needPayMore: needPayMore ?? false,
        },
        notification: fields,
      }),
    },
    general: {
      product: options.product,
      tabSelected: options.tabSelected,
      addLocationData: options.data,
      navigateFrom: options.navigateFrom,
      itemAtIndex: options.itemAtIndex,
      stack,
      wentFrom,
      notification: isForMyBookings ? fields : undefined,
    } as RootParams['general_module'],
  };
};

export const asksForInspector = ({ navigationConfig: { stack, screen } }: Launch) =>
  stack === 'Networking' || screen === 'Networking';

/** The HTTP client takes whole tokens, the host gives them with or without the prefix. */
export const withBearer = (token: unknown) => {
  if (typeof token !== 'string' || !token) return undefined;
  return token.includes('Bearer ') ? token : `Bearer ${token}`;
};
