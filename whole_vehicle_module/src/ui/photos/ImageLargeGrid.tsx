/*
 * Fills a `LargeTileGrid` with photo tiles; each place is spread into its tile, so the size, index
 * and leftover count come from the grid.
 */
import { LargeTileGrid } from '@common/ui/tileGrids';
import { ImageAttachment } from './ImageAttachment';

type ImageLargeGridProps = {
  images: string[];
  layoutWidth: number;
  onImagePress: (index: number) => void;
};

export const ImageLargeGrid = ({ images, layoutWidth, onImagePress }: ImageLargeGridProps) => (
  <LargeTileGrid
    count={images.length}
    layoutWidth={layoutWidth}
    renderTile={(place) => (
      <ImageAttachment {...place} uri={images[place.imgIndex]} onPress={onImagePress} />
    )}
  />
);
