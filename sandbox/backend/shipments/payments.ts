/*
 * Takes a booking from an amount due to a virtual account it can be paid into. Presigning checks
 * the booking and stores a transfer in the world's sea.transfers under the transaction id; the
 * gateway then opens that transfer, and create-va copies it onto the shipment. The three calls
 * must come in this order, since each relies on what the one before left in the transfer. The
 * gateway goes by the signature instead of the customer, so the presign reply carries all the
 * client needs to call it.
 */
import { BANKS, bankOf } from '@sandbox/world/shipments/catalogue';
import { billOf, isoOf, isPayable } from '@sandbox/world/shipments/facts';
import { announceShipment } from '@sandbox/world/shipments/lifecycle';
import { ownerOf } from '@sandbox/world/shipments/records';
import { DAY } from '@sandbox/world/shipments/sailings';
import { paymentInstructions } from '@sandbox/world/shipments/texts';
import { html } from 'hono/html';
import { bodyOf, customerOf, must, service } from '../common';
import { page } from '../pages';
import { forSeaFreight } from '../seaFreight';
import { inIndonesia, languageOf, ownShipment } from './access';

const AT = '/v1/payment-gateway/virtual-account';
/**
 * Used both to hand out the signature and to check it, so the two sides agree without storing it.
 */
const signatureOf = (transactionId: unknown) => `signed-${transactionId}`;

/** gateway */
export const payments = service();

payments.get(`${AT}/id/banks`, forSeaFreight, (c) => c.json(BANKS));

payments.get(`${AT}/id/instructions`, forSeaFreight, (c) => {
  const { virtualAccountNumber = '', bankCode } = c.req.query();
  const bank = bankOf(bankCode);
  must(bank && /^\d+$/.test(virtualAccountNumber), 422, 'Say which account at which bank');
  return c.json(paymentInstructions(bank.bankName, virtualAccountNumber, languageOf(c)));
});

payments.post(`${AT}/:country/presign`, forSeaFreight, async (c) => {
  inIndonesia(c.req.param('country'));
  // A header is text, so the customer's id is turned into a string before comparing.
  must(c.req.header('x-owner-id') === String(customerOf(c).id), 403, 'Say who pays');
  const { streamId, transactionId, content } = await bodyOf<{
    streamId: string;
    transactionId: string;
    content: { amount?: number; bankCode?: string; paymentInfo?: string } | null;
  }>(c);
  const shipment = ownShipment(c, streamId);
  const { transfers } = c.env.world.sea;
  const { bankCode } = shipment.order;
  must(isPayable(shipment), 409, 'There is nothing to pay');
  // A transaction id serves once. Taking it again would overwrite a transfer that may already be
  // open.
  must(transactionId && !transfers.has(transactionId), 422, 'Send a new transaction id');
  must(bankCode && content?.bankCode === bankCode, 422, "The bank is not this booking's");
  // The amount must be exactly what is due now; a part payment or a figure from before a change is
  // refused.
  must(content.amount === billOf(shipment).due, 422, 'The amount is not what is due');
  // The last five digits count the transfers: the first ends in 00001, the second in 00002. Two
  // transfers for one shipment thus get different numbers.
  transfers.set(transactionId, {
    shipmentId: shipment.id,
    number: `8808${shipment.serial}${String(transfers.size + 1).padStart(5, '0')}`,
    amount: content.amount,
    info: content.paymentInfo ?? '',
    bankCode,
    isOpened: false,
  });
  return c.json({
    host: '/gateway/pay/shipments/accounts',
    headers: { 'content-type': 'application/json', 'x-signature': signatureOf(transactionId) },
    requestBody: { transactionId },
  });
});

/** Somebody else's service, which knows signatures and no customers. */
payments.post('/pay/shipments/accounts', async (c) => {
  const { sea, shipments, clock } = c.env.world;
  const { transactionId } = await bodyOf(c);
  const transfer = sea.transfers.get(String(transactionId));
  const shipment = transfer && shipments.get(transfer.shipmentId);
  // Tested before the signature, so a request that carries both gets 400 even when its signature
  // is right.
  must(!c.req.header('authorization'), 400, 'Only one way of signing is allowed');
  must(shipment && c.req.header('x-signature') === signatureOf(transactionId), 403, 'Not signed');
  must(sea.switches.gateway !== 'down', 503, 'The gateway is down');
  // This and the HTML page return before the transfer is opened, so create-va goes on refusing the
  // account after either of them.
  if (sea.switches.gateway === 'empty') return c.json({ data: [] });
  if (sea.switches.gateway === 'html') {
    return page(c, 'Request rejected', html`<html><p>Please ask your bank for help.</p></html>`);
  }
  transfer.isOpened = true;
  const account = {
    payment_number: transfer.number,
    payment_amount: transfer.amount,
    payment_info: transfer.info,
    bank_code: transfer.bankCode,
    bank_name: bankOf(transfer.bankCode)?.bankName,
    customer_name: ownerOf(shipment).customerName,
    expire_on: isoOf(clock.now() + DAY),
    reference_number: `R${transfer.number.slice(4)}`,
  };
  return c.json({ data: [account] });
});

payments.post('/v1/lcl/booking/:id/create-va', forSeaFreight, async (c) => {
  const shipment = ownShipment(c);
  const { transactionId, virtualAccountNumber } = await bodyOf(c);
  const transfer = c.env.world.sea.transfers.get(String(transactionId));
  // The transaction id comes from the client, so the transfer must belong to this shipment and
  // bear the number that was sent.
  const isIts = transfer?.shipmentId === shipment.id && transfer.number === virtualAccountNumber;
  must(isIts && transfer.isOpened, 422, 'This account has not been opened for this booking');
  const { number, amount, info, bankCode } = transfer;
  // The order or the bill can change between presigning and this call. An account for the old bank
  // or the old amount is refused, and the customer has to start with a new transaction id.
  const isCurrent = bankCode === shipment.order.bankCode && amount === billOf(shipment).due;
  must(isCurrent, 409, 'The booking has changed meanwhile');
  // Attached before the announcement, so that whoever reads the shipment on hearing of it finds
  // the account.
  shipment.account = { number, amount, info, bankCode };
  announceShipment(c.env, shipment);
  return c.json({ isSuccess: true });
});
