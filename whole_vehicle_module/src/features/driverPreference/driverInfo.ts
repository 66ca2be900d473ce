/*
 * Turns a driver from the server into the texts and the picture to show, with the same fields for
 * a fleet and for a single driver. Missing names and plates become empty strings, which
 * DriverSummary leaves out.
 */
import { isIOS } from '@common/platform/os';
import { pictureOf } from '@common/utils/pictureOf';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import type { PreferenceDriver } from '../createBooking/state/types';

/** The host application carries it. */
const FLEET_PICTURE = isIOS ? 'ic_fleet_partner' : 'fleet_partner_avatar';

/**
 * Null gives 0 and undefined gives NaN, so neither counts as a fleet.
 */
export const isFleet = ({ fleet_partner_id }: PreferenceDriver) => Number(fleet_partner_id) > 0;

/**
 * " Anna Maria" gives "Anna"; null gives an empty string.
 */
export const firstNameOf = (name?: string | null) => name?.trim().split(' ')[0] ?? '';

/** What is shown of a driver, or of the fleet that he stands for. */
export const getDriverOrFleetInfo = (driver: PreferenceDriver) => {
  const vehicle = driver.vehicles?.[0];
  const vehicleName = vehicle?.vehicle_type_name ?? '';
  if (isFleet(driver)) {
    return {
      name: driver.fleet_partner_name ?? '',
      driverImage: { uri: FLEET_PICTURE },
      plateNumber: translate('plateNumberVaries'),
      vehicleName,
    };
  }
  return {
    name: firstNameOf(driver.name),
    driverImage: { uri: pictureOf(driver.driver_image_url) ?? Images.noAvatar },
    plateNumber: vehicle?.vehicle_attributes?.plate_number ?? '',
    vehicleName,
  };
};
