import { seededId } from '../../sandbox/world/booking/stories.ts';
import { PICKED_PHOTO } from './device.mjs';

/** Stands for a tap: the customer takes the time that is offered, in the platform's own way. */
export const TAKE_TIME = 'the offered time';

const DESTINATION = ['Select Address', 'Pasar Pagi'];
const TO_STEP_TWO = [
  'Van',
  'select_time',
  'sub_time_type_button_0',
  ...DESTINATION,
  'btn_next_step_1',
];
const TO_STEP_THREE = [...TO_STEP_TWO, 'btn_next_step_2'];
const SCHEDULE = ['Van', 'select_time', 'Up to 30 days ahead'];

/** Big, and of no use to a first screen in English. */
const NOT_AT_START = ['libphonenumber-js', 'image-viewer', 'lang/th.ts', 'lang/id.ts'];

/** Starts at a row of the front page's side menu. */
const fromMenu = (...taps) => ({ host: { frontPage: true }, taps: ['hamburger', ...taps] });

const SEA_STEP_ONE = [
  'LCL2',
  'shipment_pickup',
  ['et_search', 'Melati Menteng'],
  'Jalan Melati 3, Menteng',
  { sees: ['Destination'] },
  ['et_search', 'Pettarani'],
  'Jalan Pettarani 14',
  'btn_shipment_options',
  'Show Map',
  'btn_close_options',
  { sees: ['shipment_map', 'sailing_card_0'] },
  'btn_next_shipment_1',
];
const SEA_STEP_TWO = [
  ['txtWeight_0', '40'],
  ['txtLength_0', '100'],
  ['txtWidth_0', '80'],
  ['txtHeight_0', '60'],
  'btnFile_0_0',
  'btnSelectFiles',
  { sees: ['btnRemoveFile_0_0'] },
  'btnNextStepTwo',
];
const SEA_STEP_THREE = [
  { sees: ['section_route', 'btn_pickup_time', 'tv_total_price'] },
  ['edt_nameTo', 'Andi'],
  ['edt_phoneTo', '8155500042'],
  'btn_payment_method',
  'Bank Samudra',
  'cb_policy_0',
  'cb_policy_1',
  'btn_confirm_shipment',
];

/**
 * The screens that both phones have to reach, each from a fresh start:
 *   only     the one platform that has the screen
 *   host     what `createHost` takes; the front page is off unless said
 *   push     the `story` of a booking that a push opens, on its detail or on another `stack`:
 *            launch values never lead into a booking. Or a seeded `shipment`, on its detail
 *   taps     texts or test ids, pressed in turn as they appear; [test id, text] types into a field,
 *            { sees } waits for what has to be drawn on the way, and { step } moves the shipment on
 *   shows    texts, test ids, names of native views or parts of pictures' addresses, all of which
 *            have to be drawn in the end
 *   opens    the modules that are opened on the way: no screen or icon of any other may have run
 *   without  with `opens`: parts of the names of further files that must not have run
 */
export const SCREENS = {
  'First step': {
    shows: ['Economy', 'btn_next_step_1', 'first_step_map'],
    opens: ['vehicle'],
    without: [...NOT_AT_START, 'BookingStepTwoScreen', 'BookingStepThreeScreen', 'TrackingApp'],
  },
  'First step in Thai': { host: { market: 'TH', language: 'th' }, shows: ['tv_service_type'] },
  'Front page': {
    host: { frontPage: true },
    shows: ['Book Vehicle', 'txt_card_status', 'btn_wallet', 'news_0_0'],
    opens: ['portal'],
    without: [...NOT_AT_START, 'react-native-maps'],
  },
  'Side menu': {
    host: { frontPage: true },
    taps: ['hamburger'],
    shows: ['btn_view_profile', 'Refer Friends'],
  },
  'Address picker': { taps: ['Select Address'], shows: ['Recently used', 'Pasar Pagi'] },
  'Pickup time': { only: 'ios', taps: SCHEDULE, shows: ['RNDateTimePicker', 'Done'] },
  'Step two': { taps: TO_STEP_TWO, shows: ['Step 2/3', 'Driver helps to load', 'btn_next_step_2'] },
  'Driver list': {
    taps: [...TO_STEP_TWO, 'btn_driver_assign', 'Change to Schedule', TAKE_TIME],
    shows: ['rcv_drivers', 'edt_search', 'btn_assign'],
  },
  'Step three': {
    taps: TO_STEP_THREE,
    shows: ['Step 3/3', 'tv_total_fee', 'txt_phone_number', 'btn_confirm_booking'],
  },
  'Attached file': {
    taps: [
      ...TO_STEP_TWO,
      'ic_more',
      'add_icon[0]',
      'Select ',
      'btn_next_step_2',
      ['text_recipient_name', 'Budi'],
      ['txt_phone_number', '81234567890'],
      'btn_confirm_booking',
    ],
    shows: ['txt_booking_id'],
  },
  'Confirmed booking': {
    taps: [
      ...TO_STEP_THREE,
      ['text_recipient_name', 'Budi'],
      ['txt_phone_number', '81234567890'],
      'btn_confirm_booking',
    ],
    shows: ['txt_booking_id', 'locating_driver', 'btn_cancel_booking'],
  },
  'Live map': {
    taps: ['btn_ongoing_booking', 'ivArrowBottomSheet'],
    shows: ['driver_marker', 'eta_bubble', 'live_tracking_footer', 'tvPaymentMethod'],
  },
  'Booking detail': {
    push: { story: 'searching' },
    taps: [
      { sees: ['txt_booking_id', 'tab_locations', 'btn_duplicate', 'RNCViewPager'] },
      ...['btn_add_tip', 'icon_close', 'btn_cancel_booking'],
    ],
    shows: ['Booking Cancellation'],
  },
  Rating: {
    push: { story: 'delivered' },
    taps: ['btn_rate_experience', 'star_3'],
    shows: ['btn_submit_rating'],
  },
  'Stops of a booking': {
    push: { story: 'withProofs' },
    taps: ['tab_locations'],
    shows: ['txt_location_name', 'Recipient was not there', 'img_thumbnail'],
  },
  'Document return': {
    push: { story: 'severalStops' },
    taps: ['tab_locations', 'tv_document_return'],
    shows: ['document_return', 'cpod_stop_4', 'tv_cod_amount'],
  },
  'Virtual account': {
    push: { story: 'awaitingTransfer' },
    taps: ['btn_pay'],
    shows: ['txt_bank_number', 'txt_amount', 'txt_time_left'],
  },
  'Card payment': {
    push: { story: 'awaitingCard' },
    taps: ['btn_pay'],
    shows: ['card_page', 'RNCWebView'],
  },
  'Review of reimbursements': {
    push: { story: 'toReview' },
    taps: ['btn_review_reimbursement'],
    shows: ['refund_item', 'price-bill', 'btn_confirm_reimbursement'],
  },
  'Ticket form': {
    push: { story: 'delivered', stack: 'CustomerServiceScreen' },
    taps: [['edt_message', 'A crate is missing'], 'btn_submit_ticket'],
    shows: ['Thanks for your message'],
  },
  'My bookings': {
    ...fromMenu(
      'MyBookings',
      { sees: ['list_ongoing', 'bookingStatus', 'pickupAddress', 'inbound_list'] },
      'btn_open_search',
      ['id', String(seededId('batchOnTheRoad'))],
      'SearchBtn',
      { sees: ['btn_clear_search'] },
      'Part of Batch',
    ),
    shows: ['Weekly restock', 'list_batch'],
    opens: ['portal', 'general'],
  },
  'Saved locations': {
    ...fromMenu('MyLocations', { sees: ['Warehouse', 'location_list'] }, 'btn_new_location'),
    shows: ['edt_location_name', 'edt_phone', 'btn_save'],
  },
  'Driver preferences': {
    ...fromMenu('DriverPreferences'),
    shows: ['edt_referral_code', 'btn_driver_action'],
  },
  Settings: { ...fromMenu('Settings'), shows: ['ic_eye', 'btn_language_th'] },
  Notifications: { ...fromMenu('Notifications'), shows: ['rcv_notifications', 'ic_unread'] },
  Wallet: {
    host: { frontPage: true },
    taps: [
      'btn_wallet',
      { sees: ['tv_creditsAvailable', 'tv_date'] },
      'btn_add_funds',
      'btn_online_topup',
      ['edt_amount', '60000'],
    ],
    shows: ['btn_administrative_fee', 'btn_pay'],
  },
  Profile: {
    ...fromMenu(
      'btn_view_profile',
      'Manage Your Account',
      'Edit Profile',
      'Replace photo',
      'Library',
      { sees: [PICKED_PHOTO] },
      'Save Changes',
    ),
    shows: ['/pictures/avatars/'],
    opens: ['portal', 'profile'],
  },
  'Confirmed shipment': {
    host: { frontPage: true },
    taps: [...SEA_STEP_ONE, ...SEA_STEP_TWO, ...SEA_STEP_THREE],
    shows: ['tv_shipment_id'],
  },
  'Shipment detail': {
    push: { shipment: 'assigned' },
    taps: [
      { sees: ['RNCViewPager', 'block_driver', 'shipment_summary', 'shipment_price'] },
      'tab_locations',
      'note_Des',
      ['edt_note', 'Blue gate, ring twice'],
      'btn_save_note',
    ],
    shows: ['door_Pickup', 'port_to', 'Blue gate, ring twice'],
  },
  'Packages of a shipment': {
    push: { shipment: 'assigned' },
    taps: ['tab_packages', 'imgPackage_0_0', 'btn_download_image'],
    shows: ['package_0', 'image_viewer', 'Saved'],
  },
  'Document of a shipment': {
    only: 'android',
    push: { shipment: 'assigned' },
    taps: ['tab_packages', 'imgPackage_0_1'],
    shows: ['Download completed'],
  },
  'Proofs of a shipment': {
    push: { shipment: 'delivered' },
    taps: ['tab_locations', 'door_Pickup_fold'],
    shows: ['Signature & Goods', 'image_list'],
  },
  'Depot of a shipment': {
    push: { shipment: 'portBooked' },
    taps: ['tab_locations', 'depot_hours'],
    shows: ['block_depot', 'depot_card', 'depot_instruction'],
  },
  'Payment of a shipment': {
    push: { shipment: 'awaitingPayment' },
    taps: [
      'btn_pay_shipment',
      { sees: ['tv_account_number', 'tv_amount'] },
      'btn_payment_instructions',
      { step: 'pay' },
    ],
    shows: ['tv_taking_you_back'],
  },
  'Claims of a shipment': {
    push: { shipment: 'reimbursement' },
    taps: ['btn_review_reimbursement', 'cb_dispute'],
    shows: ['refund_item', 'tv_total_reimbursement', 'btn_confirm_reimbursement'],
  },
  'Truck of a shipment': {
    push: { shipment: 'goingToPickup' },
    taps: [
      'btn_live_progress',
      { sees: ['pin_from', 'truck_marker', 'truck_time'] },
      { step: 'drive' },
      { step: 'goOffline' },
    ],
    shows: ['shipment_live_map', 'truck_no_signal', 'shipment_footer'],
  },
  'Vessel of a shipment': {
    push: { shipment: 'atSea' },
    taps: ['btn_live_progress', { sees: ['vessel_marker', 'port_marker_to'] }, 'current_stage'],
    shows: ['goods_on_vessel', 'stage_timeline'],
  },
};
