import { EmptyScreen } from '@common/ui/EmptyScreen';

export { CreationApp } from './CreationApp';
export { DocumentReturnScreen as DocumentReturn } from './features/documentReturn/DocumentReturnScreen';
export { LocationSearchingScreen as LocationSearching } from './features/locationProvider/screens/LocationSearchingScreen';
export { BookingTracking } from './TrackingApp';

export const CustomerService = () => <EmptyScreen name="Customer service ticket" />;
