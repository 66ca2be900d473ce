import { news } from '@common/api/read';
import { useListen } from '@common/realtime/useListen';
import { useAppDispatch } from '@common/state/store';
import { useCompany, useUser } from '@general/core/hooks';
import { walletEvent } from '../state/answers';
import { fundsAdded } from '../state/payment';

/** Hears of credited top-ups, also of one that has waited since the wallet was last open. */
export const useFirebase2C2PPayments = () => {
  const dispatch = useAppDispatch();
  const { id } = useUser();
  const companyId = useCompany();
  const owner = companyId ? ['company', companyId] : [];
  const hear = news('wallet event', walletEvent, (event) => {
    if (event) dispatch(fundsAdded(event));
  });
  useListen([...owner, 'customers', id, 'events', 'wallet'], hear);
};
