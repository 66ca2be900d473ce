// Reads what the form sends, and refuses what a shipment cannot be made of.
import type { Point } from '@sandbox/world/markets';
import { contractBetween, isReached, nearestPort, PORTS } from '@sandbox/world/seaFreight';
import {
  bankOf,
  COMMODITIES,
  depotAt,
  insuranceOf,
  PACKAGE_UNITS,
} from '@sandbox/world/shipments/catalogue';
import { routeOf } from '@sandbox/world/shipments/facts';
import {
  type Load,
  loadingFee,
  loadsOf,
  quoteKey,
  truckFor,
} from '@sandbox/world/shipments/pricing';
import { areOfRoute, dayOfSailings, onClock } from '@sandbox/world/shipments/sailings';
import type { End, Item, Order, SeaService } from '@sandbox/world/shipments/types';
import type { Context } from 'hono';
import { must } from '../common';
import type { Env } from '../sandbox';
import { inIndonesia } from './access';
import { isStored } from './files';

/**
 * Makes every field of one level optional and nullable, and the whole as well, so readers go
 * through ?. and ?? at each step. Nested objects need their own Sent. It describes what may arrive
 * and checks nothing at runtime; the functions below do the checking.
 */
type Sent<Fields> = { [Name in keyof Fields]?: Fields[Name] | null } | null;
export type SentEnd = Sent<End & { id: number; portId: string; depot: Sent<{ cyId: number }> }>;

export type SentOrder = Partial<{
  id: string;
  serviceType: string;
  countryCode: string;
  schedule: Sent<{ index: number; schedules: unknown }>;
  items: Sent<Item>[];
  pickupDate: string;
  contractDetailId: number;
  pickUpAddress: SentEnd;
  destinationAddresses: SentEnd[];
  paymentMethod: string;
  detail: Sent<{
    totalPrice: number;
    extraLoadingServicesFee: number;
    onlinePaymentServiceFee: number;
    goodsInsuranceId: number;
    loadingServicesSelected: boolean;
    requireSignature: boolean;
    electronicPodSelected: boolean;
  }>;
}>;

/**
 * Takes an unknown value because the type of a request body proves nothing. Past the check the
 * value is narrowed to the two literals, so it can be returned without a cast.
 */
export const serviceOf = (type: unknown): SeaService => {
  must(type === 'D2D' || type === 'P2D', 422, 'Say whether from a door or from a port');
  return type;
};

export const pointOf = (point?: Sent<Point>): Point => {
  const { latitude, longitude } = point ?? {};
  // Number turns a missing value into NaN and null into 0, and both are falsy, so one test refuses
  // them all. A coordinate of exactly 0 is refused too, while a numeric string passes and is
  // returned as a number.
  must(Number(latitude) && Number(longitude), 422, 'Say from where to where');
  return { latitude: Number(latitude), longitude: Number(longitude) };
};

export const portOf = (code: unknown) => {
  // Either of a port's two codes will do, but the comparison is strict, so a code of another type
  // or another case finds nothing.
  const port = PORTS.find(({ unPortId, portId }) => code === unPortId || code === portId);
  must(port, 422, 'There is no such port');
  return port;
};

/**
 * Numeric strings are refused, as are zero, negative numbers and NaN, since NaN > 0 is false.
 */
const isAmount = (value: unknown) => typeof value === 'number' && value > 0;

/**
 * Shared by the draft, the extra services and the pricing, so that all three refuse the same
 * cargo. The default covers undefined alone; null is caught by Array.isArray.
 */
export const checkLoads = (loads: Sent<Load>[] = []) => {
  must(Array.isArray(loads) && loads.length, 422, 'Add at least one package');
  for (const load of loads) {
    const sides = load?.dimensions ?? [];
    // Five numbers must hold for a package: weight 12, quantity 2 and sides 100, 50 and 40 pass,
    // while a side of 0 or a list of two sides is refused. The length is tested apart because
    // every would be content with a shorter list.
    const isWhole = sides.length === 3 && [load?.weight, load?.quantity, ...sides].every(isAmount);
    must(isWhole, 422, 'Each package needs its size, weight and quantity');
  }
  // The cast is true only here, after the loop has seen every package. The limit is for all the
  // loads together, so packages that pass one by one can still be refused as a whole.
  must(truckFor(loads as Load[]), 422, 'This is too much for a shared container');
  return loads as Load[];
};

/**
 * Builds an item from what was sent, after its commodity, its unit and its attachments have been
 * looked up.
 */
const itemOf = (c: Context<Env>, sent: Sent<Item>, position: number): Item => {
  // The ids pass through Number, so the string "3" finds the commodity with id 3; a missing id
  // becomes NaN, which equals nothing.
  const commodity = COMMODITIES.find(({ id }) => id === Number(sent?.commodityId));
  const unit = PACKAGE_UNITS.find(({ id }) => id === Number(sent?.handlingUnitId));
  must(commodity && unit, 422, 'Each package needs its commodity and its unit');
  const files = sent?.itemAttachmentFiles ?? [];
  // An item without attachments passes, because every is true for an empty list.
  const areStored = files.every((file) => isStored(c, file?.streamId));
  must(areStored, 422, 'An attachment has not been uploaded');
  // The spread comes first so that the fields below replace whatever the form sent under the same
  // names. The order id counts from 1: the item at position 0 gets 1.
  return {
    ...(sent as Item),
    orderId: position + 1,
    commodityName: commodity.aliasName,
    handlingUnitName: unit.description,
    // The address of a file on the customer's phone is of no use to anybody else.
    itemAttachmentFiles: files.map(({ streamId, contentType, fileName }) => ({
      streamId,
      contentType,
      fileName,
    })),
  };
};

/**
 * Reads one end of the journey. A door must have an address; a port end gets no address fields at
 * all, because spreading false adds nothing.
 */
const endOf = (sent: SentEnd | undefined, isDoor: boolean): End => {
  const location = pointOf(sent?.location);
  must(isReached(location), 422, 'This place is outside our service area');
  must(sent?.address || !isDoor, 422, 'A door needs its address');
  const port = nearestPort(location);
  // The port is worked out from the location, and the one that was sent must agree with it. The
  // order therefore cannot hold a port that does not belong to its place.
  must(sent?.port?.portId === port.portId, 422, 'This place is served by another port');
  return {
    ...(isDoor && {
      address: sent.address ?? '',
      jsonAddress: sent.jsonAddress ?? '',
      addMe: Boolean(sent.addMe),
    }),
    location,
    port,
    note: sent.note ?? '',
    contactName: sent.contactName ?? '',
    contactPhone: sent.contactPhone ?? '',
    contactDialCode: sent.contactDialCode ?? '',
  };
};

/** Enough for a draft: route, sailing and cargo. */
export const draftOrder = (c: Context<Env>, sent: SentOrder): Order => {
  // The checks run from the general to the particular, and the first that fails decides the
  // message the customer sees.
  inIndonesia(sent.countryCode);
  const serviceType = serviceOf(sent.serviceType);
  // With P2D the pickup is a port, so it may lack an address. The destination is a door in both
  // services, and the first one sent is the one used.
  const pickup = endOf(sent.pickUpAddress, serviceType === 'D2D');
  const destination = endOf(sent.destinationAddresses?.[0], true);
  const sailingDay = dayOfSailings(sent.schedule?.schedules);
  must(sailingDay, 422, 'Choose a sailing');
  const route = { from: pickup.port, to: destination.port };
  // The sailings come back from the form, so they are held against the route worked out from the
  // two locations. Without this, sailings fetched for an earlier pair of places could be saved
  // with the new one.
  must(areOfRoute(route, sent.schedule?.schedules), 422, 'The ship is on another route');
  const contract = contractBetween(pickup.location, destination.location);
  must(Number(sent.contractDetailId) === contract, 422, 'The contract is of another route');
  // A draft needs no more than a string here; what it says is read by bankCodeOf when the order is
  // booked.
  must(typeof sent.paymentMethod === 'string', 422, 'The payment method is missing');
  const items = (sent.items ?? []).map((item, position) => itemOf(c, item, position));
  // An empty list is refused as well, so even a draft holds at least one package.
  checkLoads(loadsOf(items));
  // The freight of 0 and the null bank stand until wholeOrder replaces them. The pickup time is
  // kept in seconds: one minute past the epoch parses to 60000 and is stored as 60. An unreadable
  // date gives NaN, which becomes null, as does any pickup time sent with P2D.
  return {
    serviceType,
    pickup,
    destination,
    items,
    sailingDay,
    sailingIndex: Number(sent.schedule?.index) || 0,
    pickupAt: (serviceType === 'D2D' && Date.parse(sent.pickupDate ?? '') / 1000) || null,
    bankCode: null,
    insuranceId: insuranceOf(sent.detail?.goodsInsuranceId)?.id ?? null,
    freight: 0,
    hasLoading: serviceType === 'D2D' && Boolean(sent.detail?.loadingServicesSelected),
    requireSignature: Boolean(sent.detail?.requireSignature),
    hasElectronicPod: Boolean(sent.detail?.electronicPodSelected),
  };
};

/**
 * The payment method arrives as JSON inside a string. Text that cannot be parsed, or no text at
 * all, gives null, which bankCodeOf then refuses like an unknown method.
 */
const parsed = (text: unknown): Sent<{ method: string; bankInfo: Sent<{ bankCode: string }> }> => {
  try {
    return JSON.parse(text as string);
  } catch {
    return null;
  }
};

/** The bank's code, or null for an invoice. */
export const bankCodeOf = (paymentMethod: unknown, companyId: number | null) => {
  const { method, bankInfo } = parsed(paymentMethod) ?? {};
  if (method === 'Invoice') {
    // Null is also what a draft holds as its bank, so callers must not read null by itself as
    // proof of an invoice.
    must(companyId, 422, 'Only a business account can pay by invoice');
    return null;
  }
  const bank = bankOf(bankInfo?.bankCode);
  // Both parts are needed: a known bank under another method is refused, and so is a virtual
  // account at an unknown bank.
  must(method === 'Virtual Account' && bank, 422, 'Choose a payment method');
  return bank.bankCode;
};

/**
 * The phone and the dial code must be digits alone, so "62" passes and "+62" does not. A name made
 * of spaces counts as empty.
 */
const hasContact = ({ contactName, contactPhone, contactDialCode }: End) =>
  contactName.trim() && /^\d+$/.test(contactPhone) && /^\d+$/.test(contactDialCode);

/** All that a booking needs, at a price that was given for this route, cargo and day. */
export const wholeOrder = (c: Context<Env>, sent: SentOrder, companyId: number | null): Order => {
  // Everything a draft must satisfy is checked again here, so an order can be booked without
  // having been saved first.
  const order = draftOrder(c, sent);
  const { pickup, destination, pickupAt } = order;
  const route = routeOf(order);
  must(hasContact(destination), 422, 'Name a contact at the destination');
  if (order.serviceType === 'D2D') {
    must(hasContact(pickup), 422, 'Name a contact at the pickup');
    must(pickupAt, 422, 'Choose a pickup time');
  }
  // The depot must be the one that belongs to the port of departure, not just any known depot.
  must(sent.pickUpAddress?.depot?.cyId === depotAt(route.from).cyId, 422, 'The depot is missing');
  const freight = Number(sent.detail?.totalPrice);
  const { quotes } = c.env.world.sea;
  const loads = loadsOf(order.items);
  // Null for P2D, which leaves door and weekday out of the wish below. The weekday is taken on the
  // clock of the port of departure.
  const truck = pickupAt && {
    door: pickup.location,
    weekday: onClock(route.from, pickupAt).getUTCDay(),
  };
  // Must be made of the same parts as the wish in the pricing handler, because quoteKey has to
  // give the same key for both. A part added in one place alone would make every booking look
  // unquoted.
  const wish = { route, loads, destination: destination.location, ...(truck || {}) };
  const bankCode = bankCodeOf(sent.paymentMethod, companyId);
  // The freight must have been quoted for this very wish, and the two fees must equal what is
  // worked out here. The comparison is strict, so a payment fee of 0 has to be sent as 0; leaving
  // it out fails.
  const isQuoted =
    quotes.has(quoteKey(wish, freight)) &&
    (!order.hasLoading || sent.detail?.extraLoadingServicesFee === loadingFee(loads)) &&
    sent.detail?.onlinePaymentServiceFee === (bankOf(bankCode)?.fee ?? 0);
  must(isQuoted, 422, 'The price has changed. Please ask for it again');
  return { ...order, freight, bankCode };
};
