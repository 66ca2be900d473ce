import { shareOf } from '../markets';
import { CUSTOMERS } from '../people';
import { driversOf } from './drivers';
import { type PaymentMethod, seedPaymentMethods } from './paymentMethods';

/** How a booking can be refused although nothing is wrong with it. */
export type ForcedRefusal = 'maintenance' | 'suspended' | 'notSaved' | 'driverGone' | 'forbidden';

/** What the office can turn. Shares are of what a small van costs without a kilometre. */
export type Switches = {
  /** Over the way in which the account handles cash and proof on delivery. */
  codPod?: 'cpod' | 'new_gen_pod' | 'none';
  onlinePayment: boolean;
  /** The gateway has taken its methods down, or has changed their fees since they were listed. */
  gateway: 'up' | 'down' | 'newFees' | 'confused';
  demandShare: number;
  /** Above 0 a deduction, below 0 a charge. */
  adjustmentShare: number;
  /** What is left to settle of earlier bookings. */
  settlement?: 'pending' | 'rejected';
  tipShare: number;
  tipRemoved: boolean;
  /** Further checkbox extras, for long lists. */
  moreExtras: number;
  quoteSeconds: number;
  refusal?: ForcedRefusal | null;
};

export type Attachment = {
  id: number;
  /** None for a company's own, which all its people may send along. */
  customer_id: number | null;
  document_file_name: string;
  document_content_type: string;
  document_url: string;
  allow_to_delete: boolean;
  document_file_size?: number;
  isUploaded: boolean;
  bytes?: ArrayBuffer;
};

export const COMPANY_ATTACHMENT = {
  id: 1,
  document_file_name: 'gate-pass.svg',
  document_content_type: 'image/svg+xml',
  document_url: '/pictures/truck.svg',
  allow_to_delete: false,
};

/** What a booking is offered with, and what the services remember while one is being made. */
export type Offers<Quote> = {
  switches: Switches;
  /** By the customer's id. */
  credit: Record<number, number>;
  /** By the company's id. */
  cashback: Record<number, number>;
  /** Drivers' ids, by the customer's id. */
  favourites: Record<number, number[]>;
  paymentMethods: PaymentMethod[];
  attachments: Attachment[];
  quotes: Map<string, Quote>;
};

const byCustomer = <Value>(held: (customer: (typeof CUSTOMERS)[number]) => Value) =>
  Object.fromEntries(CUSTOMERS.map((customer) => [customer.id, held(customer)]));

export const createOffers = <Quote>(): Offers<Quote> => ({
  switches: {
    onlinePayment: true,
    gateway: 'up',
    demandShare: 0,
    adjustmentShare: 0,
    tipShare: 0,
    tipRemoved: false,
    moreExtras: 0,
    quoteSeconds: 1800,
  },
  credit: byCustomer(({ companies, country_code }) =>
    companies.length ? 0 : shareOf(country_code, 0.5),
  ),
  cashback: Object.fromEntries(
    CUSTOMERS.flatMap(({ companies }) => companies.slice(0, 1)).map(({ id, country_code }) => [
      id,
      shareOf(country_code, 0.4),
    ]),
  ),
  favourites: byCustomer(({ companies, country_code }) => {
    const { free, busy, unfit, fleet, others } = driversOf(country_code);
    return [free, busy, unfit, fleet, ...(companies.length ? [] : others)].map(({ id }) => id);
  }),
  paymentMethods: seedPaymentMethods(),
  attachments: [{ ...COMPANY_ATTACHMENT, customer_id: null, isUploaded: true }],
  quotes: new Map(),
});
