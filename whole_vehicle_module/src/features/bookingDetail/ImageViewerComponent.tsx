import { ImageViewerComponent as Viewer, WIDE_PICTURE } from '@common/ui/ImageViewerComponent';
import type { ComponentProps } from 'react';

/** The kit's viewer without its dots, and with pictures as wide as the screen. */
export const ImageViewerComponent = (props: Omit<ComponentProps<typeof Viewer>, 'top'>) => (
  <Viewer pictureStyle={WIDE_PICTURE} {...props} />
);
