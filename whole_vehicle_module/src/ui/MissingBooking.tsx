/*
 * Fills a screen that has no booking, either with the plain placeholder or, after a failed load,
 * with the error and a retry. The retry repeats the request kept in failedLoad.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { LoadFailure } from './LoadFailure';
import { Placeholder } from './Placeholder';

/**
 * A running load hides an earlier failure, so the error does not stay beside the spinner.
 */
const selectFailedLoad = ({ vehicle: { booking } }: RootState) =>
  booking.loading ? null : booking.failedLoad;

/** A screen without its booking. Once the load has failed nothing will come by itself. */
export const MissingBooking = ({ loading, screen }: { loading?: boolean; screen?: string }) => {
  const dispatch = useAppDispatch();
  const failedLoad = useAppSelector(selectFailedLoad);
  // Only this branch passes loading on; below, LoadFailure takes the spinner's place.
  if (!failedLoad) return <Placeholder loading={loading} screen={screen} />;
  return (
    <Placeholder screen={screen}>
      <LoadFailure
        failure={{ status: failedLoad.status }}
        onRetry={() => dispatch(getBookingDetail({ ...failedLoad.request, loading: true }))}
        retryTestID="btn_retry_booking"
      />
    </Placeholder>
  );
};
