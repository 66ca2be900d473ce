/*
 * Draws one square image tile that reports its index when pressed. The picture comes from the
 * given source or, without one, from an address fetched by the id of a stored file, and a spinner
 * fills the tile until either is there. A tile can also carry a caption and a dark layer with the
 * number of images that have no tile.
 */
import { Colors } from '@common/ui/colors';
import { Image, type ImageSource } from '@common/ui/Image';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { truncateString } from '@maritime/core/rules/texts';
import { getImageFromAWSPathApi } from '@maritime/state/serverConfig/api';
import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';

/**
 * Only the drawn caption is cut to this length; the accessibility label keeps the whole name.
 */
const LONGEST_CAPTION = 8;

/**
 * The API takes a list of ids and answers with a list, so one id goes in and the first value comes
 * out. An empty answer gives undefined, and a rejection is left to the caller.
 */
export const getFileAddress = async (streamId: string) =>
  (await getImageFromAWSPathApi([streamId]))?.[0]?.value;

const useStoredImage = (streamId?: string | null, onLoaded?: (address: string) => void) => {
  const [uri, setUri] = useState<string>();
  // An effect event sees the latest onLoaded without being a dependency. A parent that passes a
  // new function at each render therefore doesn't start the request again.
  const take = useEffectEvent((address: string) => {
    setUri(address);
    onLoaded?.(address);
  });
  useEffect(() => {
    // No id means no request, which is also how a tile with its own source keeps this hook idle.
    if (!streamId) return;
    let isWanted = true;
    getFileAddress(streamId).then(
      (address) => isWanted && address && take(address),
      // The tile keeps its spinner.
      () => {},
    );
    // Runs when the id changes or the tile goes away. Without it, a slow answer for the earlier id
    // could arrive last and replace the newer picture.
    return () => {
      isWanted = false;
    };
  }, [streamId]);
  return uri ? { uri } : undefined;
};

type ImageAttachmentProps = {
  source?: ImageSource;
  /** Without a `source`, the tile asks where this stored file is. */
  streamId?: string | null;
  /**
   * Called once an address has been fetched by `streamId`, and not for a tile that has a `source`.
   */
  onCompleteGetUrl?: (address: string) => void;
  size: number;
  /**
   * Counted from zero: index 0 is read out as photo 1 when there is no name, and `onPress` gets
   * the 0.
   */
  imgIndex: number;
  onPress: (imgIndex: number) => void;
  /** How many more there are than tiles. */
  numberOfImagesLeft?: number;
  /**
   * Null and '' both leave the caption out and make the label fall back to the photo's number.
   */
  imageName?: string | null;
  imageProps?: Partial<ComponentProps<typeof Image>>;
  testID?: string;
};

export const ImageAttachment = ({
  source,
  streamId,
  onCompleteGetUrl,
  size,
  imgIndex,
  onPress,
  numberOfImagesLeft = 0,
  imageName,
  imageProps,
  testID,
}: ImageAttachmentProps) => {
  // The hook has to run at every render, so a given source is handled by withholding the id and
  // not by skipping the call.
  const stored = useStoredImage(source ? undefined : streamId, onCompleteGetUrl);
  const shown = source ?? stored;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={imageName || `${spoken('photo')} ${imgIndex + 1}`}
      onPress={() => onPress(imgIndex)}
      style={{ width: size }}
      testID={testID}
    >
      <View style={[styles.frame, { height: size }]}>
        <View style={styles.inside}>
          {shown ? (
            <Image source={shown} style={styles.fill} {...imageProps} />
          ) : (
            <ActivityIndicator color={Colors.forest} style={styles.fill} />
          )}
          {numberOfImagesLeft > 0 && (
            <View style={styles.more}>
              <NormalText medium size={14} color={Colors.white}>
                {`${numberOfImagesLeft}+`}
              </NormalText>
            </View>
          )}
        </View>
      </View>
      {!!imageName && (
        <NormalText size={12} numberOfLines={1} style={styles.caption}>
          {truncateString(imageName, LONGEST_CAPTION)}
        </NormalText>
      )}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  frame: {
    padding: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 8,
    borderColor: Colors.warmGrey,
    backgroundColor: Colors.white,
  },
  inside: { flex: 1, overflow: 'hidden', borderRadius: 5 },
  fill: { width: '100%', height: '100%' },
  more: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  caption: { marginTop: 4, textAlign: 'center' },
});
