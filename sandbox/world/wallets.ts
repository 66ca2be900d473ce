import { MARKETS, type MarketCode, shareOf } from './markets';
import type { Offers } from './offers/offers';
import { CUSTOMERS } from './people';
import type { World } from './world';

export type Reason = 'credits' | 'settlements';

export type Transaction = {
  created_at: number;
  amount: number;
  credit_used: number | null;
  reason: string | null;
};

export type Wallet = {
  id: number;
  accountType: 'customer' | 'company';
  ownerId: number;
  country: MarketCode;
  /** A customer's own credit at home lies in `offers.credit`, where bookings spend it. */
  isHome: boolean;
  /** The balance that the transactions account for. */
  booked: number;
  /** Since the world began, newest first. */
  transactions: Transaction[];
};

export type TopUp = {
  id: string;
  wallet: Wallet;
  customerId: number;
  /** What the card is charged, the fee included. */
  charged: number;
  fee: number;
  status: 'open' | 'paid' | 'declined';
  isAnnounced: boolean;
};

export type Wallets = { since: number; all: Wallet[]; topUps: Map<string, TopUp> };

/** Everybody has one at home; an employee has a second, private one abroad. */
export const seedWallets = (
  { credit }: Pick<Offers<unknown>, 'credit'>,
  since: number,
): Wallets => {
  const all: Wallet[] = [];
  const add = (wallet: Omit<Wallet, 'id' | 'transactions'>) =>
    all.push({ ...wallet, id: 3001 + all.length, transactions: [] });

  for (const { id, country_code: country, companies } of CUSTOMERS) {
    const own = { accountType: 'customer', ownerId: id } as const;
    add({ ...own, country, isHome: true, booked: credit[id] ?? 0 });
    const abroad = country === 'TH' ? 'ID' : 'TH';
    if (companies.length)
      add({ ...own, country: abroad, isHome: false, booked: shareOf(abroad, 3) });
    for (const company of companies) {
      const booked = shareOf(country, -12);
      add({ accountType: 'company', ownerId: company.id, country, isHome: false, booked });
    }
  }
  return { since, all, topUps: new Map() };
};

const enter = ({ clock }: World, wallet: Wallet, amount: number, reason: string) => {
  const credit_used = amount < 0 ? -amount : null;
  wallet.transactions.unshift({ created_at: clock.now(), amount, credit_used, reason });
  wallet.booked += amount;
};

/** Enters first what bookings have spent or given back since the last look. */
export const balanceOf = (world: World, wallet: Wallet) => {
  const change = wallet.isHome ? (world.offers.credit[wallet.ownerId] ?? 0) - wallet.booked : 0;
  if (change) enter(world, wallet, change, change < 0 ? 'Paid for a booking' : 'Refund');
  return wallet.booked;
};

export const payIn = (world: World, wallet: Wallet, amount: number) => {
  const balance = balanceOf(world, wallet) + amount;
  enter(world, wallet, amount, 'Top-up by card');
  if (wallet.isHome) world.offers.credit[wallet.ownerId] = balance;
};

const DAY = 86_400;
const HISTORY_DAYS = 730;

type Pattern = { days: number; entries: [share: number, reason: string | null][] };
const PATTERNS: Record<Reason, Pattern> = {
  credits: {
    days: 1.5,
    entries: [
      [-1.2, 'Booking #'],
      [3, 'Top-up by bank transfer'],
      [-1.6, 'Booking #'],
      [0.4, 'Refund for the cancelled booking #'],
      [-0.7, null],
      [0.1, 'Our apology for a late pickup'],
    ],
  },
  settlements: {
    days: 11,
    entries: [
      [-0.2, 'Tolls and parking of booking #'],
      [0.2, 'Settled in cash'],
    ],
  },
};

/** Newest first. The past follows a pattern, and is made up when it is asked for. */
export const transactionsOf = ({ wallets }: World, wallet: Wallet, reason: Reason) => {
  const { days, entries } = PATTERNS[reason];
  const past = Array.from({ length: HISTORY_DAYS / days }, (_, index): Transaction => {
    const [share = 0, text] = entries[index % entries.length] ?? [];
    const amount = shareOf(wallet.country, share);
    return {
      created_at: wallets.since - (index + 1) * days * DAY,
      amount,
      credit_used: reason === 'credits' && amount < 0 ? -amount : null,
      reason: text?.replace('#', `#${790_000 - index * 13}`) ?? null,
    };
  });
  return reason === 'credits' ? [...wallet.transactions, ...past] : past;
};

const TERMS: Record<MarketCode, { presets: number[]; fee: number; isPercentage?: boolean }> = {
  ID: { presets: [50_000, 100_000, 200_000, 500_000, 1_000_000, 2_000_000], fee: 2500 },
  TH: { presets: [100, 300, 500, 1000, 3000, 5000], fee: 2.5, isPercentage: true },
  PH: { presets: [200, 500, 1000, 2000, 5000], fee: 15 },
  VN: { presets: [100_000, 200_000, 500_000], fee: 0 },
};

/** Vietnam takes no cards. */
export const topUpSettings = ({ offers }: World, country: MarketCode) => {
  const { presets, fee, isPercentage } = TERMS[country];
  return {
    enable_topup_payment_gateway: country !== 'VN' && offers.switches.gateway === 'up',
    charge_adminstrative_from_eallet: country === 'PH',
    topup_pre_value: presets,
    explain_topup_and_adminstrative_fee_link: '/pictures/pages/notes/top-up-fee',
    adminstrative_fee_value: fee,
    adminstrative_fee_type: isPercentage ? 'percentage' : 'amount',
    apply_adminstrative_fee_in_topup: fee > 0,
    min_topup_value: Math.min(...presets),
    max_topup_value: country === 'PH' ? 0 : Math.max(...presets) * 5,
  };
};

/** The part of a charge that doesn't reach the wallet. */
export const feeIn = (charged: number, country: MarketCode) => {
  const { fee, isPercentage } = TERMS[country];
  return isPercentage ? charged - Math.floor((charged * 100) / (100 + fee)) : fee;
};

const BANKS: Partial<Record<MarketCode, [name: string, number: string][]>> = {
  TH: [
    ['Chao Phraya Bank', '555-0-10234-7'],
    ['Lanna Savings Bank', '555-2-88410-3'],
  ],
  PH: [
    ['Bangko ng Luzon', '5550-1122-07'],
    ['Visayas Trust Bank', '5550-7781-42'],
  ],
};

/** Where an account transfers its money to. */
export const bankFields = (wallets: Wallet[]) => {
  const country = wallets.map((wallet) => wallet.country).find((code) => BANKS[code]);
  return {
    bca_virtual_account: `55501${String(wallets[0]?.ownerId).padStart(9, '0')}`,
    kvln_bank_information: country
      ? {
          beneficiary_name: `Sandbox Logistics ${MARKETS[country].country}`,
          account_numbers: BANKS[country]?.map(([bank_name, bank_account]) => ({
            bank_name,
            bank_account,
          })),
        }
      : null,
  };
};
