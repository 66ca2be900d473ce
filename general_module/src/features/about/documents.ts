/*
 * Picks the titles and addresses of the terms and the privacy policy. Titles follow market and
 * account kind; addresses come from the server configuration, or from the deployment settings if a
 * link is unusable.
 */
import { isWebAddress } from '@common/api/addresses';
import type { ServerConfig } from '@common/state/types';
import { translate } from '@general/translate';
import deployment from 'deployment-settings';

export type AboutItem = { title: string; url: string };

/** Any other market, and a code in capitals, reads the Thai titles. */
const marketOf = (code?: string | null) => (code === 'id' || code === 'ph' ? code : 'th');

/**
 * Builds the translation key: 'ph' with a business account gives tcTitle_bp_ph, while 'ID' gives
 * tcTitle_bp_th.
 */
export const getTCTitle = (code: string | null | undefined, isBusiness: boolean) =>
  translate(`tcTitle_${isBusiness ? 'bp' : 'non_bp'}_${marketOf(code)}`);

export const getPolicyTitle = (code?: string | null) => translate(`${marketOf(code)}PolicyTitle`);

const pageOr = (link: unknown, otherwise: string) => {
  // A missing link becomes the text 'undefined', which is no web address, so the fallback is used.
  const address = String(link).trim();
  return isWebAddress(address) ? address : otherwise;
};

export const documentsOf = (config: ServerConfig, isBusiness: boolean): AboutItem[] => [
  {
    title: getTCTitle(config.current_country_code, isBusiness),
    url: pageOr(config.tc_link?.[isBusiness ? 'bp' : 'non_bp'], deployment.legalPages.terms),
  },
  {
    title: getPolicyTitle(config.current_country_code),
    url: pageOr(config.privacy_policy_link, deployment.legalPages.privacy),
  },
];
