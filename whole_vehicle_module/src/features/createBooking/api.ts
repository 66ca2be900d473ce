import { inBrackets } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { answer, list, number, type Read, record, shown } from '@common/api/read';
import { serverPopup } from '@common/api/serverPopup';
import type { FtlTimeType } from '@common/booking/enums';
import type { AddressComponent } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { debounce } from '@common/utils/throttle';
import { footNotes } from '@vehicle/booking/state/answers';
import { API_URL } from '@vehicle/core/endpoints';
import { type PaymentMethodSetting, paymentMethod } from '@vehicle/core/paymentMethod';
import * as answers from './answers';
import { extraServices } from './extras/answers';
import type { DriverPreferenceQuery } from './request/driverQuery';
import type { ExtraRequirementAttributes } from './request/formatChoices';
import type { CodPodStop, DocumentHandling, DriverFlow } from './state/types';

// An absent value is left out of the request. The client's failure record passes unchanged.

type RequestHeaders = Record<string, string | undefined>;

export type TallyRequest = {
  vehicle_type_id?: Id;
  time_type?: FtlTimeType;
  round_trip_discount: boolean;
  pickup_time?: string;
  company_id?: Id;
  full_day_selected_amount: number;
  locations_are_changed: boolean;
  eta_locations_id?: Id | null;
  locations_attributes: {
    address_components?: AddressComponent[];
    latitude?: number;
    longitude?: number;
    name?: string;
    need_cod: boolean;
    need_pod: boolean;
    cod_invoice_fees: number | '';
  }[];
  flow: 'tally';
  booking_id?: Id;
};

const get = (url: string, params?: object) => Axios.request({ url, params });

const post = (url: string, data: object, headers?: RequestHeaders) =>
  Axios.request({ url, method: 'POST', data, headers });

/** The estimate: price, distance and duration. */
export const fetchDistanceFeeV1Api = (data: TallyRequest, headers: RequestHeaders) =>
  post(API_URL.TALLY_CALCULATE, data, headers).then(answer('tally', answers.tallyReply));

/** The price of a booking. */
export const fetchDistanceFeeV2Api = (data: object, headers: RequestHeaders) =>
  post(API_URL.GET_PRICING_V4, data, headers).then(answer('price', answers.pricing));

/** The same service estimates long hauls. */
export const estimateLongHaulApi = (data: TallyRequest, headers: RequestHeaders) =>
  post(API_URL.GET_PRICING_V4, data, headers).then(answer('tally', answers.tallyReply));

type ExtraServicesRequest = {
  vehicle_type_id: Id;
  service_type_id?: Id;
  company_id: Id;
  time_type?: FtlTimeType;
  is_long_haul: boolean;
  is_full_day: boolean;
  /** The return leg included. */
  dropoff_count: number;
};

export const getExtraServicesApi = (params: ExtraServicesRequest) =>
  get(API_URL.EXTRA_SERVICES(params.vehicle_type_id), params).then(
    answer('extra services', extraServices),
  );

/** Who can be asked for this vehicle, in this area. */
export const getFavoriteDriverAmount = (params: {
  area_id?: Id | null;
  country_code?: string | null;
  include_fleet_driver: boolean;
  item_type: 'favorite';
  vehicle_type_id?: Id;
}) => get(API_URL.FAVORITE_DRIVER_AMOUNT, params).then(answer('favorite drivers', shown(number)));

export type CodPodFeeRequest = {
  time_type?: FtlTimeType;
  company_type_id?: Id;
  company_id?: Id;
  vehicle_type_id?: Id;
  document_handling?: DocumentHandling;
  locations?: CodPodStop[];
};

export const fetchCalculateCodPodApi = (data: CodPodFeeRequest) =>
  post(API_URL.CALCULATE_COD_POD, data).then(answer('papers', answers.codPodFee));

// --- Step two ---

export const fetchPopupAreaApi = (params: { area_id: Id; popup_type: string }) =>
  get(API_URL.POPUP_AREA(params.area_id), params).then(
    answer('popup', record({ object: serverPopup })),
  );

export const calculateFulldayTransitTimeApi = (data: {
  full_day_selected_amount: number;
  booking_extra_requirements_attributes: ExtraRequirementAttributes[];
  time_type?: FtlTimeType;
  company_id?: Id;
  vehicle_type_id?: Id;
  pickup_time?: string;
}) => post(API_URL.FULLDAY_TRANSIT_TIME, data).then(answer('transit time', answers.transitTime));

export const presignAttachmentApi = (data: {
  attachment: {
    id: null;
    document_content_type: string;
    document_file_name: string;
    document_file_size: number;
  };
}) => post(API_URL.UPLOAD_ATTACHMENT, data).then(answer('presigned file', answers.presignedFile));

/** The address is signed and may be anybody's: it gets none of the customer's headers. */
export const putFileApi = (url: string, file: Blob) =>
  Axios.request({
    url,
    method: 'PUT',
    data: file,
    headers: { 'Content-Type': 'application/octet-stream' },
    // The library would make JSON of what stands for a file on phones.
    transformRequest: [],
    ownHeadersOnly: true,
  });

// --- Drivers ---

const readDrivers = answer('drivers', answers.driverPage);

const getDrivers = (url: string, query: DriverPreferenceQuery) =>
  get(`${url}?${inBrackets(query)}`).then(readDrivers);

/** The first page by its query; a further one by what the page before says is next. */
export const getDriverPreference = (flow: DriverFlow, query: DriverPreferenceQuery | string) =>
  flow === 'new' && typeof query === 'object'
    ? getDrivers(API_URL.PREFERENCE_DRIVER, query)
    : get(`${API_URL.PREFERENCE_DRIVER}${query}`).then(readDrivers);

export const searchAssignDriverApi = (params: DriverPreferenceQuery) =>
  getDrivers(API_URL.SEARCH_DRIVER, params);

export type UnmetRequirements = Read<typeof answers.unmetRequirements>;

export const fetchRequirmentNotMetApi = (driverId: Id, data: DriverPreferenceQuery) =>
  post(API_URL.REQUIREMENT_NOT_MEET(driverId), data).then(
    answer('unmet requirements', answers.unmetRequirements),
  );

export const fetchDriverBlockingTimeApi = (params: { driver_id: Id; area_id?: Id | null }) =>
  get(API_URL.ASSIGN_BLOCKING_TIME(params.driver_id), params).then(
    answer('blocked times', answers.blockedTimes),
  );

export const putPrefenceDriverApi = (data: {
  customer_drivers_attributes: {
    item_type: 'favorite';
    driver_id?: Id;
    company_id?: Id;
    fleet_partner_id?: Id;
  }[];
  company_id?: Id;
}) => Axios.request({ url: API_URL.PREFERENCE_DRIVER_OLD, method: 'PUT', data });

// --- Around the price ---

export const checkingDiscountApi = (data: {
  code: string;
  locations_attributes: { latitude?: number; longitude?: number }[];
  service_type_id?: Id;
  area_id?: Id | null;
  country_code?: string | null;
}) => post(API_URL.DISCOUNT, data).then(answer('discount', answers.discount));

export const summaryStepApi = (params: {
  vehicle_type_id: Id;
  time_type?: FtlTimeType;
  is_surcharge: boolean;
}) =>
  get(API_URL.SUMMARY_STEP(params.vehicle_type_id), params).then(answer('foot notes', footNotes));

export const paymentGateWaySettingApi = (params: { country?: string | null }) =>
  get(API_URL.PAYMENT_GATEWAY_SETTING, params).then(
    answer('payment methods', list(shown(paymentMethod))),
  );

export const settingByAreaApi = (params: { area_id?: Id | null; section_type: string }) =>
  get(API_URL.SETTING_BY_AREA, params).then(answer('area settings', answers.areaSettings));

export const getWalletsApi = (params: { country_code?: string }) =>
  get(API_URL.GET_WALLETS, params).then(answer('wallets', answers.wallets));

// --- Booking and paying ---

const readEntry = answer('booking entry', answers.bookingEntry);

/** The ongoing ones of the customer, or of her company, that changed last. */
export const getLatestBookingsApi = (companyId?: Id) =>
  get(API_URL.MY_BOOKINGS, {
    scope: 'upcoming',
    per_page: 50,
    sort_dir: 'desc',
    sort_by: 'updated_at',
    booking_type: 'ftl',
    company_ids: companyId && [companyId],
  }).then(answer('latest bookings', answers.latestBookings));

/** Calls in quick succession make one booking, and all of them learn how that went. */
export const createBookingApi = debounce(
  (data: object, headers: RequestHeaders) =>
    post(API_URL.BOOKING_ENTRY, data, headers).then(readEntry),
  1000,
  { leading: true, trailing: false },
);

export const updateBookingApi = (data: object, bookingId: Id, headers: RequestHeaders) =>
  Axios.request({
    url: API_URL.UPDATE_BOOKING_ENTRY(bookingId),
    method: 'PUT',
    data,
    headers,
  }).then(readEntry);

/** Whether the method is still offered, and at the fees that the app knows. */
export const validPaymentMethodApi = (
  methodId: Id,
  data: PaymentMethodSetting['settings'] & { ceb?: true },
) =>
  post(API_URL.VALIDATE_PAYMENT_METHOD(methodId), data).then(
    answer('method validity', answers.methodValidity),
  );

export type PresignPaymentRequest = {
  action: 'payment';
  streamId: Id;
  transactionId?: Id | null;
  content: Record<string, unknown>;
};

const readPresigned = answer('presigned payment', answers.presignedPayment);

const getOwnerHeaders = (ownerId?: Id) => ({
  'x-owner': 'customer',
  'x-owner-id': ownerId?.toString(),
  'x-use-case': 'bookings',
});

export const presignPaymentVaApi = (data: PresignPaymentRequest, ownerId?: Id) =>
  post(API_URL.PAYMENT_PRESIGN_VA, data, getOwnerHeaders(ownerId)).then(readPresigned);

export const presignPayment2c2pApi = (
  data: PresignPaymentRequest,
  ownerId: Id | undefined,
  countryCode: string,
) =>
  post(API_URL.PAYMENT_PRESIGN_2C2P(countryCode), data, {
    ...getOwnerHeaders(ownerId),
    country_code: countryCode,
  });
