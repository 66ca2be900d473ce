/*
 * Draws a dashed line behind the markers. The drawing needs its height as a number, so the
 * stretched view reports it on layout; until then it is 0.
 */
import { Colors } from '@common/ui/colors';
import { DashedLine } from '@common/ui/DashedLine';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MARKER_SIZE } from './Field';

const WIDTH = 2;

/** Joins the two markers from behind, however many ports stand between them. */
export const LineDash = () => {
  const [height, setHeight] = useState(0);
  return (
    <View style={styles.line} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <DashedLine.Vertical height={height} width={WIDTH} x1={1} x2={1} color={Colors.warmGrey} />
    </View>
  );
};

/**
 * With markers of 32, the line starts 24 from the top, ends 24 from the bottom and sits 15 from
 * the left.
 */
const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    top: MARKER_SIZE * 0.75,
    bottom: MARKER_SIZE * 0.75,
    left: (MARKER_SIZE - WIDTH) / 2,
    width: WIDTH,
    overflow: 'hidden',
  },
});
