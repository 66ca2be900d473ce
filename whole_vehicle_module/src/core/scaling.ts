import { isIOS } from '@common/platform/os';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { PixelRatio } from 'react-native';

const scaleBy = (ratio: number) => (size: number) =>
  Math.round(PixelRatio.roundToNearestPixel(size * ratio)) - (isIOS ? 0 : 1);

/** Sizes of the 360 by 640 design on this screen, in whole points. */
export const Scaling = {
  scaleWidth: scaleBy(SCREEN_WIDTH / 360),
  scaleHeight: scaleBy(SCREEN_HEIGHT / 640),
};
