import type { Booking, Payment, PaymentTerms } from './booking/types';
import { aBooking, type BookingWishes } from './bookings';
import type { World } from './world';

type Scene = { world: World };

export const beginPayment = (
  { world }: Scene,
  booking: Booking,
  order: { purpose: Payment['purpose']; amount: number; terms?: PaymentTerms },
): Payment => {
  const terms = order.terms?.virtual_account_attributes;
  const payment: Payment = {
    id: `pay-${booking.id}-${world.payments.size}`,
    booking_id: booking.id,
    purpose: order.purpose,
    payment_type: order.terms?.payment_type ?? 'virtual_account',
    status: 'initiated',
    amount: order.amount,
    code: null,
    bank_code: terms?.bank_code ?? null,
    bank_name: terms?.bank_name ?? null,
    bank_logo: null,
    host: null,
    payment_method_setting_uuid: terms?.payment_method_setting_uuid ?? null,
    payment_info: `Payment-${booking.id}`,
    expired_at: world.clock.now() + (terms?.expiry_time || 30) * 60,
    paid_at: null,
  };
  world.payments.set(payment.id, payment);
  return payment;
};

type Order = { amount: number; terms: PaymentTerms };

export const openBooking = (
  scene: Scene,
  wishes: BookingWishes & Record<string, unknown>,
  order?: Order,
): { booking: Booking; payment?: Payment } => {
  const id = 1_000_001 + scene.world.bookings.size;
  const booking = aBooking({ now: scene.world.clock.now(), ...wishes, id });
  scene.world.bookings.set(id, booking);
  return {
    booking,
    payment: order && beginPayment(scene, booking, { ...order, purpose: 'booking' }),
  };
};

export const editBooking = (
  scene: Scene,
  booking: Booking,
  changes: Partial<Booking>,
  { order }: { isMajor?: boolean; order?: Order } = {},
): { booking: Booking; payment?: Payment } => {
  Object.assign(booking, changes);
  return {
    booking,
    payment: order && beginPayment(scene, booking, { ...order, purpose: 'booking' }),
  };
};
