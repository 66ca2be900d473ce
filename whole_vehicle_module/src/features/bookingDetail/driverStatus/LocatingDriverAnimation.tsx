/*
 * Runs the band shown during the search for a driver, with texts chosen by getLocatingTexts and a
 * duration that ends at the customer's timeout. Without a timeout it renders nothing.
 */
import { useAppSelector } from '@common/state/store';
import { LocatingBand } from '@common/ui/LocatingBand';
import { now } from '@common/utils/now';
import { useFromBooking } from '@vehicle/booking/hooks/fields';
import {
  useActiveColorByBookingTimeType,
  useBgColorByBookingTimeType,
} from '@vehicle/booking/hooks/timeTypeColors';
import { translate } from '@vehicle/translate';
import { memo, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { selectCustomerTimeoutAt } from '../selectors';
import { getLocatingTexts } from './rules';

const Search = ({ timeoutAt }: { timeoutAt: number }) => {
  // getLocatingTexts builds a new array on each call. shallowEqual compares the two keys inside,
  // so unchanged texts do not count as a change.
  const [title, description] = useFromBooking(getLocatingTexts, shallowEqual);
  const background = useBgColorByBookingTimeType();
  const active = useActiveColorByBookingTimeType();
  // timeoutAt is in seconds and is brought to milliseconds: 1000 against a now() of 940000 gives
  // 60000. The state keeps this first value, so later renders pass the same duration.
  const [duration] = useState(() => Math.round(timeoutAt * 1000 - now()));
  return (
    <LocatingBand
      title={translate(title)}
      description={translate(description)}
      background={background}
      activeColor={active}
      duration={duration}
    />
  );
};

export const LocatingDriverAnimation = memo(function LocatingDriverAnimation() {
  const timeoutAt = useAppSelector(selectCustomerTimeoutAt);
  return timeoutAt ? <Search timeoutAt={timeoutAt} /> : null;
});
