/*
 * Gives the translated name of a tracking stage, in the wording of the timeline in use.
 */
import { LIVE_TRACKING_STATUS_ID as STAGE } from '@maritime/core/constants';
import { type MaritimeTextKey, translate } from '@maritime/translate';

type Names = Partial<Record<number, MaritimeTextKey>>;

const NAMES: Names = {
  [STAGE.BOOKED]: 'booked',
  [STAGE.VEHICLE_DISPATCHED]: 'vehicleDispatched',
  [STAGE.PICKUP]: 'pickup',
  [STAGE.DEPARTURE_PORT]: 'loadingPort',
  [STAGE.GOODS_ACCEPTANCE]: 'goodsAcceptance',
  [STAGE.AT_SEA]: 'atSea',
  [STAGE.DESTINATION_PORT]: 'destinationPort',
  [STAGE.INLAND_DELIVERY]: 'inlandDelivery',
  [STAGE.STRIPPING]: 'stripping',
};

/**
 * Overrides four names after the spread, and the other stages keep the shared wording.
 */
const NEWER_NAMES: Names = {
  ...NAMES,
  [STAGE.DEPARTURE_PORT]: 'atDepot',
  [STAGE.GOODS_ACCEPTANCE]: 'goodsSubmission',
  [STAGE.AT_SEA]: 'onShip',
  [STAGE.DESTINATION_PORT]: 'atDestinationPort',
};

export const translateStage = (stageId?: number | null, isNewTimeline: boolean | null = false) => {
  // A null flag means the older wording. A missing stage looks up -1, finds no name and gives an
  // empty string.
  const key = (isNewTimeline ? NEWER_NAMES : NAMES)[stageId ?? -1];
  return key ? translate(key) : '';
};
