import { list, number, type Reader, record, shown, text } from '@common/api/read';

/** One page of a list. */
export const page = <Item>(item: Reader<Item>) =>
  record({
    data: list(item),
    pagination: shown(
      record({ total_count: shown(number), total: shown(number), next_page: text }),
    ),
  });
