/*
 * Checks that ids 2 and "2" share one key, while records without an id are told apart as objects,
 * so both stay.
 */
import { joinPages } from './joinPages';

test('a record that stands in both pages stands once, whichever way its id is written', () => {
  const held = [{ id: 1 }, { id: 2 }, {}];
  const page = [{ id: '2', isNewer: true }, {}, { id: 3 }];
  const joined = joinPages<{ id?: number | string }>(held, page, ({ id }) => id);
  expect(joined).toEqual([{ id: 1 }, { id: '2', isNewer: true }, {}, {}, { id: 3 }]);
});
