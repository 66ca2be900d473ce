/*
 * Keeps the state behind the live map: the driver's positions, the ETA, the road, the timeline and
 * the measured sizes of the views. A loaded booking ties all this to one followed key, and a
 * different key first drops what belonged to the former driver. Between loads, the reducers and
 * the finished ETA requests update single fields. Answers without a usable value leave the last
 * known one in place.
 */
import type { MapPoint } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { getBookingCurrentDestinationLocation } from '@vehicle/booking/stops';
import { getBookingTimelineData, type TimelineEntry } from '@vehicle/booking/timeline';
import type { TRAILING_POSITION } from '@vehicle/core/enums';
import type { BookingLocation } from '@vehicle/core/types';
import { type DriverPosition, getFollowedKey, getLastKnownPosition } from './driver';
import {
  getCustomerLiveTrackingDepartInfo,
  getETAForRoutes,
  mapRegionChangeCompleted,
} from './etaOperations';

export type TrailingSide = keyof typeof TRAILING_POSITION;

/** Of the footer, the map and the label that rides with the driver, in points. */
export type ViewSize = Record<
  'bottomHeight' | 'mapHeight' | 'trailingHeight' | 'trailingWidth',
  number
>;

type VehicleMapState = {
  /** The booking and the driver that position and ETA belong to. */
  followedKey: string;
  driverLocation: DriverPosition | null;
  /**
   * The position before the latest one; null as long as there was none.
   */
  preDriverLocation: DriverPosition | null;
  nextLocation?: BookingLocation;
  /** Seconds to the next stop, with the traffic. */
  etaTime?: number;
  /**
   * True if the booking's time type is among those its vehicle type lists for an ETA.
   */
  isEnabledETA: boolean;
  /** The first ETA has been dealt with. */
  initETAValue: boolean;
  /** The driver waits at the next stop. */
  showDepartETA: boolean;
  /** The road from the driver to a recipient. */
  directions: MapPoint[];
  trailingPosition: TrailingSide;
  viewSize: ViewSize;
  timelines: TimelineEntry[];
  isOutsideMGZ: boolean;
  /** Metres of ground under ten points of the screen. */
  dashLineScaleIOS: number;
};

/**
 * What is tied to one driver. etaTime is spelled out as undefined because Object.assign skips a
 * key that isn't there, and the old time would survive.
 */
const NOBODY = {
  driverLocation: null,
  preDriverLocation: null,
  etaTime: undefined,
  initETAValue: false,
  directions: [],
} satisfies Partial<VehicleMapState>;

const initialState: VehicleMapState = {
  ...NOBODY,
  followedKey: '',
  isEnabledETA: false,
  showDepartETA: false,
  trailingPosition: 'BOTTOM',
  viewSize: { bottomHeight: 0, mapHeight: 0, trailingHeight: 0, trailingWidth: 0 },
  timelines: [],
  isOutsideMGZ: false,
  dashLineScaleIOS: 0,
};

/** From the host. */
const bookingLeftZone = createAction('ADDING_BOOKING_OUTSIDE_MEGA_ZONE');

const METRES_PER_DEGREE = 111_000;

const mapSlice = createSlice({
  name: 'vehicle/map',
  initialState,
  reducers: {
    // The followed key is cleared too, so the next booking counts as the first. Only these two
    // values outlast the clearing.
    clearMapData: ({ isEnabledETA, dashLineScaleIOS }) => ({
      ...initialState,
      isEnabledETA,
      dashLineScaleIOS,
    }),
    setInitETAValue: (state) => {
      state.initETAValue = true;
    },
    addingOutsideMGZ: (state) => {
      state.isOutsideMGZ = true;
    },
    removeOutsideMGZ: (state) => {
      state.isOutsideMGZ = false;
    },
    setDriverLocation: (state, { payload }: PayloadAction<DriverPosition>) => {
      // Must come before the next line, which overwrites the position being kept.
      state.preDriverLocation = state.driverLocation;
      state.driverLocation = payload;
    },
    setDirection: (state, { payload }: PayloadAction<MapPoint[] | null | undefined>) => {
      // Null or undefined keeps the former road; an empty list is truthy and removes it.
      if (payload) state.directions = payload;
    },
    setTrailingPosition: (state, { payload }: PayloadAction<TrailingSide>) => {
      state.trailingPosition = payload;
    },
    /** A view that lies under another screen measures 0. */
    setViewSize: ({ viewSize }, { payload }: PayloadAction<Partial<ViewSize>>) => {
      // Walks the state's own keys, so a payload may hold just some of them. With a stored height
      // of 600, both a missing mapHeight and one of 0 leave 600.
      for (const key of Object.keys(viewSize) as (keyof ViewSize)[]) {
        viewSize[key] = payload[key] || viewSize[key];
      }
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(getBookingDetail.fulfilled, (state, { payload }) => {
        const booking = payload?.object;
        if (!booking) return;
        const followedKey = getFollowedKey(booking);
        // The first booking has no key to differ from, so a position that arrived before it is
        // kept. After a reset the position is null, and the booking's last known one fills it
        // below.
        if (state.followedKey && state.followedKey !== followedKey) Object.assign(state, NOBODY);
        state.followedKey = followedKey;

        state.timelines = getBookingTimelineData(booking);
        // Holds until the depart info for this booking says otherwise.
        state.showDepartETA = false;
        const timeTypes = booking.vehicle_type?.settings?.eta_on_live_tracking_map;
        state.isEnabledETA = Boolean(booking.time_type && timeTypes?.includes(booking.time_type));
        state.nextLocation = getBookingCurrentDestinationLocation(booking);
        // The realtime position is the newer one.
        state.driverLocation ??= getLastKnownPosition(booking);
      })
      .addCase(getETAForRoutes.fulfilled, (state, { payload }) => {
        // An ETA of 0 or none at all keeps the former time.
        if (payload) state.etaTime = payload;
      })
      .addCase(getCustomerLiveTrackingDepartInfo.fulfilled, (state, { payload }) => {
        // Compared with undefined because false is a real answer here: the driver no longer waits.
        if (payload !== undefined) state.showDepartETA = payload;
      })
      .addCase(mapRegionChangeCompleted.fulfilled, (state, { payload }) => {
        if (!isIOS) return;
        const { mapHeight } = state.viewSize;
        // Height in degrees to metres, divided by the points it fills, times ten: 0.01 degrees on
        // a map 600 points high gives 18.5. Before the map has been measured, 25 avoids a division
        // by zero.
        state.dashLineScaleIOS = mapHeight
          ? (10 * payload.latitudeDelta * METRES_PER_DEGREE) / mapHeight
          : 25;
      })
      .addCase(bookingLeftZone, (state) => {
        state.isOutsideMGZ = true;
      }),
});

export const {
  addingOutsideMGZ,
  clearMapData,
  removeOutsideMGZ,
  setDirection,
  setDriverLocation,
  setInitETAValue,
  setTrailingPosition,
  setViewSize,
} = mapSlice.actions;

export const mapReducer = mapSlice.reducer;
