/*
 * Shows the pickup on the map in one of two forms. PickupMarker draws an ordinary "from" pin, or
 * hands over to RoundTripPin when the return discount is on; that one adds the number of the last
 * stop and draws both labels over one picture. Without a place, neither draws a marker.
 */
import { Marker } from '@common/platform/map/MapView';
import type { MapPoint } from '@common/platform/map/types';
import { useAppSelector } from '@common/state/store';
import { NormalText } from '@common/ui/Text';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { Image, StyleSheet, View } from 'react-native';
import { PinMarker } from './PinMarker';
import { useBriefViewChanges } from './useBriefViewChanges';

type PickupProps = { data?: FirstStepLocation | null };

export const PickupMarker = ({ data }: PickupProps) => {
  const isRoundTrip = useAppSelector(({ vehicle }) => vehicle.firstStep.isReturnDiscount);
  if (!isLocated(data)) return null;
  if (isRoundTrip) return <RoundTripPin data={data} />;
  const { key, latitude, longitude } = data;
  // The coordinates are part of the key, so a pickup that moves gets a new marker instead of an
  // update of the old one.
  const id = `${key}-${latitude}-${longitude}`;
  return <PinMarker key={id} location={{ id, latitude, longitude }} type="from" index={0} />;
};

/** The pickup is also where the driver returns to, as the last stop. */
export const RoundTripPin = ({ data }: PickupProps) => {
  // The return comes after the stops in the list: with 3 entries it is number 4. As the key below,
  // a new number mounts the pin afresh, which restarts the second in which useBriefViewChanges
  // lets Android redraw it. Otherwise the old number could stay in the picture.
  const last = useAppSelector(({ vehicle }) => vehicle.firstStep.locationPickerList.length + 1);
  return isLocated(data) && <TwoStopPin key={last} place={data} last={last} />;
};

const FOOT = { x: 0.5, y: 41.5 / 45 };

const TwoStopPin = ({ place, last }: { place: MapPoint; last: number }) => (
  <Marker coordinate={place} anchor={FOOT} zIndex={0} tracksViewChanges={useBriefViewChanges()}>
    <View style={styles.pin}>
      <Image source={Images.roundTripPickupMarker} style={styles.picture} resizeMode="stretch" />
      <NormalText
        size={12}
        color="white"
        allowFontScaling={false}
        style={[styles.label, { left: 11 }]}
      >
        {translate('FR')}
      </NormalText>
      <NormalText
        size={12}
        allowFontScaling={false}
        style={[styles.label, { right: last > 9 ? 11 : 15 }]}
      >
        {last}
      </NormalText>
    </View>
  </Marker>
);

const styles = StyleSheet.create({
  pin: { width: 60, height: 45 },
  picture: { width: 60, height: 45 },
  label: { position: 'absolute', top: 8 },
});
