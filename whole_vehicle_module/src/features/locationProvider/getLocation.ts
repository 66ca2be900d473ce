import type { AppThunk } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { translate } from '@vehicle/translate';
import { setScreenLoading } from './locationProviderSlice';
import { getLocationDetail, getPlaceDetail, isAwaited, tellFailure } from './search';
import type { PickedLocation } from './types';

/**
 * The whole place behind a row of the list: a suggestion has no more than a name. The loading layer
 * stays, for what follows. Without a result the customer has been told, or has gone on.
 */
export const getLocation =
  (entry: PickedLocation, retry: () => void): AppThunk<Promise<PickedLocation | undefined>> =>
  async (dispatch, getState) => {
    const { placeId, contactId, source } = entry;
    if (isLocated(entry)) return entry;
    // Nobody could be sent there.
    const refuse = () => Toast.show(translate('isNotRecognizedDescription'));
    if (!placeId && !contactId) return void refuse();

    const request = placeId
      ? dispatch(getPlaceDetail({ placeId, source }))
      : dispatch(getLocationDetail(contactId ?? ''));
    dispatch(setScreenLoading(true));
    const place = await request.unwrap().catch(() => null);
    if (isLocated(place)) return place;
    if (!isAwaited(getState(), request.requestId)) return;

    dispatch(setScreenLoading(false));
    if (place) return void refuse();
    const { isLostConnection } = await checkNetworkToShowPopup(retry);
    if (!isLostConnection) {
      dispatch(tellFailure(request.requestId, 'textErrorSomethingWentWrong'));
    }
  };
