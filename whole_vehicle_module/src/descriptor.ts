/*
 * Gathers what the host needs to run this module: its id, screens, reducer, theme and the sagas
 * that run beside them. The check with satisfies keeps the exact types of the members while
 * holding them to the shape of ModuleDescriptor.
 */
import type { ModuleDescriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { firstStepReports } from './features/createBooking/reports/firstStepReports';
import { mapWatcher } from './features/liveTracking/mapWatcher';
import { CreationNetworkErrorModal } from './features/liveTracking/popups/NetworkErrorModal';
import {
  BookingTracking,
  CreationApp,
  CustomerService,
  DocumentReturn,
  LocationSearching,
} from './screens';
import { vehicleReducer } from './vehicleReducer';

export { lang } from './lang';

export const vehicleModuleDescriptor = {
  id: Modules.WHOLE_VEHICLE_MODULE,
  // Getters look a screen up when the host reads it, not while this object is being built.
  get Component() {
    return BookingTracking;
  },
  get Creation() {
    return CreationApp;
  },
  get LocationProviderScreen() {
    return LocationSearching;
  },
  get DocumentReturn() {
    return DocumentReturn;
  },
  get CustomerService() {
    return CustomerService;
  },
  get CreationNetworkErrorModal() {
    return CreationNetworkErrorModal;
  },
  reducer: { vehicle: vehicleReducer },
  theme: razTheme,
  sagas: [mapWatcher, firstStepReports],
} satisfies ModuleDescriptor;
