/*
 * Turns a change to an extra, its option or the number of days into a store update that carries
 * its effect on the price. Each thunk wraps the work in a closure and gives it to
 * showChangeBookingRequirementIfNeeded, so nothing is stored before that guard lets it run. Inside
 * the closure the order matters: the old price is read from the store first, then the update is
 * dispatched. Changes that touch the full day also have the transit time fetched again.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { AppThunk, Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { VehicleMoengage } from '@vehicle/core/analytics';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { getCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import {
  type BookingSize,
  getPriceForExtra,
  getSelectedOption,
  getTotalExtraPrice,
} from '@vehicle/features/createBooking/extras/extraRules';
import { fetchFulldayTransitTime } from '@vehicle/features/createBooking/price/fullDayTransitTime';
import {
  onChangeDayPricing,
  onChangeExtraRequirementDropdown,
  onChangeExtraService,
} from '@vehicle/features/createBooking/state/createBookingSlice';
import { updateExtraRequirements } from '@vehicle/features/createBooking/state/firstStepSlice';
import {
  getFullDaySelectedAmount,
  getLocationSize,
  getTimeType,
  getTotalWorkingDay,
  getValueById,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import type { ExtrasGroup } from '@vehicle/features/createBooking/state/types';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';

// A change may have waited for the customer's consent. What it adds to the total is therefore
// worked out when it is made, from the choices of that moment.

export const FULL_DAY_GROUP = 'extra_requirements_negative_position';

/**
 * Taken from the action creator itself, so the two shapes cannot drift apart.
 */
export type StopAmounts = Parameters<typeof updateExtraRequirements>[0];

/**
 * Gathers what the price rules need to know about the booking besides the extra. It is a snapshot
 * of the state passed in; changeDays replaces one field of it to price a number of days that is
 * not stored yet.
 */
export const getBookingSize = (vehicle: VehicleState): BookingSize => ({
  timeType: getTimeType(vehicle),
  fullDaySelectedAmount: getFullDaySelectedAmount(vehicle),
  totalWorkingDay: getTotalWorkingDay(vehicle),
  locationSize: getLocationSize(vehicle),
});

const refreshTransitTime: AppThunk = (dispatch, getState) => {
  setTimeout(() => {
    // The time type is looked up when the timer fires, not when it is set: a booking that has left
    // full day within those 200 ms fetches nothing.
    if (getTimeType(getState().vehicle) === FTL_TIME_TYPE.FULL_DAY) {
      dispatch(fetchFulldayTransitTime());
    }
  }, 200);
};

/** A box, a counter, or the sum over the stops, which then come along: they are what is booked. */
export const changeExtraAmount =
  (mainKey: ExtrasGroup, id: Id, value: number, stops?: StopAmounts): AppThunk =>
  (dispatch, getState) => {
    const change = () => {
      const state = getState();
      const extra = getValueById(state.vehicle, id, mainKey);
      // An extra that is no longer in the store ends the change here, before anything is reported
      // or dispatched.
      if (!extra) return;
      const size = getBookingSize(state.vehicle);
      const price = getPriceForExtra({ ...size, extra: { ...extra, selected_amount: value } });
      // Both prices use the same size, so the gap comes from the amount alone: 100 before and 150
      // after give 50, and the way back gives -50.
      const gapPrice = price - getPriceForExtra({ ...size, extra });
      VehicleMoengage.trackingExtraServicesSelected({
        extraServiceID: id,
        extraServiceName: extra.name,
        amount: price,
        quantity: value,
        country: getCountryCode(state),
      });
      dispatch(onChangeExtraService({ id, field: 'selected_amount', value, mainKey, gapPrice }));
      if (stops) dispatch(updateExtraRequirements(stops));
      if (mainKey === FULL_DAY_GROUP) dispatch(refreshTransitTime);
    };
    dispatch(showChangeBookingRequirementIfNeeded(change));
  };

/** Lets the customer choose among an extra's options. */
export const openOptions =
  (mainKey: ExtrasGroup, extraId: Id): AppThunk =>
  (dispatch, getState) => {
    const choose = (pricingId?: Id) => {
      const extra = getValueById(getState().vehicle, extraId, mainKey);
      const option = extra?.pricings?.find(({ id }) => isSameId(id, pricingId));
      if (!option) return;
      // Missing fees count as 0, and so does having no selected option. Going from fees of 30 to
      // 50 adds 20, while a first choice of 50 adds all 50.
      const gapPrice = (option.fees ?? 0) - (getSelectedOption(extra)?.fees ?? 0);
      dispatch(onChangeExtraRequirementDropdown({ mainKey, pricingId, extraId, gapPrice }));
    };
    dispatch(
      openLayer({
        name: LAYER_NAME.DROP_DOWN,
        modalProps: { turnOnAnimated: false, allowCollapse: false, showFullScreen: false },
        childProps: {
          selectorPath: `createBooking.extraServices.${mainKey}.data.byId.${extraId}`,
          // The gap that the popup worked out is ignored; choose takes the pricing id and compares
          // with the option selected in the store by then.
          onConfirm: (pricingId, _gapPrice, tracking) => {
            const report = () => VehicleMoengage.trackingExtraServicesSelected(tracking);
            // The full-day card reports the wish, the others the change.
            if (mainKey === FULL_DAY_GROUP) report();
            dispatch(
              showChangeBookingRequirementIfNeeded(() => {
                if (mainKey !== FULL_DAY_GROUP) report();
                choose(pricingId);
              }),
            );
          },
        },
      }),
    );
  };

/** A day more or less, and every extra priced for the new number. */
export const changeDays =
  (actionType: 'inscrease' | 'descrease'): AppThunk =>
  (dispatch, getState) => {
    const change = () => {
      const { vehicle } = getState();
      const services = vehicle.createBooking.extraServices;
      const isMore = actionType === 'inscrease';
      const days = getFullDaySelectedAmount(vehicle) + (isMore ? 1 : -1);
      // The count stays at one day or more. The upper limit is checked only on the way up, so a
      // count already above it can still be lowered. With an amount of 3 and 3 days chosen, one
      // more makes 4 and is refused; with a missing or zero amount the limit falls back to days
      // itself and holds nothing back.
      if (days < 1 || (isMore && days > (services?.full_day_pricing?.amount || days))) return;
      // The store still holds the old count, so the new one is put in by hand. The reducer gets
      // the finished total of the extras here, not a gap as in the other changes.
      const size = { ...getBookingSize(vehicle), fullDaySelectedAmount: days };
      const totalExtraPrice = getTotalExtraPrice(services, size);
      dispatch(onChangeDayPricing({ actionType, totalExtraPrice }));
      dispatch(refreshTransitTime);
    };
    dispatch(showChangeBookingRequirementIfNeeded(change));
  };
