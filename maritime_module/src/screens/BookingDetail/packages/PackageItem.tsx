/*
 * Draws the card of one booked package: commodity, type, weight, volume, description and files.
 * The item holds only ids for its commodity and handling unit, so their names are looked up in the
 * server configuration lists at render. Weight and sizes are stored per unit and multiplied by the
 * quantity here. Rows for type, volume and files are left out when the item has nothing for them.
 */
import { recordsIn } from '@common/api/replies';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { FoldedText } from '@common/ui/FoldedText';
import { InfoItem } from '@common/ui/InfoItem';
import { shadowStyle } from '@common/ui/sizes';
import { isSameId } from '@common/utils/isSameId';
import { formatCommodityAllias } from '@maritime/core/formats';
import type { BookedItem } from '@maritime/state/bookingDetail/types';
import {
  convertVolume,
  formatBookingWeight,
  toNumber,
} from '@maritime/state/createBooking/rules/numbers';
import { useCommodities, useHandlingUnits } from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import { HeaderSection } from '@maritime/ui/HeaderSection';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FileAttachment } from './FileAttachment';
import { Label } from './Label';

/**
 * Takes the wanted id first and returns the test for one entry, so it can be passed straight to
 * find for both lists.
 */
const hasId = (wanted?: Id | null) => (entry: { id?: Id | null }) => isSameId(entry.id, wanted);

/**
 * A missing value leaves the right side empty but keeps the row and its label.
 */
const MyInfoItem = ({ label, value }: { label: string; value?: string | null }) => (
  <InfoItem
    leftText={<Label text={label} />}
    leftContainerStyle={styles.label}
    rightText={value ?? ''}
    rightTextProps={{ size: 14, useRF: false, style: styles.value }}
    containerStyle={styles.row}
  />
);

export const PackageItem = memo(({ data, index }: { data: BookedItem; index: number }) => {
  // Both lookups give undefined if the list has no such id, for instance before the configuration
  // is loaded, which is why the names are read with "?." below.
  const commodity = useCommodities().find(hasId(data.commodityId));
  const unit = useHandlingUnits().find(hasId(data.handlingUnitId));
  const quantity = toNumber(data.unitQuantity);
  // The weight of all units together: 2 units of 0.06 kg come to 0.12 and are shown as "0,1 kg".
  // The fallback keeps a plain 0 in the row when the formatter returns nothing.
  const weight = formatBookingWeight(toNumber(data.weight) * quantity) ?? 0;
  // The volume of a single unit, multiplied by the quantity only when shown: 10 × 10 × 30 is 3000,
  // and two units give "6.000 cm³". One size of zero makes the whole product zero, which hides the
  // row.
  const volume = toNumber(data.length) * toNumber(data.width) * toNumber(data.height);
  const files = recordsIn(data.itemAttachmentFiles);

  return (
    <View testID={`package_${index}`}>
      <HeaderSection title={translate('packageTitle', { index: index + 1 })} color={Colors.white} />
      <View style={styles.card}>
        <MyInfoItem
          label={translate('commodity')}
          value={formatCommodityAllias(commodity?.aliasName)}
        />
        {!!data.handlingUnitId && (
          <MyInfoItem label={translate('type')} value={unit?.adminDescription} />
        )}
        <MyInfoItem label={translate('weight')} value={`${weight} kg`} />
        {volume !== 0 && (
          <MyInfoItem label={translate('cbm')} value={convertVolume(volume * quantity)} />
        )}
        <View style={styles.description}>
          <Label text={translate('packageDes')} />
          {!!data.description && (
            <FoldedText
              text={data.description}
              lines={3}
              more={translate('more')}
              moreColor={Colors.mediumGreen}
            />
          )}
        </View>
        {files.length > 0 && <FileAttachment attachments={files} prefixTestId={index} />}
      </View>
    </View>
  );
});

/**
 * The label keeps its width and the value gives way, so a long value wraps on the right instead of
 * squeezing its label.
 */
const styles = StyleSheet.create({
  card: {
    gap: 15,
    padding: 13,
    borderRadius: 6,
    borderTopLeftRadius: 0,
    backgroundColor: Colors.white,
    ...shadowStyle.ELEVATION_1,
  },
  row: { alignItems: 'baseline' },
  label: { flexShrink: 0 },
  value: { flexShrink: 1, textAlign: 'right' },
  description: { gap: 5 },
});
