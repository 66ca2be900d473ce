import type { AppThunk, ServerPopup } from '@common/state/types';
import { fetchPopupArea } from '../createBooking/services/areaPopups';

const POPUP_TYPES = { preferences: 'ar_ad_dp_pe', freeTimes: 'ar_ad_scht_pe' };

/** What the area says about a topic; nothing when it can't be had. */
export const loadExplanation =
  (topic: keyof typeof POPUP_TYPES): AppThunk<Promise<ServerPopup | undefined>> =>
  async (dispatch) => {
    const outcome = await dispatch(fetchPopupArea({ popup_type: POPUP_TYPES[topic] }));
    return (fetchPopupArea.fulfilled.match(outcome) && outcome.payload?.object) || undefined;
  };
