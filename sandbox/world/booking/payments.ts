import { announcePayment } from './events';
import { fileOf, isOpen, MINUTE } from './facts';
import type { Booking, Payment, PaymentTerms, Scene } from './types';

const USUAL_MINUTES = 30;

type Order = { purpose: Payment['purpose']; amount: number; fee?: number; terms?: PaymentTerms };

/** A payment that the app has yet to presign. Without terms, it is made as the booking's was. */
export const beginPayment = (scene: Scene, booking: Booking, order: Order): Payment => {
  const { payments, clock } = scene.world;
  const file = fileOf(scene, booking);
  const terms = order.terms ?? file.terms;
  if (order.purpose === 'booking') file.terms = terms;
  const account = terms?.virtual_account_attributes;
  const isCard = Boolean(booking.payment_method_for_non_bp?.includes('2c2p'));
  const bankCode = (!isCard && account?.bank_code) || null;
  const payment: Payment = {
    id: `pay-${booking.id}-${payments.size + 1}`,
    booking_id: booking.id,
    purpose: order.purpose,
    provider: isCard ? '2C2P' : 'VESK',
    status: 'initiated',
    amount: order.amount,
    service_fee: order.fee ?? 0,
    minimum_amount: account?.minimum_amount ?? 0,
    code: null,
    bank_code: bankCode,
    bank_name: account?.bank_name || null,
    bank_logo: bankCode && `/pictures/proofs/bank.svg?text=${encodeURIComponent(bankCode)}`,
    host: null,
    payment_method_setting_uuid:
      file.terms?.virtual_account_attributes.payment_method_setting_uuid ?? null,
    payment_info: `Payment-${booking.id}`,
    expired_at: clock.now() + (account?.expiry_time || USUAL_MINUTES) * MINUTE,
    paid_at: null,
  };
  payments.set(payment.id, payment);
  // An edit's payment is only quoted: it counts once the edit is submitted.
  if (order.purpose !== 'edit') file.payments[order.purpose] = payment;
  announcePayment(scene, payment);
  return payment;
};

/** The payment that the customer has to make now. */
export const openPaymentOf = (scene: Scene, booking: Booking) => {
  const { payments, unpaidEdit } = fileOf(scene, booking);
  return [payments.booking, unpaidEdit && payments.edit, payments.tip].find(isOpen);
};

export const changePayment = (scene: Scene, payment: Payment, changes: Partial<Payment>) =>
  announcePayment(scene, Object.assign(payment, changes));

export const signForBank = (scene: Scene, payment: Payment, host: string) => {
  const { id, amount, bank_code } = payment;
  const signed = {
    host,
    headers: { 'x-signature': btoa(`${id}:${amount}`) },
    requestBody: { reference_number: id, amount, bank_code },
  };
  fileOf(scene, { id: payment.booking_id }).presigned[id] = signed;
  changePayment(scene, payment, { status: 'presigned' });
  return signed;
};

export const openCardPage = (scene: Scene, payment: Payment) =>
  changePayment(scene, payment, {
    status: 'presigned',
    host: `/gateway/pay/card/${payment.id}`,
  });

export const openVirtualAccount = (scene: Scene, payment: Payment) =>
  changePayment(scene, payment, {
    status: 'virtual_account_created',
    code: `8808${payment.id.replace(/\D/g, '').padStart(12, '0')}`,
  });
