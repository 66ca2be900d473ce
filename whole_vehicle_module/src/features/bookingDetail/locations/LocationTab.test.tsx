/*
 * Tests the list of stops against a sandbox that plays the server and the host app. Most tests
 * open a booking by the name of a story, render LocationTab, press and type like a customer, then
 * check the screen, the route, the requests or the sandbox's own record. The folding, the proofs,
 * the recipient's view and the sending of notes are covered, including notes that fail.
 */
import { navigationRef } from '@common/navigation/navigation';
import { openBooking } from '@sandbox/openBooking';
import { renderScreen, settled } from '@sandbox/testing';
import { step } from '@sandbox/world/lifecycle';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { LocationTab } from './LocationTab';
import { getProofPhotos } from './proofs/DriverUploads';

// Fake timers let the tests pass through delays without real waiting; they are taken back after
// each test so none leak into the next.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Passes its arguments on to openBooking and returns what that gives, so a test can reach the
 * store, the host or the recorded requests.
 */
const show = async (...story: Parameters<typeof openBooking>) => {
  const world = await openBooking(...story);
  await renderScreen(<LocationTab />);
  return world;
};
/**
 * Counts among the cards on screen, not by the stop's position; -1 is the last one.
 */
const card = (index: number) => within(screen.getAllByTestId('rcv_locations').at(index) as never);
/**
 * Lets the effects and timers after a press settle before the test looks at the result.
 */
const press = async (element: Parameters<typeof fireEvent.press>[0]) => {
  await fireEvent.press(element);
  await settled(600);
};
const badges = () => screen.getAllByTestId('txt_pl_location').map(({ children }) => children[0]);
/**
 * Needs the note editor to be open already.
 */
const saveNote = async (text: string) => {
  await fireEvent.changeText(screen.getByTestId('edit_text'), text);
  await press(screen.getByText('Save'));
};

const photos = (image_url: string) => [{ image_url }];
// The signature comes before the goods. A failed stop shows its failure photos alone, leaving the
// signature out. Null failure photos fall back to the goods, while an empty list counts as an
// answer and gives no photos.
test.each([
  [{ signature_url: 'signed' }, ['signed', 'goods']],
  [{ signature_url: 'signed', status: 'failed', failed_delivery_photos: photos('door') }, ['door']],
  [{ failed_delivery_photos: null }, ['goods']],
  [{ failed_delivery_photos: [] }, []],
])('the photos of a stop with %j', (stop, expected) => {
  expect(getProofPhotos({ proof_of_delivery_photos: photos('goods'), ...stop })).toEqual(expected);
});

test('a finished stop folds out to its phone, note and proofs', async () => {
  await show('withProofs');
  // All four stops are there, in travel order.
  expect(badges()).toEqual(['FR', '1', '2', '3']);
  expect(card(2).getByTestId('txt_outcome')).toHaveTextContent(/^Unsuccessful \d/);
  expect(card(2).getByText('Recipient was not there')).toBeTruthy();
  // Folded in, six photos appear as four thumbnails and a +2; folded out, the heading gives the
  // full six.
  expect(card(3).getAllByTestId('img_thumbnail')).toHaveLength(4);
  expect(card(3).getByText('+2')).toBeTruthy();
  // The phone and the note are hidden while folded in, and a finished stop offers no save button.
  expect(screen.queryByTestId(/txt_phone_number|tv_note|btn_save_location/)).toBeNull();

  await press(card(3).getByTestId('address_field'));
  expect(card(3).getByTestId('txt_phone_number')).toHaveTextContent(/^\+62 \d+$/);
  expect(card(3).getByText('6 Photos')).toBeTruthy();
  // Folded out, the outcome is joined to its time by the colon that Footer passes; folded in, a
  // space stands there.
  expect(card(3).getByTestId('txt_outcome')).toHaveTextContent(/^Completed:\d/);
  await press(card(3).getByText('Cash On Delivery'));
  expect(card(3).getByText(/^Rp 1\.\d{3}\.\d{3}$/)).toBeTruthy();
});

test('receipts stand by their kind', async () => {
  await show('toReview');
  await press(card(2).getByTestId('address_field'));
  // The pattern names four kinds, but the booking has receipts of two. The comparison also fixes
  // their order.
  const titles = card(2).getAllByText(/^(Tolls|Parking|Porter|Gate pass)$/);
  expect(titles.map(({ children }) => children[0])).toEqual(['Tolls', 'Porter']);
});

test('a recipient sees the pickup and the own stop, and nobody’s contact or note', async () => {
  await show('shared');
  // The stop with badge 1 belongs to someone else and is left out, yet the own stop keeps its
  // number 2.
  expect(badges()).toEqual(['FR', '2']);
  expect(screen.queryByTestId(/user_info|tv_note|btn_save_location/)).toBeNull();
  expect(screen.queryByText('Cancel Booking')).toBeNull();
});

test('a record of nulls shows no trace of them', async () => {
  await show('nulls', { fields: { status: 'delivery_completed' } });
  // Folded out first, so the proofs and the outcome are put to the test as well.
  await press(card(-1).getByTestId('address_field'));
  expect(screen.queryByText(/null|undefined|NaN|Invalid/)).toBeNull();
});

test.each([
  ['btn_save_location', 'general_module', { addLocationData: { phone: { dialCode: '62' } } }],
  ['tv_document_return', 'document_return', { navigateFromDetail: true, mode: 'view' }],
])('%s of a stop ahead leads to %s', async (testID, name, params) => {
  // The last stop is still ahead, so it offers both controls.
  await show('severalStops');
  await press(card(-1).getByTestId(testID));
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name, params });
});

test('a note is sent when it differs from the one last saved, so it can be set back', async () => {
  const { sandbox, id } = await show('inProgress');
  // The sandbox's own record of the stop, not a copy: the checks below read from it what a request
  // has changed.
  const stop = sandbox.world.bookings.get(id)?.locations[1];
  const first = String(stop?.description);

  await press(card(1).getByTestId('note_wrap'));
  // The same text with spaces around it counts as unchanged, and no PUT goes out. The editor stays
  // open, so the next note can be typed without opening it again.
  await saveNote(` ${first} `);
  expect(sandbox.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  await saveNote('Back door');
  expect(card(1).getByTestId('tv_note')).toHaveTextContent('Back door');
  expect(stop?.description).toBe('Back door');

  await press(card(1).getByTestId('note_wrap'));
  // The comparison must be with the note last saved. Measured against the one first loaded, this
  // text would look unchanged and wouldn't be sent.
  await saveNote(first);
  expect(stop?.description).toBe(first);
});

// A lost connection, a server error and a refusal are to end the same way.
test.each([{ isLost: true }, { status: 500 }, { status: 422 }])(
  'a note that fails with %j leads to the chat, and leaves the old one',
  async (reply) => {
    const { sandbox } = await show('inProgress');
    const before = card(1).getByTestId('tv_note').children;
    // Just one request to this path fails; the rest of the sandbox answers as usual.
    sandbox.trouble.replies = [{ path: '/note', ...reply, times: 1 }];
    await press(card(1).getByTestId('note_wrap'));
    await saveNote('Back door');
    expect(screen.getByText(/Driver is about to reach/)).toBeTruthy();
    expect(screen.getByText('Send in Chat')).toBeTruthy();
    await press(screen.getByText('Dismiss'));
    expect(card(1).getByTestId('tv_note').children).toEqual(before);
  },
);

test('when the driver arrives during the typing, the note can still go to the chat', async () => {
  const { sandbox, store, host, id } = await show('inProgress');
  await press(card(1).getByTestId('note_wrap'));
  // Moves the booking on in the sandbox alone. The app learns of it from the fetch that follows,
  // while the editor is open.
  step(sandbox, id, 'arrive');
  await act(async () => void store.dispatch(getBookingDetail({})));
  await settled();

  await saveNote(' Back door ');
  await press(screen.getByText('Send in Chat'));
  // The arguments are JSON that may hold JSON within, so the quotes can come with backslashes. A
  // quote right after the text shows that the trailing space was trimmed.
  expect(JSON.stringify(host.callsOf('openDriverChat'))).toMatch(/prefillText\W+Back door\\?"/);
  await press(screen.getByText('Dismiss'));
  // After the arrival the note can't be edited any more, and the text sent to the chat hasn't
  // become the note of the stop.
  expect(screen.queryByTestId('note_wrap')).toBeNull();
  expect(screen.queryByText('Back door')).toBeNull();
});
