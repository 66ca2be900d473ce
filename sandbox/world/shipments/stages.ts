/*
 * Turns the phases a shipment has reached into the stages of its timeline. One function lays out
 * the stages that apply, each with the phases where it begins and ends and three texts; the other
 * picks the status and the text by comparing those phases with the shipment's progress. Texts are
 * keys with parameters, not finished sentences. Nothing is stored, so the timeline is worked out
 * anew on each call.
 */
import {
  arrivalsOf,
  billOf,
  hasReached,
  isCanceled,
  isFromDoor,
  isoOf,
  routeOf,
  voyageOf,
} from './facts';
import { sailingOn } from './sailings';
import type { Phase, Shipment } from './types';

/**
 * These numbers are sent as the stage's status, so they are part of the answer's format.
 */
const [PASSED, ONGOING, UPCOMING] = [0, 1, 2];

type SubTitle = [key: string, params?: Record<string, unknown>];
type Stage = {
  id: number;
  begins: Phase;
  ends: Phase;
  /** Before it, during it, and after it. */
  texts: [SubTitle, SubTitle, SubTitle];
};

const at = (key: string, time?: number | null): SubTitle => [key, { dateTime: isoOf(time) }];

/**
 * A stage that does not apply is left as false and dropped later. The order of the list is the
 * order shown, not that of the ids: 10 stands between 7 and 8. In the newer timeline stage 4 ends
 * at unloaded but stage 5 begins at goodsAccepted, so between the two neither is under way, and
 * the waiting text can appear only in the older one.
 */
const stagesFor = (shipment: Shipment): (Stage | false)[] => {
  const { order, reached, isChangedTimeLine: isNew } = shipment;
  const { closes, departs, berths, arrives } = voyageOf(shipment);
  const byTruck = isFromDoor(shipment);
  const created = at('created_date_time', reached.locating ?? reached.confirmed);
  const scheduled = at('scheduled_date_time', order.pickupAt);
  const closing: SubTitle = ['closing_time', { closingTime: isoOf(closes) }];
  const finalPrice = billOf(shipment).total.toLocaleString('id-ID');
  const vessel = sailingOn(routeOf(order), order.sailingDay).vesselName;
  const [first, last] = arrivalsOf(shipment);
  // One expected time gives a single date; a second one turns it into a span.
  const expected: SubTitle = last
    ? ['estimated_between_date_time', { dateTimeFrom: isoOf(first), dateTimeTo: isoOf(last) }]
    : at('estimated_date_time', first);
  // The newer timeline has no stage 2, so the first stage runs on until the truck is at the
  // pickup.
  const afterBooked = isNew ? 'atPickup' : 'goingToPickup';
  return [
    {
      id: 1,
      begins: 'draft',
      ends: byTruck ? afterBooked : 'atDepot',
      texts: [created, created, created],
    },
    byTruck &&
      !isNew && {
        id: 2,
        begins: 'goingToPickup',
        ends: 'atPickup',
        texts: [['queued'], ['in_progress'], at('date_time', reached.goingToPickup)],
      },
    byTruck && {
      id: 3,
      begins: 'atPickup',
      ends: isNew ? 'atDepot' : 'goingToDepot',
      texts: [scheduled, ['in_progress'], at('actual_date_time', reached.goingToDepot)],
    },
    {
      id: 4,
      begins: byTruck && !isNew ? 'goingToDepot' : 'atDepot',
      ends: 'unloaded',
      texts: [closing, ['waiting_for_unloading'], at('goods_arrived_date_time', reached.unloaded)],
    },
    {
      id: 5,
      begins: isNew ? 'goodsAccepted' : 'unloaded',
      ends: 'atSea',
      texts: [
        ['queued'],
        hasReached(shipment, 'goodsAccepted') ? ['final_price', { finalPrice }] : ['waiting'],
        at('goods_accepted_date_time', reached.goodsAccepted),
      ],
    },
    {
      id: 6,
      begins: 'atSea',
      ends: 'atDestinationPort',
      texts: [
        at('estimated_departure_date_time', departs),
        ['date_time_vessel', { dateTime: isoOf(departs), vessel }],
        at('ship_departed_date_time', departs),
      ],
    },
    {
      id: 7,
      begins: 'atDestinationPort',
      ends: isNew ? 'stripping' : 'inland',
      texts: [
        at('estimated_berthing_date_time', berths),
        at('berthing_started_date_time', berths),
        at('ship_arrived_date_time', berths),
      ],
    },
    isNew && {
      id: 10,
      begins: 'stripping',
      ends: 'inland',
      texts: [['queued'], ['in_progress'], at('finalized_date_time', reached.inland)],
    },
    {
      id: 8,
      begins: 'inland',
      ends: 'delivered',
      texts: [
        expected,
        at('truck_departed_date_time', reached.inland),
        at('delivered_date_time', arrives),
      ],
    },
  ];
};

/** The timeline, newer or older. A cancelled shipment has no stage under way. */
export const stagesOf = (shipment: Shipment) =>
  stagesFor(shipment).flatMap((stage) => {
    if (!stage) return [];
    const [before, during, after] = stage.texts;
    const isUnderWay = hasReached(shipment, stage.begins) && !isCanceled(shipment);
    // Only a fallback, since an ended stage is settled below. A cancelled shipment thus keeps the
    // stages it had passed, and the rest return to upcoming.
    const open = isUnderWay ? ([ONGOING, during] as const) : ([UPCOMING, before] as const);
    // The end is tested first because a stage that has ended has normally begun as well. Keys
    // without parameters, such as queued, get null.
    const [status, [subTitleKey, params = null]] = hasReached(shipment, stage.ends)
      ? ([PASSED, after] as const)
      : open;
    // The moment the closing phase was reached, which for stage 6 is the arrival at the
    // destination port, not the departure that its last text shows.
    const completedTime = isoOf(shipment.reached[stage.ends]);
    return { stageId: stage.id, status, completedTime, subTitle: null, subTitleKey, params };
  });
