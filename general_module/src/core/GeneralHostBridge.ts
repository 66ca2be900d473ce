/*
 * Turns the module's requests into calls of the host, and hides from callers that iOS and the
 * other platform differ in function names, argument forms and timing. Most calls go one way
 * through `tellHost` or `NativeFunction`; those that need an answer take a callback or return a
 * promise. Answers are converted or checked here before they are passed on, because the host may
 * send text where a record or a number is meant.
 */
import { readCount } from '@common/host/answers';
import { NativeFunction } from '@common/host/NativeFunction';
import { callHost, forHost, tellHost } from '@common/platform/hostModules';
import { isIOS } from '@common/platform/os';
import type { Id, Received, ServerPopup } from '@common/state/types';
import { convertJSON } from '@common/utils/convertJSON';
import type { MoengageEvent } from './events';
import type { Product } from './types';

/** Each end is Unix seconds or a date text. A cancelled picker may answer without them. */
export type HostDateRange = Received<{ fromTime: number | string; toTime: number | string }>;

/**
 * Types alone prove nothing about what the host sends, so readers have to reckon with missing
 * fields.
 */
export type HostSettings = Received<{
  selectedLanguage: string;
  sendSMSToRecipients: boolean;
  showPhoneToDriver: boolean;
}>;

type UnreadCountRequest = Received<{
  ltl_id: Id;
  ftl_relation_id: string;
  driver_id: Id;
  fleet_id: Id;
  is_inbound: boolean;
}>;

/** iOS can't change screens while one of ours is still closing. */
const IOS_DELAY = 600;

/** What the module asks of the host, each in the form that its platform takes. */
export const GeneralHostBridge = {
  exitRN: () => NativeFunction.exitRN(),

  showLoginScreen: () => NativeFunction.showLoginScreen(),

  // Elsewhere than on iOS the record goes out at once, and the call ends there. On iOS this
  // returns first, and the record follows after the delay.
  onMyLocationItemSet: (record: { object: object; navigateFrom?: string | null }) => {
    if (!isIOS) return tellHost('GeneralModule', 'onSetMyLocation', forHost(record));
    setTimeout(() => {
      // The record goes before the exit, which closes the module that sends it.
      tellHost('GeneralModule', 'onMyLocationItemSet', record);
      NativeFunction.exitRN();
    }, IOS_DELAY);
  },

  openHotlineFAQ: () => tellHost('HostBridge', 'openHotlineFAQ'),

  openHotlineLiveChat: () => tellHost('HostBridge', 'openHotlineLiveChat'),

  openDriverChat: (request: object) => tellHost('HostBridge', 'openDriverChat', forHost(request)),

  // On iOS the driver's id '17' is sent as 17, and a missing or unreadable one as 0; elsewhere it
  // goes as it came. The callback gets the count as `readCount` reads it, not the raw answer.
  unreadLCLMessageCount: (
    request: UnreadCountRequest,
    callback: (count?: number | null) => void,
  ) => {
    // iOS takes the driver's id only as a number.
    const sent = isIOS ? { ...request, driver_id: Number(request.driver_id) || 0 } : request;
    tellHost('HostBridge', 'unreadLCLMessageCount', forHost(sent), (count: unknown) =>
      callback(readCount(count)),
    );
  },

  // The type is only claimed, not checked, so callers must test both ends before they use them.
  showDateRangePickerDialog: async () =>
    convertJSON<HostDateRange | null>(await callHost('HostBridge', 'showDateRangePickerDialog')),

  // iOS has a function for each product, with a different key for the id. Elsewhere the id goes as
  // text, 7 as '7', and whole vehicles have a module of their own. The fallbacks differ: iOS
  // treats whatever isn't 'FTL' as LCL, the other side treats whatever isn't 'LCL' as a whole
  // vehicle. A further product would need a case in both.
  navigateToPaymentScreen: (bookingId: Id, product: Product) => {
    if (isIOS && product === 'FTL') {
      tellHost('GeneralModule', 'navigateToPaymentFTL', { booking_id: bookingId });
    } else if (isIOS) {
      tellHost('GeneralModule', 'navigateToPaymentLCL', { lcl_booking_id: bookingId });
    } else if (product === 'LCL') {
      tellHost('GeneralModule', 'navigateToPaymentScreen', String(bookingId), product);
    } else {
      const stack = 'PaymentDetailScreen';
      tellHost(
        'WholeVehicleModule',
        'navigateToWholeVehicleByStack',
        String(bookingId),
        false,
        stack,
      );
    }
  },

  trackMoengageEvent: (eventName: MoengageEvent, eventData?: Record<string, unknown>) =>
    NativeFunction.trackMoengageEvent(eventName, eventData),

  // The two keys are those of the switches in `HostSettings`.
  saveOptionSetting: (settingKey: 'sendSMSToRecipients' | 'showPhoneToDriver', value: boolean) =>
    tellHost('GeneralModule', 'saveOptionSetting', settingKey, value),

  applySelectedLanguage: (language: string) =>
    tellHost('GeneralModule', 'applySelectedLanguage', language),

  /** iOS takes this record as text, too. */
  openEyePopup: (popup: ServerPopup) =>
    tellHost('GeneralModule', 'openEyePopup', JSON.stringify(popup)),

  /** Answers with `HostSettings`, as a record or its JSON text. */
  getDataForSettingScreen: (callback: (answer: unknown) => void) =>
    tellHost('HostBridge', 'getDataForSettingScreen', callback),

  // An answer that isn't text becomes undefined, so that callers can put their own name in its
  // place.
  getCountryDisplayName: async (language: string, countryCode: string) => {
    const name = await callHost('HostBridge', 'getCountryDisplayName', language, countryCode);
    return typeof name === 'string' ? name : undefined;
  },
};
