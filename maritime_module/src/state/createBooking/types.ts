import type { Read } from '@common/api/read';
import type { LclAddress } from '@common/booking/seaPlaces';
import type { Id, Received, ServerPopup } from '@common/state/types';
import type { ServiceType } from '@maritime/core/constants';
import type { BookingFlow } from '@maritime/core/navigation';
import type { LclDetail } from '../bookingDetail/types';
import type * as answers from './answers';

export type LclPoint = { latitude?: number; longitude?: number };

/** A door. `checkedOSA` tells whether `isInside` is known. */
export type LclLocationData = Omit<LclAddress, 'portId'>;

export type LclPortData = LclLocationData &
  Received<{
    portId: Id;
    /** The port's UN code. */
    unPortId: Id;
    portName: string;
    portNameId: string;
    cityName: string;
    infoLink: string;
  }>;

export type LclContact = {
  /** The note on the location. */
  locationDetail: string;
  /** The national number, without the calling code. */
  contactPhone: string;
  contactName: string;
  /** Digits without "+". */
  contactDialCode: string;
  /** The signed-in customer is the contact. */
  addMe?: boolean;
};

export type VesselScheduleInfo = Read<typeof answers.sailing>;
export type VesselScheduleGroup = Read<typeof answers.sailingGroup>;

export type LclDepot = Read<typeof answers.depot>;
export type ShipScheduleResult = Read<typeof answers.sailings>;

export type WindowsByDay = answers.WindowsByDay;

export type LclTargetPrice = Read<typeof answers.targetPrice>;

/** `uri` is the picked file's own address, or a stored file's download address. */
export type LclItemAttachment = Received<{
  streamId: string;
  contentType: string;
  fileName: string;
  uri: string;
}>;

/** Centimetres and kilograms for one package, as typed. */
export type GoodItemValues = {
  handlingUnitId: Id;
  handlingName?: string | null;
  unitQuantity: string;
  length: string;
  width: string;
  height: string;
  weight: string;
  /** Absent on an item taken from a booking that had none. */
  description?: string;
  additionalServices: unknown[];
  commodityId: Id;
  commodityName?: string | null;
  /** Null while a file is on its way, and after that has failed. */
  itemAttachmentFiles: (LclItemAttachment | null)[];
};
export type ItemField = keyof GoodItemValues;
export type ItemErrorName = ItemField | 'dimension';

export type GoodItem = GoodItemValues & {
  errors?: Partial<Record<ItemErrorName, boolean>>;
  isExpanded?: boolean;
};

export type AttachmentSlot = { itemIndex: number; fileIndex: number };

export type CreatedBooking = Read<typeof answers.draft>;

type DraftBooking = Pick<CreatedBooking, 'streamId' | 'account' | 'id' | 'code'> &
  Received<{ pickupId: Id; destinationId: Id; createdAt: string }>;

export type LastCompletedBooking = Received<{
  serviceType: ServiceType;
  countryCode: string;
  address: Received<{
    pickup: Received<{
      address: string;
      location: LclPoint;
      jsonAddress: string;
      port: LclPortData;
    }>;
  }>;
}>;

type ExtraServices = Read<typeof answers.extraServices>;
export type CustomReimbursement = NonNullable<ExtraServices['custom_reimbursements']>[number];

export type ExtraServicesResult = {
  extraServices?: unknown[] | null;
  vehicleTypeId?: Id | null;
  timeType?: string | null;
};

export type PickupTimeResult = {
  pickupTime?: WindowsByDay;
  pickupTimeSelected: string;
  scheduleInfoValid?: unknown;
};

export type ShipSchedule = {
  isLoading: boolean;
  data: VesselScheduleInfo[];
  vesselScheduleGroups: VesselScheduleGroup[];
  /** That there are none is then not known. */
  hasFailed?: boolean;
};

export type BookingForm = {
  flow: BookingFlow;
  defaultHandingUnit: unknown;
  geolocation: { query?: number[]; feature?: { placeName?: string }[] };
  pickupTime: { isLoading: boolean; time?: WindowsByDay };
  loadingServicesSelected?: boolean | null;
  /** What a clock at the pickup shows, "YYYY-MM-DDTHH:mm:ss". */
  pickupTimeSelected: string;
  shipSchedule: ShipSchedule;
  serviceType: ServiceType | null;
  /** A door has none of a port's own fields. */
  pickUpAddress: LclPortData | null;
  destinationAddress: LclLocationData | null;
  pickupContact: LclContact;
  destinationContact: LclContact;
  requireSignature?: boolean | null;
  items: GoodItem[];
  transportTypeId: { data: Id; isError: boolean };
  targetPrice: { isLoading: boolean; data: LclTargetPrice | null };
  /** Only grows: each field checks itself again when it does. */
  forceValidationFlag: number;
  draftBooking: DraftBooking | null;
  departPort?: LclPortData | null;
  berthingPort?: LclPortData | null;
  departDepot?: LclDepot | null;
  /** Positions in `shipSchedule.data`. */
  activeSchedules: number[];
  /** "Invoice", or a bank's code. */
  payMethod?: string | null;
  extraServices: unknown[];
  /** The truck of the booking that is being edited. */
  vehicleTypeId?: Id | null;
  goodsInsurance?: Id;
  /** 1 while the insurance's policy is accepted, else 0. */
  goodsInsuranceStatus: number;
  checkedPolicies: boolean[];
  contractDetailId?: Id | null;
  custom_reimbursements: CustomReimbursement[];
  /** The sailings of the booking that is being edited or duplicated. An edit by other ports has none. */
  selectedSchedules?: VesselScheduleGroup | null;
  /** An edited shipment's own sailings, and the ports that they are for. */
  booked?: { sailings?: VesselScheduleGroup | null; ports: (Id | null | undefined)[] };
  previousScheduleForEditMode?: VesselScheduleGroup;
  electronicPodSelected?: boolean | null;
  /** Charges that the edited booking already carries. */
  additionalServices?: LclDetail['additionalServices'];
  popupAreaBySection: ServerPopup[];
  scheduleInfoValid?: unknown;
  isOuterCity?: boolean | null;
  outerCityPortAreaId?: Id | null;
  /** What the form holds has become a booking. */
  isBooked?: boolean;
  /** By operation, the request that the form waits for. Any other's answer is dropped. */
  requests: Record<string, string>;
  /** Files on their way. Each follows its slot when cards or files before it are removed. */
  uploads: (AttachmentSlot & { id: string })[];
};

/** A booking as form values, for an edit or a duplicate. */
export type FormSnapshot = Partial<Omit<BookingForm, 'flow' | 'requests' | 'uploads'>>;

export type EditType = 'Major' | 'Minor' | 'N/A';
