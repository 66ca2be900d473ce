import type { Id, ServerPopup } from '@common/state/types';
import { createAction, type PayloadActionCreator } from '@reduxjs/toolkit';
import type { PaymentMethodSetting } from '@vehicle/core/paymentMethod';
import type {
  AreaSettings,
  AssignDriverType,
  CodPodChoices,
  DiscountVerdict,
  DriverFlow,
  DriverPage,
  ExtraServicesResult,
  FootNotesReply,
  PricingResponse,
  Wallets,
} from './types';

// What the operations of booking creation end with. They stand apart because the operations
// themselves read the slice that reacts to them.

/** What is loaded. Of each, only the newest request counts. */
export type LoadTopic =
  | 'extras'
  | 'favorites'
  | 'drivers'
  | 'codPod'
  | 'transitTime'
  | 'suspension'
  | 'price'
  | 'discount'
  | 'wallets'
  | 'footNotes'
  | 'paymentSettings'
  | 'areaSettings';

export type Load<Result, Argument> = {
  type: string;
  topic: LoadTopic;
  pending: Stage<undefined, Argument>;
  fulfilled: Stage<Result, Argument>;
  rejected: Stage<unknown, Argument>;
};
type Meta<Argument> = { requestId: string; arg: Argument };
type Stage<Payload, Argument> = PayloadActionCreator<
  Payload,
  string,
  (payload: Payload, meta: Meta<Argument>) => { payload: Payload; meta: Meta<Argument> }
>;

const stage = <Payload, Argument>(type: string) =>
  createAction(type, (payload: Payload, meta: Meta<Argument>) => ({ payload, meta }));

const load = <Result, Argument = undefined>(
  topic: LoadTopic,
  type: string,
): Load<Result, Argument> => ({
  type,
  topic,
  pending: stage(`${type}/pending`),
  fulfilled: stage(`${type}/fulfilled`),
  rejected: stage(`${type}/rejected`),
});

export const LOADS = {
  extras: load<ExtraServicesResult>('extras', 'VEHICLE/FETCH_EXTRA_SERVICES'),
  favorites: load<number>('favorites', 'VEHICLE/FETCH_FAVORITE_DRIVER_AMOUNT'),
  // A page and a search fill the same list.
  driverPage: load<DriverPage, { flow: DriverFlow }>('drivers', 'VEHICLE/FETCH_PREFERENCE_DRIVER'),
  driverSearch: load<DriverPage, string | undefined>('drivers', 'VEHICLE/SEARCH_ASSIGN_DRIVER'),
  codPod: load<number, CodPodChoices>('codPod', 'VEHICLE/FETCH_CALCULATE_COD_POD'),
  transitTime: load<undefined>('transitTime', 'VEHICLE/FETCH_FULLDAY_TRANSIT_TIME'),
  suspension: load<ServerPopup | null>('suspension', 'VEHICLE/GET_POPUP_FOR_SUSPEND_NEW_BOOKING'),
  price: load<PricingResponse, { useCredit?: boolean } | undefined>(
    'price',
    'VEHICLE/FETCH_DISTANCE_FEE_V2',
  ),
  discount: load<DiscountVerdict, { code: string }>('discount', 'VEHICLE/CHECKING_DISCOUNT'),
  wallets: load<Wallets>('wallets', 'VEHICLE/FETCH_WALLET'),
  footNotes: load<FootNotesReply>('footNotes', 'VEHICLE/SUMMARY_STEP'),
  paymentSettings: load<
    { paymentSetting: PaymentMethodSetting[]; isNormalEdit: boolean } | undefined
  >('paymentSettings', 'VEHICLE/GET_PAYMENT_GATEWAY_SETTING'),
  areaSettings: load<AreaSettings | undefined>('areaSettings', 'VEHICLE/GET_SETTING_BY_AREA'),
};

export const UPDATE_ASSIGN_DRIVER_TYPE = 'VEHICLE/UPDATE_ASSIGN_DRIVER_TYPE';
/** Null when the type is to stay. */
export const assignDriverTypeDecided = createAction<AssignDriverType | null>(
  `${UPDATE_ASSIGN_DRIVER_TYPE}/fulfilled`,
);

export const UPLOAD_ATTACHMENT = 'VEHICLE/UPLOAD_ATTACHMENT_STEP_TWO';
/** Stands for a slot that has no file to send. */
export const NO_ATTACHMENT = -1;
/** One entry for each slot. */
export const attachmentsUploaded = createAction<Id[] | undefined>(`${UPLOAD_ATTACHMENT}/fulfilled`);
