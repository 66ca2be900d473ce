import { Axios } from '@common/api/httpClient';
import type { FtlTimeType } from '@common/booking/enums';
import type { AddressComponent } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { API_URL } from '@vehicle/core/endpoints';
import type { ExtraServicesReply, PricingResponse, TallyResponse } from './state/types';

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
  eta_locations_id?: Id;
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

/** The estimate: price, distance and duration. */
export const fetchDistanceFeeV1Api = (data: TallyRequest, headers: RequestHeaders) =>
  Axios.request<{ object?: TallyResponse } | undefined>({
    url: API_URL.TALLY_CALCULATE,
    method: 'POST',
    data,
    headers,
  });

/** The price of a booking. It also estimates long hauls. */
export const fetchDistanceFeeV2Api = <Reply = PricingResponse>(
  data: object,
  headers: RequestHeaders,
) => Axios.request<Reply>({ url: API_URL.GET_PRICING_V4, method: 'POST', data, headers });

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
  Axios.request<ExtraServicesReply | undefined>({
    url: API_URL.EXTRA_SERVICES(params.vehicle_type_id),
    params,
  });

/** Who can be asked for this vehicle, in this area. */
export const getFavoriteDriverAmount = (params: {
  area_id?: Id | null;
  country_code?: string | null;
  include_fleet_driver: boolean;
  item_type: 'favorite';
  vehicle_type_id?: Id;
}) => Axios.request<number>({ url: API_URL.FAVORITE_DRIVER_AMOUNT, params });

export type CodPodFeeRequest = {
  time_type?: FtlTimeType;
  company_type_id?: Id;
  company_id?: Id;
  vehicle_type_id?: Id;
  document_handling?: DocumentHandling;
  locations?: CodPodStop[];
};
export type DocumentHandling = {
  latitude?: number;
  longitude?: number;
  last_drop_off_latitude?: number;
  last_drop_off_longitude?: number;
};
export type CodPodStop = {
  latitude?: number;
  longitude?: number;
  cod_invoice_fees: number;
  need_cod: boolean;
  need_pod: boolean;
};

export const fetchCalculateCodPodApi = (data: CodPodFeeRequest) =>
  Axios.request<{ fees?: number; error_message?: string } | undefined>({
    url: API_URL.CALCULATE_COD_POD,
    method: 'POST',
    data,
  });
