import type { AddressComponent } from '@common/state/actions';
import type { Id, ServerPopup } from '@common/state/types';
import type { BottomSheetProps } from '@common/ui/BottomSheet';
import type {
  ExtraRequirementLocation,
  FirstStepLocation,
  VehicleTypeSettings,
} from '@vehicle/features/firstStep/types';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type {
  ASSIGN_DRIVER_TYPE,
  FtlStatus,
  FtlTimeType,
  LOCATION_STATUS,
  POPUP_TYPE,
  TALLY_STATUS,
  USER_ROLE,
} from './enums';
import type { LAYER_NAME } from './layerNames';

// --- The booking, as the server sends it ---

/** The server may know more values than this version of the app. */
type Known<Value extends string> = Value | (string & {});
type TallyStatus = (typeof TALLY_STATUS)[keyof typeof TALLY_STATUS];
/** One time, or the earliest and the latest of a window. */
export type EstimateValues = (number | string)[];

/** The server puts these into the booking or into its `tally_info`. */
type TallyFields = {
  tally_enabled?: boolean | null;
  current_estimate_status?: Known<TallyStatus> | null;
  current_estimate_values?: EstimateValues | null;
  original_estimate_values?: EstimateValues | null;
  last_drop_off_arrived_at?: number | null;
};

/** One stop. Times are seconds as a rule. */
export type BookingLocation = {
  id?: Id;
  name?: string | null;
  latitude?: number;
  longitude?: number;
  address_components?: AddressComponent[] | null;
  arrived_at?: number | null;
  /** 0 when not signed. */
  signature_updated_at?: number | null;
  has_signature?: boolean | null;
  /** Set once the stop is finished. */
  status?: Known<keyof typeof LOCATION_STATUS> | null;
  tally_info?: TallyFields | null;
  recipient_id?: Id | null;
  recipient_name?: string | null;
  recipient_name_original?: string | null;
  recipient_phone?: string | null;
  is_payer?: boolean | null;
  is_phone_mask?: boolean | null;
  contact_id?: Id | null;
  description?: string | null;
  contact?: Record<string, unknown> | null;
  extra_requirement_locations?: (ExtraRequirementLocation & { id?: Id })[] | null;
  need_cod?: boolean | null;
  need_pod?: boolean | null;
  cod_note?: string | null;
  pod_note?: string | null;
  cod_invoice_fees?: number | null;
};

type BookingVehicle = {
  plate_number?: string | null;
  vehicle_attributes?: { plate_number?: string | null; [attribute: string]: unknown } | null;
  vehicle_attributes_array?: { key: string; value?: unknown }[] | null;
};
type BookingDriver = {
  id?: Id;
  name?: string | null;
  phone?: string | null;
  driver_image_url?: string | null;
  vehicles?: BookingVehicle[] | null;
};
type FleetPartner = {
  id?: Id;
  name?: string | null;
  phone?: string | null;
  photo_url?: string | null;
};

/**
 * A whole-vehicle booking: the server's fields as they come, then what booking detail adds. Times
 * are seconds as a rule.
 */
export type VehicleBookingRecord = TallyFields & {
  id?: Id;
  /** Booked together with others. */
  batch_id?: Id | null;
  status?: Known<FtlStatus> | null;
  time_type?: Known<FtlTimeType> | null;
  display_time_type?: Known<FtlTimeType> | null;
  pickup_time?: number | null;
  accepted_at?: number | null;
  completed_at?: number | null;
  canceled_at?: number | null;
  updated_at?: number | null;
  review_changes_timeout_at?: number | null;
  is_major?: boolean | null;
  need_confirmation?: boolean | null;
  waiting_for_customer_confirmation?: boolean | null;
  canceled_by_driver?: boolean | null;
  canceled_by_customer?: boolean | null;
  /** The customer had chosen the driver. */
  is_assign_driver_booking?: boolean | null;
  /** What the customer is given for the trouble of a cancelled booking. */
  customer_sorry_credit_amount?: number | string | null;
  country_code?: string | null;
  currency?: string | null;
  total_distance?: number | null;
  total_fees?: number | null;
  display_total_fees?: number | string | null;
  payment_type?: string | null;
  payment_method_for_non_bp?: string | null;
  tally_info?: TallyFields | null;
  vehicle_type_transit_time_enabled?: boolean | null;
  service_type?: { id?: Id; name?: string; active_icon_url?: string } | null;
  vehicle_type?: { id?: Id; name?: string; settings?: VehicleTypeSettings | null } | null;
  vehicle?: BookingVehicle | null;
  driver?: BookingDriver | null;
  fleet_partner?: FleetPartner | null;
  /** Positions in `locations` at which the signed-in user receives. */
  recipient_dropoffs?: number[] | null;
  /** In route order, the pickup first. */
  locations?: BookingLocation[] | null;
  demand_adjustment_dynamic_text?: { text?: string; hyperlink_url?: string } | null;

  /** Opened through a follow token. */
  isInbound?: boolean;
  userRole?: USER_ROLE;
  isShowDriver?: boolean;
  isShowTrailingText?: boolean;
};

/** What the host needs to open the chat with driver or fleet. */
export type DriverChatPayload = {
  driver?: { id: number; name?: string; phone?: string; driver_image_url?: string };
  fleet_partner?: {
    id: number;
    name?: string;
    phone?: string;
    driver_image_url?: string;
    beta?: boolean;
  };
  ftl_relation_id: string;
  is_inbound: boolean;
  prefillText: string;
  media_chat_enable?: boolean;
  options: { wentFrom: 'bookingDetails' };
};

// --- Popups ---

/** What the module's dialog template draws. A button exists when it has a title. */
export type DialogTemplateInputs = {
  /** An image address, a packaged image or a drawing. */
  mainIcon?: ReactNode;
  title?: string;
  subTitle?: ReactNode;
  subTitlePaddingTop?: number;
  customCenterView?: ReactNode;
  address?: string;
  vehicle?: {
    avatar?: string;
    bookingId?: Id;
    cardBrandName?: string;
    pickupTime?: string;
    driverName?: string;
  };
  driver?: { plateNumber?: string; avatar?: string; name?: string };
  firstTitleBtn?: string;
  secondTitleBtn?: string;
  thirdTitleBtn?: string;
  onPressFirstBtn?: () => void;
  onPressSecondBtn?: () => void;
  onPressThirdBtn?: () => void;
  firstBtnContainerStyle?: StyleProp<ViewStyle>;
  secondBtnContainerStyle?: StyleProp<ViewStyle>;
  thirdBtnContainerStyle?: StyleProp<ViewStyle>;
  firstBtnTextStyle?: StyleProp<TextStyle>;
  secondBtnTextStyle?: StyleProp<TextStyle>;
  thirdBtnTextStyle?: StyleProp<TextStyle>;
  buttonGroupContainerStyle?: StyleProp<ViewStyle>;
  horizontalBtn?: boolean;
  bottomLabel?: string;
  bottomPadding?: number;
};

type None = { [input: string]: never };

type TooltipInputs = {
  /** The point on the screen that the tooltip points at. */
  position: { top: number; left: number };
  message: string;
  closeToolTip: () => void;
  testID?: string;
};

/** What each popup takes. Its view gets these, and an `onClose` that may be replaced here. */
type LayerInputs = {
  [LAYER_NAME.TIMELINE]: None;
  [LAYER_NAME.DRIVER_IN_TRANSIT]: None;
  [LAYER_NAME.NEW_DRIVER_ASSIGNED]: { booking: VehicleBookingRecord };
  [LAYER_NAME.DRIVER_IMAGE_PREVIEW]: { url: string };
  [LAYER_NAME.SETTLEMENT_POPUP]: None;
  [LAYER_NAME.MINI_TOOLTIP]: TooltipInputs;
  [LAYER_NAME.MINI_TOOLTIP_V2]: TooltipInputs;
  [LAYER_NAME.DEMAND_ADJUSTMENT]: DialogTemplateInputs;
  [LAYER_NAME.SPECIAL_ADJUSTMENT]: DialogTemplateInputs;
  [LAYER_NAME.SORT_SUB_ACCOUNT_TAG]: None;
  [LAYER_NAME.SUB_ACCOUNT_TAG]: { onPressSecondBtn: () => void };
  [LAYER_NAME.COULD_NOT_ASSIGN_YOUR_BOOKING]: { popupType: Known<keyof typeof POPUP_TYPE> };
  [LAYER_NAME.CANCELED_BOOKING]: None;
  [LAYER_NAME.DRIVER_ASSIGNED]: { title: string };
  [LAYER_NAME.DRIVER_NOT_AVAIBLE]: { forceCancelToEdit?: boolean; isBlockingTime?: boolean };
  [LAYER_NAME.CHANGES_CONFIRMED]: None;
  [LAYER_NAME.PAYMENT_TIME_EXPIRED]: None;
  [LAYER_NAME.PAYMENT_TIPPING_TIME_EXPIRED]: None;
  [LAYER_NAME.ACTION_NEEDED]: None;
  [LAYER_NAME.PENDING_EDIT_PAYMENT]: None;
  [LAYER_NAME.EDIT_BOOKING]: None;
  [LAYER_NAME.CANCEL_2C2P_PAYMENT]: None;
  [LAYER_NAME.REIMBURSEMENT_DRIVER]: { onback: () => void };
  [LAYER_NAME.BAN_OR_FAVORITE]: None;
  [LAYER_NAME.CONTACT_WITH_CS_TO_CANCEL]: { isCancelAndSave?: boolean; paymentRefundFee?: number };
  [LAYER_NAME.LAST_MINUTE_CANCEL_FEE]: { penaltyFee: number };
  [LAYER_NAME.PAY_CANCEL_FEE]: {
    penaltyFee: number;
    /** The status before the booking was cancelled. */
    bookingStatus?: Known<FtlStatus>;
    cancelLogId?: Id;
  };
  [LAYER_NAME.CANCEL_REASON]: { bookingStatus?: Known<FtlStatus> };
  [LAYER_NAME.LET_US_HELP]: { paymentRefundFee?: number };
  [LAYER_NAME.RATE_EXPERICENCE]: None;
  [LAYER_NAME.CONTACT_DIALOG]: None;
  /** `content` is a translation key. */
  [LAYER_NAME.CUSTOM_TOAST]: { content: string };
  [LAYER_NAME.EYE_POPUP]: { popup: ServerPopup };
  [LAYER_NAME.DROP_DOWN]: {
    /** Where the extra service stands in the module's state, stepping by dots. */
    selectorPath: string;
    onConfirm: (
      pricingId: Id | undefined,
      gapPrice: number,
      extra: {
        extraServiceID?: Id;
        extraServiceName?: string;
        amount: number;
        quantity: number;
        country: string;
      },
    ) => void;
  };
  [LAYER_NAME.OPTIONS_SELECT_FILE]: {
    selectFile: () => void;
    takePhoto: () => void;
    selectPhoto: () => void;
  };
  [LAYER_NAME.CONFIRM_REMOVE_ATTACHMENT]: { onYesBtnPress: () => void };
  [LAYER_NAME.REQUIREMENTS_NOT_MET]: { id: Id; driverName: string };
  [LAYER_NAME.DRIVER_NOT_AVAIBLE_FOR_ASSIGN]: { driverName: string; onScheduleTool: () => void };
  [LAYER_NAME.CONFIRM_UNASSIGN_DRIVER]: { driverName: string; onUnassignDriver: () => void };
  [LAYER_NAME.CONFIRM_NEW_PICKUP_TIME]: {
    driverName: string;
    time: string;
    onAssignDriver: () => void;
  };
  [LAYER_NAME.ASSIGN_DRIVER_AVAILABLE]: {
    type: (typeof ASSIGN_DRIVER_TYPE)['FAVORITE' | 'ASSIGN'];
    onNavigate: () => void;
  };
  [LAYER_NAME.DATE_TIME_PICKER]: {
    onOk: (time: Date) => void;
    currentTime?: Date;
    maximumTime?: Date;
    mininalTime?: Date;
    mode?: 'date' | 'time' | 'datetime';
    timeType?: FtlTimeType;
    showWarning?: boolean;
  };
  [LAYER_NAME.CHANGING_BOOKING_DETAILS]: { todo: () => void };
  [LAYER_NAME.FIRST_STEP_EYE_POPUP]: {
    data?: ServerPopup;
    isFullDay?: boolean;
    isSaver?: boolean;
    /** Route optimisation. */
    isOR?: boolean;
    /** Return trip. */
    isRT?: boolean;
    isShowButtons?: boolean;
    /** Not read: the sheet has an option of this name among its own. */
    turnOnAnimated?: boolean;
    negativeText?: string;
    positiveText?: string;
    onNegativePress?: () => void;
    onPositivePress?: () => void;
  };
  [LAYER_NAME.CHANGE_BILLING_ACCOUNT]: { disableConfirm: () => void };
  [LAYER_NAME.PAYMENT_GAYWAY_ISSUSE]: None;
  [LAYER_NAME.FORCE_REFRESH_DIALOG]: { message: string };
  [LAYER_NAME.UPDATE_PRICE]: None;
  [LAYER_NAME.SUBMIT_EDITS]: None;
  [LAYER_NAME.SERVER_MAINTENANCE]: { message: string };
  [LAYER_NAME.INVALID_ASSIGN_DRIVER]: { message: string };
  [LAYER_NAME.LOCATION_NOTE]: {
    note: string;
    placeholder?: string;
    /** Answer true when the driver is about to reach the stop. */
    onSave: (note: string, reply: (isDriverNear: boolean) => void) => void;
    onSendInChat?: (note: string) => void;
    iconLabel?: 'FR' | 'TO';
    /** 0 is the pickup. */
    position?: number;
    allowCloseByPressBack?: boolean;
  };
  [LAYER_NAME.CONFIRMATION_DIALOG]: { type: 'GPS' | 'TIME_ZONE' };
  [LAYER_NAME.LIMIT_COD_DIALOG]: None;
  [LAYER_NAME.VENDOR_TIPPING]: None;
  [LAYER_NAME.BOOKING_CANCELLATION]: None;
  [LAYER_NAME.PLATFORM_FEE]: DialogTemplateInputs;
  [LAYER_NAME.LOCATION_PERMISSION_CUSTOM_POPUP]: None;
};

/** Options of the sheet around a popup. `visible` is the slice's own. */
type LayerModalProps = Omit<BottomSheetProps, 'children'>;

type Closing = { onClose?: () => void };
type InputsOf<Name extends LAYER_NAME> = LayerInputs[Name] extends None
  ? { childProps?: Closing }
  : Record<never, never> extends LayerInputs[Name]
    ? { childProps?: LayerInputs[Name] & Closing }
    : { childProps: LayerInputs[Name] & Closing };

/** A popup with its own inputs: another popup's don't fit. */
export type OpenLayerRequest = {
  [Name in LAYER_NAME]: { name: Name; modalProps?: LayerModalProps } & InputsOf<Name>;
}[LAYER_NAME];

/** The module's one popup, as it is held. The empty name means none; 0 is a popup. */
export type LayerRequest = {
  name: LAYER_NAME | '';
  childProps?: Record<string, unknown>;
  modalProps: LayerModalProps;
};

/** What a popup's view receives. */
export type LayerProps<Name extends LAYER_NAME> = (LayerInputs[Name] extends None
  ? unknown
  : LayerInputs[Name]) & { onClose: () => void };

/** The sheet that says what is wrong with a location. */
export type OsaModalRequest = {
  isVisible: boolean;
  /** Outside the service area. */
  isOSA?: boolean;
  /** Outside the full-day zone. */
  isFMZErr?: boolean;
  /** The address was not recognised. */
  isDistanceErr?: boolean;
  isOutSideCountryErr?: boolean;
  /** An immediate booking reaches an extended area: offers to schedule it. */
  isChangeTimeType?: boolean;
  isPickup?: boolean;
  /** Picked for sea freight. */
  isLCL?: boolean;
  location?: Partial<FirstStepLocation>;
  locationKey?: string;
  locationIndex?: number;
  countryCode?: string;
  screen?: string;
};
