/*
 * Handles tips for a driver still being searched for: what may be offered, whether one can be
 * given, and how it is charged. Offline, giveTip adds the tip to the booking at once; online, it
 * begins a payment of its own.
 */
import { shareOf } from '../markets';
import { seedPaymentMethods, serviceFeeOf } from '../offers/paymentMethods';
import { fileOf, isOpen, isSearching, isUnpaid, paysOnline, raise, TOTALS } from './facts';
import { beginPayment } from './payments';
import type { Booking, PaymentTerms, Scene } from './types';

/** Companies pay what their contract says, and no more. */
export const tipOfferOf = ({ company_id, country_code, service_type }: Booking) =>
  company_id
    ? null
    : {
        id: service_type.area_id,
        predefined_amounts: [0.15, 0.25, 0.5].map((share) => shareOf(country_code, share)),
        max_cap: shareOf(country_code, 2),
      };

/**
 * Refuses company bookings, which have no offer, and a second tip while the first one's payment is
 * open.
 */
export const canBeTipped = (booking: Booking, scene: Scene) =>
  tipOfferOf(booking) &&
  isSearching(booking) &&
  !isUnpaid(booking) &&
  !isOpen(fileOf(scene, booking).payments.tip);

export const tippingOf = (scene: Scene, booking: Booking) => {
  const { tips, payments } = fileOf(scene, booking);
  return {
    id: booking.id,
    vendor_tipping_amount: booking.vendor_tipping_amount ?? null,
    vendor_tipping_setting: tipOfferOf(booking),
    tipping_times: tips,
    tipping_payment: payments.tip ?? null,
  };
};

/**
 * Raises the totals along with the tip, so that they stay in agreement.
 */
export const addTip = (scene: Scene, booking: Booking, amount: number) => {
  fileOf(scene, booking).tips += 1;
  raise(booking, ['vendor_tipping_amount', ...TOTALS], amount);
};

/** On a booking that is paid online, a tip counts once it is paid too. */
export const giveTip = (scene: Scene, booking: Booking, amount: number, terms?: PaymentTerms) => {
  if (!paysOnline(booking)) return addTip(scene, booking, amount);
  // The fee follows the method that paid for the booking and is reckoned on the tip alone. If no
  // method matches, it is 0.
  const uuid = fileOf(scene, booking).payments.booking?.payment_method_setting_uuid;
  const method = seedPaymentMethods().find(({ id }) => id === uuid);
  const fee = method ? serviceFeeOf(method, amount) : 0;
  beginPayment(scene, booking, { purpose: 'tip', amount: amount + fee, fee, terms });
};
