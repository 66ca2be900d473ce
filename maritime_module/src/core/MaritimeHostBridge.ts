/*
 * Turns the module's requests into calls on the host's `HostBridge`, and hides that iOS and
 * Android take different arguments. Calls go out through `bridge` or `attempt`; records are first
 * put into the host's form by `convertDataSendNative`, which leaves a record for iOS and makes
 * JSON text for Android. Answers come back through callbacks, or as a promise in the case of the
 * phone book, and differ in shape as well, so some are read here before a caller sees them.
 */
import { readPhoneParts } from '@common/host/answers';
import { callHost, tellHost } from '@common/platform/hostModules';
import { isIOS } from '@common/platform/os';
import type { Id, Received } from '@common/state/types';
import type { MoengageEvent } from './analytics';
import { appConfig } from './appConfig';
import { convertDataSendNative, convertJSON } from './utils';

export { isIOS };

type Answer<Value = unknown> = (answer: Value) => void;

type ChatPartner = Received<{ id: Id; name: string; phone: string; driver_image_url: string }>;

/** Names either the driver or the fleet. */
export type LclDriverChatInfo = Received<{
  driver: ChatPartner;
  fleet_partner: ChatPartner;
  lcl_booking_id: Id;
  ftl_relation_id: Id;
  vesk_number: Id;
  prefillText: string;
}>;

type UnreadCountRequest = Received<{
  ltl_id: Id;
  ftl_relation_id: string;
  driver_id: Id;
  fleet_id: Id;
}>;

type SaveLocationRequest = Received<{
  address: string;
  lat: string;
  lng: string;
  addressComponents: unknown;
  contactName: string;
  contactPhone: string;
}>;

const STATUS_BAR_DELAY = 700;

/**
 * Hands back what the host returns, and lets an exception through to the caller;
 * `selectContactFromPhone` needs the first and `showLoginPopup` the second.
 */
const bridge = (operation: string, ...args: unknown[]) =>
  callHost('HostBridge', operation, ...args);

/**
 * For calls that the customer doesn't wait on, such as event reports and the unread count.
 */
const attempt = (operation: string, ...args: unknown[]) =>
  tellHost('HostBridge', operation, ...args);

/**
 * Touches the status bar on iOS alone, 700 ms later; on Android it does nothing.
 */
const exitRN = () => {
  if (isIOS) setTimeout(() => attempt('setStatusBarDarkContent'), STATUS_BAR_DELAY);
};

/**
 * Takes and ignores one argument, so it can be passed where a handler is given a value.
 */
export const exitRNApp = (_?: unknown) => exitRN();

/**
 * Drops whatever it is called with: `creatingNewBooking(record)` reaches the host without
 * arguments.
 */
const withNothing = (operation: string) => () => void bridge(operation);
/**
 * Passes the value on as it is, without the conversion that `withRecord` makes.
 */
const withValue = (operation: string) => (value: unknown) => void bridge(operation, value);
const withRecord = (operation: string) => (record: unknown) =>
  void bridge(operation, convertDataSendNative(record));

/** What the module asks of the host. One signature for both hosts. */
export const MaritimeHostBridge = {
  /** A report never stands in the customer's way, whatever the host does with it. */
  trackMoengageEvent: (eventName: MoengageEvent, eventData?: Record<string, unknown>) =>
    attempt(
      'trackEvent',
      convertDataSendNative({
        eventName,
        ...(eventData && { eventData }),
        trackingSource: 'moengage',
      }),
    ),

  openDriverChat: (info: LclDriverChatInfo) => {
    bridge('openDriverChat', convertDataSendNative(info));
  },

  unreadLCLMessageCount: (request: UnreadCountRequest, callback: Answer<number>) =>
    attempt('unreadLCLMessageCount', convertDataSendNative(request), callback),

  /** Whether both ends lie in the served area. `readLocationCheck` reads the answer. */
  checkLocationOSA: (
    request: { pickupData: unknown; destinationData: unknown },
    callback: Answer,
  ) => {
    bridge('checkLocationOSA', convertDataSendNative(request), callback);
  },

  // The iOS host takes the success callback alone, so there `onFailure` runs only if the call
  // throws. Android takes a leading 0 and both callbacks.
  showLoginPopup: ({ onSuccess, onFailure }: { onSuccess: Answer; onFailure: () => void }) => {
    try {
      if (isIOS) bridge('showLoginPopup', onSuccess);
      else bridge('showLoginPopup', 0, onSuccess, onFailure);
    } catch {
      // A popup that can't be shown counts as a failed login, so the caller isn't left without an
      // answer.
      onFailure();
    }
  },

  // All three arguments are sent even when the caller gives one: 7 goes out as 7, 'ID' and an
  // empty text.
  openChatCSByBookingId: (bookingId?: Id | null, countryCode = 'ID', extra = '') => {
    bridge('openChatCSByBookingId', bookingId, countryCode, extra);
  },

  saveLocation: (place: SaveLocationRequest, callback: () => void) => {
    // iOS wants the coordinates nested under `location` with their names in full; Android gets the
    // place as it came, flat and as JSON text.
    const { address, addressComponents, contactPhone, contactName, lat, lng } = place;
    const location = { latitude: lat, longitude: lng };
    bridge(
      'saveLocationAsMyLocations',
      isIOS
        ? { address, addressComponents, contactPhone, contactName, location }
        : JSON.stringify(place),
      callback,
    );
  },

  /** `dialCode` comes with its plus sign. */
  formatPhoneNumber: (
    phone: string,
    callback: Answer<NonNullable<ReturnType<typeof readPhoneParts>>>,
  ) => {
    // An answer that can't be read becomes an empty record, so the callback still runs and each
    // part may be missing.
    bridge('getPhoneNumberComponents', phone, (answer: unknown) =>
      callback(readPhoneParts(answer) ?? {}),
    );
  },

  /** Answers with a record or its JSON text. */
  getCurrentLocation: (callback: Answer) => {
    bridge('getCurrentLocation', callback);
  },

  /** Back, when none of our screens is left to go to. */
  handleBackButtonNavigation: () => {
    if (isIOS) bridge('handleBackButtonNavigation');
    else exitRN();
  },

  downloadAndSaveImage: (url: string, callback: () => void) => {
    bridge('downloadAndSaveImage', url, callback);
  },

  downloadAndSaveFile: (url: string, callback: () => void) => {
    bridge('downloadAndSaveFile', url, callback);
  },

  /** Android's phone book. Answers with JSON text. */
  selectContactFromPhone: () => bridge('selectContactFromPhone') as Promise<unknown>,

  exitRN,

  // The host's own booking screens. None of ours leads there.
  sendDataToNative: withValue('sendDataToNative'),
  sendCallback: withValue('sendCallbackToNative'),
  selectMyLocation: withValue('selectMyLocation'),
  editBookingFromLTL: withRecord('editBookingFromLTL'),
  duplicateBooking: withRecord('duplicateBooking'),
  changePickupTimeFromFTLBooking: withRecord('changePickupTimeFromFTLBooking'),
  continueWithWholeVehicleFTLBooking: withRecord('continueWithWholeVehicleFTLBooking'),
  openChatCS: withNothing('openChatCS'),
  cancelBookingAndMoveToPastTab: withNothing('cancelBookingAndMoveToPastTab'),
  cancelCreatingBookingAndMoveToSaveTab: withNothing('cancelCreatingBookingAndMoveToSaveTab'),
  cancelBookingAndMoveToSaveTab: withNothing('cancelBookingAndMoveToSaveTab'),
  creatingNewBooking: withNothing('creatingNewBooking'),
  trackPressNextPartialLoadStep3: withNothing('trackPressNextPartialLoadStep3'),
  reloadClouseCardList: () => attempt('reloadClouseCardList'),

  // Android is told whose data to clear and gets an empty text when no company is known; iOS takes
  // no argument, so none is passed.
  clearData: () => {
    if (isIOS) bridge('clearData');
    else bridge('clearData', appConfig.dataFromNative?.user?.company?.id ?? '');
  },

  // Nothing is sent on iOS.
  goToNative: (value: unknown) => {
    if (!isIOS) bridge('goToSecondActivity', value);
  },

  // iOS takes one record, Android three values in this order. `dimenstions` is a key of the iOS
  // record, so spelling it otherwise here would change what the host receives.
  trackPressNextPartialLoadStep2: (items: unknown, weight: unknown, dimenstions: unknown) => {
    const values = isIOS ? [{ items, weight, dimenstions }] : [items, weight, dimenstions];
    attempt('trackPressNextPartialLoadStep2', ...values);
  },

  trackPressNextPartialLoadStep4: (targetPrice: unknown) =>
    attempt('trackPressNextPartialLoadStep4', isIOS ? { targetPrice } : targetPrice),

  showCountryPicker: (data: unknown, callback: Answer) => {
    bridge('showCountryPicker', convertDataSendNative(data), callback);
  },

  // The host gets text even for a number, and '1' when no version is given.
  setRAZVersionCode: (version: string | number = '1') => {
    bridge('setRAZVersionCode', String(version));
  },

  // Sent as text whichever type the id has: 42 goes out as '42'.
  navigateToMyBookingRN: (value: Id) => {
    bridge('navigateToMyBookingRN', String(value));
  },
};

/**
 * Every layer may be null or missing, which is why `readLocationCheck` goes down by optional
 * steps.
 */
type Wrapped<Fields> = { nameValuePairs?: Fields | null } | null;
type LocationCheck = {
  isInside?: Wrapped<{ pickupData?: boolean; destinationData?: boolean }>;
};

/** The two verdicts in an answer of `checkLocationOSA`, which Android wraps once more than iOS. */
export const readLocationCheck = (answer: unknown) => {
  // Android: `{ nameValuePairs: { isInside: … } }`; iOS: `{ isInside: … }`. The outer wrapper is
  // taken off if it is there, and from `isInside` on both are alike. An answer without verdicts
  // yields false for both ends, so a place counts as served only when the host says so.
  const record = convertJSON<LocationCheck & Wrapped<LocationCheck>>(answer);
  const verdicts = (record?.nameValuePairs ?? record)?.isInside?.nameValuePairs;
  return {
    isValidPickup: Boolean(verdicts?.pickupData),
    isValidDestination: Boolean(verdicts?.destinationData),
  };
};
