/*
 * Puts a checkbox on the price card for paying with wallet credit. A tap ticks nothing locally: it
 * asks for a new price through chooseCredit, and the box then follows use_credit of the price
 * record. Business users see cashback figures and others credit figures, both in the balance
 * tooltip and in the amount deducted.
 */
import { Icons } from '@common/icons/Icons';
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { debounce } from '@common/utils/throttle';
import {
  checkNormalEdit,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { TooltipIcon } from '@vehicle/ui/price/TooltipIcon';
import { useState } from 'react';
import { CheckRow } from './CheckRow';
import { chooseCredit } from './operations';
import { useAmounts, usePrice } from './usePrice';

/** A second tap may land before the loading view covers the box. */
const DOUBLE_TAP_MS = 500;

const WalletIcon = () => {
  const wallets = useVehicleSelector(({ createBooking }) => createBooking.wallets);
  const balance = useIsBpUser() ? wallets?.cashbackAmount : wallets?.creditAmount;
  const value = useAmounts().plain(balance);
  return (
    <TooltipIcon
      isV2
      label={translate('useCredits')}
      message={translate('creditAvailableValue', { value })}
      icon={(isOpen) => <Icons.CreditIcon color={isOpen ? Colors.greenSecondary : undefined} />}
      testID="ic_use_credit_wallet"
    />
  );
};

/** Whether the wallet pays. The price itself holds the choice. */
export const UseCredit = () => {
  const dispatch = useAppDispatch();
  const price = usePrice();
  const { deducted } = useAmounts();
  const credit = useIsBpUser() ? price.cashback_credit_used : price.credit_amount;
  const isLocked = useVehicleSelector(checkNormalEdit);
  // useState keeps the one function made on the first render; a new debounce per render would not
  // remember the previous tap. The first tap goes out at once, and one that follows within 500 ms
  // is dropped.
  const [choose] = useState(() =>
    debounce((isWanted: boolean) => dispatch(chooseCredit(isWanted)), DOUBLE_TAP_MS, {
      leading: true,
      trailing: false,
    }),
  );
  // Stays below the hooks, which must run in the same order on each render.
  if (!price.showUseCredit) return null;

  // Unused, the row offers the icon with the balance; used, it shows the deducted amount instead.
  const isUsed = Boolean(price.use_credit);
  return (
    <CheckRow
      label={translate('useCredits')}
      checked={isUsed}
      disabled={isLocked}
      onPress={() => choose(!isUsed)}
      icon={!isUsed && <WalletIcon />}
      amount={isUsed ? deducted(credit) : undefined}
      testID="cb_use_credit"
    />
  );
};
