import { useGoodInsurance } from '../../../state/createBooking/hooks';
import {
  getExtraSelected,
  selectAdditionalCharges,
  selectElectronicPod,
} from '../../../state/createBooking/selectors';
import { useSelector } from '../../../state/hooks';
import { useEPODEnable } from '../../../state/serverConfig/hooks';
import { translate } from '../../../translate';
import {
  breakServiceName,
  formatFee,
  formatInsuranceFee,
  insuranceLabel,
} from '../../../ui/amounts';
import { PriceDetail, PriceGroup } from './PriceItem';

const Service = ({ name, amount }: { name: string; amount?: number | string | null }) => (
  <PriceDetail name={breakServiceName(name)} amount={formatFee(amount)} />
);

/** `price` is the fee for loading at the pickup. */
export const ExtraServices = ({ price }: { price: number }) => {
  const hasLoading = useSelector(getExtraSelected);
  const isPodOffered = useEPODEnable();
  const hasPod = useSelector(selectElectronicPod);
  const insurance = useGoodInsurance();
  const charges = useSelector(selectAdditionalCharges)?.filter(Boolean) ?? [];
  const isInsurable = insurance?.fee !== null;
  if (!(hasLoading || isPodOffered || hasPod || isInsurable)) return null;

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
