/*
 * Draws the vehicle on the map together with its time bubble and, if the booking asks for it, the
 * label that counts the stops ahead. Drivers reads the booking's flags to decide which of them
 * appear. The places arrive as shared values, so a glide moves the markers without a new render
 * here.
 */
import { AnimatedMarker } from '@common/platform/map/MapView';
import type { MarkerHandle } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { useAppDispatch } from '@common/state/store';
import { Image } from '@common/ui/Image';
import { useDebounced } from '@common/utils/useDebounced';
import { isSameInboundAndOutboundDestination } from '@vehicle/booking/stops';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { useRef } from 'react';
import { View } from 'react-native';
import type { DriverPosition } from '../driver';
import { BACKDROP } from '../popups/backdrop';
import { ETAMarker } from './ETAMarker';
import { getVehicleSize, TrailingMarker } from './TrailingMarker';
import type { CoordinateStyle, DriverStyle } from './useGlide';

/**
 * Fractions of the marker's own size: the vehicle sits on its coordinate by its middle, and so
 * turns on the spot.
 */
const CENTRE = { x: 0.5, y: 0.5 };

type DriverMarkerProps = {
  booking: VehicleBookingRecord;
  driverStyle: DriverStyle;
  onPress: () => void;
};

/** The vehicle, seen from above. */
export const DriverMarker = ({ booking, driverStyle, onPress }: DriverMarkerProps) => {
  const marker = useRef<MarkerHandle>(null);
  // Android has taken its picture of the marker before the image was there.
  const redrawSoon = useDebounced(() => marker.current?.redraw(), 200);
  // The trailing label computes its padding from the same function, so the two must keep using one
  // size.
  const size = getVehicleSize(booking);
  return (
    <AnimatedMarker
      ref={marker}
      flat
      anchor={CENTRE}
      zIndex={1}
      position={driverStyle}
      tracksViewChanges={isIOS}
      onPress={onPress}
    >
      <View
        accessibilityRole="image"
        accessibilityLabel={translate('driver')}
        testID="driver_marker"
      >
        <Image
          source={{ uri: booking.service_type?.top_view_icon_url_customize }}
          defaultSource={Images.defaultDriverMarker}
          resizeMode="stretch"
          onLoad={() => redrawSoon()}
          style={{ width: size, height: size }}
        />
      </View>
    </AnimatedMarker>
  );
};

type DriversProps = {
  booking: VehicleBookingRecord;
  /**
   * The last reported position, which doesn't glide; the styles below carry the drawn one.
   */
  driverLocation: DriverPosition | null;
  driverStyle: DriverStyle;
  /**
   * Has a coordinate but no rotation, so the bubble and the label stay upright while the vehicle
   * turns.
   */
  bubbleStyle: CoordinateStyle;
};

/** The vehicle and what rides with it. */
export const Drivers = ({ booking, driverLocation, driverStyle, bubbleStyle }: DriversProps) => {
  const dispatch = useAppDispatch();
  const explain = () => {
    // The vehicle can be pressed even when it has no label, and then there is nothing to explain.
    if (!booking.isShowTrailingText) return;
    dispatch(openLayer({ name: LAYER_NAME.DRIVER_IN_TRANSIT, modalProps: BACKDROP }));
  };

  // Until a first position arrives useGlide holds latitude 0 and longitude 0; without this check
  // the vehicle would be drawn there.
  if (!driverLocation || !booking.isShowDriver) return null;
  return (
    <>
      <DriverMarker booking={booking} driverStyle={driverStyle} onPress={explain} />
      <ETAMarker
        booking={booking}
        driverLocation={driverLocation}
        isShow={!booking.isInbound || isSameInboundAndOutboundDestination(booking)}
        coordinateStyle={bubbleStyle}
      />
      {booking.isShowTrailingText && (
        <TrailingMarker booking={booking} coordinateStyle={bubbleStyle} onPress={explain} />
      )}
    </>
  );
};
