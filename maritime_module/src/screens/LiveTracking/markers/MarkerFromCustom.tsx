/*
 * Draws the pickup's pin and, for type 'from' with a label, the loading port's name beneath it.
 * The label changes the view's size, so the view is measured first and stays unseen until the
 * anchor can be worked out from that size.
 */
import { Icons } from '@common/icons/Icons';
import type { MapPoint } from '@common/platform/map/types';
import { translate } from '@maritime/translate';
import { PIN, Pin, type RouteEnd } from '@maritime/ui/map/pins';
import { ViewMarker } from '@maritime/ui/map/ViewMarker';
import { StyleSheet, View } from 'react-native';
import { Label, type LabelProps } from './Label';
import { useViewSize } from './useViewSize';

type MarkerFromCustomProps = Pick<LabelProps, 'label' | 'showSubLableIcon'> & {
  position?: MapPoint;
  type: RouteEnd;
  color?: string;
};

/** Where the pin's foot lies in the view. */
const FOOT = { x: 20, y: 50 };
const POINTER_WIDTH = 16;

/** The pickup's pin. Where it stands on the port, the port's name hangs under it. */
export const MarkerFromCustom = (props: MarkerFromCustomProps) => {
  const { position, type, color, label, showSubLableIcon } = props;
  const { size, onLayout } = useViewSize();
  if (!position) return null;

  // The foot stays at the same points while the size varies: a view of 100 by 100 gives 0.2 and
  // 0.5, one of 200 by 100 gives 0.1 and 0.5.
  const anchor = size ? { x: FOOT.x / size.width, y: FOOT.y / size.height } : { x: 0, y: 0 };
  return (
    <ViewMarker
      coordinate={position}
      anchor={anchor}
      zIndex={1}
      look={[color, label, showSubLableIcon, size]}
      onLayout={onLayout}
      style={[styles.view, !size && styles.unseen]}
      testID="pin_from"
    >
      <View style={styles.pin}>
        <Pin type="from" color={color} />
      </View>
      {type === 'from' && !!label && (
        <>
          <View style={styles.pointer}>
            <Icons.TriangleIcon />
          </View>
          <Label
            label={label}
            subLabel={translate('loadingPort')}
            showSubLableIcon={showSubLableIcon}
          />
        </>
      )}
    </ViewMarker>
  );
};

/**
 * The margins keep the drawing in line with FOOT. The pointer's is 20 - 8 = 12, which puts its
 * middle at 20, and a pin 30 wide would get 5 for the same reason. Change FOOT and both move
 * along.
 */
const styles = StyleSheet.create({
  view: { alignItems: 'flex-start' },
  pin: { marginHorizontal: FOOT.x - PIN.width / 2, marginTop: FOOT.y - PIN.foot },
  pointer: { marginHorizontal: FOOT.x - POINTER_WIDTH / 2 },
  unseen: { opacity: 0 },
});
