import { COUNTRY_CODE as COUNTRY } from '@common/booking/enums';

export { LOCATION_TYPE } from '@vehicle/core/locationKeys';

/** What Next found. Where a chosen time is too early, it answers with the time type instead. */
export enum FIRST_STEP_MISSING {
  SERVICE = 0,
  TIME_TYPE = 1,
  LOCATION = 2,
  /** Stay: a popup or another time type has taken over. */
  NONE = 3,
  VALID_TIME_SWITCH_LONG_HAUL = 4,
  INVALID_TIME_SWITCH_LONG_HAUL = 5,
  INVALID_TIME = 6,
  NEXT = 7,
  VEHICLE = 8,
}

export enum CHECK_LAST_LEG {
  LAST_LEG_SAME_AS_PICK_UP = 0,
  LAST_LEG_NOT_SAME_WITH_PICK_UP = 1,
  LAST_LEG_IS_NOT_INPUTTED = 2,
}

/** The countries that are served. */
export const COUNTRY_CODE = {
  VN_CODE: COUNTRY.VN,
  TH_CODE: COUNTRY.TH,
  ID_CODE: COUNTRY.ID,
  PH_CODE: COUNTRY.PH,
} as const;

export const LANGUAGE = { THAILAND: 'th', ENGLISH: 'en', INDONESIA: 'id' } as const;

/** Local currency for a US dollar; analytics only. */
export const EXCHANGE_RATES = {
  TH_EXCHANGE_RATES: 32,
  ID_EXCHANGE_RATES: 16_535,
  PH_EXCHANGE_RATES: 57,
  VN_EXCHANGE_RATES: 26_383,
} as const;

/** The field that holds the choice of each fixed reimbursement, and the company's lock on it. */
export const STATIC_REIMBURSEMENTS = {
  toll: { choice: 'allow_tolls_fees', lock: 'lock_check_tolls_fees' },
  parking: { choice: 'allow_parking_fees', lock: 'lock_check_parking_fees' },
  waitingTime: { choice: 'allow_waiting_time_fees', lock: 'lock_check_waiting_time_fees' },
} as const;
