/*
 * Runs the screens of the feature against a simulated server and host. A test opens the sandbox,
 * sets up the replies that should fail or be late, shows a screen and presses its controls by
 * their test ids. It then looks at the requests sent, the calls to the host, the state held in the
 * store or what is on the screen. The clock is a fake one, so the sandbox has to be opened before
 * a screen is shown, and waiting times have to be passed explicitly.
 */
import { navigationRef } from '@common/navigation/navigation';
import { logoutAction } from '@common/state/actions';
import { selectIsAppLoading } from '@general/core/appSlice';
import type { GeneralLaunchParams } from '@general/core/navigation';
import { GeneralModule } from '@general/GeneralModule';
import type { GivenReply } from '@sandbox/backend/sandbox';
import type { HostOptions } from '@sandbox/host/host';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { seededId } from '@sandbox/world/booking/stories';
import { employeeOf } from '@sandbox/world/people';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { addLocation, fetchMyLocation } from './operations';

// Delayed replies, the spinner's tail and typing pauses would otherwise take real time.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const EMPLOYEE = { customer: employeeOf('ID') };
const AT_WORK = { ...EMPLOYEE, companyId: 501 };
/**
 * The latitude is text with a decimal comma, as a host may send it; the form test expects -6.2 to
 * be saved.
 */
const PLACE = { address: 'Street', location: { latitude: '-6,2', longitude: 106.8 } };

const start = (options?: HostOptions, settings?: object) => {
  const opened = openSandbox(options);
  const { sandbox, store, host } = opened;
  // The test's settings go over those of the host, so a limit can be lowered for one test.
  const serverConfig = { ...host.state.settings, ...settings };
  store.dispatch({ type: 'app/setInitData', payload: { serverConfig, appHeader: {} } });
  return {
    ...opened,
    give: (...replies: GivenReply[]) => {
      // Each call replaces the replies set before it, while other kinds of trouble stay.
      sandbox.trouble = { ...sandbox.trouble, replies };
    },
    // A function, since a state read once would not show later changes.
    held: () => store.getState().general.location,
  };
};
const show = async (params: GeneralLaunchParams) => {
  await renderScreen(<GeneralModule />, { stack: 'MyLocationScreen', ...params });
  // The list keeps its spinner for another 200 ms after the answer, so time has to pass beyond the
  // loading itself.
  await settled(200);
  await settled(200);
};
const press = async (testID: string, times = 1) => {
  // Screens lie on top of each other in the stack and may share a test id; the last match is the
  // one pressed.
  const control = screen.getAllByTestId(testID).at(-1) as never;
  for (let turn = 0; turn < times; turn += 1) await fireEvent.press(control);
  await settled();
};
const type = (testID: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(testID), text);

describe('the list', () => {
  test('both accounts load one after the other, and an overtaken answer is dropped', async () => {
    const { store, give, sent, held } = start(AT_WORK);
    // Only the first search is held up, so that the second list, asked for later, can come in
    // before it.
    give({ path: 'contacts/search', delay: 1000, times: 1 });
    store.dispatch(fetchMyLocation({ companyId: 501, fetchType: 'both' }));
    await settled(500);
    // Half of the delay has passed and no request is recorded as done, so the next one really
    // overtakes.
    expect(sent('GET')).toEqual([]);
    store.dispatch(fetchMyLocation({ companyId: 502, fetchType: 'business' }));
    await settled(1000);
    // The list of 502 is done first. Then come the two parts of the first one: the personal part,
    // whose path has no query and so gives undefined, and company 501 after it.
    expect(sent('GET').map(({ path }) => path.split('?')[1])).toEqual([
      'company_id=502',
      undefined,
      'company_id=501',
    ]);
    // The slice saw that the id in `asked` had changed, and dropped the rows of the first request.
    expect(held().data.map(({ company_id }) => company_id)).toEqual([502, 502, 502]);
  });

  test('one odd field costs neither its location nor the others', async () => {
    const { give } = start();
    // The name is a number, the address an object, and the latitude has no longitude beside it.
    // The row must still appear, with 7 as text.
    const data = [
      { id: 1, location_name: 7, address: {}, latitude: '-6.2' },
      { id: 2, location_name: 'Shop' },
    ];
    give({ path: 'contacts/search', body: { data } });
    await show({});
    expect(screen.getByText('7')).toBeTruthy();
    expect(screen.getByText('Shop')).toBeTruthy();
  });

  test('a list that could not be loaded is no empty one, and is asked for again', async () => {
    const { give } = start();
    give({ path: 'contacts/search', status: 500, times: 1 });
    await show({});
    // The invitation to add a first location would claim that the customer has none, which a
    // failed request can't tell.
    expect(screen.queryByTestId('btn_add_first_location')).toBeNull();
    // The failing reply was good for one time, so this attempt gets the real list.
    await press('btn_try_again');
    await settled(200);
    expect(screen.getByTestId('Home')).toBeTruthy();
  });

  test('what is added joins no list that did not come, nor that of the next customer', async () => {
    const { store, give, held } = start();
    give({ path: 'contacts/search', status: 500, times: 1 });
    await show({});
    await act(() => store.dispatch(addLocation({ location_name: 'New' })));
    // The new location was saved but not put into the list: alone it would hide the failure and
    // look like all there is.
    expect(screen.getByTestId('btn_try_again')).toBeTruthy();

    await act(async () => {
      // The logout falls between the request and its answer, so the answer meets a fresh state.
      const late = store.dispatch(addLocation({ location_name: 'Late' }));
      store.dispatch(logoutAction());
      await late;
    });
    expect(held().data).toEqual([]);
  });

  test('Set gives the pickup to the first step, and after a failure can be pressed again', async () => {
    const { give, host, sent, sandbox } = start();
    const home = sandbox.world.contacts.find(({ id }) => id === 10012);
    // A detail is put on the seeded contact, so that the request at the end can be seen to carry
    // it along.
    Object.assign(home ?? {}, { address_detail: '2nd floor' });
    await show({
      navigateFrom: 'FirstStepScreen',
      locationKey: 'location-picker-pickup',
      locationIndex: -1,
    });
    await press('Home');
    // One failure, then normal replies: the first press of Set fails and the second goes through.
    give({ path: 'contacts/', status: 500, times: 1 });
    await press('setBtn');
    expect(screen.queryByTestId('dialog_backdrop')).toBeNull();
    await press('setBtn');
    // The contact's id travels as `contactId` while `id` is 0, and the country code is in small
    // letters, as `toLocationItem` makes it.
    const data = { id: 0, contactId: 10012, countryCode: 'id', recipientName: 'Dewi Lestari' };
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'creation_stack',
      params: { firstStepParams: { geoLocation: { data, shouldCheckPickup: true } } },
    });
    // An array has to match in length too, so two presses leave a single event.
    expect(host.tracked()).toMatchObject([{ eventData: { 'Booking location': 'pickup' } }]);
    expect(sent('POST')).toMatchObject([
      { body: { contact_id: 10012, address_detail: '2nd floor' }, status: 201 },
    ]);
  });

  test('the host gets its own value back with the location', async () => {
    const { host } = start();
    await show({ navigateFrom: 'DocumentReturn', itemAtIndex: 3 });
    await press('Home');
    await press('setBtn');
    await settled(600);
    // The index 3 given at the start returns inside the object, beside the location's own id.
    expect(host.callsOf('onMyLocationItemSet')).toMatchObject([
      [{ navigateFrom: 'DocumentReturn', object: { id: 10012, itemAtIndex: 3 } }],
    ]);
  });
});

describe('copying', () => {
  // In these cases one condition is missing each time: the menu as origin, the personal account,
  // or a company to copy to.
  test.each<[string, HostOptions, string | undefined]>([
    ['for a stop', EMPLOYEE, undefined],
    ['at work', AT_WORK, 'Menu'],
    ['to a private customer', {}, 'Menu'],
  ])('is not offered %s', async (_, options, navigateFrom) => {
    start(options);
    await show({ navigateFrom });
    // The edit button proves that the list is there, so the missing copy button isn't just late.
    expect(screen.getByTestId('editBtn')).toBeTruthy();
    expect(screen.queryAllByTestId('btn_copy_mode').length).toBe(0);
  });

  test('stops at the maximum, asks for the account, and keeps the ticks after a failure', async () => {
    // With a maximum of 3, ticking everything is already too much, which leads to the dialog
    // checked below.
    const limits = { my_locations_maximum_items_to_copy: 3, my_locations_reminder_large_copy: 2 };
    const { give, sent, held } = start(EMPLOYEE, limits);
    await show({ navigateFrom: 'Menu' });
    for (const control of ['btn_copy_mode', 'cb_all', 'btn_copy']) await press(control);
    expect(screen.getByText(/copied at a time is 3\./)).toBeTruthy();
    // After the dialog is closed, the box for all removes every tick, and two locations are ticked
    // one by one.
    for (const control of ['dialog_backdrop', 'cb_all', 'Home', 'Shop', 'btn_copy'])
      await press(control);
    await settled(300);
    await press('account_501');
    // The first copy is refused once with a 422.
    give({ path: '/copy', status: 422, times: 1 });
    await press('dialog_right');
    // Only a fulfilled copy ends the mode in the slice, so the customer can try again at once.
    expect(held().isCopying).toBe(true);

    await press('btn_copy');
    await settled(300);
    await press('dialog_right');
    // The ids stand in the order of ticking, "Home" before "Shop".
    const body = { company_id: 501, contact_ids: [10022, 10020] };
    // The second request has the same body although nothing was ticked again, so the ticks
    // outlived the failure.
    expect(sent('POST')).toMatchObject([{ body }, { body, status: 201 }]);
    expect(held().isCopying).toBe(false);
  });
});

describe('the form', () => {
  test('marks at Save only, and saves for the company', async () => {
    const { give, sent } = start(AT_WORK);
    await show({ stack: 'AddEditScreen', addLocationData: JSON.stringify(PLACE) });
    // Counts whatever has a test id ending in "_error", one for each marked field.
    const marks = () => screen.queryAllByTestId(/_error$/).length;
    expect(marks()).toBe(0);
    await press('btn_save');
    // The address came with the launch, so the three marks are for the location's name, the
    // contact's name and the phone.
    expect(marks()).toBe(3);
    await type('edt_location_name', 'Bakery');
    await type('edt_name', 'Rina');
    // The number brings its own dial code, which the form has to take over in place of the one it
    // had.
    await type('edt_phone', '+66 95 550 0401');
    expect(marks()).toBe(0);
    await settled(500);
    expect(screen.getByText('+66')).toBeTruthy();

    give({ path: 'v3/contacts', status: 401, times: 1 });
    await press('btn_save');
    // After a 401 the host's sign-in takes over, so no message of the form may lie over it.
    expect(screen.queryByTestId('dialog_backdrop')).toBeNull();
    await press('btn_save');
    const body = { phone: '+66955500401', company_id: 501, latitude: -6.2, contact_type: 'normal' };
    // Both requests carry the same values: the refused Save cost none of the input. The spaces are
    // gone from the phone.
    expect(sent('POST')).toMatchObject([{ body }, { body }]);
  });

  test('a personal location without a phone stays personal, and can be deleted', async () => {
    const { sandbox, sent, held } = start(AT_WORK);
    // The seeded contact loses its phone, so the form opens with a required field empty.
    Object.assign(sandbox.world.contacts.find(({ id }) => id === 10022) ?? {}, { phone: null });
    await show({ navigateFrom: 'LCL' });
    for (const control of ['tab_personal', 'Home', 'editBtn']) await press(control);
    await type('edt_location_name', 'House');
    await type('edt_phone', '81234567890');
    await press('btn_save');
    // The customer works for company 501, but a null company keeps the location in the personal
    // account.
    expect(sent('PUT')).toMatchObject([{ body: { company_id: null }, status: 200 }]);

    // The row is found by its new name, which shows that the update reached the held list.
    for (const control of ['House', 'editBtn']) await press(control);
    // The field shows the number without the dial code that was saved with it.
    expect(screen.getByTestId('edt_phone').props.value).toBe('81234567890');
    for (const control of ['btn_delete_location', 'dialog_right']) await press(control);
    expect(navigationRef.getCurrentRoute()?.name).toBe('MyLocationScreen');
    expect(held().data.map(({ id }) => id)).not.toContain(10022);
  });

  test('Save is inert while the address is too vague', async () => {
    start();
    // A country alone names no street or building, so the warning is expected.
    const addressComponents = [{ types: ['country'] }];
    await show({ stack: 'AddEditScreen', addLocationData: { ...PLACE, addressComponents } });
    await press('btn_save');
    expect(screen.getByTestId('address_warning')).toBeTruthy();
    // Name and phone are empty as well, yet nothing is marked: the press didn't even start the
    // check of the fields.
    expect(screen.queryAllByTestId(/_error$/).length).toBe(0);
  });
});

test('a stop that could not be linked is linked by the next Save, without a second copy', async () => {
  const { sandbox, give, sent } = start();
  // The same object that the simulated server changes, so the link can be read from it at the end.
  const stop = sandbox.world.bookings.get(seededId('accepted'))?.locations[0];
  await show({
    stack: 'AddEditScreen',
    navigateFrom: 'FTLBookingDetail',
    addLocationData: {
      ...PLACE,
      locationId: String(stop?.id),
      name: 'Rina',
      phone: { phoneNumber: '81234567890', dialCode: '62' },
    },
  });
  // Saving the contact succeeds and only the request that links it to the stop fails, with its own
  // message.
  give({ path: '/note', status: 500, body: { message: 'Not linked' }, times: 1 });
  await type('edt_location_name', 'Bakery');
  await press('btn_save');
  expect(screen.getByText('Not linked')).toBeTruthy();
  await press('dialog_backdrop');
  // The form has to remember that the contact exists and repeat the linking alone.
  await press('btn_save');
  const saved = sandbox.world.contacts.filter(({ location_name }) => location_name === 'Bakery');
  expect(saved).toHaveLength(1);
  expect(stop?.contact_id).toBe(saved[0]?.id);
  // Two presses of Save made one POST, so the contact was created once.
  expect(sent('POST')).toHaveLength(1);
});

test('a name that is in use is asked about nobody but the customer', async () => {
  const { store, sent } = start(AT_WORK);
  const record = {
    location_name: 'Bakery',
    name: 'Rina',
    phone: '+6281234567890',
    company_id: 501,
  };
  const place = { address: 'Street', latitude: -6.2, longitude: 106.8, contact_type: 'normal' };
  const save = async () => {
    const saving = store.dispatch(addLocation({ ...record, ...place }));
    // Time moves on before the result is awaited; with a fake clock, waiting first for a delayed
    // reply would not end.
    await settled();
    return (await saving).payload;
  };
  expect(await save()).toMatchObject({ location_name: 'Bakery' });
  // For a 422 the payload is the status as text, by which a caller recognises a name in use.
  expect(await save()).toBe('422');
  // No search for the name precedes the saving: the refusal itself is the answer.
  expect(sent('GET')).toEqual([]);
});

test('a loading layer ends with the screen that asked for it', async () => {
  const { give, store } = start();
  await show({});
  // A reply a minute away keeps the request open while the screen is taken down.
  give({ path: 'contacts', delay: 60_000 });
  await press('Home');
  await press('editBtn');
  expect(screen.getByTestId('general_loading')).toBeTruthy();
  await screen.unmount();
  // The request hasn't ended, so it must be the leaving screen that takes its loading layer away.
  expect(selectIsAppLoading(store.getState())).toBe(false);
});

test('the address search waits for four letters, and fills ten rows', async () => {
  const { give, sent, host } = start();
  await show({ stack: 'SearchAddress' });
  // Three letters are one too few: the recent places give way, but nothing is requested even after
  // the pause.
  await type('edt_search_address', 'jal');
  await settled(700);
  expect(screen.queryByText('Recently Used')).toBeNull();
  expect(sent('GET')).toEqual([]);

  // "mela" is answered two seconds late, after the search for "jalan" has begun.
  give({ path: 'input=mela', delay: 2000 });
  for (const text of ['mela', 'jalan']) {
    await type('edt_search_address', text);
    await settled(700);
  }
  // The late answer falls into this time, so the rows are looked at after it could have done harm.
  await settled(2000);
  const rows = screen.getAllByTestId('address_item');
  expect(rows).toHaveLength(10);
  expect(rows[0]).toHaveTextContent(/Dewi|Rudi/);

  give({ path: 'place_id=', status: 500, times: 1 });
  await press('address_item');
  await settled(300);
  // Without the place's details there is nothing to hand over, so the screen stays open for
  // another press.
  expect(host.callsOf('exitRN')).toEqual([]);
  await press('address_item');
  expect(host.callsOf('exitRN')).toHaveLength(1);
});
