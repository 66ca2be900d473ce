/*
 * Draws one row of a radio list and the thin line between two rows. The row keeps no selection of
 * its own: the caller says whether it is checked and reacts to the press.
 */
import { Colors } from '@common/ui/colors';
import { RadioButton } from '@common/ui/RadioButton';
import { Text } from '@common/ui/Text';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type ChoiceProps = {
  title: string;
  checked: boolean;
  onPress: () => void;
  /**
   * The size of the title's text. The radio button itself stays at 20.
   */
  size?: number;
  /**
   * Applied after the row's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A radio button that takes its whole row. */
export const Choice = ({ title, checked, onPress, size = 16, style, testID }: ChoiceProps) => (
  <RadioButton
    size={20}
    checked={checked}
    onPress={onPress}
    containerStyle={[styles.row, style]}
    testID={testID}
    title={
      <Text size={size} medium={checked} color={Colors.lightBlack} style={styles.title}>
        {title}
      </Text>
    }
  />
);

export const Divider = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  row: { minHeight: 50, paddingHorizontal: 20, paddingVertical: 8 },
  title: { flexShrink: 1, marginLeft: 12 },
  divider: { height: 1, backgroundColor: Colors.grayTwo },
});
