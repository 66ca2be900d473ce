/*
 * Maps the name of each popup that stands in the sheet to its component. The popup host receives
 * the table from LayerFullScreen and picks the entry for the name in the store's slot; the
 * opener's childProps become the component's props. Toast and location note are absent because
 * LayerFullScreen draws them itself, without the sheet. The types tie a name to the props that its
 * component may expect, so adding a popup starts with its name and props and ends with an entry
 * here.
 */
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { BookingCancellation } from '@vehicle/features/cancellation/popups/BookingCancellation';
import { CancelBooking } from '@vehicle/features/cancellation/popups/CancelBooking';
import { CancelPayment } from '@vehicle/features/cancellation/popups/CancelPayment';
import { CancelReasonList } from '@vehicle/features/cancellation/popups/CancelReasonList';
import { CouldNotAssignYourBooking } from '@vehicle/features/cancellation/popups/CouldNotAssignYourBooking';
import {
  BookingCanceled,
  ChangesConfirmed,
  DriverAssigned,
  DriverNotAvailble,
} from '@vehicle/features/cancellation/popups/driverOutcomes';
import { EditBooking } from '@vehicle/features/cancellation/popups/EditBooking';
import { LastMinuteCancelFee } from '@vehicle/features/cancellation/popups/LastMinuteCancelFee';
import { LetUsHelp } from '@vehicle/features/cancellation/popups/LetUsHelp';
import { PayCancelFee } from '@vehicle/features/cancellation/popups/PayCancelFee';
import { AssignDriverAvailable } from '@vehicle/features/driverPreference/popups/AssignDriverAvailable';
import {
  ConfirmNewPickupTime,
  ConfirmUnassignDriver,
  DriverNotAvailbleForAssign,
} from '@vehicle/features/driverPreference/popups/questions';
import { RequirementsNotMet } from '@vehicle/features/driverPreference/popups/RequirementsNotMet';
import { ConfirmationDialog } from '@vehicle/features/firstStep/popups/ConfirmationDialog';
import { DateTimePicker } from '@vehicle/features/firstStep/popups/DateTimePicker';
import { FirstStepEyePopup } from '@vehicle/features/firstStep/popups/FirstStepEyePopup';
import { DriverImagePreview } from '@vehicle/features/liveTracking/popups/DriverImagePreview';
import { DriverInTransit } from '@vehicle/features/liveTracking/popups/DriverInTransit';
import { NewDriverAssigned } from '@vehicle/features/liveTracking/popups/NewDriverAssigned';
import { Timeline } from '@vehicle/features/liveTracking/popups/Timeline';
import {
  PaymentTimeExpired,
  PaymentTippingTimeExpired,
} from '@vehicle/features/payment/popups/PaymentTimeExpired';
import { PendingEditsPayment } from '@vehicle/features/payment/popups/PendingEditsPayment';
import { ReimburseDriver } from '@vehicle/features/payment/popups/ReimburseDriver';
import { BanOrFavorite } from '@vehicle/features/rating/popups/BanOrFavorite';
import { RateExperience } from '@vehicle/features/rating/popups/RateExperience';
import { ChangeBillAccount } from '@vehicle/features/stepThree/popups/ChangeBillAccount';
import { ForceRefreshDialog } from '@vehicle/features/stepThree/popups/ForceRefreshDialog';
import { PaymentGatewayIssue } from '@vehicle/features/stepThree/popups/PaymentGatewayIssue';
import { SubmitEdits } from '@vehicle/features/stepThree/popups/SubmitEdits';
import { UpdatePricePopup } from '@vehicle/features/stepThree/popups/UpdatePricePopup';
import { ChangingBookingDetail } from '@vehicle/features/stepTwo/popups/ChangingBookingDetail';
import { ConfirmRemoveAttachmentPopup } from '@vehicle/features/stepTwo/popups/ConfirmRemoveAttachmentPopup';
import { Dropdown } from '@vehicle/features/stepTwo/popups/Dropdown';
import { OptionsSelectFilePopup } from '@vehicle/features/stepTwo/popups/OptionsSelectFilePopup';
import { SortSubAccountTag } from '@vehicle/features/subAccounts/popups/SortSubAccountTag';
import { SubAccountTag } from '@vehicle/features/subAccounts/popups/SubAccountTag';
import { ActionNeeded } from '@vehicle/features/vendorTipping/popups/ActionNeeded';
import { VendorTippingPopup } from '@vehicle/features/vendorTipping/popups/VendorTippingPopup';
import { MiniToolTip, MiniToolTipV2 } from '@vehicle/ui/price/MiniToolTip';
import { DemanAdjustment, PlatformFee, SpecialAdjustment } from '@vehicle/ui/price/priceDialogs';
import { SettlementsPopup } from '@vehicle/ui/price/SettlementsPopup';
import type { ComponentType } from 'react';
import { EyePopup } from './EyePopup';
import { DriverNotMatchRequirement, ServerMaintenance } from './notices';

/** Nobody opens these; a sheet without content would show. */
type Undrawn =
  | LAYER_NAME.CONTACT_DIALOG
  | LAYER_NAME.LIMIT_COD_DIALOG
  | LAYER_NAME.LOCATION_PERMISSION_CUSTOM_POPUP;
/** These don't stand in the sheet. */
type WithoutSheet = LAYER_NAME.CUSTOM_TOAST | LAYER_NAME.LOCATION_NOTE;

/**
 * Complete by construction: a new name fails the type check until it has an entry or joins one of
 * the two excluded groups, and an entry for an excluded name fails too. A component that requires
 * props which LayerProps doesn't list for its name is refused as well. Each value is a function
 * that returns the component, so the imported binding is read at the call; with an import cycle, a
 * direct reference could be stored while still undefined.
 */
type Views = {
  [Name in Exclude<LAYER_NAME, Undrawn | WithoutSheet>]: () => ComponentType<LayerProps<Name>>;
};

/** Each popup's view, which is loaded when it is first shown. */
export const views: Views = {
  // This name has the number 0, so code that looks an entry up must not test the name for
  // truthiness.
  [LAYER_NAME.TIMELINE]: () => Timeline,
  [LAYER_NAME.DRIVER_IN_TRANSIT]: () => DriverInTransit,
  [LAYER_NAME.NEW_DRIVER_ASSIGNED]: () => NewDriverAssigned,
  [LAYER_NAME.DRIVER_IMAGE_PREVIEW]: () => DriverImagePreview,
  [LAYER_NAME.SETTLEMENT_POPUP]: () => SettlementsPopup,
  [LAYER_NAME.MINI_TOOLTIP]: () => MiniToolTip,
  [LAYER_NAME.MINI_TOOLTIP_V2]: () => MiniToolTipV2,
  // Its opener may bring an onClose of its own, and then the dialog stays open after its button
  // was pressed.
  [LAYER_NAME.DEMAND_ADJUSTMENT]: () => DemanAdjustment,
  [LAYER_NAME.SPECIAL_ADJUSTMENT]: () => SpecialAdjustment,
  [LAYER_NAME.COULD_NOT_ASSIGN_YOUR_BOOKING]: () => CouldNotAssignYourBooking,
  // This and the next three report what became of the booking or its driver, and share one source
  // file.
  [LAYER_NAME.CANCELED_BOOKING]: () => BookingCanceled,
  [LAYER_NAME.DRIVER_ASSIGNED]: () => DriverAssigned,
  [LAYER_NAME.DRIVER_NOT_AVAIBLE]: () => DriverNotAvailble,
  [LAYER_NAME.CHANGES_CONFIRMED]: () => ChangesConfirmed,
  [LAYER_NAME.EDIT_BOOKING]: () => EditBooking,
  [LAYER_NAME.CANCEL_2C2P_PAYMENT]: () => CancelPayment,
  // Name and component differ here: the popup that sends the user to customer service is
  // CancelBooking.
  [LAYER_NAME.CONTACT_WITH_CS_TO_CANCEL]: () => CancelBooking,
  // This and the next both receive penaltyFee: the first speaks of a fee that a cancellation would
  // cost, the second of one that is now due.
  [LAYER_NAME.LAST_MINUTE_CANCEL_FEE]: () => LastMinuteCancelFee,
  [LAYER_NAME.PAY_CANCEL_FEE]: () => PayCancelFee,
  [LAYER_NAME.CANCEL_REASON]: () => CancelReasonList,
  [LAYER_NAME.LET_US_HELP]: () => LetUsHelp,
  [LAYER_NAME.BOOKING_CANCELLATION]: () => BookingCancellation,
  [LAYER_NAME.RATE_EXPERICENCE]: () => RateExperience,
  [LAYER_NAME.BAN_OR_FAVORITE]: () => BanOrFavorite,
  // The wrapper from this folder, not the common component: it clears the item types that have no
  // role in this module and opens links through the module's own web page helper.
  [LAYER_NAME.EYE_POPUP]: () => EyePopup,
  [LAYER_NAME.DROP_DOWN]: () => Dropdown,
  [LAYER_NAME.OPTIONS_SELECT_FILE]: () => OptionsSelectFilePopup,
  [LAYER_NAME.CONFIRM_REMOVE_ATTACHMENT]: () => ConfirmRemoveAttachmentPopup,
  [LAYER_NAME.REQUIREMENTS_NOT_MET]: () => RequirementsNotMet,
  // Differs from DRIVER_NOT_AVAIBLE above: this one comes up while a driver is being chosen, that
  // one after a driver dropped out of a booking.
  [LAYER_NAME.DRIVER_NOT_AVAIBLE_FOR_ASSIGN]: () => DriverNotAvailbleForAssign,
  [LAYER_NAME.CONFIRM_UNASSIGN_DRIVER]: () => ConfirmUnassignDriver,
  [LAYER_NAME.CONFIRM_NEW_PICKUP_TIME]: () => ConfirmNewPickupTime,
  [LAYER_NAME.ASSIGN_DRIVER_AVAILABLE]: () => AssignDriverAvailable,
  [LAYER_NAME.DATE_TIME_PICKER]: () => DateTimePicker,
  [LAYER_NAME.CHANGING_BOOKING_DETAILS]: () => ChangingBookingDetail,
  // Separate from EYE_POPUP, with a component of its own for the first step.
  [LAYER_NAME.FIRST_STEP_EYE_POPUP]: () => FirstStepEyePopup,
  // Imported from the stepThree feature. This folder has a component of the same name, so check
  // the import before changing either.
  [LAYER_NAME.FORCE_REFRESH_DIALOG]: () => ForceRefreshDialog,
  [LAYER_NAME.SORT_SUB_ACCOUNT_TAG]: () => SortSubAccountTag,
  [LAYER_NAME.SUB_ACCOUNT_TAG]: () => SubAccountTag,
  [LAYER_NAME.CHANGE_BILLING_ACCOUNT]: () => ChangeBillAccount,
  [LAYER_NAME.PAYMENT_GAYWAY_ISSUSE]: () => PaymentGatewayIssue,
  [LAYER_NAME.SUBMIT_EDITS]: () => SubmitEdits,
  // Its text depends on the drop-offs in the form: above the company's limit it mentions the
  // destinations as well as the price.
  [LAYER_NAME.UPDATE_PRICE]: () => UpdatePricePopup,
  // This and the next show a message from the server and expect it in childProps.
  [LAYER_NAME.SERVER_MAINTENANCE]: () => ServerMaintenance,
  [LAYER_NAME.INVALID_ASSIGN_DRIVER]: () => DriverNotMatchRequirement,
  [LAYER_NAME.CONFIRMATION_DIALOG]: () => ConfirmationDialog,
  [LAYER_NAME.PLATFORM_FEE]: () => PlatformFee,
  // This is for the booking's own payment, the next for that of a tip; both come from one source
  // file.
  [LAYER_NAME.PAYMENT_TIME_EXPIRED]: () => PaymentTimeExpired,
  [LAYER_NAME.PAYMENT_TIPPING_TIME_EXPIRED]: () => PaymentTippingTimeExpired,
  [LAYER_NAME.PENDING_EDIT_PAYMENT]: () => PendingEditsPayment,
  [LAYER_NAME.REIMBURSEMENT_DRIVER]: () => ReimburseDriver,
  // Asks the user to add the tip again after the booking has changed.
  [LAYER_NAME.ACTION_NEEDED]: () => ActionNeeded,
  [LAYER_NAME.VENDOR_TIPPING]: () => VendorTippingPopup,
};
