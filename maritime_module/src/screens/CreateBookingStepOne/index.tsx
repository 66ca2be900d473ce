/*
 * Renders the form of the first step together with its loader.
 */
import { BookingLoader } from './BookingLoader';
import { BookingStepOne } from './BookingStepOne';

export const CreateBookingStepOne = () => (
  <>
    <BookingStepOne />
    <BookingLoader />
  </>
);
