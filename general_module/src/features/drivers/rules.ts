/*
 * Holds the pure rules for telling fleet drivers apart, ordering favourites and choosing a status
 * label.
 */
import { PREFERENCE_VIEW, type PreferenceDriver, type PreferenceView } from './types';

/**
 * Number turns null into 0 and undefined into NaN, and neither is above 0. An id given as the
 * string "9" still counts.
 */
export const isFleet = ({ fleet_partner_id }: PreferenceDriver) => Number(fleet_partner_id) > 0;

export const firstNameOf = ({ name }: PreferenceDriver) => String(name ?? '').split(' ')[0] ?? '';

export const capitalizeFirstLetter = (text?: string | null) =>
  text ? text.charAt(0).toUpperCase() + text.slice(1) : '';

const keyOf = (driver: PreferenceDriver, name?: string | null) =>
  String((isFleet(driver) ? driver.fleet_partner_name : name) ?? '');

/** By first name, or the fleet's; names in other than plain letters come last. */
export const sortDriver = (drivers: PreferenceDriver[]) => {
  // A fleet driver sorts by the whole fleet name, any other by the first word of his own.
  const first = (driver: PreferenceDriver) => keyOf(driver, firstNameOf(driver)).toLowerCase();
  const group = (driver: PreferenceDriver) =>
    Number(/[\u0080-\uffff]/.test(keyOf(driver, driver.name)));
  // Sorts a copy, because sort would reorder the caller's array in place. Equal keys keep their
  // given order.
  return [...drivers].sort(
    (one, other) => group(one) - group(other) || first(one).localeCompare(first(other)),
  );
};

const SUSPENSIONS = [
  'suspend',
  'suspend_receive_booking',
  'cs_suspends_driver',
  'auto_deactive',
  'suspend_security_bond',
  'suspend_competitor_app',
  'red_card',
];

/** The key of the label for a driver who takes no bookings. */
export const getDriverStatus = (status?: string | null, view?: PreferenceView) => {
  // A search shows no label for an inactive driver; other views call him resigned.
  if (status === 'inactive') return view === PREFERENCE_VIEW.ON_SEARCH ? undefined : 'resigned';
  return SUSPENSIONS.includes(status ?? '') ? 'suspended' : undefined;
};
