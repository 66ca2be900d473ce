/*
 * Picks the colours of the open booking and the darkness of its assignment card. One selector
 * finds a background and active pair, and each colour hook takes its half of it. The opacity is
 * worked out from the stage alone: stage 1 gives 0, stage 2 gives 0.15, and stage 3 or later 0.3.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';

type ColorPair = { background: string; active: string };

const INBOUND: ColorPair = { background: Colors.lightBlue, active: 'rgb(184, 191, 190)' };
const OTHER: ColorPair = { background: Colors.grassTwo, active: 'rgb(157, 207, 156)' };
/**
 * The key type admits null and undefined, so a booking without a time type can be looked up as it
 * is and ends at OTHER.
 */
const BY_TIME_TYPE = new Map<string | null | undefined, ColorPair>([
  [FTL_TIME_TYPE.IMMEDIATE, { background: Colors.grassFive, active: 'rgb(158, 208, 159)' }],
  [FTL_TIME_TYPE.SCHEDULE, { background: Colors.azure, active: 'rgb(140, 205, 247)' }],
  [FTL_TIME_TYPE.FULL_DAY, { background: Colors.puissantPurple, active: 'rgb(181, 152, 223)' }],
  [FTL_TIME_TYPE.LONG_HAUL, { background: Colors.himalaya, active: 'rgb(177, 169, 155)' }],
]);

/** A shared booking has one colour, whatever its time type. */
const useTimeTypeColors = () =>
  useAppSelector(({ vehicle }) => {
    const { detail } = vehicle.booking;
    // The pairs are constants of the module, so an unchanged choice is the same object and causes
    // no new render.
    return detail?.isInbound ? INBOUND : (BY_TIME_TYPE.get(detail?.time_type) ?? OTHER);
  });

export const useBgColorByBookingTimeType = () => useTimeTypeColors().background;
export const useActiveColorByBookingTimeType = () => useTimeTypeColors().active;

/** How much the assignment card is darkened: more with each stage, up to the third. */
export const getOpacity = (stage: number) => Math.min(Math.max((stage - 1) * 15, 0), 30) / 100;
