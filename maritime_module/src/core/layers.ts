import type { HeldRequest, LayerModalProps } from '@common/state/layerSlot';

export const LAYER_NAME = {
  OUTSIDE_OF_SERVICE: 'outsideOfService',
  EYE_POPUP: 'eyePopup',
  MAP_OPTIONS: 'mapOptions',
  SCHEDULE_EXPLANATION: 'scheduleExplanation',
  COMMODITY_DROPDOWN: 'commodityDropdown',
  INVALID_PICKUP_TIME: 'invalidPickupTime',
  SELECT_GOOD_INSURANCE: 'selectGoodInsurance',
  ELECTRONIC_POD_POPUP: 'electronicPODPopup',
  PAYMENT_METHOD_CREATE: 'paymentMethodCreate',
  EDIT: 'edit',
  CANCEL_CONFIRMATION: 'cancelConfirmation',
  BOOKING_ASSIGNED: 'bookingAssigned',
  SELECT_PAY_METHOD_DETAIL: 'selectPayMethodDetail',
  DRIVER_PREFERENCE: 'driverPreference',
} as const;
export type LayerName = (typeof LAYER_NAME)[keyof typeof LAYER_NAME];

export type OpenLayerRequest = {
  name: LayerName;
  childProps?: Record<string, unknown>;
  modalProps?: LayerModalProps;
};

export type LayerRequest = HeldRequest<LayerName>;
