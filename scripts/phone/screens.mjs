/**
 * The screens that both phones have to reach, each from a fresh start:
 *   launch   further launch values
 *   host     what `createHost` takes; the front page is off unless said
 *   taps     texts or test ids, pressed in turn as they appear
 *   shows    texts, test ids or names of native views, all of which have to be drawn in the end
 */
export const SCREENS = {
  'First step': { shows: ['Economy', 'btn_next_step_1', 'first_step_map'] },
  'First step in Thai': { host: { market: 'TH', language: 'th' }, shows: ['tv_service_type'] },
  'Front page': { host: { frontPage: true }, shows: ['Portal'] },
  'Address picker': { taps: ['Select Address'], shows: ['Recently used', 'Pasar Pagi'] },
  'Live map': {
    launch: {
      navigationConfig: { module: 'whole_vehicle_module', stack: 'LiveMapScreen' },
      booking: { booking_id: 800_001 },
    },
    shows: ['driver_marker', 'eta_bubble', 'live_tracking_footer'],
  },
  'Booking detail': {
    launch: {
      navigationConfig: { module: 'whole_vehicle_module', stack: 'BookingDetailScreen' },
      booking: { booking_id: 800_003 },
    },
    shows: ['txt_booking_id', 'tab_locations', 'btn_duplicate'],
  },
  'Step two': {
    taps: [
      'Van',
      'select_time',
      'sub_time_type_button_0',
      'Select Address',
      'Pasar Pagi',
      'btn_next_step_1',
    ],
    shows: ['Step 2/3', 'Driver helps to load', 'btn_next_step_2'],
  },
  'Step three': {
    taps: [
      'Van',
      'select_time',
      'sub_time_type_button_0',
      'Select Address',
      'Pasar Pagi',
      'btn_next_step_1',
      'btn_next_step_2',
    ],
    shows: ['Step 3/3', 'tv_total_fee', 'txt_phone_number', 'btn_confirm_booking'],
  },
};
