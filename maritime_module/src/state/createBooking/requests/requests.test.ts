/*
 * Checks what the form turns into when it leaves the app: the booking body, the queries to the
 * services and the price total. One full form, FORM, is laid over a fresh sandbox state by
 * stateWith, and a test names just the fields in which it differs. The fixtures use distinct
 * values, so that a field taken from the wrong source shows up in the expected result. The truck
 * service query is followed as far as the request path, since the order of its parameters matters
 * there.
 */
import { openSandbox } from '@sandbox/testing';
import { extraServiceApi } from '../api';
import { INITIAL_GOOD_ITEM, initialForm } from '../initialForm';
import { selectTargetPrices } from '../prices';
import type { BookingForm } from '../types';
import { prepareCommonBookingParams } from './bookingBody';
import * as query from './queries';

/**
 * Gives (-1, 101), (-2, 102) and (-3, 103), so two places that are swapped cannot pass for one
 * another.
 */
const [HOME, SHOP, QUAY] = [1, 2, 3].map((at) => ({ latitude: -at, longitude: 100 + at }));
/**
 * The bankCode equals FORM's payMethod, which is how the booking finds this bank and its fee of
 * 4000.
 */
const BANK = { bankCode: 'SMD', bankName: 'Samudra', fee: 4000 };
/**
 * Both ids are set and differ, so the schedule query can be seen to send unPortId.
 */
const PORT = { portId: 4, unPortId: 'IDPRI', portNameId: 'Priok', location: QUAY };
/**
 * The coordinates differ from those of the contract below. The truck service query sends these, -6
 * and 106, while the saved depot has the contract's -7 and 107 and takes just the contact fields
 * from here.
 */
const DEPOT = { cyLat: -6, cyLong: 106, picName: 'Hendra', picPhoneNumber: '1', notes: 'Gate' };
const FILE = { streamId: 'f1', uri: 'file:///a.png' };
/**
 * The vesselId differs between the two groups, so they can be told apart by their first sailing
 * even when their descriptions match.
 */
const groups = [0, 1].map((index) => ({
  index,
  description: `G${index}`,
  schedules: [{ vesselId: index, voyageNumber: 'V1' }],
}));
const contact = (contactName: string, contactPhone: string) => ({
  contactName,
  contactPhone,
  contactDialCode: '62',
});
/**
 * These four fields are expected again inside the pickup depot, while adminFee and sellingRate,
 * which FORM adds to them, are expected in the booking's detail.
 */
const contract = { cyId: 8, cyLat: -7, cyLong: 107, cyAddress: 'Yard' };
/**
 * Typed input is text. The expected bodies hold numbers, so these values also exercise the
 * conversion.
 */
const sizes = { length: '10', width: '20', height: '30', weight: '4.5', unitQuantity: '2' };

/**
 * The second item lacks a width and a weight, and the first has a null among its files, to cover
 * gaps in the input. Of the draft's address ids the pickup's is set and the destination's is
 * empty, so just the pickup is saved with an id.
 */
const FORM: BookingForm = {
  ...initialForm,
  serviceType: 'D2D',
  pickUpAddress: { address: 'Home', location: HOME, addressComponents: [] },
  destinationAddress: { address: 'Shop', location: SHOP },
  pickupContact: { ...contact('Sari', '08111234567'), locationDetail: 'Ring', addMe: true },
  destinationContact: { ...contact('Andi', ''), locationDetail: '' },
  items: [
    { ...INITIAL_GOOD_ITEM, ...sizes, handlingName: 'Box', itemAttachmentFiles: [null, FILE] },
    { ...INITIAL_GOOD_ITEM, ...sizes, width: '', weight: '' },
  ],
  shipSchedule: { isLoading: false, data: [], vesselScheduleGroups: groups },
  activeSchedules: [1],
  departPort: PORT,
  berthingPort: { portId: 5 },
  departDepot: DEPOT,
  contractDetailId: 7,
  draftBooking: { streamId: 'S1', id: 9, code: 'C1', pickupId: 11, destinationId: '' },
  pickupTimeSelected: '2030-01-02T10:30:45',
  loadingServicesSelected: true,
  electronicPodSelected: true,
  payMethod: 'SMD',
  goodsInsurance: 2,
  additionalServices: [{ serviceFee: 300 }, { serviceFee: 200 }],
  isOuterCity: true,
  outerCityPortAreaId: 6,
  scheduleInfoValid: 'yes',
  targetPrice: {
    isLoading: false,
    data: {
      totalPrice: 1_000_000,
      contractData: { ...contract, adminFee: 50, sellingRate: 60 },
      truckingData: {
        ...{ fees: 1, vehicleTypeId: 2, timeType: 'schedule', distance: 3, distanceFees: 4 },
        ...{ travelTime: 5, ratio: 6, extraServiceFees: 150_000 },
      },
    },
  },
};

/**
 * Overrides replace whole top-level fields of FORM, so a nested object such as targetPrice must be
 * given in full. The flag isSet is text, like the other settings, and switches the transaction fee
 * and the electronic proof of delivery together.
 */
const stateWith = (form: Partial<BookingForm> = {}, isSet = 'true') => {
  const { maritime } = openSandbox().store.getState();
  const veskSettings = {
    who_payment_transaction_fee: isSet,
    enable_electronic_pod_feature: isSet,
    day_buffer_final_stop: '2',
    buff_depo_closing_time: '3',
  };
  const lists = { banks: [BANK], goodInsurances: [{ id: 2, fee: 35_000 }] };
  // The reimbursement of 700 is there for the totals: it counts in an edit and not in a new
  // booking.
  return {
    ...maritime,
    createBooking: { ...FORM, ...form },
    serverConfig: { ...maritime.serverConfig, ...lists, veskSettings },
    bookingDetail: { detail: { reimbursementFee: 700 } },
  };
};

// Several expected values are derived. The local phone number loses its leading 0 behind +62, and
// an empty one stays empty without a bare dial code. The freight fee is the quoted total less the
// loading fee: 1_000_000 - 150_000 = 850_000. The pickup time of 10:30:45 moves back seven hours
// to 03:30 UTC and loses its seconds.
test('a booking from a door is saved with all its fields', () => {
  // What both items share. The second has no width here, because toEqual treats a key that is
  // undefined like one that is absent; its blank weight, however, is expected as 0.
  const item = {
    description: '',
    commodityId: '',
    handlingUnitId: '',
    unitQuantity: 2,
    length: 10,
    height: 30,
  };
  expect(prepareCommonBookingParams(stateWith(), 'update')).toEqual({
    id: 'S1',
    code: 'C1',
    schedule: groups[1],
    serviceType: 'D2D',
    countryCode: 'id',
    contractDetailId: 7,
    day_buffer_final_stop: '2',
    scheduleInfoValid: 'yes',
    // Half past ten by the clock at the pickup, whatever the phone's.
    pickupDate: '2030-01-02T03:30:00Z',
    paymentMethod: JSON.stringify({ method: 'Virtual Account', bankInfo: BANK }),
    items: [
      {
        ...item,
        orderId: 1,
        width: 20,
        weight: 4.5,
        handlingUnitName: 'Box',
        itemAttachmentFiles: [FILE],
      },
      { ...item, orderId: 2, weight: 0, itemAttachmentFiles: [] },
    ],
    pickUpAddress: {
      ...contact('Sari', '08111234567'),
      id: 11,
      addressType: 'Pickup',
      address: 'Home',
      location: HOME,
      jsonAddress: '[]',
      addMe: true,
      note: 'Ring',
      fullPhoneNumber: '+628111234567',
      port: PORT,
      depot: { ...contract, picName: 'Hendra', picPhoneNumber: '1', notes: 'Gate' },
    },
    destinationAddresses: [
      {
        ...contact('Andi', ''),
        addressType: 'Destination',
        address: 'Shop',
        location: SHOP,
        note: '',
        fullPhoneNumber: '',
        port: { portId: 5 },
        depot: { picName: '', picPhoneNumber: '', notes: '' },
      },
    ],
    detail: {
      truckingFees: 1,
      vehicleTypeId: 2,
      typeTime: 'schedule',
      distance: 3,
      distanceFees: 4,
      travelTime: 5,
      ratio: 6,
      adminFee: 50,
      sellingRate: 60,
      totalPrice: 1_000_000,
      oceanLandFreightFee: 850_000,
      extraLoadingServicesFee: 150_000,
      onlinePaymentServiceFee: 4000,
      goodsInsuranceId: 2,
      distanceFromPortToDestination: 0,
      outerCityPortAreaId: 6,
      requireSignature: true,
      loadingServicesSelected: true,
      electronicPodSelected: true,
      isOuterCity: true,
      isChangedTimeLine: true,
    },
  });
});

test('a draft names no ids, a port no address, and an edit its own sailings', () => {
  // The same sailings as the shown group but with index 4, so that the result tells the booking's
  // own copy from the listed one.
  const selectedSchedules = { ...groups[1], index: 4 };
  const state = stateWith(
    { serviceType: 'P2D', pickUpAddress: PORT, flow: 'edit', selectedSchedules },
    'false',
  );
  // With the settings at 'false' the bank is not looked up: the payment method is a plain word and
  // the fee is 0, although payMethod still names the bank.
  expect(prepareCommonBookingParams(state, 'create')).toMatchObject({
    id: undefined,
    paymentMethod: 'paymentMethod',
    schedule: selectedSchedules,
    pickUpAddress: { id: undefined, location: QUAY, contactName: 'Sari', note: 'Ring' },
    detail: { onlinePaymentServiceFee: 0, electronicPodSelected: false },
  });
  // The keys themselves must be missing. A comparison with toEqual would also accept them with the
  // value undefined.
  const { pickUpAddress } = prepareCommonBookingParams(state, 'update');
  for (const name of ['address', 'jsonAddress', 'addMe']) {
    expect(pickUpAddress).not.toHaveProperty(name);
  }
  expect(query.prepareShipScheduleParams(state).pickUpAddress).toEqual({
    address: 'Priok',
    portId: 'IDPRI',
    location: QUAY,
  });
});

// The selected group is the first and the active position is the second, so the shown one must win
// over the one the booking came with.
test('an edit sends the ship that is shown, also where another one is described alike', () => {
  // With both descriptions null, a comparison by description would take the two groups for the
  // same one. Their vessels still differ.
  const alike = groups.map((group) => ({ ...group, description: null }));
  const state = stateWith({
    flow: 'edit',
    selectedSchedules: alike[0],
    shipSchedule: { isLoading: false, data: [], vesselScheduleGroups: alike },
  });
  // Asks for the very object from the list, not for an equal copy.
  expect(prepareCommonBookingParams(state, 'update').schedule).toBe(alike[1]);
});

test('pricing gets the wall clock and the length first, the truck service the height first', async () => {
  // The loading fee flag is false although the form has the service selected, and the additional
  // fee is 300 + 200. The second item has no width, so its dimensions are dropped as a whole, and
  // its blank weight counts as 0.
  expect(query.prepareFetchPriceData('fetch', FORM)).toEqual({
    request_id: 9,
    country_code: 'id',
    pickup_time: '2030-01-02T10:30:00Z',
    items: [
      { weight: 4.5, quantity: 2, dimensions: [10, 20, 30] },
      { weight: 0, quantity: 2 },
    ],
    port_id: null,
    locations_attributes: [HOME, SHOP],
    service_type: 'D2D',
    loading_services_selected: false,
    contract_detail_id: 7,
    additional_fee: 500,
    port_area_id: 6,
  });

  // Goes through the real API call, because the order of the sides can still be lost when the
  // query is written out. One item keeps the expected list short.
  const extras = query.prepareCoreDataService(stateWith({ items: FORM.items.slice(0, 1) }));
  const { sandbox } = openSandbox();
  await extraServiceApi(extras);
  // Decoding restores the brackets of the parameter names. Splitting at ? and & leaves the bare
  // path as the first piece, which slice drops, and the rest is compared in order: 30 is the
  // height, then 10 and 20.
  expect(
    decodeURIComponent(sandbox.requests[0]?.path ?? '')
      .split(/[?&]/)
      .slice(1),
  ).toEqual([
    'country_code=id',
    ...['[latitude]=-1', '[longitude]=101', '[latitude]=-6', '[longitude]=106'].map(
      (pair) => `locations_attributes[]${pair}`,
    ),
    'items[][weight]=4.5',
    'items[][quantity]=2',
    ...[30, 10, 20].map((side) => `items[][dimensions][]=${side}`),
  ]);
});

// Position 1 follows group 0, position 0 follows nothing, and in an edit the kept previous
// schedule wins over the list.
test.each<[Partial<BookingForm>, unknown]>([
  [{}, groups[0]],
  [{ activeSchedules: [0] }, undefined],
  [{ flow: 'edit', previousScheduleForEditMode: { index: 3 } }, { index: 3 }],
])('the pickup windows of %j begin after the sailings %j', (form, previous) => {
  expect(query.preparePickupTime(stateWith(form), 2)).toMatchObject({
    bufferDepotClosingTime: '3',
    departDepot: DEPOT,
    vehicleTypeId: 2,
    vesselPrevious: previous,
  });
});

// The first total is 1_000_000 quoted + 150_000 loading + 35_000 insurance + 4000 bank fee. An
// edit adds the reimbursement of 700. Without loading and with an invoice just the quote and the
// insurance remain, and without a quote the total is 0, insurance or not.
test.each<[Partial<BookingForm>, number]>([
  [{}, 1_189_000],
  [{ flow: 'edit' }, 1_189_700],
  [{ flow: 'duplicate', loadingServicesSelected: false, payMethod: 'Invoice' }, 1_035_000],
  [{ targetPrice: { isLoading: true, data: null } }, 0],
])('with %j the total is %i', (form, total) => {
  expect(selectTargetPrices(stateWith(form)).total).toBe(total);
});
