import type { Id, Received } from '@common/state/types';

export type VaPresignRequest = {
  customerId?: Id | null;
  countryCode: string;
  bookingId: Id;
  amount: number;
  bankCode: string;
  customerName: string;
  paymentInfo: string;
  transactionId: string;
};

/** A request to the gateway, signed by the service. */
export type VaPresignResult = Received<{
  host: string;
  headers: Record<string, string>;
  requestBody: unknown;
}>;

/** An account as the gateway tells it. */
export type GatewayAccount = Received<{
  payment_number: string;
  payment_amount: number | string;
  bank_name: string;
  customer_name: string;
  payment_info: string;
  expire_on: string;
  bank_code: string;
  reference_number: string;
}>;

export type VaGatewayReply = Received<{ data: (GatewayAccount | null)[] }>;

type Account = Received<{
  virtualAccountNumber: string;
  paymentAmount: number | string;
  paymentInfo: string;
  customerName: string;
}>;

export type CreateVaRequest = Account &
  Received<{ bankName: string; expireAt: string }> & {
    transactionId: string;
    additionalServiceIds: Id[];
  };

export type ConfirmationContent = Account & Received<{ bankCode: string; referalNumber: string }>;

export type PaymentState = {
  /** One text for each section: its title, then a step on each line. */
  paymentInstruction: string[];
  /** The account number for which they were asked. */
  instructedAccount?: string;
  /** An account is being opened. */
  requesting: boolean;
  /** The account to pay into, if it was opened in this visit. */
  confirmationContent?: ConfirmationContent;
};
