/*
 * Answers questions about a shipment without changing it: which phases it passes through, when it
 * sails and arrives, what it costs and which status it shows. Most answers rest on two fields, the
 * current phase and the times at which phases were reached. The bill is worked out anew at each
 * call from the order, charges and claims, so there is no stored total to keep up to date. The
 * lifecycle code asks these functions before it lets a step happen.
 */
import { bankOf, INLAND_DAYS, insuranceOf } from './catalogue';
import { loadingFee, loadsOf } from './pricing';
import { DAY, GROUP_SPAN, type Route, timesOf } from './sailings';
import { COURSE, type Order, type Phase, type Shipment } from './types';

export const shipmentId = (serial: number) => `shipment-${serial}`;

/**
 * Derived from the serial alone, so nothing has to be stored. Serial 12 gives LCL12, VK12, the
 * trucking leg 6000012 and the stops 120 and 121.
 */
export const numbersOf = ({ serial }: Pick<Shipment, 'serial'>) => ({
  code: `LCL${serial}`,
  bookingNumber: `VK${serial}`,
  /** The trucking leg, which the core service knows as a booking of its own. */
  ftlId: 6_000_000 + serial,
  stopIds: [serial * 10, serial * 10 + 1] as const,
});

/**
 * The version starts at 0 and is raised before each announcement, so the first event carries 1.
 */
export const newShipment = (serial: number, order: Order, now: number): Shipment => ({
  id: shipmentId(serial),
  serial,
  customerId: null,
  companyId: null,
  order,
  phase: 'draft',
  reached: { draft: now },
  isChangedTimeLine: true,
  isBookmarked: false,
  version: 0,
  truck: { driver: null, isFleet: false, formerDrivers: 0, progress: 0, isOffline: false },
  proposed: null,
  claims: [],
  reviewEndsAt: null,
  isReviewed: false,
  charges: [],
  account: null,
  paid: 0,
  paidAt: null,
});

export const isFromDoor = ({ order }: Shipment) => order.serviceType === 'D2D';
export const routeOf = ({ pickup, destination }: Order): Route => ({
  from: pickup.port,
  to: destination.port,
});

const BY_TRUCK: Phase[] = ['locating', 'goingToPickup', 'atPickup', 'goingToDepot'];

/**
 * Goods brought to the depot by the customer skip the four trucking phases. The order of COURSE is
 * kept, because the next step is found by position in this list.
 */
export const courseOf = (shipment: Shipment): Phase[] =>
  COURSE.filter((phase) => isFromDoor(shipment) || !BY_TRUCK.includes(phase)).filter(
    (phase) => shipment.isChangedTimeLine || phase !== 'stripping',
  );

/**
 * Compares with undefined, so that a time of 0 still counts as reached.
 */
export const hasReached = ({ reached }: Shipment, phase: Phase) => reached[phase] !== undefined;
export const isCanceled = ({ phase }: Shipment) =>
  phase === 'canceled' || phase === 'canceledToEdit';
export const isBooked = (shipment: Shipment) => shipment.phase !== 'draft' && !isCanceled(shipment);
/** Until the depot has measured the goods, the customer may edit and cancel. */
export const isChangeable = (shipment: Shipment) =>
  isBooked(shipment) && !hasReached(shipment, 'goodsAccepted');
/**
 * The end time is not compared with the clock: the wait lasts until isReviewed is set.
 */
export const awaitsReview = (shipment: Shipment) =>
  isBooked(shipment) && shipment.reviewEndsAt !== null && !shipment.isReviewed;

/** As planned, until it has happened. */
export const voyageOf = ({ order, reached }: Shipment) => {
  const planned = timesOf(routeOf(order), order.sailingDay);
  const departs = reached.atSea ?? planned.departs;
  // A late departure moves the berthing by the same amount. Planned to leave on day 10 and berth
  // on day 13, a ship that left on day 11 berths on day 14.
  const berths = reached.atDestinationPort ?? departs + planned.berths - planned.departs;
  const arrives = reached.delivered ?? berths + INLAND_DAYS * DAY;
  return { closes: planned.closes, departs, berths, arrives };
};

/** With the first booked sailing and with the last, until a ship has the goods. */
export const arrivalsOf = (shipment: Shipment): number[] => {
  const { arrives } = voyageOf(shipment);
  return hasReached(shipment, 'goodsAccepted') ? [arrives] : [arrives, arrives + GROUP_SPAN];
};

export const chargesOf = ({ charges }: Shipment) =>
  charges.reduce((sum, { serviceFee }) => sum + serviceFee, 0);

/**
 * Claims count once confirmed. Freight of 400,000 with a charge of 120,000, claims of 52,000,
 * insurance of 35,000 and a bank fee of 4,000 comes to 611,000.
 */
export const billOf = (shipment: Shipment) => {
  const { order, claims } = shipment;
  const rows = {
    freight: order.freight + chargesOf(shipment),
    loading: order.hasLoading ? loadingFee(loadsOf(order.items)) : 0,
    insurance: insuranceOf(order.insuranceId)?.fee ?? 0,
    bank: bankOf(order.bankCode)?.fee ?? 0,
    claims: claims.reduce((sum, { fees, isConfirmed }) => sum + (isConfirmed ? fees : 0), 0),
  };
  const total = Object.values(rows).reduce((sum, amount) => sum + amount);
  // Charges already paid stay in the total, and the amount paid is taken off here. A charge added
  // after payment therefore makes the shipment payable again.
  return { ...rows, total, due: total - shipment.paid };
};

export const isPaid = (shipment: Shipment) => billOf(shipment).due <= 0;
export const isPayable = (shipment: Shipment) =>
  isBooked(shipment) &&
  hasReached(shipment, 'goodsAccepted') &&
  !awaitsReview(shipment) &&
  !isPaid(shipment);
/** An invoice asks for nothing in the app. */
export const awaitsTransfer = (shipment: Shipment) =>
  isPayable(shipment) && shipment.order.bankCode !== null;
export const isPayNow = (shipment: Shipment) =>
  awaitsTransfer(shipment) && hasReached(shipment, 'inland');

/** For each phase: the header's status, the booking's, and the trucking leg's. */
const STATUSES: Record<Phase, [header: number, status: number, truck: string]> = {
  draft: [0, 0, 'draft'],
  locating: [0, 1, 'locating_driver'],
  confirmed: [1, 3, 'driver_accept_booking'],
  goingToPickup: [2, 4, 'driver_accept_booking'],
  atPickup: [3, 4, 'driver_accept_booking'],
  goingToDepot: [4, 4, 'delivery_in_progress'],
  atDepot: [5, 4, 'delivery_in_progress'],
  unloaded: [5, 6, 'delivery_completed'],
  goodsAccepted: [6, 4, 'delivery_completed'],
  atSea: [7, 4, 'delivery_completed'],
  atDestinationPort: [8, 4, 'delivery_completed'],
  stripping: [13, 4, 'delivery_completed'],
  inland: [9, 4, 'delivery_completed'],
  delivered: [10, 7, 'delivery_completed'],
  canceled: [11, 8, 'canceled'],
  canceledToEdit: [11, 2, 'cancel_to_edit'],
};
/**
 * The position is the statusId, so the order must stay. 'Canceled' stands twice, at 2 for
 * canceledToEdit and at 8 for canceled.
 */
const STATUS_VALUES = [
  'Draft',
  'Approved',
  'Canceled',
  'Booked',
  'In Progress',
  'Relocating Driver',
  'Location Completed',
  'Completed',
  'Canceled',
  'Rejected',
  'Awaiting Driver Accept Change',
];

export const statusOf = ({ phase, proposed, truck }: Shipment) => {
  const [header, usual, ftlStatus] = STATUSES[phase];
  // A search that follows a lost driver shows as 'Relocating Driver'.
  const status = phase === 'locating' && truck.formerDrivers ? 5 : usual;
  // A proposed change hides the usual status, whatever the phase is.
  const statusId = proposed ? 10 : status;
  const isFleets = truck.isFleet && ftlStatus === 'driver_accept_booking';
  return {
    headerStatusId: proposed ? 12 : header,
    statusId,
    statusValue: STATUS_VALUES[statusId],
    ftlStatus: isFleets ? 'fleet_accept_booking' : ftlStatus,
  };
};

/**
 * Times are in seconds and Date wants milliseconds. A time of 0 is still a time, and gives 1970
 * rather than null.
 */
export const isoOf = (time?: number | null) =>
  typeof time === 'number' ? new Date(time * 1000).toISOString() : null;
