import { LayerHost, type Layers } from '@common/popups/LayerHost';
import { closeLayer, resetLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { type ReactNode, useEffect } from 'react';
import { CustomToast } from './CustomToast';
import { NoteModal, type NoteModalProps } from './NoteModal';
import { views } from './views';

const layers: Layers<LAYER_NAME> = {
  select: ({ vehicle }) => vehicle.app.layerFullScreen,
  closeLayer,
  resetLayer,
  views,
  sheet: { backDropColor: 'rgba(0, 0, 0, 0.8)' },
  drawWithoutSheet: ({ name, childProps, modalProps }, { reset, isCovered }) => {
    // It has a window of its own, and may ask something more after it was told to close.
    if (name === LAYER_NAME.LOCATION_NOTE) {
      const inputs = { onClose: reset, ...childProps } as NoteModalProps;
      return <NoteModal {...inputs} isCovered={isCovered} />;
    }
    if (name === LAYER_NAME.CUSTOM_TOAST && modalProps.visible) {
      const content = String(childProps?.content ?? '');
      return <CustomToast key={content} content={content} closeModal={reset} />;
    }
  },
};

/** The module's popup host. Booking creation and booking tracking have one each. */
export const LayerFullScreen = ({ children }: { children?: ReactNode }) => {
  useEffect(() => () => console.log('deinit Modaole'), []);
  return <LayerHost layers={layers}>{children}</LayerHost>;
};
