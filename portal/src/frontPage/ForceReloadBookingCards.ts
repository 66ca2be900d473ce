import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { Id, RootState } from '@common/state/types';
import { useAppChange } from '@common/utils/useAppChange';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { resetBookings } from '../state/bookingsSlice';
import { useIsWalletStale, useUser } from '../state/hooks';
import { getWallet, reloadBookingCards } from '../state/operations';

type Loaded = {
  id?: Id | null;
  companyId?: Id | null;
  /** Another one after each sign-in: an expired session has been refused everything. */
  token?: string | null;
  country?: string | null;
  visits?: number;
};

const selectCountry = ({ setting }: RootState) => setting.currentCountryCode;

/**
 * Loads the wallet when the page is shown to another account, in another country, or after a top-up,
 * and the cards whenever the customer comes back to it.
 */
export const ForceReloadBookingCards = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { id, company, access_token: token } = useUser();
  const companyId = company?.id;
  const country = useAppSelector(selectCountry);
  const isWalletStale = useIsWalletStale();
  const loaded = useRef<Loaded>({});
  const [visits, setVisits] = useState(0);
  useAppChange({ onActiveCallback: () => setVisits((count) => count + 1) });

  useEffect(() => {
    // Signing out empties the cards, also below another screen: the same customer needs them anew.
    if (!id) loaded.current = {};
    if (!isFocused) {
      // A booking may be made or cancelled there.
      delete loaded.current.visits;
      return;
    }
    if (!id) return void dispatch(resetBookings());

    const before = loaded.current;
    loaded.current = { id, companyId, token, country, visits };
    const isOtherAccount =
      id !== before.id || companyId !== before.companyId || token !== before.token;
    if (isOtherAccount || visits !== before.visits) void dispatch(reloadBookingCards);
    if (isOtherAccount || country !== before.country || isWalletStale) {
      void dispatch(getWallet()).then((outcome) => {
        // No pull brings the wallet: it is asked for again when the page is next shown.
        if (getWallet.rejected.match(outcome)) delete loaded.current.country;
      });
    }
  }, [dispatch, isFocused, visits, id, companyId, token, country, isWalletStale]);

  return null;
};
