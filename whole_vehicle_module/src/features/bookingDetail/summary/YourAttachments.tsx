/*
 * Shows the note and attachments of a booking in one card and opens an attachment when its tile is
 * pressed. The card reads both from the booking and passes each attachment to a tile, whose press
 * comes back to a single function that chooses the way to open it. Pictures open in a modal held
 * by local state, while PDFs leave the card for a web view or an outside address. A long note
 * folds to one line until the reader asks for the rest.
 */
import { isWebAddress } from '@common/api/addresses';
import { useAppNavigation } from '@common/navigation/navigation';
import { openAddress } from '@common/platform/openAddress';
import { isIOS } from '@common/platform/os';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Images as CommonImages } from '@common/ui/images';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { Toast } from '@common/ui/Toast';
import { useAttachments, useBookingField } from '@vehicle/booking/hooks/fields';
import { ROOT_STACK, type TrackingScreens } from '@vehicle/booking/routes';
import type { BookingAttachment } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { CardHeader } from '@vehicle/ui/Card';
import { Images } from '@vehicle/ui/images';
import { useState } from 'react';
import { PixelRatio, StyleSheet, TouchableOpacity, View } from 'react-native';
import { styles as card } from '../cardStyles';
import { ImageModal } from '../ImageModal';

const LINE_HEIGHT = 20;
/**
 * Four tiles share a row: a screen 375 wide gives 350 / 4 = 87.5 each, leaving 25 for the space
 * around them.
 */
const TILE = (SCREEN_WIDTH - 25) / 4;

const Note = ({ note }: { note: string }) => {
  // The note starts as short, without a line limit, so that its full height can be measured. It
  // becomes cut if it runs past one line, and whole once the button is pressed.
  const [state, setState] = useState<'short' | 'cut' | 'whole'>('short');
  const isCut = state === 'cut';
  return (
    <View style={[card.rowCtn, styles.note]}>
      <NormalText
        numberOfLines={isCut ? 1 : undefined}
        onLayout={({ nativeEvent: { layout } }) => {
          // Text grows with the system font scale, so the line height must too: at scale 1.5 a
          // line is 30 high, and a height of 60 means 2 lines. Rounding absorbs small layout
          // differences.
          const lines = Math.round(layout.height / (LINE_HEIGHT * PixelRatio.getFontScale()));
          // Only the short state may turn into cut. Without that check, the layout that follows
          // opening the note would fold it again.
          if (state === 'short' && lines > 1) setState('cut');
        }}
        style={[card.smallTxt, styles.noteText]}
        testID="txt_note_attachments"
      >
        {note}
      </NormalText>
      {isCut && (
        <TouchableOpacity accessibilityRole="button" hitSlop={12} onPress={() => setState('whole')}>
          <NormalText medium color={Colors.forest} style={card.smallTxt}>
            {translate('more')}
          </NormalText>
        </TouchableOpacity>
      )}
    </View>
  );
};

/**
 * Matches any content type containing "pdf", such as application/pdf. A missing type gives
 * undefined, so the attachment is treated as a picture.
 */
const isPdf = ({ document_content_type: type }: BookingAttachment) => type?.includes('pdf');
const shortName = (name: string) => (name.length > 6 ? `${name.slice(0, 8)}...` : name);

type TileProps = { attachment: BookingAttachment; number: number; onPress: () => void };

const Tile = ({ attachment, number, onPress }: TileProps) => (
  <TouchableOpacity
    accessibilityRole="imagebutton"
    accessibilityLabel={attachment.document_file_name || spoken('photo')}
    onPress={onPress}
    testID={`iv_attachment_${number}`}
  >
    <View style={styles.tile}>
      {isPdf(attachment) ? (
        <Image source={Images.pdf} resizeMode="contain" style={styles.picture} />
      ) : (
        <Image
          source={{ uri: attachment.document_url }}
          defaultSource={CommonImages.placeHolderImg}
          style={styles.picture}
        />
      )}
    </View>
    <NormalText size={12} color={Colors.dimGray} numberOfLines={1} style={styles.name}>
      {shortName(attachment.document_file_name ?? '')}
    </NormalText>
  </TouchableOpacity>
);

/** The note, photos and documents that the customer gave the driver. */
export const YourAttachments = () => {
  const { navigate } = useAppNavigation<TrackingScreens>();
  const attachments = useAttachments() ?? [];
  const note = useBookingField('note');
  const [viewed, setViewed] = useState<string>();
  // This return has to stay below the hooks, since React needs them called in the same order on
  // every render.
  if (!note && attachments.length === 0) return null;

  // The address is checked first, so a bad one ends in a toast whatever the type. A picture is
  // then shown in the modal; a PDF goes to the web view screen on iOS and to openAddress
  // elsewhere. A missing file name becomes an empty title.
  const open = (attachment: BookingAttachment) => {
    const { document_url: uri, document_file_name: title } = attachment;
    if (!isWebAddress(uri)) Toast.show(translate('textErrorSomethingWentWrong'));
    else if (!isPdf(attachment)) setViewed(uri);
    else if (isIOS) navigate(ROOT_STACK.WEB_VIEW_SCREEN, { uri, title: title ?? '' });
    else openAddress(uri);
  };

  return (
    <View style={[card.container, styles.card]}>
      <CardHeader title={translate('yourAttachments')} containerStyle={styles.header} />
      {note ? <Note note={note} /> : null}
      <View style={styles.tiles}>
        {attachments.map((attachment, index) => (
          <Tile
            key={attachment.id ?? index}
            attachment={attachment}
            number={index + 1}
            onPress={() => open(attachment)}
          />
        ))}
      </View>
      {viewed ? (
        <ImageModal imageUrls={[{ url: viewed }]} onClose={() => setViewed(undefined)} />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { paddingBottom: 10 },
  header: { marginBottom: 5 },
  note: { gap: 8, paddingHorizontal: 15, paddingTop: 10, paddingBottom: 5 },
  noteText: { flex: 1, lineHeight: LINE_HEIGHT },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 1 },
  tile: { width: TILE, height: TILE, padding: 10 },
  picture: { flex: 1, borderRadius: 4 },
  name: { width: TILE, marginTop: -4, textAlign: 'center' },
});
