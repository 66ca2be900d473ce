/*
 * Places the ship on its sea leg from the booking's timetable. The two dates become a share of the
 * voyage, and the rules turn that share into a coordinate, an anchor and a rotation for the
 * marker. No timer runs here: the place is worked out anew whenever the component renders.
 */
import { Icons } from '@common/icons/Icons';
import type { MapPoint } from '@common/platform/map/types';
import { Image } from '@common/ui/Image';
import { readDateAt } from '@maritime/core/dates';
import { useActualSchedule } from '@maritime/state/bookingDetail/hooks';
import { translate } from '@maritime/translate';
import { Images } from '@maritime/ui/images';
import { ViewMarker } from '@maritime/ui/map/ViewMarker';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { calculatePercentDone, placeVessel } from './rules';

type VesselMarkerProps = { from: MapPoint; to: MapPoint; showGoodsAtVessel?: boolean };

/** The ship, as far along its leg as the timetable says. */
export const VesselMarker = ({ from, to, showGoodsAtVessel }: VesselMarkerProps) => {
  const { berthingDate, scheduleTime, scheduleDate, vesselName } = useActualSchedule();
  // The arrival comes first. Each date is read for its own port, since the two may keep different
  // clocks.
  const progress = calculatePercentDone(
    readDateAt(to, berthingDate),
    readDateAt(from, `${scheduleTime}, ${scheduleDate}`),
  );
  // The direction is taken out because it isn't a marker prop: it mirrors the picture below.
  const { isWestbound, ...place } = placeVessel(from, to, progress);
  const [isLoaded, setLoaded] = useState(false);
  return (
    <ViewMarker
      {...place}
      flat
      zIndex={10}
      look={[isLoaded, isWestbound, showGoodsAtVessel]}
      accessibilityRole="image"
      accessibilityLabel={vesselName || translate('atSea')}
      testID="vessel_marker"
    >
      <View style={[styles.box, isWestbound && styles.mirrored]}>
        <Image source={Images.vessel} style={styles.vessel} onLoad={() => setLoaded(true)} />
        {showGoodsAtVessel && (
          <View style={styles.goods} testID="goods_on_vessel">
            <Icons.GoodsWithCircleIcon />
          </View>
        )}
      </View>
    </ViewMarker>
  );
};

/**
 * The mirroring applies to the whole box, so the goods icon at the top left appears at the top
 * right of a westbound ship.
 */
const styles = StyleSheet.create({
  box: { width: 82, height: 80, alignItems: 'center', justifyContent: 'flex-end' },
  mirrored: { transform: [{ scaleX: -1 }] },
  vessel: { width: 62, height: 26 },
  goods: { position: 'absolute', top: 0, left: 0 },
});
