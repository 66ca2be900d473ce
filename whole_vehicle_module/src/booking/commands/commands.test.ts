/*
 * Runs the booking commands against a sandbox that plays the server, and checks three things: the
 * state in the store, the requests that were sent and, in places, the sandbox's own bookings.
 * `openBooking` gives each test a fresh store with a booking in a named stage. The `trouble`
 * settings make the sandbox go offline, answer late or refuse, which is how the failures and races
 * are staged.
 */
import { Toast } from '@common/ui/Toast';
import { delay } from '@common/utils/delay';
import { openBooking } from '@sandbox/openBooking';
import { formerDriversOf } from '@sandbox/world/offers/drivers';
import { setNotificationEvent } from '@vehicle/core/appSlice';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { getBookingDetail } from '../state/getBookingDetail';
import { onSubmitNewGenThunk, onSubmitNormalPodThunk } from './cpod';
import { submitRating, updatePreferenceListDriver } from './marks';
import { onReceiveFeePushNoti } from './reactions';
import { updateLocations } from './stopCommands';
import { trackingMoEngage } from './trackingMoEngage';

test('the same mark on a driver takes it off again', async () => {
  const { store, sandbox } = await openBooking('delivered');
  const mark = async () => {
    await store.dispatch(updatePreferenceListDriver('banned')).unwrap();
    return store.getState().vehicle.booking.detail?.reference_type;
  };
  // The command compares the asked mark with the one in the store, so the same call first sets and
  // then removes it. The second request is right only if the first result reached the store.
  expect(await mark()).toBe('banned');
  expect(sandbox.requests.at(-1)?.body).not.toHaveProperty('_destroy');
  expect(await mark()).toBe('');
  expect(sandbox.requests.at(-1)?.body).toMatchObject({
    _destroy: true,
    customer_drivers_attributes: [{ destroy_all: true }],
  });
});

test('a driver who has resigned takes no mark, and nothing says that he has one', async () => {
  const fields = { driver: formerDriversOf('ID').resigned };
  const { store } = await openBooking('delivered', { fields });
  // Without `unwrap`, a failed command gives back its rejected action instead of throwing, so the
  // outcome can be matched here.
  const outcome = await store.dispatch(updatePreferenceListDriver('favorite'));
  expect(updatePreferenceListDriver.rejected.match(outcome)).toBe(true);
  expect(store.getState().vehicle.booking.detail?.reference_type).toBe('');
});

test('a rating that fails says nothing, and can be sent again', async () => {
  const { store, sandbox } = await openBooking('delivered');
  // The spy also replaces the toast, so nothing is drawn while its silence is checked.
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  sandbox.trouble.offline = true;
  await store.dispatch(submitRating({ rating: 5 }));
  expect(toast).not.toHaveBeenCalled();
  sandbox.trouble.offline = false;
  await store.dispatch(submitRating({ rating: 5 }));
  expect(store.getState().vehicle.booking.detail).toMatchObject({ rating: 5, is_rated: true });
});

test('a note travels in the query, and the documents that follow keep it', async () => {
  const { store, sandbox } = await openBooking('accepted');
  // An unescaped "&" would end the `description` parameter and cut the note down to "A", which is
  // why the note contains one.
  await store.dispatch(updateLocations({ note: 'A&B', position: 1 })).unwrap();
  expect(sandbox.requests.at(-1)?.path).toMatch(/\/note\?description=A%26B$/);

  // Only stop 0 is edited, yet the request carries all stops. Stop 1 goes along as the store holds
  // it, so a note missing there would be missing from the request as well.
  await store.dispatch(onSubmitNormalPodThunk({ 0: { need_pod: true } }, () => {}));
  const papers = sandbox.requests.find(({ path }) => path.includes('update_cpod'));
  expect(papers?.body).toMatchObject({ locations_attributes: { 1: { description: 'A&B' } } });
});

test('no late answer, of an earlier note or of a reading, brings the old note back', async () => {
  const { store, sandbox, id } = await openBooking('accepted');
  const save = (note: string) => store.dispatch(updateLocations({ note, position: 1 }));
  // The note is read on both sides, from the sandbox and from the store, as the two could differ
  // after a race.
  const notes = () => [
    sandbox.world.bookings.get(id)?.locations[1]?.description,
    store.getState().vehicle.booking.detail?.locations?.[1]?.description,
  ];
  // Only the first answer is slowed, so "First" would come in after "Second" if both were simply
  // sent at once.
  sandbox.trouble.replies = [{ path: '/note', delay: 50, times: 1 }];
  await Promise.all([save('First'), save('Second')]);
  expect(notes()).toEqual(['Second', 'Second']);

  // The reading starts before the third note is saved, and its answer is held back. The short wait
  // lets the request get on its way first; otherwise it might already see the new note.
  sandbox.trouble.replies = [{ path: `/bookings/${id}?`, answerDelay: 300, times: 1 }];
  const reading = store.dispatch(getBookingDetail({}));
  await delay(50);
  await Promise.all([reading, save('Third')]);
  expect(notes()).toEqual(['Third', 'Third']);
});

test('cash on delivery outlasts a reading from before it, and the documents that follow', async () => {
  const { store, sandbox, id } = await openBooking('accepted');
  const save = (entries: Parameters<typeof onSubmitNormalPodThunk>[0]) =>
    store.dispatch(onSubmitNormalPodThunk(entries, () => {}));
  sandbox.trouble.replies = [{ path: `/bookings/${id}?`, answerDelay: 300, times: 1 }];
  const reading = store.dispatch(getBookingDetail({}));
  await delay(50);
  await save({ 1: { need_cod: true, cod_invoice_fees: '500.000' } });
  await reading;
  // This second save names stop 0 alone and sends stop 1 from the store. Had the late reading
  // wiped the cash on delivery there, this request would carry the loss to the server, so the
  // check is made on the sandbox's booking.
  await save({ 0: { need_pod: true } });
  const stop = sandbox.world.bookings.get(id)?.locations[1];
  expect(stop).toMatchObject({ need_cod: true, cod_invoice_fees: 500_000 });
});

test('cash and proof of delivery: one note each, amounts as the market writes them', async () => {
  const { store, sandbox } = await openBooking('accepted');
  const done = jest.fn();
  // Stop 0 has an amount but no `need_cod`, so the amount must be dropped. Stop 1 needs both
  // kinds, and its note must end up in `cod_note` alone.
  const entries = {
    0: { need_pod: true, notes: 'Stamp', cod_invoice_fees: '5' },
    1: { need_cod: true, need_pod: true, notes: 'Invoice', cod_invoice_fees: '12.500,5' },
  };
  // The refusal holds for one request: the first save shows the error and leaves `done` uncalled,
  // and the same entries then pass on the second try.
  sandbox.trouble.replies.push({ path: 'update_cpod', status: 422, body: {}, times: 1 });
  await store.dispatch(onSubmitNormalPodThunk(entries, done));
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('ERROR');
  expect(done).not.toHaveBeenCalled();

  await store.dispatch(onSubmitNormalPodThunk(entries, done));
  const stops = store.getState().vehicle.booking.detail?.locations?.slice(0, 2);
  expect(stops?.map((stop) => [stop.pod_note, stop.cod_note, stop.cod_invoice_fees])).toEqual([
    ['Stamp', undefined, undefined],
    [undefined, 'Invoice', 12500.5],
  ]);
  // One call in total proves that the failed try did not count, and the empty name that the error
  // is gone.
  expect([done.mock.calls.length, store.getState().setting.fullScreenLayout.viewModalName]).toEqual(
    [1, ''],
  );
});

// A dot groups thousands in one country and a comma in the other, so the booking's country must
// reach the conversion.
test.each([
  ['ID', '12.500'],
  ['TH', '12,500'],
])('in %s, %s typed is an amount of 12500', async (country_code, cod_invoice_fees) => {
  const { store } = await openBooking('accepted', { fields: { country_code } });
  const entries = { 1: { need_cod: true, cod_invoice_fees } };
  await store.dispatch(onSubmitNormalPodThunk(entries, () => {}));
  expect(store.getState().vehicle.booking.detail?.locations?.[1]?.cod_invoice_fees).toBe(12_500);
});

test('received fees end the review of their own booking only', async () => {
  const { store, id } = await openBooking('toReview');
  const receive = async (object_id: string) => {
    // The event goes into the store first, because the thunk is dispatched without arguments and
    // has to find it there.
    store.dispatch(setNotificationEvent({ event: 'fees_received', object_id }));
    await store.dispatch(onReceiveFeePushNoti);
    return store.getState().vehicle.booking.detail?.hideReimbursement;
  };
  expect([await receive('1'), await receive(String(id))]).toEqual([undefined, true]);
});

test('the address for returned documents is sent only when it is whole', async () => {
  // `new_gen_pod` is needed here: without it the command leaves the address out of the request.
  const { store, sandbox } = await openBooking('accepted', { fields: { new_gen_pod: true } });
  const phone = { dialCode: '62', phone: '81234567890' };
  const form = { name: 'Rina', address: 'Jalan Melati 5', phone, optionalNoteToDriver: '' };
  const submit = (postalCode: string) =>
    store.dispatch(onSubmitNewGenThunk({ ...form, postalCode }, {}, () => {}));
  const sent = () => sandbox.requests.filter(({ path }) => path.includes('update_cpod'));

  // The empty postal code stops the submission before any request. The note to the driver is empty
  // in both tries and does not stop the second.
  await submit('');
  expect(sent()).toEqual([]);
  await submit('10310');
  const address = {
    address_1: form.address,
    recipient_phone: '+6281234567890',
    postal_code: '10310',
  };
  expect(sent()).toMatchObject([{ body: { booking_tracking_attributes: address } }]);
  expect(store.getState().vehicle.booking.detail?.booking_tracking).toMatchObject(address);
});

// Each row gives the event asked for, the batch of the booking, the name it is reported under and
// some of its attributes. The first two are renamed on the way; the third keeps its name.
test.each([
  [
    'Customer cancel',
    null,
    'Click Cancel on Booking Detail',
    { 'Extra Service ID': '', COD: false },
  ],
  ['Customer cancel and save', 7, 'Customer cancels batch booking', { 'Batch ID': 7 }],
  ['Confirm Add Tip Clicked', null, 'Confirm Add Tip Clicked', { Amount: 5000, Time: 1 }],
])('"%s" with the batch %s is reported as "%s"', async (asked, batch_id, name, attributes) => {
  const { store, id } = await openBooking('searching', { fields: { batch_id } });
  const track = jest.spyOn(VehicleNativeFunction, 'trackMoengageEvent');
  store.dispatch(trackingMoEngage(asked, { tipAmount: 5000 }));
  // Other attributes may be present too; only the listed ones and the booking's id are checked.
  const event = expect.objectContaining({ 'Booking ID': id, ...attributes });
  expect(track).toHaveBeenLastCalledWith(name, event, 'moengage');
});
