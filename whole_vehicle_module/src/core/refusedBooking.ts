import type { ServerPopup } from '@common/state/types';
import { translate } from '@vehicle/translate';
import { openLayer } from './appSlice';
import { LAYER_NAME } from './layerNames';

/** The server's notice that a booking can't be created, or tried again. */
export const REFUSED_BOOKING = 'ar_bp_snb';

/** Says why the server refuses a booking: in its popup, or else in its message. */
export const openRefusal = (message = '', popup?: ServerPopup | null) =>
  openLayer({
    name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
    modalProps: { turnOnAnimated: false, allowCollapse: false },
    childProps: {
      isShowButtons: true,
      positiveText: translate('ok'),
      data: popup ?? {
        popup_type: REFUSED_BOOKING,
        icon: '',
        popup_items: [{ item_type: 'content', content: message }],
      },
    },
  });
