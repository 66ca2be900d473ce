/*
 * Shows a port's address as small grey text and, when the port has an infoLink, places an info
 * button inline at the end of that same text, so that it wraps along with the last words. A press
 * hands the whole port to onInfoPress; what opens then is up to the caller.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { InfoButton } from '@common/ui/InfoButton';
import { NormalText } from '@common/ui/Text';
import { StyleSheet } from 'react-native';
import type { Port } from '../../types';

type PortDescriptionProps = { item: Port; onInfoPress: (port: Port) => void };

/** The port's address; behind its last word lies the way to the port's own page. */
export const PortDescription = ({ item, onInfoPress }: PortDescriptionProps) => (
  <NormalText size={12} color={Colors.gray1} style={styles.address}>
    {item.address}
    {!!item.infoLink && (
      <InfoButton
        icon={<Icons.InfoOutlineIcon />}
        onPress={() => onInfoPress(item)}
        hitSlop={12}
        style={styles.icon}
        testID="btn_port_info"
      />
    )}
  </NormalText>
);

const styles = StyleSheet.create({
  address: { lineHeight: 14 },
  icon: { width: 17, height: 14, paddingLeft: 3 },
});
