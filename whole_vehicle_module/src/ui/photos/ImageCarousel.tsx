import { PhotoList, type PhotoListHandle } from '@common/ui/PhotoList';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ImageAttachment } from './ImageAttachment';
import { ImageGrid } from './ImageGrid';

/** The fourth tile is cut off at the edge, which shows that there is more. */
const tileOf = (width: number) =>
  width > 0 ? Math.round((width - 10 - Math.round((width - 20) / 3) / 3) / 3) : 120;

/** Up to three photos side by side, more in a strip. A tap shows them on the whole screen. */
export const ImageCarousel = ({ images }: { images: string[] }) => {
  const viewer = useRef<PhotoListHandle>(null);
  const [width, setWidth] = useState(0);
  if (!images.length) return null;

  const urls = images.map((url) => ({ url }));
  const open = (index: number) => viewer.current?.openImage(urls, index);
  const size = tileOf(width);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {images.length <= 3 ? (
        <ImageGrid images={images} layoutWidth={width} onImagePress={open} />
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.strip}
        >
          {images.map((uri, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a photo may be there twice
            <ImageAttachment key={index} uri={uri} size={size} imgIndex={index} onPress={open} />
          ))}
        </ScrollView>
      )}
      <PhotoList ref={viewer} />
    </View>
  );
};

const styles = StyleSheet.create({ strip: { gap: 10, paddingTop: 10 } });
