/*
 * Decides, from the booking alone, which block the header shows, whether the driver can be
 * contacted and which texts go with the locating band. The block is found in two steps, first by
 * header status and then by service type, and a gap at either step means no block. The functions
 * keep no state, so components can use them as selectors.
 */
import {
  HEADER_STATUS as HEADER,
  LIVE_TRACKING_STATUS_ID as STAGE,
  STATUS_ID,
} from '@maritime/core/constants';
import { activeStageOf, hasTruckUnloaded } from '@maritime/state/bookingDetail/rules/progress';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';

export type StatusBlock = 'locating' | 'driver' | 'depot' | 'vessel' | 'ground';
/**
 * Leaving out P2D means that such a booking shows no block: BY_TRUCK gives 'driver' for D2D and
 * nothing for P2D.
 */
type ByService = { D2D: StatusBlock; P2D?: StatusBlock };

const BY_TRUCK: ByService = { D2D: 'driver' };
const BY_SHIP: ByService = { D2D: 'vessel', P2D: 'vessel' };
const INLAND: ByService = { D2D: 'ground', P2D: 'ground' };
const BOOKED: ByService = { D2D: 'driver', P2D: 'depot' };

/**
 * The table is partial, so a status without an entry also shows nothing.
 */
const BLOCKS: Partial<Record<number, ByService>> = {
  [HEADER.ASSIGNING]: { D2D: 'locating' },
  [HEADER.SUBMITTING_EDITS]: { D2D: 'locating' },
  [HEADER.CONFIRMED]: BOOKED,
  [HEADER.GOING_TO_PICKUP]: BY_TRUCK,
  [HEADER.AT_PICKUP]: BY_TRUCK,
  [HEADER.GOING_TO_DEPOT]: BY_TRUCK,
  [HEADER.AT_DEPOT]: { D2D: 'driver', P2D: 'vessel' },
  [HEADER.GOODS_ACCEPTANCE]: BY_SHIP,
  [HEADER.AT_SEA]: BY_SHIP,
  [HEADER.AT_DESTINATION_PORT]: BY_SHIP,
  [HEADER.STRIPPING]: BY_SHIP,
  [HEADER.GOING_TO_DESTINATION]: INLAND,
  [HEADER.COMPLETED]: INLAND,
};

export const statusBlockOf = (booking: LclBookingDetail) => {
  const { headerStatusId, serviceType, providerRelation } = booking;
  // A canceled booking has no stage to go by, so the vessel decides. With a vessel id both
  // services show the vessel; without one, D2D shows the driver and P2D the depot.
  const whenCanceled = providerRelation?.vesselId ? BY_SHIP : BOOKED;
  const blocks = headerStatusId === HEADER.CANCELED ? whenCanceled : BLOCKS[headerStatusId ?? -1];
  return serviceType ? blocks?.[serviceType] : undefined;
};

/** While the goods are the driver's concern. The live map's footer has a rule of its own. */
export const canContactDriver = (booking: LclBookingDetail) => {
  // No active stage, or a stage id of 0, counts as no contact.
  const stageId = activeStageOf(booking)?.stageId;
  if (booking.headerStatusId === HEADER.CANCELED || !stageId) return false;
  // Relies on stage ids that grow along the route. Goods acceptance itself is already too late,
  // and so is an earlier stage once the truck has unloaded.
  return stageId < STAGE.GOODS_ACCEPTANCE && !hasTruckUnloaded(booking);
};

/** The keys of the title and of the line under it. */
export const locatingTextsOf = (statusId?: number | null) => {
  switch (statusId) {
    case STATUS_ID.AWAITING_DRIVER_ACCEPT_CHANGE:
      return ['submitting_edits', 'awaiting_driver_accept_change'] as const;
    case STATUS_ID.RELOCATING_DRIVER:
      return ['hold_on_moment', 'relocating_driver'] as const;
    // Also covers null and undefined, so there is a pair of texts before the status is known.
    default:
      return ['assigning', 'thisWillTakeTime'] as const;
  }
};
