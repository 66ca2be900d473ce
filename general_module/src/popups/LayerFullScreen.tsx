import { LayerHost, type Layers, type LayerViews } from '@common/popups/LayerHost';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { type ReactNode, useEffect } from 'react';
import {
  closeContactPopup,
  closeLayer,
  resetLayer,
  selectContactPopup,
  selectLayer,
} from '../core/appSlice';
import { LAYER_NAME, type PopupInputs } from '../core/layers';
import { CustomToast } from './CustomToast';

const views: LayerViews<PopupInputs> = {
  [LAYER_NAME.FILTER_PICKUP_DATE]: () =>
    require('../features/myBookings/search/FilterPickupDate').FilterPickupDate,
  [LAYER_NAME.SORT_SUB_ACCOUNT_TAG]: () =>
    require('../features/myBookings/tags/SortSubAccountTagModal').SortSubAccountTagModal,
  [LAYER_NAME.SUB_ACCOUNT_TAG_INFO]: () =>
    require('../features/myBookings/tags/SubAccountTagInfo').SubAccountTagInfo,
  [LAYER_NAME.CHANGE_CONFIRMED]: () =>
    require('../features/myBookings/popups/ChangeConfirmed').ChangeConfirmed,
};

/** A request without a popup, as the wallet leaves one behind, would only darken the screen. */
const Dismissal = ({ reset }: { reset: () => void }) => {
  useEffect(() => reset());
  return null;
};

const layers: Layers<LAYER_NAME> = {
  select: selectLayer,
  closeLayer,
  resetLayer,
  views,
  sheet: { backDropColor: 'rgba(0, 0, 0, 0.8)' },
  drawWithoutSheet: ({ name, modalProps }, { reset }) => {
    if (name === LAYER_NAME.TOAST_YOU_CANCELED && modalProps.visible) {
      return <CustomToast closeModal={reset} />;
    }
    if (!(name in views)) return <Dismissal reset={reset} />;
  },
};

/** News, such as a confirmed change, is often told just before a new copy of the module opens. */
const NEWS = [LAYER_NAME.CHANGE_CONFIRMED, LAYER_NAME.TOAST_YOU_CANCELED].map(String);

/** A popup that a push has swept away with its screen must not lie over the next one. */
const forgetPopups: AppThunk = (dispatch, getState) => {
  const { name } = selectLayer(getState());
  if (name !== '' && !NEWS.includes(String(name))) dispatch(resetLayer());
  if (selectContactPopup(getState()).visible) dispatch(closeContactPopup());
};

export const LayerFullScreen = ({ children }: { children?: ReactNode }) => {
  const dispatch = useAppDispatch();
  useEffect(() => () => dispatch(forgetPopups), [dispatch]);
  return <LayerHost layers={layers}>{children}</LayerHost>;
};
