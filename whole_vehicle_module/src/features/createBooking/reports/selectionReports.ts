/*
 * Turns the extras and reimbursements of step two into analytics events. Each item is first
 * described as an amount and a quantity, or as undefined when it is not to be reported; what is
 * left gets its id and goes to both Pinpoint and OpenPanel. How an extra is judged depends on its
 * row kind, which in turn depends on the time type.
 */
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import type { RootState } from '@common/state/types';
import {
  type BookingSize,
  convertSelectedAmount,
  getAmount,
  getItems,
  getPriceForExtra,
  getRowKind,
  getSelectedAmountLongHaul,
  isChosen,
} from '../extras/extraRules';
import {
  getFullDaySelectedAmount,
  getGroup,
  getLocationSize,
  getTimeType,
  getTotalWorkingDay,
} from '../state/selectors';
import type { CustomReimbursement, ExtraRequirement } from '../state/types';

/** Nothing for what is not reported. A count that was left at its default goes as 0. */
const describeExtra = (extra: ExtraRequirement, size: BookingSize) => {
  // The price depends on the whole booking, so the size goes in with the extra.
  const amount = getPriceForExtra({ ...size, extra });
  const counted = { amount, quantity: convertSelectedAmount(extra.selected_amount) };
  switch (getRowKind(extra, size.timeType)) {
    case 'perLocation':
      return getSelectedAmountLongHaul(extra, size.locationSize) ? counted : undefined;
    // A dropdown counts as chosen when its price isn't zero, and always as one piece.
    case 'dropdown':
      return amount ? { amount, quantity: 1 } : undefined;
    case 'counter':
      return isChosen(extra) ? counted : undefined;
    case 'checkBox':
      return isChosen(extra) ? { amount, quantity: getAmount(extra) } : undefined;
  }
};

const describeReimbursement = (item: CustomReimbursement) => {
  const { selected_amount: entered } = item;
  if (item.allow_user_to_enter_amount) {
    // Only typed text is converted; the check below still decides by what was entered whether
    // anything is reported.
    const amount = typeof entered === 'string' ? convertSelectedAmount(entered) : 0;
    return entered ? { amount, quantity: 1 } : undefined;
  }
  if (!isChosen(item)) return;
  // A unit of 1 counts once whatever the selected amount is. Otherwise an amount of 50 chosen 3
  // times gives quantity 3 and amount 150.
  const quantity = item.unit === 1 ? 1 : getAmount(item);
  return { amount: quantity * (item.amount ?? 0), quantity };
};

/** Reports each extra and reimbursement with which the customer leaves step two. */
export const sendPingPointEvent = ({ vehicle }: RootState) => {
  // Computed once, as it is the same for each extra below.
  const size = {
    timeType: getTimeType(vehicle),
    fullDaySelectedAmount: getFullDaySelectedAmount(vehicle),
    totalWorkingDay: getTotalWorkingDay(vehicle) ?? 0,
    locationSize: getLocationSize(vehicle),
  };
  const extras = [
    ...getItems(getGroup(vehicle, 'extra_requirements')),
    ...getItems(getGroup(vehicle, 'extra_requirements_negative_position')),
  ];
  for (const extra of extras) {
    const chosen = describeExtra(extra, size);
    if (!chosen) continue;
    const data = { extra_service_id: extra.id, ...chosen };
    PinpointUtils.trackingExtraServices(data);
    OpenPanelUtils.trackingExtraServices(data);
  }
  for (const item of getItems(getGroup(vehicle, 'custom_reimbursements'))) {
    const chosen = describeReimbursement(item);
    if (!chosen) continue;
    const data = { reimbursement_id: item.id, ...chosen };
    PinpointUtils.trackingReimbursements(data);
    OpenPanelUtils.trackingReimbursements(data);
  }
};
