/*
 * Builds the query that looks for drivers fit for the booking, out of the service, the stops and
 * the chosen extras, reimbursements and badges. Groups are first narrowed to what the customer has
 * chosen, then reduced to ids. The rest are fixed switches and fields that tell the service what
 * to check and return.
 */
import { selectCompanyId } from '@common/state/business';
import type { RootState } from '@common/state/types';
import {
  convertSelectedAmount,
  getItems,
  getSelectedOption,
  isChosen,
  isPerLocation,
} from '../extras/extraRules';
import { getGroup, getLocationsSelector, getTimeType } from '../state/selectors';
import type { CustomReimbursement, ExtraRequirement } from '../state/types';
import { hasCodOrPod } from '../stops/stops';
import { formatBadge, unlessEmpty } from './formatChoices';

/**
 * The driver's own fields that the answer is limited to; the vehicle fields are asked for under a
 * key of their own below.
 */
const DRIVER_FIELDS = [
  'id',
  'name',
  'referral_code',
  'driver_image_url',
  'fleet_partner_id',
  'fleet_partner_name',
  'badges',
  'is_requirement_met',
  'is_favorite_driver',
  'driver_type',
];

/**
 * An extra priced by options counts once the selected option has an id; its amount is not looked
 * at.
 */
const isExtraChosen = (extra: ExtraRequirement) =>
  extra.pricing_method === 'by_options' ? Boolean(getSelectedOption(extra)?.id) : isChosen(extra);

/**
 * Where the customer types an amount, it has to convert to more than 0. Otherwise the item needs a
 * unit of at least 1, and a missing unit counts as 0.
 */
const isReimbursementChosen = (item: CustomReimbursement) =>
  item.allow_user_to_enter_amount
    ? convertSelectedAmount(item.selected_amount) > 0
    : (item.unit ?? 0) >= 1 && isChosen(item);

const idsOf = <Item extends { id: unknown }>(items: Item[]): Item['id'][] =>
  items.map(({ id }) => id);

/** What a driver has to be fit for, and what the app wants to know of him. */
export const getAssignDriverPayload = (state: RootState, referralCode?: string) => {
  const { vehicle, setting } = state;
  const { serviceSetting, pickupLocation, vehicleSelected, locationCorrection } = vehicle.firstStep;
  const timeType = getTimeType(vehicle);
  const stops = getLocationsSelector(vehicle);
  // Narrowed here because two lists below draw on it: the ids of all extras and those of extras
  // set per location. An extra set per location is therefore in both.
  const extras = getItems(getGroup(vehicle, 'extra_requirements')).filter(isExtraChosen);
  // Left unfiltered at this point; the choice is applied where the ids are joined.
  const others = getItems(getGroup(vehicle, 'extra_requirements_negative_position'));
  const reimbursements = getGroup(vehicle, 'custom_reimbursements');

  // Without a group of reimbursements their ids are undefined, while a group with none chosen
  // gives an empty list. The pickup's country goes before the one from the server configuration,
  // which also steps in for an empty string. An empty referral code is left out.
  return {
    company_id: selectCompanyId(state),
    area_id: serviceSetting?.area_id,
    include_recently_assigned_driver: true,
    only: DRIVER_FIELDS,
    'only[][vehicles]': ['vehicle_type_name', 'vehicle_attributes'],
    country_code: pickupLocation.countryCode || setting.serverConfig.current_country_code,
    time_type: timeType,
    check_favorite_driver: true,
    vehicle_type_id: vehicleSelected?.id,
    is_need_pod_cod: hasCodOrPod(stops),
    item_type: 'favorite',
    include_fleet_driver: true,
    include: ['driver.vehicles', 'driver.current_vehicle', 'current_vehicle'],
    check_requirement_not_met: true,
    location_need_pod: stops.some(({ needPod }) => needPod),
    location_need_cod: stops.some(({ needCod }) => needCod),
    new_gen_pod: locationCorrection?.cod_pod === 'new_gen_pod',
    extra_requirement_ids: unlessEmpty(idsOf([...extras, ...others.filter(isExtraChosen)])),
    reimbursement_ids:
      reimbursements && idsOf(getItems(reimbursements).filter(isReimbursementChosen)),
    extra_requirement_location_ids: unlessEmpty(
      idsOf(extras.filter((extra) => isPerLocation(extra, timeType))),
    ),
    referral_code: referralCode || undefined,
    badges: unlessEmpty([
      ...formatBadge(getGroup(vehicle, 'company_badges'), 'CompanyBadge'),
      ...formatBadge(getGroup(vehicle, 'vehicle_type_badges'), 'VehicleTypeBadge'),
    ]),
  };
};
export type DriverPreferenceQuery = ReturnType<typeof getAssignDriverPayload>;
