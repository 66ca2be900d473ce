/*
 * Draws one square photo tile as a button and hands its index to the owner when tapped; it opens
 * nothing itself. A positive leftover count is laid over the image on a dark layer, and the tap
 * still reports this tile's own index.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

type ImageAttachmentProps = {
  uri?: string | null;
  size: number;
  imgIndex: number;
  onPress: (index: number) => void;
  /** How many more there are than tiles. */
  numberOfImagesLeft?: number;
};

/**
 * The spoken number is one higher than the index, so index 0 is read as photo 1.
 */
export const ImageAttachment = ({
  uri,
  size,
  imgIndex,
  onPress,
  numberOfImagesLeft = 0,
}: ImageAttachmentProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={`${spoken('photo')} ${imgIndex + 1}`}
    onPress={() => onPress(imgIndex)}
    style={[styles.tile, { width: size, height: size }]}
  >
    <Image source={{ uri }} style={styles.image} />
    {numberOfImagesLeft > 0 && (
      <View style={[StyleSheet.absoluteFill, styles.more]}>
        <Text medium size={16} color={Colors.white}>
          {`${numberOfImagesLeft}+`}
        </Text>
      </View>
    )}
  </TouchableOpacity>
);

/**
 * The clipping keeps both image and dark layer inside the rounded corners.
 */
const styles = StyleSheet.create({
  tile: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.greyThree,
  },
  image: { flex: 1 },
  more: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
});
