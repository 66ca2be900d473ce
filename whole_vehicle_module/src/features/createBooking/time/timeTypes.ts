/*
 * Turns time types into what the screens show, a label and a colour, and tells whether a full day
 * is selected. Unknown values are treated in two ways: the colour falls back to immediate, while
 * the label stays empty.
 */
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { RootState } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { BOOKING_MODE, type BookingMode } from '@vehicle/core/enums';
import { translate } from '@vehicle/translate';

const { IMMEDIATE, SCHEDULE, FULL_DAY, LONG_HAUL } = FTL_TIME_TYPE;
/**
 * Typed as unknown so that includes() accepts a value of any type.
 */
const TIME_TYPES: unknown[] = [IMMEDIATE, SCHEDULE, FULL_DAY, LONG_HAUL];

/**
 * The cast holds because the value has just been found in the list; anything else, undefined too,
 * becomes immediate.
 */
export const convertTimeType = (value?: unknown): FtlTimeType =>
  TIME_TYPES.includes(value) ? (value as FtlTimeType) : IMMEDIATE;

/**
 * Choices change the wording of the immediate type alone.
 */
export const getTimeTypeString = (timeType?: string | null, hasChoices = false) => {
  switch (timeType) {
    case IMMEDIATE:
      return translate(hasChoices ? 'textQuick' : 'textImmediate');
    case SCHEDULE:
      return translate('textSchedule');
    case FULL_DAY:
      return translate('textFullDay');
    case LONG_HAUL:
      return translate('textLongHaul');
    default:
      return '';
  }
};

/**
 * The Record type makes the compiler ask for a colour whenever a time type is added.
 */
const COLORS: Record<FtlTimeType, string> = {
  [IMMEDIATE]: Colors.time_type_quick,
  [SCHEDULE]: Colors.time_type_schedule,
  [FULL_DAY]: Colors.time_type_full_day,
  [LONG_HAUL]: Colors.time_type_long_haul,
};

export const getTimeTypeColor = (timeType?: string | null) => COLORS[convertTimeType(timeType)];

export const selectIsFullDay = ({ vehicle }: RootState) =>
  vehicle.firstStep.timeTypeSelected?.type === FULL_DAY;

/** A booking that exists already says itself which extras it has: none are chosen beforehand. */
export const shouldForceToUncheck = (mode: BookingMode) => mode !== BOOKING_MODE.CREATE;
