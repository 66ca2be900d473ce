import { EmptyScreen } from '@common/ui/EmptyScreen';
import { LayerFullScreen } from './popups/LayerFullScreen';

export { CreationApp } from './CreationApp';
export { LocationSearchingScreen as LocationSearching } from './features/locationProvider/screens/LocationSearchingScreen';

export const BookingTracking = () => (
  <>
    <EmptyScreen name="Booking" />
    <LayerFullScreen />
  </>
);
export const DocumentReturn = () => <EmptyScreen name="Document return" />;
export const CustomerService = () => <EmptyScreen name="Customer service ticket" />;
