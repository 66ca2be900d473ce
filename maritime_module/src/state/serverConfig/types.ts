import type { Id, MapStyle, Received } from '@common/state/types';
import type { ServiceType } from '@maritime/core/constants';
import type { GoodInsurance, VaBank } from './answers';

/** `isError` tells of the last load; the entries of an earlier one stay. */
export type LclReferenceList<Entry> = { data: Entry[]; isError: boolean };

export type HandlingUnit = { id: Id } & Received<{
  description: string;
  adminDescription: string;
  iconUrl: string;
}>;
export type Commodity = { id: Id } & Received<{ aliasName: string; commodity: string }>;
export type AdditionalService = Received<{
  key: string;
  name: string;
  description: string;
  iconUrl: string;
  iconUrlActive: string;
}>;
export type TransportMode = Received<{ key: string; isDeleted: boolean }>;

export type { GoodInsurance, VaBank };

export type CancelReason = { id: Id } & Received<{ translations: Received<{ text: string }>[] }>;

/** `urlText` is the part of `text` that links to `urlLink`. */
export type TextLocale = Received<{ text: string; urlText: string; urlLink: string }>;
export type TextItem = Received<{ textLocale: TextLocale }>;
export type LclDynamicText = Received<{ textCode: string; text: string; textItems: TextItem[] }>;

export type LclFootNote = Received<{
  key: string;
  title: string;
  description: string;
  urlText: string;
  urlLink: string;
}>;

export type SettingsPair = { key: string; value?: string | null };

/** The carrier's settings. Once loaded, all but the fee are text: a switch is on when it is "true". */
type VeskSettings = Received<{
  transaction_fee_vesk: number;
  buff_depo_closing_time: string | number;
  day_buffer_final_stop: string | number;
  day_buffer_payment_deadline: string;
  icon_trucking_vendor: string | never[];
  insurance_policy_url: string;
  who_payment_transaction_fee: string | false;
  default_commodity: string;
  default_package_unit: string;
  enable_electronic_pod_feature: string;
  default_check_electronic_pod_bp: string;
  default_check_electronic_pod_nonbp: string;
}>;

/** A stored file's key, and an address to download it from. */
export type DownloadAddress = Received<{ key: string; value: string }>;

export type ReferenceEntries = {
  additionalServices: AdditionalService;
  handlingUnits: HandlingUnit;
  transportModes: TransportMode;
  ports: Record<string, unknown>;
  serviceTypes: Record<string, unknown>;
  commodities: Commodity;
};

/** Settings entries by their keys, such as `MaxWeightOfItem`. */
type ApplicationConfig = Record<string, Received<{ value: string | number }> | undefined>;

export type ServerConfigState = {
  [List in keyof ReferenceEntries]: LclReferenceList<ReferenceEntries[List]>;
} & {
  FTLAppConfig: null;
  FTLSettings: Record<string, unknown> | null;
  bookingConfig: Record<string, unknown>;
  appConfig: ApplicationConfig | null;
  veskSettings: VeskSettings;
  banks: VaBank[];
  /** The policies that step three has the customer accept. */
  disclaimers: TextItem[];
  goodInsurances: GoodInsurance[];
  goodInsuranceDynamictext?: TextLocale;
  goodsDescriptionDynamicText?: TextLocale;
  cancelReasons?: CancelReason[];
  /** Shown on step one while its map is hidden. */
  mapBackgroundImage?: string;
  mapStyle?: MapStyle[];
  footNotes: Record<ServiceType, LclFootNote[]>;
};
