import { initialForm } from '../initialForm';
import { takeSailings } from '../reducers/sailings';
import type { BookingForm, FormSnapshot } from '../types';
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

test.each<[FormSnapshot, string]>([
  [{ pickupTimeSelected: '2027-01-05T10:00:59' }, 'N/A'],
  [{ pickupTimeSelected: '2027-01-05T10:01:00' }, 'Major'],
  [{ pickupTimeSelected: '2027-01-06T10:00:00', destinationAddress: at(3) }, 'Minor'],
  [{ pickUpAddress: at(3), destinationAddress: at(3) }, 'Major'],
  [{ loadingServicesSelected: undefined }, 'Major'],
  [{ targetPrice: quoteFor(8) }, 'Major'],
  [{ targetPrice: quoteFor(8), goodsInsurance: 2 }, 'Minor'],
])('the edit %j is %s', (changes, type) => {
  expect(getEditType(booked, { ...booked, targetPrice: quoteFor(7), ...changes })).toBe(type);
});

const sailing = (number: number) => ({ voyageNumber: `V${number}` });
const group = (index: number) => ({ index, schedules: [sailing(index), sailing(index + 1)] });

test.each([
  ['edit', 'D2D', 2, ['V2', 'V3'], 1],
  ['edit', 'D2D', 8, ['V8', 'V9'], 1],
  ['edit', 'P2D', 2, ['V2', 'V3'], 3],
  ['edit', 'P2D', 8, ['V0', 'V1'], 3],
  ['duplicate', 'D2D', 1, ['V1', 'V2'], 3],
  ['duplicate', 'D2D', 8, ['V0', 'V1'], 3],
] as const)('%s, %s, booked from sailing %i', (flow, serviceType, own, chosen, offered) => {
  const form: BookingForm = { ...initialForm, flow, serviceType, selectedSchedules: group(own) };
  takeSailings(form, {
    vesselScheduleInfos: [0, 1, 2, 3].map(sailing),
    vesselScheduleGroups: [0, 1, 2].map(group),
  });
  const { data, vesselScheduleGroups } = form.shipSchedule;
  expect(form.activeSchedules.map((position) => data[position]?.voyageNumber)).toEqual(chosen);
  expect(vesselScheduleGroups).toHaveLength(offered);
});
