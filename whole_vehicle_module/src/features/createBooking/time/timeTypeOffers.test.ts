/*
 * Runs a table of vehicle changes through isResetTimeType, each against a service with its usual
 * buttons and against one with none. The last column says whether the time type holds, which is
 * the opposite of what the function returns.
 */
import type { TimeTypeSelection, VehicleType } from '@vehicle/core/firstStepTypes';
import { aQuickChoice, aService, aVehicle } from '../state/fixtures';
import { isResetTimeType } from './timeTypeOffers';

const NOW: TimeTypeSelection = { type: 'now' };
const slower = aVehicle({ settings: { eta_within_time: 60 } });
const truck = aVehicle({ settings: { immediate_enabled: false } });

// The row without a previous vehicle resets because the truck has immediate switched off, not
// because of a promise. In the two long-haul rows only displayType differs: the check looks for
// the type that is shown, and falls back to the type itself.
test.each<[string, TimeTypeSelection, VehicleType, VehicleType | null, boolean]>([
  ['immediate, with the same promise', NOW, aVehicle(), aVehicle(), true],
  ['immediate, with another promise', NOW, slower, aVehicle(), false],
  ['immediate, where the vehicle has none', NOW, truck, aVehicle(), false],
  ['immediate, held with the vehicle’s id alone', NOW, aVehicle(), { id: 11011 }, true],
  ['immediate, held without a vehicle', NOW, truck, null, false],
  [
    'immediate, where there are quick choices',
    NOW,
    aVehicle({ quick_choices: [aQuickChoice(1)] }),
    aVehicle(),
    false,
  ],
  ['scheduled, with another promise', { type: 'schedule' }, slower, aVehicle(), true],
  [
    'a long haul that the vehicle shows as scheduled',
    { type: 'long_haul', displayType: 'schedule' },
    aVehicle(),
    aVehicle(),
    true,
  ],
  ['a long haul that it doesn’t show', { type: 'long_haul' }, aVehicle(), aVehicle(), false],
])('%s', (_, selectedTimeType, selectedVehicle, preVehicle, holds) => {
  const change = { selectedTimeType, selectedVehicle, preVehicle };
  expect(isResetTimeType({ ...change, selectedService: aService() })).toBe(!holds);
  // A service without buttons offers no time type, so even the rows that hold are reset here.
  expect(
    isResetTimeType({ ...change, selectedService: aService({ booking_button_list: [] }) }),
  ).toBe(true);
});
