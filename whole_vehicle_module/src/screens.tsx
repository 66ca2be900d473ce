export { CreationApp } from './CreationApp';
export { CustomerServiceScreen as CustomerService } from './features/customerService/CustomerServiceScreen';
export { DocumentReturnScreen as DocumentReturn } from './features/documentReturn/DocumentReturnScreen';
export { LocationSearchingScreen as LocationSearching } from './features/locationProvider/screens/LocationSearchingScreen';
export { BookingTracking } from './TrackingApp';
