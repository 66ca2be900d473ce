import { createSlice } from '@reduxjs/toolkit';

/** The address to which signed documents are brought back. */
export const documentReturnSlice = createSlice({
  name: 'vehicle/documentReturn',
  initialState: {},
  reducers: {},
});
