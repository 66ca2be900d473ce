import { StyleSheet, View } from 'react-native';
import { ImageAttachment } from './ImageAttachment';

const LARGE = 2;
const MOST = 6;

type ImageLargeGridProps = {
  images: string[];
  layoutWidth: number;
  onImagePress: (index: number) => void;
};

/** Two large tiles and a square of four small ones, of which the last counts the rest. */
export const ImageLargeGrid = ({ images, layoutWidth, onImagePress }: ImageLargeGridProps) => {
  const large = Math.max(Math.round((layoutWidth - 10) / 3) - 1, 0);
  const small = Math.max(Math.round((large - 5) / 2) - 1, 0);
  const tiles = images.slice(0, MOST).map((uri, index) => (
    <ImageAttachment
      // biome-ignore lint/suspicious/noArrayIndexKey: a photo may be there twice
      key={index}
      uri={uri}
      size={index < LARGE ? large : small}
      imgIndex={index}
      onPress={onImagePress}
      numberOfImagesLeft={index === MOST - 1 ? images.length - MOST : 0}
    />
  ));
  return (
    <View style={[styles.row, images.length > LARGE && styles.spread]}>
      {tiles.slice(0, LARGE)}
      <View style={[styles.square, styles.spread, { width: large, height: large }]}>
        {tiles.slice(LARGE)}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, marginTop: 10 },
  spread: { justifyContent: 'space-between' },
  square: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'space-between' },
});
