import { list, needed, number, type Reader, record, text } from '@common/api/read';

/** One page of a list. What is none doesn't say that there is nothing. */
export const page = <Item>(item: Reader<Item>) =>
  record({
    data: needed(list(item)),
    pagination: record({ total_count: number, total: number, next_page: text }),
  });
