/*
 * Renders the phones' map and checks two things that it adds to the library: insets cut down to a
 * small map, and a drag start told once for a run of drag events.
 */
import { act, fireEvent, render } from '@testing-library/react-native';
import { createRef } from 'react';
import PlatformMap from 'react-native-maps';
import { MapView } from './MapView';
import type { MapHandle } from './types';

const layout = (width: number, height: number) => ({
  nativeEvent: { layout: { x: 0, y: 0, width, height } },
});
/**
 * Top and bottom make 576, more than the 515 that the map is high, so they can't be used as they
 * are.
 */
const EDGES = { top: 228, right: 20, bottom: 348, left: 20 };
const PLACES = [
  { latitude: 1, longitude: 1 },
  { latitude: 2, longitude: 2 },
];

test('leaves some of a small map to fit places into, and moves nowhere for no places', async () => {
  const fit = jest.spyOn(PlatformMap.prototype, 'fitToCoordinates');
  const map = createRef<MapHandle>();
  const { getByTestId } = await render(<MapView ref={map} testID="map" />);
  await fireEvent(getByTestId('map'), 'layout', layout(320, 515));
  // The empty list must not reach the library, so a single call is expected below.
  map.current?.fitToCoordinates([], { edgePadding: EDGES });
  map.current?.fitToCoordinates(PLACES, { edgePadding: EDGES });
  expect(fit).toHaveBeenCalledTimes(1);
  const { edgePadding } = fit.mock.calls[0]![1]!;
  expect(edgePadding).toMatchObject({ left: 20, right: 20 });
  expect(edgePadding!.top + edgePadding!.bottom).toBeLessThanOrEqual(515 - 80);
});

test('a drag starts once, until the map has come to rest', async () => {
  const [start, drag] = [jest.fn(), jest.fn()];
  const { getByTestId } = await render(
    <MapView onDragStart={start} onPanDrag={drag} testID="map" />,
  );
  const map = getByTestId('map');
  const pan = () => act(() => map.props.onPanDrag());
  await pan();
  await pan();
  expect([start, drag].map(({ mock }) => mock.calls.length)).toEqual([1, 2]);
  // Coming to rest ends the drag, so the next pan counts as a new start.
  await act(() => map.props.onRegionChangeComplete({}, {}));
  await pan();
  expect(start).toHaveBeenCalledTimes(2);
});
