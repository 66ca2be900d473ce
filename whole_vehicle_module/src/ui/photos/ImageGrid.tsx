import { StyleSheet, View } from 'react-native';
import { ImageAttachment } from './ImageAttachment';

type ImageGridProps = {
  images: string[];
  layoutWidth: number;
  onImagePress: (index: number) => void;
  /** From so many on, the tiles are spread over the width. */
  maxImagesBeforeGrid?: number;
};

export const ImageGrid = ({
  images,
  layoutWidth,
  onImagePress,
  maxImagesBeforeGrid = 3,
}: ImageGridProps) => {
  const size = images.length < 3 ? 100 : Math.max(Math.round((layoutWidth - 10) / 3) - 1, 0);
  return (
    <View style={[styles.grid, images.length >= maxImagesBeforeGrid && styles.spread]}>
      {images.map((uri, index) => (
        <ImageAttachment
          // biome-ignore lint/suspicious/noArrayIndexKey: a photo may be there twice
          key={index}
          uri={uri}
          size={size}
          imgIndex={index}
          onPress={onImagePress}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, marginTop: 10 },
  spread: { justifyContent: 'space-between' },
});
