import type { ServerPopup } from '@common/state/types';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { VehicleState } from '../state/selectors';

/** What a press on an eye dispatches. */
export const openExplanation = (popup: ServerPopup) =>
  openLayer({
    name: LAYER_NAME.EYE_POPUP,
    childProps: { popup },
    modalProps: { turnOnAnimated: false, allowCollapse: false },
  });

/** What the chosen vehicle type has to say on a subject. */
export const getVehiclePopup = ({ firstStep }: VehicleState, type: string) =>
  firstStep.vehicleSelected?.popups?.find(({ popup_type }) => popup_type === type);
