import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { StyleSheet, View } from 'react-native';

export type LabelProps = {
  /** Shifts the bubble down by a point instead of up: under the pointer, which covers its border. */
  isDes?: boolean;
  label?: string | null;
  subLabel?: string;
  showSubLableIcon?: boolean;
};

/** A route takes two thirds of the map's width: both its ports' labels fit side by side. */
const WIDEST = SCREEN_WIDTH / 3 + 18;

/** A port's name, and what it is to the shipment. */
export const Label = ({ isDes, label, subLabel, showSubLableIcon }: LabelProps) => {
  if (!label || !subLabel) return null;
  return (
    <View accessible style={[styles.bubble, { top: isDes ? 1 : -1 }]}>
      <Text h6 medium allowFontScaling={false}>
        {label}
      </Text>
      <View style={styles.row}>
        {showSubLableIcon && (
          <View testID="goods_at_port">
            <Icons.GoodsIcon />
          </View>
        )}
        <Text h7 allowFontScaling={false} style={styles.subLabel}>
          {subLabel}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bubble: {
    zIndex: -1,
    maxWidth: WIDEST,
    paddingVertical: 5,
    paddingHorizontal: 8,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: Colors.whiteTwo,
    backgroundColor: Colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  subLabel: { flexShrink: 1 },
});
