import { EmptyScreen } from '@common/ui/EmptyScreen';
import { LayerFullScreen } from './popups/LayerFullScreen';

export { CreationApp } from './features/createBooking/CreationApp';

export const BookingTracking = () => (
  <>
    <EmptyScreen name="Booking" />
    <LayerFullScreen />
  </>
);
export const LocationSearching = () => <EmptyScreen name="Address picker" />;
export const DocumentReturn = () => <EmptyScreen name="Document return" />;
export const CustomerService = () => <EmptyScreen name="Customer service ticket" />;
