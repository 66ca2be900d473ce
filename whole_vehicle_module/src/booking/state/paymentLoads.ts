/*
 * Loads the open booking's online payment, the payment of an edit, and the settings and
 * instructions needed to pay. `fetchCustomerPayment` heads a chain: once its answer counts, it
 * starts both loads of settings with values from that answer. The tip's setting instead reads the
 * payment already in the slice, so that has to be loaded first. Reads of a payment section get the
 * follow token beforehand, so that they also work for a recipient.
 */
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id } from '@common/state/types';
import { SECTION_TYPE } from '@vehicle/core/enums';
import { getWatchedPayment } from '../payments';
import {
  getDetailPaymentMethodSettingApi,
  getOnlinePaymentDetailSettingApi,
  getPaymentDetailApi,
  getPaymentSettingTippingApi,
  getSection,
  virtualAccountInstructionApi,
} from './api';
import { createBookingLoad } from './createBookingLoad';
import { objectOf, reportStatus, SOMETHING_WRONG } from './failures';
import { ensureFollowToken } from './followToken';
import type { BookingPaymentRecord } from './types';

export const getOnlinePaymentDetailSetting = createBookingLoad(
  'VEHICLE/GET_ONLINE_PAYMENT_DETAIL_SETTING',
  {
    // Without a uuid nothing is asked, not even the token, and the load fulfils with undefined.
    ask: async ({ uuid }: { uuid?: Id | null }, { bookingId, dispatch }) =>
      uuid
        ? getOnlinePaymentDetailSettingApi(uuid, await dispatch(ensureFollowToken(bookingId)))
        : undefined,
    fail: reportStatus,
  },
);

export const getPaymentSettings = createBookingLoad('GET_PAYMENT_DETAIL', {
  idOf: ({ bookingId }: { bookingId: Id; countryCode?: string | null }) => bookingId,
  // Two requests in a row: the payment's detail supplies the uuid, and the uuid with the country
  // selects the setting. A failure of the first keeps the second from being sent.
  ask: async ({ countryCode }, { bookingId }) => {
    const { payment } = objectOf(await getPaymentDetailApi(bookingId));
    const uuid = payment?.payment_method_setting_uuid ?? '';
    const setting = await getDetailPaymentMethodSettingApi(uuid, countryCode);
    // An empty answer is turned into a failure, so a fulfilled load has a setting to store.
    if (!setting) throw SOMETHING_WRONG;
    return setting;
  },
  fail: reportStatus,
});

/** The booking's online payment, and then its settings. An empty id means the open booking. */
export const fetchCustomerPayment = createBookingLoad('VEHICLE/GET_CUSTOMER_PAYMENT', {
  // An empty text is falsy, so the shared code goes on to the held record's id.
  // `callWhichPaymentType` relies on that.
  idOf: (bookingId: Id) => bookingId,
  ask: async (_, { bookingId, dispatch }) => {
    const token = await dispatch(ensureFollowToken(bookingId));
    const query = { section_type: SECTION_TYPE.CUSTOMER_PAYMENT };
    const { payment, ...rest } = objectOf(await getSection(bookingId, query, token));
    // Fulfilling without a payment would end the repeated attempts that `getBookingDetail` sets
    // up, and the booking would seem to need none.
    if (!payment) throw SOMETHING_WRONG;
    return { object: { ...rest, payment } };
  },
  // This runs before the answer is stored, so the uuid and the country are handed over from the
  // answer and not read from the slice. Neither load is awaited, and a failure of theirs leaves
  // the payment's own load fulfilled.
  follow: ({ object }, _, { bookingId, dispatch }) => {
    dispatch(getOnlinePaymentDetailSetting({ uuid: object.payment.payment_method_setting_uuid }));
    dispatch(getPaymentSettings({ bookingId, countryCode: object.country_code }));
  },
});

/**
 * A 404 means that there is no such edit and becomes undefined; other failures, a 500 for example,
 * are thrown on and reject the load.
 */
const orNone = (error: ApiError): undefined => {
  if (error.status !== 404) throw error;
};

/** The payment of an edit that costs more. Without such an edit there is none. */
export const fetchCustomerQuotePayment = createBookingLoad('VEHICLE/GET_CUSTOMER_QUOTE_PAYMENT', {
  ask: async (_, { bookingId, dispatch }) => {
    const token = await dispatch(ensureFollowToken(bookingId));
    const query = { section_type: SECTION_TYPE.CUSTOMER_QUOTE_PAYMENT };
    return (await getSection(bookingId, query, token).catch(orNone))?.object?.payment;
  },
});

/** Loads the edit's payment anew when there is one, else the booking's. */
export const callWhichPaymentType = createAppThunk(
  'VEHICLE/CALL_WHICH_PAYMENT_TYPE',
  // biome-ignore lint/suspicious/noConfusingVoidType: it is dispatched without an argument
  (_: void, { dispatch, getState }) => {
    // Decides by the edit's payment that the slice holds now. The chosen load is only started, so
    // this operation is over before the payment has arrived.
    if (getState().vehicle.booking.quotePayment?.id) dispatch(fetchCustomerQuotePayment());
    else dispatch(fetchCustomerPayment(''));
  },
);

/**
 * Missing codes are sent as empty texts; the request is made even without a payment.
 */
export const fetchInstructionsOf = (payment?: BookingPaymentRecord | null) =>
  virtualAccountInstructionApi({
    virtualAccountNumber: payment?.code ?? '',
    bankCode: payment?.bank_code ?? '',
  });

export const fetchVirtualAccountInstruction = createBookingLoad(
  'VEHICLE/FETCH_VIRTUAL_ACCOUNT_INSTRUCTION',
  {
    // The payment is picked from the store when the load runs, so the caller passes none.
    ask: async (_, { getState }) => fetchInstructionsOf(getWatchedPayment(getState().vehicle)),
    fail: reportStatus,
  },
);

const NOT_PAID_ONLINE: ApiError = {
  message: 'payment_method_setting_uuid or countryCode are missing',
};

/** What a tip costs, and how small it may be, with the booking's way to pay. */
export const getPaymentTippingSetting = createBookingLoad('VEHICLE/GET_PAYMENT_SETTING_TIPPING', {
  ask: async (_, { getState }) => {
    const { payment, detail } = getState().vehicle.booking;
    const uuid = payment?.payment_method_setting_uuid;
    // Both values are needed before anything is asked. If the payment has not been loaded yet, the
    // load is rejected just as for a booking without an online payment.
    if (!uuid || !detail?.country_code) throw NOT_PAID_ONLINE;
    // The country goes out in capitals, so a record with "th" asks for "TH".
    return getPaymentSettingTippingApi(uuid, detail.country_code.toUpperCase());
  },
  fail: reportStatus,
});
