import type { Read } from '@common/api/read';
import type { AddressComponent } from '@common/state/actions';
import type { Id } from '@common/state/types';
import type { footNotes } from '@vehicle/booking/state/answers';
import type { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import type * as answers from '../answers';
import type * as extras from '../extras/answers';

/** A list as the state keeps it: the server's order, and each item by its id. */
export type Keyed<Item> = { ids: Id[]; byId: Record<Id, Item> };
export type KeyedList<Item> = { data: Keyed<Item> };

/** Chosen, typed or counted; typed amounts carry the separators of the country. */
export type SelectedAmount = number | string | null;

export type PricingOption = Read<typeof extras.pricingOption>;

type Chosen<Item> = Omit<Item, 'selected_amount'> & { selected_amount?: SelectedAmount };

export type ExtraRequirement = Chosen<Read<typeof extras.extraRequirement>> & {
  // --- Added by the app ---
  /** The option that was chosen before the list was loaded again. */
  pricingSelectedId?: Id;
  /** The extra's own id in the booking that is edited. */
  editExtraId?: Id;
  isEditting?: boolean;
  extra_requirement_pricing_id?: Id;
  display_level_price?: string | null;
};

export type CustomReimbursement = Chosen<Read<typeof extras.customReimbursement>> & {
  // --- Added by the app ---
  isEditting?: boolean;
  isDuplicate?: boolean;
};

export type Badge = Chosen<Read<typeof extras.badge>>;

export type FeeSwitches = {
  allow_tolls_fees?: boolean | null;
  allow_parking_fees?: boolean | null;
  allow_waiting_time_fees?: boolean | null;
};
/** The reimbursements that every company can switch on and off. */
export type StaticReimbursement = 'toll' | 'parking' | 'waitingTime';
type ExtraServicesRest = Read<typeof extras.extraServicesRest>;
export type CompanySettings = NonNullable<ExtraServicesRest['company_settings']>;

/** The extras that a vehicle type offers, as the server lists them. */
export type ExtraServicesReply = Read<typeof extras.extraServices>;

/** What each of the lists holds. */
export type GroupItems = {
  extra_requirements: ExtraRequirement;
  extra_requirements_negative_position: ExtraRequirement;
  custom_reimbursements: CustomReimbursement;
  company_badges: Badge;
  vehicle_type_badges: Badge;
};
export type Group = keyof GroupItems;
export type ExtrasGroup = 'extra_requirements' | 'extra_requirements_negative_position';
export type BadgeGroup = 'company_badges' | 'vehicle_type_badges';

export type ExtraServices = ExtraServicesRest & { [Name in Group]?: KeyedList<GroupItems[Name]> };

/** The extras with what they add up to. */
export type ExtraServicesResult = ExtraServices & {
  countMoreSectionSelected: number;
  totalExtrasPrice: number;
  totalReimbursementPrice: number;
  hasReimbursements: boolean;
  /** Earlier choices were dropped. */
  resetExtraServices: boolean;
};

export type AssignDriverType = (typeof ASSIGN_DRIVER_TYPE)[keyof typeof ASSIGN_DRIVER_TYPE];

export type BlockedTimes = Read<typeof answers.blockedTimes>;
export type BlockingInterval = NonNullable<BlockedTimes['data']>[number];

/** A driver whom the customer may choose. */
export type PreferenceDriver = NonNullable<DriverPage['data']>[number] & {
  // --- Added by the app ---
  blockingTime?: BlockedTimes;
  /** His free times are shown. */
  showBlock?: boolean;
  isFromSearching?: boolean;
  /** The free time that was picked for this booking, in ISO 8601. */
  assignedTime?: string;
};

export type DriverFlow = 'new' | 'loadMore';

export type DriverPage = Read<typeof answers.driverPage>;

export type DriverSection = {
  title: 'recentlyAssigned' | 'all';
  data: PreferenceDriver[];
  hideHeader?: boolean;
};

export type PreferenceDriverList = Omit<DriverPage, 'data'> & {
  /** Null until the first page has come. */
  data: DriverSection[] | null;
  isSearching?: boolean;
  isRefreshing?: boolean;
};

/** A file of the booking. An empty record is an empty slot. */
export type AttachmentSlot = {
  id?: Id;
  /** On the device, and on the server. */
  document_uri?: string;
  document_url?: string | null;
  document_content_type?: string | null;
  document_file_name?: string | null;
  /** Bytes. */
  document_file_size?: number | null;
  allow_to_delete?: boolean | null;
};

/** What the account brings for every booking: untouched, it goes with the account. */
export type AccountDefaults = {
  note: string | null;
  files: AttachmentSlot[];
  /** Where signed documents are sent. */
  returnAddress?: DocumentReturnAddress | null;
};

/** Where signed documents go back to. */
export type DocumentReturnAddress = {
  latitude?: number;
  longitude?: number;
  recipient_name?: string;
  recipient_phone?: string;
  address?: string;
  address_1?: string;
  postal_code?: string;
  city?: string;
  state?: string;
  notes?: string;
  address_components?: AddressComponent[] | null;
  [field: string]: unknown;
};

/** The same address, as its form holds it. */
export type DocumentReturnForm = {
  name?: string;
  address?: string;
  phone?: { dialCode?: string; phone?: string };
  postalCode?: string;
  optionalNoteToDriver?: string;
  addressComponents?: AddressComponent[] | null;
  city?: string;
  state?: string;
  latitude?: number;
  longitude?: number;
};

export type DocumentHandling = {
  latitude?: number;
  longitude?: number;
  last_drop_off_latitude?: number;
  last_drop_off_longitude?: number;
};
export type CodPodStop = {
  latitude?: number;
  longitude?: number;
  cod_invoice_fees?: number;
  need_cod?: boolean;
  need_pod?: boolean;
};
export type CodPodChoices = {
  /** Papers travel back to an address. */
  document_handling?: DocumentHandling;
  locations?: CodPodStop[];
  /** Says nothing of a failure. */
  disablePopup?: boolean;
};

export type TallyResponse = Read<typeof answers.tally>;

export type DiscountCodeState = {
  /** As it was typed. */
  code: string;
  status: 'valid' | 'error';
  discountInvalidMessage?: string | null;
};

export type DiscountReply = Read<typeof answers.discount>;
export type DiscountVerdict = DiscountReply & { discountCode: string; userId?: Id; companyId?: Id };

export type PriceRecord = Read<typeof answers.price> & {
  // --- Added by the app ---
  showSubtotal?: boolean;
  showUseCredit?: boolean;
  showReimbursement?: boolean;
  hasCODorPOD?: boolean;
};

export type PaymentToPresign = Read<typeof answers.paymentToPresign>;

export type PricingResponse = Omit<Read<typeof answers.pricing>, 'object'> & {
  object?: PriceRecord | null;
};

/** Only a company's customer has cashback. */
export type Wallets = { creditAmount: number; cashbackAmount?: number };

export type FootNotesReply = Read<typeof footNotes>;
export type AreaSettings = Read<typeof answers.areaSettings>;
