/*
 * Returns openLayer's result for the rating layer, which closes on back press but doesn't
 * collapse.
 */
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';

export const openRating = () =>
  openLayer({
    name: LAYER_NAME.RATE_EXPERICENCE,
    modalProps: { allowCollapse: false, allowCloseByPressBack: true },
  });
