import type { ImageRequireSource } from 'react-native';

const pictures = {
  vesk: require('../assets/images/svg/vesk.svg'),
  ship: require('../assets/images/svg/ship.svg'),
  vessel: require('../assets/images/svg/vessel.svg'),
  paidStamp: require('../assets/images/svg/paid_stamp.svg'),
  word: require('../assets/images/svg/word.svg'),
  pdf: require('../assets/images/svg/pdf.svg'),
  txt: require('../assets/images/svg/txt.svg'),
};

/** A browser would take the PNG files at their smallest scale, so it gets the drawings. */
export const Images: Readonly<Record<keyof typeof pictures, ImageRequireSource>> = pictures;
