/*
 * Lays out one stop: its address with a badge, and below it either the choices passed as children
 * or the read-only record. Whether there are children decides both that content and the shading.
 * The stop also reports its vertical offset, from which the parent can tell where it lies.
 */
import { Colors } from '@common/ui/colors';
import { useLocationCompleted } from '@vehicle/booking/hooks/rules';
import { useAddressNameOnCpod } from '@vehicle/features/createBooking/stops/stopReaders';
import { AddressAndIcon } from '@vehicle/ui/AddressAndIcon';
import { getStopLabel } from '@vehicle/ui/stopBadge';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OnlyRead } from './OnlyRead';

/**
 * The order matters: a completed first stop gets the completed colours, not those of a pickup.
 */
const colorsOf = (isCompleted: boolean, isPickup: boolean) => {
  if (isCompleted) return { iconBgColor: Colors.emeraldGreen, labelColor: Colors.white };
  if (isPickup) return { iconBgColor: Colors.azure, labelColor: Colors.white };
  return { iconBgColor: Colors.sunflowerYellowTwo, labelColor: Colors.blackTwo };
};

type ItemProps = {
  position: number;
  /**
   * The number of stops, which the badge's label needs beside the position.
   */
  count: number;
  navigateFromDetail: boolean;
  /**
   * The offset is relative to the parent view and is reported again whenever the layout changes,
   * so the latest value replaces earlier ones.
   */
  onPlaced: (y: number) => void;
  /** The stop's choices, where they can be changed. */
  children?: ReactNode;
};

export const DocumentReturnLocationItem = ({
  position,
  count,
  navigateFromDetail,
  onPlaced,
  children,
}: ItemProps) => {
  const address = useAddressNameOnCpod(position, navigateFromDetail);
  // A booking may be open beneath the form that copies it; its progress isn't the form's.
  const isCompleted = useLocationCompleted(position) && navigateFromDetail;
  // Positions start at 0, so stops 1, 3 and so on are shaded, and just while they can be edited.
  const isShaded = Boolean(children) && position % 2 === 1;
  return (
    <View
      onLayout={({ nativeEvent }) => onPlaced(nativeEvent.layout.y)}
      style={[styles.item, position > 0 && styles.following, isShaded && styles.shaded]}
      testID={`cpod_stop_${position}`}
    >
      <AddressAndIcon
        {...colorsOf(isCompleted, position === 0)}
        iconLabel={getStopLabel(position, count)}
        iconTestID="image_location"
        address={address}
        addressTestID="tv_address"
      />
      {children || <OnlyRead position={position} completed={isCompleted} />}
    </View>
  );
};

const styles = StyleSheet.create({
  item: { gap: 12, padding: 20 },
  following: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.grayBorder },
  shaded: { paddingVertical: 30, backgroundColor: Colors.paleGrey },
});
