/*
 * Checks a booking that is to be made or changed against the price its customer was quoted, then
 * builds the fields of the booking's record. confirmedPrice has to come first: it throws a Refusal
 * or returns a freshly computed Price, which recordOf and spendCredit then work from. recordOf can
 * still refuse a driver, an attachment or a return address, so credit spent before it returns
 * could be lost to a booking that is never made. spendCredit is the one function here that writes
 * to the world, namely to the wallets in offers.
 */
import type { BookedExtra, Booking, Stop } from '../booking/types';
import { stopAt } from '../bookings';
import type { MarketCode } from '../markets';
import type { Customer } from '../people';
import { nearestPlace } from '../places';
import type { World } from '../world';
import { discountOf, whyNoDiscount } from './discounts';
import { busyTimesOf, shortcomingsOf } from './drivers';
import type { ForcedRefusal } from './offers';
import { type Occasion, type Price, priceBooking, type Quote } from './pricing';
import {
  type AskedExtra,
  type AskedStop,
  invalid,
  pickupTimeOf,
  Refusal,
  stopsOf,
  type Wishes,
} from './requests';

/** A booking as the app sends it, to be made or changed. */
export type Entry = Wishes & {
  quote_id?: string;
  display_time_type?: string;
  related_attachment_ids?: number[];
  assign_driver_booking_attributes?: { driver_id?: number; fleet_partner_id?: number };
  sub_account_tag_attributes?: { id?: number; sub_account_id: number; sub_account_name: string };
  [field: string]: unknown;
};

export const SUSPENDED = 4031;

/**
 * The constructor arguments of a Refusal, spread into it by confirmedPrice. Typed as a Record, the
 * table stops compiling when a ForcedRefusal is added without its row here.
 */
const FORCED: Record<ForcedRefusal, ConstructorParameters<typeof Refusal>> = {
  maintenance: [503, 'The service is being maintained'],
  suspended: [423, 'New bookings are paused until your open invoices are paid.', SUSPENDED],
  notSaved: [422, 'The booking could not be saved', 4100],
  driverGone: [405, 'This driver can no longer take the booking.'],
  forbidden: [403, 'This account may not book'],
};

const TIME_TYPES = ['now', 'schedule', 'full_day', 'long_haul'];
/**
 * A plus sign and 8 to 15 digits, nothing else: +12345678 passes, while +1234567 and a number
 * written with spaces are refused.
 */
const PHONE = /^\+\d{8,15}$/;
const RETURN_ADDRESS = ['recipient_name', 'recipient_phone', 'address_1', 'latitude', 'longitude'];

/**
 * Throws at the first gap it finds, so the order of the checks decides which message the customer
 * sees. The later steps lean on it: stopOf turns name and contact into strings without testing
 * them again.
 */
const checkComplete = (entry: Entry, now: number) => {
  const stops = stopsOf(entry);
  if (!entry.vehicle_type_id || !entry.service_type_id) throw invalid('Say which vehicle');
  if (!TIME_TYPES.includes(entry.time_type ?? '')) throw invalid('Say which kind of time');
  // A full day may have a single stop; recordOf then adds the end of the way itself.
  if (stops.length < 2 && entry.time_type !== 'full_day') throw invalid('Say where to');
  // An edit in place passes whatever its time, since it may leave the pickup out or concern one
  // already past. For the rest a missing time counts as 0 and so as past, and a pickup exactly at
  // `now` is refused too. The next line spares the type 'now' from this test.
  const isTimely = entry.is_ceb || (pickupTimeOf(entry) ?? 0) > now;
  if (entry.time_type !== 'now' && !isTimely) throw invalid('The pickup time must lie ahead');
  stops.forEach(({ name, recipient_name, recipient_phone }, index) => {
    if (!name) throw invalid(`Stop ${index + 1} has no address`);
    if (!recipient_name) throw invalid(`Stop ${index + 1} has no contact`);
    if (!PHONE.test(recipient_phone ?? '')) throw invalid(`Stop ${index + 1} has no valid phone`);
  });
};

/** An extra that is held is changed by its id. Without one it would be added a second time. */
const checkExtras = (asked: AskedExtra[] = [], held: BookedExtra[] = []) => {
  for (const { id, extra_requirement_id } of asked) {
    // Matched by the kind of extra, not by its id, so one comparison catches both mistakes. If the
    // booking holds kind 7 under id 50, asking for kind 7 needs id 50: id 51 is refused as
    // unknown, and no id at all is refused as a duplicate.
    const own = held.find((one) => one.extra_requirement_id === extra_requirement_id);
    if (id != null && id !== own?.id) throw invalid('The booking has no such extra service');
    if (id == null && own) throw invalid(`The booking has ${own.name} already`);
  }
};

/** Only an edit in place names stops and extras by id, and only those of its own booking. */
const checkIds = (entry: Entry, edited?: Booking) => {
  // For anything but an edit in place nothing counts as held, so any id that is sent for a stop or
  // an extra ends in a refusal.
  const own = entry.is_ceb ? edited : undefined;
  const booked = own?.locations ?? [];
  for (const asked of stopsOf(entry)) {
    const stop = booked.find(({ id }) => id === asked.id);
    if (asked.id != null && !stop) throw invalid('The booking has no such stop');
    checkExtras(asked.extra_requirement_locations_attributes, stop?.extra_requirement_locations);
  }
  // recordOf also lists the extras of the stops, summed up, among those of the booking. They are
  // filtered out here, or an entry asking for the same kind at booking level would be told that
  // the booking has it already.
  const isAtStop = ({ extra_requirement_id: extra }: BookedExtra) =>
    booked.some((stop) =>
      stop.extra_requirement_locations?.some((one) => one.extra_requirement_id === extra),
    );
  checkExtras(
    entry.booking_extra_requirements_attributes,
    own?.booking_extra_requirements?.filter((extra) => !isAtStop(extra)),
  );
};

/**
 * Finds the quote and checks whose it is before its age, so another customer's quote gets the same
 * 404 as an unknown one. A quote without a customerId fits any customer. One that expires at this
 * very second has already run out.
 */
const quoteFor = ({ quote_id }: Entry, { offers, clock }: World, customer: Customer) => {
  const quote = offers.quotes.get(quote_id ?? '');
  if (!quote || (quote.customerId ?? customer.id) !== customer.id) {
    throw new Refusal(404, 'Please look at the price again.', 4401);
  }
  if (quote.expiresAt <= clock.now()) throw new Refusal(422, 'This price has run out.', 4400);
  return quote;
};

/** A change to a booking doesn't repeat its day's extras and its way to pay: the quote knows them. */
const withQuoted = (entry: Entry, { wishes, price }: Quote, isChange: boolean): Wishes => {
  // Extras of the full-day card carry negative positions, which is how they are told from the
  // others. They are added for every change, while the way to pay is taken from the quote only
  // when is_ceb is set.
  const dayExtras = price.extras.filter(({ position }) => isChange && position < 0);
  return {
    ...entry,
    discount_code: entry.discount_code?.toLowerCase(),
    payment_attributes: entry.is_ceb ? wishes.payment_attributes : entry.payment_attributes,
    booking_extra_requirements_attributes: [
      ...(entry.booking_extra_requirements_attributes ?? []),
      ...dayExtras,
    ],
  };
};

/** The price at which the entry is booked: the quoted one, if it still holds. */
export const confirmedPrice = (
  entry: Entry,
  world: World,
  occasion: Occasion & { customer: Customer },
) => {
  // The order matters from here on: a forced refusal wins over any mistake in the entry, and the
  // entry's shape and ids are checked before the quote is looked up.
  const { refusal } = world.offers.switches;
  if (refusal) throw new Refusal(...FORCED[refusal]);
  checkComplete(entry, occasion.now);
  checkIds(entry, occasion.edited);
  const quote = quoteFor(entry, world, occasion.customer);
  const wishes = withQuoted(entry, quote, occasion.edited !== undefined);
  const code = wishes.discount_code;
  if (code && !discountOf(code)) throw new Refusal(422, whyNoDiscount(code), 4500);

  // Priced again from the present state instead of trusting the quote, because credit, fees and
  // switches may have moved since it was given.
  const price = priceBooking(wishes, occasion);
  // Credit and cashback are added up, so it makes no difference which of the two pays. Quoted with
  // 50 and now covered with 30, the entry is refused. This comes before the comparison of totals
  // so that the customer learns the actual reason.
  const creditOf = (one: Price) => one.credit_amount + one.cashback_credit_used;
  if (entry.use_credit && creditOf(price) < creditOf(quote.price)) {
    throw new Refusal(422, 'Your credit is not enough any more.', 4050);
  }
  // Both sums must match exactly; a lower price is refused just like a higher one.
  if (price.total_fees !== quote.price.total_fees || price.subtotal !== quote.price.subtotal) {
    throw new Refusal(422, 'The price has changed.', 4440);
  }
  return price;
};

/**
 * Gives null when no driver is asked for. A driver who is unknown and one who falls short get the
 * same refusal.
 */
const assignmentOf = (entry: Entry, { drivers, clock }: World, pickup: number) => {
  const asked = entry.assign_driver_booking_attributes;
  if (!asked) return null;
  const driver = drivers.find(({ id }) => id === asked.driver_id);
  if (!driver || shortcomingsOf(driver).length) {
    throw new Refusal(405, 'This driver does not meet the requirements of the booking.');
  }
  // The end of a busy time is free again: with one from 1000 to 2000, a pickup at 1000 or 1999 is
  // refused and one at 2000 is accepted. Only the moment of pickup is compared.
  if (busyTimesOf(driver, clock.now()).some(([start, end]) => start <= pickup && pickup < end)) {
    throw new Refusal(405, 'This driver has another booking at that time.');
  }
  const { fleet_partner_id = null } = asked;
  return { driver_id: driver.id, driver_name: driver.name, fleet_partner_id };
};

const attachmentsOf = (entry: Entry, { offers }: World, customer: Customer, edited?: Booking) =>
  (entry.related_attachment_ids ?? []).map((id) => {
    // Files the booking already has are returned as they are, without looking at the upload list
    // again. This way they survive an edit even if they have left that list.
    const held = (edited?.booking_attachments ?? []) as { id: number }[];
    const kept = held.find((one) => one.id === id);
    if (kept) return kept;
    const file = offers.attachments.find((one) => one.id === id);
    // A file with no customer_id belongs to a company and passes for everyone; otherwise it must
    // be the customer's own and fully uploaded.
    if (!file?.isUploaded || (file.customer_id ?? customer.id) !== customer.id) {
      throw invalid(`The attachment ${id} has not arrived`);
    }
    // Picks the fields by name so that the bytes, the owner and the upload state stay out of the
    // record.
    const { document_url, document_file_name, document_content_type, allow_to_delete } = file;
    return { id, document_url, document_file_name, document_content_type, allow_to_delete };
  });

const stopOf = (
  asked: AskedStop,
  market: MarketCode,
  extras: BookedExtra[],
  before?: Stop,
): Stop => {
  // The extras as asked are dropped here, since the stop stores the priced lines passed in as
  // `extras`.
  const { extra_requirement_locations_attributes: _, ...told } = asked;
  const { address_components } = nearestPlace(asked);
  const place = { address_components, ...asked, name: String(asked.name), country_code: market };
  const who = { name: String(asked.recipient_name), phone: String(asked.recipient_phone) };
  const stop = stopAt(place, 0, who);
  // Later spreads win: a fresh stop, then the one held before, then what the entry says. The three
  // nulls stand between the last two, so old notes and fees are cleared unless the entry sends
  // them. The fields after `told` are normalised and can't be overridden by it; a stop without a
  // predecessor gets id 0.
  return {
    ...stop,
    ...before,
    cod_note: null,
    pod_note: null,
    cod_invoice_fees: null,
    ...told,
    id: before?.id ?? 0,
    name: stop.name,
    recipient_name: who.name,
    recipient_phone: who.phone,
    description: String(asked.description ?? ''),
    is_payer: Boolean(asked.is_payer),
    need_cod: Boolean(asked.need_cod),
    need_pod: Boolean(asked.need_pod),
    extra_requirement_locations: extras,
  };
};

const returnAddressOf = (entry: Entry, price: Price, edited?: Booking) => {
  const address = entry.booking_tracking_attributes;
  // The full address is demanded only if the price says new_gen_pod and at least one stop needs
  // proof of delivery.
  const sendsPapers = price.new_gen_pod && stopsOf(entry).some(({ need_pod }) => need_pod);
  if (sendsPapers && !RETURN_ADDRESS.every((field) => address?.[field])) {
    throw invalid('Say where the documents go back to');
  }
  const held = entry.is_ceb ? (edited?.booking_tracking as object | null) : null;
  // What is sent wins over what was held, and the held id and status win over the defaults.
  // Without an address in the entry the result is null.
  return address ? { id: 1, status: 'pending', ...held, ...address } : null;
};

/**
 * Copied by name into the record, with null for what the entry lacks. They are spread after the
 * price, so they win over a price field of the same name.
 */
const KEPT_AS_SENT = [
  'job_order_number',
  'quick_choice_id',
  'require_signatures',
  'round_trip_discount',
  'send_first_to_favorite',
  'optimize_route',
  'allow_tolls_fees',
  'allow_parking_fees',
  'allow_waiting_time_fees',
  'replicated_booking_source_attributes',
];

/** What a booking's record says of the entry and of its price. */
export const recordOf = (
  entry: Entry,
  price: Price,
  world: World,
  customer: Customer,
  edited?: Booking,
) => {
  // Taken out by name because the remaining price fields are spread into the record; these would
  // otherwise land in it unconverted.
  const { extras, atStops, payment: _, special_settings, pickup_time, is_major, ...told } = price;
  // Date.parse counts milliseconds, the record and the drivers' busy times count seconds.
  const pickup = Date.parse(pickup_time) / 1000;
  // atStops is matched by index, so its order must be that of stopsOf(entry). The earlier stop is
  // matched by id, which lets stops be reordered in an edit.
  const stops = stopsOf(entry).map((asked, index) =>
    stopOf(
      asked,
      price.country_code,
      atStops[index] ?? [],
      edited?.locations.find(({ id }) => id === asked.id),
    ),
  );
  // A new line arrives with id 0 and needs one that a later edit can name: extra 12004 gets
  // 1000012004. A line that already has an id keeps it.
  const lines = extras.map((line) => ({ ...line, id: line.id || line.extra_requirement_id + 1e9 }));
  // The price card lists what was booked stop by stop as one line.
  const summed = [...Map.groupBy(atStops.flat(), (line) => line.extra_requirement_id).values()].map(
    (same) => ({
      ...(same[0] as (typeof same)[number]),
      id: 0,
      selected_amount: same.reduce((sum, line) => sum + line.selected_amount, 0),
    }),
  );
  const tag = entry.sub_account_tag_attributes;
  // An edit in place keeps its driver without checking again; the booking itself could otherwise
  // make that driver look busy.
  const keepsDriver = entry.is_ceb && edited;
  const assignment = keepsDriver
    ? edited.assign_driver_booking
    : assignmentOf(entry, world, pickup);

  // Lines are split by the sign of their position, day extras going to a list of their own. The
  // summed ones join the ordinary list: 2 of an extra at one stop and 1 at the next give a single
  // line with amount 3. An edit in place that names no pickup keeps the old one.
  return {
    ...told,
    ...Object.fromEntries(KEPT_AS_SENT.map((field) => [field, entry[field] ?? null])),
    company_id: entry.company_id ?? null,
    time_type: entry.time_type as Booking['time_type'],
    display_time_type: entry.display_time_type ?? String(entry.time_type),
    pickup_time: entry.is_ceb && !entry.pickup_time ? (edited?.pickup_time ?? pickup) : pickup,
    // A full day without a destination ends where it began.
    locations: stops.length > 1 ? stops : [...stops, { ...(stops[0] as Stop), id: 0 }],
    booking_extra_requirements: [...lines.filter(({ position }) => position >= 0), ...summed],
    booking_extra_requirements_negative_position: lines.filter(({ position }) => position < 0),
    booking_attachments: attachmentsOf(entry, world, customer, edited),
    booking_tracking: returnAddressOf(entry, price, edited),
    discount_code_info: price.discount_id ? entry.discount_code : null,
    note: String(entry.note ?? '') || null,
    marked_as_favorite: Boolean(entry.marked_as_favorite),
    show_tbd: Boolean(entry.company_id),
    sub_account_tag: tag ? { ...tag, id: tag.id ?? tag.sub_account_id } : null,
    is_assign_driver_booking: assignment !== null,
    assign_driver_booking: assignment,
  };
};

/** Takes the credit of a booking from its wallet; what the booking had taken before goes back. */
export const spendCredit = ({ offers }: World, price: Price, owner: number, before?: Booking) => {
  const isCompany = price.payment_method_for_non_bp === 'invoice';
  // The wallet and the price field must be chosen together. `owner` has to fit the choice: a
  // company's id for cashback, a customer's id for credit.
  const [wallets, field] = isCompany
    ? ([offers.cashback, 'cashback_credit_used'] as const)
    : ([offers.credit, 'credit_amount'] as const);
  // A wallet of 100 from which the booking had taken 30 and now takes 50 ends at 80; a refund of
  // 10 then makes it 90. A wallet that doesn't exist yet starts from 0.
  wallets[owner] = (wallets[owner] ?? 0) + Number(before?.[field] ?? 0) - price[field];
  wallets[owner] += price.refund_to_wallet;
};
