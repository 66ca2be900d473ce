// The ways to pay that the gateway offers in a country.
import {
  code,
  flag,
  given,
  id,
  identified,
  type Read,
  type Reader,
  record,
  shown,
  text,
} from '@common/api/read';
import type { Id } from '@common/state/types';
import type { Known } from './bookingRecord';

/** A gateway's own figure. It goes back as it came: the gateway compares it with its settings. */
const term: Reader<Id> = id;

const terms = {
  expireTime: term,
  minimumAmountValue: term,
  serviceFeeValue: term,
  serviceFeeType: code(),
  minChargeValueForPercentType: term,
  maxChargeValueForPercentType: term,
  allowChargeFee: given<boolean>(),
};

export const tippingSettings = record({
  ...terms,
  tippingTranslations: record({ tippingSubtext: text, tippingPaymentServiceText: text }),
});

export const paymentMethod = identified({
  method: code(),
  providerName: code(),
  bankName: code(),
  bankCode: code(),
  settings: record({
    ...terms,
    expireTimeBeforePickup: term,
    status: code<Known<'active' | 'inactive'>>(),
    checkByDefault: flag,
    logoUrl: text,
  }),
  translations: record({
    serviceTypeName: text,
    serviceTypeDetail: text,
    /** A sentence in which `replaceKey` stands for the fee. */
    serviceTypeTextWithKey: text,
    replaceKey: text,
    paymentServiceText: text,
    paidBy: text,
    refundTo: text,
    topUp: text,
    minAmountValueText: text,
  }),
  tippingSettings: shown(tippingSettings),
});

export type PaymentMethodSetting = Read<typeof paymentMethod>;
export type TippingSettings = Read<typeof tippingSettings>;
