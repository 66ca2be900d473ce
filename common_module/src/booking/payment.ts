// How a booking is paid: server fields are compared with these to the letter.
import type { Id } from '@common/state/types';
import { same } from '@common/utils/same';

/** Who runs a method: virtual accounts, and the hosted card page. */
export const PROVIDER_PAYMENT = { PROVIDER_VESK: 'vesk', PROVIDER_2C2P: '2c2p' } as const;

export const PAYMENT_TYPE = same('virtual_account', 'online_payment_2c2p');

export const PAYMENT_METHOD = { cash: 'cash', virtual: 'virtual account', card: 'card' } as const;

/** The sections of a long haul's price. */
export const TYPE_ROUTE = { TYPE_ZONE: 'zone', TYPE_OUTSIDE: 'outside' } as const;

type Text = string | null;
type Amount = number | string | null;

/** A way to pay that the gateway offers in a country. */
export type PaymentMethodSetting = {
  id: Id;
  method?: Text;
  providerName?: Text;
  bankName?: Text;
  bankCode?: Text;
  settings?: {
    checkByDefault?: boolean | null;
    logoUrl?: Text;
    expireTime?: Amount;
    expireTimeBeforePickup?: Amount;
    minimumAmountValue?: Amount;
    serviceFeeValue?: Amount;
    serviceFeeType?: Text;
    minChargeValueForPercentType?: Amount;
    maxChargeValueForPercentType?: Amount;
    allowChargeFee?: boolean | null;
  } | null;
  translations?: {
    serviceTypeName?: Text;
    serviceTypeDetail?: Text;
    /** A sentence in which `replaceKey` stands for the fee. */
    serviceTypeTextWithKey?: Text;
    replaceKey?: Text;
    paymentServiceText?: Text;
    paidBy?: Text;
    refundTo?: Text;
    topUp?: Text;
    minAmountValueText?: Text;
  } | null;
  tippingSettings?: { tippingTranslations?: { tippingPaymentServiceText?: Text } | null } | null;
};

/** Whether the method is paid through the gateway, and not to the driver. */
export const isOnlineMethod = (method?: Pick<PaymentMethodSetting, 'providerName'> | null) =>
  method?.providerName === PROVIDER_PAYMENT.PROVIDER_VESK ||
  method?.providerName === PROVIDER_PAYMENT.PROVIDER_2C2P;
