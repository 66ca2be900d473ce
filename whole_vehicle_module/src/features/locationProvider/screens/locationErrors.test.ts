/*
 * Each row gives a place and its params, then the text expected under the search box and the one
 * expected on the map. Both lookups run on the same place, so the table pins down where the two
 * differ.
 */
import '@sandbox/vehicleTexts';
import type { LocationProviderParams, PickedLocation } from '../types';
import { getMapError, getSearchError } from './locationErrors';

const FTL: LocationProviderParams = { from: 'FTL_FIRST_STEP' };
/**
 * With `isPickup` true the island flag is passed over and the service area error comes through
 * instead.
 */
const sea = (isPickup: boolean): LocationProviderParams => ({ from: 'LCL', lcl: { isPickup } });

const OSA = 'Outside service area.';
const ISLAND = "Can't edit to different island.";
/**
 * The search asks for the zone first and the map for the distance, so this place gets two
 * different texts.
 */
const ALL = { isFMZErr: true, isDistanceErr: true, isOSAError: true };

test.each<[PickedLocation, LocationProviderParams, string?, string?]>([
  [{}, FTL, undefined, undefined],
  [ALL, FTL, 'Outside Full Day radius ›', 'Address is not recognized ›'],
  [{ isOSAError: true, isFMZErr: true }, FTL, 'Outside Full Day radius ›', `${OSA} ›`],
  [{ isOutSideCountryErr: true, isOSAError: true }, FTL, `${OSA} ›`, `${OSA} ›`],
  [{ address: 'Depot' }, FTL, 'Address is not recognized', undefined],
  [{ lazyAddressErr: 'Add a street' }, FTL, 'Add a street', 'Add a street'],
  [{ isErrWhenChangeDiffIsland: true, isOSAError: true }, sea(false), ISLAND, ISLAND],
  [{ isErrWhenChangeDiffIsland: true, isOSAError: true }, sea(true), `${OSA} ›`, `${OSA} ›`],
])('%j', (place, params, inSearch, onMap) => {
  // The trailing mark stands for `isExplained`, so one string checks both fields.
  const told = (error: ReturnType<typeof getSearchError>) =>
    error && `${error.text}${error.isExplained ? ' ›' : ''}`;
  expect([told(getSearchError(place, params)), told(getMapError(place, params))]).toEqual([
    inSearch,
    onMap,
  ]);
});
