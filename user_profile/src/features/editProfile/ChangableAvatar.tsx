/*
 * Draws the round button for replacing the profile photo. The picture, if there is one, lies
 * dimmed behind the label, and the press is handed to the parent.
 */
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { Colors, commonStyles } from '@profile/ui/styles';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

type ChangableAvatarProps = { avatar: { uri?: string }; onAvatarChangePress: () => void };

/**
 * A missing or empty address leaves the plain black circle, so the label is readable either way.
 */
export const ChangableAvatar = ({ avatar: { uri }, onAvatarChangePress }: ChangableAvatarProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={onAvatarChangePress} style={styles.circle}>
    {uri ? (
      <View style={styles.dimmed}>
        <Image source={{ uri }} style={StyleSheet.absoluteFill} />
      </View>
    ) : null}
    <Text h7 medium color={Colors.white} style={commonStyles.centred}>
      Replace photo
    </Text>
  </TouchableOpacity>
);

/**
 * At 0.4 opacity the black circle shows through the photo, which keeps the white label legible.
 * The hidden overflow cuts the photo round.
 */
const styles = StyleSheet.create({
  circle: {
    width: 100,
    height: 100,
    borderRadius: 50,
    marginVertical: 8,
    paddingHorizontal: 6,
    alignSelf: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: 'black',
  },
  dimmed: { ...StyleSheet.absoluteFill, opacity: 0.4 },
});
