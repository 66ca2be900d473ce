/*
 * Offers two ways to fill the address form without typing. The first link hands the user's own
 * name and phone to onFill; the second opens the saved locations on top of the current screen.
 * That second link gives nothing to onFill: it sends `from` along with the navigation.
 */
import { openOnTop } from '@common/navigation/navigation';
import { Modules, MY_LOCATION_STACK } from '@common/navigation/routes';
import { useUser } from '@vehicle/booking/hooks/store';
import type { LocationProviderParams } from '@vehicle/features/locationProvider/types';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';
import { type Phone, toPhone } from './addressValues';
import { LinkButton } from './LinkButton';

type FillUserInfoButtonProps = {
  name: string;
  phone: Phone;
  /**
   * Decides the dial code when the user's phone is too short to yield one of its own.
   */
  countryCode: string;
  /** Where a saved location is to be brought. */
  from: LocationProviderParams['from'];
  onFill: (name: string, phone: Phone) => void;
};

/** Fills the form with the customer's own name and phone, or from a saved location. */
export const FillUserInfoButton = ({
  name,
  phone,
  countryCode,
  from,
  onFill,
}: FillUserInfoButtonProps) => {
  const user = useUser();
  // With no user id there is nothing to fill in, so both links are left out.
  if (!user.id) return null;
  // The first link is disabled while the form already holds the user's data: dial code 84 with
  // phone 901234567 equals a user phone of +84901234567. Changing either the name or the phone
  // enables it again.
  return (
    <View style={styles.row}>
      <LinkButton
        title={translate('addMe')}
        disabled={name === user.name && `+${phone.dialCode}${phone.phone}` === user.phone}
        onPress={() => onFill(user.name ?? '', toPhone(user.phone, countryCode))}
        testID="btn_add_me"
      />
      <LinkButton
        title={translate('myLocations')}
        onPress={() =>
          openOnTop(Modules.GENERAL_MODULE, {
            stack: MY_LOCATION_STACK.MY_LOCATION_SCREEN,
            navigateFrom: from,
          })
        }
        testID="btn_my_locations"
      />
    </View>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 24 } });
