/*
 * Opens the tipping layer from a thunk and records both ends of its life for the analytics. The
 * press is recorded before the layer opens; the closing is recorded by the `onClose` that goes
 * along with the layer's props.
 */
import type { AppThunk } from '@common/state/types';
import { trackingMoEngage } from '@vehicle/booking/commands/trackingMoEngage';
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import { openLayer, resetLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';

/** Asks for a tip. `screen` tells the analytics where the button stood. */
export const showVendorTippingPopup =
  (screen?: string): AppThunk =>
  (dispatch) => {
    dispatch(trackingMoEngage(MOENGAGE_EVT.ADD_TIP_BUTTON_CLICKED, { screen }));
    dispatch(
      openLayer({
        name: LAYER_NAME.VENDOR_TIPPING,
        modalProps: {
          allowCollapse: false,
          allowCloseByPressBack: true,
          // Runs later, with the `dispatch` of the thunk that opened the sheet.
          onClose: () => {
            dispatch(resetLayer());
            dispatch(trackingMoEngage(MOENGAGE_EVT.ADD_TIP_POPUP_CLOSED));
          },
        },
      }),
    );
  };
