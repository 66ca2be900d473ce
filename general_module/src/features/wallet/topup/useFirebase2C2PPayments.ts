import { useListen } from '@common/realtime/useListen';
import { useAppDispatch } from '@common/state/store';
import { useCompany, useUser } from '@general/core/hooks';
import { fundsAdded } from '../state/payment';
import type { WalletEventRecord } from '../types';

/** Hears of credited top-ups, also of one that has waited since the wallet was last open. */
export const useFirebase2C2PPayments = () => {
  const dispatch = useAppDispatch();
  const { id } = useUser();
  const companyId = useCompany();
  const owner = companyId ? ['company', companyId] : [];
  useListen<WalletEventRecord>([...owner, 'customers', id, 'events', 'wallet'], (event) => {
    if (event) dispatch(fundsAdded(event));
  });
};
