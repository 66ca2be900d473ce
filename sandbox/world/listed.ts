/*
 * Turns a reader's bookings and shipments into one list of entries of the same shape. Shipments
 * are filtered by phase and owner, then each is mapped to a card with its payment state and search
 * texts. Bookings come first, and nothing here sorts the merged result by time.
 */
import { isOwnedBy, type Listed, listedBookings, type Reader } from './booking/cards';
import { PAYMENT_DAYS } from './shipments/catalogue';
import { awaitsTransfer, isBooked, isPaid, voyageOf } from './shipments/facts';
import { cardOf } from './shipments/records';
import { DAY } from './shipments/sailings';
import type { Scene, Shipment } from './shipments/types';

const paymentOf = (shipment: Shipment) =>
  awaitsTransfer(shipment)
    ? { status: 'initiated', expired_at: voyageOf(shipment).berths + PAYMENT_DAYS * DAY }
    : null;

/**
 * A delivered shipment stays ongoing until it is also paid. The latest time in `reached` becomes
 * `updated_at`, on the card and on the entry alike.
 */
const listedShipment = (shipment: Shipment): Listed => {
  const card = cardOf(shipment);
  const updated_at = Math.max(...Object.values(shipment.reached));
  return {
    card: { ...card, payment: paymentOf(shipment), updated_at, media_chat_enable: true },
    kind: 'lcl',
    isOngoing: isBooked(shipment) && !(shipment.phase === 'delivered' && isPaid(shipment)),
    isSaved: shipment.isBookmarked,
    pickup_time: card.pickup_time ?? card.closing_time,
    updated_at,
    texts: {
      booking_id: card.vesk_number,
      driver_name: card.driver?.name,
      vehicle_name: card.vehicle_type?.name,
      job_order_number: null,
    },
  };
};

/** Every card that a customer can find in her lists. */
export const listedFor = (scene: Scene, reader: Reader): Listed[] => {
  // A shipment without a customer is compared as customer 0.
  const isListed = ({ phase, customerId, companyId }: Shipment) =>
    phase !== 'draft' && isOwnedBy(reader, { customer_id: customerId ?? 0, company_id: companyId });
  const shipments = [...scene.world.shipments.values()].filter(isListed);
  return [...listedBookings(scene, reader), ...shipments.map(listedShipment)];
};
