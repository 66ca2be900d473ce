/*
 * Shows the text for a cancelled booking and passes `closeModal` on to the bar.
 */
import { ToastBar } from '@common/popups/ToastBar';
import { myBookingsTranslate } from '../translate';

export const CustomToast = ({ closeModal }: { closeModal: () => void }) => (
  <ToastBar text={myBookingsTranslate('yourBookingIsNowCancelled')} closeModal={closeModal} />
);
