/*
 * Sends named events to three measuring services, all through
 * VehicleNativeFunction.trackMoengageEvent, whose last argument picks the service. What a customer
 * does while booking passes through send, which fixes that argument to 'moengage', while
 * reportToCampaigns sends one step twice, under a separate name for each of the two other
 * services. The trackers turn the app's values into the keys that go out, and some stay silent
 * when there is nothing to tell. No state is kept between calls.
 */
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { Id } from '@common/state/types';
import { VehicleNativeFunction } from './VehicleNativeFunction';

// What the services that receive these events call them: the spelling is theirs.

export const MOENGAGE_EVT = {
  RECIPIENT_USES_SHARE_TRACKING_IN_LIVE_TRACKING: 'Recipient uses Share Tracking in live tracking',
  CUSTOMER_CANCELS_SINGLE_BOOKING: 'Customer cancels single booking',
  CUSTOMER_CANCELS_BATCH_BOOKING: 'Customer cancels batch booking',
  CUSTOMER_CANCEL: 'Customer cancel',
  CUSTOMER_CANCEL_AND_SAVE: 'Customer cancel and save',
  CUSTOMER_CHOOSE_CS_HELP: 'Customer choose CS Help',
  CUSTOMER_CHOOSES_ONE_MORE_TRY: 'Customer chooses One More Try',
  CUSTOMER_CHOOSES_RETRY_WITH_LATER_TIME: 'Customer chooses Retry With Later Time',
  PAY_FOR_BOOKING_BUTTON_CLICK: 'Pay for booking button click',
  VA_NUMBER_COPY: 'VA number copy',
  PAYMENT_INSTRUCTIONS_ROW_EXPANDED: 'Payment Instructions row expanded',
  PAYMENT_INSTRUCTIONS_TABLE_EXPANDED: 'Payment Instructions table expanded',
  PAYMENT_BOOKING_DETAILS_BUTTON_CLICK: 'Payment - Booking Details button click',
  CLICK_CANCEL_ON_BOOKING_DETAIL: 'Click Cancel on Booking Detail',
  CLICK_CANCEL_ON_BATCH_MANAGEMENT: 'Click Cancel on Batch Management',
  SELECT_ON_URL_ON_EXPLANATION_POPUP_EVENT: 'Select On URL On Explanation Popup On Step 1',
  SELECT_DUPLICATE_ON_BOOKING_DETAILS: 'Select Duplicate On Booking Details',
  SELECT_DUPLICATE_ON_LIVE_TRACKING: 'Select Duplicate On Live Tracking',
  QUICK_CHOICES_SELECTED: 'Quick Choices Selected',
  SELECT_PICKUP_TIME: 'Select Pickup Time',
  TALLY_INFO: 'Tally Info',
  FAVORITE_DRIVER_SELECTED: 'Favorite Drivers Selected',
  ASSIGN_DRIVER_SELECTED: 'Assign Driver Selected',
  SF_POD_SELECTED: 'SF POD Selected',
  EM_POD_SELECTED: 'EM POD Selected',
  EXTRA_SERVICES_SELECTED: 'Extra Services Selected',
  REIMBURSEMENT_SELECTED: 'Reimbursement Selected',
  NOTE_TO_DRIVER_USED: 'Note To Driver Used',
  JOB_NUMBER_USED: 'Job Number Used',
  BOOKER_ATTACHMENTS_USED: 'Booker Attachments Used',
  STEP_2_TO_STEP_3_SUCCESS: 'Step 2 to Step 3 Success',
  SELECT_SERVICE_EXPLANATION_POPUP_EVENT: 'Select Service Explanation Popup On Step 1',
  QUICK_CHOICE_TIME_TYPE_SELECTED_EVENT: 'Quick Choices Selected',
  IMMEDIATE_TIME_TYPE_SELECTED_EVENT: 'Immediate Time Type Selected',
  SCHEDULE_TIME_TYPE_SELECTED_EVENT: 'Schedule Time Type Selected',
  FULL_DAY_TIME_TYPE_SELECTED_EVENT: 'Full Day Time Type Selected',
  VEHICLE_TYPE_SELECTED_EVENT: 'Vehicle Type Selected',
  VEHICLE_SUBTYPE_SELECTED_EVENT: 'Vehicle Sub-Type Selected',
  ADD_DROP_SELECTED_EVENT: 'Add Drop Selected',
  ADD_TIP_BUTTON_CLICKED: 'Add Tip Button Clicked',
  CONFIRM_ADD_TIP_CLICKED: 'Confirm Add Tip Clicked',
  ADD_TIP_POPUP_CLOSED: 'Add Tip Popup Closed',
  APPLY_DISCOUNT_CODE: 'Apply Discount Code',
  STEP_1_TO_STEP_2_SUCCESS: 'Step 1 to Step 2 Success',
} as const;

/**
 * The sign-up and sign-in names have counterparts in APPSFLYER_EVT, spelled differently except for
 * 'SignIn', so a pair for reportToCampaigns takes one name from each table. The share-tracking
 * event has no counterpart there.
 */
export const FIREBASE_EVT = {
  FIREBASE_SHARE_TRACKING_BUTTON_ON_LIVE_TRACKING_CLICKED: 'share_tracking_ftl',
  FIREBASE_SIGN_UP_STEP_1_NEXT_PRESS: 'sign_up_step_1_next_press',
  FIREBASE_SIGN_IN_STEP_1_NEXT_PRESS: 'sign_in_step_1_next_press',
  FIREBASE_SIGN_UP_SAVED_LOCATION_PRESS: 'sign_up_saved_location_press',
  FIREBASE_SIGN_IN_SAVED_LOCATION_PRESS: 'sign_in_saved_location_press',
  FIREBASE_SIGNIN_EVENT_NAME: 'SignIn',
} as const;

export const APPSFLYER_EVT = {
  APPSFLYER_SIGN_UP_STEP1_NEXT_PRESS: 'Sign_Up_Step1_Next_Press',
  APPSFLYER_SIGN_IN_STEP1_NEXT_PRESS: 'Sign_In_Step1_Next_Press',
  APPSFLYER_SIGN_UP_SAVED_LOCATION_PRESS: 'Sign_Up_Saved_Location_Press',
  APPSFLYER_SIGN_IN_SAVED_LOCATION_PRESS: 'Sign_In_Saved_Location_Press',
  APPSFLYER_SIGNIN_EVENT_NAME: 'SignIn',
} as const;

export const LOCAL_EVT = {
  FIREBASE_PAYMENT_TIPPING: 'firebase_payment_tipping',
  HOST_TIPPING_PAYMENT: 'host_tipping_payment',
  HOST_QUOTE_PAYMENT: 'host_quote_payment',
  HOST_PAYMENT: 'host_payment',
  WEB_LOAD_END: 'web_load_end',
} as const;

/**
 * The hours run on a twelve-hour clock, so the closing am or pm marker is needed: 15:04:05 reads
 * 03:04:05 pm. The pickup time below doesn't use this format but goes out in milliseconds.
 */
export const MOENGAGE_TIME_FORMAT = 'DD MMM YYYY, hh:mm:ss a';

/** An event for both services that measure the campaigns. */
export const reportToCampaigns = (appsflyerEvent: string, firebaseEvent: string) => {
  // Both parameters are plain strings, so the compiler won't notice a swapped pair. The AppsFlyer
  // name has to come first, or each service gets the other's spelling.
  VehicleNativeFunction.trackMoengageEvent(appsflyerEvent, {}, 'appsflyer');
  VehicleNativeFunction.trackMoengageEvent(firebaseEvent, {}, 'firebase');
};

/**
 * What extras and reimbursements have in common. Everything is optional, but without a quantity
 * their trackers send nothing.
 */
type Extra = { amount?: number; quantity?: number; country?: string };

/**
 * The default keeps the data an object even for events that carry no details.
 */
const send = (eventName: string, data: Record<string, unknown> = {}) =>
  VehicleNativeFunction.trackMoengageEvent(eventName, data, 'moengage');

/** What a customer does while booking, told to the host. */
export const VehicleMoengage = {
  // The id and name are taken out by name, and the rest gathers in extra. A quantity of 2 with an
  // amount of 50 goes out as Quantity 2 and Amount 50: the amount is passed on as given, not
  // multiplied.
  trackingExtraServicesSelected: ({
    extraServiceID,
    extraServiceName,
    ...extra
  }: Extra & { extraServiceID?: Id; extraServiceName?: string | null }) => {
    // The first test stops a missing quantity and 0, the second a negative one, so taking an extra
    // off again isn't reported as a selection.
    if (!extra.quantity || extra.quantity < 0) return;
    send(MOENGAGE_EVT.EXTRA_SERVICES_SELECTED, {
      'Extra Service ID': extraServiceID,
      'Extra Service Name': extraServiceName,
      Amount: extra.amount,
      Quantity: extra.quantity,
      Country: extra.country,
    });
  },
  trackingReimbursementSelected: ({
    id,
    name,
    ...extra
  }: Extra & { id?: Id; name?: string | null }) => {
    // A missing quantity or 0 means that nothing was chosen.
    if (!extra.quantity) return;
    send(MOENGAGE_EVT.REIMBURSEMENT_SELECTED, {
      'Reimbursement ID': id,
      'Reimbursement Name': name,
      Amount: extra.amount,
      Quantity: extra.quantity,
      Country: extra.country,
    });
  },
  // Callers may pass the note itself, as only its truthiness counts: an empty or missing note
  // sends nothing. The text doesn't go out with the event.
  trackingNoteToDriverUsed: (isUsed: unknown) => {
    if (isUsed) send(MOENGAGE_EVT.NOTE_TO_DRIVER_USED);
  },
  // Works like the note: the job number itself stays out of the event.
  trackingJobNumber: (isUsed: unknown) => {
    if (isUsed) send(MOENGAGE_EVT.JOB_NUMBER_USED);
  },
  trackingBookerAttachmentsUsed: () => send(MOENGAGE_EVT.BOOKER_ATTACHMENTS_USED),
  // The data goes out as it comes, so the caller has to use the keys that the service expects.
  trackingStepTwoToStep3Success: (data: Record<string, unknown>) =>
    send(MOENGAGE_EVT.STEP_2_TO_STEP_3_SUCCESS, data),
  // Accepts any string, so a mistyped name would go out as a new event; take it from MOENGAGE_EVT.
  trackingEventWithoutData: (eventName: string) => send(eventName),
  // Sends one or two events: the time comes first, then the time type if it is scheduled or full
  // day. For other types, or none, only the time goes out.
  trackingPickupTime: (pickupTime: Date | string | number, timeType?: FtlTimeType) => {
    // A Date, a text and a timestamp all end up as milliseconds since 1970. Text that can't be
    // parsed gives NaN and doesn't throw.
    send(MOENGAGE_EVT.SELECT_PICKUP_TIME, { 'Pickup Time': new Date(pickupTime).getTime() });
    if (timeType === FTL_TIME_TYPE.SCHEDULE) send(MOENGAGE_EVT.SCHEDULE_TIME_TYPE_SELECTED_EVENT);
    if (timeType === FTL_TIME_TYPE.FULL_DAY) send(MOENGAGE_EVT.FULL_DAY_TIME_TYPE_SELECTED_EVENT);
  },
  // The wording shifts by one level here: a service type goes out as 'Vehicle Type', and a vehicle
  // type, in the next tracker, as 'Vehicle Sub-Type'. The parameter names double as the keys sent,
  // so renaming ID or Name would change the event.
  trackServiceTypeSelected: (ID?: Id, Name?: string) =>
    send(MOENGAGE_EVT.VEHICLE_TYPE_SELECTED_EVENT, { ID, Name }),
  trackVehicleTypeSelected: (ID?: Id, Name?: string) =>
    send(MOENGAGE_EVT.VEHICLE_SUBTYPE_SELECTED_EVENT, { ID, Name }),
  // The three discount keys are in the object even when their values are undefined. The customer
  // and company keys are added only for a truthy id, because spreading undefined, 0 or an empty
  // string adds nothing: a customer 7 without a company gives 'Customer ID' 7 and no 'Company ID'.
  trackApplyDiscountCode: (code: {
    discount_code?: string;
    discount_code_validation?: string;
    discount_value?: unknown;
    userID?: Id;
    companyID?: Id;
  }) =>
    send(MOENGAGE_EVT.APPLY_DISCOUNT_CODE, {
      'Discount Code': code.discount_code,
      'Discount Code Validation': code.discount_code_validation,
      'Discount Value': code.discount_value,
      ...(code.userID && { 'Customer ID': code.userID }),
      ...(code.companyID && { 'Company ID': code.companyID }),
    }),
  // Tells only that a favorite driver was chosen, not which one.
  trackingFavoriteDriverSelected: () => send(MOENGAGE_EVT.FAVORITE_DRIVER_SELECTED),
};
