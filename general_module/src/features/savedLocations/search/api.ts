/*
 * Sends the requests of the address search and unwraps their replies for the callers. Suggestions
 * and details come from the same endpoint, told apart by their parameters, and carry the same
 * session id. Saved locations have their own search path.
 */
import { Axios } from '@common/api/httpClient';
import { readList, recordsIn } from '@common/api/replies';
import { createUuid } from '@common/platform/uuid';
import type { Received } from '@common/state/types';
import { API_URL } from '@general/core/endpoints';
import type { SavedLocationRecord } from '../types';

export type Prediction = Received<{ place_id: string; description: string }>;

/** The places service bills the requests of one session together. */
export const mapSessionId = createUuid();

type AutoCompleteRequest = Received<{ address: string; country: string; language: string }>;

export const autoCompleteAddressApi = async ({
  address,
  country,
  language,
}: AutoCompleteRequest) => {
  const reply = await Axios.request<Received<{ predictions: Prediction[] }> | null>({
    url: API_URL.PLACE_AUTOCOMPLETE,
    params: { language, country, input: address, sessiontoken: mapSessionId },
  });
  return recordsIn(reply?.predictions);
};

/**
 * A reply that is null or has no data gives an empty list, which counts as a successful search
 * without matches.
 */
export const searchAddressInContactApi = async (search_text: string) => {
  const reply = await Axios.request<Received<{ data: SavedLocationRecord[] }> | null>({
    url: `${API_URL.MY_LOCATIONS}/search`,
    params: { search_text, text_start: false },
  }).then(readList);
  return reply?.data ?? [];
};

/**
 * Sends place_id where the suggestions send input. Only the first result is used; with none the
 * value is undefined, and AddressItem then keeps the search open.
 */
export const getDetailAddress = async (place_id: string) => {
  const reply = await Axios.request<Received<{ results: object[] }> | null>({
    url: API_URL.PLACE_AUTOCOMPLETE,
    params: { place_id, sessiontoken: mapSessionId },
  });
  return reply?.results?.[0];
};
