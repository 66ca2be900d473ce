/*
 * Draws a fixed-size picture over a coloured band and lays two texts on it, which a screen reader
 * gets as one label.
 */
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { Images } from '@vehicle/ui/images';
import { StyleSheet, View } from 'react-native';

/** The vehicle's load: its size and weight are written over the picture. */
export const ServiceInfo = ({ sizeText, weightText }: { sizeText: string; weightText: string }) => (
  <View style={styles.block}>
    <View style={styles.band} />
    <View style={styles.picture} accessible accessibilityLabel={`${sizeText}, ${weightText}`}>
      <Image source={Images.serviceDetailImage} resizeMode="contain" style={styles.fill} />
      <NormalText size={11} allowFontScaling={false} style={[styles.text, styles.size]}>
        {sizeText}
      </NormalText>
      <NormalText size={10} allowFontScaling={false} style={[styles.text, styles.weight]}>
        {weightText}
      </NormalText>
    </View>
  </View>
);

/**
 * The text offsets are measured on a picture of 200 by 116, so they have to change along with it.
 * The size text, for instance, is centred between 13.5 and 124.5 from the left. Font scaling is
 * off for both texts because larger letters would leave their places.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', paddingBottom: 10 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 50,
    backgroundColor: '#049129',
  },
  picture: { width: 200, height: 116 },
  fill: StyleSheet.absoluteFill,
  text: { position: 'absolute', color: 'black' },
  size: { top: 29, left: 13.5, width: 111, textAlign: 'center' },
  weight: { top: 24, right: 22 },
});
