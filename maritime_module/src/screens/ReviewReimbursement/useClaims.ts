import { useAppDispatch } from '@common/state/store';
import { useFTLId } from '@maritime/state/bookingDetail/hooks';
import { confirmReimbursement, fetchReimbursement } from '@maritime/state/bookingDetail/operations';
import type { ReimbursementItem } from '@maritime/state/bookingDetail/types';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { claimsOf, readStops, type Stop, toggleDispute } from './claims';

/** The driver's claims with the customer's ticks. The operations tell of their own failures. */
export const useClaims = (onBack: () => void) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const ftlId = useFTLId();
  const [stops, setStops] = useState<Stop[]>([]);

  const leave = useEffectEvent(onBack);
  useEffect(() => {
    if (!ftlId) return undefined;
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

  const confirm = async () => {
    const locationIds = stops.flatMap(({ id }) => id ?? []);
    const outcome = await dispatch(confirmReimbursement({ data: claimsOf(stops), locationIds }));
    if (confirmReimbursement.fulfilled.match(outcome) && navigation.isFocused()) onBack();
  };

  const toggle = (claim: ReimbursementItem) => setStops((held) => toggleDispute(held, claim));

  return { stops, toggle, confirm };
};
