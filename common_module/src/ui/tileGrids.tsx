/*
 * Works out the sizes of picture tiles and leaves the drawing to the caller's `renderTile`. Both
 * grids turn the count and the measured width into a list of places, which `tilesOf` draws in
 * order. The tiles' sizes allow for the gap of 5 set in the styles.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

const LARGE = 2;
const MOST = 6;

/**
 * Zero in `numberOfImagesLeft` means that the tile has nothing to announce.
 */
type TilePlace = { imgIndex: number; size: number; numberOfImagesLeft: number };

type GridProps = {
  count: number;
  layoutWidth: number;
  renderTile: (place: TilePlace) => ReactNode;
};

/**
 * Takes off two gaps of 5, then one more point so that rounding cannot push the third tile to the
 * next row. A width of 320 gives 102, and 3 times 102 plus 10 is 316. A width of 0 would come out
 * negative and gives 0.
 */
const thirdOf = (width: number) => Math.max(Math.round((width - 10) / 3) - 1, 0);

const tilesOf = ({ renderTile }: GridProps, places: TilePlace[]) =>
  places.map((place) => <Fragment key={place.imgIndex}>{renderTile(place)}</Fragment>);

/** Tiles of one size, three to a row. From `spreadFrom` on they are spread over the width. */
export const TileGrid = ({ spreadFrom = 3, ...grid }: GridProps & { spreadFrom?: number }) => {
  const { count, layoutWidth } = grid;
  // One or two tiles get a fixed 100 and do not depend on the width.
  const size = count < 3 ? 100 : thirdOf(layoutWidth);
  const places = Array.from({ length: count }, (_, imgIndex) => ({
    imgIndex,
    size,
    numberOfImagesLeft: 0,
  }));
  return (
    <View style={[styles.row, styles.wrapping, count >= spreadFrom && styles.spread]}>
      {tilesOf(grid, places)}
    </View>
  );
};

/** Two large tiles and a square of four small ones, of which the last counts the rest. */
export const LargeTileGrid = (grid: GridProps) => {
  const { count, layoutWidth } = grid;
  const large = thirdOf(layoutWidth);
  // A large tile of 102 gives small ones of 48, which leaves 6 between two of them.
  const small = Math.max(Math.round((large - 5) / 2) - 1, 0);
  // With 9 pictures six tiles are drawn, and the sixth is told that 3 are left. With 6 or fewer it
  // is told 0.
  const places = Array.from({ length: Math.min(count, MOST) }, (_, imgIndex) => ({
    imgIndex,
    size: imgIndex < LARGE ? large : small,
    numberOfImagesLeft: imgIndex === MOST - 1 ? count - MOST : 0,
  }));
  // The square is drawn even when it holds no tile, and keeps its width in the row.
  return (
    <View style={[styles.row, count > LARGE && styles.spread]}>
      {tilesOf(grid, places.slice(0, LARGE))}
      <View
        style={[styles.square, styles.wrapping, styles.spread, { width: large, height: large }]}
      >
        {tilesOf(grid, places.slice(LARGE))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, marginTop: 10 },
  wrapping: { flexWrap: 'wrap' },
  spread: { justifyContent: 'space-between' },
  square: { flexDirection: 'row', alignContent: 'space-between' },
});
