// How a booking is paid: server fields are compared with these to the letter.
import { same } from '@common/utils/same';

/** Who runs a method: virtual accounts, and the hosted card page. */
export const PROVIDER_PAYMENT = { PROVIDER_VESK: 'vesk', PROVIDER_2C2P: '2c2p' } as const;

export const PAYMENT_TYPE = same('virtual_account', 'online_payment_2c2p');

export const PAYMENT_METHOD = { cash: 'cash', virtual: 'virtual account', card: 'card' } as const;

/** The sections of a long haul's price. */
export const TYPE_ROUTE = { TYPE_ZONE: 'zone', TYPE_OUTSIDE: 'outside' } as const;

/** Whether the method is paid through the gateway, and not to the driver. */
export const isOnlineMethod = (method?: { providerName?: string | null } | null) =>
  method?.providerName === PROVIDER_PAYMENT.PROVIDER_VESK ||
  method?.providerName === PROVIDER_PAYMENT.PROVIDER_2C2P;
