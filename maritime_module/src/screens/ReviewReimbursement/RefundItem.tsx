/*
 * Draws one claim of the driver: its name and fee, a thumbnail of the receipts and the box that
 * disputes it. It holds no state. A tick goes up through onCheck and comes back as isChecked,
 * which turns the texts red and strikes the fee through. A press on the thumbnail hands the photos
 * up, and the caller opens them.
 */
import { CheckBox } from '@common/ui/CheckBox';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Pressable, StyleSheet, View } from 'react-native';
import { formatFee } from './claims';

/**
 * The claim's own fields may be missing or null, because a service's answer fills them; the
 * callbacks are required.
 */
type RefundItemProps = {
  name?: string | null;
  amount?: number | null;
  imageUrls?: string[] | null;
  /** The customer disputes it. */
  isChecked?: boolean | null;
  /**
   * It is given no claim, so the caller must bind the right one to each row.
   */
  onCheck: () => void;
  showSeparator: boolean;
  /**
   * Receives all the usable photos, not just the one that the thumbnail shows.
   */
  onPressPhoto: (photos: { url: string }[]) => void;
};

const Thumbnail = ({
  name,
  imageUrls,
  onPressPhoto,
}: Pick<RefundItemProps, 'name' | 'imageUrls' | 'onPressPhoto'>) => {
  // Empty entries go first, so that the count and the first picture rest on real addresses: ['',
  // 'a'] leaves one photo, shown without the veil, and ['a', 'b'] shows 'a' under it.
  const photos = (imageUrls ?? []).filter(Boolean).map((url) => ({ url }));
  // A claim without photos has no thumbnail, and so nothing that could open an empty gallery.
  if (!photos[0]) return null;
  return (
    <Pressable
      accessibilityRole="imagebutton"
      accessibilityLabel={`${translate('driverUploads')}: ${name ?? ''}`}
      onPress={() => onPressPhoto(photos)}
      style={styles.thumbnail}
      testID="img_receipt"
    >
      <Image source={{ uri: photos[0].url }} style={StyleSheet.absoluteFill} />
      {photos.length > 1 && (
        <View style={styles.veil}>
          <NormalText size={12} medium maxFontSizeMultiplier={1.3} style={styles.viewAll}>
            {translate('textViewAll')}
          </NormalText>
        </View>
      )}
    </Pressable>
  );
};

export const RefundItem = (props: RefundItemProps) => {
  const { name, amount, isChecked, onCheck, showSeparator } = props;
  // Null and undefined count as not disputed, here as in the check box.
  const color = isChecked ? MaritimeColors.tomato : MaritimeColors.defaultColor;
  return (
    <View style={[styles.row, showSeparator && styles.separated]} testID="refund_item">
      <View style={styles.claim}>
        <NormalText size={14} color={color}>
          {name}
        </NormalText>
        <NormalText size={15} bold color={color} style={isChecked && styles.struck}>
          {formatFee(amount)}
        </NormalText>
      </View>
      <Thumbnail {...props} />
      <View style={styles.divider} />
      <CheckBox
        title={translate('dispute')}
        checked={Boolean(isChecked)}
        checkedColor={MaritimeColors.tomato}
        onPress={onCheck}
        containerStyle={styles.check}
        wrapperStyle={styles.box}
        titleStyle={[styles.checkTitle, { color }]}
        testID="cb_dispute"
      />
    </View>
  );
};

/**
 * The image is laid out absolutely, so it takes no room and the veil after it can fill the same
 * square.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 15,
    paddingVertical: 12,
  },
  separated: { borderBottomWidth: 1, borderBottomColor: MaritimeColors.whiteThree },
  claim: { flex: 1, gap: 4 },
  struck: { textDecorationLine: 'line-through' },
  thumbnail: {
    width: 64,
    height: 64,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.whiteSix,
  },
  veil: { flex: 1, justifyContent: 'center', backgroundColor: MaritimeColors.blurBlack },
  viewAll: { textAlign: 'center', color: MaritimeColors.white },
  divider: { alignSelf: 'stretch', width: 1, backgroundColor: MaritimeColors.whiteThree },
  check: { minHeight: 44 },
  box: { marginRight: 6 },
  checkTitle: { fontSize: 14 },
});
