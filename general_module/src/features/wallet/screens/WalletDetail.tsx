/*
 * Puts together the detail of the selected wallet: its transactions, the offer to add funds, the
 * filter and the result of a top-up. A company that pays by invoice gets its figures and the
 * credits list alone; others get the Transactions view. The parts share their state through the
 * store, which is reset when this component goes.
 */
import { endLoading } from '@common/state/showLoading';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { GeneralTracking } from '@general/core/analytics';
import { useEffect } from 'react';
import { AddFundToWalletView } from '../addFunds/AddFundToWalletView';
import { REASON } from '../constants';
import { selectCountryCode, selectIsPostPayment, selectMayAddFunds } from '../state/selectors';
import { resetWalletDetailState } from '../state/slice';
import { TopupResultPopup } from '../topup/TopupResultPopup';
import { useFirebase2C2PPayments } from '../topup/useFirebase2C2PPayments';
import { TransactionContainer } from '../transactions/TransactionContainer';
import { Transactions } from '../transactions/Transactions';
import { WalletFilter } from '../transactions/WalletFilter';
import { BPHeaderView } from './BPHeaderView';

export const WalletDetail = () => {
  const dispatch = useAppDispatch();
  const isPostPayment = useAppSelector(selectIsPostPayment);
  const mayAddFunds = useAppSelector(selectMayAddFunds);
  const countryCode = useAppSelector(selectCountryCode);
  // Called ahead of any choice of layout, so it runs for both kinds of customer.
  useFirebase2C2PPayments();

  // The reset also forgets the ids of the requests and the payment under way. Answers that come
  // after the customer has left then match nothing and are dropped.
  useEffect(() => {
    GeneralTracking.trackOpenWalletDetail();
    return () => {
      dispatch(resetWalletDetailState());
      // The phone's back button works under the layer, which must not cover the next screen.
      dispatch(endLoading);
    };
  }, [dispatch]);

  return (
    <>
      {isPostPayment ? (
        <>
          <BPHeaderView />
          <TransactionContainer reason={REASON.CREDITS} />
        </>
      ) : (
        <Transactions />
      )}
      {mayAddFunds && <AddFundToWalletView countryCode={countryCode} />}
      <WalletFilter />
      <TopupResultPopup />
    </>
  );
};
