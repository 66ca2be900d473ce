/*
 * Runs the review of the driver's claims against the sandbox: from the receipt through ticks, a
 * refused and a repeated confirmation, then a failed fetch, then the screen opened directly with
 * gaps in its data. Each test opens a shipment in the 'reimbursement' state and checks both what
 * is drawn and what the sandbox received.
 */
import { showShipment } from '@sandbox/showShipment';
import { fireEvent, screen, within } from '@testing-library/react-native';

// queueMicrotask stays real, so work queued with it runs without the clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const INFO = '/reimbursement_info';

test('a refused confirmation keeps the ticks; the next one goes back to a waiting banner', async () => {
  const { press, route, overlay, sandbox, shipment } = await showShipment('reimbursement');
  await press('btn_review_reimbursement');
  // The first claim is ticked and unticked again, which leaves only the second disputed.
  for (const position of [0, 1, 0]) {
    await fireEvent.press(screen.getAllByTestId('cb_dispute')[position] as never);
  }
  expect(within(screen.getByTestId('reimbursement_bill')).queryByText('Tolls')).toBeNull();

  // It fails once only, so the second confirmation below gets through.
  sandbox.trouble.replies = [{ path: 'confirm', status: 500, body: { message: 'Down' }, times: 1 }];
  // The 1000 equals QUIET_MS in useClaims, the time in which a repeated press is held back.
  await press('btn_confirm_reimbursement', 1000);
  expect([overlay().errorMsg, route().name]).toEqual(['Down', 'Review_Reimbursement']);
  await press('btn_confirm_reimbursement');
  // The dispute of the second claim outlived the refusal and was sent.
  expect(shipment.claims.map(({ isConfirmed }) => isConfirmed)).toEqual([true, false, true]);
  expect(screen.getByTestId('reimbursement_waiting')).toBeTruthy();
});

test('claims that cannot be fetched lead back', async () => {
  const replies = [{ path: INFO, status: 500, body: { message: 'Down' } }];
  const { press, route, overlay } = await showShipment('reimbursement', { replies });
  await press('btn_review_reimbursement');
  expect([overlay().errorMsg, route().name]).toEqual(['Down', 'Full_receipt']);
});

test('as the first screen, after the period and with sparse claims, Confirm still sends, once', async () => {
  const location_reimbursements = [
    { id: 1, name: 'No claims here', custom: null },
    { id: 2, name: null, custom: [null, { id: 5 }, { id: 6, fees: 1500, photo_urls: ['a', 'b'] }] },
  ];
  const { press, sent } = await showShipment('reimbursement', {
    stack: 'Review_Reimbursement',
    // The period ended one second ago; the stamp is in seconds, hence the division.
    prepare: (shipment) => Object.assign(shipment, { reviewEndsAt: Date.now() / 1000 - 1 }),
    replies: [{ path: INFO, status: 200, body: { location_reimbursements } }],
  });
  expect(screen.queryByText(/No claims here|undefined|NaN|null/)).toBeNull();
  expect(screen.getAllByText('View All')).toHaveLength(1);
  // Claim 5 has no fee and counts as 0, so the total is the 1500 of claim 6.
  expect(screen.getByTestId('tv_total_reimbursement')).toHaveTextContent('Rp 1.500');
  await fireEvent.press(screen.getByTestId('btn_confirm_reimbursement'));
  await press('btn_confirm_reimbursement');
  expect(sent('confirm')).toHaveLength(1);
});
