import { joinAddressParts } from '@common/booking/addressParts';
import { readCount, readGeocode, readPhoneParts, readPosition } from '@common/host/answers';
import { NativeFunction, type TrackingSource } from '@common/host/NativeFunction';
import { callHost, forHost } from '@common/platform/hostModules';
import type { MapPoint } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import type { AddressComponent } from '@common/state/actions';
import type { Id } from '@common/state/types';
import type { DriverChatPayload, VehicleBookingRecord } from './types';

type Answer<Value = unknown> = (answer: Value) => void;

/** A record with `user` on iOS, the user as JSON text on Android. */
type LoginAnswer = (user: unknown, action?: 'forgot_password' | 'sign_up' | (string & {})) => void;

type UnreadCountRequest = { ftl_relation_id: string; driver_id?: Id | null; fleet_id: string };

export type CachedGeocode = NonNullable<ReturnType<typeof readGeocode>>;

type AndroidDatePickerRequest = {
  /** Milliseconds. */
  value: string;
  callback: Answer<string | number>;
  mode: string;
  bufferTime?: number;
  /** Days ahead; 0 for no limit. */
  maximumDate: number;
  /** Minutes ahead. */
  minimumDate: number;
  color: string;
  label: string;
};

const nothing = () => {};

const bridge = (operation: string, ...args: unknown[]) =>
  callHost('HostBridge', operation, ...args);

/** An answer that is no count leaves the badge as it is. */
const onCount = (callback: Answer<number>) => (answer: unknown) => {
  const count = readCount(answer);
  if (count !== undefined) callback(count);
};

/** What the module asks of the host. One signature for both hosts, which differ in nearly all. */
export const VehicleNativeFunction = {
  openChatCS: NativeFunction.openChatCS,
  removeOutside: NativeFunction.removeOutside,
  showLoginScreen: NativeFunction.showLoginScreen,

  trackMoengageEvent: (
    eventName: string,
    eventData: Record<string, unknown>,
    trackingSource: TrackingSource,
  ) => NativeFunction.trackMoengageEvent(eventName, eventData, trackingSource),

  /** Whether a full-day booking lies outside its zone. */
  isBookingOutSideMGZ: (bookingId: Id) =>
    bridge('isBookingOutSideMGZ', isIOS ? bookingId : String(bookingId)) as Promise<boolean>,

  /** On iOS the host keeps the time. */
  delay: (milliseconds: number, callback: () => void) => {
    if (isIOS) return bridge('delay', milliseconds, callback);
    setTimeout(callback, milliseconds);
  },

  unreadLCLMessageCount: (request: UnreadCountRequest, callback: Answer<number>) => {
    const driver_id = isIOS ? Number(request.driver_id) || 0 : request.driver_id;
    try {
      bridge('unreadLCLMessageCount', forHost({ ...request, driver_id }), onCount(callback));
    } catch {
      // Without a count there is no badge.
    }
  },

  openDriverChat: (request: DriverChatPayload) => bridge('openDriverChat', forHost(request)),

  /** Only Android counts. */
  getTotalUnreadMessageOfBooking: (booking: VehicleBookingRecord, callback: Answer<number>) => {
    if (isIOS) return;
    const text = JSON.stringify(booking);
    const operation = 'getTotalUnreadMessageOfBooking';
    try {
      callHost('WholeVehicleModule', operation, text, booking.isInbound, onCount(callback));
    } catch {
      // Without a count there is no badge.
    }
  },

  setupUnreadChat: (booking: VehicleBookingRecord, isInbound = false) => {
    if (isIOS) callHost('WholeVehicleModule', 'setupUnreadChat', booking, isInbound);
  },

  openCsChatHelper: (bookingId: Id, message?: string) => {
    if (isIOS) bridge('openCsChatHelper', bookingId, message);
    else bridge('openCsChatHelper', String(bookingId));
  },

  openFreshChatFromLastMinuteCancelDialog: (bookingId: Id, message?: string) => {
    if (isIOS) bridge('openCsChatHelper', bookingId, message);
    else bridge('openFreshChatFromLastMinuteCancelDialog', String(bookingId));
  },

  openLoginPopupStep1: (origin: 'myLocations' | 'ftlStep1', callback: LoginAnswer) => {
    const isSavedLocations = origin === 'myLocations';
    if (!isIOS) {
      bridge('showLoginPopupAtStep1', isSavedLocations, callback, nothing);
    } else if (isSavedLocations) {
      bridge('showLoginPopupByStyle', 'toSavedLocations', 'myLocations', callback);
    } else {
      bridge('showLoginPopupByStyle', 'createBooking', 'ftlStep1', callback);
    }
  },

  openLoginPopup: (callback: LoginAnswer) => {
    if (isIOS) bridge('showLoginPopup', callback);
    else bridge('showLoginPopup', -1, callback, nothing);
  },

  showLoginPopup: ({ onSuccess, onFailure }: { onSuccess: LoginAnswer; onFailure: () => void }) => {
    try {
      if (isIOS) bridge('showLoginPopup', onSuccess);
      else bridge('showLoginPopup', 0, onSuccess, onFailure);
    } catch {
      onFailure();
    }
  },

  showLoginPopupFromLeftMenu: (origin: string, callback: LoginAnswer, style = 'toLogin') => {
    if (isIOS) bridge('showLoginPopupByStyle', style, '', callback);
    else bridge('showLoginPopupFromLeftMenu', origin, callback);
  },

  /** Android gives the contact as JSON text. */
  selectContactFromPhone: () => bridge('selectContactFromPhone') as Promise<unknown>,

  formatPhoneNumber: (phone: string) =>
    new Promise<ReturnType<typeof readPhoneParts>>((resolve) =>
      bridge('getPhoneNumberComponents', phone, (answer: unknown) =>
        resolve(readPhoneParts(answer)),
      ),
    ),

  showVerifyPhoneNumberPopup: (callback: Answer) => {
    if (isIOS) bridge('showVerifyPhoneNumberPopup', callback);
  },

  upgradeToNormalAccount: (callback: Answer) =>
    void callHost(isIOS ? 'HostBridge' : 'WholeVehicleModule', 'upgradeToNormalAccount', callback),

  showAndroidDatePicker: ({
    value,
    callback,
    mode,
    bufferTime = 0,
    maximumDate,
    minimumDate,
    color,
    label,
  }: AndroidDatePickerRequest) => {
    const limits = [bufferTime, maximumDate, minimumDate];
    callHost(
      'WholeVehicleModule',
      'openDateTimePicker',
      value,
      mode,
      ...limits,
      color,
      label,
      callback,
    );
  },

  updateAreaIdForIOS: (areaId: Id) => {
    if (isIOS) bridge('updateAreaId', areaId);
  },

  updateCountryCodeForIOS: (countryCode: string) => {
    if (isIOS) bridge('updateCountryCode', countryCode);
  },

  /** iOS has a location service of its own. A position of 0 is none. */
  getAndroidCurrentLocation: (callback: (position?: MapPoint) => void) => {
    if (isIOS) return callback();
    bridge('getAndroidCurrentLocation', (answer: unknown) => {
      const { latitude, longitude } = readPosition(answer) ?? {};
      callback(latitude && longitude ? { latitude, longitude } : undefined);
    });
  },

  isGPSEnabled: async () => {
    try {
      return (await bridge('isGPSEnabled')) as boolean;
    } catch {
      return false;
    }
  },

  openChatCsByTag: (
    tag: string,
    extra: string | undefined,
    title: string,
    countryCode?: string | null,
  ) => {
    try {
      if (isIOS) bridge('openChatCsByTag', tag, extra, title);
      // So named on Android, where the last one is always a text.
      else bridge('openChatCSByTag', tag, countryCode, title, extra ?? '');
    } catch (error) {
      console.warn('The host did not open the chat', error);
    }
  },

  getCachedGeocode: () =>
    new Promise<CachedGeocode | undefined>((resolve) => {
      try {
        bridge('getCachedGeocode', (answer: unknown) => resolve(readGeocode(answer)));
      } catch {
        resolve(undefined);
      }
    }),

  openRatingAppRN: () => void bridge('openRatingAppRN'),
} satisfies Record<string, (...args: never[]) => unknown>;

type ShortenedAddress = {
  /** Types of the parts that are shown. */
  shortenAddress?: string[] | null;
  addressComponents?: AddressComponent[] | null;
  name?: string | null;
};

/** An address by its wanted parts, in its own order; by its name when it has none of them. */
export const getShortenAddress = ({ shortenAddress, addressComponents, name }: ShortenedAddress) =>
  joinAddressParts(shortenAddress, addressComponents) || (name ?? '');
