/*
 * Draws one stop of a route. Pieces stacked without gaps read as one line, since each runs to its
 * edges except at the two ends of the route.
 */
import { DashedLine } from '@common/ui/DashedLine';
import { MaritimeColors } from '@maritime/ui/colors';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Also used to centre the line: with a size of 24 it starts at (24 - 2) / 2 = 11.
 */
const LINE_WIDTH = 2;

/**
 * With a size of 24, the first piece starts at 12, the middle of its icon, and the last one is 12
 * high and ends there.
 */
type StopLineProps = { icon: ReactNode; size: number; isFirst?: boolean; isLast?: boolean };

/** A stop's icon, on its piece of the dashed line that joins the stops. */
export const StopLine = ({ icon, size, isFirst, isLast }: StopLineProps) => (
  <View style={[styles.column, { width: size }]}>
    <View
      style={[
        styles.line,
        { left: (size - LINE_WIDTH) / 2, top: isFirst ? size / 2 : 0 },
        isLast ? { height: size / 2 } : styles.toNext,
      ]}
    >
      <DashedLine.Vertical
        height="100%"
        width={LINE_WIDTH}
        x1={LINE_WIDTH / 2}
        x2={LINE_WIDTH / 2}
        color={MaritimeColors.linedash}
      />
    </View>
    <View style={[styles.icon, { height: size }]}>{icon}</View>
  </View>
);

/**
 * The column stretches to its row's height, which `toNext` needs to reach the next stop.
 */
const styles = StyleSheet.create({
  column: { alignSelf: 'stretch' },
  line: { position: 'absolute', width: LINE_WIDTH, overflow: 'hidden' },
  toNext: { bottom: 0 },
  icon: { alignItems: 'center', justifyContent: 'center' },
});
