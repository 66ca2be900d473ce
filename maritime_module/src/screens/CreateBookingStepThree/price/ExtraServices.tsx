/*
 * Lists the services charged beside the freight: loading at the pickup, electronic proof of
 * delivery, goods insurance and additional charges. The data comes from the store, apart from the
 * loading fee, which the parent passes in. Each row has its own condition inside the group.
 */
import { useGoodInsurance } from '@maritime/state/createBooking/hooks';
import {
  getExtraSelected,
  selectAdditionalCharges,
  selectElectronicPod,
} from '@maritime/state/createBooking/selectors';
import { useSelector } from '@maritime/state/hooks';
import { useEPODEnable } from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import {
  breakServiceName,
  formatFee,
  formatInsuranceFee,
  insuranceLabel,
} from '@maritime/ui/amounts';
import { PriceDetail, PriceGroup } from './PriceItem';

/**
 * The amount may be a number or ready text, as for the delivery proof, whose amount is the word
 * for included.
 */
const Service = ({ name, amount }: { name: string; amount?: number | string | null }) => (
  <PriceDetail name={breakServiceName(name)} amount={formatFee(amount)} />
);

/** `price` is the fee for loading at the pickup. */
export const ExtraServices = ({ price }: { price: number }) => {
  const hasLoading = useSelector(getExtraSelected);
  const isPodOffered = useEPODEnable();
  const hasPod = useSelector(selectElectronicPod);
  const insurance = useGoodInsurance();
  // Empty entries are dropped because the rows below destructure each charge, which would throw on
  // null.
  const charges = useSelector(selectAdditionalCharges)?.filter(Boolean) ?? [];
  const isInsurable = insurance?.fee !== null;
  // Stands after the hooks, as React needs the same hooks to run on each render.
  if (!(hasLoading || isPodOffered || hasPod || isInsurable)) return null;

  // Loading needs both the choice and a fee above zero. A charge without an id takes its position
  // as the key.
  return (
    <PriceGroup title={translate('extraServices')}>
      {hasLoading && price > 0 && <Service name={translate('loadingAtPickup')} amount={price} />}
      {isPodOffered && hasPod && (
        <Service name={translate('electronicPOD')} amount={translate('included')} />
      )}
      {insurance && isInsurable && (
        <Service
          name={insuranceLabel(insurance.coverage)}
          amount={formatInsuranceFee(insurance.fee)}
        />
      )}
      {charges.map(({ id, serviceName, serviceFee }, position) => (
        <Service key={id ?? position} name={serviceName ?? ''} amount={serviceFee} />
      ))}
    </PriceGroup>
  );
};
