import { openBooking, step } from '../lifecycle';
import { placesIn } from '../places';
import type { Reader } from './cards';
import { reliefDriver } from './crew';
import { HOUR, MINUTE } from './facts';
import type { Scene } from './types';

/** Under an hour, so that their countdowns show seconds. */
const TERMS = {
  payment_type: 'virtual_account',
  virtual_account_attributes: { bank_code: 'SMD', expiry_time: 55 },
};

/** Adds ongoing bookings, `unpaid` of which wait for a transfer, spread evenly among the others. */
export const addCrowd = (scene: Scene, reader: Reader, count: number, unpaid: number) => {
  const { customer, companyIds } = reader;
  const market = customer.country_code;
  const places = placesIn(market);
  const calm = { ...scene, world: { ...scene.world, isAlive: false } };
  const unpaidAmong = (first: number) => Math.ceil((first * unpaid) / count);
  for (let number = 0; number < count; number += 1) {
    const isUnpaid = unpaidAmong(number + 1) > unpaidAmong(number);
    const from = number % (places.length - 2);
    const wishes = {
      market,
      customer,
      company_id: companyIds[0] ?? null,
      places: places.slice(from, from + 2 + (number % 2)),
      pickup_time: scene.world.clock.now() + 30 * HOUR + number * 15 * MINUTE,
      payment_method_for_non_bp: isUnpaid ? 'pay_by_online_payment' : 'cash',
    };
    const order = isUnpaid ? { amount: 0, terms: TERMS } : undefined;
    const { booking, payment } = openBooking(calm, wishes, order);
    if (payment) {
      payment.amount = booking.total_fees;
      step(calm, booking.id, 'presign');
    } else if (number % 7) {
      step(calm, booking.id, 'accept', { driver: reliefDriver(booking, number) });
    }
  }
};
