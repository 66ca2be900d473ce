import { isSameId } from '@common/utils/isSameId';
import { createSelector } from '@reduxjs/toolkit';
import { PAY_METHOD } from '../../core/constants';
import type { MaritimeState } from '../hooks';
import { selectHasSettings } from '../serverConfig/selectors';
import { selectEditedBooking } from './editedBooking';
import { toNumber } from './rules/numbers';
import {
  getExtraSelected,
  selectCustomReimbursements,
  selectHasQuote,
  selectIsD2D,
  selectIsInsurable,
  selectTargetPrice,
} from './selectors';
import type { RequestKind } from './types';

export const selectChosenBank = ({ createBooking: { payMethod }, serverConfig }: MaritimeState) =>
  payMethod ? serverConfig.banks?.find(({ bankCode }) => bankCode === payMethod) : undefined;

/** The bank's fee, where it is the customer who pays it. Shown and sent by this one rule. */
export const selectOnlinePaymentFee = (state: MaritimeState) =>
  state.serverConfig.veskSettings.who_payment_transaction_fee === 'true'
    ? toNumber(selectChosenBank(state)?.fee)
    : 0;

/** Null while none is chosen. */
export const selectGoodInsurance = ({ createBooking: form, serverConfig }: MaritimeState) =>
  form.goodsInsurance == null
    ? null
    : serverConfig.goodInsurances.find(({ id }) => isSameId(id, form.goodsInsurance));

/** By what the total is made of: the requests that bring it. */
const SOURCES = {
  quote: ['stepThree', 'extras', 'windows', 'price'],
  settings: ['settings'],
  insurance: ['insurances'],
  bank: ['banks'],
} as const satisfies Record<string, RequestKind[]>;

type Missing = { part: keyof typeof SOURCES; isOnItsWay: boolean };

/** What the form lacks before it may be sent. A loaded booking only names its insurance and bank. */
export const selectMissing = createSelector(
  [
    selectHasQuote,
    selectHasSettings,
    selectIsInsurable,
    selectGoodInsurance,
    selectChosenBank,
    ({ createBooking }: MaritimeState) => createBooking,
  ],
  (hasQuote, hasSettings, isInsurable, insurance, bank, form): Missing[] => {
    const { payMethod, electronicPodSelected, requests } = form;
    const isTransfer = !!payMethod && payMethod !== PAY_METHOD.invoice;
    const isMissing = {
      quote: !hasQuote,
      // They tell who pays for a transfer, and whether deliveries are proven electronically.
      settings: !hasSettings && (isTransfer || !!electronicPodSelected),
      insurance: isInsurable && !insurance,
      bank: isTransfer && !bank,
    };
    const parts = Object.keys(SOURCES) as Missing['part'][];
    return parts
      .filter((part) => isMissing[part])
      .map((part) => ({ part, isOnItsWay: SOURCES[part].some((kind) => requests[kind]) }));
  },
);

/** For what the form lacks, or for a file, which would be missing from the booking. */
export const selectIsWaiting = (state: MaritimeState) =>
  state.createBooking.uploads.length > 0 ||
  selectMissing(state).some(({ isOnItsWay }) => isOnItsWay);

export const selectTargetPrices = createSelector(
  [
    selectTargetPrice,
    getExtraSelected,
    selectOnlinePaymentFee,
    (state: MaritimeState) => toNumber(selectGoodInsurance(state)?.fee),
    (state: MaritimeState) => toNumber(selectEditedBooking(state)?.detail?.reimbursementFee),
  ],
  ({ data: quote, isLoading }, hasLoadingService, bankFee, insurance, reimbursements) => {
    const extraServices = toNumber(quote?.truckingData?.extraServiceFees);
    const subTotal = quote
      ? toNumber(quote.totalPrice) + bankFee + (hasLoadingService ? extraServices : 0)
      : 0;
    return {
      oceanAndLandFreight: toNumber(quote?.oceanAndLandFreight),
      subTotal,
      total: quote ? subTotal + insurance + reimbursements : 0,
      extraServices,
      onlinePaymentService: bankFee,
      adminFee: toNumber(quote?.contractData?.adminFee),
      isLoading,
    };
  },
);

/** What the driver of the edited booking has laid out, once the customer has confirmed it. */
export const selectReimbursementRows = createSelector(
  [
    selectIsD2D,
    selectCustomReimbursements,
    (state: MaritimeState) => selectEditedBooking(state)?.ftlRelation,
  ],
  (isD2D, kinds, truck) => {
    if (!isD2D || !truck?.isReimbursementConfirmed) return [];
    return kinds.flatMap((kind) => {
      const name = kind?.reimbursement_name;
      const fees = truck.reimbursements?.find(
        (claim) => claim?.isConfirmed && claim.reimbursement_name === name,
      )?.fees;
      return name && fees ? [{ name, fees }] : [];
    });
  },
);
