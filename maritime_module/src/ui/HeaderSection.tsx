import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { MaritimeColors } from './colors';

type HeaderSectionProps = {
  title?: string;
  /** Of the border. */
  color?: string;
  backgroundColor?: string;
  onLayout?: ViewProps['onLayout'];
};

/** A tab that opens downwards into the block below it. */
export const HeaderSection = ({
  title,
  color = MaritimeColors.whiteTwo,
  backgroundColor = MaritimeColors.white,
  onLayout,
}: HeaderSectionProps) => (
  <View onLayout={onLayout} style={[styles.tab, { borderColor: color, backgroundColor }]}>
    <Text medium size={17} color={Colors.greyishBrown} accessibilityRole="header">
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  tab: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    // Covers the block's own top border, so that the two are one shape.
    marginBottom: -1,
    zIndex: 1,
  },
});
