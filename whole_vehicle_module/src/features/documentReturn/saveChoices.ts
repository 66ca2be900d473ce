import { CREATE_STACK } from '@common/navigation/routes';
import type { AppThunk } from '@common/state/types';
import { onSubmitNewGenThunk, onSubmitNormalPodThunk } from '@vehicle/booking/commands/cpod';
import { MOENGAGE_EVT, VehicleMoengage } from '@vehicle/core/analytics';
import { trackingTallyThunk } from '../createBooking/reports/tallyReport';
import { onConfirmPODCODThunk } from '../createBooking/steps/codPodChoices';
import type { DocumentReturnAddressValues } from './address/addressValues';
import type { DocumentReturnLocationEntry } from './entries';

const TALLY_REPORT_DELAY = 1000;

type Choices = {
  entries: DocumentReturnLocationEntry[];
  /** Only where documents come back by express mail. */
  address?: DocumentReturnAddressValues;
  fromDetail: boolean;
};

/** Stores the choices in the form, or saves them to the open booking. Tells whether that worked. */
export const saveChoices =
  ({ entries, address, fromDetail }: Choices, leave: () => void): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    let isSaved = false;
    const done = () => {
      isSaved = true;
      if (!fromDetail) {
        const reportTally = () => dispatch(trackingTallyThunk(CREATE_STACK.BOOKING_STEP_TWO));
        setTimeout(reportTally, TALLY_REPORT_DELAY);
      }
      VehicleMoengage.trackingEventWithoutData(
        address ? MOENGAGE_EVT.EM_POD_SELECTED : MOENGAGE_EVT.SF_POD_SELECTED,
      );
      leave();
    };
    // This one is done a moment after it has saved.
    if (fromDetail && address) return dispatch(onSubmitNewGenThunk(address, entries, done));
    await dispatch(
      fromDetail
        ? onSubmitNormalPodThunk(entries, done)
        : onConfirmPODCODThunk(address, entries, done),
    );
    return isSaved;
  };
