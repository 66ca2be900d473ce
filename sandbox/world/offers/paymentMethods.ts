/*
 * Builds the list of ways to pay in each market and works out the service fee for an amount paid
 * with one of them. seedPaymentMethods walks the markets; virtualAccount and card pass their
 * identity, fee and label on to online, while cash stands apart without a provider or fee. Both
 * kinds start from NO_FEE and override what differs. serviceFeeOf then reads the fee rules back
 * out of the method's settings, so changing a seeded fee changes the price.
 */
import { priceText } from '../booking/facts';
import { MARKETS, type MarketCode, shareOf } from '../markets';

/**
 * The value is money when the type is 'fixed' and a percentage when it is 'percent', so 3 means 3
 * %. The two bounds play no part in a fixed fee.
 */
type Fee = {
  serviceFeeType: 'fixed' | 'percent';
  serviceFeeValue: number;
  minChargeValueForPercentType: number | null;
  maxChargeValueForPercentType: number | null;
  allowChargeFee: boolean;
};

/** A way to pay, as the payment gateway lists it. */
export type PaymentMethod = {
  id: string;
  country: MarketCode;
  method: 'cash' | 'virtual account' | 'card';
  providerName: 'vesk' | '2c2p' | null;
  bankName: string | null;
  bankCode: string | null;
  settings: Fee & {
    checkByDefault: boolean;
    logoUrl: string | null;
    /** Minutes. */
    expireTime: number | null;
    expireTimeBeforePickup: number | null;
    minimumAmountValue: number;
  };
  translations: Record<string, string | null>;
  tippingSettings: Record<string, unknown> | null;
};

/**
 * Stands in the texts and is also sent as replaceKey, which tells the reader of a text what to
 * replace; both must stay the same string.
 */
const KEY = '{amount}';

/**
 * With allowChargeFee false, serviceFeeOf returns 0 whatever the other fields say.
 */
const NO_FEE: Fee = {
  serviceFeeType: 'fixed',
  serviceFeeValue: 0,
  minChargeValueForPercentType: null,
  maxChargeValueForPercentType: null,
  allowChargeFee: false,
};

/**
 * The minimum is formatted for a fixed fee too, where null counts as 0 and the text goes unused.
 */
const feeText = (country_code: MarketCode, fee: Fee) => {
  const least = priceText({ country_code }, fee.minChargeValueForPercentType ?? 0);
  return fee.serviceFeeType === 'percent'
    ? `${fee.serviceFeeValue}% is added, at least ${least}`
    : `${priceText({ country_code }, fee.serviceFeeValue)} is added`;
};

const cash = (country: MarketCode): PaymentMethod => ({
  id: `cash-${country.toLowerCase()}`,
  country,
  method: 'cash',
  providerName: null,
  bankName: null,
  bankCode: null,
  settings: {
    ...NO_FEE,
    checkByDefault: false,
    logoUrl: null,
    expireTime: null,
    expireTimeBeforePickup: null,
    minimumAmountValue: 0,
  },
  translations: { serviceTypeName: 'Cash', serviceTypeDetail: null },
  tippingSettings: null,
});

const online = (
  country: MarketCode,
  identity: Pick<PaymentMethod, 'id' | 'method' | 'providerName' | 'bankName' | 'bankCode'>,
  fee: Partial<Fee>,
  [name, detail]: [string, string],
): PaymentMethod => {
  // The order of the spreads matters: `fee` overrides the defaults, and allowChargeFee comes last
  // so that an online method charges its fee. The same terms go into the settings and the tipping
  // settings, so a tip is charged like the booking.
  const terms = {
    ...NO_FEE,
    ...fee,
    allowChargeFee: true,
    expireTime: 30,
    minimumAmountValue: shareOf(country, 0.12),
  };
  const short = identity.method === 'card' ? 'Card' : 'Virtual Account';
  return {
    ...identity,
    country,
    settings: {
      ...terms,
      checkByDefault: false,
      logoUrl: `/pictures/${identity.method === 'card' ? 'card' : 'bank'}.svg`,
      expireTimeBeforePickup: 15,
    },
    translations: {
      serviceTypeName: name,
      serviceTypeDetail: detail,
      serviceTypeTextWithKey: `A service fee of ${KEY} is added.`,
      replaceKey: KEY,
      paymentServiceText: `${short} Service`,
      paidBy: `Paid by ${short}`,
      refundTo: 'Refund to Wallet',
      topUp: 'Top Up to Wallet',
      minAmountValueText: `The smallest payment is ${KEY}. The rest goes to your wallet.`,
    },
    tippingSettings: {
      ...terms,
      tippingTranslations: {
        tippingSubtext: `The tip is paid by ${short.toLowerCase()}, as the booking was. A service fee of ${feeText(country, terms)}.`,
        tippingPaymentServiceText: `Tip ${short} Service`,
      },
    },
  };
};

/**
 * Passes no serviceFeeType, so 'fixed' from NO_FEE holds and 4000 is an amount of money. The code
 * 'SMD' gives the id 'va-smd'.
 */
const virtualAccount = (bankName: string, bankCode: string, serviceFeeValue: number) =>
  online(
    'ID',
    {
      id: `va-${bankCode.toLowerCase()}`,
      method: 'virtual account',
      providerName: 'vesk',
      bankName,
      bankCode,
    },
    { serviceFeeValue },
    [`Virtual Account - ${bankName}`, 'Transfer from any bank within 30 minutes.'],
  );

/**
 * The bounds are shares of a market's own scale, so one definition serves currencies of very
 * different size.
 */
const card = (country: MarketCode) =>
  online(
    country,
    {
      id: `card-${country.toLowerCase()}`,
      method: 'card',
      providerName: '2c2p',
      bankName: null,
      bankCode: null,
    },
    {
      serviceFeeType: 'percent',
      serviceFeeValue: 3,
      minChargeValueForPercentType: shareOf(country, 0.03),
      maxChargeValueForPercentType: shareOf(country, 0.5),
    },
    ['Credit or Debit Card', 'You pay on the next page.'],
  );

/** Virtual accounts exist in Indonesia only. */
export const seedPaymentMethods = (): PaymentMethod[] =>
  Object.values(MARKETS).flatMap(({ code }) => [
    cash(code),
    ...(code === 'ID'
      ? [virtualAccount('Bank Samudra', 'SMD', 4000), virtualAccount('Bank Cendana', 'CDN', 3000)]
      : []),
    card(code),
  ]);

/** What it costs to pay `amount` in this way. */
export const serviceFeeOf = ({ settings }: PaymentMethod, amount: number) => {
  if (!settings.allowChargeFee) return 0;
  if (settings.serviceFeeType === 'fixed') return settings.serviceFeeValue;
  // With 3 %, a minimum of 50 and a maximum of 800, an amount of 1,000 gives 30 and is raised to
  // 50, while 40,000 gives 1,200 and is cut to 800.
  const fee = Math.round((amount * settings.serviceFeeValue) / 100);
  const least = settings.minChargeValueForPercentType ?? 0;
  return Math.min(Math.max(fee, least), settings.maxChargeValueForPercentType ?? fee);
};
