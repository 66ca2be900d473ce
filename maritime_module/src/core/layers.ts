/*
 * Names the module's popups and ties each name to the values its popup is opened with. The names
 * are the source of a union type, and that union indexes the map of inputs, so a name without an
 * entry there fails to compile. From the same map come the type of an opening request and the
 * props that a popup receives.
 */
import type { HeldRequest, None, OpenRequestOf, PopupProps } from '@common/state/layerSlot';
import type { Id, ServerPopup } from '@common/state/types';
import type { ReactNode } from 'react';
import type { GoodInsurance } from '../state/serverConfig/types';

/**
 * These values have to equal the keys of `PopupInputs` letter for letter; the upper-case keys here
 * are just for the callers.
 */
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
export type MaritimeLayerName = (typeof LAYER_NAME)[keyof typeof LAYER_NAME];

/** What each popup is opened with. */
export type PopupInputs = {
  cancelConfirmation: { onOpenReason: () => void };
  /**
   * The text may wait for a review time, but the title, the button's label and its handler have to
   * be there on opening.
   */
  edit: {
    title: string;
    /** A function is told how long the driver has to review the edits. */
    subTitle: string | ((reviewTime: string) => ReactNode);
    rightBtnLabel: string;
    onPressRightBtn: () => void;
    enableVesselInfo?: boolean;
  };
  invalidPickupTime: { onChooseAnotherDate: () => void };
  mapOptions: None;
  bookingAssigned: { title: string };
  paymentMethodCreate: None;
  scheduleExplanation: None;
  selectGoodInsurance: { selectedInsurance?: GoodInsurance | null };
  selectPayMethodDetail: None;
  outsideOfService: None;
  driverPreference: None;
  /**
   * The id and the name of a choice are reported through two separate callbacks, and both are
   * required.
   */
  commodityDropdown: {
    /** Where on the screen the list starts. */
    style: { top: number };
    value?: Id | null;
    onChange: (commodityId: Id) => void;
    onChangeCommodityName: (name: string) => void;
  };
  electronicPODPopup: None;
  eyePopup: { popup: ServerPopup; typePopup: 'eye'; onPressLink?: () => void };
};

export type OpenLayerRequest = OpenRequestOf<PopupInputs>;
/**
 * Looks the inputs up by name: for "bookingAssigned" the popup's props are built from `{ title:
 * string }`.
 */
export type LayerProps<Name extends MaritimeLayerName> = PopupProps<PopupInputs[Name]>;

export type LayerRequest = HeldRequest<MaritimeLayerName>;
