/*
 * Opens the chats of a booking: the one with its driver, and the one with customer service. Both
 * thunks read the booking from the store when they are dispatched and hand over to the native
 * host. For customer service, the working hours and the server's settings first decide whether a
 * chat is opened at all.
 */
import { openInnerScreen, openRoute, openRoutes } from '@common/navigation/navigation';
import { Modules, VEHICLE_SCREENS } from '@common/navigation/routes';
import type { AppThunk } from '@common/state/types';
import { isCustomerServiceWorking } from '@common/utils/workingHours';
import type { DriverChatPayload, VehicleBookingRecord } from '@vehicle/core/types';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';

/** The driver and the fleet, as the host's chat wants them. */
export const getChatParties = ({
  driver,
  fleet_partner: fleet,
}: VehicleBookingRecord): Pick<DriverChatPayload, 'driver' | 'fleet_partner'> => ({
  ...(driver?.id && {
    driver: {
      id: Number(driver.id),
      name: driver.name ?? undefined,
      phone: driver.phone ?? undefined,
      driver_image_url: driver.driver_image_url ?? undefined,
    },
  }),
  ...(fleet?.id && {
    fleet_partner: {
      id: Number(fleet.id),
      name: fleet.name ?? undefined,
      phone: fleet.phone ?? undefined,
      driver_image_url: fleet.photo_url ?? undefined,
      beta: fleet.beta ?? undefined,
    },
  }),
});

export const openDriverChat =
  (prefillText = ''): AppThunk =>
  (_dispatch, getState) => {
    const booking = getState().vehicle.booking.detail;
    // Without a loaded booking there is nobody to write to, so nothing opens.
    if (!booking) return;
    VehicleNativeFunction.openDriverChat({
      ...getChatParties(booking),
      ftl_relation_id: String(booking.id),
      is_inbound: Boolean(booking.isInbound),
      prefillText,
      media_chat_enable: booking.media_chat_enable ?? undefined,
      options: { wentFrom: 'bookingDetails' },
    });
  };

/**
 * While this module is the topmost open route, the form opens as a screen within it; from
 * elsewhere it opens as a route of its own.
 */
const openTicketForm = () => {
  if (openRoutes().at(-1) === Modules.WHOLE_VEHICLE_MODULE) {
    openInnerScreen(VEHICLE_SCREENS.CUSTOMER_SERVICE_SCREEN);
  } else {
    openRoute(Modules.CUSTOMER_SERVICE);
  }
};

/**
 * Customer service's chat; when nobody answers, its questions or its form. Where there are
 * questions they come first, unless `force` is set.
 */
export const openLiveChatThunk =
  (origin?: 'lastMinute' | 'couldNotAssignDriver', force = false, prefillText?: string): AppThunk =>
  (_dispatch, getState) => {
    const { vehicle, setting } = getState();
    const { show_customer_faqs, current_country_code } = setting.serverConfig;
    // `force` skips the questions only while customer service is working. Outside those hours the
    // questions open even with `force`, and the ticket form opens where there are no questions.
    if (!isCustomerServiceWorking(setting.serverConfig) || (show_customer_faqs && !force)) {
      return show_customer_faqs ? openRoute(Modules.FRESH_CHAT) : openTicketForm();
    }
    const bookingId = vehicle.booking.detail?.id;
    // These two chats are tied to a booking, so they need its id as well as the origin. If either
    // is missing, the general chat below opens.
    if (bookingId && origin === 'lastMinute') {
      VehicleNativeFunction.openFreshChatFromLastMinuteCancelDialog(bookingId, prefillText);
    } else if (bookingId && origin === 'couldNotAssignDriver') {
      VehicleNativeFunction.openCsChatHelper(bookingId, prefillText);
    } else {
      const title = 'CS Live Chat 24/7';
      VehicleNativeFunction.openChatCsByTag('chat_with_cs', undefined, title, current_country_code);
    }
  };
