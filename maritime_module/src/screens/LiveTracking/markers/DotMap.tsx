/*
 * Draws a port's dot on the map with its name in a bubble, joined by a small triangle. The
 * direction decides whether the bubble lies below or above the dot and to which side it extends.
 * The anchor is a fraction of the view's size, so the marker is first laid out unseen, measured,
 * and then shown with the dot on its coordinate.
 */
import { Icons } from '@common/icons/Icons';
import type { MapPoint } from '@common/platform/map/types';
import { translate } from '@maritime/translate';
import { PORT_DOT_SIZE, PortDot, type RouteEnd } from '@maritime/ui/map/pins';
import { ViewMarker } from '@maritime/ui/map/ViewMarker';
import { StyleSheet, View } from 'react-native';
import { Label, type LabelProps } from './Label';
import type { LabelDirection } from './rules';
import { useViewSize } from './useViewSize';

type DotMapProps = Pick<LabelProps, 'label' | 'showSubLableIcon'> & {
  position?: MapPoint;
  direction?: LabelDirection;
  dotColor: string;
  type: RouteEnd;
};

const SIDE_SPACE = 10;
const RADIUS = PORT_DOT_SIZE / 2;

/** A port, with its name. */
export const DotMap = (props: DotMapProps) => {
  const { position, label, showSubLableIcon, direction, dotColor, type } = props;
  const { size, onLayout } = useViewSize();
  // Stands after the hook, which has to run on every render even while there is no position.
  if (!position) return null;

  // Going down reverses the column, so the dot comes first and the label last. Going up keeps the
  // order and turns the triangle round instead.
  const isDown = direction?.startsWith('down');
  const isLeft = direction?.endsWith('left');
  const anchor = { x: 0, y: 0 };
  if (size && direction) {
    // The distance from the view's edge to the dot's middle, as a part of the width. With a radius
    // of 6 and a view 160 wide it is 16 / 160 = 0.1, so the anchor is 0.1 for a label to the right
    // and 0.9 for one to the left. It must follow SIDE_SPACE, which is also the dot's padding.
    const inset = (SIDE_SPACE + RADIUS) / size.width;
    anchor.x = isLeft ? 1 - inset : inset;
    anchor.y = isDown ? RADIUS / size.height : 0.9;
  }
  return (
    <ViewMarker
      coordinate={position}
      anchor={anchor}
      look={[label, showSubLableIcon, direction, dotColor, size]}
      onLayout={onLayout}
      style={[isDown && styles.down, isLeft ? styles.left : styles.right, !size && styles.unseen]}
      testID={`port_marker_${type}`}
    >
      <Label
        isDes
        label={label}
        subLabel={translate(type === 'from' ? 'loadingPort' : 'destinationPort')}
        showSubLableIcon={showSubLableIcon}
      />
      <View
        style={[
          styles.spaced,
          isDown && styles.overBorder,
          direction && !isDown && styles.upsideDown,
          !label && styles.unseen,
        ]}
      >
        <Icons.TriangleIcon />
      </View>
      <View style={styles.spaced}>
        <PortDot type={type} color={dotColor} />
      </View>
    </ViewMarker>
  );
};

const styles = StyleSheet.create({
  // A phone cuts off what reaches beyond the marker: here, the shifted label.
  down: { flexDirection: 'column-reverse', paddingBottom: 1 },
  left: { alignItems: 'flex-end' },
  right: { alignItems: 'flex-start' },
  spaced: { paddingHorizontal: SIDE_SPACE },
  overBorder: { marginBottom: -2 },
  upsideDown: { transform: [{ rotate: '180deg' }] },
  unseen: { opacity: 0 },
});
