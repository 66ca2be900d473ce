/*
 * Answers what a customer's booking form asks along the way: extra services, the fee for cash and
 * documents, foot notes, discount codes, online payment and wallets. Each handler stands alone,
 * reads the world without writing to it, and leaves the rules of the offer to the imported
 * helpers. A missing vehicle, area or code is refused by `must`, whereas a discount that does not
 * hold or too much cash is an ordinary answer that carries its reason.
 */
import { areaAt, MARKETS, type Point, shareOf } from '@sandbox/world/markets';
import { discountOf, whyNoDiscount } from '@sandbox/world/offers/discounts';
import { extrasOf } from '@sandbox/world/offers/extras';
import { codPodFeeOf, findVehicle } from '@sandbox/world/offers/fare';
import { takesOnlinePayment } from '@sandbox/world/offers/pricing';
import { servicesAt } from '@sandbox/world/world';
import { companyOf, customerOf, isForeignCompany, must, service, signedIn } from './common';

/** gateway/v1/catalog: what steps two and three of a booking ask for. */
export const extras = service();

extras.get('/vehicle_types/:id/extra_services', (c) => {
  const companyId = c.req.query('company_id');
  // Checked before the company is used, so that nobody is shown the extras of a company that is
  // not theirs.
  must(!isForeignCompany(c, companyId), 403, 'You do not belong to this company');
  const { moreExtras } = c.env.world.offers.switches;
  const company = companyOf(c, companyId);
  const offered = extrasOf(c.req.param('id'), c.req.query('time_type'), company, moreExtras);
  must(offered, 404, 'There is no such vehicle');
  return c.json(offered);
});

type Stop = { need_cod?: boolean; need_pod?: boolean; cod_invoice_fees?: number } & Point;
/**
 * A base figure, not the limit itself: `shareOf` turns it into the amount for the area's country.
 */
const MOST_CASH = 50;

extras.post('/locations/calculate_cod_pod', async (c) => {
  const { locations = [], document_handling } = await c.req.json<{
    locations?: Stop[];
    document_handling?: Point;
  }>();
  // One place settles the area for the whole request: where the documents go, or else the first
  // stop. With neither, `area` is undefined and the request is refused.
  const place = document_handling ?? locations[0];
  const area = place && areaAt(place);
  must(area, 422, 'Say for which stops');
  const most = shareOf(area.country_code, MOST_CASH);
  const cash = locations.reduce((sum, { cod_invoice_fees = 0 }) => sum + cod_invoice_fees, 0);
  // Exactly the limit is still accepted. Beyond it the answer keeps status 200, so a caller has to
  // look for `error_message`.
  if (cash > most) return c.json({ error_message: `A driver carries ${most} at most` });
  return c.json({ fees: codPodFeeOf(area, locations, document_handling !== undefined) });
});

/**
 * The link and its text are both set or both null, and the link is derived from `key`, so changing
 * a key moves the page it points to.
 */
const note = (key: string, heading: string, content: string, hyperlink_text?: string) => ({
  key,
  heading,
  content,
  hyperlink: hyperlink_text ? `/pictures/pages/notes/${key}` : null,
  hyperlink_text: hyperlink_text ?? null,
});

/**
 * Any time type but `full_day`, an absent one included, gets the waiting note. The demand note
 * comes last and only with a surcharge.
 */
export const footnotesFor = (timeType: string | undefined, isSurcharged: boolean) => [
  timeType === 'full_day'
    ? note('overtime', 'Overtime', 'Each hour beyond the working day is charged by the driver.')
    : note('waiting', 'Waiting time', 'The first 30 minutes at each stop are free.'),
  note('cancellation', 'Cancellation', 'It is free until the driver sets out.', 'Read the terms'),
  ...(isSurcharged ? [note('demand', 'Demand adjustment', 'It goes to the driver in full.')] : []),
];

extras.get('/vehicle_types/:id/foot_notes', (c) => {
  must(findVehicle(c.req.param('id')), 404, 'There is no such vehicle');
  const footnotes = footnotesFor(c.req.query('time_type'), c.req.query('is_surcharge') === 'true');
  return c.json({ object: { footnotes } });
});

extras.post('/areas/check_discount_code', async (c) => {
  const { code, area_id } = await c.req.json<{ code?: string; area_id?: number }>();
  // The area only has to exist; it plays no part in judging the code below.
  must(code && servicesAt(Number(area_id)), 422, 'Say which code, and where');
  const discount_invalid = !discountOf(code);
  // The reason is sought only for a code that failed, so a valid one carries null.
  const discount_invalid_message = discount_invalid ? whyNoDiscount(code) : null;
  return c.json({ discount_invalid, discount_invalid_message });
});

extras.get('/customers/settings_by_area', (c) => {
  const areaId = Number(c.req.query('area_id'));
  must(servicesAt(areaId), 404, 'Service area not found');
  const enable_online_payment = takesOnlinePayment(areaId, c.env.world.offers.switches);
  return c.json({ special_settings: { enable_online_payment } });
});

extras.get('/customers/me/get_wallets', signedIn, (c) => {
  const { id, country_code } = customerOf(c);
  const company = c.get('caller')?.company;
  const { credit, cashback } = c.env.world.offers;
  // Money stays in the country in which it was paid in.
  if (c.req.query('country_code') !== country_code.toLowerCase()) {
    return c.json({ credit_wallet: null, cashback_wallet: null });
  }
  const { currency } = MARKETS[country_code];
  // Null means that there is no such wallet, as for cashback without a company; a wallet with
  // nothing recorded shows 0.
  return c.json({
    credit_wallet: { amount: credit[id] ?? 0, currency },
    cashback_wallet: company ? { amount: cashback[company.id] ?? 0, currency } : null,
  });
});
