/*
 * Checks the grouping, order and sums of the bill's rows.
 */
import { billRowsOf } from './claims';

test('the bill adds up by kind, in the order of the kinds, without what is disputed', () => {
  const claim = (kind: number, name: string, fees: number | null, isChecked = false) => ({
    vehicle_type_reimbursement_id: kind,
    reimbursement_name: name,
    fees,
    isChecked,
  });
  // Kind 9 gives 2 + 3 = 5 and comes before 10. The disputed 5 isn't counted, yet its claim, being
  // first, names the row.
  const rows = billRowsOf([
    claim(10, 'Tolls', 5, true),
    claim(10, 'More tolls', 7),
    claim(9, 'Parking', 2),
    claim(9, 'Parking', 3),
    claim(4, 'Porter', 9, true),
    claim(5, 'Nothing', null),
  ]);
  expect(rows.map(({ name, amount }) => `${name} ${amount}`)).toEqual(['Parking 5', 'Tolls 7']);
});
