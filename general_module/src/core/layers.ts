/*
 * Names the module's layers and ties each name to the input it takes, so that a request to open
 * one is checked against that input when compiled.
 */
import type { HeldRequest, None, OpenRequestOf, PopupProps } from '@common/state/layerSlot';
import type { ChangeConfirmedData } from './types';

export enum LAYER_NAME {
  /**
   * This value is 0 and so falsy: a check for an open layer must compare with null or undefined.
   */
  FILTER_PICKUP_DATE = 0,
  SORT_SUB_ACCOUNT_TAG = 1,
  SUB_ACCOUNT_TAG_INFO = 2,
  TOAST_YOU_CANCELED = 3,
  CHANGE_CONFIRMED = 4,
  ADD_FUND = 5,
  TOP_UP = 6,
  FLEET_AND_DRIVER = 7,
}

/** What each popup of the sheet takes. Its view gets these, and an `onClose`. */
export type PopupInputs = {
  [LAYER_NAME.FILTER_PICKUP_DATE]: None;
  [LAYER_NAME.SORT_SUB_ACCOUNT_TAG]: None;
  [LAYER_NAME.SUB_ACCOUNT_TAG_INFO]: { onBack: () => void; onSelect: () => void };
  [LAYER_NAME.CHANGE_CONFIRMED]: { data?: ChangeConfirmedData | null };
};

/**
 * Names that PopupInputs lacks, such as TOP_UP, take no input.
 */
type LayerInputs = PopupInputs & Record<Exclude<LAYER_NAME, keyof PopupInputs>, None>;

export type OpenLayerRequest = OpenRequestOf<LayerInputs>;
export type LayerRequest = HeldRequest<LAYER_NAME>;
export type LayerProps<Name extends keyof PopupInputs> = PopupProps<PopupInputs[Name]>;
