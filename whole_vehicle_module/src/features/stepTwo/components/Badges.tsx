/*
 * Lists free requests as check boxes under a heading, once for the vehicle type and once for the
 * company. Badges reads the ids of its group and BadgeRow reads its own record by id, so the two
 * exports share their code and differ in title and mainKey. A press goes through
 * showChangeBookingRequirementIfNeeded, which receives the toggle as a callback, and the toggle
 * sends the new amount to the createBooking slice.
 */
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { isChosen } from '@vehicle/features/createBooking/extras/extraRules';
import { onChangeExtraService } from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  checkNormalEdit,
  getGroup,
  getValueById,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import type { BadgeGroup } from '@vehicle/features/createBooking/state/types';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';
import { translate } from '@vehicle/translate';
import { RowWithCheckBox, styles } from '@vehicle/ui/rows';
import { SectionHeader } from './SectionHeader';

const BadgeRow = ({ id, mainKey }: { id: Id; mainKey: BadgeGroup }) => {
  const dispatch = useAppDispatch();
  const badge = useVehicleSelector((vehicle) => getValueById(vehicle, id, mainKey));
  const isEditing = useVehicleSelector(checkNormalEdit);
  if (!badge) return null;

  const isChecked = isChosen(badge);
  // The amount is a switch here: a press sends 0 for a chosen badge and 1 for an unchosen one,
  // with a gapPrice of 0 because a badge costs nothing.
  const value = isChecked ? 0 : 1;
  const toggle = () =>
    dispatch(onChangeExtraService({ id, field: 'selected_amount', value, mainKey, gapPrice: 0 }));
  return (
    <RowWithCheckBox
      title={badge.name ?? undefined}
      price={isChecked ? translate('free') : '-'}
      isChecked={isChecked}
      disableCheckBox={isEditing}
      onPressRow={() => dispatch(showChangeBookingRequirementIfNeeded(toggle))}
      containerStyle={styles.separate}
    />
  );
};

const Badges = ({ title, mainKey }: { title: string; mainKey: BadgeGroup }) => {
  const ids = useVehicleSelector((vehicle) => getGroup(vehicle, mainKey)?.ids);
  // A group that is absent or has no ids gets no heading either.
  if (!ids?.length) return null;
  return (
    <>
      <SectionHeader title={title} />
      {ids.map((id) => (
        <BadgeRow key={id} id={id} mainKey={mainKey} />
      ))}
    </>
  );
};

/** What can be asked of the driver for nothing. */
export const VehicleBadges = () => (
  <Badges title={translate('badges')} mainKey="vehicle_type_badges" />
);

/** The same, as the customer's company defines it. */
export const SpecialBadges = () => (
  <Badges title={translate('specialBadge')} mainKey="company_badges" />
);
