import type { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';

/** What the customer was choosing when the list of drivers was opened. */
export type DriverListType = (typeof ASSIGN_DRIVER_TYPE)['FAVORITE' | 'ASSIGN'];

export type DriverListParams = { type?: DriverListType } | undefined;
