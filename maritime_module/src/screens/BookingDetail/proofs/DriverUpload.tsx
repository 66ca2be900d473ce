/*
 * Draws what the driver left at a trucking stop, either as a titled block with a note and a list
 * of images or as one thumbnail. Both views build their list of addresses from the stop in the
 * same way, signature first. Both also dispatch the request for image addresses, but neither reads
 * its result: the addresses are taken from the stop that the parent passes in.
 */
import { hostImageAddress } from '@common/platform/HostImage';
import { useAppDispatch } from '@common/state/store';
import { ImageThumbnail } from '@common/ui/ImageThumbnail';
import { NormalText } from '@common/ui/Text';
import { HEADER_STATUS } from '@maritime/core/constants';
import { useHeaderStatusId } from '@maritime/state/bookingDetail/hooks';
import { parseDriverUploadImage } from '@maritime/state/bookingDetail/operations';
import type { TruckingStop } from '@maritime/state/bookingDetail/types';
import { maritimeI18n, translate } from '@maritime/translate';
import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ImageList } from './ImageList';
import { ProofBlock } from './ProofBlock';

type StopProps = { location?: TruckingStop | null };

/** The name of an image that the host carries. */
export const getSignaturePlaceholder = () => {
  // Thai and Indonesian have names of their own and every other language falls back to English:
  // 'th' gives signature_not_require_th, 'vi' gives signature_not_require_en.
  const { language } = maritimeI18n;
  return `signature_not_require_${language === 'th' || language === 'id' ? language : 'en'}`;
};

export const hasProofPhotos = (stop?: TruckingStop | null) => Boolean(stop?.proofPhotos?.length);

/**
 * The signature is entry 0, so two photos make three entries. An empty signature address is
 * replaced by the placeholder too, while a photo without an address stays as '' and so keeps its
 * place and its share of the count.
 */
const imagesOf = ({ signature, proofPhotos }: TruckingStop) => [
  signature?.imageUrl || hostImageAddress(getSignaturePlaceholder()),
  ...(proofPhotos ?? []).map((photo) => photo?.imageUrl ?? ''),
];

/** Each load of the booking brings a new record of the stop, without its addresses. */
const useImageAddresses = (stop?: TruckingStop | null) => {
  const dispatch = useAppDispatch();
  // The dependency is the stop object itself, so a new record asks again even if its content is
  // equal.
  useEffect(() => {
    if (stop) dispatch(parseDriverUploadImage());
  }, [dispatch, stop]);
};

/** What the driver left at a stop. */
export const DriverUpload = memo(({ location }: StopProps) => {
  const isOver = useHeaderStatusId() === HEADER_STATUS.COMPLETED;
  useImageAddresses(location);
  // A note alone is enough to show the block, and the list then holds just the signature or its
  // placeholder. A signature alone is not enough.
  if (!location || !(hasProofPhotos(location) || location.driverNote)) return null;
  return (
    <ProofBlock title={translate(isOver ? 'signatureAndGoods' : 'driverUploads')}>
      {!!location.driverNote && (
        <NormalText size={14} style={styles.note}>
          {location.driverNote}
        </NormalText>
      )}
      <ImageList images={imagesOf(location)} />
    </ProofBlock>
  );
});

export const DriverUploadImageThumbnail = memo(({ location }: StopProps) => {
  // Without photos the hook gets undefined and asks for nothing, yet the thumbnail is still drawn,
  // with one image.
  useImageAddresses(hasProofPhotos(location) ? location : undefined);
  if (!location) return null;
  const images = imagesOf(location);
  return <ImageThumbnail images={images} totalImages={images.length} />;
});

const styles = StyleSheet.create({ note: { marginTop: 8 } });
