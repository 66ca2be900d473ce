/*
 * Puts a small photo and a name in one row, with a default image handed over for the photo.
 */
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { StyleSheet, View } from 'react-native';
import { Images } from '../images';

/** The driver's round photo and name. */
export const DriverLine = ({ photo, name }: { photo?: string | null; name?: string | null }) => (
  <View style={styles.line}>
    <Image source={{ uri: photo }} defaultSource={Images.defaultImage} style={styles.photo} />
    <Text size={16} style={styles.name}>
      {name}
    </Text>
  </View>
);

/**
 * A radius of 9 is half of 18, which makes the photo round. The name takes the remaining width, so
 * a long one wraps inside the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  photo: { width: 18, height: 18, borderRadius: 9 },
  name: { flex: 1 },
});
