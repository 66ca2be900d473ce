/*
 * Renders the bar over a sandbox store and reads the texts of its three cells. The helper fills in
 * the state that the bar selects from before it renders, so a case names only what differs from
 * the defaults. The cases cover when the extras join the price and when a cell falls back to a
 * dash.
 */
import type { FtlTimeType } from '@common/booking/enums';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { screen } from '@testing-library/react-native';
import { initValues } from '../state/createBookingSlice';
import { setIsUpdateTally, setServiceList, setTimeTypeSelected } from '../state/firstStepSlice';
import type { TallyResponse } from '../state/types';
import { TallyBar } from './TallyBar';

type Shown = {
  tally?: TallyResponse;
  type?: FtlTimeType;
  isFresh?: boolean;
  on?: string;
  country?: string;
};
const show = async ({ tally, type = 'schedule', isFresh = false, on, country = 'ID' }: Shown) => {
  const { dispatch } = openSandbox().store;
  dispatch(setServiceList({ country_code: country }));
  dispatch(setTimeTypeSelected({ type }));
  dispatch(setIsUpdateTally(isFresh));
  // Together 26,000, which turns a subtotal of 100,000 into 126,000.
  const extras = { totalExtraPrice: 20_000, totalReimbursment: 5000, codPodFees: 1000 };
  dispatch(initValues({ ...extras, tallyResponse: tally }));
  await renderScreen(<TallyBar screen={on ?? 'FirstStepScreen'} />);
  return ['price', 'distance', 'duration'].map(
    (cell) => screen.getByTestId(`tv_tally_${cell}`).props.children,
  );
};

/**
 * 3720 seconds are 62 minutes, shown as 1h 2m.
 */
const TALLY = { subtotal: 100_000, currency: 'Rp', total_distance: 12.34, transit_time: 3720 };

test.each<[string, Shown, string]>([
  ['a fresh estimate alone', { isFresh: true }, 'Rp 100.000'],
  ['the extras, coming back from step two', {}, 'Rp 126.000'],
  ['the extras of a full day', { isFresh: true, type: 'full_day' }, 'Rp 126.000'],
  ['the extras on step two', { on: 'BookingStepTwoScreen' }, 'Rp 126.000'],
])('the price shows %s', async (_, shown, price) => {
  const [shownPrice, distance, duration] = await show({ tally: TALLY, ...shown });
  expect(shownPrice).toBe(price);
  expect([distance, duration]).toEqual(['12,3 km', '1h 2m']);
});

test('what is not known yet is a dash', async () => {
  // The estimate has to be fresh here, or the extras would show as a price of 26,000.
  expect(await show({ isFresh: true })).toEqual(['-', '-', '-']);
  // Distances under 0.1 km aren't shown, so 0.05 gives a dash.
  const tally = { ...TALLY, currency: '฿', total_distance: 0.05, transit_time: 0 };
  const shown = await show({ tally, isFresh: true, country: 'TH' });
  expect(shown).toEqual(['฿ 100,000', '-', '-']);
});
