import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { Port } from '../../types';

type PortDescriptionProps = { item: Port; onInfoPress: (port: Port) => void };

/** The port's address; behind its last word lies the way to the port's own page. */
export const PortDescription = ({ item, onInfoPress }: PortDescriptionProps) => (
  <TouchableOpacity
    disabled={!item.infoLink}
    onPress={() => onInfoPress(item)}
    hitSlop={{ top: 4, bottom: 10 }}
    accessibilityRole={item.infoLink ? 'button' : undefined}
    accessibilityHint={item.infoLink ? spoken('moreInformation') : undefined}
    testID="btn_port_info"
  >
    <NormalText size={12} color={Colors.gray1} style={styles.address}>
      {item.address}
      {!!item.infoLink && (
        <View style={styles.icon}>
          <Icons.InfoOutlineIcon width={14} height={14} />
        </View>
      )}
    </NormalText>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  address: { lineHeight: 14 },
  icon: { width: 17, height: 14, paddingLeft: 3 },
});
