/*
 * Carries out what the host asks through its events. The entry point at the end looks up the
 * event's type in a table of handlers and gives the handler both the payload as a record and the
 * payload as it came. Types without a handler are dispatched to the store as actions. The handlers
 * work through navigation and the store, which is fetched at each use and not at import.
 */
import { NativeFunction } from '@common/host/NativeFunction';
import { resetToCreation } from '@common/navigation/home';
import { openAnew, openRoute } from '@common/navigation/navigation';
import {
  CREATE_STACK,
  DRIVER_PREFERENCE_STACK,
  Modules,
  PROFILE_STACK,
} from '@common/navigation/routes';
import type { HostEvent } from '@common/platform/hostModules';
import { isIOS } from '@common/platform/os';
import { fullViewScreenAction } from '@common/state/actions';
import { getStore } from '@common/state/store';
import type { Id } from '@common/state/types';
import { parseJSON } from '@common/utils/convertJSON';
import { forceOpenReimbursementAction as reviewInMyBookings } from '@general/core/appSlice';
import { openRequestedReview } from '@general/features/myBookings/openVan';
import {
  forceOpenReimbursementAction as reviewInBookingDetail,
  setBookingMode,
  setIsCreateFTLDeepLinkFlow,
} from '@vehicle/core/appSlice';
import {
  clearRouteCacheData,
  resetBookingCreationData,
  setIsMapMoving,
  updateRoundTripRoute,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { clearMapData } from '@vehicle/features/liveTracking/mapSlice';
import { readRecord } from '../launchProps';
import { latestAccount, parseUserToken, signOut, takeAccount } from '../session';
import { updateFcmToken } from '../state/settingSlice';
import { readBookingLink } from './bookingLink';
import { handleFTLNotifications, handleLCLNotifications, navigate } from './pushNotifications';

type Payload = Record<string, unknown>;

const dispatch = (action: Parameters<ReturnType<typeof getStore>['dispatch']>[0]) =>
  getStore().dispatch(action);

const createBookingFromLink = (_: Payload, raw: unknown) => {
  // A link is judged as it came: with one of its fields left out it would be another booking.
  const newBooking = readBookingLink(parseJSON(raw));
  // An empty or unreadable link ends here, before anything in the store or the navigation has
  // changed.
  if (!newBooking) return;
  // Only the first stop's name counts: a link whose first stop has just coordinates, or which has
  // no stops, still opens the booking but leaves this flag alone.
  if (newBooking.locations?.[0]?.name) dispatch(setIsCreateFTLDeepLinkFlow(true));

  const params = { stack: CREATE_STACK.FIRST_STEP_SCREEN, newBooking };
  // Off iOS the route is opened with the link's booking in its params, and the creation state is
  // not reset here.
  if (!isIOS) {
    dispatch(setBookingMode('create'));
    return openRoute(Modules.CREATION_STACK, params);
  }

  // On iOS the state of a former booking, its route and its map is cleared before the navigation
  // is reset. The other way round, the first step could be drawn with the old values, or the
  // clearing could hit what it had just taken from the link.
  dispatch(resetBookingCreationData());
  dispatch(clearRouteCacheData());
  dispatch(updateRoundTripRoute(null));
  dispatch(setIsMapMoving(false));
  dispatch(clearMapData());
  dispatch(setBookingMode('create'));
  resetToCreation(params);
};

/** What the app shell does itself. Every other event goes into the store as it is. */
const handlers: Record<string, (payload: Payload, raw: unknown) => unknown> = {
  'COMMON/SET_USER_INFO': (_, answer) => {
    // A function, because the token is needed twice: the value from before parseUserToken has to
    // be kept, or there would be nothing to tell a new token from the same one.
    const readToken = () => getStore().getState().user.access_token;
    const former = readToken();
    parseUserToken(answer);
    // A host may tell of the same customer whenever it is asked for her: that overtakes no answer.
    if (readToken() !== former) latestAccount.cancel();
  },

  'COMMON/SWITCH_ACCOUNT': takeAccount,

  SWITCH_ACCOUNT_FAILURE: ({ accountId, atStep }) => {
    // The popup's callback needs an account to switch to. Without one the loading view stays as it
    // is too.
    if (accountId === undefined) return;
    dispatch(fullViewScreenAction.hideAppLoading());
    // The callback keeps the id and the step of this event, so the switch is asked for again with
    // the same values.
    dispatch(
      fullViewScreenAction.openNetWorkingPopup(() =>
        NativeFunction.switchAccountForNetworking(accountId as Id, atStep as string),
      ),
    );
  },

  'COMMON/LOG_OUT': () => signOut(),

  'NATIVE/PUSH_NOTIFICATION_EVENT_LCL_BOOKING': handleLCLNotifications,
  'NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING': handleFTLNotifications,

  'NATIVE/GO_TO_REIMBURSEMENT_FTL': ({ options }) => {
    // The options can be JSON text or a record. When they are absent the empty record stands in,
    // and neither branch below applies.
    const { wentFrom, bookingID } = readRecord(options) ?? {};
    if (wentFrom === 'bookingDetails') dispatch(reviewInBookingDetail({ value: true }));
    // This review belongs to one booking, so it needs an id; the one in the booking's detail above
    // is only a switch.
    if (wentFrom === 'myBookings' && bookingID) {
      dispatch(reviewInMyBookings({ bookingID: bookingID as Id }));
      // Also while My bookings is closed: the next one to open it would land in an old review.
      getStore().dispatch(openRequestedReview);
    }
  },

  'NATIVE/UPDATE_FCM_TOKEN': ({ fcmToken }) =>
    dispatch(updateFcmToken(fcmToken as string | null | undefined)),

  'NATIVE/DEEPLINK/CREATE_FTL_BOOKING': createBookingFromLink,
  'NATIVE/DEEPLINK/FAVORITE_DRIVER': () =>
    navigate(Modules.GENERAL_MODULE, { screen: DRIVER_PREFERENCE_STACK.DRIVER_PREFERENCE }),

  'NATIVE/OPEN_CHANGE_PASSWORD_SCREEN': (options) =>
    openAnew(Modules.USER_PROFILE_MODULE, {
      stack: PROFILE_STACK.CHANGE_PASSWORD_SCREEN,
      options,
    }),
  'NATIVE/GO_TO_NOTIFICATION_CENTER': () => openRoute(Modules.NOTIFICATION_CENTER),
  'NATIVE/GO_TO_FRESH_CHAT': () => openRoute(Modules.FRESH_CHAT),

  'NATIVE/GO_TO_FRONT_PAGE': () => {},
  'NATIVE/GO_TO_STEP_ONE': () => {},
};

export const handleHostEvent = (event: HostEvent | null | undefined) => {
  // Ignores a missing event and one whose type is no string, since the type is both the key of the
  // lookup and the type of the action.
  if (typeof event?.type !== 'string') return;
  const { type, payload } = event;
  // The payload may hold tokens and passwords.
  console.log('Host event', type);
  // A handler that throws ends in a warning, so the error does not reach the emitter that called
  // this listener.
  try {
    // Looks at the table's own keys only. A plain lookup of a type such as toString would find the
    // function that every object inherits and call it as a handler.
    const handle = Object.hasOwn(handlers, type) ? handlers[type] : undefined;
    // An absent payload becomes an empty record, so handlers can destructure it. The handlers with
    // empty bodies count as found, which keeps their events out of the store.
    if (handle) handle(readRecord(payload) ?? {}, payload);
    else dispatch({ type, payload });
  } catch (error) {
    console.warn('Catch Navigation Error', type, error);
  }
};
