// What can be booked in an area, as the catalogue lists it. A service or vehicle that can't be read
// isn't offered; the others are.
import {
  code,
  flag,
  given,
  id,
  identified,
  list,
  number,
  record,
  shown,
  text,
} from '@common/api/read';
import { serverPopups } from '@common/api/serverPopup';
import type { FtlTimeType } from '@common/booking/enums';

const texts = list(text);

/** The immediate button is called so, while its time type is "now". */
export type TimeTypeButton = 'immediate' | 'schedule' | 'full_day' | 'long_haul';

export const quickChoice = identified({
  name_on_mobile: text,
  name_on_webapp: text,
  /** Minutes from now. */
  schedule_time: number,
  time_type: code<FtlTimeType>(),
});

export const vehicleTypeSettings = record({
  immediate_enabled: flag,
  schedule_enabled: flag,
  full_day_enabled: flag,
  long_haul_enabled: flag,
  show_long_haul_time_type: flag,
  full_day_is_beta: flag,
  long_haul_is_beta: flag,
  eta_within_time: id,
  /** Minutes from now to the earliest pickup; `minimum_pickup_time_longhaul` counts hours. */
  minimum_pickup_time_schedule: number,
  minimum_pickup_time_fullday: number,
  minimum_pickup_time_longhaul: number,
  buffer_time_for_pick_time_single: number,
  /** Hours before the pickup at which the recipients are told. */
  sending_eta_sms_period: number,
  /** The time types for which the live map shows an ETA. */
  eta_on_live_tracking_map: texts,
  /** Kinds of road that it must keep off. */
  route_options_avoid: texts,
  tally_enabled: flag,
  transit_time_enabled: flag,
  /** Hours. */
  full_day_working_time: number,
  enable_round_trip: texts,
});

/** A slide about one time type. */
export const timeTypeExplanation = record({
  time_type: code<FtlTimeType>(),
  /** The slide to start on. */
  shown_as_default: flag,
  icon: text,
  title: text,
  content: text,
  /** The part of `content` that is a link. */
  link_text: text,
  link_url: text,
});

export const vehicleType = identified({
  name: text,
  is_saver: flag,
  popups: serverPopups,
  popup_icon_url: text,
  popup_icon_s1_url: text,
  quick_choices: list(shown(quickChoice)),
  time_type_explanations: list(shown(timeTypeExplanation)),
  longhaul_description: text,
  /** A page about the full-day zone. */
  full_day_megazone_blog_link: text,
  settings: vehicleTypeSettings,
});

export const serviceType = identified({
  name: text,
  active_icon_url: text,
  inactive_icon_url: text,
  is_coming: flag,
  is_package: flag,
  popups: serverPopups,
  booking_button_list: list(code<TimeTypeButton>()),
  vehicle_types: list(shown(vehicleType)),
});

const setting = {
  area_id: id,
  country_code: code(),
  currency: text,
  /** How many days ahead a pickup may be. */
  maximum_pickup_time_days: number,
  check_time_zone: flag,
  /** The offset from UTC, such as +0700. */
  time_zone: text,
};
export const serviceSetting = record(setting);

/** The service types of an area, with what else the server says of it. The host keeps one, too. */
export const services = record({ ...setting, data: list(shown(serviceType)) });

export const serviceArea = record({
  id,
  name: text,
  booking_step_1_background_image_url: text,
  settings: record({
    enable_tally_and_transit_time: flag,
    document_return_address: given<unknown>(),
  }),
});

const positions = list(number);

/** What the server says of the stops. Its positions count the stops as sent: 0 is the pickup. */
export const locationCorrection = record({
  is_inside: flag,
  outside_list: positions,
  /** Stops in the extended part of a service area. */
  extended_list: positions,
  /** The notice about extended areas, when one is due. */
  oos_popup_content: list(given<unknown>()),
  long_haul_address_valid: flag,
  change_longhaul_to_schedule: flag,
  /** How delivery is proven and cash is collected. */
  cod_pod: code<'cpod' | 'new_gen_pod' | (string & {})>(),
  cod_popup_content: list(given<unknown>()),
  /** A private customer isn't told of them. */
  hide_sfpod_nonbp: flag,
  /** Seconds. */
  estimated_working_time: number,
  /** Extra services are charged for each day. */
  long_haul_pickup: record({ total_working_days: number }),
});
