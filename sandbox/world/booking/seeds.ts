/*
 * Builds the sandbox's seeded bookings by playing the stories of STORIES through openBooking and
 * step, with a clock set back into the past. seedBookings does this for every story and customer,
 * gathers the events in one tree and writes them root by root; seedBooking does a single pair and
 * can be called again to restore it. In between, open turns a story's traits into stops, fees and
 * payment terms, and passes them on as wishes. Places, services and the market's drivers are
 * picked by the story's number in STORY_NAMES, not by chance. SETTINGS keeps what was looked up
 * for each market.
 */
import merge from 'lodash/merge.js';
import type { Database } from '../../realtime/database';
import { stopAt } from '../bookings';
import { moment } from '../clock';
import { openBooking, step } from '../lifecycle';
import { MARKETS, type MarketCode, shareOf } from '../markets';
import { isWaiting } from '../offers/drivers';
import { type Catalogue, extrasOf } from '../offers/extras';
import { codPodFeeOf, fareOf } from '../offers/fare';
import { badgeLines, extraLines } from '../offers/lines';
import { type PaymentMethod, seedPaymentMethods, serviceFeeOf } from '../offers/paymentMethods';
import { CUSTOMERS, type Customer, type Driver, driversIn, employeeOf, personOf } from '../people';
import { nearestPlace, PLACES, type Place, placesIn } from '../places';
import { SERVICES, type ServiceType, type VehicleType } from '../vehicles';
import { reliefDriver } from './crew';
import { announce, announcePayment, announcePresence } from './events';
import { fileOf, HOUR, isOver, MINUTE, proofUrl } from './facts';
import {
  STORIES,
  STORY_NAMES,
  type Story,
  type StoryName,
  seededBatchId,
  seededId,
  type Trait,
} from './stories';
import { tagOf } from './tags';
import type { Booking, Scene, Stop } from './types';

const HALF_HOUR = 1800;
const RECIPIENTS = ['Rina', 'Hasan Basri', 'Dewi Ayu Lestari', 'Tomas Lim'];

/**
 * Gathers what a market's stories draw on. Services and city come from the market's first area:
 * the city is the locality of the place nearest to it.
 */
const settingOf = (market: MarketCode) => {
  const [area] = MARKETS[market].areas;
  const city = nearestPlace(area).address_components.find(({ types }) =>
    types.includes('locality'),
  )?.long_name;
  // The city is recognised by the end of a place's name, so a place whose name lacks the ", city"
  // ending counts as far away.
  const isInCity = ({ name }: Place) => name.endsWith(`, ${city}`);
  return {
    area,
    services: SERVICES.filter(({ area_id, is_coming }) => area_id === area.id && !is_coming),
    drivers: driversIn(market),
    places: PLACES.filter(isInCity),
    farPlaces: placesIn(market).filter((place) => !isInCity(place)),
    methods: seedPaymentMethods().filter((one) => one.country === market && one.providerName),
  };
};
type Setting = ReturnType<typeof settingOf>;
type Has = (trait: Trait) => boolean;

/**
 * Stop 0 belongs to the sender, who is marked as the payer; later stops get a recipient. A story
 * that gives no number of stops has two.
 */
const stopsOf = (story: Story, number: number, setting: Setting, sender: Customer): Stop[] =>
  Array.from({ length: story.stops ?? 2 }, (_, index) => {
    const { places, farPlaces } = setting;
    // The first two stops of a long haul stay in the city. From the third on, the far place at the
    // same index is used, or a city place if the list is too short.
    const isFar = story.time_type === 'long_haul' && index > 1;
    // Spreads stories over the city without chance. Story 2 gives 2 * 13 + 5 = 31 for stop 0 and
    // 48 for stop 1; with 20 places these become indexes 11 and 8.
    const place =
      (isFar && farPlaces[index]) ||
      (places[(number * 13 + index * 17 + 5) % places.length] as Place);
    // Built for stop 0 as well, where the index is -1 and the name undefined, but there the sender
    // is used instead. Stop 2 gets the second name, and the sender's phone with its last four
    // digits replaced by 0042.
    const recipient = {
      name: RECIPIENTS[(index - 1) % RECIPIENTS.length] as string,
      phone: `${sender.phone.slice(0, -4)}004${index}`,
    };
    return {
      ...stopAt(place, 0, index ? recipient : sender),
      is_payer: index === 0,
      description: index === 1 ? 'Green gate, next to the pharmacy.' : '',
    };
  });

/**
 * Asks for extras as a customer would and has extraLines and badgeLines price them, so the amounts
 * follow the catalogue of this vehicle, time type and company.
 */
const extrasFor = (
  story: Story,
  vehicle: VehicleType,
  company: Customer['companies'][number] | undefined,
) => {
  const catalogue = extrasOf(vehicle.id, story.time_type, company) as Catalogue;
  // Takes two of an extra, or fewer where the catalogue allows less: an amount of 5 gives 2, an
  // amount of 1 gives 1. The first pricing is chosen, and an extra without pricings leaves that id
  // undefined.
  const ask = ({ id, amount, pricings }: Catalogue['extra_requirements']['data'][number]) => ({
    id,
    extra_requirement_id: id,
    selected_amount: Math.min(amount, 2),
    extra_requirement_pricing_id: pricings[0]?.id,
  });
  const linesOf = (list: Catalogue['extra_requirements']['data']) =>
    extraLines(
      catalogue,
      { booking_extra_requirements_attributes: list.map(ask) },
      { timeType: story.time_type, days: 1, workingDays: 2 },
    );
  const booking_badges_attributes = catalogue.vehicle_type_badges.data.map(({ id }) => ({
    badgeable_relation_id: id,
    badgeable_relation_type: 'VehicleTypeBadge',
    selected_amount: 1,
  }));
  // Picks the extras at positions 0, 1 and 3, and the first of the negative ones. Shorter lists
  // give fewer lines and no error.
  return {
    booking_extra_requirements: linesOf(
      catalogue.extra_requirements.data.filter((_, index) => [0, 1, 3].includes(index)),
    ),
    booking_extra_requirements_negative_position: linesOf(
      catalogue.extra_requirements_negative_position.data.slice(0, 1),
    ),
    booking_badges: badgeLines(catalogue, { booking_badges_attributes }),
  };
};

/** What is added to the subtotal or taken off it, and what that comes to. */
const deductionsIn = (market: MarketCode, isCompanys: boolean) => {
  const share = (part: number) => shareOf(market, part);
  // These amounts are positive here and are subtracted in the sum below. An employee's booking
  // gets two reductions more, and its wallet credit goes under another field name.
  const off = {
    discount_amount: share(0.2),
    round_trip_discount_amount: share(0.1),
    surcharges_adjustments: share(0.05),
    company_type_discount: isCompanys ? share(0.08) : 0,
    business_credit_amount: isCompanys ? share(0.05) : 0,
    [isCompanys ? 'cashback_credit_used' : 'credit_amount']: share(0.3),
  };
  const [tip, settlement] = [share(0.15), share(0.2)];
  // In shares, before any rounding: a private booking comes to 0.15 + 0.2 - 0.65 = -0.3, a
  // company's to 0.35 - 0.78 = -0.43. The cash back is shown as a field but isn't part of the sum.
  return {
    sum: tip + settlement - Object.values(off).reduce((sum, amount) => sum + amount),
    fields: {
      ...off,
      discount_id: 1,
      round_trip_discount: true,
      use_credit: true,
      vendor_tipping_amount: tip,
      cash_back_amount: share(0.04),
      special_adjustment_dynamic_text: {
        text: 'This route has a price of its own today.',
        hyperlink_url: null,
      },
      demand_adjustment_dynamic_text: {
        text: 'Many people book at this time.',
        hyperlink_url: '/pictures/pages/notes/demand',
      },
      settlement_details: {
        status: 'pending',
        amount: settlement,
        transactions: [{ reason: 'Waiting time of an earlier booking' }],
      },
    },
  };
};

/**
 * Attachment ids are the booking's id with one digit added, so they don't clash between bookings:
 * 800014 has 8000140 and 8000141. An eleventh attachment would break that.
 */
const attachmentsOf = (id: number) => ({
  note: 'Twelve crates of glassware. Please keep them upright.',
  job_order_number: `PO-${id}`,
  booking_attachments: [
    ['load.svg', 'image/svg+xml', proofUrl('goods', id)],
    ['delivery-order.pdf', 'application/pdf', '/pictures/proofs/delivery-order.pdf'],
  ].map(([document_file_name, document_content_type, document_url], index) => ({
    id: id * 10 + index,
    document_file_name,
    document_content_type,
    document_url,
  })),
});

/**
 * The last part of the place's name serves as both city and state. A name without a comma is used
 * whole.
 */
const returnAddressOf = ({ name, recipient_name, recipient_phone, latitude, longitude }: Stop) => ({
  new_gen_pod: true,
  booking_tracking: {
    recipient_name,
    recipient_phone,
    latitude,
    longitude,
    address_1: name,
    city: name.split(', ').at(-1),
    state: name.split(', ').at(-1),
    postal_code: '10310',
    notes: null,
    status: 'pending',
  },
});

/**
 * The attributes are filled for a card too, because the chosen method's id travels in them.
 */
const termsOf = ({ id, method, bankName, bankCode, settings }: PaymentMethod) => ({
  payment_type: method === 'card' ? 'online_payment_2c2p' : 'virtual_account',
  virtual_account_attributes: {
    bank_name: bankName,
    bank_code: bankCode,
    expiry_time: settings.expireTime,
    minimum_amount: settings.minimumAmountValue,
    payment_method_setting_uuid: id,
  },
});

/** Where there are no virtual accounts, their stories are paid by card. */
const methodFor = (has: Has, { methods }: Setting) => {
  // Relies on the order of the methods: the first one is for virtual accounts, the last for cards.
  // Undefined means that the booking is paid offline.
  if (has('virtualAccount')) return methods[0];
  return has('card') ? methods.at(-1) : undefined;
};

/**
 * One list serves the booking, its driver and its stops. Since `locations` and `driver` are in it,
 * blank can still reach the nested records after it has emptied the booking.
 */
const KEPT = new Set(
  'id status customer_id country_code time_type locations service_type vehicle_type driver name latitude longitude signature_updated_at pickup_time'.split(
    ' ',
  ),
);
/**
 * Fields that a record may not have at all. Naming them here makes them present as null instead of
 * missing.
 */
const BLANK = {
  booking:
    'batch_id booking_type booking_attachments booking_badges booking_extra_requirements_negative_position custom_reimbursements custom_reimbursements_info settlement_details discount_amount credit_amount job_order_number',
  stop: 'shorten_address contact proof_of_delivery_photos failed_delivery_photos pod_photos cod_photos',
};

const blankOut = (record: Record<string, unknown>, absent = '') => {
  for (const field of [...Object.keys(record), ...absent.split(' ')]) {
    if (field && !KEPT.has(field)) record[field] = null;
  }
};

/** Null in every field without which the booking still is one. */
const blank = (booking: Booking) => {
  blankOut(booking, BLANK.booking);
  blankOut(booking.driver ?? {});
  for (const stop of booking.locations) blankOut(stop, BLANK.stop);
};

/**
 * Works out a booking's parts in the order in which they depend on each other: customer, payment
 * method, company, service, stops, fees, total. The id is the reader's, even where someone else is
 * the customer.
 */
const open = (
  scene: Scene,
  name: StoryName,
  reader: Customer,
  setting: Setting,
  pickup: number,
) => {
  const story: Story = STORIES[name];
  const has: Has = (trait) => Boolean(story.traits?.includes(trait));
  const market = reader.country_code;
  const id = seededId(name, reader);
  const number = STORY_NAMES.indexOf(name);
  // In an inbound story someone else books and the reader receives. A company's reader gets a
  // private sender and a private reader gets an employee.
  const neighbour = reader.companies.length ? personOf(market) : employeeOf(market);
  const customer = has('inbound') ? neighbour : reader;
  const method = methodFor(has, setting);
  // Companies pay by invoice: an employee has paid online for herself.
  const company = method || has('private') ? undefined : customer.companies[0];
  const time_type = story.time_type ?? 'schedule';
  const offered = setting.services.filter(
    ({ booking_button_list }) =>
      time_type !== 'long_haul' || booking_button_list.includes(time_type),
  );
  // Moves on by one service with each story. If no service offers long haul, the index is NaN and
  // the area's first service is taken.
  const service = (offered[(number + 1) % offered.length] ?? setting.services[0]) as ServiceType;
  const vehicleType = service.vehicle_types[0] as VehicleType;

  const locations = stopsOf(story, number, setting, customer);
  const [first, second] = locations as [Stop, Stop];
  const last = locations.at(-1) as Stop;
  // Must come before the fees, because codPodFeeOf is given these stops.
  if (has('papers')) {
    Object.assign(second, { need_pod: true, pod_note: 'Bring back the stamped delivery order.' });
    const cod_invoice_fees = shareOf(market, 12);
    Object.assign(last, { need_cod: true, cod_invoice_fees, cod_note: 'Invoice 1182' });
  }
  // Makes the reader a contact and the payer in place of the sender. Without `pickupContact` this
  // is the third stop, so such a story needs at least three; with two, Object.assign would throw.
  // The first stop's flag is cleared beforehand, as the reader may be put on that very stop.
  if (has('inbound')) {
    const own = {
      recipient_name: reader.name,
      recipient_phone: reader.phone,
      recipient_id: reader.id,
    };
    first.is_payer = false;
    Object.assign(has('pickupContact') ? first : (locations[2] as Stop), own, { is_payer: true });
  }

  const fare = fareOf(setting.area, vehicleType, locations, time_type, 1);
  const extras = has('extras') ? extrasFor(story, vehicleType, company) : undefined;
  const lines = [
    ...(extras?.booking_extra_requirements ?? []),
    ...(extras?.booking_extra_requirements_negative_position ?? []),
  ];
  const deductions = has('deductions') ? deductionsIn(market, Boolean(company)) : undefined;
  // Whatever is added here is both a field of the booking and a part of the subtotal.
  const fees = {
    cod_pod_fees: has('papers') ? codPodFeeOf(setting.area, locations, has('courier')) : 0,
    surcharges_fees: deductions ? shareOf(market, 0.12) : 0,
  };
  const subtotal = [
    fare.distance_fees,
    fare.way_point_fees,
    fare.out_of_service_area_fee,
    ...Object.values(fees),
    ...lines.map((line) => line.fees),
  ].reduce((sum, amount) => sum + amount);
  // The gateway's fee is reckoned on the subtotal, before deductions and tip are applied.
  const payment_service_fee = method ? serviceFeeOf(method, subtotal) : 0;
  const total_fees = subtotal + payment_service_fee + (deductions?.sum ?? 0);
  const chosen = setting.drivers[number % setting.drivers.length] as Driver;
  const online = `pay_by_online_payment${method?.method === 'card' ? '_2c2p' : ''}`;
  const offline = company ? 'invoice' : deductions ? 'pay_by_credit_and_cash' : 'cash';

  // Later entries win over earlier ones, so a story's own `fields` come last and can override
  // anything. A replaced booking points to id + 1, the next story: 800046 points to 800047.
  const wishes = {
    id,
    market,
    customer,
    service,
    vehicleType,
    locations,
    time_type,
    display_time_type: time_type === 'long_haul' ? 'schedule' : time_type,
    pickup_time: pickup,
    company_id: company?.id ?? null,
    full_day_selected_amount: time_type === 'full_day' ? 1 : null,
    require_signatures: true,
    ...fare,
    ...fees,
    ...extras,
    ...deductions?.fields,
    subtotal,
    total_fees,
    payment_service_fee,
    payment_service_count: method ? 1 : 0,
    payment_method_for_non_bp: method ? online : offline,
    payment_type: company ? 'Credit' : method ? 'Online Payment' : 'Cash',
    ...(company && { allow_tolls_fees: true, allow_parking_fees: true, show_tbd: true }),
    ...(has('assigned') && {
      assign_driver_booking: { driver_id: chosen.id, driver_name: chosen.name },
    }),
    ...(has('courier') && returnAddressOf(first)),
    ...(has('attachments') && attachmentsOf(id)),
    ...(has('customPrice') && { booking_type: 'customized_total_price' }),
    ...(has('tagged') && {
      sub_account_tag: tagOf({ id, customer_id: customer.id, company_id: company?.id ?? null }),
    }),
    ...(has('batch') && { batch_id: seededBatchId(customer), batch_name: 'Weekly restock' }),
    ...(story.isReplaced && { related_booking_id: id + 1 }),
    marked_as_favorite: has('saved'),
    ...story.fields,
  };
  return openBooking(scene, wishes, method && { amount: total_fees, terms: termsOf(method) })
    .booking;
};

const SETTINGS = new Map<MarketCode, Setting>();

/** Puts a seeded booking into the world, or back as it was, by living its story until now. */
export const seedBooking = (scene: Scene, name: StoryName, reader: Customer) => {
  const { world } = scene;
  const { steps = [], pickup: hours, traits }: Story = STORIES[name];
  const setting = SETTINGS.get(reader.country_code) ?? settingOf(reader.country_code);
  SETTINGS.set(reader.country_code, setting);
  const now = world.clock.now();
  // From the last half hour, so that pickup times look as people choose them.
  const times = { now, pickup: Math.floor(now / HALF_HOUR) * HALF_HOUR + hours * HOUR };

  // The booking is made two minutes before its first step, or two minutes ago if it has none.
  let time = (steps[0]?.[0](times) ?? now) - 2 * MINUTE;
  // The clock reads `time` on each call, so assigning `time` moves this scene along. The copy is
  // shallow: the maps of bookings and files are the world's own. Events on the way are dropped,
  // and the booking isn't set to live by itself.
  const past: Scene = {
    world: { ...world, isAlive: false, clock: { ...world.clock, now: () => moment(time) } },
    database: { set: () => undefined },
  };
  // Clears what an earlier seeding left under this id, such as payments, tips and the version,
  // before the story is lived again.
  world.files.delete(seededId(name, reader));
  const booking = open(past, name, reader, setting, times.pickup);
  const number = STORY_NAMES.indexOf(name);
  const isBehind = steps.some(([, taken]) => taken === 'complete' || taken === 'cancel');
  // The same pick as `chosen` in open, so the driver who cancels in `canceledByAssigned` is the
  // one who was asked. Keep the two in step.
  const driver = isBehind
    ? setting.drivers[number % setting.drivers.length]
    : reliefDriver(booking, number);
  // The clock has to be moved before the step is taken. A step's own options can replace the
  // driver.
  for (const [when, taken, options] of steps) {
    time = when(times);
    step(past, booking.id, taken, { driver, ...options });
  }

  // The steps are over, so only the outcome is announced. A finished booking keeps the clock of
  // its last step but goes to the real database; others are announced in the present.
  const file = fileOf(scene, booking);
  file.story = name;
  announce(isOver(booking) ? { ...past, database: scene.database } : scene, booking);
  for (const payment of Object.values(file.payments)) announcePayment(scene, payment);
  // Comes last, because the steps and the announcements work on the full booking.
  if (traits?.includes('nulls')) blank(booking);
  return booking;
};

type Tree = Record<string, unknown>;

/** Into a world without bookings. The events are written at once: one by one they would slow every test. */
export const seedBookings = ({ world, database }: Scene & { database: Database }) => {
  const roots: Tree = {};
  // Stands in for the database: 'a/b/c' is kept as roots.a.b.c, with missing levels created. A
  // later write to the same path replaces the earlier one, and a write to a parent replaces all
  // below it.
  const set = (path: string, value: unknown) => {
    const keys = path.split('/');
    let held = roots;
    for (const key of keys.slice(0, -1)) {
      held[key] ??= {};
      held = held[key] as Tree;
    }
    held[keys.at(-1) as string] = value;
  };
  for (const driver of world.drivers) {
    announcePresence({ world, database: { set } }, driver.id, isWaiting(driver));
  }
  for (const name of STORY_NAMES) {
    for (const customer of CUSTOMERS) seedBooking({ world, database: { set } }, name, customer);
  }
  // The shipments may have been seeded first.
  for (const [root, tree] of Object.entries(roots)) {
    // What the database already holds wins where both have a value, and the rest of the tree is
    // kept. Setting the root without the merge would drop the earlier data.
    database.set(root, merge(tree, database.get(root)));
  }
};
