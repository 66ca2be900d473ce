/*
 * Draws a grey square or circle that holds a title and, over it, a picture. A size is first turned
 * into a diameter, from which the corner radius and the text size follow, so the parts keep their
 * proportions.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from './colors';
import { Image } from './Image';
import { Text } from './Text';
import { useTheme } from './theme';

export type AvatarProps = {
  uri?: string | null;
  source?: { uri?: string | null };
  size?: number | 'small' | 'medium' | 'large';
  /**
   * Left out, the theme decides; an explicit false gives square corners even where the theme
   * rounds them.
   */
  rounded?: boolean;
  /** Initials, for those without a picture. */
  title?: string;
  disableImg?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

const STEPS = { small: 's_1', medium: 's_2', large: 's_3' } as const;

export const Avatar = ({
  uri,
  source,
  size = 'medium',
  rounded,
  title,
  disableImg = false,
  containerStyle,
  testID,
}: AvatarProps) => {
  const { avatar } = useTheme();
  const diameter = typeof size === 'number' ? size : avatar.size[STEPS[size]];
  // An empty `uri` counts as missing here, so `source` gets its turn; with neither, or with
  // `disableImg`, just the title and the ground remain.
  const address = disableImg ? undefined : uri || source?.uri;

  return (
    <View
      style={[
        styles.frame,
        {
          width: diameter,
          height: diameter,
          borderRadius: (rounded ?? avatar.rounded) ? diameter / 2 : 0,
        },
        containerStyle,
      ]}
      testID={testID}
    >
      {title ? (
        // Sized by its circle, whatever the phone's text size.
        <Text
          medium
          color={Colors.white}
          allowFontScaling={false}
          style={{ fontSize: diameter * 0.4 }}
        >
          {title}
        </Text>
      ) : null}
      {address ? <Image source={{ uri: address }} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Colors.pinkishGrey,
  },
});
