/*
 * Draws the label beside the vehicle that says how many stops come first. The label reports its
 * measured size to the store, and the side on which it lies is read back from there. That side
 * decides the padding, the direction of the layout and the turn of the triangle, all through
 * arrange.
 */
import { Icons } from '@common/icons/Icons';
import { AnimatedMarker } from '@common/platform/map/MapView';
import { isIOS } from '@common/platform/os';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { getNumberDestinationBeforeRecipient, getTooltipAnchor } from '@vehicle/booking/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useBriefViewChanges } from '@vehicle/features/routeMap/useBriefViewChanges';
import { translate } from '@vehicle/translate';
import { type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { setViewSize, type TrailingSide } from '../mapSlice';
import { selectTrailingPosition } from '../selectors';
import type { CoordinateStyle } from './useGlide';

/**
 * A missing, zero or unreadable size falls back to 32, while '40' gives 40.
 */
export const getVehicleSize = ({ service_type }: VehicleBookingRecord) =>
  Number(service_type?.top_view_icon_size) || 32;

type Arrangement = {
  frame: ViewStyle;
  /** The triangle reaches a point into the box, and so covers its border. */
  triangle?: { rotation: number; style: ViewStyle };
};

/**
 * The side says where the label lies as seen from the vehicle. The padding is on the edge that
 * faces the vehicle and keeps the box off it: a size of 32 gives 16 to the left or right, and 20
 * above or below.
 */
const arrange = (side: TrailingSide, vehicleSize: number): Arrangement => {
  const half = vehicleSize / 2;
  switch (side) {
    case 'BOTTOM':
      return {
        frame: { paddingTop: half + 4 },
        triangle: { rotation: 0, style: { marginBottom: -1 } },
      };
    // The triangle is the first child, so the reversed column puts it under the box, where it
    // points down at the vehicle.
    case 'TOP':
      return {
        frame: { flexDirection: 'column-reverse', paddingBottom: half + 4 },
        triangle: { rotation: 180, style: { marginTop: -1 } },
      };
    case 'RIGHT':
      return {
        frame: { flexDirection: 'row', paddingLeft: half },
        triangle: { rotation: 270, style: { marginRight: -4 } },
      };
    case 'LEFT':
      return {
        frame: { flexDirection: 'row-reverse', paddingRight: half },
        triangle: { rotation: 90, style: { marginLeft: -4 } },
      };
    // Any other side is laid out as below the vehicle, but without a triangle.
    default:
      return { frame: { paddingTop: half + 4 } };
  }
};

type TrailingMarkerProps = {
  booking: VehicleBookingRecord;
  coordinateStyle: CoordinateStyle;
  onPress: () => void;
};

/**
 * A component of its own so that the key set in TrailingMarker renews its hooks along with the
 * marker: useBriefViewChanges then starts again for each new picture.
 */
const Label = ({
  booking,
  coordinateStyle,
  onPress,
  side,
  count,
}: TrailingMarkerProps & { side: TrailingSide; count: number }) => {
  const dispatch = useAppDispatch();
  const { frame, triangle } = arrange(side, getVehicleSize(booking));
  // The layout is that of the outer frame, so the stored size includes the padding over the
  // vehicle and not just the box.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    dispatch(setViewSize({ trailingWidth: layout.width, trailingHeight: layout.height }));
  return (
    <AnimatedMarker
      position={coordinateStyle}
      anchor={getTooltipAnchor(side)}
      zIndex={3}
      tracksViewChanges={useBriefViewChanges()}
      onPress={onPress}
    >
      <View onLayout={measure} style={[styles.frame, frame]} testID="trailing_label">
        {triangle && (
          <View style={[styles.triangle, triangle.style]}>
            <Icons.TriangleIcon rotation={triangle.rotation} />
          </View>
        )}
        <View style={styles.box}>
          <Text size={13} medium maxFontSizeMultiplier={1.3} style={styles.text}>
            {translate('xStopsBeforeYourLocation', { value: count })}
          </Text>
        </View>
      </View>
    </AnimatedMarker>
  );
};

/** Tells a recipient how many stops the driver has to serve first. */
export const TrailingMarker = (props: TrailingMarkerProps) => {
  const side = useAppSelector(selectTrailingPosition);
  // Part of the key below, so off iOS a change from 3 stops to 2 mounts a fresh label.
  const count = getNumberDestinationBeforeRecipient(props.booking);
  // Android keeps its first picture of a marker.
  const key = isIOS ? undefined : `trailing-text-${side}-${count}`;
  return <Label key={key} {...props} side={side} count={count} />;
};

const styles = StyleSheet.create({
  frame: { alignItems: 'center' },
  triangle: { zIndex: 1 },
  box: {
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.whiteTwo,
    backgroundColor: Colors.white,
  },
  text: { maxWidth: 118, textAlign: 'center' },
});
