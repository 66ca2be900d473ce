import type { UserInfo } from '@common/state/types';

type AppConfig = {
  languageCode: string;
  countryCode: string;
  shipmentId: string;
  isSetupToken: boolean;
  dataFromNative?: { user?: UserInfo | null };
};

/** Set at every opening of the module. Read it when it is needed: the record is replaced whole. */
export let appConfig: AppConfig = {
  languageCode: 'en',
  countryCode: 'vn',
  shipmentId: '',
  isSetupToken: false,
};

export const setAppConfig = (values: Partial<AppConfig>) => {
  appConfig = { ...appConfig, ...values };
};
