/*
 * Draws the flag for a country code at a fixed 30 by 20, stretching images of other proportions,
 * with a hairline border that sets pale flags off from the background.
 */
import { HostImage } from '@common/platform/HostImage';
import { getFlagFromCountryCode } from '@common/ui/countryList';
import { Colors } from '@general/core/colors';
import { StyleSheet } from 'react-native';

export const Flag = ({ countryCode }: { countryCode: string }) => (
  <HostImage name={getFlagFromCountryCode(countryCode)} resizeMode="stretch" style={styles.flag} />
);

const styles = StyleSheet.create({
  flag: {
    width: 30,
    height: 20,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.whiteTwo,
  },
});
