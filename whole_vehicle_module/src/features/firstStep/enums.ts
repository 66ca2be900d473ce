/** The first step's layers, from the map at the bottom to the open time-type options. */
export const MAP_Z_INDEX = {
  MAP: 1,
  OVERLAY: 2,
  PICKER: 3,
  SERVICE_TYPE: 3,
  VEHICLE_TYPE: 3,
  TIME_TYPE: 4,
} as const;

/** What cannot be changed in a booking that is being edited. */
export const DISABLED_TYPE = { SERVICE: 'SERVICE', VEHICLE: 'VEHICLE', NONE: 'NONE' } as const;
