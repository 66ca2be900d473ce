import { ImageViewerComponent as Viewer } from '@common/ui/ImageViewerComponent';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import type { ComponentProps } from 'react';

const PICTURE = { width: SCREEN_WIDTH, height: SCREEN_HEIGHT / 1.3, paddingHorizontal: 0 };

/** The kit's viewer without its dots, and with pictures as wide as the screen. */
export const ImageViewerComponent = (props: Omit<ComponentProps<typeof Viewer>, 'top'>) => (
  <Viewer pictureStyle={PICTURE} {...props} />
);
