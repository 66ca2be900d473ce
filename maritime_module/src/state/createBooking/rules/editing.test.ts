/*
 * Checks how edits are classified, and above all which difference wins when there are two. Each
 * row changes a few fields of one booked form, which is compared with the original.
 */
import { initialForm } from '../initialForm';
import type { FormSnapshot } from '../types';
import { getEditType } from './editType';

const quoteFor = (vehicleTypeId: number) => ({
  isLoading: false,
  data: { truckingData: { vehicleTypeId } },
});
const at = (latitude: number) => ({ location: { latitude, longitude: 1 } });
const booked: FormSnapshot = {
  ...initialForm,
  serviceType: 'D2D',
  pickUpAddress: at(1),
  destinationAddress: at(2),
  pickupTimeSelected: '2027-01-05T10:00:00',
  goodsInsurance: 1,
  vehicleTypeId: 7,
};

// At 10:00:59 it is still the booked minute, at 10:01:00 no longer. The rows with two changes fix
// the order: the destination goes before the time, the pickup before the destination, the
// insurance before the vehicle.
test.each<[FormSnapshot, string]>([
  [{ pickupTimeSelected: '2027-01-05T10:00:59' }, 'N/A'],
  [{ pickupTimeSelected: '2027-01-05T10:01:00' }, 'Major'],
  [{ pickupTimeSelected: '2027-01-06T10:00:00', destinationAddress: at(3) }, 'Minor'],
  [{ destinationAddress: at(3) }, 'Minor'],
  [{ pickUpAddress: at(3), destinationAddress: at(3) }, 'Major'],
  [{ loadingServicesSelected: undefined }, 'Major'],
  [{ targetPrice: quoteFor(8) }, 'Major'],
  [{ targetPrice: quoteFor(8), goodsInsurance: 2 }, 'Minor'],
  [{ destinationContact: { ...initialForm.destinationContact, contactName: 'Andi' } }, 'Minor'],
])('the edit %j is %s', (changes, type) => {
  // The quote repeats the booked vehicle type 7, or an unrelated row would read as a change of
  // vehicle. It stands before the changes so that a row can replace it.
  expect(getEditType(booked, { ...booked, targetPrice: quoteFor(7), ...changes })).toBe(type);
});
