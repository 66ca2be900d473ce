import type { Id, Received } from '@common/state/types';

/** Unix seconds, or a date text. */
export type Time = number | string;

type RecentStop = Received<{
  name: string;
  arrived_at: Time;
  signature_updated_at: Time;
  has_signature: boolean;
}>;

export type TallyInfo = Received<{
  tally_enabled: boolean;
  current_estimate_status: string;
  /** One time, or the two ends of a window. */
  original_estimate_values: Time[];
  current_estimate_values: Time[];
  last_drop_off_arrived_at: Time;
}>;

/** A whole vehicle, a part load (`is_ltl`) or sea freight (`lcl_booking_id`). */
export type RecentBookingRecord = Received<{
  /** Of sea freight: the booking of the truck that fetches it. */
  id: Id;
  status: string;
  locations: (RecentStop | null)[] | Received<{ data: (RecentStop | null)[] }>;
  vehicle_type: Received<{ name: string; settings: Received<{ sending_eta_sms_period: number }> }>;
  vehicle: Received<{ plate_number: string; vehicle_make: string; vehicle_model: string }>;
  driver: Received<{ id: Id; name: string; phone: string; driver_image_url: string }>;
  fleet_partner: Received<{
    id: Id;
    name: string;
    phone: string;
    photo_url: string;
    beta: boolean;
  }>;
  chat_enable: boolean;
  media_chat_enable: boolean;
  pickup_time: Time;
  completed_at: Time;

  time_type: string;
  is_ltl: boolean;
  batchId: Id;
  need_confirmation: boolean;
  payment: Received<{ status: string }>;
  tally_info: TallyInfo;

  lcl_booking_id: Id;
  vesk_number: string;
  service_type: Received<{ name: string }>;
  status_id: number;
  is_paid: boolean;
  is_changed_timeline: boolean;
  closing_time: Time;
  arrive_final_destination: string;
  vessel_info: Received<{ id: Id; voyage_number: string; name: string }>;
  lcl_depot: Received<{ name: string; contact_name: string; contact_phone: string }>;
  ftl_status: string;
}>;

type ChatParty = { id: number; name: string; phone: string; driver_image_url: string };

export type DriverChatPayload = {
  driver?: ChatParty;
  fleet_partner?: ChatParty & { beta: boolean };
  lcl_booking_id?: Id | null;
  ftl_relation_id: string;
  vesk_number?: string | null;
  media_chat_enable: boolean;
  id: string;
  is_inbound: false;
};

export type UnreadCountRequest = {
  ltl_id: Id;
  ftl_relation_id: string;
  driver_id: Id;
  fleet_id: Id;
};

export type WalletReply = Received<{
  credit_wallet: Received<{ amount: number; currency: string }>;
}>;
export type NotificationSettings = Received<{ unreadNumber: number }>;
