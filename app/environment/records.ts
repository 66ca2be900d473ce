/*
 * Builds the full record of addresses, keys and versions for one environment name. The merged
 * settings give the hosts and keys, and paths are appended to them here. Fields that differ
 * between environments are spread in at the end under a condition, so in the other environments
 * the key is absent rather than empty.
 */
import type { EnvironmentName, EnvironmentRecord } from '@common/env';
import { isDevelopment, settingsOf } from './settings';

/**
 * The order in each pair matters: Android is read as index 0 and iOS as index 1. The KVLN and QLVT
 * fields share the pair, so stg gives 28 to both Android fields and 26 to both iOS ones.
 */
const APP_VERSIONS: Partial<Record<EnvironmentName, readonly [android: string, ios: string]>> = {
  stg: ['28', '26'],
  prod: ['65', '73'],
};

/** Some development environments lack services. */
const WITHOUT_TALLY = ['dev', 'dev5', 'dev6', 'dev7', 'dev8', 'dev9', 'dev10', 'dev13'];
/**
 * dev3 has the tally service and the second places version, but not the first. The names taken
 * over from the list above lack all three.
 */
const WITHOUT_FIRST_PLACES = [...WITHOUT_TALLY, 'dev3'];

export const environmentRecord = (name: EnvironmentName): EnvironmentRecord => {
  const own = settingsOf(name);
  // Besides the gateway path, this decides whether KARVELLON_API stands on the cargo or the core
  // host, and whether the record gets VERSION or the OpenPanel and QUELVANTROPE fields.
  const development = isDevelopment(name);
  // Development environments share a gateway host and are told apart by path: dev4 gets the
  // gateway followed by /dev4, so its GATEWAY_API_V1 ends in /dev4/v1. For stg, test and prod the
  // setting is used as it is.
  const gateway = development ? `${own.gateway}/${name}` : own.gateway;
  const pricing = `${own.pricing}/api`;
  // Undefined except for stg and prod; spreading that adds no APP_VERSION fields.
  const versions = APP_VERSIONS[name];

  return {
    env: name,
    VERSION_API: 'v1',
    VERSION_API_V3: 'v3',
    ROOT_API: gateway,
    EX_API: gateway,
    GATEWAY_API_V1: `${gateway}/v1`,
    GATEWAY_API_V2: `${gateway}/v2`,
    CORE_API: own.core,
    FTL_API: `${own.core}/api`,
    CORE_SERVICE_V3: `${own.core}/api/v3`,
    CORE_SERVICE_V4: `${own.core}/api/v4`,
    KARVELLON_API: `${development ? own.cargo : own.core}/cargo_api`,
    AUTH_SERVICE: `${own.auth}/api/v1/authentication/convert_token`,
    AUTH_SERVICE_V2: `${own.auth}/api/v2`,
    PRICING_API: pricing,
    PLACES_SERVICE: `${own.places}/api`,
    EWALLET_API_KEY: `${own.ewallet}/api`,
    GOOGLE_API: `${own.google}/maps/api`,
    GOOGLE_API_KEY: own.googleKey,
    MAPBOX_API_KEY: own.mapboxKey,
    FIREBASE_CONFIG: own.firebase,
    FIREBASE_DATABASE_ROOT: name === 'prod' ? 'production' : 'staging',
    maritime: {
      ROOT_API: gateway,
      VERSION: 'v1',
      PRICING_API: pricing,
      CORE_API: own.core,
      PAYMENT_API: name === 'test' || name === 'prod' ? '' : `${own.payment}/api/v1`,
      MAPBOX: own.mapboxMatrix,
      PLACES_API: name === 'test' ? '' : `${own.places}/api`,
    },
    CP_KVLN_ANDROID_KEY: own.updateKeys.karvellonAndroid ?? '',
    CP_KVLN_IOS_KEY: own.updateKeys.karvellonIos ?? '',

    ...(name !== 'dev' && { CATALOG_V1: `${gateway}/v1/catalog`, DNS_SENTRY: own.sentryDsn }),
    ...(!WITHOUT_TALLY.includes(name) && {
      TALLY_SERVICE_V1: `${own.tally}/api/v1`,
      PLACES_SERVICE_V2: `${own.places}/api/v2`,
    }),
    ...(!WITHOUT_FIRST_PLACES.includes(name) && { PLACES_SERVICE_V1: `${own.places}/api/v1` }),
    ...(name === 'dev2' && { OPENPANEL_ID: '', SEC_OPENPANEL: '', OPENPANEL_API: '' }),
    ...(development
      ? { VERSION: 'v1' }
      : {
          OPENPANEL_ID: own.openPanelId,
          SEC_OPENPANEL: own.openPanelSecret,
          OPENPANEL_API: `${own.openPanel}/api`,
          CP_QUELVANTROPE_ANDROID_KEY: own.updateKeys.quelvantropeAndroid ?? '',
          CP_QUELVANTROPE_IOS_KEY: own.updateKeys.quelvantropeIos ?? '',
        }),
    ...(versions && {
      APP_VERSION_KVLN_ANDROID: versions[0],
      APP_VERSION_KVLN_IOS: versions[1],
      APP_VERSION_QLVT_ANDROID: versions[0],
      APP_VERSION_QLVT_IOS: versions[1],
    }),
    ...(name === 'prod' && { SOURCE_MAP_RELEASE_ID: '' }),
  };
};
