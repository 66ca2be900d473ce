import { callHost, type HostModuleName } from '@common/platform/hostModules';
import { isIOS } from '@common/platform/os';
import type { Id, ServerConfig } from '@common/state/types';

export type TrackingSource = 'moengage' | 'appsflyer' | 'firebase' | 'local' | 'aws' | 'pinpoint';
export type TrackEventPayload = {
  eventName: string;
  eventData: Record<string, unknown>;
  trackingSource: TrackingSource;
};

export type ChatRequest = {
  channel?: string;
  booking: Record<string, unknown>;
  isInbound: boolean;
  contactChatType: string;
  recipientId?: Id;
};

// The host reports no failures, and a host without an operation must not stop the app.
const tell = (module: HostModuleName, operation: string, ...args: unknown[]) => {
  try {
    callHost(module, operation, ...args);
  } catch (error) {
    console.warn(`The host did not take ${operation}`, error);
  }
};

const ask = <Answer>(operation: string, ...args: unknown[]) =>
  new Promise<Answer>((resolve) => callHost('WholeVehicleModule', operation, ...args, resolve));

/** The host's operations, each in the form that its platform takes. */
export const NativeFunction = {
  exitRN: () => {
    if (isIOS) tell('HostBridge', 'exitRN');
  },

  removeOutside: (bookingId?: Id) => {
    if (isIOS) tell('WholeVehicleModule', 'removeOutside', bookingId);
    else tell('WholeVehicleModule', 'removeOutside');
  },

  /** One analytics event, for any tracker that the host forwards to. */
  trackMoengageEvent: (
    eventName: string,
    eventData: Record<string, unknown>,
    trackingSource: TrackingSource = 'moengage',
  ) => {
    const source = isIOS && trackingSource === 'aws' ? 'pinpoint' : trackingSource;
    const event: TrackEventPayload = { eventName, eventData, trackingSource: source };
    tell('HostBridge', 'trackEvent', isIOS ? event : JSON.stringify(event));
  },

  openChatCS: () => tell('HostBridge', 'openChatCS'),

  checkChannelExisted: (channel?: string): Promise<boolean> =>
    channel
      ? ask<boolean>('checkChannelExisted', channel).catch(() => Promise.reject(false))
      : Promise.resolve(false),

  getUnreadMessageByChannel: (channel?: string): Promise<number> =>
    isIOS || !channel
      ? Promise.resolve(0)
      : ask<number>('getUnreadMessageByChannel', channel).catch(() => 0),

  openChat: ({ channel, booking, isInbound, contactChatType, recipientId }: ChatRequest) => {
    if (isIOS) {
      tell('WholeVehicleModule', 'openChatScreen', channel, booking);
    } else {
      const recipient = String(recipientId ?? '');
      const text = JSON.stringify(booking);
      tell('WholeVehicleModule', 'openChatScreen', text, isInbound, contactChatType, recipient);
    }
  },

  /** iOS keeps no count. */
  getCSUnreadMessageCount: (): Promise<number | undefined> =>
    isIOS
      ? Promise.resolve(undefined)
      : ask<number>('getCSUnreadMessageCount').catch(() => Promise.reject(0)),

  showLoginScreen: () => {
    // iOS can't present the screen while one of ours is still closing.
    if (isIOS) setTimeout(() => tell('HostBridge', 'showLoginScreen'), 600);
    else tell('HostBridge', 'showLoginScreen');
  },

  storeSettingsOnNative: (settings: ServerConfig, showPopups = false) => {
    if (isIOS) {
      tell('HostBridge', 'updateSettings', settings, showPopups);
      return;
    }
    const text = JSON.stringify(settings);
    tell('HostBridge', 'saveCachedSetting', text);
    if (showPopups) tell('HostBridge', 'showForceUpdateAndRatingPopups', text);
  },

  switchAccount: (accountId: Id | null | undefined, atStep?: number | string) =>
    tell('HostBridge', 'switchAccount', accountId, atStep),

  /** Tries a failed switch once more. The host spells its iOS operation differently. */
  switchAccountForNetworking: (accountId: Id | null | undefined, atStep?: number | string) =>
    tell('HostBridge', isIOS ? 'switchAccountForNetWorking' : 'switchAccount', accountId, atStep),
};
