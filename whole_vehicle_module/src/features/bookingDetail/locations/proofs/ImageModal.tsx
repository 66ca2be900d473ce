import { ImageModal as Viewer } from '../../ImageModal';

type ImageModalProps = {
  visible: boolean;
  images: (string | null | undefined)[];
  currentIndex?: number;
  onClose: () => void;
};

/** The attachments' viewer, for a list of addresses such as the grids take. */
export const ImageModal = ({ visible, images, ...viewer }: ImageModalProps) =>
  visible ? <Viewer {...viewer} imageUrls={images.map((url) => ({ url: url ?? '' }))} /> : null;
