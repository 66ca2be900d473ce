import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { Id, RootState } from '@common/state/types';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { resetBookings } from '../state/bookingsSlice';
import { useIsWalletStale, useUser } from '../state/hooks';
import { fetchBookingCards, getWallet } from '../state/operations';

const selectCountry = ({ setting }: RootState) => setting.currentCountryCode;

/** Loads for another account, and the wallet also in another country or after a top-up. */
export const ForceReloadBookingCards = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { id, company } = useUser();
  const companyId = company?.id;
  const country = useAppSelector(selectCountry);
  const isWalletStale = useIsWalletStale();
  const loaded = useRef<{ id?: Id | null; companyId?: Id | null; country?: string | null }>({});

  useEffect(() => {
    if (!isFocused) return;
    const before = loaded.current;
    loaded.current = { id, companyId, country };
    if (!id) return void dispatch(resetBookings());

    const isOtherAccount = id !== before.id || companyId !== before.companyId;
    if (isOtherAccount) dispatch(fetchBookingCards());
    if (isOtherAccount || country !== before.country || isWalletStale) dispatch(getWallet());
  }, [dispatch, isFocused, id, companyId, country, isWalletStale]);

  return null;
};
