import type { Scene as BookingScene } from '../booking/types';
import type { Point } from '../markets';
import type { Driver } from '../people';
import type { Port } from '../seaFreight';

export type Scene = BookingScene & { world: { shipments: Map<string, Shipment>; sea: Sea } };

export type SeaService = 'D2D' | 'P2D';

/** From the order to the door. Not every shipment passes all of them: see `courseOf`. */
export const COURSE = [
  'locating',
  'confirmed',
  'goingToPickup',
  'atPickup',
  'goingToDepot',
  'atDepot',
  'unloaded',
  'goodsAccepted',
  'atSea',
  'atDestinationPort',
  'stripping',
  'inland',
  'delivered',
] as const;
export type Phase = (typeof COURSE)[number] | 'draft' | 'canceled' | 'canceledToEdit';

export type Attachment = { streamId: string; contentType: string; fileName: string };

/** Centimetres and kilograms, for one package. */
export type Item = {
  orderId: number;
  length: number;
  width: number;
  height: number;
  weight: number;
  unitQuantity: number;
  description: string;
  commodityId: number;
  commodityName: string;
  handlingUnitId: number;
  handlingUnitName: string;
  itemAttachmentFiles: Attachment[];
};

export type End = {
  /** A port has none. */
  address?: string;
  jsonAddress?: string;
  location: Point;
  port: Port;
  note: string;
  contactName: string;
  contactPhone: string;
  contactDialCode: string;
  addMe?: boolean;
};

/** What the customer has asked for, checked. Times are seconds, here and in `Shipment`. */
export type Order = {
  serviceType: SeaService;
  pickup: End;
  destination: End;
  items: Item[];
  /** The day of the first chosen sailing, counted from 1970. */
  sailingDay: number;
  /** Where that sailing stood in the timetable when it was chosen. */
  sailingIndex?: number;
  pickupAt: number | null;
  /** Null on an invoice. */
  bankCode: string | null;
  insuranceId: number | null;
  /** The quote's total, without later charges. */
  freight: number;
  hasLoading: boolean;
  requireSignature: boolean;
  hasElectronicPod: boolean;
};

export type Claim = {
  id: number;
  kind: number;
  stop: 0 | 1;
  name: string;
  fees: number;
  isConfirmed: boolean;
};

/** The facts. `detailOf` and `cardOf` say them as the services do. */
export type Shipment = {
  /** The stream id, which addresses carry. */
  id: string;
  /** Its other numbers are made of this one: see `numbersOf`. */
  serial: number;
  story?: string;
  /** A guest's draft has none. */
  customerId: number | null;
  companyId: number | null;
  order: Order;
  phase: Phase;
  /** When each phase began. */
  reached: Partial<Record<Phase, number>>;
  isChangedTimeLine: boolean;
  isBookmarked: boolean;
  /** Counts the realtime events. */
  version: number;
  truck: {
    driver: Driver | null;
    /** A fleet has accepted, and names no driver. */
    isFleet: boolean;
    formerDrivers: number;
    /** How much of its present leg lies behind it, from 0 to 1. */
    progress: number;
    isOffline: boolean;
  };
  /** An edit that waits for the driver's answer. */
  proposed: Order | null;
  claims: Claim[];
  reviewEndsAt: number | null;
  isReviewed: boolean;
  /** Added after measuring. */
  charges: { id: number; serviceName: string; serviceFee: number; isPaid: boolean }[];
  account: VirtualAccount | null;
  paid: number;
  paidAt: number | null;
};

type VirtualAccount = { number: string; amount: number; info: string; bankCode: string };

export type SeaSwitches = {
  /** The ships of "late" ones berth an hour later than was planned. */
  sailings: 'some' | 'late' | 'none';
  /** With a "gap", the second day has no window. */
  windows: 'all' | 'gap' | 'none';
  /** Confirming is refused with the area's popup. */
  isSuspended: boolean;
  /** The status that cancel-to-edit answers. Without one, it goes by whether there is a driver. */
  cancelToEdit: number | null;
  gateway: 'up' | 'html' | 'empty' | 'down';
};

/** What the sea-freight services keep beside the shipments. */
export type Sea = {
  switches: SeaSwitches;
  uploads: Map<string, Attachment & { bytes: ArrayBuffer }>;
  /** The prices that were given, each with its cargo, route and pickup day. */
  quotes: Set<string>;
  /** By transaction id. */
  transfers: Map<string, VirtualAccount & { shipmentId: string; isOpened: boolean }>;
  /** By customer, company and driver. */
  preferences: Map<string, string>;
};

export const createSea = (): Sea => ({
  switches: {
    sailings: 'some',
    windows: 'all',
    isSuspended: false,
    cancelToEdit: null,
    gateway: 'up',
  },
  uploads: new Map(),
  quotes: new Set(),
  transfers: new Map(),
  preferences: new Map(),
});
