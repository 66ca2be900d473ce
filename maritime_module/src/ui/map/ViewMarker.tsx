import { Marker } from '@common/platform/map/MapView';
import type { MarkerHandle, MarkerProps } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

/** By then a change of the view has been laid out and drawn. */
const DRAWN_AFTER = 200;

type ViewMarkerProps = Pick<MarkerProps, 'coordinate' | 'anchor' | 'zIndex' | 'flat' | 'rotation'> &
  ViewProps & {
    /** All that the view's appearance depends on. */
    look?: unknown[];
  };

/** A view on the map. Android shows a picture of it, which is taken anew when its look changes. */
export const ViewMarker = (props: ViewMarkerProps) => {
  const { coordinate, anchor, zIndex, flat, rotation, look, ...view } = props;
  const marker = useRef<MarkerHandle>(null);
  const shown = JSON.stringify(look);
  useEffect(() => {
    if (isIOS) return;
    marker.current?.redraw();
    const timer = setTimeout(() => marker.current?.redraw(), DRAWN_AFTER);
    return () => clearTimeout(timer);
  }, [shown]);

  return (
    <Marker
      ref={marker}
      coordinate={coordinate}
      anchor={anchor}
      zIndex={zIndex}
      flat={flat}
      rotation={rotation}
      tracksViewChanges={isIOS}
    >
      {/* A view that only arranges others would be left out, and its size with it. */}
      <View collapsable={false} {...view} />
    </Marker>
  );
};
