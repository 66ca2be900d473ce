import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { Id, RootState } from '@common/state/types';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { resetBookings } from '../state/bookingsSlice';
import { useIsWalletStale, useUser } from '../state/hooks';
import { fetchBookingCards, getWallet } from '../state/operations';

const selectCountry = ({ setting }: RootState) => setting.currentCountryCode;

type Loaded = {
  id?: Id | null;
  companyId?: Id | null;
  /** Another one after each sign-in: an expired session has been refused everything. */
  token?: string | null;
  country?: string | null;
};

/** Loads for another account, and the wallet also in another country or after a top-up. */
export const ForceReloadBookingCards = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { id, company, access_token: token } = useUser();
  const companyId = company?.id;
  const country = useAppSelector(selectCountry);
  const isWalletStale = useIsWalletStale();
  const loaded = useRef<Loaded>({});

  useEffect(() => {
    const before = loaded.current;
    const isOtherAccount =
      id !== before.id || companyId !== before.companyId || token !== before.token;
    if (!isFocused) {
      // What was loaded has gone with its account, to which a booking may yet switch back.
      if (isOtherAccount) loaded.current = {};
      return;
    }
    loaded.current = { id, companyId, token, country };
    if (!id) return void dispatch(resetBookings());

    if (isOtherAccount) dispatch(fetchBookingCards());
    if (isOtherAccount || country !== before.country || isWalletStale) dispatch(getWallet());
  }, [dispatch, isFocused, id, companyId, token, country, isWalletStale]);

  return null;
};
