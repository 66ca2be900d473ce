import { useAppNavigation } from '@common/navigation/navigation';
import { MARITIME_FLOW, MARITIME_STACK } from '@common/navigation/routes';
import type { Id, Received } from '@common/state/types';

export const BOOKING_STACK = MARITIME_STACK;
export type BookingRoute = (typeof BOOKING_STACK)[keyof typeof BOOKING_STACK];

export const STACK_NAME = {
  BOOKING_STACK: 'BookingStack',
  SHIPMENT_DETAIL_STACK: 'ShipmentDetailStack',
} as const;

export const BOOKING_FLOW = MARITIME_FLOW;
export type BookingFlow = (typeof BOOKING_FLOW)[keyof typeof BOOKING_FLOW];

export type BookingDetailParams = {
  /** The tab that is shown first. */
  activeIndex?: number;
  /** Whoever opened the booking showed it as an ongoing one. */
  isOnGoingBooking?: boolean;
};

/** The module's screens, with what each is opened with. */
export type BookingScreens = {
  BookingStep1: undefined;
  BookingStep2: undefined;
  BookingStep3: undefined;
  Full_receipt: BookingDetailParams | undefined;
  WebView: { uri?: string; title?: string } | undefined;
  Payment: { headerTitle?: string } | undefined;
  LiveTracking: undefined;
  Review_Reimbursement: undefined;
};

export const useBookingNavigation = () => useAppNavigation<BookingScreens>();

export type NavigationConfig = Received<{
  /** The first screen; step one without it. */
  stack: BookingRoute;
  options: BookingDetailParams;
  /** The root route that opens the module. Empty when the host does. */
  navigationFromModule: string;
}>;

export type LaunchBooking = Received<{
  /** The booking's stream id. */
  booking_id: Id;
  /** The carrier's booking number. */
  vesk_number: Id;
  flow: BookingFlow;
  isOnGoing: boolean;
}>;

/** The host's launch values with the root route's params over them: records, or their JSON text. */
export type MaritimeLaunchProps = {
  navigationConfig?: NavigationConfig | string | null;
  booking?: LaunchBooking | string | null;
  /** Its `object` is JSON text once more. */
  notification?: { object?: unknown } | string | null;
  header?: { 'Accept-Language'?: string | null } | string | null;
  setting?: unknown;
  user?: unknown;
  rootTag?: unknown;
  session?: unknown;
};

declare module '@common/navigation/navigation' {
  interface MaritimeModuleParams extends MaritimeLaunchProps {}
}
