/*
 * Turns the values the module is launched with into store state. The launch values are parsed
 * once, then three thunks run in turn for the locale, the booking and the notification, and the
 * caller is told at the end. Nothing here waits for a request, so the state is filled before
 * `onDone` runs.
 */
import { Axios } from '@common/api/httpClient';
import { readHeader } from '@common/state/answers';
import type { AppDispatch, AppThunk } from '@common/state/types';
import { setAppConfig } from './core/appConfig';
import { MARITIME_COUNTRY } from './core/constants';
import {
  BOOKING_FLOW,
  type LaunchBooking,
  type MaritimeLaunchProps,
  type NavigationConfig,
} from './core/navigation';
import { convertJSON } from './core/utils';
import { setAppData } from './state/app/appSlice';
import {
  clearData,
  setBookingId,
  setBookingNumber,
  setNotificationEventName,
} from './state/bookingDetail/bookingDetailSlice';
import {
  resetForm,
  updateDataFromDuplicateMode,
  updateDataFromEditMode,
} from './state/createBooking/createBookingSlice';
import { clearPaymentSession } from './state/payment/paymentSlice';
import { maritimeI18n } from './translate';

/**
 * Most launch values are parsed from JSON and may come out as null, which is why the thunks read
 * them with `?.` or a default. The root tag and the session pass through unchanged.
 */
export const convertDataFromNative = (values: MaritimeLaunchProps) => ({
  booking: convertJSON<LaunchBooking>(values.booking),
  header: readHeader(convertJSON(values.header)),
  navigationConfig: convertJSON<NavigationConfig>(values.navigationConfig),
  notification: convertJSON<{ object?: unknown }>(values.notification),
  setting: convertJSON(values.setting),
  user: convertJSON(values.user),
  rootTag: values.rootTag,
  session: values.session,
});

/** A list of settings as one record, by their keys. */
export const convertAppConfig = <Entry extends { key: string }>(list?: Entry[] | null) =>
  Object.fromEntries((list ?? []).map((entry) => [entry.key, entry]));

type Launch = ReturnType<typeof convertDataFromNative>;

const setLocaleToAppReducer =
  ({ header, navigationConfig }: Launch): AppThunk =>
  (dispatch) => {
    // The launch header wins, then the language the HTTP client already sends, then Indonesian. An
    // empty string also falls through to the next one.
    const language = header?.['Accept-Language'] || Axios.getHeader()['Accept-Language'] || 'id';
    setAppConfig({ countryCode: MARITIME_COUNTRY, languageCode: language });
    maritimeI18n.changeLanguage(language);
    dispatch(
      setAppData({
        country_code: MARITIME_COUNTRY,
        language,
        navigationConfig: { navigationFromModule: navigationConfig?.navigationFromModule ?? '' },
      }),
    );
  };

/** Only names the booking: the screen that shows it loads it. */
const saveBookingInfo =
  ({ booking }: Launch): AppThunk =>
  (dispatch, getState) => {
    const { booking_id: id, vesk_number: number, flow } = booking ?? {};
    const form = getState().maritime.createBooking;
    // What belongs to the previous booking is cleared before the new id and number are set below.
    // In the other order the clearing could take the new values with it.
    if (id || number) {
      dispatch(clearData());
      dispatch(clearPaymentSession());
      dispatch(resetForm());
    } else if (form.isBooked || (form.flow === BOOKING_FLOW.EDIT && flow !== BOOKING_FLOW.EDIT)) {
      // The form is a booking's, confirmed or left in an edit: a new shipment starts without it.
      dispatch(resetForm());
    }

    // Either of the two may be missing, and an absent one is not written.
    if (id) dispatch(setBookingId(id));
    if (number) dispatch(setBookingNumber(number));
    // These follow the resets above, so that a reset can't undo the mode. A launch with neither
    // id, number nor flow leaves an unfinished form of a new shipment as it was.
    if (flow === BOOKING_FLOW.EDIT) dispatch(updateDataFromEditMode({}));
    if (flow === BOOKING_FLOW.DUPLICATE || flow === BOOKING_FLOW.WEB_MKT) {
      dispatch(updateDataFromDuplicateMode({}));
    }
  };

const handleNotificationInfo =
  ({ notification }: Launch): AppThunk =>
  (dispatch) => {
    // The notification's `object` is parsed a second time, since it can be JSON text inside the
    // JSON already read. Without a notification this gives no event, and the stored name is left
    // alone.
    const event = convertJSON<{ event?: string }>(notification?.object)?.event;
    if (event) dispatch(setNotificationEventName(event));
  };

/** Puts what the module was opened with into its state. */
export const initData = (
  nativeData: MaritimeLaunchProps,
  dispatch: AppDispatch,
  onDone: () => void,
) => {
  // All three thunks share this one parsed record.
  const launch = convertDataFromNative(nativeData);
  dispatch(setLocaleToAppReducer(launch));
  dispatch(saveBookingInfo(launch));
  dispatch(handleNotificationInfo(launch));
  onDone();
};
