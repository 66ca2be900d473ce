/*
 * Builds the link to the public page of service areas: the country and language pick the page, and
 * the query says which kind of stop it is opened for.
 */
import { getStore } from '@common/state/store';
import deployment from 'deployment-settings';
import { COUNTRY_CODE, LANGUAGE } from '../state/enums';

const { karvellon, quelvantrope } = deployment.websites;

/**
 * Compares exactly, so both arguments have to arrive in lower case. The country decides first; the
 * language only chooses between pages within it.
 */
const pageFor = (country: string, language: string) => {
  if (country === COUNTRY_CODE.TH_CODE) {
    const start = language === LANGUAGE.THAILAND ? '/th' : '/th/en';
    return `${karvellon}${start}/delivery/service-area/`;
  }
  if (country === COUNTRY_CODE.ID_CODE) {
    return language === LANGUAGE.INDONESIA
      ? `${karvellon}/id/satu-kendaraan-area-layanan/`
      : `${karvellon}/id/en/smart-trucking/service-area/`;
  }
  return `${quelvantrope}/blog/quelvantrope-service-areas/`;
};

type MapLink = { countryCode?: string | null; isPickup?: boolean };

/** For code outside the screens. */
export const getAppStoreData = () => getStore().getState();

/** The public page with the map of the service areas. */
export const getMapLinkUrl = ({ countryCode, isPickup = false }: MapLink) => {
  const { appHeader, currentCountryCode } = getAppStoreData().setting;
  // An empty code falls through to the store's current country as well, and with neither the
  // general page is used.
  const country = String(countryCode || currentCountryCode || '').toLowerCase();
  const page = pageFor(country, String(appHeader?.['Accept-Language'] ?? '').toLowerCase());
  return `${page}?hide_address_checker=true${isPickup ? '' : '&is_destination=true'}`;
};
