import type { FtlStatus, FtlTimeType } from '@common/booking/enums';
import type { HeldRequest, None, OpenRequestOf, PopupProps } from '@common/state/layerSlot';
import type { Id, ServerPopup } from '@common/state/types';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ASSIGN_DRIVER_TYPE, POPUP_TYPE } from './enums';
import type { LAYER_NAME } from './layerNames';
import type { Known, VehicleBookingRecord } from './types';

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
    bookingId?: Id | null;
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

type TooltipInputs = {
  /** The point on the screen that the tooltip points at. */
  position: { top: number; left: number };
  message: string;
  closeToolTip?: () => void;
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
  [LAYER_NAME.CANCEL_2C2P_PAYMENT]: { onLeave: () => void };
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
        extraServiceName?: string | null;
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
    /** iOS gives a date, Android milliseconds. */
    onOk: (time: Date | number) => void;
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
  [LAYER_NAME.CHANGE_BILLING_ACCOUNT]: {
    /** Confirm does nothing until the switch has ended. */
    disableConfirm: (until: Promise<void>) => void;
  };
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
    /** "FR", "TO" or the stop's number. */
    iconLabel?: string;
    /** The stop is the open booking's, not the form's. */
    fromDetail?: boolean;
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

export type OpenLayerRequest = OpenRequestOf<LayerInputs>;
export type LayerRequest = HeldRequest<LAYER_NAME>;
export type LayerProps<Name extends LAYER_NAME> = PopupProps<LayerInputs[Name]>;
