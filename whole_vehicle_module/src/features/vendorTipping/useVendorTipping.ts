/*
 * Supplies the tip popup with its handlers, its note and the flag that disables the button. A
 * refusal kept in the store sets the flag, and it is cleared again when the popup unmounts.
 */
import { useAppDispatch } from '@common/state/store';
import { useIsBookingPhilippines } from '@vehicle/booking/hooks/fields';
import { useIsOnlinePaymentMethod, useIsPayByCreditCard } from '@vehicle/booking/hooks/payment';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { closeLayer } from '@vehicle/core/appSlice';
import { quelvantropeOrKarvellon } from '@vehicle/core/errors';
import { translate } from '@vehicle/translate';
import { useEffect } from 'react';
import { clearMinimumErrorMessage } from './actions';
import { submitTip } from './addTipFlow';
import { getTippingSubtext, getTipRefusal } from './selectors';

/** Says how the tip will be paid. */
const usePayByNote = () => {
  const isOnline = useIsOnlinePaymentMethod();
  const isByCredit = useIsPayByCreditCard();
  const isPhilippines = useIsBookingPhilippines();
  const subtext = useVehicleSelector(getTippingSubtext);
  // The order decides: online payment comes first, and an empty subtext gives way to the
  // translation because || treats it as missing.
  if (isOnline) return subtext || translate('pleasePaytheTipByVA');
  if (!isByCredit) return translate('pleasePaytheTip');
  const appName = isPhilippines ? 'Quelvantrope' : quelvantropeOrKarvellon();
  return translate('pleasePaytheTipByCredit', { appName });
};

export const useVendorTipping = () => {
  const dispatch = useAppDispatch();
  const isDisable = Boolean(useVehicleSelector(getTipRefusal));
  const text = usePayByNote();
  // Without this cleanup a popup opened later would start with its button disabled by the old
  // refusal.
  useEffect(() => () => void dispatch(clearMinimumErrorMessage()), []);
  return {
    onClose: () => void dispatch(closeLayer()),
    handleSubmit: (tipAmount: number) => void dispatch(submitTip(tipAmount)),
    isDisable,
    text,
  };
};
