/*
 * Builds and sends the requests for the carrier's settings, reference lists, texts and pictures,
 * and returns a promise of each reply. Requests other than the one for download addresses pass
 * through `get`, which adds the module's headers. Some replies go through a reader before they are
 * returned, such as the banks and the insurances; others are handed on as they come, for the
 * thunks to check. The background picture, the disclaimers and the download addresses keep their
 * promises in module state, so that repeated calls share one request.
 */
import { segment } from '@common/api/addresses';
import { Axios, type RequestOptions } from '@common/api/httpClient';
import { answer } from '@common/api/read';
import { readBareList, readList } from '@common/api/replies';
import type { Id, MapStyle, Received } from '@common/state/types';
import { SERVICE_TYPE, type ServiceType } from '@maritime/core/constants';
import { MARITIME_API_URL, maritimeHeader, productHeader } from '@maritime/core/endpoints';
import { banks, insurances } from './answers';
import type {
  CancelReason,
  DownloadAddress,
  LclDynamicText,
  ReferenceEntries,
  SettingsPair,
} from './types';

export type ListReply<Entry> = { data?: Entry[] | null } | null;
type Locale = { languageCode: string; countryCode?: string };

const CULTURES = new Map([
  ['en', 'en-US'],
  ['th', 'th-TH'],
  ['id', 'id-ID'],
]);

/**
 * A language that isn't in the map gives an empty string, so the address then ends with `culture=`
 * and no value.
 */
export const getCulture = (languageCode: string) => CULTURES.get(languageCode) ?? '';

/**
 * The caller's headers are spread last and so replace the module's: the bank list relies on this
 * order to blank `Authorization`.
 */
const get = <Body>(url: string, { headers, params }: RequestOptions = {}) =>
  Axios.request<Body>({ url, params, headers: { ...maritimeHeader, ...headers } });

/**
 * Only the language reaches the address; the country is ignored. With `id` it ends in
 * `?culture=id-ID`. The `?` is added here, so the address passed in must not have a query yet.
 */
const inCulture = (url: string, { languageCode }: Locale) =>
  `${url}?culture=${getCulture(languageCode)}`;

const getList = <List extends keyof ReferenceEntries>(url: string, locale?: Locale) =>
  get<ListReply<ReferenceEntries[List]>>(locale ? inCulture(url, locale) : url);

/**
 * A list is sent as one name repeated: `['a b', 'c']` under `keys` gives `keys=a%20b` and
 * `keys=c`. Names aren't encoded, only values.
 */
const pairs = (name: string, values: readonly string[]) =>
  values.map((value) => `${name}=${encodeURIComponent(value)}`);

export const getAdditionalServiceApi = (locale: Locale) =>
  getList<'additionalServices'>(MARITIME_API_URL.ADDITIONAL_SERVICES, locale);

export const getHandlingUnitApi = (locale: Locale) =>
  getList<'handlingUnits'>(MARITIME_API_URL.HANDLE_UNIT, locale);

export const getTransportModeApi = (locale: Locale) =>
  getList<'transportModes'>(MARITIME_API_URL.TRANSPORT_TYPE, locale);

export const getPortListApi = (locale: Locale) =>
  getList<'ports'>(MARITIME_API_URL.PORT_LIST, locale);

export const getServiceTypeApi = () => getList<'serviceTypes'>(MARITIME_API_URL.SERVICE_TYPES);

export const getCommoditiesApi = () => getList<'commodities'>(MARITIME_API_URL.COMMODITIES);

export const getLocationTypesApi = (locale: Locale) =>
  get(inCulture(MARITIME_API_URL.LOCATION_TYPE, locale));

export const getLocationServicesApi = (locale: Locale) =>
  get(inCulture(MARITIME_API_URL.LOCATION_SERVICES, locale));

export const getConfigurationAppApi = (customerId: Id) =>
  get(`${MARITIME_API_URL.GET_ALL_SETTINGS}/customer/${segment(customerId)}`);

/**
 * No `?` is added here, so the address constant itself must end in whatever goes before the
 * parameter.
 */
export const getFTLConfigApi = ({ countryCode }: { countryCode: string }) =>
  get(`${MARITIME_API_URL.TIME_TRACKING}country_code=${encodeURIComponent(countryCode)}`);

type BackgroundReply = Received<{
  object: Received<{ booking_step_1_background_image_url: string }>;
}>;
let background: Promise<BackgroundReply | null> | undefined;

/** Asked once in a run of the app, even if that fails: step one does well without the picture. */
export const getBookingStep1GroundImageApi = () => {
  // The promise is stored, not its result, so a call made while the first request is under way
  // shares it too.
  background ??= get<BackgroundReply | null>(MARITIME_API_URL.BOOKING_STEP1_BACKGROUND);
  return background;
};

/** The list is public: the customer's token stays at home. */
export const getBankListApi = () =>
  get(MARITIME_API_URL.BANKS, { headers: { Authorization: '' } }).then(answer('banks', banks));

export const getDynamicTexts = (codes: readonly string[]) => {
  // Each pair brings its own `&`, so the query also ends with one: `a` and `b` give
  // `codes=a&codes=b&`.
  const query = pairs('codes', codes).map((pair) => `${pair}&`);
  return get<ListReply<LclDynamicText>>(`${MARITIME_API_URL.DYNAMIC_TEXTS}?${query.join('')}`);
};

const disclaimers = new Map<string, Promise<unknown>>();

/** Asked once for each locale in a run of the app. */
export const getDisclaimersApi = (locale: string) => {
  // The promise stays in the map whatever becomes of it, so a locale whose request failed gets the
  // same rejection again.
  const reply = disclaimers.get(locale) ?? get(MARITIME_API_URL.DISCLAIMERS(locale));
  disclaimers.set(locale, reply);
  return reply;
};

export const getInsuranceApi = () =>
  get(MARITIME_API_URL.INSURANCES).then(answer('insurances', insurances));

export const getLCLSettingsApi = (keys: readonly string[]) =>
  get<ListReply<SettingsPair>>(`${MARITIME_API_URL.LCL_SETTINGS}?${pairs('keys', keys).join('&')}`);

export const getCancelReasonsLCLApi = (
  kind: Received<{ category: string; subCategory: string }>,
) => {
  const headers = Axios.getHeader();
  // The locale is read from the client's current headers at each call, under either spelling of
  // the name, so callers don't pass one.
  const locale = headers['accept-language'] ?? headers['Accept-Language'];
  return get<ListReply<CancelReason>>(MARITIME_API_URL.CANCEL_REASONS, {
    params: { locale, ...kind },
  }).then(readList);
};

export const fetchMapStyleApi = () =>
  get<MapStyle[] | null>(MARITIME_API_URL.MAP_STYLE).then(readBareList);

/**
 * Without a service type the D2D notes are asked for. The slice files them by the same fallback,
 * so the two must change together.
 */
export const getFootNotesApi = (serviceType?: ServiceType | null) =>
  get<ListReply<LclDynamicText>>(MARITIME_API_URL.FOOT_NOTES(serviceType || SERVICE_TYPE.D2D));

/**
 * Keyed by the array itself, not by its contents: an equal list in a new array makes a new
 * request. The weak map lets an entry go once its array is no longer used.
 */
const downloads = new WeakMap<readonly string[], Promise<DownloadAddress[] | null>>();

/** Where stored files can be downloaded, in the order of their keys. One request for one list. */
export const getImageFromAWSPathApi = (keys: readonly string[]) => {
  const query = pairs('streamId', keys).map((pair) => `&${pair}`);
  const reply =
    downloads.get(keys) ??
    Axios.request<DownloadAddress[] | null>({
      url: `${MARITIME_API_URL.DOWNLOAD_URL}?${query.join('')}`,
      headers: productHeader,
    });
  downloads.set(keys, reply);
  return reply;
};
