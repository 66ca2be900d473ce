/*
 * Gives components their view of the booking form, mostly by wrapping one selector in a hook.
 * Values that are computed, such as route times and totals, go through memoized selectors, so a
 * component redraws when the result changes and not on every action. Hooks for a single item take
 * its index and tolerate an item that is gone.
 */
import { createSelector, lruMemoize } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { shallowEqual } from 'react-redux';
import { type MaritimeState, useSelector } from '../hooks';
import { selectHandlingUnits } from '../serverConfig/selectors';
import { selectGoodInsurance, selectTargetPrices } from './prices';
import { isSameSlot } from './reducers/items';
import { WHO_ENUM } from './rules/locations';
import { getRouteTimes } from './rules/routeTimes';
import { calculateItemSummary } from './rules/summary';
import * as read from './selectors';
import type { ItemErrorName, ItemField } from './types';

export const useServiceType = () => useSelector(read.selectServiceType);
export const useGetIsD2D = () => useSelector(read.selectIsD2D);
export const useEditMode = () => useSelector(read.selectIsEditMode);
export const useDuplicateMode = () => useSelector(read.selectIsDuplicateMode);
export const usePaymentMethod = () => useSelector(read.getPayMethod);
export const useActiveScheduleIndexes = () => useSelector(read.selectActiveScheduleIndexes);
export const useShipSchedules = () => useSelector(read.selectShipSchedules);
export const useActiveSchedules = () => useSelector(read.getActiveSchedules);
export const usePortInfo = () => useSelector(read.selectPortInfo);
export const useRouteAddress = () => useSelector(read.selectRouteAddress);
export const useCoordinates = () => useSelector(read.selectCoordinates);
export const usePickupTime = () => useSelector(read.selectPickupTime);
export const useGoodInsurance = () => useSelector(selectGoodInsurance);
export const useTargetPrices = () => useSelector(selectTargetPrices);

// These two hold translated words, so the language is one of their inputs.
const selectLanguage = ({ app }: MaritimeState) => app.language;

/**
 * The language isn't passed on by name to the calculation. It is listed so that a switch of
 * language discards the cached result.
 */
const selectRouteTime = createSelector(
  [
    read.getActiveSchedules,
    ({ serverConfig }: MaritimeState) => serverConfig.veskSettings.day_buffer_final_stop,
    selectLanguage,
  ],
  (sailings, bufferDays) => getRouteTimes(sailings, bufferDays),
);
/**
 * When a new result is shallowly equal to the last one, the old object is returned. The comparison
 * goes one level deep, so a fresh nested object would count as a change.
 */
const selectSummary = createSelector(
  [read.selectGoodItems, selectHandlingUnits, selectLanguage],
  (items, units) => calculateItemSummary(items, units),
  // Typing that changes no total doesn't redraw the totals.
  { memoize: lruMemoize, memoizeOptions: { resultEqualityCheck: shallowEqual } },
);

export const useRouteTime = () => useSelector(selectRouteTime);
export const useGetSummary = () => useSelector(selectSummary);

export const useGoodItems = () => useSelector(read.selectGoodItems);
export const useForceValidation = () => useSelector(read.selectForceValidation);

/** Nothing for a card that has just been removed. */
export const useItemData = <Field extends ItemField>(index: number, name: Field) =>
  useSelector((state) => read.selectGoodItems(state)[index]?.[name]);

/**
 * These three share the single error named dimension, so a fault in one marks the fields of all
 * three.
 */
const DIMENSIONS: ItemErrorName[] = ['length', 'width', 'height'];

export const useItemError = (index: number, name: ItemErrorName) =>
  useSelector((state) =>
    Boolean(
      read.selectGoodItems(state)[index]?.errors?.[DIMENSIONS.includes(name) ? 'dimension' : name],
    ),
  );

/**
 * Missing values become empty text, and the object keeps its identity until one of the three
 * changes, so it can serve as a dependency or a prop.
 */
export const useItemDimensions = (index: number) => {
  const length = useItemData(index, 'length') ?? '';
  const width = useItemData(index, 'width') ?? '';
  const height = useItemData(index, 'height') ?? '';
  return useMemo(() => ({ length, width, height }), [length, width, height]);
};

/**
 * True while an upload is listed for exactly this file position of this item.
 */
export const useIsUploading = (itemIndex: number, fileIndex: number) =>
  useSelector(({ createBooking }) =>
    createBooking.uploads.some((upload) => isSameSlot(upload, { itemIndex, fileIndex })),
  );

export const DEFAULT_ITEM_DATA = { unitQuantity: 1, description: '', additionalServices: [] };
/**
 * Kept outside the hook so that an empty form yields the same array on every render.
 */
const DEFAULT_ITEMS = [DEFAULT_ITEM_DATA];

export const useInitialGoodItems = () => {
  const items = useGoodItems();
  return items.length ? items : DEFAULT_ITEMS;
};

type Side = (typeof WHO_ENUM)[keyof typeof WHO_ENUM];

/**
 * Any side other than the pickup reads the destination's contact.
 */
export const useContactInfo = (side: Side) =>
  useSelector(side === WHO_ENUM.PICKUP ? read.selectPickUpContact : read.selectDestinationContact);

/**
 * The pickup time comes back for both sides, as the whole record with its loading flag.
 */
export const useBookingAddressInfo = (side: Side) => {
  // A pickup port is shown by its portNameId, and by its address when that is empty. Selecting the
  // finished text avoids a redraw when other parts of the address change.
  const address = useSelector(({ createBooking: form }) =>
    side === WHO_ENUM.PICKUP
      ? form.pickUpAddress?.portNameId || form.pickUpAddress?.address
      : form.destinationAddress?.address,
  );
  const pickupTime = useSelector(({ createBooking }) => createBooking.pickupTime);
  return { address: address ?? '', pickupTime };
};
