/*
 * Draws a centred picture of a stamp, a line that names the virtual account's bank, and the
 * payment time just as it was given. An empty `bankName` leaves its line out; the `!!` there turns
 * the empty string into false, so no bare string ends up as a child of the View.
 */
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { StyleSheet, View } from 'react-native';
import { translate } from '../translate';
import { Images } from './images';

/** `paidTime` is written out already. */
export type PaidStampProps = { bankName: string; paidTime: string };

export const PaidStamp = ({ bankName, paidTime }: PaidStampProps) => (
  <View style={styles.block} testID="paid_stamp">
    <Image
      source={Images.paidStamp}
      resizeMode="contain"
      accessibilityLabel={translate('paid')}
      style={styles.stamp}
    />
    {!!bankName && (
      <Text size={14} style={styles.centred}>
        {`${translate('virtualAccount')} - ${bankName}`}
      </Text>
    )}
    <Text medium size={14} style={styles.centred}>
      {paidTime}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 4, padding: 15 },
  stamp: { width: 80, height: 35, marginBottom: 6 },
  centred: { textAlign: 'center' },
});
