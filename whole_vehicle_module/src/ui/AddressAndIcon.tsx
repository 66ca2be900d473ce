/*
 * Draws an address beside its round badge, with the text filling what is left of the row. Props it
 * does not name itself go on to the badge unchanged.
 */
import { NormalText } from '@common/ui/Text';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CircleFromIconOrTo, type CircleFromIconOrToProps } from './CircleFromIconOrTo';

/**
 * `containerStyle` is taken out of the badge's props because here it styles the whole row; the
 * badge gets `iconContainerStyle` under that name instead.
 */
type AddressAndIconProps = Omit<CircleFromIconOrToProps, 'containerStyle'> & {
  address?: string;
  /** Cuts the address after its second line. */
  showTwoLine?: boolean;
  iconContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  addressTestID?: string;
};

export const AddressAndIcon = ({
  address,
  showTwoLine = false,
  iconContainerStyle,
  containerStyle,
  addressTestID,
  ...badge
}: AddressAndIconProps) => (
  <View style={[styles.row, containerStyle]}>
    <CircleFromIconOrTo {...badge} containerStyle={iconContainerStyle} />
    <NormalText
      numberOfLines={showTwoLine ? 2 : undefined}
      ellipsizeMode="tail"
      style={styles.address}
      testID={addressTestID}
    >
      {address}
    </NormalText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  address: { flex: 1, marginTop: 3, marginLeft: 10, fontSize: 15, lineHeight: 19 },
});
