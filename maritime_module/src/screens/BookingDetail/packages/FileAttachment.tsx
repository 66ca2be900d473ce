/*
 * Shows the files of one package as a wrapping row of tiles and decides what a press on each does.
 * Tiles report their addresses as these become known, and the component keeps them in state by
 * stream id. A press on a picture reads that state to fill the viewer, while a press on a document
 * asks for a fresh address and hands it to the iOS host or to the throttled download. A picture
 * therefore cannot open before its tile has reported an address.
 */
import { isWebAddress } from '@common/api/addresses';
import { isIOS } from '@common/platform/os';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { Toast } from '@common/ui/Toast';
import { throttle } from '@common/utils/throttle';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import type { LclItemAttachment } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { Images } from '@maritime/ui/images';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { downloadFile } from '../proofs/downloads';
import { getFileAddress, ImageAttachment } from '../proofs/ImageAttachment';
import { ImageModal } from '../proofs/ImageViewerComponent';
import { Label } from './Label';

/**
 * A second download inside this time is dropped, not put off, because the throttle below is made
 * without a trailing call.
 */
const BETWEEN_DOWNLOADS_MS = 3000;
const FITTED = { resizeMode: 'contain' } as const;

/**
 * A file without a content type gives undefined here, so it is handled as a document.
 */
const isImage = ({ contentType }: LclItemAttachment) => contentType?.includes('image');

/**
 * Pictures get no placeholder, and neither do documents of an unknown type. The first match wins:
 * "application/pdf" gives the pdf image and "text/plain" the txt one.
 */
const placeholderOf = (file: LclItemAttachment) => {
  const type = isImage(file) ? '' : (file.contentType ?? '');
  if (type.includes('word')) return Images.word;
  if (type.includes('pdf')) return Images.pdf;
  return type.includes('text') ? Images.txt : undefined;
};

/**
 * A missing stream id or a failed address request ends at the address check, with nothing saved.
 * The toast comes first, so the press is answered while the address is still on its way.
 */
const saveDocument = async (
  { streamId, fileName }: LclItemAttachment,
  download: (file: { fileName?: string | null; url: string }) => unknown,
) => {
  Toast.show(translate('downloading...'));
  const url = streamId && (await getFileAddress(streamId).catch(() => undefined));
  if (!isWebAddress(url)) return;
  if (isIOS) MaritimeHostBridge.downloadAndSaveFile(url, () => {});
  else download({ fileName, url });
};

type FileAttachmentProps = { attachments: LclItemAttachment[]; prefixTestId: number | string };

/** A package's files: a picture opens in the viewer, a document is saved. */
export const FileAttachment = ({ attachments, prefixTestId }: FileAttachmentProps) => {
  // By key, since an edit of the booking may put other files in the same places.
  const [addresses, setAddresses] = useState<Partial<Record<string, string>>>({});
  const [viewed, setViewed] = useState<{ images: string[]; index: number }>();
  // Kept in state so that one throttled function outlives the renders. Made anew on each render,
  // it would forget the last download and let every press through.
  const [download] = useState(() =>
    throttle(downloadFile, BETWEEN_DOWNLOADS_MS, { trailing: false }),
  );
  const addressOf = ({ streamId }: LclItemAttachment) => addresses[streamId ?? ''];

  const open = (file: LclItemAttachment) => {
    if (!isImage(file)) return void saveDocument(file, download);
    // The viewer gets only files with a known address, so the index must be counted among those
    // and not taken from the tile's position. With three pictures of which the first has no
    // address yet, a press on the third gives index 1 of two images.
    const index = attachments.filter(addressOf).indexOf(file);
    if (index >= 0)
      setViewed({ images: attachments.flatMap((one) => addressOf(one) ?? []), index });
  };

  return (
    <View style={styles.block}>
      <Label text={translate('attachments')} />
      <View style={styles.row}>
        {attachments.map((file, position) => (
          <ImageAttachment
            // biome-ignore lint/suspicious/noArrayIndexKey: a file may be there twice
            key={`${position} ${file.streamId}`}
            streamId={file.streamId}
            source={placeholderOf(file)}
            imageProps={placeholderOf(file) ? FITTED : undefined}
            imageName={file.fileName}
            size={SCREEN_WIDTH / 4}
            imgIndex={position}
            onPress={() => open(file)}
            onCompleteGetUrl={(url) =>
              setAddresses((known) => ({ ...known, [file.streamId ?? '']: url }))
            }
            testID={`imgPackage_${prefixTestId}_${position}`}
          />
        ))}
      </View>
      {viewed && <ImageModal {...viewed} onClose={() => setViewed(undefined)} />}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
