// Fills the sea-freight form in a test, as the steps would, from the sandbox's own answers:
//
//   const { store } = openSandbox();
//   await toShipmentStepThree(store.dispatch);
import { onReceiveDestination, onReceivePickup } from '@common/state/actions';
import * as change from '@maritime/state/createBooking/createBookingSlice';
import { INITIAL_GOOD_ITEM } from '@maritime/state/createBooking/initialForm';
import * as run from '@maritime/state/createBooking/operations';
import { prepareCommonBookingParams } from '@maritime/state/createBooking/requests/bookingBody';
import * as load from '@maritime/state/serverConfig/operations';
import { type openSandbox, settled } from './testing';
import { type Place, placeById } from './world/places';
import { nearestPort } from './world/seaFreight';
import { detailOf } from './world/shipments/records';
import type { Shipment } from './world/shipments/types';

type Dispatch = ReturnType<typeof openSandbox>['store']['dispatch'];
type Start = 'door' | 'port';

export const doorAt = (id: string) => {
  const { name, latitude, longitude, address_components } = placeById(id) as Place;
  return {
    address: name,
    latitude,
    longitude,
    addressComponents: address_components,
    isInside: true,
  };
};

const contact = (contactName: string) => ({
  contactName,
  contactPhone: '8155500042',
  contactDialCode: '62',
  locationDetail: '',
});

/** From Jakarta to Makassar, with the first sailings chosen. */
export const toShipmentStepTwo = async (dispatch: Dispatch, start: Start = 'door') => {
  const door = doorAt('ID-Jakarta-0-0');
  await Promise.all([
    dispatch(load.fetchLCLSettings()),
    dispatch(load.fetchHandlingUnits()),
    dispatch(load.fetchCommodities()),
    dispatch(load.getBankList()),
  ]);
  dispatch(onReceivePickup(start === 'door' ? door : nearestPort(door)));
  dispatch(onReceiveDestination(doorAt('ID-Makassar-0-0')));
  await dispatch(run.fetchShipSchedule());
};

/** With one kind of package, a draft and a price. */
export const toShipmentStepThree = async (dispatch: Dispatch, start: Start = 'door') => {
  await toShipmentStepTwo(dispatch, start);
  const size = { length: '100', width: '80', height: '60', weight: '40', unitQuantity: '3' };
  const kind = { description: 'Shirts', commodityId: 1, handlingUnitId: 1 };
  dispatch(change.setGoodItems([{ ...INITIAL_GOOD_ITEM, ...size, ...kind }]));
  await dispatch(run.createBooking());
  await dispatch(run.fetchInitialStepThree({ isD2d: start === 'door' }));
  await dispatch(load.fetchGoodInsurances());
  await settled();
};

/** What step three asks of the customer. */
export const fillShipmentContactsAndBank = (dispatch: Dispatch) => {
  dispatch(
    change.setContacts({
      pickupContact: contact('Sari'),
      destinationContact: contact('Andi'),
      requireSignature: true,
    }),
  );
  dispatch(change.setPayMethod('SMD'));
};

/** An app that only has to confirm: `body` is what it would send, `kept` what the service holds. */
export const atStepThree = async (
  { sandbox, host, store }: ReturnType<typeof openSandbox>,
  start: Start,
) => {
  await toShipmentStepThree(store.dispatch, start);
  fillShipmentContactsAndBank(store.dispatch);
  const state = () => store.getState().maritime;
  const body = prepareCommonBookingParams(state(), 'update');
  const id = String(body.id);
  const kept = () => detailOf(sandbox.world.shipments.get(id) as Shipment);
  return { sandbox, host, store, dispatch: store.dispatch, state, body, id, kept };
};
