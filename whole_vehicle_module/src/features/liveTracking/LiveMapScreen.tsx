/*
 * Puts the open booking on a live map, between a header with its labels and a footer. The outer
 * component reads the booking from the store and shows a placeholder while there is none; the
 * inner one works with a booking that is sure to exist. The host is asked about unread chat and
 * the zone from here, and the zone's answer goes back into the store.
 */
import type { MapHandle } from '@common/platform/map/types';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { useRoute } from '@react-navigation/native';
import { useBooking } from '@vehicle/booking/hooks/fields';
import { isEarlyToTracking } from '@vehicle/booking/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { MissingBooking } from '@vehicle/ui/MissingBooking';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LiveMapHeader } from './components/LiveMapHeader';
import { LiveTrackingFooter } from './footer/LiveTrackingFooter';
import { MapHooks } from './hooks/MapHooks';
import { Labels } from './labels/Labels';
import { OutSideMGZLabel } from './labels/OutSideMGZLabel';
import { SimultaneouslySaverBookingLabel } from './labels/SimultaneouslySaverBookingLabel';
import { TimelineLabel } from './labels/TimelineLabel';
import { LiveMap } from './map/LiveMap';
import { addingOutsideMGZ, removeOutsideMGZ } from './mapSlice';

/** Only the host knows whether a booking has left its full-day zone. */
const useZoneCheck = (booking: VehicleBookingRecord) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Belongs to one run of the effect. The cleanup turns it off when the booking changes or the
    // screen closes, so a slow answer about an older state cannot overwrite a newer one.
    let isNewest = true;
    const ask = async (id: NonNullable<typeof booking.id>) => {
      const isOutside = await VehicleNativeFunction.isBookingOutSideMGZ(id);
      if (isNewest) dispatch(isOutside ? addingOutsideMGZ() : removeOutsideMGZ());
    };
    // Without an answer the label stays as it is.
    if (booking.id) ask(booking.id).catch(() => undefined);
    return () => {
      isNewest = false;
    };
  }, [booking]);
};

const FollowedBooking = ({ booking }: { booking: VehicleBookingRecord }) => {
  const { top, bottom } = useSafeAreaInsets();
  // Shared by the map and the footer, so that the footer can reach the map without being its
  // child.
  const mapRef = useRef<MapHandle>(null);
  const isInbound = Boolean(booking.isInbound);

  // Runs once per mount, not at each update of the booking. The key given by LiveMapScreen makes
  // that once per booking id.
  useEffect(() => {
    VehicleNativeFunction.setupUnreadChat(booking, isInbound);
  }, []);
  useZoneCheck(booking);

  // The top inset is padding here, while the bottom one is passed to the footer, which has to deal
  // with it itself.
  return (
    <GestureHandlerRootView style={[styles.screen, { paddingTop: top }]}>
      <LiveMapHeader booking={booking} />
      <TimelineLabel isInbound={isInbound} unavailable={isEarlyToTracking(booking)} />
      <Labels booking={booking} />
      <View style={styles.fill}>
        <LiveMap booking={booking} mapRef={mapRef} />
        {/* As large as the map: Android hands no touch to what lies outside its parent. */}
        <View pointerEvents="box-none" style={styles.overlay}>
          <SimultaneouslySaverBookingLabel />
          <OutSideMGZLabel booking={booking} />
        </View>
      </View>
      <LiveTrackingFooter booking={booking} mapRef={mapRef} bottom={bottom} />
      <MapHooks booking={booking} />
    </GestureHandlerRootView>
  );
};

/** The open booking on a map: where its driver is, and when they will be at the next stop. */
export const LiveMapScreen = () => {
  // The route may have been opened without params; that counts as not loading. The flag matters
  // just while there is no booking.
  const loading = Boolean((useRoute().params as { loading?: boolean } | undefined)?.loading);
  const booking = useBooking();

  if (!booking) return <MissingBooking loading={loading} />;
  // Another id mounts everything afresh, so the chat setup runs again and no ref carries over. An
  // update of the same booking keeps the map as it is.
  return <FollowedBooking key={booking.id} booking={booking} />;
};

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white },
  fill: { flex: 1 },
  overlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 1 },
});
