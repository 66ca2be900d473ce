// What happens to a shipment outside the app:
//
//   stepShipment(sandbox, seededShipment('locating'), 'accept');
import { write } from '../booking/events';
import { HOUR } from '../booking/facts';
import type { Point } from '../markets';
import { type Driver, driversIn } from '../people';
import { roadThrough } from '../roads';
import { depotPoint } from './catalogue';
import {
  awaitsReview,
  billOf,
  courseOf,
  hasReached,
  isBooked,
  isChangeable,
  isFromDoor,
  isPayable,
  numbersOf,
  statusOf,
} from './facts';
import type { Order, Phase, Scene, Shipment } from './types';

const REVIEW_TIME = 2 * HOUR;
/**
 * Four drives cover a leg, and quarters add up to exactly 1.
 */
const LEG_SHARE = 0.25;

/**
 * Progress goes back to 0 because it belongs to one leg, and the next leg starts from its own
 * beginning.
 */
export const enter = (shipment: Shipment, phase: Phase, now: number) => {
  shipment.phase = phase;
  shipment.reached[phase] = now;
  shipment.truck.progress = 0;
};

export const book = (shipment: Shipment, now: number) =>
  enter(shipment, isFromDoor(shipment) ? 'locating' : 'confirmed', now);

/** An account is for one amount at one bank. */
export const reorder = (shipment: Shipment, order: Order) => {
  // The new order has to be in place before billOf is asked below, or the account would be
  // compared with the old amount.
  shipment.order = order;
  shipment.proposed = null;
  const { account } = shipment;
  // Without an account the bank codes differ, undefined against a code or null, so account.amount
  // is not read. An edit that raises the amount due from 400,000 to 450,000 drops the account.
  if (account?.bankCode !== order.bankCode || account.amount !== billOf(shipment).due) {
    shipment.account = null;
  }
};

const dropDriver = (shipment: Shipment, now: number) => {
  const { truck, reached } = shipment;
  Object.assign(truck, { driver: null, isFleet: false, formerDrivers: truck.formerDrivers + 1 });
  // Forgets the phases that the lost driver went through, since hasReached would otherwise still
  // answer yes for them.
  shipment.reached = { draft: reached.draft };
  enter(shipment, 'locating', now);
};

/** Each shipment has drivers of its own, so that no truck is in two places. */
const nextDriver = ({ serial, truck }: Shipment): Driver => {
  const local = driversIn('ID');
  // With five local drivers, serial 12 and one former driver pick index 13 % 5 = 3, under the id
  // 1201. The raised count moves on to the next driver in the list.
  const driver = local[(serial + truck.formerDrivers) % local.length] as Driver;
  return { ...driver, id: serial * 100 + truck.formerDrivers };
};

/**
 * The answer of can counts by its truthiness, and it must change nothing, because
 * possibleShipmentSteps asks it of all the steps.
 */
type Step = {
  can: (shipment: Shipment) => unknown;
  take: (shipment: Shipment, now: number) => void;
};

const to = (phase: Phase): Step => ({
  can: (shipment) => {
    const course = courseOf(shipment);
    // At the end of the course this is undefined and matches no phase. A phase that the course
    // lacks has index -1 and would lead to the first entry, so isBooked has to rule out canceled
    // shipments.
    const next = course[course.indexOf(shipment.phase) + 1];
    return isBooked(shipment) && !shipment.proposed && next === phase;
  },
  take: (shipment, now) => enter(shipment, phase, now),
});

const acceptedBy = (isFleet: boolean): Step => ({
  can: to('confirmed').can,
  take: (shipment, now) => {
    Object.assign(shipment.truck, { driver: nextDriver(shipment), isFleet });
    enter(shipment, 'confirmed', now);
  },
});

const isDriving = ({ phase }: Shipment) => phase === 'goingToPickup' || phase === 'goingToDepot';

const online = (isOnline: boolean): Step => ({
  // Possible when the truck is in the opposite state: going online needs a truck that is offline.
  can: (shipment) => isDriving(shipment) && shipment.truck.isOffline === isOnline,
  take: ({ truck }) => {
    truck.isOffline = !isOnline;
  },
});

const STEPS = {
  accept: acceptedBy(false),
  fleetAccept: acceptedBy(true),
  setOut: to('goingToPickup'),
  drive: {
    // Arriving does not depend on this progress, so a truck may arrive after fewer than four
    // drives.
    can: (shipment) => isDriving(shipment) && shipment.truck.progress < 1,
    take: ({ truck }) => {
      truck.progress += LEG_SHARE;
    },
  },
  arriveAtPickup: to('atPickup'),
  pickUp: to('goingToDepot'),
  arriveAtDepot: to('atDepot'),
  unload: to('unloaded'),
  claim: {
    can: (shipment) =>
      isFromDoor(shipment) &&
      ['unloaded', 'goodsAccepted'].includes(shipment.phase) &&
      !shipment.claims.length &&
      !shipment.paid,
    take: (shipment, now) => {
      // Serial 12 gives the claims 120, 121 and 122, with fees of 52,000 together.
      const id = shipment.serial * 10;
      shipment.claims = [
        { id, kind: 1, stop: 0, name: 'Parking', fees: 10_000, isConfirmed: true },
        { id: id + 1, kind: 2, stop: 1, name: 'Tolls', fees: 27_000, isConfirmed: true },
        { id: id + 2, kind: 3, stop: 1, name: 'Port entry', fees: 15_000, isConfirmed: true },
      ];
      shipment.reviewEndsAt = now + REVIEW_TIME;
      // The claims raise the amount due, and an account is for one amount.
      shipment.account = null;
    },
  },
  endReview: {
    can: awaitsReview,
    take: (shipment) => {
      shipment.isReviewed = true;
    },
  },
  acceptGoods: to('goodsAccepted'),
  pay: {
    can: isPayable,
    take: (shipment, now) => {
      // Takes the total and not what is due, because paid holds the sum of all payments. After a
      // later charge, a second payment sets it to the new total.
      shipment.paid = billOf(shipment).total;
      shipment.paidAt = now;
      for (const charge of shipment.charges) charge.isPaid = true;
    },
  },
  depart: to('atSea'),
  berth: to('atDestinationPort'),
  strip: to('stripping'),
  driveInland: to('inland'),
  deliver: to('delivered'),

  addCharge: {
    can: (shipment) => isBooked(shipment) && hasReached(shipment, 'goodsAccepted'),
    take: (shipment) => {
      const id = shipment.serial * 10 + shipment.charges.length;
      shipment.charges.push({ id, serviceName: 'Repacking', serviceFee: 120_000, isPaid: false });
      shipment.account = null;
    },
  },
  acceptChanges: {
    can: ({ proposed }) => proposed,
    take: (shipment) => reorder(shipment, shipment.proposed as Order),
  },
  // The edit stands, and another driver is looked for.
  declineChanges: {
    // Once the goods are on the truck, it is too late to look for another driver.
    can: (shipment) => shipment.proposed && !hasReached(shipment, 'goingToDepot'),
    take: (shipment, now) => {
      reorder(shipment, shipment.proposed as Order);
      dropDriver(shipment, now);
    },
  },
  driverCancel: {
    can: ({ truck, phase, proposed }) =>
      truck.driver && !proposed && ['confirmed', 'goingToPickup'].includes(phase),
    take: dropDriver,
  },
  goOffline: online(false),
  goOnline: online(true),
  cancel: {
    can: isChangeable,
    take: (shipment, now) => {
      // Has to be cleared, since statusOf would show the proposal in place of the cancellation.
      shipment.proposed = null;
      enter(shipment, 'canceled', now);
    },
  },
} satisfies Record<string, Step>;

export type ShipmentStep = keyof typeof STEPS;

/**
 * Gives the names in the order in which STEPS lists them.
 */
export const possibleShipmentSteps = (shipment: Shipment) =>
  (Object.keys(STEPS) as ShipmentStep[]).filter((name) => STEPS[name].can(shipment));

/**
 * The truck's place is computed from the phase and its progress, not stored. Its road runs from a
 * made-up garage near the door to the door, and after pickup from the door to the depot.
 */
const positionOf = (shipment: Shipment) => {
  const { location: door, port } = shipment.order.pickup;
  const garage = { latitude: door.latitude - 0.025, longitude: door.longitude - 0.02 };
  const isLoaded = hasReached(shipment, 'goingToDepot');
  const road = roadThrough(isLoaded ? [door, depotPoint(port)] : [garage, door]);
  // A confirmed truck waits at the start of its road, and one that has arrived stands at the end.
  const standing = shipment.phase === 'confirmed' ? 0 : 1;
  const progress = isDriving(shipment) ? shipment.truck.progress : standing;
  // On a road of 9 points, a progress of 0.25 gives index 2.
  const index = Math.round(progress * (road.length - 1));
  const here = road[index] as Point;
  const [from, next] = [road[index - 1] ?? here, road[index + 1] ?? here];
  // Longitude comes first, so the angle is measured clockwise from north. Due west is -90 degrees,
  // which the added 360 turns into 270.
  const angle = Math.atan2(next.longitude - from.longitude, next.latitude - from.latitude);
  return {
    l: [here.latitude, here.longitude],
    bearing: Math.round((angle * 180) / Math.PI + 360) % 360,
  };
};

const announceTruck = (scene: Scene, shipment: Shipment) => {
  const { driver, isOffline } = shipment.truck;
  // Shipments without a driver, such as those brought to the depot by the customer, have no truck
  // to show, and after unloading the truck is done with them.
  if (!driver || !isBooked(shipment) || hasReached(shipment, 'unloaded')) return;
  write(scene, `drivers/${driver.id}`, { ...positionOf(shipment), online: !isOffline });
};

/** Tells those who listen that the record has changed. */
export const announceShipment = (scene: Scene, shipment: Shipment) => {
  const { id, customerId, companyId } = shipment;
  // Raised before the event is built, so that listeners get a higher version each time.
  shipment.version += 1;
  const event = {
    version: shipment.version,
    statusId: statusOf(shipment).statusId,
    bookingNumber: numbersOf(shipment).bookingNumber,
  };
  write(scene, `lcl_bookings/customers/${customerId}/${id}/events`, event);
  if (companyId) write(scene, `lcl_bookings/companies/${companyId}/${id}/events`, event);
  announceTruck(scene, shipment);
};

/** Without telling anybody. */
export const takeStep = (shipment: Shipment, name: ShipmentStep, now: number) => {
  // Checked before anything is touched, so a refused step leaves the shipment as it was.
  if (!STEPS[name].can(shipment)) {
    throw new Error(`Shipment ${shipment.id} (${shipment.phase}) cannot ${name}`);
  }
  STEPS[name].take(shipment, now);
};

/**
 * These change the truck alone, so stepShipment writes the truck's position without raising the
 * shipment's version.
 */
const OF_THE_TRUCK: ShipmentStep[] = ['drive', 'goOffline', 'goOnline'];

/** Throws when the shipment cannot take the step. */
export const stepShipment = (scene: Scene, id: string, name: ShipmentStep) => {
  const shipment = scene.world.shipments.get(id);
  if (!shipment) throw new Error(`There is no shipment ${id}`);
  takeStep(shipment, name, scene.world.clock.now());
  if (OF_THE_TRUCK.includes(name)) announceTruck(scene, shipment);
  else announceShipment(scene, shipment);
  return shipment;
};
