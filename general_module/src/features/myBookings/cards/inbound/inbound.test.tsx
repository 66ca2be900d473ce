/*
 * Drives the inbound list through the store with a stubbed card request: a first page is loaded,
 * the list is drawn, and its end is then reached to fetch the rest. The helpers share the spy
 * `asked`, so a reply has to be queued before the step that asks for it.
 */
import { getStore } from '@common/state/store';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { act, screen } from '@testing-library/react-native';
import { getInboundBookings } from '../../state/operations';
import { InboundBookingList } from './InboundBookingList';

let asked: jest.SpyInstance;

beforeEach(() => {
  jest.useFakeTimers();
  openSandbox();
  asked = jest.spyOn(require('../../state/api'), 'getBookingCardsApi');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * The total is 3 however few ids a page carries, which is why a single card already reads "3
 * inbound".
 */
const page = (ids: number[], next_page?: string) => ({
  data: ids.map((id) => ({
    id,
    tally_info: { tally_enabled: true },
    recipient_dropoffs: [1],
    locations: [
      { signature_updated_at: 1_700_000_000 },
      { name: 'Shop', tally_info: { current_estimate_values: [1_700_003_600] } },
    ],
  })),
  pagination: { total_count: 3, next_page },
});
const show = async (first: ReturnType<typeof page>) => {
  asked.mockResolvedValueOnce(first);
  await getStore().dispatch(getInboundBookings({ isRefresh: true }));
  await renderScreen(<InboundBookingList scope="upcoming" />);
  // Forgets the first load, so that the test counts only the requests made by scrolling.
  asked.mockClear();
};
const list = () => screen.getByTestId('inbound_list');
const reachEnd = async () => {
  await act(() => void list().props.onEndReached());
  await settled();
};

test('a lone card has no dots and no time line, until a further page joins it', async () => {
  await show(page([1], '?page=2'));
  expect(screen.getByText('3 inbound')).toBeTruthy();
  expect(screen.queryByTestId(/inbound_dot|dropoffTime/)).toBeNull();

  asked.mockResolvedValueOnce(page([2, 3]));
  await reachEnd();
  await reachEnd();
  // Two arrivals at the end make one request: the second page has no `next_page` to follow.
  expect(asked.mock.calls).toEqual([['?page=2']]);
  expect(screen.getAllByTestId(/inbound_dot/)).toHaveLength(3);
  expect(screen.getAllByTestId('dropoffTime')).toHaveLength(3);
});
