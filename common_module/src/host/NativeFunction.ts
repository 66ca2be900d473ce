/*
 * Passes the app's requests to the native host, choosing operation, arguments and data form by
 * platform: iOS takes records, Android JSON text. One-way requests go through tellHost and return
 * nothing to wait for. Questions go through `ask`, which turns the host's callback into a promise,
 * and counts are then checked by readCount. Where a platform has no answer to give, the method
 * supplies a fixed one without calling the host.
 */
import { readCount } from '@common/host/answers';
import { callHost, forHost, tellHost } from '@common/platform/hostModules';
import { isIOS } from '@common/platform/os';
import type { Id } from '@common/state/types';

export type TrackingSource = 'moengage' | 'appsflyer' | 'firebase' | 'local' | 'aws' | 'pinpoint';
export type TrackEventPayload = {
  eventName: string;
  eventData?: Record<string, unknown>;
  trackingSource: TrackingSource;
};

type ChatRequest = {
  channel?: string;
  booking: Record<string, unknown>;
  isInbound: boolean;
  contactChatType: string;
  recipientId?: Id;
};

/**
 * `resolve` goes last, as the callback that the host calls with its answer. A throw from callHost
 * rejects the promise; a host that never calls back leaves it pending. `Answer` is only asserted,
 * not checked.
 */
const ask = <Answer>(operation: string, ...args: unknown[]) =>
  new Promise<Answer>((resolve) => callHost('WholeVehicleModule', operation, ...args, resolve));

/** The host's operations, each in the form that its platform takes. */
export const NativeFunction = {
  // Does nothing on Android.
  exitRN: () => {
    if (isIOS) tellHost('HostBridge', 'exitRN');
  },

  removeOutside: (bookingId?: Id) => {
    if (isIOS) tellHost('WholeVehicleModule', 'removeOutside', bookingId);
    else tellHost('WholeVehicleModule', 'removeOutside');
  },

  /** One analytics event, for any tracker that the host forwards to. */
  trackMoengageEvent: (
    eventName: string,
    eventData?: Record<string, unknown>,
    trackingSource: TrackingSource = 'moengage',
  ) => {
    // Only `aws` on iOS is renamed; other sources pass through unchanged on both platforms.
    const source = isIOS && trackingSource === 'aws' ? 'pinpoint' : trackingSource;
    const event: TrackEventPayload = { eventName, eventData, trackingSource: source };
    tellHost('HostBridge', 'trackEvent', forHost(event));
  },

  openChatCS: () => tellHost('HostBridge', 'openChatCS'),

  // A missing or empty channel gives false without asking. A failed call rejects with the value
  // false, not an Error, so a caller needs a catch as well as a test of the result.
  checkChannelExisted: (channel?: string): Promise<boolean> =>
    channel
      ? ask<boolean>('checkChannelExisted', channel).catch(() => Promise.reject(false))
      : Promise.resolve(false),

  // Gives 0 on iOS, without a channel, after a failed call and for a reply that is no count, so
  // callers need no catch. getCSUnreadMessageCount differs: its failed call rejects with 0.
  getUnreadMessageByChannel: (channel?: string): Promise<number> =>
    isIOS || !channel
      ? Promise.resolve(0)
      : ask('getUnreadMessageByChannel', channel).then(
          (count) => readCount(count) ?? 0,
          () => 0,
        ),

  // The platforms use different parts of the request: iOS takes the channel and the booking,
  // Android everything but the channel.
  openChat: ({ channel, booking, isInbound, contactChatType, recipientId }: ChatRequest) => {
    if (isIOS) {
      tellHost('WholeVehicleModule', 'openChatScreen', channel, booking);
    } else {
      // A missing recipient becomes an empty string, so Android still gets its four arguments; an
      // id of 0 stays '0'.
      const recipient = String(recipientId ?? '');
      const text = JSON.stringify(booking);
      tellHost('WholeVehicleModule', 'openChatScreen', text, isInbound, contactChatType, recipient);
    }
  },

  /** iOS keeps no count. */
  getCSUnreadMessageCount: (): Promise<number | undefined> =>
    isIOS
      ? Promise.resolve(undefined)
      : ask('getCSUnreadMessageCount').then(readCount, () => Promise.reject(0)),

  showLoginScreen: () => {
    // iOS can't present the screen while one of ours is still closing.
    if (isIOS) setTimeout(() => tellHost('HostBridge', 'showLoginScreen'), 600);
    else tellHost('HostBridge', 'showLoginScreen');
  },

  // iOS gets settings and popup flag in one operation. Android has one for each, and the settings
  // are saved before the popups are asked for.
  storeSettingsOnNative: (settings: object, showPopups = false) => {
    if (isIOS) {
      tellHost('HostBridge', 'updateSettings', settings, showPopups);
      return;
    }
    const text = JSON.stringify(settings);
    tellHost('HostBridge', 'saveCachedSetting', text);
    if (showPopups) tellHost('HostBridge', 'showForceUpdateAndRatingPopups', text);
  },

  /** Has the host sign in to another of the customer's accounts; it answers by an event. */
  switchAccount: (accountId: Id, atStep: string) =>
    tellHost('HostBridge', 'switchAccount', accountId, atStep),

  /** Tries a failed switch once more. The host spells its iOS operation differently. */
  switchAccountForNetworking: (accountId: Id | null | undefined, atStep?: number | string) =>
    tellHost(
      'HostBridge',
      isIOS ? 'switchAccountForNetWorking' : 'switchAccount',
      accountId,
      atStep,
    ),
};
