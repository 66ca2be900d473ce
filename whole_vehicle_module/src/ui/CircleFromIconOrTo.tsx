import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type CircleFromIconOrToProps = {
  /** "FR" and "TO" are shown in the customer's language, a stop's number as it is. */
  iconLabel?: string | number;
  iconBgColor?: string;
  labelColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  iconTestID?: string;
};

export const CircleFromIconOrTo = ({
  iconLabel,
  iconBgColor,
  labelColor,
  containerStyle,
  iconTestID,
}: CircleFromIconOrToProps) => (
  <View style={containerStyle}>
    <View style={[styles.circle, { backgroundColor: iconBgColor }]}>
      <NormalText
        medium
        color={labelColor}
        // The circle cannot grow with a larger text.
        allowFontScaling={false}
        numberOfLines={1}
        style={styles.label}
        testID={iconTestID}
      >
        {iconLabel === 'FR' || iconLabel === 'TO' ? translate(iconLabel) : iconLabel}
      </NormalText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontSize: 12, textAlign: 'center' },
});
