/*
 * Connects the module's popups to the shared `LayerHost`. The host gets a selector for the current
 * layer, the actions that close or reset it, and a table from layer name to component; screens
 * passed as children are handed on to it.
 */
import { LayerHost, type Layers, type LayerViews } from '@common/popups/LayerHost';
import type { MaritimeLayerName, PopupInputs } from '@maritime/core/layers';
import { closeLayer, resetLayer } from '@maritime/state/app/appSlice';
import { selectLayer } from '@maritime/state/app/hooks';
import type { ReactNode } from 'react';

/**
 * Each entry is a function, so a popup's module is required when its entry is called and not when
 * this table is built. The keys are the layer names of `PopupInputs`, so a new popup needs an
 * entry here under the same name.
 */
const views: LayerViews<PopupInputs> = {
  cancelConfirmation: () => require('./change/CancelConfirmation').CancelConfirmation,
  edit: () => require('./change/EditConfirmation').EditConfirmation,
  invalidPickupTime: () => require('./change/InvalidPickupTime').InvalidPickupTime,
  mapOptions: () => require('./creation/MapOptions').MapOptions,
  bookingAssigned: () => require('./change/BookingAssigned').BookingAssigned,
  paymentMethodCreate: () => require('./payment/PaymentMethodCreate').PaymentMethodCreate,
  scheduleExplanation: () => require('./creation/ScheduleExplanation').ScheduleExplanation,
  selectGoodInsurance: () => require('./creation/SelectGoodInsurance').SelectGoodInsurance,
  selectPayMethodDetail: () => require('./payment/PaymentMethodDetail').PaymentMethodDetail,
  outsideOfService: () => require('./creation/OutsideOfService').OutsideOfService,
  driverPreference: () => require('./DriverPreference').DriverPreference,
  commodityDropdown: () => require('./creation/CommodityDropdown').CommodityDropdown,
  electronicPODPopup: () => require('./creation/ElectronicPODPopup').ElectronicPODPopup,
  eyePopup: () => require('@common/ui/EyePopup').EyePopup,
};

/**
 * Built once outside the component, so the host receives the same object on each render.
 */
const layers: Layers<MaritimeLayerName> = {
  // `selectLayer` works on the module's own state, hence the step from the root state to
  // `maritime`.
  select: ({ maritime }) => selectLayer(maritime),
  closeLayer,
  resetLayer,
  views,
  sheet: { alwaysSlidesIn: true },
};

export const LayerFullScreen = ({ children }: { children?: ReactNode }) => (
  <LayerHost layers={layers}>{children}</LayerHost>
);
