import type { Id } from '@common/state/types';

export type Served<T> = { [K in keyof T]?: T[K] | null };
export type Time = number | string | null | undefined;

export type TallyInfo = Served<{
  tally_enabled: boolean;
  current_estimate_status: string;
  /** Texts on a card, seconds in a full booking. */
  current_estimate_values: Time[];
  original_estimate_values: Time[];
  last_drop_off_arrived_at: Time;
}>;
export type CardStop = Served<{
  name: string;
  address_formatter: string;
  address_components: Served<{ long_name: string; short_name: string; types: string[] }>[];
  latitude: number;
  longitude: number;
  arrived_at: Time;
  signature_updated_at: Time;
  has_signature: boolean;
  recipient_phone: string;
  tally_info: TallyInfo;
}>;

/** A whole-vehicle booking or, with `lcl_booking_id`, a maritime one. */
export type BookingCardRecord = Served<
  Record<
    'id' | 'lcl_booking_id' | 'company_id' | 'customer_id' | 'related_booking_id' | 'batch_id',
    Id
  > &
    Record<
      | 'vesk_number'
      | 'status'
      | 'ftl_status'
      | 'arrive_final_destination'
      | 'time_type'
      | 'reimbursement_status'
      | 'currency'
      | 'country_code'
      | 'batch_name',
      string
    > &
    Record<
      | 'is_changed_timeline'
      | 'is_paid'
      | 'is_pay_now'
      | 'canceled_by_customer'
      | 'canceled_by_driver'
      | 'need_confirmation'
      | 'chat_enable'
      | 'media_chat_enable'
      | 'is_ltl',
      boolean
    > &
    Record<
      | 'status_id'
      | 'closing_time'
      | 'reimbursements_timeout_at'
      | 'pickup_time'
      | 'completed_at'
      | 'canceled_at'
      | 'updated_at'
      | 'display_total_fees'
      | 'remaining_payment'
      | 'total_fees',
      number
    > & {
      service_type: Served<{ name: string }>;
      lcl_depot: Served<{ name: string; contact_name: string; contact_phone: string }>;
      vessel_info: Served<{ id: Id; voyage_number: string; name: string }>;
      locations: CardStop[] | Served<{ data: CardStop[] }>;
      recipient_dropoffs: number[];
      driver: Served<{ id: Id; name: string; phone: string; driver_image_url: string }>;
      fleet_partner: Served<{
        id: Id;
        name: string;
        phone: string;
        photo_url: string;
        beta: boolean;
      }>;
      vehicle: Served<
        Record<'plate_number' | 'vehicle_brand_name' | 'vehicle_color', string> &
          Record<'carge_length' | 'carge_height' | 'carge_width', number>
      >;
      vehicle_type: Served<{ name: string; settings: Served<{ sending_eta_sms_period: number }> }>;
      tally_info: TallyInfo;
      payment: Served<{
        id: Id;
        status: string;
        expired_at: number;
        provider: string;
        amount: number;
        host: string;
      }>;
      sub_account_tag: Served<{ sub_account_id: Id; sub_account_name: string }>;
    }
>;

/** The `time` "hidden" keeps the line's space without showing it. */
export type CardRow = { name: string; time?: string; iconLabel?: number };
export type BookingCardView = {
  bgColor: string;
  bookingId?: Id | null;
  status: string;
  iconUri?: string;
  pickupLocation?: CardRow;
  desLocation?: CardRow;
  relatedBookingId?: Id | null;
  isInboundCard?: boolean;
};

export type DateRange = { fromTime?: Time; toTime?: Time };
export type MyBookingsFilter = Served<{ option: string; key: string; dateRange: DateRange }>;
export type SubAccountRecord = { id: Id; name?: string | null };
