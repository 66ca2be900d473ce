/*
 * Fills a `TileGrid` with photo tiles: the index in each place picks the address and comes back
 * through `onImagePress`.
 */
import { TileGrid } from '@common/ui/tileGrids';
import { ImageAttachment } from './ImageAttachment';

type ImageGridProps = {
  images: string[];
  /**
   * `ImageCarousel` passes 0 here until its first layout is measured.
   */
  layoutWidth: number;
  onImagePress: (index: number) => void;
  /** From so many on, the tiles are spread over the width. */
  maxImagesBeforeGrid?: number;
};

export const ImageGrid = ({
  images,
  layoutWidth,
  onImagePress,
  maxImagesBeforeGrid,
}: ImageGridProps) => (
  <TileGrid
    count={images.length}
    layoutWidth={layoutWidth}
    spreadFrom={maxImagesBeforeGrid}
    renderTile={(place) => (
      <ImageAttachment {...place} uri={images[place.imgIndex]} onPress={onImagePress} />
    )}
  />
);
