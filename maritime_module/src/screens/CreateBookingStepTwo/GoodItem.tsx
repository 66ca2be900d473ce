/*
 * Lays out the card of one package: a title, the input fields, the attachments and, where packages
 * may be changed, the menu. The card passes its position down, and the fields use it to find their
 * values in the form. Which fields accept input comes from the edit rules, one flag for each
 * group. Typing therefore need not redraw the whole card.
 */
import type { EditFields } from '@maritime/state/bookingDetail/rules/editFields';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { HeaderSection } from '@maritime/ui/HeaderSection';
import isEqual from 'lodash/isEqual';
import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Attachments } from './attachments/Attachments';
import { CardMenu } from './CardMenu';
import { Commodity } from './fields/Commodity';
import { Description } from './fields/Description';
import { HandlingUnit } from './fields/HandlingUnit';
import { ItemDimension } from './fields/ItemDimension';
import { CARD_MARGIN, INPUT_SPACING } from './fields/layout';
import { WeightAndCBM } from './fields/WeightAndCBM';

type GoodItemProps = {
  /**
   * Position in the form's list, from 0; the title shows it plus one. Removing a card shifts the
   * later ones down by one.
   */
  index: number;
  /**
   * False while this is the sole card, so the form keeps at least one package.
   */
  canDelete: boolean;
  scrollToEnd: () => void;
  /**
   * The memo compares by content, so a new object with the same flags causes no redraw. A function
   * is equal only to itself.
   */
  editData: EditFields;
};

/** One package. It reads nothing of the form: each of its fields reads its own value. */
export const GoodItem = memo(({ index, canDelete, scrollToEnd, editData }: GoodItemProps) => {
  // Filled in after layout and 0 until then. The commodity field gets the ref, not the number, and
  // so can read the latest height.
  const titleHeight = useRef(0);
  return (
    <View style={styles.card} testID={`package_${index}`}>
      <View style={styles.title}>
        <HeaderSection
          title={translate('packageTitle', { index: index + 1 })}
          onLayout={({ nativeEvent }) => {
            titleHeight.current = nativeEvent.layout.height;
          }}
        />
      </View>
      <View style={styles.fields}>
        <Commodity
          index={index}
          editable={editData.commodity}
          packageTitleHeightRef={titleHeight}
        />
        <HandlingUnit index={index} editable={editData.pkgUnit} />
        <WeightAndCBM index={index} editablePkg={editData.packages} />
        <ItemDimension index={index} editable={editData.packages} />
        <Description index={index} editable={editData.pkgDescription} />
        <Attachments index={index} editable={editData.attachments} />
        {editData.packages && (
          <CardMenu index={index} canDelete={canDelete} scrollToEnd={scrollToEnd} />
        )}
      </View>
    </View>
  );
}, isEqual);

const styles = StyleSheet.create({
  card: { marginTop: CARD_MARGIN },
  // The tab's text stands in line with the captions.
  title: { zIndex: 1, marginHorizontal: INPUT_SPACING - 13 },
  fields: {
    gap: INPUT_SPACING,
    padding: INPUT_SPACING,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.white,
  },
});
