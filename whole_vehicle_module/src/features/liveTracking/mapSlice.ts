import { createSlice } from '@reduxjs/toolkit';

type VehicleMapState = {
  driverLocation: { latitude: number; longitude: number; bearing: number } | null;
  /** Metres of ground under ten points of the screen. */
  dashLineScaleIOS: number;
};
const initialState: VehicleMapState = { driverLocation: null, dashLineScaleIOS: 0 };

export const mapSlice = createSlice({
  name: 'vehicle/map',
  initialState,
  reducers: { clearMapData: () => initialState },
});

export const { clearMapData } = mapSlice.actions;
