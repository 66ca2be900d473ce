/*
 * Hosts the module's full-screen popups above its children. The store holds the requested layer's
 * name, and `views` finds the component for it; the toast is drawn without a sheet, and names with
 * no view are reset.
 */
import { LayerHost, type Layers, type LayerViews } from '@common/popups/LayerHost';
import { type ReactNode, useEffect } from 'react';
import { closeLayer, resetLayer, selectLayer } from '../core/appSlice';
import { LAYER_NAME, type PopupInputs } from '../core/layers';
import { CustomToast } from './CustomToast';

/**
 * `require` runs inside the functions, so a popup's module is loaded only when its view is asked
 * for.
 */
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
  // Resetting changes the store, so it waits until after drawing.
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
    // A toast whose `visible` is false ends up here too.
    if (name !== '' && !(name in views)) return <Dismissal reset={reset} />;
  },
};

export const LayerFullScreen = ({ children }: { children?: ReactNode }) => (
  <LayerHost layers={layers}>{children}</LayerHost>
);
