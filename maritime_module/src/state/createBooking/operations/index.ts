export { getImageFromAWSPaths, uploadAttachment } from './attachments';
export { confirmBooking } from './confirm';
export { createBooking, editBookingHasDriver, updateBooking, updateDraftBooking } from './draft';
export {
  fetchLastBookingCompleted,
  fetchShipSchedule,
  getCurrentServiceAreaThunk,
  getPopupAreaBySectionThunk,
} from './route';
export {
  fetchExtraService,
  fetchInitialStepThree,
  fetchPickupTime,
  fetchTargetPrice,
  setPickupTime,
} from './stepThree';
