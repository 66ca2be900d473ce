// What the form asks before it is saved. Guests may ask.
import { HOUR } from '@sandbox/world/booking/facts';
import type { Point } from '@sandbox/world/markets';
import { travelSeconds } from '@sandbox/world/roads';
import { contractBetween, isReached, nearestPort, PORTS } from '@sandbox/world/seaFreight';
import { depotAt } from '@sandbox/world/shipments/catalogue';
import { shipmentId } from '@sandbox/world/shipments/facts';
import {
  type Load,
  loadingFee,
  quoteFor,
  quoteKey,
  roadKm,
  truckFor,
} from '@sandbox/world/shipments/pricing';
import { dayOfSailings, pickupWindows, timetable } from '@sandbox/world/shipments/sailings';
import { bodyOf, must, service } from '../common';
import { forSeaFreight } from '../seaFreight';
import { inIndonesia } from './access';
import { checkLoads, pointOf, portOf, type SentOrder, serviceOf } from './orders';

/** By whole paths. */
export const quotes = service();

// Answers with the sailings between two places, together with the ports, depot and contract that
// draftOrder and wholeOrder later expect back.
quotes.post('/gateway/v1/lcl/schedule/vessel', forSeaFreight, async (c) => {
  const { countryCode, serviceType, pickUpAddress, destinationAddresses } =
    await bodyOf<SentOrder>(c);
  inIndonesia(countryCode);
  // From a port, the start is the port's own location; from a door, it is the address. Everything
  // after this works on coordinates in either case.
  const start =
    serviceOf(serviceType) === 'P2D'
      ? portOf(pickUpAddress?.portId).location
      : pointOf(pickUpAddress?.location);
  const end = pointOf(destinationAddresses?.[0]?.location);
  const route = { from: nearestPort(start), to: nearestPort(end) };
  const { sea, clock } = c.env.world;
  // Two places served by the same port have no sea between them. That, like a place out of reach,
  // is answered with null data and not with an error.
  const isSailed = isReached(start) && isReached(end) && route.from !== route.to;
  if (!isSailed || sea.switches.sailings === 'none') return c.json({ data: null });
  return c.json({
    data: {
      ...timetable(route, clock.now(), sea.switches.sailings === 'late' ? HOUR : 0),
      departPort: route.from,
      berthingPort: route.to,
      departDepot: depotAt(route.from),
      contractDetailId: contractBetween(start, end),
      isOuterCity: false,
      outerCityPortAreaId: null,
    },
  });
});

quotes.post('/gateway/v1/lcl/schedule/pickup-time', forSeaFreight, async (c) => {
  const sent = await bodyOf<{
    countryCode: string;
    departDepot: { cyId?: number } | null;
    vessels: unknown;
    locationsAttributes: Point[];
    vehicleTypeId: number;
  }>(c);
  inIndonesia(sent.countryCode);
  // Any port's depot will do here, since this request names no port to hold it against.
  const isDepot = PORTS.some((port) => depotAt(port).cyId === sent.departDepot?.cyId);
  must(isDepot, 422, 'The depot is missing');
  // Runs pointOf on each place, so a bad coordinate is refused there, and then asks for exactly
  // two. A missing list gives undefined, which is not 2.
  must(sent.locationsAttributes?.map(pointOf).length === 2, 422, 'Say from where to where');
  must(sent.vehicleTypeId, 422, 'Say with which truck');
  const day = dayOfSailings(sent.vessels);
  must(day, 422, 'Choose a sailing');
  const { sea, clock } = c.env.world;
  const windows = pickupWindows(day, clock.now(), sea.switches.windows);
  // The cast leans on the check above: a day was found among these sailings. The first of them is
  // sent back as it came.
  const scheduleInfoValid = (sent.vessels as object[])[0];
  return c.json({ data: { pickupWindows: windows, scheduleInfoValid } });
});

quotes.get('/core/lcl_api/v1/extra_infos', forSeaFreight, (c) => {
  inIndonesia(c.req.query('country_code'));
  // Reads every value of a repeated query key, in order. An absent key gives an empty list and an
  // unreadable value gives NaN.
  const numbers = (key: string) => (c.req.queries(key) ?? []).map(Number);
  const axes = ['latitude', 'longitude'].map((axis) => numbers(`locations_attributes[][${axis}]`));
  // Two places make two latitudes and two longitudes, so four usable numbers. NaN and 0 are
  // filtered out, as pointOf would refuse them.
  must(axes.flat().filter(Boolean).length === 4, 422, 'Say from where to where');
  const [quantities, sides] = [numbers('items[][quantity]'), numbers('items[][dimensions][]')];
  // The sides of all packages arrive in one flat list, three to a package: package 0 takes places
  // 0 to 2, package 1 takes 3 to 5. The weights set how many packages there are. A missing
  // quantity or side leaves a gap that checkLoads refuses.
  const loads = checkLoads(
    numbers('items[][weight]').map((weight, index) => ({
      weight,
      quantity: quantities[index],
      dimensions: sides.slice(index * 3, index * 3 + 3),
    })),
  );
  return c.json({
    vehicle_type_id: truckFor(loads)?.id,
    time_type: 'schedule',
    extra_services: [{ id: 1, name: 'Loading service', unit_price: loadingFee(loads) }],
    custom_reimbursements: [
      { reimbursement_name: 'Tolls', sub_text: 'At cost' },
      { reimbursement_name: 'Parking', sub_text: 'At cost' },
      { reimbursement_name: 'Port entry', sub_text: 'At cost' },
    ],
  });
});

// Prices a shipment and remembers the price, so that wholeOrder can tell later whether the figure
// in a booking was really given.
quotes.post('/pricing/api/v1/pricing', forSeaFreight, async (c) => {
  const sent = await bodyOf<{
    request_id: number;
    country_code: string;
    pickup_time: string;
    items: Load[];
    port_id: string | null;
    locations_attributes: Point[];
    service_type: string;
    contract_detail_id: number;
    additional_fee: number;
  }>(c);
  const { shipments, sea } = c.env.world;
  inIndonesia(sent.country_code);
  // An edit is priced without a draft.
  must(!sent.request_id || shipments.has(shipmentId(sent.request_id)), 404, 'Draft not found');
  const isFromDoor = serviceOf(sent.service_type) === 'D2D';
  const points = sent.locations_attributes ?? [];
  // From a door both ends are sent; from a port just the destination, with the port named by its
  // id. The last point is therefore the destination in both cases.
  must(points.length === (isFromDoor ? 2 : 1), 422, 'Say from where to where');
  const start = isFromDoor ? pointOf(points[0]) : portOf(sent.port_id).location;
  const destination = pointOf(points.at(-1));
  const isOfRoute = Number(sent.contract_detail_id) === contractBetween(start, destination);
  must(isOfRoute, 422, 'The contract is of another route');
  const weekday = new Date(sent.pickup_time ?? '').getUTCDay();
  // An unreadable time gives NaN, and NaN >= 0 is false, so it is refused. Sunday is 0, which is
  // why the test is not simply for a truthy weekday.
  must(!isFromDoor || weekday >= 0, 422, 'Choose a pickup time');

  const route = { from: nearestPort(start), to: nearestPort(destination) };
  const loads = checkLoads(sent.items);
  // Door and weekday are present for D2D alone, just as in wholeOrder. The two must stay alike or
  // the keys will not match.
  const wish = { route, loads, destination, ...(isFromDoor && { door: start, weekday }) };
  const quote = quoteFor(wish);
  const totalPrice = quote.totalPrice + (Number(sent.additional_fee) || 0);
  // The key holds the total with the additional fee in it. For a quote of 500 and a fee of 50 it
  // is made with 550, and a booking must send 550 as its total price to be accepted.
  sea.quotes.add(quoteKey(wish, totalPrice));
  return c.json({ ...quote, totalPrice });
});

quotes.get('/gateway/api/v1/routes', forSeaFreight, (c) => {
  must(c.req.query('travel_mode') === 'driving', 422, 'Say how the way is travelled');
  // A missing parameter becomes NaN and an empty one 0, and pointOf refuses both.
  const ends = ['origin', 'destination'].map((end) =>
    pointOf({
      latitude: Number(c.req.query(`${end}_lat`)),
      longitude: Number(c.req.query(`${end}_lng`)),
    }),
  );
  return c.json({ route: { distance: roadKm(ends), travel_time: travelSeconds(ends) } });
});
