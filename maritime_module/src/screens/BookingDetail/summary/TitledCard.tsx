/*
 * Frames content under a tinted title band, with room for a button beside the title.
 */
import { commonStyles } from '@common/ui/commonStyles';
import { Text } from '@common/ui/Text';
import { MaritimeColors } from '@maritime/ui/colors';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type TitledCardProps = { title: string; button?: ReactNode; children: ReactNode; testID: string };

/** Its content reaches the edges. */
export const TitledCard = ({ title, button, children, testID }: TitledCardProps) => (
  <View style={[commonStyles.container, styles.card]} testID={testID}>
    <View style={styles.band}>
      <Text medium size={16} accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {button}
    </View>
    {children}
  </View>
);

/**
 * The zero padding comes after the shared container style in the array and so overrides it. The
 * band brings its own padding, and children must do the same. The title may shrink, so that a long
 * one wraps and leaves the button in view.
 */
const styles = StyleSheet.create({
  card: { padding: 0 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 15,
    backgroundColor: MaritimeColors.whiteFour,
  },
  title: { flexShrink: 1 },
});
