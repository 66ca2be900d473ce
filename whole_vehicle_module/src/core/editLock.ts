import { createAction } from '@reduxjs/toolkit';

/** What the customer tried to change while editing a booking. */
export const DISABLED_TYPE = { SERVICE: 'SERVICE', VEHICLE: 'VEHICLE', NONE: 'NONE' } as const;

/** Names on the banner what may not be changed: one of `DISABLED_TYPE`, or a row's title. */
export const setDisabledEditType = createAction<string>('firstStep/setDisabledEditType');
