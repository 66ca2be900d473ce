import type { Id, Received } from '@common/state/types';
import type { ServiceType } from '../../core/constants';
import type {
  GoodItemValues,
  LclDepot,
  LclPoint,
  LclPortData,
  VesselScheduleGroup,
} from '../createBooking/types';
import type { TextItem, VaBank } from '../serverConfig/types';

type Texts<Name extends string> = Received<Record<Name, string>>;
type Flags<Name extends string> = Received<Record<Name, boolean>>;
type Numbers<Name extends string> = Received<Record<Name, number>>;

type LclAccount = Received<Record<'customerId' | 'companyId' | 'staffId', Id>> &
  Texts<
    | `${'customer' | 'company'}${'Name' | 'Phone' | 'Email'}`
    | 'staffName'
    | 'staffEmail'
    | 'deviceInfo'
  >;

export type LclAddressEntry = Received<{
  id: Id;
  location: LclPoint;
  /** The address components as JSON text. */
  jsonAddress: string;
  addMe: boolean;
  port: LclPortData;
  /** On the pickup address only. */
  depot: LclDepot;
}> &
  Texts<'addressType' | 'address' | 'note' | 'contactName' | 'contactPhone' | 'contactDialCode'>;

export type LclDetail = Numbers<
  | 'oceanLandFreightFee'
  | 'extraLoadingServicesFee'
  | 'onlinePaymentServiceFee'
  | 'reimbursementFee'
  | 'adminFee'
  | 'totalPrice'
  | 'totalPaid'
  | 'currentPaymentAmount'
  | 'totalDuration'
> &
  Flags<
    | 'isChangedOceanFee'
    | 'isPayNow'
    | 'isExistedVirtualAccount'
    | 'loadingServicesSelected'
    | 'requireSignature'
    | 'electronicPodSelected'
    | 'isChangedTimeLine'
  > &
  Texts<'customerCurrency' | 'paymentStatus' | 'paidAt' | 'currentVirtualAccountNumber'> &
  Received<{
    currentPaymentInfo: string;
    onlinePaymentFeeAdditionalServices: Numbers<'fee' | 'status'>[];
    vehicleTypeId: Id;
    distance: number | string;
    transitTimeEta: number | string;
    additionalServices: Received<{
      id: Id;
      serviceName: string;
      serviceFee: number | string;
      status: number;
    }>[];
  }>;

/** `imageUrl` is filled in on the device. */
export type StoredImage = Texts<'s3Key' | 'imageUrl'>;

export type TruckingStop = Texts<'arrivedAt' | 'completedAt' | 'driverNote'> &
  Received<{ signature: StoredImage; proofPhotos: (StoredImage | null)[] }>;

export type LclDriver = Received<{ id: Id }> &
  Texts<'name' | 'phone' | 'imageUrl' | 'imgObjectKey'>;

/** The trucking leg: a road booking linked to the shipment. */
type FtlRelation = Received<{
  ftlId: Id;
  status: string;
  driver: LclDriver;
  fleet: LclDriver;
  vehicle: Texts<'licencePlate' | 'truckMake' | 'mode'>;
  vehicleType: Texts<'name'>;
  vehicleServiceType: Texts<'topViewIconUrl'>;
  locations: (TruckingStop | null)[];
  settings: Flags<'chatEnable'> & Numbers<'sendingEtaPeriod' | 'timeToReviewChanges'>;
  reimbursements: Received<{
    id: Id;
    reimbursement_name: string;
    fees: number;
    isConfirmed: boolean;
  }>[];
  reviewTimeoutAt: string;
  isReimbursementConfirmed: boolean;
  /** Set on the device after a confirmation, until the next load. */
  isWaitingForUpdateReimburse: boolean;
}>;

/** The carrier's side. */
type ProviderRelation = Received<{
  bookingNumber: Id;
  vesselId: Id;
  isVesselDeparted: boolean;
  totalnmile: number | string;
  /** `uri` is filled in on the device. */
  electronicPodDocuments: (Texts<'xPath' | 'uri'> | null)[];
}> &
  Texts<
    | 'status'
    | 'vesselName'
    | 'voyageNumber'
    | 'vesselDeparture'
    | 'vesselArrival'
    | 'etb'
    | 'closingTime'
    | 'arriveFinalDestination'
  >;

type Measure = 'length' | 'width' | 'height' | 'weight' | 'unitQuantity';
export type BookedItem = Received<
  Omit<GoodItemValues, Measure | 'handlingName'> &
    Record<Measure, number | string> & { handlingUnitName: string }
>;

export type LclStage = Numbers<'stageId' | 'status'> &
  Texts<'completedTime' | 'subTitle' | 'subTitleKey'> &
  Received<{ params: Record<string, unknown> }>;

export type LclPaymentMethod = Received<{ method: string; bankInfo: VaBank }>;

export type LclBookingDetail = Received<{
  /** The stream id, which every request about the booking uses. */
  id: Id;
  code: Id;
  account: LclAccount;
  createdBy: unknown;
  pickupAddress: LclAddressEntry;
  destinationAddresses: LclAddressEntry[];
  detail: LclDetail;
  ftlRelation: FtlRelation;
  providerRelation: ProviderRelation;
  items: BookedItem[];
  paymentMethod: LclPaymentMethod;
  schedule: VesselScheduleGroup;
  serviceType: ServiceType;
  statusId: number;
  /** Its presence marks the booking as loaded. */
  statusValue: string;
  headerStatusId: number;
  stages: LclStage[];
  goodsInsurance: Received<{ id: Id; coverage: string; fee: number }>;
  contractDetailId: Id;
  /** Set on the device, and kept across loads. */
  notificationEventName: string;
  /** Set on the device, and kept across loads. */
  breakTime: (TextItem & Received<{ itemNo: Id }>)[];
}> &
  Flags<'isCreateByBp' | 'isWaitingDriver' | 'bookingMarkedAsFavorite'> &
  Texts<
    | 'createdAt'
    | 'createdDate'
    | 'requestedAt'
    | 'canceledAt'
    | 'countryCode'
    | 'pickupDate'
    | 'referenceCode'
    | 'title'
    | 'headerStatus'
    | 'headerTitle'
    | 'vesselDeparture'
    | 'allowToEditBookingTime'
  >;

/** As the server sends it: the payment method is JSON text. */
export type ReceivedBooking = Omit<LclBookingDetail, 'paymentMethod'> & Texts<'paymentMethod'>;

export type LocationNote = { note: string; addressType: 'Pickup' | 'Destination' };
export type DepotInstruction = Pick<LclDepot, 'instructionFileName' | 'instructionDownloadUrl'>;

/** What the driver claims. `isChecked` is the customer's mark: such a claim is disputed. */
export type ReimbursementItem = Received<{
  id: Id;
  reimbursement_name: string;
  reimbursement_type: string;
  /** The kind of claim. */
  vehicle_type_reimbursement_id: Id;
  fees: number;
  photo_urls: string[];
  location_id: Id;
  isChecked: boolean;
}>;

export type LocationReimbursements = Received<{
  id: Id;
  name: string;
  custom: ReimbursementItem[];
}>;

/** `editBefore` is the time until which the packages may be changed. */
export type CancelledToEdit = Received<{ statusId: number; editBefore: string }>;
