/*
 * Draws one claim: its name and fees, a receipt thumbnail and the check box that disputes it. It
 * keeps no state of its own. The tick, the red colour and the struck-out price all follow the
 * item's is_confirmed, and a press just calls onDispute, so the row changes when the parent passes
 * a changed item. The row style is exported for neighbouring rows to share.
 */
import { CheckBox } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { Image } from '@common/ui/Image';
import { lineLimit } from '@common/ui/largeText';
import { NormalText } from '@common/ui/Text';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import type { ReimbursementItem } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { Pressable, StyleSheet, View } from 'react-native';
import { usePrice } from './usePrice';

export type OpenPhotos = (urls: string[]) => void;

type ReceiptProps = { name: string; urls: string[]; onOpen: OpenPhotos };

/**
 * The thumbnail shows the first photo, but a press hands over the whole list. With two or more
 * photos a dark veil with a "view all" text covers it, and the label for screen readers reads like
 * "Tolls, 2 Photos", with the plural chosen from two up.
 */
const Receipt = ({ name, urls, onOpen }: ReceiptProps) => {
  // An empty box of the same size keeps the check boxes of rows with and without photos in one
  // column.
  if (urls.length === 0) return <View style={styles.receipt} />;
  return (
    <Pressable
      accessibilityRole="imagebutton"
      accessibilityLabel={`${name}, ${urls.length} ${translate(urls.length > 1 ? 'Photos' : 'Photo')}`}
      onPress={() => onOpen(urls)}
      style={styles.receipt}
      testID="img_receipt"
    >
      <Image source={{ uri: urls[0] }} style={StyleSheet.absoluteFill} />
      {urls.length > 1 && (
        <View style={styles.veil}>
          <NormalText
            size={12}
            medium
            color={Colors.white}
            maxFontSizeMultiplier={1.3}
            style={styles.centred}
          >
            {translate('textViewAll')}
          </NormalText>
        </View>
      )}
    </Pressable>
  );
};

type RefundItemProps = {
  name: string;
  item: ReimbursementItem;
  isPredefined?: boolean;
  onDispute: () => void;
  onOpenPhotos: OpenPhotos;
};

export const RefundItem = ({
  name,
  item,
  isPredefined,
  onDispute,
  onOpenPhotos,
}: RefundItemProps) => {
  const price = usePrice();
  // In this mode the claim stays visible, and the check box alone is left out.
  const isReadOnly = useBookingField('hideReimbursement');
  // Null or undefined would show as disputed here, although an undecided claim stands. The row
  // therefore relies on readClaims having turned such values into true beforehand.
  const isDisputed = !item.is_confirmed;
  const color = isDisputed ? Colors.redSecondary : Colors.lightBlack;
  // Fees of 0 or none hide the price and the predefined tag but keep the name and the check box.
  // Boolean() matters there: a bare 0 before && would itself be rendered, and React Native does
  // not accept a number outside a text element. The tag also goes away once the claim is disputed.
  return (
    <View style={styles.row} testID="refund_item">
      <View style={styles.claim}>
        <NormalText size={14} color={color} numberOfLines={lineLimit(2)}>
          {name}
        </NormalText>
        {Boolean(item.fees) && (
          <NormalText
            size={15}
            medium
            color={color}
            style={isDisputed && styles.struck}
            testID="price-reimbursement"
          >
            {price.withSign(item.fees)}
          </NormalText>
        )}
        {isPredefined && !isDisputed && Boolean(item.fees) && (
          <NormalText size={11} color={Colors.dimGray} style={styles.tag}>
            {translate('Predefined')}
          </NormalText>
        )}
      </View>
      <Receipt name={name} urls={item.photo_urls ?? []} onOpen={onOpenPhotos} />
      {!isReadOnly && (
        <CheckBox
          title={translate(item.auto_disputed ? 'decline' : 'Dispute')}
          checked={isDisputed}
          checkedColor={Colors.redSecondary}
          onPress={onDispute}
          containerStyle={styles.check}
          wrapperStyle={styles.box}
          titleStyle={[styles.checkTitle, { color }, isDisputed && styles.medium]}
          testID="cb_dispute"
        />
      )}
    </View>
  );
};

/**
 * "as const" keeps values such as 'row' as literal types, which the style types ask for. The
 * constant has to stand above the style sheet, which reads it while the module loads.
 */
export const claimRow = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 10,
  paddingVertical: 12,
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderBottomColor: Colors.grayBorder,
} as const;

const styles = StyleSheet.create({
  row: claimRow,
  claim: { flex: 1, gap: 4 },
  struck: { textDecorationLine: 'line-through' },
  tag: {
    alignSelf: 'flex-start',
    paddingVertical: 1,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.lightGray,
  },
  receipt: {
    width: 72,
    height: 72,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.whiteThree,
  },
  veil: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  centred: { textAlign: 'center' },
  check: { minWidth: 92, minHeight: 44 },
  box: { marginRight: 6 },
  checkTitle: { flexShrink: 1, fontSize: 14 },
  medium: { fontFamily: FONTS.MEDIUM },
});
