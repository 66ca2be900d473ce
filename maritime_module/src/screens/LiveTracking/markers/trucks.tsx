/*
 * Draws the two kinds of truck marker: a tracked vehicle with its remaining time or a no-signal
 * sign, and a vendor's truck at a given place and angle. Both get their picture from one hook,
 * which falls back to a built-in icon when there is no address or loading fails. The hook also
 * returns the values that the picture's look depends on, and each marker passes them on with its
 * own.
 */
import { Icons } from '@common/icons/Icons';
import type { MapPoint } from '@common/platform/map/types';
import { Image } from '@common/ui/Image';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { translate } from '@maritime/translate';
import { ViewMarker } from '@maritime/ui/map/ViewMarker';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Estimate, formatDataForBubble } from './rules';

const TRUCK = { width: 40, height: 40 };
const BUBBLE = { width: 54, height: 60 };

/** The server's picture of a truck, or ours where it has none that loads. */
const useTruckPicture = (uri?: string | null) => {
  // The address is kept with the outcome, so that a failure of one picture isn't held against the
  // next.
  const [outcome, setOutcome] = useState<{ uri: string; isLoaded: boolean }>();
  // Undefined while the current picture is still loading, then true or false.
  const isLoaded = outcome?.uri === uri ? outcome?.isLoaded : undefined;
  // Only a definite failure brings the icon. While loading, the image has to stay mounted, or
  // neither of its callbacks could ever run.
  const picture =
    uri && isLoaded !== false ? (
      <Image
        source={{ uri }}
        resizeMode="contain"
        style={TRUCK}
        onLoad={() => setOutcome({ uri, isLoaded: true })}
        onError={() => setOutcome({ uri, isLoaded: false })}
      />
    ) : (
      <Icons.DefaultDriverMarker {...TRUCK} />
    );
  return { picture, pictureLook: [uri, isLoaded] };
};

type VehicleMarkerProps = {
  position: MapPoint;
  /**
   * Without a usable estimate there is neither a time nor a no-signal sign. Zero is usable and
   * reads as 1 minute.
   */
  estimateArriveTime?: Estimate;
  vehicleUri?: string | null;
  /**
   * Degrees. It turns the truck alone, so the bubble stays upright; a missing bearing leaves the
   * picture unturned.
   */
  bearing?: number;
  /**
   * When there is an estimate, a missing value has the same effect as false: the no-signal sign
   * replaces the time.
   */
  online?: boolean;
};

/** The middle of the truck. The view keeps its size, with a bubble and without. */
const TRUCK_MIDDLE = { x: 0.2, y: 0.8 };

/** The truck and how long it still needs, or that there is no word from it. */
export const VehicleMarker = (props: VehicleMarkerProps) => {
  const { position, estimateArriveTime, vehicleUri, bearing, online } = props;
  const { picture, pictureLook } = useTruckPicture(vehicleUri);
  const bubble = formatDataForBubble(estimateArriveTime);
  return (
    <ViewMarker
      coordinate={position}
      anchor={TRUCK_MIDDLE}
      // A standing truck leaves its pin or port in sight.
      zIndex={bubble ? 2 : -1}
      look={[pictureLook, bearing, bubble, online]}
      style={styles.vehicle}
    >
      <View
        accessibilityRole="image"
        accessibilityLabel={spoken('truck')}
        style={[TRUCK, { transform: [{ rotate: `${bearing || 0}deg` }] }]}
        testID="truck_marker"
      >
        {picture}
      </View>
      {bubble && online && (
        <View accessible style={styles.bubble} testID="truck_time">
          <View style={StyleSheet.absoluteFill}>
            <Icons.BubleTimeIcon {...BUBBLE} />
          </View>
          <Text h7 medium allowFontScaling={false} style={styles.line}>
            {bubble.duration}
          </Text>
          <Text h7 medium allowFontScaling={false} numberOfLines={1} style={styles.line}>
            {bubble.unitTime}
          </Text>
        </View>
      )}
      {bubble && !online && (
        <View
          accessibilityRole="image"
          accessibilityLabel={spoken('noSignal')}
          style={styles.bubble}
          testID="truck_no_signal"
        >
          <View style={StyleSheet.absoluteFill}>
            <Icons.DisconnectDriver {...BUBBLE} />
          </View>
        </View>
      )}
    </ViewMarker>
  );
};

type InlandMarkerProps = { position: MapPoint; vehicleUri?: string | null; angle: number };

/**
 * Anchored at its centre, the picture turns on the spot when the angle changes.
 */
const MIDDLE = { x: 0.5, y: 0.5 };

/** The trucking vendor, whose real place nobody tells. */
export const InlandMarker = ({ position, vehicleUri, angle }: InlandMarkerProps) => {
  const { picture, pictureLook } = useTruckPicture(vehicleUri);
  return (
    <ViewMarker
      coordinate={position}
      anchor={MIDDLE}
      rotation={angle}
      zIndex={9}
      look={pictureLook}
      style={styles.backdrop}
      accessibilityRole="image"
      accessibilityLabel={translate('groundService')}
      testID="inland_marker"
    >
      {picture}
    </ViewMarker>
  );
};

/**
 * TRUCK_MIDDLE follows from these sizes: a truck of 40 by 40 in the bottom left corner of a 100 by
 * 100 view has its middle at 20 and 80, hence 0.2 and 0.8. The bubble is positioned absolutely and
 * so doesn't push the truck away. Change the view or the truck, and the anchor has to change too.
 */
const styles = StyleSheet.create({
  vehicle: { width: 100, height: 100, justifyContent: 'flex-end' },
  bubble: {
    ...BUBBLE,
    position: 'absolute',
    top: 8,
    left: 22,
    alignItems: 'center',
    justifyContent: 'center',
    // The tail.
    paddingBottom: 8,
  },
  line: { lineHeight: 15 },
  backdrop: { padding: 20, borderRadius: 40, backgroundColor: 'rgba(255,255, 255, 0.8)' },
});
