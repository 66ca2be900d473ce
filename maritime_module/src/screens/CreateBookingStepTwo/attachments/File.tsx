/*
 * Draws one attachment place as a plus, a spinner, a document symbol or a picture, with a remove
 * button once it holds a file. Pressing the tile opens the shared ChoosePicker with two operations
 * bound to this item and position, and a file that passes the checks in pickFile is dispatched as
 * an upload. Removal is dispatched with the same two indices, so both act on the place and not on
 * a particular file. The spinner stands for an upload as well as for the request for a picture's
 * address.
 */
import { Icons } from '@common/icons/Icons';
import type { FormFile } from '@common/platform/formFile';
import { useAppDispatch } from '@common/state/store';
import { Image } from '@common/ui/Image';
import { responsiveWidth } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { useFirstPress } from '@common/utils/useFirstPress';
import { removeItemAttachment } from '@maritime/state/createBooking/createBookingSlice';
import { useIsUploading } from '@maritime/state/createBooking/hooks';
import { getImageFromAWSPaths, uploadAttachment } from '@maritime/state/createBooking/operations';
import type { AttachmentSlot, LclItemAttachment } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Images } from '@maritime/ui/images';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { ChoosePicker } from './ChoosePicker';
import { pickFile, pickImage } from './pickFile';

/**
 * Searched in order for a part of the content type: 'application/pdf' finds the second entry and
 * 'text/plain' the third. A type that finds none, such as 'image/png', is drawn as a picture from
 * its address.
 */
const SYMBOLS = [
  ['word', Images.word],
  ['pdf', Images.pdf],
  ['text', Images.txt],
] as const;
const REMOVE_SIZE = responsiveWidth(24);
const DOUBLE_TAP_MS = 400;

/** A booked picture comes without an address. True while that is being asked for. */
const useAddressLoading = (data?: LclItemAttachment | null) => {
  const dispatch = useAppDispatch();
  // Undefined, and so without a request, for an empty place, for a document and for a picture that
  // already has its address.
  const streamId = data?.contentType?.includes('image') && !data.uri ? data.streamId : undefined;
  // Holds the id that was answered and not a plain flag. When another picture moves into this
  // place, the old answer does not count for it and loading starts anew.
  const [answered, setAnswered] = useState<string>();
  useEffect(() => {
    if (!streamId) return;
    // The operation takes whole items, so the single file is wrapped in one. The answer only ends
    // the waiting: the address is not read from it and has to arrive through data.
    dispatch(getImageFromAWSPaths([{ itemAttachmentFiles: [{ streamId }] }])).then(() =>
      setAnswered(streamId),
    );
  }, [dispatch, streamId]);
  // Worked out while drawing, so it is true from the first render on, before the effect has sent
  // the request.
  return !!streamId && streamId !== answered;
};

const Preview = ({ data }: { data?: LclItemAttachment | null }) => {
  // Null and undefined both stand for an empty place.
  if (!data) return <Icons.CirclePlusIcon />;
  const symbol = SYMBOLS.find(([kind]) => data.contentType?.includes(kind));
  return symbol ? (
    <Image
      source={symbol[1]}
      resizeMode="contain"
      style={styles.symbol}
      testID={`img_${symbol[0]}`}
    />
  ) : (
    <Image source={{ uri: data.uri }} style={styles.picture} />
  );
};

type FileProps = AttachmentSlot & { data?: LclItemAttachment | null; disabled?: boolean };

/** One place for a file. */
export const File = ({ data, itemIndex, fileIndex, disabled = false }: FileProps) => {
  const dispatch = useAppDispatch();
  // The next file moves up into this place, right under a second tap.
  const pressOnce = useFirstPress(DOUBLE_TAP_MS);
  // Asked by position, because a file that is still being uploaded may not have reached data yet.
  const isUploading = useIsUploading(itemIndex, fileIndex);
  const isLoading = useAddressLoading(data) || isUploading;
  // Read aloud for the tile and its remove button. Without a file name, or with an empty one,
  // position 0 is called by the translated word and the number 1.
  const name = data?.fileName || `${translate('attachments')} ${fileIndex + 1}`;

  const onUploadDocument = (file: FormFile) =>
    dispatch(uploadAttachment({ itemIndex, fileIndex, file }));
  const choose = () => {
    // The sheet rises from the bottom edge, where an open keyboard would be in its way.
    Keyboard.dismiss();
    ChoosePicker.open(
      () => pickImage(onUploadDocument),
      () => pickFile(onUploadDocument),
    );
  };
  const remove = () => dispatch(removeItemAttachment({ itemIndex, fileIndex }));

  return (
    <View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={name}
        aria-busy={isLoading}
        disabled={disabled}
        onPress={choose}
        style={[styles.tile, (!data || isLoading) && styles.dashed]}
        testID={`btnFile_${itemIndex}_${fileIndex}`}
      >
        {isLoading ? (
          <ActivityIndicator accessibilityLabel={spoken('loading')} color={MaritimeColors.grass} />
        ) : (
          <Preview data={data} />
        )}
      </TouchableOpacity>
      {data?.fileName ? (
        <Text size={12} numberOfLines={1} style={styles.name}>
          {data.fileName}
        </Text>
      ) : null}
      {data && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`${translate('remove')}: ${name}`}
          disabled={disabled}
          hitSlop={8}
          onPress={() => pressOnce(remove)}
          style={styles.remove}
          testID={`btnRemoveFile_${itemIndex}_${fileIndex}`}
        >
          <Icons.TimesRounded
            width={REMOVE_SIZE}
            height={REMOVE_SIZE}
            fill={disabled ? MaritimeColors.grayThree : undefined}
          />
        </TouchableOpacity>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  tile: { height: 80, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  dashed: { borderWidth: 1, borderStyle: 'dashed', borderColor: MaritimeColors.warmGrey },
  symbol: { width: '80%', height: '80%' },
  // The grey stays where a picture cannot be fetched.
  picture: {
    width: '100%',
    height: '100%',
    borderRadius: 6,
    backgroundColor: MaritimeColors.whiteThree,
  },
  name: { marginTop: 4, textAlign: 'center' },
  remove: { position: 'absolute', top: -8, right: -8 },
});
