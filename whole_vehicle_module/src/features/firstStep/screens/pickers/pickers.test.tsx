/*
 * Presses through the pickers as a customer would and checks the selection, the open popup and the
 * tracked events. Each test starts with openPickers, which fills the store, renders the pickers
 * inside the map's provider and returns functions that read the current state, so they can be
 * called again after each press. Popups are met through the layer in the store: a test reads its
 * childProps and calls their callbacks itself. The clock stands still, so pickup times can be
 * compared to the millisecond.
 */
import { openSandbox, renderScreen } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import type { ServiceType, TimeTypeSelection, VehicleType } from '@vehicle/core/firstStepTypes';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { setAsisgnDriver } from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  setLocationsErr,
  setServiceList,
  setServiceSelected,
  setTimeTypeSelected,
  setVehicleSelected,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { aQuickChoice, aService, aVehicle } from '@vehicle/features/createBooking/state/fixtures';
import { MapValueProvider, type MapValues, useMapValues } from '@vehicle/ui/MapValueProvider';
import { TextureComponent } from './TextureComponent';

const NOW = Date.parse('2025-01-03T08:00:30.000Z');
/**
 * Keeps the 30 seconds of NOW: inMinutes(31) is 08:31:30.
 */
const inMinutes = (minutes: number) => new Date(NOW + minutes * 60_000);

// The earliest pickup is counted from the current time, so the clock must stand at NOW before the
// pickers open.
beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
});
afterEach(() => {
  jest.useRealTimers();
});

/**
 * Draws nothing; it hands out the map's values, so a test can call the refs that TimeTypes fills.
 */
const Next = ({ onValues }: { onValues: (values: MapValues) => void }) => {
  onValues(useMapValues());
  return null;
};

/**
 * What a test may change; the defaults are one service, 30 days and a new booking.
 */
type Given = {
  services?: ServiceType[];
  vehicle?: VehicleType;
  timeType?: TimeTypeSelection;
  isEdited?: boolean;
  maxDays?: number;
};

/** The pickers over the first of the services, which is chosen. */
const openPickers = async ({ services = [aService()], maxDays = 30, ...given }: Given = {}) => {
  const { store, host } = openSandbox();
  const [service] = services as [ServiceType];
  store.dispatch(setServiceList({ data: services, maximum_pickup_time_days: maxDays }));
  store.dispatch(setServiceSelected(service));
  // Comes after the service, which brings its own first vehicle and would replace this one.
  if (given.vehicle) store.dispatch(setVehicleSelected(given.vehicle));
  if (given.timeType) store.dispatch(setTimeTypeSelected(given.timeType));
  if (given.isEdited) store.dispatch(setBookingMode(BOOKING_MODE.NORMAL_EDIT));
  // Forgets what the setup has sent, so events() holds only what comes after it.
  host.calls.length = 0;

  // Set by the callback during the render below. TypeScript doesn't follow that, hence the cast in
  // the result.
  let values: MapValues | undefined;
  await renderScreen(
    <MapValueProvider>
      <TextureComponent />
      <Next
        onValues={(given) => {
          values = given;
        }}
      />
    </MapValueProvider>,
  );
  const layer = () => store.getState().vehicle.app.layerFullScreen;
  return {
    store,
    values: values as unknown as MapValues,
    firstStep: () => store.getState().vehicle.firstStep,
    layer,
    /** What the popup that is open was given. */
    inputs: <Inputs,>() => layer().childProps as Inputs,
    // As text, an event can be found by its name, wherever that stands in it.
    events: () => host.tracked().map((event) => JSON.stringify(event)),
  };
};

const press = (text: string) => fireEvent.press(screen.getByText(text));
const tap = (id: string) => fireEvent.press(screen.getByTestId(id));

describe('a service', () => {
  // Services and vehicles are numbered apart: both the box and the truck have the id 2.
  const box = aVehicle({ id: 2, name: 'Box' });
  const van = aService({ id: 1, name: 'Van' });
  const truck = aService({ id: 2, name: 'Truck', vehicle_types: [box] });

  it('is chosen with its first vehicle type, after its event', async () => {
    const { firstStep, events } = await openPickers({ services: [van, truck] });
    await press('Truck');
    expect(firstStep()).toMatchObject({ serviceSelected: { id: 2 }, vehicleSelected: { id: 2 } });
    // One press gives two events, and their order counts.
    expect(events()).toEqual([
      expect.stringContaining('Vehicle Type Selected'),
      expect.stringContaining('Vehicle Sub-Type Selected'),
    ]);

    // The service is chosen already, so the second press ends early and adds no event.
    await press('Truck');
    expect(events()).toHaveLength(2);
  });

  it('that comes later opens its notice instead', async () => {
    // Differs from the truck only in is_coming, so that flag alone must stop the choice.
    const coming = { ...truck, is_coming: true };
    const { firstStep, events } = await openPickers({ services: [van, coming] });
    await press('Truck');
    expect(firstStep()).toMatchObject({
      serviceSelected: { id: 1 },
      comingServicePopup: { visible: true, data: { id: 2 } },
    });
    expect(events()).toEqual([]);
  });

  it('waits until the customer lets go of the assigned driver', async () => {
    const { store, firstStep, layer, inputs } = await openPickers({ services: [van, truck] });
    store.dispatch(setAsisgnDriver({ id: 7 }));
    await press('Truck');
    expect(layer().name).toBe(LAYER_NAME.CHANGING_BOOKING_DETAILS);
    // Still the van: nothing is stored while the question is open.
    expect(firstStep().serviceSelected?.id).toBe(1);

    // Agreeing runs the kept choice, which now changes the service.
    await act(() => inputs<{ todo: () => void }>().todo());
    expect(firstStep().serviceSelected?.id).toBe(2);
  });

  it('stays in a booking that is edited, as its vehicle type does', async () => {
    // Two vehicles, because a single one shows no list and there would be no box to press.
    const both = { ...van, vehicle_types: [aVehicle({ id: 1, name: 'Small' }), box] };
    const { firstStep, events } = await openPickers({ services: [both, truck], isEdited: true });
    await press('Truck');
    expect(firstStep().disabledEditType).toBe('SERVICE');
    // Reaches the edit lock in chooseVehicle, which notes VEHICLE in place of SERVICE and leaves
    // the vehicle as it was.
    await press('Box');
    expect(firstStep()).toMatchObject({
      disabledEditType: 'VEHICLE',
      serviceSelected: { id: 1 },
      vehicleSelected: { id: 1 },
    });
    expect(events()).toEqual([]);
  });

  it('explains itself, and its savers, where the server has something to say', async () => {
    const popup = (popup_type: string) => ({ popup_type, icon: '', popup_items: [] });
    const saver = aVehicle({ id: 3, name: 'Saver', is_saver: true });
    // The pill needs three things at once: more than one vehicle, a saver among them and the popup
    // for savers.
    const explained = {
      ...van,
      vehicle_types: [box, saver],
      popups: [popup('st_pe'), popup('st_sbe_pop')],
    };
    const { layer } = await openPickers({ services: [explained, truck] });
    // The van is chosen already, so this press explains it and doesn't choose it.
    await press('Van');
    expect(layer()).toMatchObject({
      name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
      modalProps: { visible: true, turnOnAnimated: false, showFullScreen: true },
    });
    await tap('btn_saver_info');
    expect(layer()).toMatchObject({ childProps: { isSaver: true, turnOnAnimated: false } });

    // The truck has no popups, so nothing is left to explain.
    await press('Truck');
    expect(screen.queryByTestId('btn_service_info')).toBeNull();
  });
});

describe('the time', () => {
  it('is offered as service and vehicle both allow, in their order', async () => {
    // The service has four buttons, but these settings take away full day and long haul. Showing
    // long haul isn't enough while it isn't enabled.
    const settings = {
      long_haul_enabled: false,
      show_long_haul_time_type: true,
      full_day_enabled: false,
    };
    const vehicle = aVehicle({ settings });
    const service = aService({
      vehicle_types: [vehicle],
      booking_button_list: ['immediate', 'schedule', 'full_day', 'long_haul'],
    });
    await openPickers({ services: [service] });
    await tap('select_time');
    // The 30 is the default of maxDays in openPickers.
    expect(screen.getByText('Up to 30 days ahead')).toBeTruthy();
    // An option at index 1 and none at 2 means that exactly two are left.
    expect(screen.getByTestId('sub_time_type_button_1')).toBeTruthy();
    expect(screen.queryByTestId('sub_time_type_button_2')).toBeNull();

    // The vehicle has no quick choices, so immediate is stored at once and the button shows it.
    await tap('sub_time_type_button_0');
    expect(screen.getByText('Immediate')).toBeTruthy();
    expect(screen.getByTestId('tv_pickup_time')).toHaveTextContent('< 30min');
  });

  it('can be a quick choice, which books another type than it shows', async () => {
    // The pickup time follows from the 90 minutes, not from the name of the choice: 08:00:30
    // becomes 09:30:30.
    const vehicle = aVehicle({ quick_choices: [aQuickChoice(5, { schedule_time: 90 })] });
    const { firstStep, store } = await openPickers({
      services: [aService({ vehicle_types: [vehicle] })],
    });
    // An error from before, to see that the quick choice clears it.
    store.dispatch(setLocationsErr({ forAll: true, indexes: [], isOSAError: true }));
    await tap('select_time');
    await press('Next few hours');
    // Goes back one level only: the types are open again, so the next press finds the same option.
    await tap('time_type_overlay');
    await press('Next few hours');
    await press('Within 1 hour');

    expect(firstStep()).toMatchObject({
      timeTypeSelected: {
        type: 'schedule',
        displayType: 'now',
        pickupTime: inMinutes(90).toISOString(),
        quickChoice: { id: 5 },
      },
      pickupLocation: { isOSAError: false },
    });
    expect(screen.queryByTestId('time_type_overlay')).toBeNull();
    expect(screen.getByText('Within 1 hour')).toBeTruthy();
    // The label of a quick choice has a title but no detail.
    expect(screen.queryByTestId('tv_pickup_time')).toBeNull();
  });

  // The picker's input under the popup's own names: currentTime is the value it opens at, and the
  // other two times are its bounds.
  type Picker = {
    currentTime: Date;
    mininalTime: Date;
    maximumTime?: Date;
    timeType?: string;
    showWarning?: boolean;
    onOk: (time: Date) => void;
  };
  const scheduled = (minutes: number) =>
    ({ type: 'schedule', pickupTime: inMinutes(minutes).toISOString() }) as const;
  const DAY = 24 * 60;

  // The minutes count from NOW and the earliest is 31. A time at 10 is too early; 600 plus a day
  // is 2040, past the 1440 of a single day; so both open at 31. With 0 days there is no end, and
  // 600 stays.
  it.each([
    { name: 'at the chosen time', timeType: scheduled(600), maxDays: 30, from: 600 },
    { name: 'at the earliest, not before it', timeType: scheduled(10), maxDays: 30, from: 31 },
    {
      name: 'at the earliest, not after the last day',
      timeType: scheduled(600 + DAY),
      maxDays: 1,
      from: 31,
    },
    { name: 'without an end where none is known', timeType: scheduled(600), maxDays: 0, from: 600 },
  ])('of a schedule opens $name', async ({ timeType, maxDays, from }) => {
    const { inputs, firstStep } = await openPickers({ timeType, maxDays });
    await tap('select_time');
    await tap('sub_time_type_button_1');
    const picker = inputs<Picker>();
    expect(picker.currentTime).toEqual(inMinutes(from));
    expect(picker.mininalTime).toEqual(inMinutes(31));
    expect(picker.maximumTime).toEqual(maxDays ? inMinutes(maxDays * DAY) : undefined);

    // Any time will do here, as the callback stores what it gets without checking the bounds.
    await act(() => picker.onOk(new Date('2025-01-04T09:05:00.000Z')));
    expect(firstStep().timeTypeSelected).toEqual({
      type: 'schedule',
      displayType: 'schedule',
      pickupTime: '2025-01-04T09:05:00.000Z',
    });
    expect(screen.getByTestId('tv_pickup_time')).toHaveTextContent('9:05, 4-Jan-25');
  });

  // Option 0 is immediate, which leaves the errors alone. Option 1 is the schedule, which clears
  // them only when another type was stored before.
  it.each([
    { option: 0, was: 'full_day', isCleared: false },
    { option: 1, was: 'schedule', isCleared: false },
    { option: 1, was: 'full_day', isCleared: true },
  ] as const)('option $option after $was clears errors: $isCleared', async (example) => {
    const timeType = { ...scheduled(600), type: example.was };
    const { firstStep, store } = await openPickers({ timeType });
    store.dispatch(setLocationsErr({ forAll: true, indexes: [], isFMZErr: true }));
    await tap('select_time');
    await tap(`sub_time_type_button_${example.option}`);
    // The picker is open but not answered, so the press alone has cleared the error.
    expect(firstStep().pickupLocation.isFMZErr).toBe(!example.isCleared);
  });

  const quickChoice = aQuickChoice(5);
  // Where the vehicle shows long haul the new type is seen and the quick choice goes; where it
  // hides it, both stay as the customer knew them.
  it.each([
    { isShown: true, displayType: 'long_haul', quickChoice: undefined },
    { isShown: false, displayType: 'now', quickChoice },
  ])('moves to a fixed price, shown: $isShown', async ({ isShown, ...expected }) => {
    const settings = { show_long_haul_time_type: isShown, long_haul_enabled: true };
    const { values, inputs, firstStep } = await openPickers({
      vehicle: aVehicle({ settings }),
      timeType: { ...scheduled(60), displayType: 'now', quickChoice },
    });
    // Calls the ref in place of a press, since no option in the list leads here.
    await act(() => values.chooseTimeRef.current?.('long_haul'));
    // Takes the callback out, so that what remains is plain data to compare.
    const { onOk, ...picker } = inputs<Picker>();
    expect(picker).toMatchObject({ timeType: 'long_haul', showWarning: true });

    const time = inMinutes(900);
    await act(() => onOk(time));
    // toEqual treats an undefined quickChoice like a missing one, so the first case also proves
    // that it is gone.
    expect(firstStep().timeTypeSelected).toEqual({
      type: 'long_haul',
      pickupTime: time.toISOString(),
      ...expected,
    });
  });

  it('of a renewed booking gets the time to finish it, once', async () => {
    // Both settings matter: the first lets the booking show as long haul, the second gives the
    // five minutes.
    const settings = { show_long_haul_time_type: true, buffer_time_for_pick_time_single: 5 };
    // Nothing is pressed: opening the pickers is enough to renew the time.
    const { firstStep } = await openPickers({
      vehicle: aVehicle({ settings }),
      timeType: {
        type: 'long_haul',
        displayType: 'schedule',
        pickupTime: '2025-01-03T10:00:00.000Z',
        isDataFromDeepLink: true,
      },
    });
    // A second run would give 10:10. The flag is gone from the selection as well, so no later
    // render moves the time again.
    expect(firstStep().timeTypeSelected).toEqual({
      type: 'long_haul',
      displayType: 'long_haul',
      pickupTime: '2025-01-03T10:05:00.000Z',
    });
  });
});
