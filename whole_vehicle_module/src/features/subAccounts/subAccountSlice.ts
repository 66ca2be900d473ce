import type { Id } from '@common/state/types';
import { createSlice } from '@reduxjs/toolkit';

type SubAccountState = { ids: Id[]; searchKey: string };
const initialState: SubAccountState = { ids: [], searchKey: '' };

/** The customer's sub-account tags, their order and the search for one. */
export const subAccountSlice = createSlice({
  name: 'vehicle/subAccount',
  initialState,
  reducers: {},
});
