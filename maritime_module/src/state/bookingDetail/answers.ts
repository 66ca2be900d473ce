// What the services say of a shipment that exists. An edit sends its stops, packages, sailings and
// later charges again. What is still to be paid must be right: a line less is no lie.
import {
  amount,
  code,
  flag,
  given,
  id,
  list,
  needed,
  number,
  type Reader,
  record,
  shown,
  text,
} from '@common/api/read';
import type { ServiceType } from '@maritime/core/constants';
import { dateTime, point } from '@maritime/core/readers';
import { depot, port, sailingGroup } from '../createBooking/answers';

/** A line of the price. It may come written out, and is then shown as it is. */
const line: Reader<number | string> = (value, path) => {
  try {
    return amount(value, path);
  } catch {
    return code()(value, path);
  }
};

const account = record({
  customerId: id,
  customerName: text,
  customerPhone: text,
  customerEmail: text,
  companyId: id,
  companyName: text,
  companyPhone: text,
  companyEmail: text,
  staffId: id,
  staffName: text,
  staffEmail: text,
  deviceInfo: text,
});

const address = record({
  id,
  addressType: text,
  address: code(),
  location: point,
  /** The address components as JSON text. */
  jsonAddress: given<string>(),
  addMe: flag,
  note: code(),
  contactName: text,
  contactPhone: code(),
  contactDialCode: code(),
  port,
  /** On the pickup address only. */
  depot,
});

const laterCharge = record({
  id,
  serviceName: text,
  serviceFee: amount,
  status: number,
});

const detail = record({
  oceanLandFreightFee: line,
  extraLoadingServicesFee: shown(line),
  onlinePaymentServiceFee: shown(line),
  onlinePaymentFeeAdditionalServices: list(shown(record({ fee: line, status: number }))),
  /** An edit adds it to the new total. */
  reimbursementFee: amount,
  adminFee: shown(line),
  totalPrice: amount,
  totalPaid: amount,
  customerCurrency: text,
  isChangedOceanFee: flag,
  paymentStatus: needed(code()),
  paidAt: dateTime,
  isPayNow: flag,
  isExistedVirtualAccount: flag,
  currentVirtualAccountNumber: code(),
  currentPaymentAmount: amount,
  currentPaymentInfo: text,
  loadingServicesSelected: flag,
  requireSignature: flag,
  electronicPodSelected: flag,
  isChangedTimeLine: flag,
  vehicleTypeId: id,
  isOuterCity: flag,
  outerCityPortAreaId: id,
  distance: number,
  totalDuration: number,
  transitTimeEta: number,
  additionalServices: list(laterCharge),
});

/** `imageUrl` is filled in on the device. */
const storedImage = record({ s3Key: text, imageUrl: text });

const truckStop = record({
  arrivedAt: dateTime,
  completedAt: dateTime,
  driverNote: text,
  signature: storedImage,
  proofPhotos: list(shown(storedImage)),
});

const driver = record({ id, name: text, phone: text, imageUrl: text, imgObjectKey: text });

/** A road booking linked to the shipment. */
const truckingLeg = record({
  ftlId: id,
  status: code(),
  driver,
  fleet: driver,
  vehicle: record({ licencePlate: text, truckMake: text, mode: text }),
  vehicleType: record({ name: text }),
  vehicleServiceType: record({ topViewIconUrl: text }),
  // Known by their places.
  locations: list(truckStop, {}),
  settings: record({
    chatEnable: flag,
    sendingEtaPeriod: number,
    timeToReviewChanges: number,
  }),
  reimbursements: list(
    shown(record({ id, reimbursement_name: text, fees: line, isConfirmed: flag })),
  ),
  /** Until then the price isn't final, and not asked for. */
  reviewTimeoutAt: needed(dateTime),
  isReimbursementConfirmed: flag,
  /** Set on the device after a confirmation, until the next load. */
  isWaitingForUpdateReimburse: flag,
});

const carrier = record({
  bookingNumber: id,
  status: text,
  vesselId: id,
  vesselName: text,
  voyageNumber: text,
  vesselDeparture: dateTime,
  vesselArrival: dateTime,
  etb: dateTime,
  closingTime: dateTime,
  arriveFinalDestination: dateTime,
  isVesselDeparted: flag,
  totalnmile: number,
  /** `uri` is filled in on the device. */
  electronicPodDocuments: list(shown(record({ xPath: text, uri: text }))),
});

const bookedItem = record({
  handlingUnitId: id,
  handlingUnitName: text,
  commodityId: id,
  commodityName: text,
  unitQuantity: number,
  length: number,
  width: number,
  height: number,
  weight: number,
  description: code(),
  additionalServices: given<unknown[]>(),
  /** `uri` is filled in on the device. */
  itemAttachmentFiles: list(
    record({ streamId: text, contentType: text, fileName: text, uri: text }),
  ),
});

const stage = record({
  stageId: number,
  status: number,
  completedTime: dateTime,
  subTitle: text,
  subTitleKey: text,
  params: given<Record<string, unknown>>(),
});

export const shipment = record({
  /** The stream id, which every request about the booking uses. */
  id: needed(id),
  code: id,
  account,
  createdAt: text,
  createdDate: text,
  createdBy: given<unknown>(),
  requestedAt: dateTime,
  canceledAt: dateTime,
  countryCode: text,
  referenceCode: text,
  title: text,
  isCreateByBp: flag,
  isWaitingDriver: flag,
  bookingMarkedAsFavorite: flag,
  serviceType: code<ServiceType>(),
  statusId: number,
  /** Its presence marks the booking as loaded. */
  statusValue: needed(code()),
  headerStatusId: number,
  headerStatus: text,
  headerTitle: text,
  stages: list(stage),
  pickupDate: dateTime,
  pickupAddress: address,
  destinationAddresses: list(address),
  items: list(bookedItem),
  schedule: sailingGroup,
  contractDetailId: id,
  vesselDeparture: text,
  detail,
  ftlRelation: truckingLeg,
  providerRelation: carrier,
  /** JSON text. */
  paymentMethod: given<string>(),
  goodsInsurance: record({
    id,
    coverage: text,
    // Without a fee it would be free. Null shows no price.
    fee: (value, path) => shown(amount)(value, path) ?? null,
  }),
  allowToEditBookingTime: dateTime,
});

/** `editBefore` is the time until which the packages may be changed. */
export const cancelledToEdit = record({ statusId: number, editBefore: dateTime });

/** By now the edit is made: whatever this says, it must not be sent again. */
export const edited = shown(record({ data: record({ statusId: number }) }));

/** What the driver claims. `isChecked` is the customer's mark: such a claim is disputed. */
const claim = record({
  id,
  reimbursement_name: text,
  reimbursement_type: code(),
  /** The kind of claim. */
  vehicle_type_reimbursement_id: id,
  fees: amount,
  photo_urls: list(text),
  location_id: id,
  isChecked: flag,
});

export const claims = record({
  // The first stop is the pickup.
  location_reimbursements: list(record({ id, name: text, custom: list(claim) }), {}),
});
