/*
 * Gives the shapes of the requests for a driver chat and for unread counts.
 */
import type { Id } from '@common/state/types';

export type {
  BookingCardRecord as RecentBookingRecord,
  TallyInfo,
} from '@common/booking/cardRecord';

type ChatParty = { id: number; name: string; phone: string; driver_image_url: string };

/**
 * Booking identifiers are text but a party's is a number: '5' beside 7.
 */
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
