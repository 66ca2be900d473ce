/*
 * Lists the driver's reimbursements under one title, with the rows taken ready-made from the
 * store.
 */
import { selectReimbursementRows } from '@maritime/state/createBooking/prices';
import { useSelector } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import { formatAmount } from '@maritime/ui/amounts';
import { PriceDetail, PriceGroup } from './PriceItem';

export const Reimbursement = () => {
  // Each name is also the React key of its row, so names must differ within the list.
  const rows = useSelector(selectReimbursementRows);
  // Without rows the title goes too.
  if (!rows.length) return null;
  return (
    <PriceGroup title={translate('reimbursementToDriver')}>
      {rows.map(({ name, fees }) => (
        <PriceDetail key={name} name={name} amount={formatAmount(fees)} />
      ))}
    </PriceGroup>
  );
};
