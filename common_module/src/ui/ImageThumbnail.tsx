import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from './colors';
import { Image } from './Image';
import { NormalText } from './Text';

const MOST = 4;

/** A hint of a stop's photos. An empty address is one that is still on its way. */
export const ImageThumbnail = ({
  images,
  totalImages,
}: {
  images: string[];
  totalImages: number;
}) => (
  <View style={styles.row}>
    {images.slice(0, MOST).map((uri, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: addresses may be empty or there twice
      <View key={index} style={styles.tile} testID="img_thumbnail">
        {uri ? (
          <Image source={{ uri }} style={styles.image} />
        ) : (
          <ActivityIndicator size="small" color={Colors.forest} style={styles.spinner} />
        )}
      </View>
    ))}
    {totalImages > MOST && (
      <NormalText size={14} style={styles.others}>{`+${totalImages - MOST}`}</NormalText>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  tile: { width: 16, height: 16, marginLeft: 5, alignItems: 'center', justifyContent: 'center' },
  image: { width: 16, height: 16, borderRadius: 2, backgroundColor: Colors.whiteTwo },
  spinner: { transform: [{ scale: 0.7 }] },
  others: { marginLeft: 5 },
});
