import { LargeTileGrid, TileGrid } from '@common/ui/tileGrids';
import { useState } from 'react';
import { View } from 'react-native';
import { ImageAttachment } from './ImageAttachment';
import { ImageModal } from './ImageViewerComponent';

/** Up to six tiles; the viewer has them all. An empty address is one that is still on its way. */
export const ImageList = ({ images }: { images: string[] }) => {
  const [width, setWidth] = useState(0);
  const [viewed, setViewed] = useState<number>();
  if (!images.length) return null;

  const Grid = images.length > 3 ? LargeTileGrid : TileGrid;
  return (
    // A covered screen may measure nothing.
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
      testID="image_list"
    >
      {width > 0 && (
        <Grid
          count={images.length}
          layoutWidth={width}
          renderTile={(place) => (
            <ImageAttachment
              {...place}
              source={{ uri: images[place.imgIndex] }}
              onPress={setViewed}
            />
          )}
        />
      )}
      {viewed !== undefined && (
        <ImageModal images={images} index={viewed} onClose={() => setViewed(undefined)} />
      )}
    </View>
  );
};
