/*
 * Fetches the claims for the open booking, keeps them with the ticks in local state and sends them
 * back on confirm. A failed fetch leaves the screen; a failed confirmation stays on it with the
 * ticks kept.
 */
import { useAppDispatch } from '@common/state/store';
import { useFirstPress } from '@common/utils/useFirstPress';
import { useFTLId } from '@maritime/state/bookingDetail/hooks';
import { confirmReimbursement, fetchReimbursement } from '@maritime/state/bookingDetail/operations';
import type { ReimbursementItem } from '@maritime/state/bookingDetail/types';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { claimsOf, readStops, type Stop, toggleDispute } from './claims';

/** Until the loading view covers the button. */
const QUIET_MS = 1000;

/** The driver's claims with the customer's ticks. The operations tell of their own failures. */
export const useClaims = (onBack: () => void) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const ftlId = useFTLId();
  const [stops, setStops] = useState<Stop[]>([]);

  // Uses the latest onBack without being a dependency, so a new function doesn't fetch again and
  // wipe the ticks.
  const leave = useEffectEvent(onBack);
  useEffect(() => {
    if (!ftlId) return undefined;
    // Set to false on cleanup, so a late answer can't fill or close a screen that has moved on.
    let isWanted = true;
    dispatch(fetchReimbursement()).then((outcome) => {
      if (!isWanted) return;
      if (fetchReimbursement.fulfilled.match(outcome)) setStops(readStops(outcome.payload));
      else leave();
    });
    return () => {
      isWanted = false;
    };
  }, [dispatch, ftlId]);

  const press = useFirstPress(QUIET_MS);
  const confirm = () =>
    press(async () => {
      // Stops without an id are left out: 1, null, 2 gives [1, 2].
      const locationIds = stops.flatMap(({ id }) => id ?? []);
      const outcome = await dispatch(confirmReimbursement({ data: claimsOf(stops), locationIds }));
      // The customer may have left meanwhile; going back then would close another screen.
      if (confirmReimbursement.fulfilled.match(outcome) && navigation.isFocused()) onBack();
    });

  const toggle = (claim: ReimbursementItem) => setStops((held) => toggleDispute(held, claim));

  return { stops, toggle, confirm };
};
