/*
 * Checks the parts of the price card that have rules of their own: where a tooltip's bubble goes
 * and how often it reports back, how a route's stops are marked and priced, and how foot notes
 * open and link. Each test starts from a fresh openSandbox call.
 */
import { navigationRef } from '@common/navigation/navigation';
import { priceRows } from '@sandbox/priceCard';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { amountsIn } from './amounts';
import { FootNotes } from './FootNotes';
import { MiniToolTip, placeBubble } from './MiniToolTip';
import { RouteFare } from './RouteFare';

beforeEach(() => void openSandbox());

// Near the left edge the bubble stops 10 points from it. In the middle its centre lies 4 points
// left of the anchor: 96 + 100 = 196 for an anchor at 200.
test.each([
  [30, 10],
  [200, 96],
  [296, 116],
])('a bubble of 200 points, anchored at %d of 400, starts at %d', (anchor, left) => {
  expect(placeBubble(200, anchor, 400)).toBe(left);
});

test('a tooltip is unseen until measured, placed once, and tells its opener once', async () => {
  const [onClose, closeToolTip] = [jest.fn(), jest.fn()];
  const tooltip = (
    <MiniToolTip position={{ top: 50, left: 150 }} message="Hi" {...{ onClose, closeToolTip }} />
  );
  await renderScreen(tooltip);
  const bubble = () => screen.getByTestId('tooltip_bubble');
  expect(bubble()).not.toBeVisible();
  // Only the first width may count: 150 less half of 92 less 4 is the left of 100 expected below,
  // and the later width of 40 must not move it.
  for (const width of [92, 40]) {
    await fireEvent(bubble(), 'layout', { nativeEvent: { layout: { width } } });
  }
  expect(bubble()).toBeVisible();
  expect(bubble()).toHaveStyle({ top: 62, left: 100 });

  // Both the press and the unmount end the tooltip, yet together they may call closeToolTip just
  // once.
  await fireEvent.press(bubble());
  await screen.unmount();
  expect([onClose.mock.calls.length, closeToolTip.mock.calls.length]).toEqual([1, 1]);

  // As the back button takes it away.
  await (await renderScreen(tooltip)).unmount();
  expect(closeToolTip).toHaveBeenCalledTimes(2);
});

test.each([
  [[['A'], ['B']], ['FR', 'TO'], 0],
  [[['A', 'B'], ['C', 'D'], ['E']], ['FR', '1', '2', '3', '4'], 2],
])('the stops %j are marked %j', async (stops, marks, free) => {
  // Only the second route lies outside. Fees are per route and marks per address, so five
  // addresses still give three rows.
  const routes = stops.map((details, index) => ({
    details,
    type: index === 1 ? 'outside' : 'zone',
    name: index ? null : 'Jakarta',
    fee: 1500,
  }));
  const details = { routes, free_inside_zone_stops: true };
  await renderScreen(<RouteFare details={details} amounts={amountsIn('id')} />);
  expect(screen.getAllByTestId('txt_route_stop').map(({ children }) => children[0])).toEqual(marks);
  expect(screen.queryAllByLabelText('Free')).toHaveLength(free);
  const rows = ['Jakarta: Start', 'Outside Stops: 1.500', ' : 1.500'];
  expect(priceRows()).toEqual(rows.slice(0, stops.length));
});

test('foot notes open for good, one by one or all at once, and lead to their pages', async () => {
  const notes = [
    { heading: 'Waiting', content: 'Half an hour', hyperlink_text: 'Nowhere' },
    { heading: 'Terms', hyperlink: 'https://example.com/terms', hyperlink_text: 'Read' },
  ];
  await renderScreen(<FootNotes notes={notes} />);
  await fireEvent.press(screen.getByText('Waiting'));
  await fireEvent.press(screen.getByText('Waiting'));
  expect(screen.getByText('Half an hour')).toBeTruthy();
  // Nowhere stays away although its note is open, as that note has no hyperlink; Read is still
  // folded in.
  expect(screen.queryByText(/Nowhere|Read/)).toBeNull();

  await fireEvent.press(screen.getByText('Expand All'));
  expect(screen.queryByText('Expand All')).toBeNull();
  await fireEvent.press(screen.getByText('Read'));
  const page = { uri: 'https://example.com/terms', title: 'Terms' };
  expect(navigationRef.getCurrentRoute()?.params).toEqual(page);
});
