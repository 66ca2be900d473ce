/*
 * Tests the Locations tab and the depot's instruction row against a sandbox backend. Most tests
 * open a named shipment with showTab, change the server's answer by `give` or `reload`, and then
 * check the screen, the requests sent or the calls to the host. The address opener is a mock
 * shared by the whole file, so its calls are cleared before each test.
 */
import { provideAddressOpener } from '@common/platform/openAddress';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';
import type { GivenReply } from '@sandbox/backend/sandbox';
import { openShipment } from '@sandbox/openShipment';
import { renderScreen, settled } from '@sandbox/testing';
import type { ShipmentName } from '@sandbox/world/shipments/stories';
import { fireEvent, screen, within } from '@testing-library/react-native';
import { DepotInstruction } from './DepotInstruction';
import { Detail } from './Detail';

const open = jest.fn(async (_address: string) => {});
// canOpen agrees to everything, so an address that stays unopened was refused by the app's own
// check.
provideAddressOpener({ open, canOpen: async () => true });
beforeEach(() => jest.clearAllMocks());

/**
 * The replies are given before the render, so they already hold for the requests that the tab
 * itself sends.
 */
const showTab = async (name: ShipmentName, ...replies: GivenReply[]) => {
  const world = await openShipment(name);
  world.give(...replies);
  await renderScreen(<Detail />);
  await settled();
  // Lays the changes over the current booking and serves the result once. Whole top-level fields
  // are replaced, so a nested change has to spread the old value itself.
  const reload = (changes: LclBookingDetail) => {
    world.give({ path: '/detail', times: 1, body: { data: { ...world.booking(), ...changes } } });
    return world.run(getBookingDetail());
  };
  return { ...world, reload };
};
const card = (testID: string) => within(screen.getByTestId(testID));
const press = async (testID: string) => {
  await fireEvent.press(screen.getByTestId(testID));
  await settled();
};
/**
 * Types into the modal that the note's box opens, and saves. The text is passed on as it is, with
 * any blanks around it.
 */
const writeNote = async (type: string, text: string) => {
  await press(`note_${type}`);
  await fireEvent.changeText(screen.getByTestId('edt_note'), text);
  await press('btn_save_note');
};

test('each card has the time of its own stage, which for the far port goes by the timeline', async () => {
  // The times are 02:05 UTC for stages 3 and 5, and 01:05 UTC for 7, 8 and 10. At UTC+7 and UTC+8
  // both read 9:05, so a time shown on the wrong clock would be an hour off. The day of the month
  // equals the stage id and tells which stage a card took.
  const { reload, booking } = await showTab('delivered');
  // From Jakarta to Makassar, whose clock is an hour ahead.
  const stages = [3, 5, 7, 8, 10].map((stageId) => ({
    stageId,
    completedTime: new Date(Date.UTC(2025, 2, stageId, stageId < 7 ? 2 : 1, 5)).toISOString(),
  }));
  await reload({ stages });
  const days = { door_Pickup: 3, port_from: 5, port_to: 10, door_Des: 8 };
  for (const [id, day] of Object.entries(days)) card(id).getByText(`Completed 9:05, ${day}-Mar-25`);

  // The stages of the first reload still apply. Only the timeline differs, and the far port moves
  // from stage 10 to stage 7.
  await reload({ detail: { ...booking().detail, isChangedTimeLine: false } });
  card('port_to').getByText('Completed 9:05, 7-Mar-25');
});

test('a stop’s nine images: four thumbnails, and six tiles once it is folded out', async () => {
  const { reload } = await showTab('delivered');
  const proofPhotos = Array.from({ length: 8 }, (_, at) => ({ s3Key: `goods-${at}.svg` }));
  await reload({ ftlRelation: { locations: [{ proofPhotos }] } });
  // Nine images less the four thumbnails leave +5.
  card('door_Pickup').getByText('+5');
  // Only one stop was given, so the near port has no proof and nothing to fold out.
  expect(screen.queryByTestId('port_from_fold')).toBeNull();

  await press('door_Pickup');
  // The test renderer measures nothing, so the list is told its width by hand before the tile
  // sizes are checked.
  await fireEvent(screen.getByTestId('image_list'), 'layout', {
    nativeEvent: { layout: { width: 300 } },
  });
  expect(screen.getByLabelText('Photo 2')).toHaveStyle({ width: 96 });
  expect(screen.getByLabelText('Photo 3')).toHaveStyle({ width: 45 });
  // Nine images less the six tiles leave 3+, and a press there opens the viewer.
  await fireEvent.press(screen.getByText('3+'));
  screen.getByTestId('image_viewer');
});

test('images that the server does not know are not asked for without end', async () => {
  const { give, run, sent, sandbox } = await showTab('delivered');
  give({ path: '/download/url', body: [] });
  // Drops the requests of the first load, so that the counts below belong to this one.
  sandbox.requests.length = 0;
  await run(getBookingDetail());
  expect(sent('/download/url').length).toBeGreaterThan(0);
  // The upper bound catches a loop in which an image left without an address is asked for again
  // after every empty answer.
  expect(sent('/download/url').length).toBeLessThan(8);
});

test('proofs that didn’t load come with the next load of the shipment', async () => {
  const { give, run, booking } = await showTab('delivered', { path: '/download/url', status: 500 });
  // Ends the failure, which was given without `times` and would otherwise last.
  give();
  await run(getBookingDetail());
  const { ftlRelation, providerRelation } = booking();
  expect(ftlRelation?.locations?.[0]?.proofPhotos?.[0]?.imageUrl).toBeTruthy();
  expect(providerRelation?.electronicPodDocuments?.[0]?.uri).toBeTruthy();
});

test('a note is sent only when it has changed, and outlasts a failure and a reload', async () => {
  const { sent, give, overlay, reload } = await showTab('assigned');
  // Blanks alone are no change from an empty note, so nothing is sent.
  await writeNote('Des', '  ');
  expect(sent('location/notes')).toHaveLength(0);

  give({ path: 'location/notes', status: 500, times: 1 });
  await writeNote('Des', 'Blue gate');
  expect(overlay().viewModalName).toBe('ERROR');
  // The server's booking still lacks the note; the text on screen is the copy that the field
  // keeps.
  await reload({});
  card('note_Des').getByText('Blue gate');

  // The same text goes out again, because it is compared with the saved note, which is still
  // empty, and not with what was typed before.
  await writeNote('Des', 'Blue gate');
  expect(sent('location/notes').map(({ status }) => status)).toEqual([500, 200]);
});

test('with the driver at the pickup, only its note is turned to the chat', async () => {
  const { reload, sent, host } = await showTab('goingToPickup');
  // Puts the shipment at the status in which the pickup note is locked.
  await reload({ headerStatusId: 3 });
  await writeNote('Des', 'Blue gate');
  await writeNote('Pickup', ' Back door ');
  // The one request is for the delivery note; the pickup text was not sent as a note.
  expect(sent('location/notes')).toHaveLength(1);

  await fireEvent.press(screen.getByText('Send in Chat'));
  await fireEvent.press(screen.getByText('Send in Chat'));
  // Two presses lead to one call, and the text arrives without the blanks around it.
  expect(host.callsOf('openDriverChat')).toHaveLength(1);
  expect(JSON.stringify(host.callsOf('openDriverChat'))).toContain('"prefillText":"Back door"');
});

test('a contact has a short name and is called by WhatsApp; empty records show no "undefined"', async () => {
  const { reload } = await showTab('assigned');
  const contact = {
    contactName: ' Siti Nur Aminah',
    contactDialCode: '62',
    contactPhone: '812 34',
  };
  await reload({
    pickupAddress: contact,
    destinationAddresses: [{}],
    stages: null,
    ftlRelation: null,
  });
  screen.getByText('Siti Nur A');
  // The empty destination has neither dial code nor phone, and the bare plus sign made from them
  // must stay hidden.
  expect(screen.queryByText('+')).toBeNull();
  await fireEvent.press(screen.getByText('+62 812 34'));
  await settled();
  // The blanks shown in the number are gone from the address.
  expect(open.mock.calls).toEqual([['whatsapp://send?phone=+6281234']]);

  // The pickup address from the reload above has no depot, so the depot card has to render without
  // a name, hours or closing date.
  await reload({ serviceType: 'P2D', schedule: null, providerRelation: null });
  screen.getByText(/^\w{3} \(not available\) More/);
  expect(screen.queryAllByText(/undefined|null|NaN|Invalid/)).toEqual([]);
});

test('a depot tells the hours of the day that it has there', async () => {
  // Sunday evening for the phone, and Monday in Jakarta.
  jest.useFakeTimers({ now: Date.UTC(2027, 0, 3, 18), doNotFake: ['queueMicrotask'] });
  // The clock is set before this, as the opening hours read the day once, when they mount. 18:00
  // UTC on Sunday is 01:00 on Monday at UTC+7.
  await showTab('portBooked');
  screen.getByText(/^Mon 08:00 - 17:00/);
  jest.useRealTimers();
});

test.each(['/nothing/', '/depo/'])(
  'the depot’s instructions are there after a failure of %s and a reload',
  async (path) => {
    const { run, sent } = await showTab('portBooked', { path, status: 500, times: 1 });
    await run(getBookingDetail());
    screen.getByText('Depot Visitor Instructions');
    // One request for each load, whether or not the first failed: a failure is not retried until
    // the booking is loaded again.
    expect(sent('/depo/')).toHaveLength(2);
  },
);

test.each([
  ['rules.docx', 'https://files.test/a', 'system'],
  ['rules.svg', 'https://files.test/a', 'system'],
  ['rules.png', 'https://files.test/a', 'viewer'],
  ['rules.pdf', 'intent://scan', 'refused'],
])('the instruction %s at %s: %s', async (instructionFileName, instructionDownloadUrl, end) => {
  const { host } = await openShipment('portBooked');
  await renderScreen(<DepotInstruction depot={{ instructionFileName, instructionDownloadUrl }} />);
  // The title lies inside the pressable element only when the whole row is the button, which is so
  // for documents.
  const isRowPressable = Boolean(card('depot_instruction').queryByText(/Instructions/));
  await press('depot_instruction');
  expect(isRowPressable).toBe(end !== 'viewer');
  expect(Boolean(screen.queryByTestId('image_viewer'))).toBe(end === 'viewer');
  // Number(true) is 1, so one call is expected for `system` and none for the other two ends.
  expect(open).toHaveBeenCalledTimes(Number(end === 'system'));
  // Tracked in all four cases, even when the address is refused.
  expect(JSON.stringify(host.callsOf('trackEvent'))).toContain('Open Depot Visitor Instructions');
});
