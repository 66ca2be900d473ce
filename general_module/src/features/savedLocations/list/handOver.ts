/*
 * Sends a chosen location to whatever opened the list. A table turns the opener's name into a
 * target, and the same table tells the list whether to offer a set button at all. The thunk then
 * branches on the target: it opens a route with the location, calls the host, or puts the contact
 * in the store and then opens document return. Except for the sea picker, which returns early,
 * each path ends by clearing the selection.
 */
import { CommonMoengage } from '@common/analytics/moengage';
import { openRoute } from '@common/navigation/navigation';
import { CREATE_STACK, Modules } from '@common/navigation/routes';
import { updateContactFromMyLocationsToDocumentReturn } from '@common/state/actions';
import type { AppThunk } from '@common/state/types';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import type { GeneralScreens } from '@general/core/navigation';
import { setSelectedId } from '../locationsSlice';
import { saveLocationThunkFn } from '../operations';
import { componentsOf, positionOf, toLocationItem } from '../records';
import type { SavedLocationRecord } from '../types';

type Target = 'returnOfBooking' | 'returnOfForm' | 'firstStep' | 'seaPicker' | 'host';

/** The openers that wait for a location, and where it goes for each. */
const TARGETS = new Map<unknown, Target>([
  ['DOCUMENT_RETURN_SCREEN_BOOKING_DETAIL', 'returnOfBooking'],
  ['DOCUMENT_RETURN_SCREEN_STEP_TWO', 'returnOfForm'],
  ['FirstStepScreen', 'firstStep'],
  ['CreateBooking', 'firstStep'],
  ['FTL_FIRST_STEP', 'firstStep'],
  ['LCL', 'seaPicker'],
  ['DocumentReturn', 'host'],
]);

const PICKUP_KEY = 'location-picker-pickup';

/**
 * A missing opener isn't a key of the table, so it gives false like an unknown one.
 */
export const isBookingOpener = (navigateFrom?: string | null) => TARGETS.has(navigateFrom);

type Opener = GeneralScreens['MyLocationScreen'] & { navigateFrom?: string | null };

/** Brings a chosen location to whoever opened the list. */
export const handOverLocation =
  (record: SavedLocationRecord, opener: Opener): AppThunk =>
  (dispatch) => {
    const { navigateFrom, itemAtIndex, locationKey, locationIndex } = opener;
    const target = TARGETS.get(navigateFrom);
    // Positions are counted from one: index 0 is sent as 1, and a missing index as undefined. The
    // host branch doesn't call this.
    const track = (sentTo?: string) =>
      CommonMoengage.trackSetLocation({
        source: 'My location (saved location)',
        isOSA: false,
        product: target === 'seaPicker' ? 'LCL' : 'FTL',
        latLng: positionOf(record),
        position: locationIndex == null ? undefined : locationIndex + 1,
        sentTo,
      });

    if (target === 'seaPicker') {
      track();
      return openRoute(Modules.LOCATION_PROVIDER, {
        location: toLocationItem(record),
        from: 'MY_LOCATION_SCREEN',
        forLclCreation: true,
      });
    }

    if (target === 'firstStep') {
      // The same item is saved and sent on; the save also gets the address detail, with null
      // turned into undefined.
      const data = toLocationItem(record);
      const address_detail = record.address_detail ?? undefined;
      dispatch(saveLocationThunkFn({ ...data, address_detail }));
      track();
      const shouldCheckPickup = locationKey === PICKUP_KEY;
      openRoute(Modules.CREATION_STACK, {
        stack: CREATE_STACK.FIRST_STEP_SCREEN,
        firstStepParams: { geoLocation: { key: locationKey ?? '', data, shouldCheckPickup } },
      });
    } else if (target === 'host') {
      // The host gets the full record rather than a converted item, with the index of the opener's
      // entry beside it.
      GeneralHostBridge.onMyLocationItemSet({ object: { ...record, itemAtIndex }, navigateFrom });
    } else {
      // Both document-return targets share this branch. The contact is dispatched before the route
      // opens, because the route's params carry no location; they just tell a booking's detail
      // from the form.
      track('document return');
      dispatch(
        updateContactFromMyLocationsToDocumentReturn({
          name: record.name ?? undefined,
          phone: record.phone ?? undefined,
          address: record.address ?? undefined,
          location: positionOf(record),
          addressComponents: componentsOf(record),
        }),
      );
      openRoute(
        Modules.DOCUMENT_RETURN,
        target === 'returnOfBooking' ? { navigateFromDetail: true, mode: 'editable' } : undefined,
      );
    }
    dispatch(setSelectedId(null));
  };
