/*
 * Drives the package step of the booking form through the real store and navigator, with a sandbox
 * answering the requests. A test usually fills the form, opens the step over step one, then
 * presses and types by test ID. Timers are fake, so the waits passed along with a press have to
 * cover the delays in the components. Results are read from the screen, the route, the store and
 * the recorded requests.
 */
import { navigationRef } from '@common/navigation/navigation';
import { FilePicker } from '@common/ui/FilePicker';
import { BOOKING_STACK } from '@maritime/core/navigation';
import { setAppData } from '@maritime/state/app/appSlice';
import { startEdit } from '@maritime/state/bookingDetail/operations/bookAgain';
import { setGoodItems, setPayMethod } from '@maritime/state/createBooking/createBookingSlice';
import * as formHooks from '@maritime/state/createBooking/hooks';
import { INITIAL_GOOD_ITEM } from '@maritime/state/createBooking/initialForm';
import { selectTargetPrices } from '@maritime/state/createBooking/prices';
import type { GoodItem } from '@maritime/state/createBooking/types';
import { fetchDynamicTextSetting } from '@maritime/state/serverConfig/operations';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { openShipment } from '@sandbox/openShipment';
import { toShipmentStepTwo } from '@sandbox/shipmentForm';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { DeviceEventEmitter, ScrollView, View } from 'react-native';
import { BookingStepTwo } from './BookingStepTwo';

// The real hooks run inside the mocks, so behaviour stays as it is while their calls can be
// counted. That count stands for redraws in the test on typing.
jest.mock('@maritime/state/createBooking/hooks', () => {
  const hooks = jest.requireActual('@maritime/state/createBooking/hooks');
  return {
    ...hooks,
    useItemData: jest.fn(hooks.useItemData),
    useGetSummary: jest.fn(hooks.useGetSummary),
  };
});

beforeEach(() => {
  // Microtasks stay real, so callbacks queued with queueMicrotask run without the clock being
  // moved.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  // A drop-down opens once it knows where its header is.
  const views = (View as unknown as { prototype: { measureInWindow: jest.Mock } }).prototype;
  views.measureInWindow.mockImplementation((tell) => tell(20, 100, 280, 44));
});
afterEach(() => jest.useRealTimers());

const { Navigator, Screen } = createNativeStackNavigator();
const Nothing = () => null;
const route = () => navigationRef.getCurrentRoute()?.name;

const enter = async () => {
  await act(async () => navigationRef.navigate(BOOKING_STACK.BOOKING_STEP_2 as never));
  await settled();
};

const show = async () => {
  // Step one is listed first and so is the initial route. Step two is then pushed over it, which
  // gives the back button somewhere to go.
  await renderScreen(
    <Navigator>
      <Screen name={BOOKING_STACK.BOOKING_STEP_1} component={Nothing} />
      <Screen name={BOOKING_STACK.BOOKING_STEP_2} component={BookingStepTwo} />
      <Screen name={BOOKING_STACK.BOOKING_STEP_3} component={Nothing} />
    </Navigator>,
  );
  await enter();
};

/**
 * Passes all checks as it stands. Its sides of 100 cm make exactly 1 cubic metre, which the sums
 * below build on.
 */
const SOUND: GoodItem = {
  ...INITIAL_GOOD_ITEM,
  ...{ commodityId: 1, handlingUnitId: 1, description: 'Shirts' },
  ...{ length: '100', width: '100', height: '100', weight: '12.5' },
};

const start = async (...changes: Partial<GoodItem>[]) => {
  const { store, sandbox, host } = openSandbox();
  store.dispatch(setAppData({ country_code: 'id' }));
  store.dispatch(fetchDynamicTextSetting());
  // Started here but awaited after settled: with fake timers, awaiting it at once could hang on a
  // timer that nobody moves on.
  const filled = toShipmentStepTwo(store.dispatch);
  await settled();
  await filled;
  // One card for each argument, so an empty object gives a sound card. This replaces whatever
  // items the form was filled with before.
  store.dispatch(setGoodItems(changes.map((change) => ({ ...SOUND, ...change }))));
  await show();
  return {
    sandbox,
    form: () => store.getState().maritime.createBooking,
    keyboard: () => store.getState().maritime.app.keyboardAttr,
    overlay: () => store.getState().setting.fullScreenLayout,
    creations: () => sandbox.requests.filter(({ path }) => path.endsWith('/lcl/booking')).length,
    // Searches the serialized calls for the word after 'Can Proceed', skipping quotes and colons.
    // The verdicts are therefore the strings 'true' and 'false', in the order of the calls.
    verdicts: () =>
      [...JSON.stringify(host.callsOf('trackEvent')).matchAll(/Can Proceed\W+(\w+)/g)].map(
        (match) => match[1],
      ),
  };
};

const press = async (testID: string, milliseconds = 0) => {
  await fireEvent.press(screen.getByTestId(testID));
  await settled(milliseconds);
};
const type = (testID: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(testID), text);
const card = (index: number) => within(screen.getByTestId(`package_${index}`));
/**
 * The query variant gives an empty list for a card without marks, where the get variant would
 * throw.
 */
const marks = (index: number) => card(index).queryAllByTestId('imgFieldError').length;
const choose = async (index: number, entry: string) => {
  await press(`btnPackageMenu_${index}`, 50);
  // The menu acts 240 ms after the tap, so a shorter wait would end before the card is copied or
  // removed.
  await press(`btnOption_${entry}`, 240);
};

test('after a failed load of the settings a total has its bank fee all the same', async () => {
  const { store, sandbox } = openSandbox();
  // Fails once, so that a later request for the same settings can succeed.
  sandbox.trouble.replies = [{ path: 'setting/settings', status: 500, times: 1 }];
  const filled = toShipmentStepTwo(store.dispatch);
  await settled();
  await filled;
  store.dispatch(setPayMethod('SMD'));
  await show();
  expect(selectTargetPrices(store.getState().maritime).onlinePaymentService).toBeGreaterThan(0);
});

test('a weight is checked as it is typed, the sides only on Next', async () => {
  const { creations, verdicts } = await start({});
  expect(screen.getByText('Price will reflect min 1 CBM.')).toBeTruthy();
  await type('txtWeight_0', '24000.5');
  expect(screen.getByText('Max weight is 24000.')).toBeTruthy();
  await type('txtWeight_0', '5');
  await type('txtLength_0', '583');
  await type('txtHeight_0', '0');
  // 583 is over the maximum of 582 and 0 is under the minimum of 1, yet neither side is marked
  // before Next is pressed.
  expect(marks(0)).toBe(0);

  await press('btnNextStepTwo', 500);
  expect(screen.getAllByText(/^M(in|ax) /).map((text) => text.children.join(''))).toEqual([
    'Max length is 582.',
    'Min height is 1.',
  ]);
  // A form that fails the check is reported as 'false' and stays here without a request for a
  // booking.
  expect([route(), creations(), verdicts()]).toEqual(['BookingStep2', 0, ['false']]);
  // The length is still 583, but typing in one side takes the marks off the others too, until the
  // next press of Next.
  await type('txtWidth_0', '90');
  expect(marks(0)).toBe(0);
});

test('a number stays as it is typed until its field is left, and is sent as it is then shown', async () => {
  const { form } = await start({});
  const field = () => screen.getByTestId('txtWeight_0');
  // Reformatting at each key would swallow the dot or the zeros, and the customer could not type
  // on.
  for (const text of ['1', '1.', '1.0', '1.00', '1.000']) {
    await type('txtWeight_0', text);
    expect(field().props.value).toBe(text);
  }
  await fireEvent(field(), 'blur');
  // On leaving the field '1.000' is read as a thousand, the dot being a separator. Field and form
  // must agree, or another weight would be sent than the one shown.
  expect([field().props.value, form().items[0]?.weight]).toEqual(['1000', '1000']);
  await type('txtHeight_0', '0');
  expect([screen.getByTestId('txtHeight_0').props.value, form().items[0]?.height]).toEqual([
    '',
    '',
  ]);
});

test('marks stay with their card, skip new cards, and go with the way back', async () => {
  const { form } = await start({}, { weight: '' }, { description: ' ', commodityId: '' });
  await press('btnNextStepTwo');
  await choose(1, 'duplicate');
  await press('btnAddPackage');
  // Card 1 lacks its weight, card 2 its commodity and a description that isn't blank. The copy of
  // card 1 lands at the end, as card 3, and has no mark although its weight is empty too.
  expect([0, 1, 2, 3, 4].map(marks)).toEqual([0, 1, 2, 0, 0]);
  expect(form().items.slice(3)).toMatchObject([
    { weight: '', description: 'Shirts' },
    { commodityId: '1', handlingUnitId: '1', description: 'General goods, packed' },
  ]);

  await choose(0, 'remove');
  // With card 0 gone the others move up one place and their marks move with them: 1 and 2 now
  // stand at positions 0 and 1.
  expect([0, 1, 2, 3].map(marks)).toEqual([1, 2, 0, 0]);
  // Going back clears the marks after 200 ms; the wait lets that happen before the step is entered
  // again.
  await press('backBtn', 200);
  await enter();
  expect([0, 1, 2, 3].map(marks)).toEqual([0, 0, 0, 0]);
});

test('the scroll to a new card waits until it is laid out, and ends with its removal', async () => {
  await start({});
  const scrolls = jest.mocked(ScrollView.prototype.scrollTo).mockClear().mock;
  const layOut = (index: number) =>
    fireEvent(screen.getByTestId(`packageRow_${index}`), 'layout', {
      nativeEvent: { layout: { height: 700 } },
    });
  await layOut(0);
  await press('btnAddPackage', 1000);
  // Several attempts have passed in this second, but card 1 has no height yet, so none of them
  // scrolled.
  expect(scrolls.calls).toEqual([]);
  await layOut(1);
  await settled(300);
  // The offset is the height of what lies above: 700 for card 0, and 0 for the summary, which
  // reported no layout here. The height of card 1 itself isn't added.
  expect(scrolls.calls).toEqual([[{ y: 700, animated: true }]]);

  await press('btnAddPackage', 300);
  await press('btnPackageMenu_2', 50);
  // Removal is due 240 ms after the tap, so at 200 card 2 is still there to be laid out. The next
  // attempt comes after the removal, finds index 2 no longer below the count of 2, and gives up.
  await press('btnOption_remove', 200);
  await layOut(2);
  await settled(1000);
  expect(scrolls.calls).toHaveLength(1);
});

test('the commodity list learns of the keyboard, until the step is left', async () => {
  const { keyboard } = await start({});
  const tell = (event: string, screenY: number) =>
    act(async () => DeviceEventEmitter.emit(event, { endCoordinates: { height: 300, screenY } }));
  await tell('keyboardDidShow', 367);
  expect(keyboard()).toEqual({ height: 300, endPointY: 367 });
  await tell('keyboardDidHide', 667);
  expect(keyboard()).toEqual({ height: 0, endPointY: 667 });
  // The keyboard is up when the step is left, so a height of 0 afterwards must come from the
  // leaving, not from a hide event.
  await tell('keyboardDidShow', 367);
  await press('backBtn', 200);
  expect(keyboard().height).toBe(0);
});

test('a double tap on Next makes one draft, which a later Next keeps', async () => {
  const { sandbox, form, overlay, creations, verdicts } = await start({});
  // The slow answer leaves the second tap to fall while the first is still waiting for its draft.
  sandbox.trouble.replies.push({ path: '/lcl/booking', delay: 1000 });
  await press('btnNextStepTwo');
  await press('btnNextStepTwo');
  expect(overlay().viewModalName).toBe('LOADING');
  await settled(1000);
  // The move to step three comes 150 ms after the draft has arrived.
  await settled(150);
  expect([route(), verdicts()]).toEqual(['BookingStep3', ['true']]);
  expect(overlay().viewModalName).not.toBe('LOADING');
  expect(form().targetPrice.data?.totalPrice).toBeGreaterThan(0);

  await act(async () => navigationRef.goBack());
  await press('btnNextStepTwo', 150);
  // Still one creation: the draft survived the way back, so Next went on with it.
  expect([route(), creations()]).toEqual(['BookingStep3', 1]);
});

// Both rows end without a draft: one is refused, the other succeeds but holds no booking. They
// have to look the same to the customer.
test.each([
  [500, { message: 'The ledger is locked' }],
  [200, {}],
])('after a creation answered with %s %j, Next tries again', async (status, body) => {
  const { sandbox, overlay, verdicts } = await start({});
  sandbox.trouble.replies.push({ path: '/lcl/booking', status, body, times: 1 });
  await press('btnNextStepTwo', 500);
  expect(overlay()).toMatchObject({ viewModalName: 'ERROR', errorMsg: 'Cannot create booking' });
  expect(route()).toBe('BookingStep2');
  await press('btnNextStepTwo', 150);
  // The first verdict is 'false' although the items are valid, because it also covers the creation
  // of the draft.
  expect([route(), verdicts()]).toEqual(['BookingStep3', ['false', 'true']]);
});

test('typing redraws its own field, and the totals only if they change', async () => {
  await start({}, {}, {});
  const redrawn = async (testID: string, text: string) => {
    // Clears the recorded calls but keeps the implementations, so the hooks go on working and only
    // calls from this typing are counted.
    jest.clearAllMocks();
    await type(testID, text);
    const fields = jest.mocked(formHooks.useItemData).mock.calls.map((call) => call.join(' '));
    return [[...new Set(fields)], jest.mocked(formHooks.useGetSummary).mock.calls.length];
  };
  expect(await redrawn('txtDescription_1', 'Socks')).toEqual([['1 description'], 0]);
  // A length changes the volume, so the weight part of the same card and the totals are drawn
  // again. The description above touched neither.
  expect(await redrawn('txtLength_2', '5')).toEqual([['2 weight', '2 length'], 1]);
});

test('the totals name the kinds of packages while these fit one line', async () => {
  const { form } = await start({}, { weight: '25', length: '50', width: '50', height: '40' });
  const summary = screen.getByTestId('cargoSummary');
  // 12.5 and 25 make 37.5 kg. The volumes are 1 and 0.5 × 0.5 × 0.4 = 0.1, together 1.1 cubic
  // metres.
  expect(summary).toHaveTextContent('2 packages(2 Box)37,5 kg • 1,1 cbmCBM price will apply.');
  expect(screen.getAllByText(/price will/i)).toHaveLength(1);

  await press('btnPackageType_0', 50);
  await press('btnPackageUnit_1');
  expect(form().items[0]).toMatchObject({ handlingUnitId: 2, handlingName: 'Palet' });
  // A height of 100 tells the summary that the names have wrapped, and it drops them for good
  // measure of one line.
  await fireEvent(screen.getByText('(1 Box, 1 Pallet)'), 'layout', {
    nativeEvent: { layout: { height: 100 } },
  });
  expect(summary).toHaveTextContent('2 packages • 37,5 kg • 1,1 cbmCBM price will apply.');
});

test('a stored picture gets its address, and a failed replacement empties its tile', async () => {
  const picture = { streamId: 'goods-1.svg', contentType: 'image/svg+xml', fileName: 'crate' };
  const { sandbox, form, overlay } = await start({ itemAttachmentFiles: [picture] });
  expect(form().items[0]?.itemAttachmentFiles).toEqual([
    { ...picture, uri: expect.stringContaining('/pictures/') },
  ]);

  const file = { uri: 'file:///a.pdf', name: 'a.pdf', type: 'application/pdf' };
  jest.spyOn(FilePicker, 'pickDocument').mockResolvedValueOnce(file);
  sandbox.trouble.replies.push({ path: 'uploader/temporary', status: 500 });
  await press('btnFile_0_0');
  await press('btnSelectFiles', 500);
  expect(overlay().errorMsg).toBe('Cannot upload');
  expect(screen.queryByText('crate')).toBeNull();
  // The tile must stop waiting after a failure too, or it would look as if the upload were still
  // running.
  expect(screen.getByTestId('btnFile_0_0')).not.toBeBusy();
});

test('once the goods are picked up, an edit may describe them but not measure them anew', async () => {
  const { run, sandbox } = await openShipment('goingToDepot');
  await run(
    startEdit(() => {}),
    1000,
  );
  await show();
  expect(screen.getByText('Edit Package')).toBeTruthy();
  expect(screen.queryByTestId(/btnAddPackage|btnPackageMenu/)).toBeNull();
  const fields = ['txtWeight_0', 'txtHeight_0', 'txtDescription_0'];
  expect(fields.map((id) => screen.getByTestId(id).props.editable)).toEqual([false, false, true]);

  await press('btnNextStepTwo', 150);
  expect(route()).toBe('BookingStep3');
  // The edit reaches step three without posting a new booking.
  expect(sandbox.requests.filter(({ path }) => path.endsWith('/lcl/booking'))).toEqual([]);
});
