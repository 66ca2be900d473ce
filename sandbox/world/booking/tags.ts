import type { Booking } from './types';

type Owner = Pick<Booking, 'customer_id' | 'company_id'>;
export type Tag = { id: number; name: string; position: number };

const OF_COMPANIES = [
  'Warehouse North',
  'Marketing',
  'Showroom',
  'Returns',
  'Events and fairs, indoors and out of town',
  'Wholesale',
  'Branch 2',
  'Branch 10',
];
const OF_PERSONS = ['Shop', 'Home', 'Market stall'];

/** A company's tags are the same for all its people. */
export const tagsOf = ({ customer_id, company_id }: Owner): Tag[] =>
  (company_id ? OF_COMPANIES : OF_PERSONS).map((name, index) => ({
    id: (company_id || customer_id) * 100 + index + 1,
    name,
    position: index + 1,
  }));

/** What a booking carries of a tag: of its owner's second, unless one is given. */
export const tagOf = (booking: Owner & { id: number }, tag = tagsOf(booking)[1] as Tag) => ({
  id: booking.id,
  sub_account_id: tag.id,
  sub_account_name: tag.name,
});
