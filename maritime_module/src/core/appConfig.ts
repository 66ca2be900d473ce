type AppConfig = { languageCode: string; countryCode: string };

/** Set at every opening of the module. Read it when it is needed: the record is replaced whole. */
export let appConfig: AppConfig = { languageCode: 'en', countryCode: 'vn' };

export const setAppConfig = (values: Partial<AppConfig>) => {
  appConfig = { ...appConfig, ...values };
};
