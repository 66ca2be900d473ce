/*
 * Keeps what is known of the open shipment's driver or fleet: the record, position, preference and
 * picture. A loaded booking decides whose state this is, and the results of the driver thunks then
 * fill in the rest. Facts gathered earlier stay while the identity is the same and are dropped
 * when it changes.
 */
import { logoutAction } from '@common/state/actions';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { detailLoaded } from '../bookingDetail/actionTypes';
import { CHANGE_DRIVER_PREFERENCE, GET_DRIVER_PREFERENCE, LOAD_DRIVER_AVATAR } from './actionTypes';
import type { DriverPosition, DriverState, PreferenceChange } from './types';

/** A driver and a fleet may have the same id. */
export const identityOf = ({ id, isDriver }: Pick<DriverState, 'id' | 'isDriver'>) =>
  `${isDriver ? 'driver' : 'fleet'} ${id}`;

/**
 * Built from the thunks' type names, so the slice does not import the thunks themselves.
 */
const preferenceLoaded = createAction<unknown>(`${GET_DRIVER_PREFERENCE}/fulfilled`);
const preferenceChanged = createAction<PreferenceChange>(`${CHANGE_DRIVER_PREFERENCE}/fulfilled`);
type Avatar = PayloadAction<string, string, { arg: { s3Key: string } }>;

const initialState: DriverState = { preferenceType: null, online: false, bearing: 0 };

export const driverSlice = createSlice({
  name: 'driver',
  initialState,
  reducers: {
    setDriverLocation: (state, { payload }: PayloadAction<DriverPosition>) => {
      state.driverLocation = payload;
      state.online = payload.online;
      state.bearing = payload.bearing;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(detailLoaded, (state, { payload, meta }) => {
        // A detail that was loaded for a booking other than the open one must not replace the
        // driver.
        if (!meta.isOpen) return state;
        const { driver, fleet } = payload.ftlRelation ?? {};
        // A driver goes before a fleet when the booking names both.
        const record = driver ?? fleet;
        if (!record) return initialState;
        // A stored picture's address runs out: it is asked for anew.
        const imageUrl = record.imgObjectKey ? undefined : record.imageUrl;
        const loaded = { ...record, imageUrl, isDriver: Boolean(driver) };
        // The record is spread last, so its undefined imageUrl also wipes a picture kept from
        // before.
        return { ...(identityOf(loaded) === identityOf(state) ? state : initialState), ...loaded };
      })
      .addCase(preferenceLoaded, (state, { payload }) => {
        // Any other answer, such as "none", is stored as null.
        state.preferenceType = payload === 'favorite' || payload === 'banned' ? payload : null;
      })
      .addCase(preferenceChanged, (state, { payload }) => {
        state.preferenceType = payload.actionType === 'undo' ? null : payload.preferenceType;
      })
      .addCase<string, Avatar>(`${LOAD_DRIVER_AVATAR}/fulfilled`, (state, { payload, meta }) => {
        // A picture that arrives after the driver has changed has another key and is dropped.
        if (meta.arg.s3Key === state.imgObjectKey) state.imageUrl = payload;
      })
      .addCase(logoutAction, () => initialState),
});

export const { setDriverLocation } = driverSlice.actions;
