import { isSameId } from '@common/utils/isSameId';
import type { VesselScheduleGroup, VesselScheduleInfo } from '../types';

type Sailing = VesselScheduleInfo | null | undefined;

/** The carrier may change its hours: it stays the same ship on the same voyage. */
const isSameSailing = (one: Sailing, other: Sailing) =>
  isSameId(one?.vesselId, other?.vesselId) && isSameId(one?.voyageNumber, other?.voyageNumber);

type Group = VesselScheduleGroup | null | undefined;

/** Groups are recognised by their first sailings. */
export const isSameGroup = (one: Group, other: Group) =>
  isSameSailing(one?.schedules?.[0], other?.schedules?.[0]);

/** Where a group's sailings stand in the list, when its first one stands at `first`. */
export const positionsOf = (group?: Group, first = 0) =>
  (group?.schedules ?? []).map((_, offset) => first + offset);
