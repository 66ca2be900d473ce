/*
 * Shows the row by which a customer opens the depot's instruction file. The file name decides how:
 * a document goes to the system by its address, and any other file is taken for an image and
 * handed up to DepotInstruction, which holds the viewed address and shows the viewer. Both ways
 * report the same analytics event first.
 */
import { isWebAddress } from '@common/api/addresses';
import { canOpenAddress, openAddress } from '@common/platform/openAddress';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import type { LclDepot } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { Images } from '@maritime/ui/images';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { ImageModal } from '../proofs/ImageViewerComponent';
import { Divider } from '../proofs/ProofBlock';

/** None for an image, which opens in the viewer. */
const documentPictureOf = (name: string, uri: string) => {
  // The match is on any part of the name, so rules.docx also gets the Word picture.
  if (name.includes('.doc')) return Images.word;
  if (name.includes('.pdf')) return Images.pdf;
  if (name.includes('.txt')) return Images.txt;
  // An SVG is its own thumbnail but still counts as a document: a press sends it to the system and
  // not to the viewer.
  return name.includes('.svg') ? { uri } : undefined;
};

const openDocument = async (url: string) => {
  if (isWebAddress(url) && (await canOpenAddress(url))) openAddress(url);
};

type RowProps = { name: string; url: string; onView: (url: string) => void };

const InstructionRow = ({ name, url, onView }: RowProps) => {
  const document = documentPictureOf(name, url);
  const title = translate('depotVisitor');
  // Shared by the two layouts below, of which one is rendered at a time, so the testID stays
  // unique.
  const button = {
    accessibilityRole: 'button',
    accessibilityLabel: title,
    testID: 'depot_instruction',
    onPress: () => {
      MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.OPEN_DEPOT_INSTRUCTION);
      // The choice follows the name and not the address, which may have no extension.
      if (document) openDocument(url);
      else onView(url);
    },
  } as const;
  const label = (
    <NormalText size={14} style={styles.title}>
      {title}
    </NormalText>
  );

  // For a document the whole row can be pressed, for an image only the thumbnail.
  return document ? (
    <TouchableOpacity {...button} hitSlop={8} style={styles.row}>
      {label}
      <Image source={document} resizeMode="contain" style={styles.picture} />
    </TouchableOpacity>
  ) : (
    <View style={styles.row}>
      {label}
      <TouchableOpacity {...button} hitSlop={8}>
        <Image source={{ uri: url }} style={styles.picture} />
      </TouchableOpacity>
    </View>
  );
};

/**
 * Row and viewer are siblings: the row needs both a name and an address, while the viewer depends
 * on `viewed` alone and goes when it is closed.
 */
export const DepotInstruction = ({ depot }: { depot?: LclDepot | null }) => {
  // A reload of the booking takes the file away for a moment: an open viewer keeps it.
  const [viewed, setViewed] = useState<string>();
  const name = depot?.instructionFileName;
  const url = depot?.instructionDownloadUrl;
  return (
    <>
      {!!name && !!url && (
        <>
          <Divider />
          <InstructionRow name={name} url={url} onView={setViewed} />
        </>
      )}
      {!!viewed && <ImageModal images={[viewed]} onClose={() => setViewed(undefined)} />}
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  picture: { width: 32, height: 32, borderRadius: 4 },
});
