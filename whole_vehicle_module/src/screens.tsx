import { EmptyScreen } from '@common/ui/EmptyScreen';

export { CreationApp } from './CreationApp';
export { LocationSearchingScreen as LocationSearching } from './features/locationProvider/screens/LocationSearchingScreen';
export { BookingTracking } from './TrackingApp';

export const DocumentReturn = () => <EmptyScreen name="Document return" />;
export const CustomerService = () => <EmptyScreen name="Customer service ticket" />;
