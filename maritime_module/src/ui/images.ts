import type { ImageRequireSource } from 'react-native';

const pictures = {
  vesk: require('../assets/images/vesk.png'),
  ship: require('../assets/images/ship.png'),
  vessel: require('../assets/images/vessel.png'),
  paidStamp: require('../assets/images/paid_stamp.png'),
  word: require('../assets/images/word.png'),
  pdf: require('../assets/images/pdf.png'),
  txt: require('../assets/images/txt.png'),
};

/** `vesk` is the carrier’s logo. `vessel`, the one for the map, sails east. */
export const Images: Readonly<Record<keyof typeof pictures, ImageRequireSource>> = pictures;
