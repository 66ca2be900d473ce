/*
 * Draws a small box of icon and text lines for a long haul whose price has fee details. The line
 * about the fixed price is there whenever the box is, while those about free stops and outside
 * zones depend on the details.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { getTimeType, useVehicleSelector } from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { PRICE_GAP } from '@vehicle/ui/price/PriceRows';
import { GiftIcon, OutSideIcon, TagIcon } from '@vehicle/ui/price/priceImages';
import { isOutside } from '@vehicle/ui/price/RouteFare';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePrice } from './usePrice';

type TagProps = { icon: ReactNode; text: string; isFirst?: boolean };

/**
 * Each tag draws the divider above itself unless it is the first, so an optional tag that is left
 * out leaves no stray line behind.
 */
const Tag = ({ icon, text, isFirst }: TagProps) => (
  <View style={[styles.tag, !isFirst && styles.divided]}>
    {icon}
    <NormalText size={13} style={styles.text}>
      {text}
    </NormalText>
  </View>
);

/** The legend of a long haul's fare. */
export const Tags = () => {
  const { distance_fee_details: details } = usePrice();
  const timeType = useVehicleSelector(getTimeType);
  // The time type comes from the booking and the details from the price, so both are checked.
  // Before a price arrives there are no details, and another time type gets no legend even if
  // details exist.
  if (timeType !== FTL_TIME_TYPE.LONG_HAUL || !details) return null;
  return (
    <View style={styles.box}>
      <Tag isFirst icon={<TagIcon />} text={translate('fixedPriceZoneToZone')} />
      {details.free_inside_zone_stops ? (
        <Tag icon={<GiftIcon />} text={translate('freeInsideZone')} />
      ) : null}
      {details.routes?.some(isOutside) && (
        <Tag icon={<OutSideIcon />} text={translate('priceOutSideZone')} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    marginTop: PRICE_GAP,
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: Colors.greyThree,
  },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40, paddingVertical: 8 },
  divided: { borderTopWidth: 1, borderTopColor: Colors.grayBorder },
  text: { flex: 1 },
});
