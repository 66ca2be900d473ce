import { getItems } from '@vehicle/features/createBooking/extras/extraRules';
import {
  getGroup,
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import type { ExtrasGroup } from '@vehicle/features/createBooking/state/types';
import { translate } from '@vehicle/translate';
import { CardHeader, CardWrapper } from '@vehicle/ui/Card';
import { shallowEqual } from 'react-redux';
import { ExtraRow } from './ExtraRow';

const MAIN = 'extra_requirements';

const getListed = (vehicle: VehicleState, group: ExtrasGroup, isInMore: boolean) =>
  getItems(getGroup(vehicle, group)).filter((one) => Boolean(one.section_dropdown) === isInMore);

/** The ids of the extras that have a row, in a card of their own or among the more options. */
const useExtraIds = (group: ExtrasGroup, isInMore = false) =>
  useVehicleSelector(
    (vehicle) =>
      getListed(vehicle, group, isInMore)
        .filter((extra) => !extra.hide_from_services_selection)
        .map(({ id }) => id),
    shallowEqual,
  );

/** The rows that end a card. */
export const CustomRows = ({ group }: { group: ExtrasGroup }) => {
  const ids = useExtraIds(group);
  return ids.map((id) => (
    <ExtraRow key={id} id={id} group={group} hideUnderLine={id === ids.at(-1)} />
  ));
};

export const Services = () => {
  const hasAny = useVehicleSelector((vehicle) => getListed(vehicle, MAIN, false).length > 0);
  if (!hasAny) return null;
  return (
    <CardWrapper>
      <CardHeader title={translate('services')} />
      <CustomRows group={MAIN} />
    </CardWrapper>
  );
};

/** The services that stand among the more options. */
export const ExtraServices = () => {
  const ids = useExtraIds(MAIN, true);
  return ids.map((id) => <ExtraRow key={id} id={id} group={MAIN} />);
};
