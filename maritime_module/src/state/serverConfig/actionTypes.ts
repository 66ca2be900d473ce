// Slices load at start, operations when they are first used: the two meet here, by type.
import type { MapStyle } from '@common/state/types';
import type { ServiceType } from '@maritime/core/constants';
import { createAction } from '@reduxjs/toolkit';
import type { CancelReason, GoodInsurance, LclDynamicText, SettingsPair, VaBank } from './types';

/**
 * The keys are also the names of fields in the state: the slice walks them to add a fulfilled and
 * a rejected case for each list, and a thunk looks up its action type by the same key.
 */
export const REFERENCE_LIST_LOADS = {
  additionalServices: 'MARITIME/FETCH_ADDITIONAL_SERVICES',
  handlingUnits: 'MARITIME/FETCH_HANDLING_UNITS',
  transportModes: 'MARITIME/FETCH_TRANSPORT_MODES',
  ports: 'MARITIME/FETCH_PORTS',
  serviceTypes: 'MARITIME/FETCH_SERVICE_TYPES',
  commodities: 'MARITIME/FETCH_COMMODITIES',
} as const;

export const FETCH_FTL_CONFIG = 'MARITIME/FETCH_FTL_CONFIG';
export const FETCH_BANK_LIST = 'MARITIME/FETCH_BANK_LIST';
export const FETCH_DYNAMIC_TEXT_SETTING = 'MARITIME/FETCH_DYNAMIC_TEXT_SETTING';
export const FETCH_GOOD_INSURANCES = 'MARITIME/FETCH_GOOD_INSURANCES';
export const FETCH_LCL_SETTINGS = 'MARITIME/FETCH_LCL_SETTINGS';
export const FETCH_CANCEL_REASONS = 'MARITIME/FETCH_CANCEL_REASON_LCL';
export const FETCH_BACKGROUND_IMAGE = 'MARITIME/SERVER_CONFIG/MAP_BACKGROUND_IMAGE';
export const FETCH_MAP_STYLE = 'MARITIME/SERVER_CONFIG/MAP_STYLE';
export const FETCH_FOOT_NOTES = 'MARITIME/SERVER_CONFIG/FETCH_FOOT_NOTES';

/**
 * An async thunk of Redux Toolkit ends a successful run with its own type plus `/fulfilled`, so a
 * creator made here matches that action without the thunk being imported. For `FETCH_BANK_LIST`
 * the type is `MARITIME/FETCH_BANK_LIST/fulfilled`.
 */
const fulfilled = <Result>(type: string) => createAction<Result>(`${type}/fulfilled`);

export const banksLoaded = fulfilled<VaBank[]>(FETCH_BANK_LIST);
export const dynamicTextsLoaded = fulfilled<LclDynamicText[]>(FETCH_DYNAMIC_TEXT_SETTING);
export const goodInsurancesLoaded = fulfilled<GoodInsurance[]>(FETCH_GOOD_INSURANCES);
export const lclSettingsLoaded = fulfilled<SettingsPair[]>(FETCH_LCL_SETTINGS);
export const cancelReasonsLoaded = fulfilled<CancelReason[]>(FETCH_CANCEL_REASONS);
/**
 * Undefined has to stay a legal payload: the load of the picture ends as fulfilled even when the
 * request has failed.
 */
export const backgroundImageLoaded = fulfilled<string | undefined>(FETCH_BACKGROUND_IMAGE);
export const mapStyleLoaded = fulfilled<MapStyle[] | undefined>(FETCH_MAP_STYLE);
/**
 * The service type travels with the notes because the reducer files them under it.
 */
export const footNotesLoaded = fulfilled<{
  footNotes: LclDynamicText[];
  serviceType?: ServiceType;
}>(FETCH_FOOT_NOTES);
