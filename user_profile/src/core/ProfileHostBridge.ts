/*
 * Passes the profile's news, chat requests and tracking events to the native host by operation
 * name. Screens call these methods without waiting for a result, and object data goes through
 * forHost on the way, except where the caller has converted it already.
 */
import { NativeFunction } from '@common/host/NativeFunction';
import { callHost, forHost } from '@common/platform/hostModules';
import { isIOS } from '@common/platform/os';

const tell = (operation: string, ...args: unknown[]) =>
  void callHost('UserProfileModule', operation, ...args);

export const ProfileHostBridge = {
  exitRN: () => NativeFunction.exitRN(),
  openChatCS: () => void callHost('HostBridge', 'openChatCS'),
  openCsChatHelperV2: (message: string, label: string, countryCode: string) => {
    // The two platforms take different operations with different argument orders: iOS gets no
    // country code, elsewhere the message comes last.
    if (isIOS) callHost('HostBridge', 'openCsChatHelperV2', message, label);
    else
      callHost('HostBridge', 'openChatCSByTag', 'general_inquiries', countryCode, label, message);
  },

  onUserSignedOut: (record: object) => tell('onUserSignedOut', forHost(record)),
  /** Takes the profile in the host's form already. */
  onUserProfileChanged: (value: unknown) => tell('onUserProfileChanged', value),
  onAccountDeleted: () => tell('onAccountDeleted', forHost({})),
  onUserChangedPasswordAfterForgot: (reply: object) =>
    tell('onUserChangedPasswordAfterForgot', forHost(reply)),

  trackMoEngagePartialToFullAccount: () => tell('trackMoEngagePartialToFullAccount'),
  trackMoEngageSelectDeleteAccount: () => tell('trackMoEngageSelectDeleteAccount'),
  trackMoEngageSelectDeleteReason: (names: string[]) =>
    tell('trackMoEngageSelectDeleteReason', forHost(names)),
  trackMoengageEvent: (eventName: string, eventData: object, trackingSource?: string) => {
    // A missing or empty trackingSource adds no key at all, so the host never receives it as
    // undefined.
    const event = { eventName, eventData, ...(trackingSource && { trackingSource }) };
    callHost('HostBridge', 'trackEvent', forHost(event));
  },
};
