import type { MapPoint } from '@common/platform/map/types';
import type { RootState } from '@common/state/types';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { createAction } from '@reduxjs/toolkit';
import {
  getBookingCurrentDestinationLocation,
  isSameInboundAndOutboundDestination,
} from '@vehicle/booking/stops';
import type { SagaIterator } from 'redux-saga';
import { all, call, cancelled, put, select, takeLatest } from 'redux-saga/effects';
import { getDirectionApi } from './api';
import { toPoint } from './geometry';
import { setDirection, setTrailingPosition, type TrailingSide, type ViewSize } from './mapSlice';
import { selectMap } from './selectors';

type ScreenPoint = { x: number; y: number };

export const getDirectionSagaAction = createAction('MAP/GET_DIRECTION');

/** `callback` tells where a place lies on the screen. */
export const calculateTrailingTextAction = createAction<{
  callback: (place: MapPoint) => Promise<ScreenPoint | undefined> | ScreenPoint | undefined;
}>('MAP/CALCULATE_TRAILING_TEXT');

/** The road from the driver to a recipient, once that recipient is next. */
function* loadDirection(): SagaIterator {
  const state: RootState = yield select();
  const { driverLocation: from, followedKey } = selectMap(state);
  const booking = state.vehicle.booking.detail;
  if (!booking?.isInbound || !booking.isShowDriver || !from) return;
  const to = getBookingCurrentDestinationLocation(booking);
  if (!to || !isSameInboundAndOutboundDestination(booking)) return;

  const request = new AbortController();
  try {
    const road: MapPoint[] | null = yield call(getDirectionApi, { from, to }, request.signal);
    const isStillFollowed = selectMap(yield select()).followedKey === followedKey;
    // A phone's map crashes on a point without numbers.
    if (road && isStillFollowed) yield put(setDirection(road.flatMap((at) => toPoint(at) ?? [])));
  } catch {
    // The last road stays drawn, and the next position asks again.
  } finally {
    if (yield cancelled()) request.abort();
  }
}

const MARGIN = 4;

/** The side on which the label is seen whole. Away from the edges any side will do. */
const getFreeSide = ({ x, y }: ScreenPoint, size: ViewSize): TrailingSide | undefined => {
  const [width, height] = [size.trailingWidth + MARGIN, size.trailingHeight + MARGIN];
  if (x >= SCREEN_WIDTH - width) return 'LEFT';
  if (x <= width) return 'RIGHT';
  if (y <= height) return 'BOTTOM';
  if (y >= size.mapHeight - size.bottomHeight - height) return 'TOP';
};

function* placeLabel({ payload }: ReturnType<typeof calculateTrailingTextAction>): SagaIterator {
  const { driverLocation, viewSize, trailingPosition } = selectMap(yield select());
  const place = toPoint(driverLocation);
  if (!place || !viewSize.mapHeight || !viewSize.trailingWidth || !viewSize.trailingHeight) return;

  try {
    const point: ScreenPoint | undefined = yield call(payload.callback, place);
    const side = point && getFreeSide(point, viewSize);
    if (side && side !== trailingPosition) yield put(setTrailingPosition(side));
  } catch {
    // A map that has just gone refuses to answer, which must not end the watcher.
  }
}

/** The live map's background work. The store runs it for as long as the app lives. */
export function* mapWatcher(): SagaIterator {
  yield all([
    takeLatest(getDirectionSagaAction.match, loadDirection),
    takeLatest(calculateTrailingTextAction.match, placeLabel),
  ]);
}
