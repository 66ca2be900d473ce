import { selectReimbursementRows } from '../../../state/createBooking/prices';
import { useSelector } from '../../../state/hooks';
import { translate } from '../../../translate';
import { formatAmount } from '../../../ui/amounts';
import { PriceDetail, PriceGroup } from './PriceItem';

export const Reimbursement = () => {
  const rows = useSelector(selectReimbursementRows);
  if (!rows.length) return null;
  return (
    <PriceGroup title={translate('reimbursementToDriver')}>
      {rows.map(({ name, fees }) => (
        <PriceDetail key={name} name={name} amount={formatAmount(fees)} />
      ))}
    </PriceGroup>
  );
};
