/*
 * Offers a tile for one attachment, which shows a plus sign, a document icon or the picture
 * itself. Pressing it opens a layer with camera, library and file sources, and whatever is picked
 * is stored under the tile's index. Removing goes through a second layer that asks first, and its
 * button appears only for a named file that may be deleted. The tile keeps no state: it draws the
 * slot it is given, and changes go through the store.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { VehicleMoengage } from '@vehicle/core/analytics';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import {
  removeItemAttachment,
  setItemAttachment,
} from '@vehicle/features/createBooking/state/createBookingSlice';
import type { AttachmentSlot } from '@vehicle/features/createBooking/state/types';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { IconButton } from '@vehicle/ui/PlainButtons';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { pickDocument, pickPicture } from './pickFile';

/**
 * On a screen 400 wide a tile measures (400 - 70) / 3 = 110, and a document icon half of that, 55.
 */
const SIDE = (SCREEN_WIDTH - 70) / 3;
/**
 * Each word is both a piece of the content type to look for and the key of its icon in Images, so
 * a new entry needs an image of the same name.
 */
const DOCUMENTS = ['word', 'pdf', 'text'] as const;

const offerSources =
  (itemIndex: number): AppThunk =>
  (dispatch) => {
    // A pick that yields no data leaves the slot as it was.
    const store = (data?: AttachmentSlot) => {
      if (data) dispatch(setItemAttachment({ itemIndex, data }));
    };
    // Used for the library and for documents; a photo from the camera is stored without this
    // report. Nothing is reported when no data came back.
    const storeAndReport = (data?: AttachmentSlot) => {
      store(data);
      if (data) VehicleMoengage.trackingBookerAttachmentsUsed();
    };
    // The keyboard is put away before the layer opens, as a text field on the same screen may
    // still have the focus.
    Keyboard.dismiss();
    dispatch(
      openLayer({
        name: LAYER_NAME.OPTIONS_SELECT_FILE,
        modalProps: { showFullScreen: false, turnOnAnimated: false },
        childProps: {
          takePhoto: () => pickPicture('camera').then(store),
          selectPhoto: () => pickPicture('library').then(storeAndReport),
          selectFile: () => pickDocument().then(storeAndReport),
        },
      }),
    );
  };

/**
 * Only opens the question. The attachment is removed from the store when yes is pressed, so
 * closing the layer in another way changes nothing here.
 */
const askToRemove =
  (itemIndex: number): AppThunk =>
  (dispatch) => {
    Keyboard.dismiss();
    dispatch(
      openLayer({
        name: LAYER_NAME.CONFIRM_REMOVE_ATTACHMENT,
        modalProps: { turnOnAnimated: false },
        childProps: { onYesBtnPress: () => dispatch(removeItemAttachment({ itemIndex })) },
      }),
    );
  };

/**
 * The file name decides whether a slot is filled; without one the plus sign is shown, whatever
 * else the slot holds.
 */
const Preview = ({ slot }: { slot: AttachmentSlot }) => {
  if (!slot.document_file_name) return <Icons.CirclePlusWhiteIcon />;
  // The first match wins: application/pdf gives pdf and text/plain gives text. Types without a
  // match, images among them, are drawn as a picture, from document_uri if there is one and
  // otherwise from document_url.
  const kind = DOCUMENTS.find((name) => slot.document_content_type?.includes(name));
  return kind ? (
    <Image source={Images[kind]} resizeMode="contain" style={styles.document} />
  ) : (
    <Image
      source={{ uri: slot.document_uri || slot.document_url }}
      defaultSource={Images.defaultImage}
      style={styles.picture}
    />
  );
};

/** One of the three places for a file. */
export const FileAttachment = ({ slot, index }: { slot: AttachmentSlot; index: number }) => {
  const dispatch = useAppDispatch();
  const name = slot.document_file_name;
  // Empty slots and documents count as no image and get the dashed border, while a picture fills
  // its tile without border or name. The label of an empty tile counts from 1, so index 0 is read
  // out as 1.
  const isImage = Boolean(slot.document_content_type?.includes('image'));
  return (
    <View style={styles.slot}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={name || `${translate('photosOrFiles')} ${index + 1}`}
        onPress={() => dispatch(offerSources(index))}
        style={[styles.tile, !isImage && styles.dashed]}
        testID={`add_icon[${index}]`}
      >
        <Preview slot={slot} />
        {name && !isImage ? (
          <NormalText size={12} color={Colors.blackTwo} numberOfLines={1} style={styles.name}>
            {name}
          </NormalText>
        ) : null}
      </TouchableOpacity>
      {name && slot.allow_to_delete ? (
        <IconButton
          accessibilityLabel={`${spoken('clear')}: ${name}`}
          hitSlop={10}
          icon={<Icons.RemoveAttachmentIcon />}
          onPress={() => dispatch(askToRemove(index))}
          testID={`removeIcon[${index}]`}
        />
      ) : null}
    </View>
  );
};

/**
 * The tile clips its content, which gives a picture the rounded corners. The name is kept 10
 * narrower than the tile: 100 for a side of 110.
 */
const styles = StyleSheet.create({
  slot: { alignItems: 'center', gap: 10 },
  tile: {
    width: SIDE,
    height: SIDE,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  dashed: { borderWidth: 1, borderStyle: 'dashed', borderColor: Colors.warmGrey },
  document: { width: SIDE / 2, height: SIDE / 2 },
  picture: { width: SIDE, flex: 1 },
  name: { maxWidth: SIDE - 10, marginTop: 4 },
});
