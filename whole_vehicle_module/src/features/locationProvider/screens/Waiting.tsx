import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { spoken } from '@common/ui/spoken';
import type { ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';

/** Stands where a list is going to be. */
export const WaitingRow = () => (
  <ActivityIndicator
    color={Colors.grassFive}
    accessibilityLabel={spoken('loading')}
    style={styles.row}
    testID="list_loading"
  />
);

type WaitingImageProps = Omit<ComponentProps<typeof Image>, 'style'> & {
  isWaiting: boolean;
  style: { width: number; height: number };
  /** Where the picture brings its own ground. */
  waitingStyle?: ViewStyle;
};

/** A picture that turns into a spinner, in the same place, while what it stands for takes time. */
export const WaitingImage = ({ isWaiting, style, waitingStyle, ...image }: WaitingImageProps) =>
  isWaiting ? (
    <View style={[style, styles.center, waitingStyle]}>
      <ActivityIndicator
        size={16}
        color={Colors.grassFive}
        accessibilityLabel={spoken('loading')}
        testID="waiting"
      />
    </View>
  ) : (
    <Image {...image} style={style} />
  );

const styles = StyleSheet.create({
  row: { padding: 16 },
  center: { alignItems: 'center', justifyContent: 'center' },
});
