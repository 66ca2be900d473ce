import { EmptyScreen } from '@common/ui/EmptyScreen';

export const BookingTracking = () => <EmptyScreen name="Booking" />;
export const CreationApp = () => <EmptyScreen name="New booking" />;
export const LocationSearching = () => <EmptyScreen name="Address picker" />;
export const DocumentReturn = () => <EmptyScreen name="Document return" />;
export const CustomerService = () => <EmptyScreen name="Customer service ticket" />;
