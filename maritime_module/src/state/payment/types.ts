import type { Read } from '@common/api/read';
import type { Id, Received } from '@common/state/types';
import type { gatewayReply } from './answers';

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

type VaGatewayReply = Read<typeof gatewayReply>;
export type GatewayAccount = NonNullable<VaGatewayReply['data']>[number];

type Account = Received<{
  virtualAccountNumber: string;
  paymentAmount: number;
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
  /** The one whose account counts: none once the booking has been left, or has another bank. */
  requestId?: string;
  /** The account to pay into, if it was opened in this visit. */
  confirmationContent?: ConfirmationContent;
};
