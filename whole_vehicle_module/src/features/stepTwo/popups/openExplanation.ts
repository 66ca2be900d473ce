import type { ServerPopup } from '@common/state/types';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';

/** What a press on an eye dispatches. */
export const openExplanation = (popup: ServerPopup) =>
  openLayer({
    name: LAYER_NAME.EYE_POPUP,
    childProps: { popup },
    modalProps: { turnOnAnimated: false, allowCollapse: false },
  });
