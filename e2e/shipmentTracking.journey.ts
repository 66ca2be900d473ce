// A shipment on its way: the live map, and what every screen says of each stage.
import assert from 'node:assert/strict';
import type { ShipmentStep } from '@sandbox/world/shipments/lifecycle';
import type { ShipmentName } from '@sandbox/world/shipments/stories';
import type { Locator, Page } from 'playwright-core';
import { journey } from './journey';
import { card, openMyBookings, search } from './myBookings';
import { control, goBack, onScreen, tap } from './steps';
import { eventually, restingPlace } from './waiting';
import { listened, seededShipment, shipmentOf, stepShipment, wait } from './world';

/**
 * Opens the map directly by its route instead of through the screens. The function runs in the
 * browser and cannot see this scope, so the ID is handed over as an argument. The pin marks the
 * map as ready.
 */
const openMap = async (page: Page, id: string) => {
  await page.evaluate(
    (booking_id) =>
      sandbox.openRoute('maritime_module', {
        navigationConfig: { stack: 'LiveTracking', navigationFromModule: 'portal_module' },
        booking: { booking_id },
      }),
    id,
  );
  await control(page, 'pin_from').waitFor();
};

/**
 * Reduces each path the app listens to to the word that matters and drops the paths that have
 * neither. Sorting makes the order of subscribing irrelevant, while duplicates stay, so a listener
 * that was added twice would show.
 */
const followed = async (page: Page) =>
  (await listened(page)).flatMap((path) => /drivers|lcl_bookings/.exec(path) ?? []).sort();

/** Where the truck lies as seen from the pin, in degrees. The camera keeps both in sight. */
const bearingOfTruck = async (page: Page) => {
  const truck = await restingPlace(control(page, 'truck_marker'));
  const pin = await restingPlace(control(page, 'pin_from'));
  // Measured from the middle of the pin's lower edge to the centre of the truck. The screen's y
  // grows downwards, so a truck 100 pixels to the right and 100 below lies at 45 degrees, and one
  // straight above at -90.
  const east = truck.x + truck.width / 2 - (pin.x + pin.width / 2);
  return (Math.atan2(truck.y + truck.height / 2 - (pin.y + pin.height), east) * 180) / Math.PI;
};

journey(
  'The truck is followed to the port, and then the vessel',
  { os: 'ios' },
  async ({ page }) => {
    const id = seededShipment('goingToPickup');
    // Steps are awaited one by one, because each builds on the state that the one before it left.
    const take = async (...steps: ShipmentStep[]) => {
      for (const name of steps) await stepShipment(page, id, name);
    };
    // A locator is looked up again at each use, so this one serves for the way to the pickup and
    // later for the way to the port.
    const bubble = control(page, 'truck_time').filter({ hasText: /\d+mins/ });
    await onScreen(page, 'portal_module.PortalScreen');
    await openMap(page, id);
    await bubble.waitFor();
    assert.deepEqual(await followed(page), ['drivers', 'lcl_bookings']);

    const before = await bearingOfTruck(page);
    await take('drive');
    // The bearing is measured anew on each try, and a change of more than 3 degrees either way
    // counts as movement.
    const hasMoved = async () => Math.abs((await bearingOfTruck(page)) - before) > 3;
    await eventually(hasMoved, true, 'The truck stands still');
    await take('goOffline');
    await control(page, 'truck_no_signal').waitFor();

    await take('goOnline', 'arriveAtPickup', 'pickUp');
    await control(page, 'port_marker_from').filter({ hasText: 'Tanjung Priok' }).waitFor();
    await bubble.waitFor();

    await take('arriveAtDepot', 'unload', 'acceptGoods', 'depart');
    await control(page, 'goods_on_vessel').waitFor();
    // Once the vessel has left, the driver's position is no longer listened to; only the booking
    // is.
    assert.deepEqual(await followed(page), ['lcl_bookings']);
    await goBack(page);
    // Leaving the map must end its subscriptions, or they would pile up with each visit.
    await eventually(() => followed(page), []);

    // This one left two days ago.
    await openMap(page, seededShipment('atSea'));
    const place = (name: string) => restingPlace(control(page, name));
    const vessel = await place('vessel_marker');
    const middle = vessel.x + vessel.width / 2;
    // The middle of the vessel has to lie to the right of the port it left and to the left of the
    // one it is heading for.
    assert.ok((await place('port_from')).x + 25 < middle && middle < (await place('port_to')).x);
  },
);

/**
 * Also the ending of test IDs such as block_driver and footer_driver, so renaming a value here
 * means renaming it in the app.
 */
type Block = 'driver' | 'depot' | 'vessel' | 'ground';
/**
 * What the screens must show once the steps have been played on top of all earlier stages.
 */
type Stage = {
  steps: ShipmentStep[];
  status: string;
  /** The timeline's row. */
  row: string;
  /** Who holds the goods, says the detail. The others agree unless they are named. */
  block: Block;
  /**
   * Replaces the block on the tracking screen only. The card on the front page is held to block,
   * although its test ID begins with footer_.
   */
  footer?: Block;
  /**
   * Replaces the block in My bookings, where 'none' means that the card carries no sign of a
   * holder.
   */
  list?: Block | 'none';
  /**
   * Test IDs joined by spaces in alphabetical order, since marksOn sorts what it finds and the
   * whole text is compared.
   */
  marks: string;
};

/**
 * One step, several or none are all accepted, and the row takes the status when it is not given.
 * So 'berth' with ['At Destination Port'] yields the steps ['berth'] and that same text for status
 * and row.
 */
const stage = (
  step: ShipmentStep | ShipmentStep[],
  [status, row = status]: [string, string?],
  block: Block,
  marks: string,
  others: Partial<Stage> = {},
): Stage => ({ steps: [step].flat(), status, row, block, marks, ...others });

/**
 * The end that both courses share. The route is the set of pins and ports that remain on the map,
 * and it differs by whether the goods came from a door or a port.
 */
const overSea = (route: string) => [
  stage(['pay', 'depart'], ['On Ship'], 'vessel', `goods_on_vessel ${route} vessel_marker`),
  stage('berth', ['At Destination Port'], 'vessel', `goods_at_port ${route}`),
  stage('strip', ['Stripping'], 'vessel', `goods_at_port ${route}`),
  stage('driveInland', ['Inland Delivery'], 'ground', 'inland_marker pin_to port_to'),
  stage('deliver', ['Completed', 'Inland Delivery'], 'ground', route),
];

const FROM_DOOR = 'pin_from pin_to port_from port_to';
const FROM_PORT = 'pin_from pin_to port_to';
const NO_BLOCK = { list: 'none' } as const;

/**
 * The order of the stages matters: each one continues from the last, so a stage put in between
 * changes the ground for all that follow.
 */
const COURSES: [string, ShipmentName, Stage[]][] = [
  [
    'door-to-door',
    'locating',
    [
      stage('accept', ['Confirmed', 'Booked'], 'driver', FROM_DOOR),
      stage('setOut', ['Going To Pickup', 'Booked'], 'driver', 'pin_from truck_marker'),
      stage('arriveAtPickup', ['At Pickup', 'Pickup'], 'driver', 'pin_from truck_marker'),
      stage('pickUp', ['Going To Loading Port', 'Pickup'], 'driver', 'port_from truck_marker'),
      stage('arriveAtDepot', ['At Loading Port'], 'driver', 'port_from truck_marker'),
      stage('unload', ['At Loading Port'], 'driver', `goods_at_port ${FROM_DOOR}`),
      stage('acceptGoods', ['Goods Submission'], 'vessel', `goods_at_port ${FROM_DOOR}`, {
        footer: 'driver',
      }),
      ...overSea(FROM_DOOR),
    ],
  ],
  [
    'port-to-door',
    'portBooked',
    [
      stage([], ['Confirmed', 'Booked'], 'depot', FROM_PORT),
      stage('arriveAtDepot', ['At Loading Port'], 'vessel', 'port_from truck_marker', NO_BLOCK),
      stage('unload', ['At Loading Port'], 'vessel', `goods_at_port ${FROM_PORT}`, NO_BLOCK),
      stage('acceptGoods', ['Goods Submission'], 'vessel', `goods_at_port ${FROM_PORT}`),
      ...overSea(FROM_PORT),
    ],
  ],
];

/**
 * Picks the marks that tell a stage apart. Other test IDs on the map, such as truck_time or
 * port_marker_from, do not match and may come and go without failing a journey.
 */
const MARKS = /^(pin_|port_(from|to)|goods_|(truck|vessel|inland)_marker)/;
const marksOn = async (map: Locator) => {
  // Reads what is there at this moment without waiting, which is why the caller repeats it until
  // the marks agree.
  const names = await map
    .getByTestId(MARKS)
    .evaluateAll((marks) => marks.map((mark) => mark.getAttribute('data-testid')));
  return names.sort().join(' ');
};

const blockOn = async (listed: Locator) => {
  const signs = {
    driver: listed.getByTestId('driverName'),
    depot: listed.getByTestId('callDepot'),
    vessel: listed.getByText('Ship Name'),
    ground: listed.getByText('Ground Services'),
  };
  // The first sign found decides, in the order in which they are written above. Nothing is awaited
  // here, so the card must already be drawn; the caller waits for its status first.
  for (const [block, sign] of Object.entries(signs)) if (await sign.count()) return block;
  return 'none';
};

/** From the front page through My bookings and the detail to the map and its timeline. */
const lookEverywhere = async (page: Page, id: string, wanted: Stage) => {
  const { status, row, block, marks } = wanted;
  const number = String((await shipmentOf(page, id)).providerRelation.bookingNumber);
  // A completed shipment leaves the recent bookings and is listed under the second tab of My
  // bookings.
  const isPast = status === 'Completed';
  // The whole text must match, in upper or lower case. Texts go into the pattern unescaped, which
  // works as long as they hold only letters and spaces.
  const says = (part: Locator, text: string) =>
    part.getByText(new RegExp(`^${text}$`, 'i')).waitFor();

  const recent = control(page, `card_${number}`);
  await control(page, 'rcv_recent_bookings').waitFor();
  if (isPast) await recent.waitFor({ state: 'detached' });
  else {
    await says(recent.getByTestId('txt_card_status'), status);
    await recent.getByTestId(`footer_${block}`).waitFor();
  }

  await openMyBookings(page, isPast ? 1 : 0);
  await search(page, 'Booking ID', number);
  const listedStatus = card(page, id).getByTestId('bookingStatus');
  await says(listedStatus, status);
  assert.equal(await blockOn(card(page, id)), wanted.list ?? block, status);

  await listedStatus.click();
  await control(page, 'shipment_detail').getByTestId(`block_${block}`).waitFor();
  await tap(page, 'btn_live_progress');
  const tracking = control(page, 'shipment_tracking');
  await says(tracking.getByTestId('tv_title_bar'), status);
  await tracking.getByTestId(`block_${wanted.footer ?? block}`).waitFor();
  await eventually(() => marksOn(control(page, 'shipment_live_map')), marks, status);

  await says(control(page, 'current_stage'), row);
  await tap(page, 'current_stage');
  const rows = page.getByTestId('stage_timeline').getByTestId(/^stage_\d/);
  await says(rows, row);
  // No row is marked as ongoing in two cases: when the shipment is completed, and at the stage
  // that ends with unloading.
  const isOver = isPast || wanted.steps.includes('unload');
  const ongoing = await rows.filter({ hasText: 'Ongoing' }).allInnerTexts();
  assert.deepEqual(
    ongoing.map((text) => text.split('\n')[0]),
    isOver ? [] : [row],
  );
};

/** Five screens a stage: a whole course is too much for one journey on a slow machine. */
const STRETCH = 2;

for (const [service, name, stages] of COURSES) {
  // Twelve stages make six journeys and nine make five, the last of them with a single stage.
  for (let first = 0; first < stages.length; first += STRETCH) {
    const stretch = stages.slice(first, first + STRETCH);
    const title = `All screens agree on a ${service} shipment, from stage ${first + 1}: ${stretch[0]?.status}`;
    journey(title, {}, async ({ page }) => {
      const id = seededShipment(name);
      // The front page shows the shipments that changed last: this one is booked anew, and later.
      await control(page, 'rcv_recent_bookings').waitFor();
      await wait(page, 2 * 86_400);
      // Puts the story back to its start, so the steps below can be played from the first one.
      await page.evaluate((id) => sandbox.tell(`shipments/${id}/reset`, {}), id);
      // Earlier stages are played too but not looked at. When first is 4, six stages are played
      // and only the fifth and sixth are examined. The includes below works because both slices
      // hold the same objects.
      for (const one of stages.slice(0, first + STRETCH)) {
        for (const step of one.steps) await stepShipment(page, id, step);
        if (!stretch.includes(one)) continue;
        // The front page loads its cards when the host mounts it.
        await page.evaluate(() => sandbox.open());
        await lookEverywhere(page, id, one);
      }

      // The last look leaves the timeline open over the map. The layers are closed from the top
      // down, and each must be gone before the next press, until no subscription is left.
      await tap(page, 'btn_close_timeline');
      await page.getByTestId('stage_timeline').waitFor({ state: 'detached' });
      await goBack(page);
      await page.getByTestId('shipment_tracking').waitFor({ state: 'detached' });
      await goBack(page);
      await eventually(() => followed(page), []);
    });
  }
}
