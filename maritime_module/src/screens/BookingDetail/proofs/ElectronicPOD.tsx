/*
 * Shows the images of the electronic delivery documents, as a full block or as a thumbnail. Both
 * views share one hook, which reads the documents from the store, dispatches a request when some
 * address is not there yet, and returns a plain list of addresses. They differ when there are no
 * documents: the block says so in a dashed box, the thumbnail draws nothing.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { ImageThumbnail } from '@common/ui/ImageThumbnail';
import { NormalText } from '@common/ui/Text';
import { parseElectronicPODImage } from '@maritime/state/bookingDetail/operations';
import { type MaritimeState, useSelector } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageList } from './ImageList';
import { ProofBlock } from './ProofBlock';

/**
 * Hands back the stored array itself. A copy made here would be a new reference at each run and
 * would set off the effect below again.
 */
const selectDocuments = ({ bookingDetail }: MaritimeState) =>
  bookingDetail.providerRelation?.electronicPodDocuments;

const useDocumentImages = () => {
  const dispatch = useAppDispatch();
  const documents = useSelector(selectDocuments);
  useEffect(() => {
    // An empty address has been asked for already.
    const isAddressMissing = documents?.some((one) => one && typeof one.uri !== 'string');
    // One document without a string address is enough, and one dispatch serves them all. Documents
    // with '' and undefined ask; documents with '' and null do not.
    if (isAddressMissing) dispatch(parseElectronicPODImage());
  }, [dispatch, documents]);
  // A null document or an absent address becomes '', so the list is as long as the stored one and
  // the indexes agree.
  return (documents ?? []).map((one) => one?.uri ?? '');
};

/** The electronic proof of delivery. */
export const ElectronicPOD = () => {
  const images = useDocumentImages();
  return (
    <ProofBlock title={translate('electronicPOD')}>
      {images.length ? (
        <ImageList images={images} />
      ) : (
        <View style={styles.empty}>
          <NormalText size={12} color={Colors.warmGreyTwo} style={styles.centred}>
            {translate('noImageAvailable')}
          </NormalText>
        </View>
      )}
    </ProofBlock>
  );
};

export const EPODImageThumbnail = memo(() => {
  const images = useDocumentImages();
  return images.length ? <ImageThumbnail images={images} totalImages={images.length} /> : null;
});

const styles = StyleSheet.create({
  empty: {
    width: 90,
    minHeight: 90,
    justifyContent: 'center',
    marginTop: 10,
    padding: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: Colors.warmGrey,
  },
  centred: { textAlign: 'center' },
});
