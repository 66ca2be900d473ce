// Fees that are added to a shipment's price. An offer whose fee can't be read is not made.
import {
  amount,
  code,
  id,
  list,
  type Read,
  type Reader,
  record,
  shown,
  text,
} from '@common/api/read';
import type { Id } from '@common/state/types';

const bank = record({ bankCode: code(), bankName: text, logoURL: text, fee: amount });
const insurance = record({ id, coverage: text, fee: amount });

/** A bank that gives virtual accounts. Its code is what the form holds as the payment method. */
export type VaBank = Read<typeof bank> & { bankCode: string };
/** A `fee` of 0 is shown as free; null shows no price. */
export type GoodInsurance = Read<typeof insurance> & { id: Id };

/** Without any that can be read the list has failed: that nothing is offered would be untrue. */
const offers = <Offer>(offer: Reader<Offer>) =>
  shown((value, path) => {
    const readable = list(shown(offer))(value, path);
    if (!readable?.length && Object(value).length) throw new TypeError(`${path} can't be read`);
    return readable;
  });

export const banks = offers(bank as Reader<VaBank>);
export const insurances = shown(record({ data: offers(insurance as Reader<GoodInsurance>) }));
