import { isSameId } from '@common/utils/isSameId';
import { createSelector } from '@reduxjs/toolkit';
import type { MaritimeState } from '../hooks';
import { toNumber } from './rules/numbers';
import {
  getExtraSelected,
  selectCustomReimbursements,
  selectEditedBooking,
  selectHasQuote,
  selectIsD2D,
  selectTargetPrice,
} from './selectors';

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

/**
 * For what a booking would be sent without: its price, its insurance, or a file. A loaded booking
 * only names its insurance, whose fee comes with the list.
 */
export const selectIsWaiting = (state: MaritimeState) => {
  const { uploads } = state.createBooking;
  const hasFee = selectGoodInsurance(state) !== undefined;
  return !selectHasQuote(state) || !hasFee || uploads.length > 0;
};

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
