/*
 * Supplies the frame of a card and the shaded header that goes at its top. The two are separate,
 * so a caller puts the header and any content inside the wrapper as children.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Images } from './images';

export const CardWrapper = ({ children }: { children?: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

type CardHeaderProps = {
  title?: string;
  /** Opens the explanation; without it there is no icon. */
  onPressIcon?: () => void;
  /**
   * Replaces the default eye image, and is drawn only when `onPressIcon` is given.
   */
  icon?: ReactNode;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/**
 * The icon has no text, so the title serves as its accessibility label. The hit area reaches 10
 * beyond the icon on each side, as the default image is only 14 wide.
 */
export const CardHeader = ({
  title,
  onPressIcon,
  icon,
  testID,
  containerStyle,
}: CardHeaderProps) => (
  <View style={[styles.header, containerStyle]}>
    <NormalText
      medium
      size={14}
      color={Colors.blackTwo}
      accessibilityRole="header"
      style={styles.title}
    >
      {title}
    </NormalText>
    {onPressIcon && (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={title}
        hitSlop={10}
        onPress={onPressIcon}
        style={styles.icon}
        testID={testID}
      >
        {icon ?? <Image source={Images.eyeDark} resizeMode="contain" style={styles.eye} />}
      </TouchableOpacity>
    )}
  </View>
);

/**
 * `overflow: 'hidden'` on the card clips the header's background to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    marginBottom: 15,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
    borderRadius: 6,
    overflow: 'hidden',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingHorizontal: 15,
    backgroundColor: Colors.greyThree,
  },
  title: { flexShrink: 1 },
  icon: { marginLeft: 5 },
  eye: { width: 14, height: 14 },
});
