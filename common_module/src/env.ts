// The selected environment record. Written once by the entry, before any other module loads.

export type FirebaseConfig = Partial<
  Record<
    | 'apiKey'
    | 'authDomain'
    | 'databaseURL'
    | 'projectId'
    | 'storageBucket'
    | 'messagingSenderId'
    | 'appId'
    | 'measurementId',
    string
  >
>;

/**
 * The numbered names run from dev2 to dev13; the first one is plain `dev`, and `dev1` does not
 * compile.
 */
export type EnvironmentName =
  'dev' | `dev${2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13}` | 'test' | 'stg' | 'prod';

/** Fields that only some records carry are optional: there are no defaults. */
export type EnvironmentRecord = {
  env: EnvironmentName;
  VERSION_API: string;
  VERSION_API_V3: string;
  ROOT_API: string;
  EX_API: string;
  GATEWAY_API_V1: string;
  GATEWAY_API_V2: string;
  CATALOG_V1?: string;
  CORE_API: string;
  FTL_API: string;
  CORE_SERVICE_V3: string;
  CORE_SERVICE_V4: string;
  KARVELLON_API: string;
  AUTH_SERVICE: string;
  AUTH_SERVICE_V2: string;
  PRICING_API: string;
  TALLY_SERVICE_V1?: string;
  PLACES_SERVICE: string;
  PLACES_SERVICE_V1?: string;
  PLACES_SERVICE_V2?: string;
  EWALLET_API_KEY: string;
  GOOGLE_API: string;
  GOOGLE_API_KEY: string;
  MAPBOX_API_KEY: string;
  /**
   * Each field of it is optional, so a record may leave out some keys and still compile.
   */
  FIREBASE_CONFIG: FirebaseConfig;
  FIREBASE_DATABASE_ROOT: 'production' | 'staging';
  DNS_SENTRY?: string;
  OPENPANEL_ID?: string;
  SEC_OPENPANEL?: string;
  OPENPANEL_API?: string;
  /**
   * A separate set with seven required entries. Some names repeat outer ones: `env.ROOT_API` and
   * `env.maritime.ROOT_API` are different fields.
   */
  maritime: Record<
    'ROOT_API' | 'VERSION' | 'PRICING_API' | 'CORE_API' | 'PAYMENT_API' | 'MAPBOX' | 'PLACES_API',
    string
  >;
  VERSION?: string;
  CP_KVLN_ANDROID_KEY: string;
  CP_KVLN_IOS_KEY: string;
  CP_QUELVANTROPE_ANDROID_KEY?: string;
  CP_QUELVANTROPE_IOS_KEY?: string;
  APP_VERSION_KVLN_ANDROID?: string;
  APP_VERSION_KVLN_IOS?: string;
  APP_VERSION_QLVT_ANDROID?: string;
  APP_VERSION_QLVT_IOS?: string;
  SOURCE_MAP_RELEASE_ID?: string;
};

/**
 * Empty until selectEnvironment runs, and the cast hides that: a field read too early is undefined
 * without a type error. Importers see the new record because an exported `let` is a live binding,
 * but a field copied into a constant while a module loads keeps its early value.
 */
export let env = {} as EnvironmentRecord;

/**
 * Replaces the record whole. Nothing is merged, so an optional field that the new record lacks is
 * undefined afterwards.
 */
export const selectEnvironment = (record: EnvironmentRecord) => {
  env = record;
};
