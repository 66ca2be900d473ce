// Where a card leads, outside the module.
import { openAnew, openRoutes } from '@common/navigation/navigation';
import {
  MARITIME_FLOW,
  MARITIME_STACK,
  Modules,
  MY_BOOKING_STACK,
  VEHICLE_SCREENS,
} from '@common/navigation/routes';
import type { Id } from '@common/state/types';
import { GeneralTracking } from '@general/core/analytics';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { KEY_VIEW, type KeyView } from '../constants';
import { openVan, vanBooking } from '../openVan';
import type { BookingCardRecord as Card } from '../types';
import { hasNoDriverYet, productOf } from './rules';

const navigationFromModule = Modules.GENERAL_MODULE;

/**
 * Opens the maritime module on the given screen. Only the topmost route is compared, so a maritime
 * module further down the stack doesn't stop the call.
 */
const openShipment = (
  stack: (typeof MARITIME_STACK)[keyof typeof MARITIME_STACK],
  booking: { booking_id: Id; isOnGoing?: boolean; flow?: typeof MARITIME_FLOW.DUPLICATE },
) => {
  // A second tap. A shipment that a push has covered with the lists, however, has to make way.
  if (openRoutes().at(-1) === Modules.MARITIME_MODULE) return;
  openAnew(Modules.MARITIME_MODULE, { navigationConfig: { stack, navigationFromModule }, booking });
};

/**
 * A card without an id opens nothing, and the caller isn't told.
 */
export const openVehicle = ({ id }: Card, live: boolean, isInbound: boolean) => {
  if (!id) return;
  openVan({
    stack: live ? VEHICLE_SCREENS.LIVE_MAP_SCREEN : VEHICLE_SCREENS.BOOKING_DETAIL_SCREEN,
    booking: vanBooking(id, isInbound),
  });
};

/**
 * A shipment id decides the road, even if the card has an `id` too. For a vehicle, `live` holds
 * only once there is a driver: with the status `locating_driver_timeout`, a live request ends on
 * the booking's detail screen. A shipment follows `live` as given.
 */
export const openBooking = (card: Card, keyView: KeyView, live: boolean, isInbound: boolean) => {
  if (!card.lcl_booking_id)
    return openVehicle(card, live && !hasNoDriverYet(card.status), isInbound);
  openShipment(live ? MARITIME_STACK.LIVE_TRACKING : MARITIME_STACK.BOOKING_DETAIL, {
    booking_id: card.lcl_booking_id,
    isOnGoing: keyView === KEY_VIEW.ON_GOING,
  });
};

export const onDuplicateLCL = (booking_id: Id) =>
  openShipment(MARITIME_STACK.BOOKING_STEP_1, { booking_id, flow: MARITIME_FLOW.DUPLICATE });

/**
 * The event is tracked before the ids are checked, so a tap counts even when the card has no id
 * and no screen opens.
 */
export const reviewReimbursements = ({ id, lcl_booking_id: booking_id }: Card) => {
  GeneralTracking.trackingSelectReimbursement(productOf(booking_id));
  if (booking_id) return openShipment(MARITIME_STACK.REVIEW_REIMBURSEMENT, { booking_id });
  if (!id) return;
  openVan({
    stack: VEHICLE_SCREENS.REVIEW_REIMBURSEMENT_SCREEN,
    navigationFromModule,
    booking: vanBooking(id),
  });
};

/**
 * The strip's way to pay. A vehicle goes through the host bridge here, whereas `payFromFooter`
 * opens a screen of the vehicle module itself.
 */
export const payFromStrip = ({ id, lcl_booking_id: booking_id }: Card) => {
  GeneralTracking.trackingPayForBooking(productOf(booking_id));
  if (booking_id) openShipment(MARITIME_STACK.PAYMENT, { booking_id });
  else if (id) GeneralHostBridge.navigateToPaymentScreen(id, 'FTL');
};

/**
 * Meant for vehicles alone: it tracks FTL without looking at `lcl_booking_id`. A payment with a
 * `host` gets its own screen, which is also told the screen to return to; any other payment opens
 * the payment detail.
 */
export const payFromFooter = ({ id, payment }: Card) => {
  GeneralTracking.trackingPayForBooking('FTL');
  if (!id) return;
  const booking = vanBooking(id);
  openVan(
    payment?.host
      ? {
          stack: VEHICLE_SCREENS.PAYMENT_2C2P_SCREEN,
          booking: { ...booking, previousScreen: MY_BOOKING_STACK.MY_BOOKINGS_SCREEN },
        }
      : { stack: VEHICLE_SCREENS.PAYMENT_DETAIL_SCREEN, booking },
  );
};
