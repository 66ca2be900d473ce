import { isOwnedBy, type Listed, listedBookings, type Reader } from './booking/cards';
import { hasReached, isBooked, isPaid, isPayable, voyageOf } from './shipments/facts';
import { cardOf } from './shipments/records';
import type { Scene, Shipment } from './shipments/types';

/** A transfer is due when the ship berths; an invoice asks for nothing on the card. */
const paymentOf = (shipment: Shipment) => {
  const isDue = isPayable(shipment) && shipment.order.bankCode !== null;
  return {
    payment: isDue ? { status: 'initiated', expired_at: voyageOf(shipment).berths } : null,
    is_pay_now: isDue && hasReached(shipment, 'atDestinationPort'),
  };
};

const listedShipment = (shipment: Shipment): Listed => {
  const card = cardOf(shipment);
  const updated_at = Math.max(...Object.values(shipment.reached));
  return {
    card: { ...card, ...paymentOf(shipment), updated_at, media_chat_enable: true },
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
  const isListed = ({ phase, customerId, companyId }: Shipment) =>
    phase !== 'draft' && isOwnedBy(reader, { customer_id: customerId ?? 0, company_id: companyId });
  const shipments = [...scene.world.shipments.values()].filter(isListed);
  return [...listedBookings(scene, reader), ...shipments.map(listedShipment)];
};
