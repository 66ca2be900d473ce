export {
  cancelBooking,
  cancelToEdit,
  changeStageToGoingToPickup,
  saveBooking,
  updateBookingDetail,
  updateLocationNote,
  updatePaymentMethod,
} from './changes';
export { checkEditBookingType, editBookingAfterDriverAccept } from './edit';
export {
  estimatePortsDistance,
  getBookingDetail,
  getBreakingTimeByDepot,
  getDepotInstruction,
  parseDriverUploadImage,
  parseElectronicPODImage,
} from './loads';
export { confirmReimbursement, fetchReimbursement } from './reimbursements';
