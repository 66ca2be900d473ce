/*
 * Derives the starting rows of the contacts form from the user, the stops, the service's country
 * and the server's settings. A value stored on a stop wins; where it is missing, the customer's
 * own fills the pickup and the way back, while a drop-off stays empty. The result is memoized on
 * those four inputs, so the rows must not be changed in place.
 */
import type { RootState, UserInfo } from '@common/state/types';
import { getDialCodeFromCountry } from '@common/utils/formatPrice';
import { createSelector } from '@reduxjs/toolkit';
import { getDialCodeFromPhone, getNationalNumber, getPhoneNumber } from '@vehicle/booking/formats';
import { getShortenAddress } from '@vehicle/core/VehicleNativeFunction';
import { getLocationsSelector } from '../state/selectors';

/** One stop in the contacts form. */
export type ContactRow = {
  /** The address in full, and as it is shown. */
  name: string;
  formattedAddress: string;
  description: string;
  recipientName: string;
  is_payer?: boolean;
  /** Without its dial code. */
  recipientPhone: string;
  contactDialCode: string;
  /**
   * Starts out true without any check being made here.
   */
  validPhone: boolean;
  /** Whether these are the customer's own. */
  matchUsername: boolean;
  /**
   * An empty number counts as a match at home. For a guest, whose own number is empty, it does so
   * at a drop-off too.
   */
  matchPhone: boolean;
  matchDialCode: boolean;
  showPhoneNumberSetting: boolean;
  isHidenPhone: boolean;
};

/**
 * Both an id and a phone are needed. Otherwise the number is empty and the dial code follows from
 * the service's country.
 */
const getOwnPhone = ({ id, phone, country_code }: UserInfo, country?: string | null) =>
  id && phone
    ? getPhoneNumber(phone, country_code)
    : { phone: '', dialCode: getDialCodeFromCountry(country) };

/** What the contacts form starts with. At the pickup and the way back it is the customer's own. */
export const getContacts = createSelector(
  [
    ({ user }: RootState) => user,
    ({ vehicle }: RootState) => getLocationsSelector(vehicle),
    ({ vehicle }: RootState) => vehicle.firstStep.serviceSetting?.country_code,
    ({ setting }: RootState) => setting.serverConfig,
  ],
  (user, stops, country, config) => {
    const own = getOwnPhone(user, country);
    const isPhoneShown = Boolean(config.show_phone_number_to_driver);
    // Undefined when the setting is off, whatever components are configured.
    const shortenAddress = config.enable_display_address_component_configurations
      ? config.address_component_for_displaying
      : undefined;

    return stops.map((stop, position): ContactRow => {
      const { recipientName: name, recipientPhone: phone, addressComponents } = stop;
      const isHome = position === 0 || Boolean(stop.isRoundTripLocation);
      // Compares the numbers as they are stored, dial code included, before either is split.
      const isOwnPhone = Boolean(phone) && phone === user.phone;
      // A code stored on the stop goes before the one read from its number.
      const givenCode = stop.contactDialCode ? String(stop.contactDialCode) : undefined;
      const dialCode = getDialCodeFromPhone(phone ?? '', stop.countryCode || country);
      // At home a missing number is masked as well, because the customer's own is filled in there.
      // At a drop-off the number must be the customer's and have a name beside it.
      const isMasked = isHome
        ? Boolean(user.phone) && (!phone || isOwnPhone)
        : Boolean(name) && isOwnPhone;
      // Gives an empty string for a drop-off and for a missing value, so the fields stay strings.
      const ownWhenHome = (value?: string | null) => (isHome && value) || '';

      return {
        name: stop.address ?? '',
        formattedAddress: getShortenAddress({
          shortenAddress,
          addressComponents,
          name: stop.address,
        }),
        description: stop.description || '',
        recipientName: name || ownWhenHome(user.name),
        is_payer: stop.isPayer,
        recipientPhone: phone ? getNationalNumber(phone) : ownWhenHome(own.phone),
        contactDialCode: givenCode ?? (phone ? dialCode : own.dialCode),
        validPhone: true,
        matchUsername: Boolean(user.phone) && (name ? name === user.name : isHome),
        matchPhone: isOwnPhone || (phone ?? '') === own.phone || (!phone && isHome),
        matchDialCode: (givenCode ?? dialCode) === own.dialCode,
        showPhoneNumberSetting: isPhoneShown,
        isHidenPhone: !isPhoneShown && isMasked,
      };
    });
  },
);
