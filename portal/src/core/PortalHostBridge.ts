/*
 * Turns the front page's wishes into calls of the native `HostBridge` module, or of the shared
 * `NativeFunction`. The methods hide where iOS and Android differ in an operation's name or
 * arguments, so callers needn't ask for the platform.
 */
import { NativeFunction } from '@common/host/NativeFunction';
import { callHost, forHost, tellHost } from '@common/platform/hostModules';
import { isIOS } from '@common/platform/os';
import type { DriverChatPayload, UnreadCountRequest } from './types';

type Callback = () => void;
type EventData = Record<string, unknown>;

/**
 * Arguments go by position, so their order is part of the agreement with the native side.
 */
const tell = (operation: string, ...args: unknown[]) => tellHost('HostBridge', operation, ...args);

/** What the module asks of the host, each in the form that its platform takes. */
export const PortalHostBridge = {
  // iOS takes only the success callback; there `onFailure` runs only when the call itself throws.
  showLoginPopup: ({ onSuccess, onFailure }: { onSuccess: Callback; onFailure: Callback }) => {
    try {
      callHost(
        'HostBridge',
        'showLoginPopup',
        ...(isIOS ? [onSuccess] : [0, onSuccess, onFailure]),
      );
    } catch {
      onFailure();
    }
  },

  openWallet: (fromLeftMenu = false) =>
    tell(fromLeftMenu ? 'openWalletFromLeftMenu' : 'openWallet'),

  openDriverChat: (request: DriverChatPayload) => tell('openDriverChat', forHost(request)),

  unreadLCLMessageCount: (request: UnreadCountRequest, callback: (count: unknown) => void) =>
    tell('unreadLCLMessageCount', forHost(request), callback),

  trackMoengageEvent: (eventName: string, eventData: EventData = {}) =>
    NativeFunction.trackMoengageEvent(eventName, eventData),

  // Without a value the host gets undefined, not a converted empty object.
  navigateToWholeVehicle: (value?: object | null) =>
    tell('navigateToWholeVehicle', value ? forHost(value) : undefined),

  navigateToPartialLoad: () => tell('navigateToPartialLoad'),

  navigateToLCLDetail: (value: unknown) => tell('navigateToLCLBookingDetail', value),

  navigateToLCLCreate: () => tell('navigateToCreateLCLBookingStep1'),

  trackClickBookVehicleOnFrontPage: () => tell('trackClickBookVehicleOnFrontPage'),

  // Takes the same way as the event method above; only the third argument sets it apart.
  trackAppsFlyerEvent: (eventName: string, eventData: EventData = {}) =>
    NativeFunction.trackMoengageEvent(eventName, eventData, 'appsflyer'),

  showContactDialogForFleet: (value: object) =>
    callHost('HostBridge', 'showContactDialogForFleet', JSON.stringify(value)),

  switchAccount: (companyId: number, step = '') => tell('switchAccount', companyId, step),

  // The pressed item is passed on Android only; iOS opens its general popup.
  showLoginPopupFromLeftMenu: (itemId: string, callback: Callback) =>
    isIOS ? tell('showLoginPopup', callback) : tell('showLoginPopupFromLeftMenu', itemId, callback),

  // On Android this equals the method above, while iOS has a popup style for notifications.
  showLoginNotification: (itemId: string, callback: Callback) =>
    isIOS
      ? tell('showLoginPopupByStyle', 'toNotification', 'toNotification', callback)
      : tell('showLoginPopupFromLeftMenu', itemId, callback),

  openNotificationCenter: () => tell('navigateToNotificationScreen'),

  showLoginScreen: () => NativeFunction.showLoginScreen(),

  showNetworkInspectorDialog: () => tell('showNetworkInspectorDialog'),

  openReferFriendsScreen: () => tell('openReferFriends'),

  // Android alone is told; on iOS the call does nothing.
  initFrontPageCompleted: () => {
    if (!isIOS) tell('initFrontPageCompleted');
  },
};
