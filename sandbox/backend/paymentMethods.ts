/*
 * Lists the ways to pay in a country and tells the app whether the terms it holds for one of them
 * still apply. Switches in the world can make either answer negative.
 */
import { must, service } from './common';

const TERMS = [
  'minimumAmountValue',
  'allowChargeFee',
  'serviceFeeType',
  'serviceFeeValue',
  'minChargeValueForPercentType',
  'maxChargeValueForPercentType',
] as const;

/** gateway/v1/payment-gateway/setting: the ways in which a new booking can be paid. */
export const paymentMethods = service();

paymentMethods.get('/customer', (c) => {
  const asked = c.req.query('country')?.toUpperCase();
  must(asked, 422, 'Say for which country');
  return c.json(c.env.world.offers.paymentMethods.filter(({ country }) => country === asked));
});

paymentMethods.post('/:id/available', async (c) => {
  const { paymentMethods: methods, switches } = c.env.world.offers;
  const method = methods.find(({ id }) => id === c.req.param('id'));
  must(method, 404, 'There is no such way to pay');
  const known = await c.req.json<Record<string, unknown>>();
  // Compared strictly: a term that was left out or sent as text counts as changed.
  const isCurrent = TERMS.every((term) => known[term] === method.settings[term]);
  const { gateway } = switches;
  // With "newFees" only the pricing fails, with "down" only the status, and with "confused" both.
  return c.json({
    isValidPricing: isCurrent && gateway !== 'newFees' && gateway !== 'confused',
    isValidStatus: gateway !== 'down' && gateway !== 'confused',
  });
});
