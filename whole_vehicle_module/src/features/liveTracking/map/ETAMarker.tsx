/*
 * Draws the bubble that rides with the driver, holding either the time still needed or a sign that
 * the signal is lost. The hook supplies the seconds and the offline state, while the store tells
 * whether the bubble is ready and whether the driver is at the stop. Both forms go through Riding,
 * which places them on the gliding coordinate.
 */
import { Icons } from '@common/icons/Icons';
import { AnimatedMarker } from '@common/platform/map/MapView';
import { isIOS } from '@common/platform/os';
import { useAppSelector } from '@common/state/store';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { Scaling } from '@vehicle/core/scaling';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useBriefViewChanges } from '@vehicle/features/routeMap/useBriefViewChanges';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import type { DriverPosition } from '../driver';
import { convertSecondToTime, convertTimeToText } from '../etaRules';
import { useHandleETAData } from '../hooks/useHandleETAData';
import { selectIsBubbleReady, selectShowDepartETA } from '../selectors';
import type { CoordinateStyle } from './useGlide';

/**
 * Fractions of the marker's size: the lower left corner of the bubble touches the driver's
 * coordinate.
 */
const TAIL = { x: 0, y: 1 };
/**
 * Both sides scale by width, which keeps the proportion of 35 to 40 on any screen.
 */
const SIZE = { width: Scaling.scaleWidth(35), height: Scaling.scaleWidth(40) };
/** A driver is never promised in less than a minute. */
const SHORTEST = 60;

/** Android keeps its first picture of a marker: what changes gets another key. */
const Riding = ({ position, children }: { position: CoordinateStyle; children: ReactNode }) => (
  <AnimatedMarker
    position={position}
    anchor={TAIL}
    zIndex={2}
    tracksViewChanges={useBriefViewChanges()}
  >
    {children}
  </AnimatedMarker>
);

type ETAMarkerProps = {
  booking: VehicleBookingRecord;
  driverLocation: DriverPosition;
  isShow: boolean;
  coordinateStyle: CoordinateStyle;
};

/** How long the driver still needs, or that there is no word from them. */
export const ETAMarker = ({ booking, driverLocation, isShow, coordinateStyle }: ETAMarkerProps) => {
  const { isHideOffline, etaTime } = useHandleETAData(booking, driverLocation);
  const isReady = useAppSelector(selectIsBubbleReady);
  const isAtStop = useAppSelector(selectShowDepartETA);

  if (!isShow) return null;
  // Checked before readiness, so a lost signal shows even while there is no time to show yet.
  if (!isHideOffline) {
    return (
      <Riding key="no_signal" position={coordinateStyle}>
        <View accessibilityRole="image" accessibilityLabel={spoken('noSignal')} testID="no_signal">
          <Icons.DisconnectDriver {...SIZE} />
        </View>
      </Riding>
    );
  }
  if (!isReady) return null;

  // A missing time counts as 0 and becomes 60, as do 45 seconds; 600 stays 600.
  const seconds = Math.max(etaTime ?? 0, SHORTEST);
  // At the stop there is no time left to count, so dashes stand in for the number and the unit is
  // dropped.
  const number = isAtStop ? '--' : convertSecondToTime(seconds);
  const unit = isAtStop ? '' : convertTimeToText(seconds);
  // Off iOS each new text mounts a new marker; on iOS the key stays the same and the marker is
  // updated in place.
  return (
    <Riding key={isIOS ? 'eta' : `${number}${unit}`} position={coordinateStyle}>
      <View accessible style={SIZE} testID="eta_bubble">
        <Icons.BubleTimeIcon {...SIZE} />
        <View style={styles.texts}>
          <Text size={12} medium allowFontScaling={false}>
            {number}
          </Text>
          {!isAtStop && (
            <Text size={8} medium allowFontScaling={false} numberOfLines={1} style={styles.unit}>
              {unit}
            </Text>
          )}
        </View>
      </View>
    </Riding>
  );
};

/**
 * The text area is a square of the bubble's width, so the text is centred in the upper 35 of its
 * 40 units and not over the full height.
 */
const styles = StyleSheet.create({
  texts: {
    position: 'absolute',
    // The browser's map lifts every drawing in it.
    zIndex: 201,
    width: SIZE.width,
    height: SIZE.width,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Android pads a line of text; a browser doesn't.
  unit: { marginTop: Platform.OS === 'android' ? -5 : -2 },
});
