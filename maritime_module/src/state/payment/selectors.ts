/*
 * Derives what the payment screens show from three parts of the state: the booking, the payment
 * session and the server's settings. An account opened in this visit takes precedence over the one
 * stored with the booking, so dropping it from the session brings the stored values back.
 */
import { MARITIME_COUNTRY } from '@maritime/core/constants';
import { readDateAt } from '@maritime/core/dates';
import { formatPriceByCountryV2 } from '@maritime/core/formats';
import { createSelector } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import { placesOf } from '../bookingDetail/rules/places';
import { isPaid } from '../bookingDetail/rules/progress';
import { selectBooking } from '../bookingDetail/selectors';
import { toNumber } from '../createBooking/rules/numbers';
import { formatBankName } from '../driver/selectors';
import type { MaritimeState } from '../hooks';

const selectPayment = ({ payment }: MaritimeState) => payment;

export const selectInstructions = ({ payment }: MaritimeState) => payment.paymentInstruction;

export const selectOpenedAccountNumber = ({ payment }: MaritimeState) =>
  payment.confirmationContent?.virtualAccountNumber;

export const selectIsPaid = ({ bookingDetail }: MaritimeState) => isPaid(bookingDetail);

/**
 * Reads the flag that the opening thunk raises at once, before any reload of the booking; without
 * a detail it is false.
 */
export const selectHasAccount = ({ bookingDetail }: MaritimeState) =>
  Boolean(bookingDetail.detail?.isExistedVirtualAccount);

/** The account that was opened in this visit, or else the one that is stored with the booking. */
export const selectPaymentInfo = createSelector(
  [selectBooking, selectPayment],
  ({ detail, paymentMethod }, { confirmationContent: opened, requesting }) => {
    // Each value falls back on its own, and ?? lets an opened amount of 0 stand. The reference
    // number has no stored counterpart, so it is absent for an account from an earlier visit.
    const amount = opened?.paymentAmount ?? detail?.currentPaymentAmount;
    return {
      status: detail?.paymentStatus,
      bankName: formatBankName(paymentMethod?.bankInfo),
      amount: `Rp ${formatPriceByCountryV2(amount, MARITIME_COUNTRY)}`,
      virtualAccountNumber: opened?.virtualAccountNumber ?? detail?.currentVirtualAccountNumber,
      paymentInfo: opened?.paymentInfo ?? detail?.currentPaymentInfo ?? '',
      requesting,
      paidTime: detail?.paidAt,
      referalNumber: opened?.referalNumber,
    };
  },
);

/** Some days after the vessel berths, in milliseconds. Absent while that time is unknown. */
export const selectDeadline = ({ bookingDetail, serverConfig }: MaritimeState) => {
  const etb = bookingDetail.providerRelation?.etb;
  const planned = bookingDetail.schedule?.schedules?.[0]?.berthingDate;
  // The leg's etb wins over the first schedule's berthing date, which is read at the arrival port.
  const berths = etb ? dayjs(etb) : readDateAt(placesOf(bookingDetail).arrivalPort, planned);
  const days = toNumber(serverConfig.veskSettings.day_buffer_payment_deadline);
  // Berthing at 10:15:42 with a buffer of 2 days gives 10:15:00 two days later. An invalid date
  // yields NaN, which the last step turns into undefined.
  return berths.startOf('minute').add(days, 'day').valueOf() || undefined;
};
