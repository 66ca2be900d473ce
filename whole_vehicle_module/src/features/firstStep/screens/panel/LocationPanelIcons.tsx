/*
 * Draws the panel's small images at fixed sizes, fitted whole inside their boxes: the plus, pin
 * and remove icons go through React Native's own image in a square of the given size, and the two
 * arrows through the shared `CachedImage` at 12 by 12.
 */
import { Image as CachedImage } from '@common/ui/Image';
import { Images } from '@vehicle/ui/images';
import { Image, type ImageRequireSource, StyleSheet } from 'react-native';

const draw = (source: ImageRequireSource, size: number) => {
  const style = { width: size, height: size };
  return <Image source={source} resizeMode="contain" style={style} />;
};

export const PlusIcon = () => draw(Images.plusIcon, 22);
export const LocationIconImage = () => draw(Images.locationIcon, 24);
export const RemoveIcon = () => draw(Images.removeIcon, 24);

export const LeftArrowGrayIcon = () => (
  <CachedImage source={Images.leftArrowGrayIcon} resizeMode="contain" style={styles.arrow} />
);

export const NextArrowGreen = () => (
  <CachedImage source={Images.nextArrowGreen} resizeMode="contain" style={styles.arrow} />
);

const styles = StyleSheet.create({ arrow: { width: 12, height: 12 } });
