/*
 * Fills the world with ready-made shipments, one for each customer and story. An order is made and
 * priced first, then booked, and then played forward through the same steps that a live shipment
 * takes, so its state comes from the lifecycle and is not written by hand. The times of those
 * steps are planned around the pickup and the voyage, in seconds, and are held back to the present
 * of the world's clock. Only when the story's phase is reached is the shipment stored and
 * announced.
 */
import { HOUR } from '../booking/facts';
import { CUSTOMERS, type Customer } from '../people';
import { type Place, placeById } from '../places';
import { nearestPort } from '../seaFreight';
import { courseOf, newShipment, routeOf, voyageOf } from './facts';
import { announceShipment, book, type ShipmentStep, takeStep } from './lifecycle';
import { loadsOf, quoteFor } from './pricing';
import { DAY, dayOf, firstSailingDay, onClock, timeAt } from './sailings';
import {
  SHIPMENT_NAMES,
  SHIPMENT_STORIES,
  type ShipmentName,
  type ShipmentStory,
  serialOf,
} from './stories';
import type { End, Item, Order, Phase, Scene, Shipment } from './types';

/**
 * The cast takes for granted that the place exists, so use only ids that placeById knows. The port
 * is not chosen but is the nearest one to the place.
 */
const doorAt = (id: string, contactName: string, contactPhone: string): End => {
  const { name, latitude, longitude, address_components } = placeById(id) as Place;
  const location = { latitude, longitude };
  return {
    address: name,
    jsonAddress: JSON.stringify(address_components),
    location,
    port: nearestPort(location),
    note: '',
    contactName,
    contactPhone,
    contactDialCode: '62',
    addMe: false,
  };
};

/**
 * Together 12 × 18.5 + 140 = 362 kg and 12 × 0.12 + 0.864 = 2.304 cubic metres. The sea freight
 * therefore goes by volume, and the smallest truck, for 1 ton and 4 cubic metres, is enough. Each
 * call makes new items, so orders do not share them.
 */
const cargo = (): Item[] => [
  {
    orderId: 1,
    length: 60,
    width: 40,
    height: 50,
    weight: 18.5,
    unitQuantity: 12,
    description: 'Cotton shirts',
    commodityId: 9,
    commodityName: 'Textiles (Tekstil)',
    handlingUnitId: 1,
    handlingUnitName: 'Kardus',
    itemAttachmentFiles: [
      { streamId: 'goods-1.svg', contentType: 'image/svg+xml', fileName: 'boxes.svg' },
      {
        streamId: 'packing-list.pdf',
        contentType: 'application/pdf',
        fileName: 'packing-list.pdf',
      },
    ],
  },
  {
    orderId: 2,
    length: 120,
    width: 80,
    height: 90,
    weight: 140,
    unitQuantity: 1,
    description: 'Sewing machines',
    commodityId: 1,
    commodityName: 'General Cargo (Barang Umum)',
    handlingUnitId: 3,
    handlingUnitName: 'Peti',
    itemAttachmentFiles: [],
  },
];

/** Hours from now to the pickup, where the truck is on its way or has been. */
const PICKUP_IN: Partial<Record<Phase, number>> = {
  goingToPickup: 0.5,
  goingToDepot: -1,
  goodsAccepted: -6,
};

/**
 * A story that sailed 4 days ago on day 600 gets sailing day 596; others get the first sailing
 * still offered. The pickup is set from now, to the full minute, for the phases in PICKUP_IN, and
 * otherwise at 10:00 on the port's clock three days before sailing, which lies within the usual
 * pickup windows.
 */
const orderOf = (story: ShipmentStory, customer: Customer, now: number): Order => {
  const { isFromPort, sailed, phase } = story;
  const door = doorAt('ID-Jakarta-3-6', customer.name, '8155500021');
  const { port } = door;
  const nobody = { note: '', contactName: '', contactPhone: '', contactDialCode: '' };
  const sailingDay = sailed ? dayOf(now) - sailed : firstSailingDay(now);
  const hours = PICKUP_IN[phase];
  const pickupAt = hours
    ? Math.round((now + hours * HOUR) / 60) * 60
    : timeAt(port, sailingDay - 3, 10);
  // The freight starts at 0 because the quote needs the route and the loads of this very order.
  const order: Order = {
    serviceType: isFromPort ? 'P2D' : 'D2D',
    pickup: isFromPort ? { ...nobody, port, location: port.location } : door,
    destination: doorAt('ID-Makassar-0-0', 'Andi Rahman', '8155500042'),
    items: cargo(),
    sailingDay,
    pickupAt: isFromPort ? null : pickupAt,
    bankCode: 'SMD',
    insuranceId: 2,
    freight: 0,
    hasLoading: !isFromPort,
    requireSignature: true,
    hasElectronicPod: true,
  };
  // The weekday is read as UTC because onClock labels the port's local time that way; getDay would
  // shift it by the zone of the machine. From the port there is no door, and the weekday then has
  // no effect on the price.
  const { totalPrice } = quoteFor({
    route: routeOf(order),
    loads: loadsOf(order.items),
    destination: order.destination.location,
    door: isFromPort ? undefined : door.location,
    weekday: onClock(port, pickupAt).getUTCDay(),
  });
  return { ...order, freight: totalPrice };
};

/** The step into each phase, and when it is taken if all goes to plan. */
const planOf = (shipment: Shipment, bookedAt: number) => {
  // An order from the port has no pickup time, so its steps are counted from a day before closing.
  const { closes, departs, berths, arrives } = voyageOf(shipment);
  const pickup = shipment.order.pickupAt ?? closes - DAY;
  const plan: Partial<Record<Phase, [ShipmentStep, number]>> = {
    confirmed: ['accept', bookedAt + HOUR / 4],
    goingToPickup: ['setOut', pickup - HOUR],
    atPickup: ['arriveAtPickup', pickup],
    goingToDepot: ['pickUp', pickup + HOUR / 2],
    atDepot: ['arriveAtDepot', pickup + 2 * HOUR],
    unloaded: ['unload', pickup + 3 * HOUR],
    goodsAccepted: ['acceptGoods', pickup + 4 * HOUR],
    atSea: ['depart', departs],
    atDestinationPort: ['berth', berths],
    stripping: ['strip', berths + DAY],
    inland: ['driveInland', arrives - 3 * HOUR],
    delivered: ['deliver', arrives],
  };
  return plan;
};

/** Also puts a seeded shipment back as it was. */
export const seedShipment = (scene: Scene, name: ShipmentName, customer: Customer) => {
  const story: ShipmentStory = SHIPMENT_STORIES[name];
  const now = scene.world.clock.now();
  // Six days before its sailing day for a story that has sailed, otherwise yesterday.
  const bookedAt = now - (story.sailed ? story.sailed + 6 : 1) * DAY;
  const order = orderOf(story, customer, now);
  const shipment = newShipment(serialOf(name, customer), order, bookedAt);
  // The version goes on from the stored shipment with the same id, so seeding again does not set
  // it back to 0. It has to be read before the new one replaces it.
  Object.assign(shipment, {
    story: name,
    customerId: customer.id,
    companyId: customer.companies[0]?.id ?? null,
    isChangedTimeLine: !story.isOldTimeline,
    isBookmarked: Boolean(story.isBookmarked),
    version: scene.world.shipments.get(shipment.id)?.version ?? 0,
  });
  book(shipment, bookedAt);

  const plan = planOf(shipment, bookedAt);
  const course = courseOf(shipment);
  // The first phase of the course takes no step here. Every later one up to the story's needs an
  // entry in the plan, or taking it apart throws. A story phase outside the course gives an empty
  // loop, which leaves the work to the lately steps.
  for (const phase of course.slice(1, course.indexOf(story.phase) + 1)) {
    const [step, time] = plan[phase] as [ShipmentStep, number];
    // Payment goes in a day ahead of departure and before that step is taken, so a shipment that
    // has not sailed is not paid by this loop.
    if (step === 'depart' && !story.isUnpaid) takeStep(shipment, 'pay', time - DAY);
    // A step planned for later than now is taken now, so that no phase is reached in the future.
    takeStep(shipment, step, Math.min(time, now));
  }
  for (const step of story.lately ?? []) takeStep(shipment, step, now);

  scene.world.shipments.set(shipment.id, shipment);
  announceShipment(scene, shipment);
  return shipment;
};

export const seedShipments = (scene: Scene) => {
  for (const customer of CUSTOMERS) {
    for (const name of SHIPMENT_NAMES) seedShipment(scene, name, customer);
  }
};
