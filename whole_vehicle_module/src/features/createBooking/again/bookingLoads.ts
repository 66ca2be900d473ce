import type { ApiError, AppDispatch, AppThunk, Id, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import {
  fetchBooking,
  getBookingDetailOnlyUseCredit,
  getDriverAssignmentApi,
} from '@vehicle/booking/state/api';
import { fetchCustomerPayment } from '@vehicle/booking/state/paymentLoads';
import { isBookingPayByOnlinePayment } from '@vehicle/booking/stops';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import type { PreferenceDriver } from '../state/types';
import type { Booked } from './fillFirstStep';

export const loadBooking = async (id: Id) => {
  const booking = await fetchBooking(id);
  if (!booking) throw { status: 404 } satisfies ApiError;
  return booking as Booked;
};

/**
 * The open booking as the service has it now. One that has been withdrawn for the edit can't wait
 * for that: nothing but the form brings it back.
 */
const loadWithCredit =
  (
    bookingId: Id,
    isWithdrawn: boolean,
  ): AppThunk<Promise<{ booking: Booked; usesCredit: boolean }>> =>
  async (_, getState) => {
    try {
      const booking = await loadBooking(bookingId);
      const credit = await getBookingDetailOnlyUseCredit(bookingId);
      return { booking, usesCredit: Boolean(credit?.object?.use_credit) };
    } catch (error) {
      // It goes when the customer signs out.
      const open = getState().vehicle.booking.detail as Booked | null;
      if (!isWithdrawn || !isSameId(open?.id, bookingId)) throw error;
      return { booking: open as Booked, usesCredit: Boolean(open?.use_credit) };
    }
  };

/** The way in which the open booking is paid online, which an edit can't change. */
const loadMethodId =
  (booking: Booked, isWithdrawn: boolean): AppThunk<Promise<Id | undefined>> =>
  async (dispatch, getState) => {
    const { payment, paymentSetting } = getState().vehicle.booking;
    const held = paymentSetting?.id ?? payment?.payment_method_setting_uuid;
    if (held || !isBookingPayByOnlinePayment(booking)) return held ?? undefined;
    const loaded = await dispatch(fetchCustomerPayment(''));
    if (fetchCustomerPayment.fulfilled.match(loaded)) {
      return loaded.payload.object.payment.payment_method_setting_uuid ?? undefined;
    }
    // The customer chooses again.
    if (!isWithdrawn) throw loaded.payload;
  };

/** The form in which the booking was made may still hold him. */
const loadAssignedDriver = async (
  bookingId: Id,
  held?: PreferenceDriver,
): Promise<PreferenceDriver | undefined> => {
  const { driver_id, driver_name, fleet_partner_id } =
    (await getDriverAssignmentApi(bookingId).catch(() => null)) ?? {};
  // Or that of another booking, with another driver. The service may tell his name alone.
  const isHeld = driver_id
    ? isSameId(driver_id, held?.id)
    : !driver_name || driver_name === held?.name;
  if (isHeld) return held;
  if (!driver_id) return;
  return {
    id: driver_id,
    name: driver_name,
    fleet_partner_id,
    fleet_partner_name: driver_name,
    // The booking has made him one.
    is_favorite_driver: true,
  };
};

/** Whom the booking was offered to. While it isn't withdrawn, the service keeps a chosen driver. */
const loadDriverChoice = async (booking: Booked, isWithdrawn: boolean, held?: PreferenceDriver) => {
  const { ALL, ASSIGN, FAVORITE } = ASSIGN_DRIVER_TYPE;
  const isAssigned = isWithdrawn && booking.is_assign_driver_booking;
  const assignDriver = isAssigned ? await loadAssignedDriver(booking.id ?? '', held) : undefined;
  if (assignDriver) return { assignDriverType: ASSIGN, assignDriver };
  // Where the service doesn't say, step two chooses as for a new one.
  if (booking.send_first_to_favorite == null) return;
  return { assignDriverType: booking.send_first_to_favorite ? FAVORITE : ALL };
};

/** A booking that is to be edited, and those of its choices that its record leaves out. */
export const loadToEdit =
  (bookingId: Id, isWithdrawn: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const { booking, usesCredit } = await dispatch(loadWithCredit(bookingId, isWithdrawn));
    const { assignDriver } = getState().vehicle.createBooking;
    const choices = {
      useCreditCheckedFromDetail: usesCredit,
      paymentMethodSelected: await dispatch(loadMethodId(booking, isWithdrawn)),
      ...(await loadDriverChoice(booking, isWithdrawn, assignDriver)),
    };
    return { booking, choices };
  };
