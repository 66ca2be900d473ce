import { createSlice } from '@reduxjs/toolkit';

type VehicleMapState = {
  driverLocation: { latitude: number; longitude: number; bearing: number } | null;
};
const initialState: VehicleMapState = { driverLocation: null };

export const mapSlice = createSlice({
  name: 'vehicle/map',
  initialState,
  reducers: { clearMapData: () => initialState },
});

export const { clearMapData } = mapSlice.actions;
