/*
 * Seeds a fixed set of sea shipments, one for each pairing of story and customer. A story only
 * declares a state to start from, and its serial number is worked out from the places of the
 * customer and of the story in their lists, so the same pairing gives the same id as long as both
 * lists keep their order.
 */
import { CUSTOMERS, type Customer, personOf } from '../people';
import { shipmentId } from './facts';
import type { ShipmentStep } from './lifecycle';
import type { Phase } from './types';

export type ShipmentStory = {
  title: string;
  /** How far it has come. */
  phase: Phase;
  isFromPort?: boolean;
  isOldTimeline?: boolean;
  isUnpaid?: boolean;
  isBookmarked?: boolean;
  /** Days since the ship has left. */
  sailed?: number;
  /** What has just happened to it. */
  lately?: ShipmentStep[];
};

/**
 * `satisfies` checks each entry yet keeps the literal keys, which `ShipmentName` is made of. The
 * order counts too: a story put in the middle moves the serials of those after it, so add new ones
 * at the end.
 */
export const SHIPMENT_STORIES = {
  locating: { title: 'Locating a driver', phase: 'locating' },
  assigned: { title: 'Driver assigned', phase: 'confirmed' },
  fleetAssigned: { title: 'Fleet assigned', phase: 'locating', lately: ['fleetAccept'] },
  goingToPickup: { title: 'Going to pickup', phase: 'goingToPickup', lately: ['drive'] },
  goingToDepot: { title: 'Going to the port', phase: 'goingToDepot', lately: ['drive'] },
  reimbursement: { title: 'Claims to review', phase: 'goodsAccepted', lately: ['claim'] },
  awaitingPayment: { title: 'Awaiting payment', phase: 'goodsAccepted' },
  atSea: { title: 'At sea', phase: 'atSea', sailed: 2 },
  delivered: { title: 'Delivered', phase: 'delivered', sailed: 9 },
  canceled: {
    title: 'Cancelled and saved',
    phase: 'locating',
    lately: ['cancel'],
    isBookmarked: true,
  },
  oldTimeline: { title: 'Older timeline', phase: 'locating', isOldTimeline: true },
  portBooked: { title: 'From the port: booked', phase: 'confirmed', isFromPort: true },
  portAtSea: { title: 'From the port: at sea', phase: 'atSea', sailed: 1, isFromPort: true },
  portUnpaid: {
    title: 'From the port: delivered, unpaid',
    phase: 'delivered',
    sailed: 12,
    isFromPort: true,
    isUnpaid: true,
  },
  portOldTimeline: {
    title: 'From the port: older timeline',
    phase: 'confirmed',
    isFromPort: true,
    isOldTimeline: true,
  },
} satisfies Record<string, ShipmentStory>;

export type ShipmentName = keyof typeof SHIPMENT_STORIES;
export const SHIPMENT_NAMES = Object.keys(SHIPMENT_STORIES) as ShipmentName[];

/**
 * Each customer has a block of 100 serials, so the stories must stay at 100 or fewer. For the
 * second customer, `assigned` gives 10_001 + 100 + 1 = 10_102. A customer who isn't in `CUSTOMERS`
 * gets index -1, and so a serial below 10_001 for the present stories.
 */
export const serialOf = (name: ShipmentName, { id }: Customer) =>
  10_001 + CUSTOMERS.findIndex((one) => one.id === id) * 100 + SHIPMENT_NAMES.indexOf(name);

/** The id of a seeded shipment. */
export const seededShipment = (name: ShipmentName, customer: Customer = personOf('ID')) =>
  shipmentId(serialOf(name, customer));
