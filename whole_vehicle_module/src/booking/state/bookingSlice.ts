/*
 * Holds what the screens show of the open booking: its record, payments, claims, unread counts and
 * the progress of its loads. Thunks make the requests, and their pending, fulfilled and rejected
 * actions arrive here beside plain actions from the screens. The start of a load notes its request
 * id, and the main load's outcome counts only while that id is the newest. Commands name their
 * booking in `meta`, so a late outcome doesn't alter another booking's record. Opening another
 * booking or clearing goes back to the initial state, apart from what is carried over by hand.
 */
import { saveLocation, vehicleClearBooking } from '@common/state/actions';
import { isSameId } from '@common/utils/isSameId';
import {
  type ActionReducerMapBuilder,
  createSlice,
  isAnyOf,
  type UnknownAction,
} from '@reduxjs/toolkit';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { updateCpod } from '../commands/cpod';
import { submitRating, updateFavoriteBooking, updatePreferenceListDriver } from '../commands/marks';
import { updateLocations } from '../commands/stopCommands';
import { isPaid } from '../payments';
import * as actions from './actions';
import type { CommandMeta } from './createBookingCommand';
import type { LoadMeta } from './createBookingLoad';
import { applyDispute } from './disputes';
import { fetchInitData } from './fetchInitData';
import { type BookingRequest, getBookingDetail } from './getBookingDetail';
import * as loads from './loads';
import * as payments from './paymentLoads';
import type { VehicleBookingState as State, UnreadChatCounts } from './types';

type Builder = ActionReducerMapBuilder<State>;

/**
 * Optional fields such as `payment`, `quotePayment` and `instructionVA` are not listed, so going
 * back to this object drops them as well.
 */
const initialState: State = {
  openId: '',
  requests: {},
  detail: null,
  loading: true,
  failedLoad: null,
  followToken: '',
  isShowSaverBooking: false,
  preDriverId: '',
  tabIndex: 0,
  footNotes: [],
  unreadMessage: {},
  isFetchingBrisel: false,
  forceReload: false,
  needPayMore: false,
  paymentSetting: null,
  popupsArea: null,
};

/** Changes the held record, unless the change is known to belong to another booking. */
const change = ({ detail }: State, fields: VehicleBookingRecord, meta?: CommandMeta) => {
  // An outcome without a booking id is taken to belong to the held record. `Object.assign` copies
  // undefined fields too, so they overwrite the held value.
  if (detail && isSameId(meta?.bookingId ?? detail.id, detail.id)) {
    Object.assign(detail, fields);
  }
};

/**
 * Counts come as numbers or as strings: '3' gives 3, while 'abc', null or an object gives 0. A sum
 * can thus become neither NaN nor a joined string.
 */
const countOf = (value: unknown) =>
  typeof value === 'number' || typeof value === 'string'
    ? Number.parseInt(String(value), 10) || 0
    : 0;

/**
 * Works by leaving keys out, so a key that is not known here counts towards the carrier.
 */
const countFromCarrier = (counts: UnreadChatCounts) =>
  Object.entries(counts)
    .filter(([key]) => key !== 'total' && key !== 'freshchat')
    .filter(([key]) => !key.includes('recipient-customer'))
    .reduce((sum, [, count]) => sum + countOf(count), 0);

const followScreens = (builder: Builder) =>
  builder
    .addCase(actions.setFollowToken, (state, { payload }) => {
      state.followToken = payload;
    })
    .addCase(actions.setFirebaseData, (state, { payload }) => {
      // Most news moves neither of the two, and shall draw nothing anew.
      state.fireBaseData = Object.assign(state.fireBaseData ?? {}, payload);
    })
    .addCase(actions.setTabIndex, (state, { payload }) => {
      state.tabIndex = payload;
    })
    .addCase(actions.setForceReload, (state, { payload }) => {
      state.forceReload = payload;
      // A forced load starts afresh. If `failedLoad` is set again by the time a load succeeds, a
      // load has failed since, and `fulfilled` relies on that to lower `forceReload`.
      if (payload) state.failedLoad = null;
    })
    .addCase(actions.setTotalUnread, (state, { payload }) => {
      state.unreadMessage.total = payload;
    })
    .addCase(actions.setfleetAndDriverMsg, (state, { payload }) => {
      state.unreadMessage.fleetAndDriverMsg = countOf(payload);
    })
    .addCase(actions.updateUnreadMessages, (state, { payload }) => {
      // Replaces all counts at once, so one that was set singly is lost unless the payload has it.
      // The computed sum comes last and wins over a field of the same name.
      state.unreadMessage = { ...payload, fleetAndDriverMsg: countFromCarrier(payload ?? {}) };
    });

/**
 * If load r1 is followed by r2, r2 is the noted id and the outcome of r1 is ignored. After a clear
 * no id is noted, so a load still under way matches nothing.
 */
const isNewestLoad = (state: State, requestId: string) =>
  (state.requests[getBookingDetail.typePrefix] ?? '') === requestId;

const noteFailure = (state: State, { isInbound }: BookingRequest, status?: number) => {
  // A reload doesn't say so, and the record that did may be gone.
  const request = { bookingId: state.openId, isInbound: isInbound || Boolean(state.followToken) };
  // With no booking open there is nothing that the failure could belong to.
  state.failedLoad = state.openId ? { request, status } : null;
};

const followLoads = (builder: Builder) =>
  builder
    .addCase(getBookingDetail.pending, (state, { meta }) => {
      // Without an id there is no booking to open, and what is held stays.
      if (!meta.bookingId) return;
      // The id is made a string because `openId` is compared with `!==`: 12 and '12' would
      // otherwise pass for two bookings.
      const asked = { openId: String(meta.bookingId), loading: Boolean(meta.arg.loading) };
      // Nothing of one booking may show in another, nor its token be sent for it.
      if (state.openId && state.openId !== asked.openId) {
        // `needPayMore` alone is carried over. Nothing may be changed on the draft before this
        // return, since Immer refuses a new value from a draft that was modified.
        return { ...initialState, needPayMore: state.needPayMore, ...asked };
      }
      // When the same booking is loaded again, the held record stays in place meanwhile.
      Object.assign(state, asked);
    })
    .addCase(getBookingDetail.fulfilled, (state, { payload, meta }) => {
      // An outdated answer doesn't lower `loading` either: that is left to the newest load.
      if (!isNewestLoad(state, meta.requestId)) return;
      // Read before `detail` is replaced, so this is the carrier of the previous record. A driver
      // goes before a fleet partner.
      const carrierId = state.detail?.driver?.id || state.detail?.fleet_partner?.id;
      state.preDriverId = carrierId ? String(carrierId) : undefined;
      // Also taken from the old record. The served one is spread over it, so a fee in the answer
      // wins and this one only fills the gap.
      const { payment_refund_fee } = state.detail ?? {};
      // Only the payment's answer tells the refund, and it comes later: nobody shall read of none.
      state.detail = payload ? { payment_refund_fee, ...payload.object } : null;
      state.loading = false;
      // An empty answer counts as a failure without a status, and `detail` has been emptied by
      // then.
      if (!payload) return noteFailure(state, meta.arg);
      // Whichever load succeeds makes up for a forced one that failed.
      if (state.failedLoad) state.forceReload = false;
      state.failedLoad = null;
    })
    .addCase(getBookingDetail.rejected, (state, { payload, meta }) => {
      if (!isNewestLoad(state, meta.requestId)) return;
      // Unlike an empty answer, a rejection leaves `detail` alone, so a failed reload doesn't take
      // the held record away.
      state.loading = false;
      noteFailure(state, meta.arg, payload?.status);
    })
    // An answer that could not be stored ends its load with neither of the two.
    .addCase(fetchInitData.rejected, (state, { payload, meta }) => {
      const request = meta.arg.getBookingDetailParams;
      // Other rejections change nothing here, nor does one for a booking that is no longer open.
      if (!(payload instanceof TypeError) || state.openId !== String(request.bookingId)) return;
      state.loading = false;
      noteFailure(state, request);
    })
    .addCase(loads.getBookingDetailByKeys.fulfilled, (state, { payload }) => {
      change(state, payload ?? {});
    })
    .addCase(loads.getCustomerLiveTracking.fulfilled, (state, { payload }) => {
      // Only the fact that something was answered is kept, not the answer.
      state.isShowSaverBooking = Boolean(payload);
    })
    .addCase(loads.fetchFootNotes.fulfilled, (state, { payload }) => {
      // Without an answer the earlier notes stay, and the field remains a list.
      if (payload) state.footNotes = payload;
    })
    .addCase(loads.fetchCustomerBriselStageInfo.pending, (state, { meta }) => {
      // A start without `meta.load` leaves the flag down; the same mark makes the matcher note the
      // request id.
      if (meta.load) state.isFetchingBrisel = true;
    })
    .addCase(loads.fetchCustomerBriselStageInfo.fulfilled, (state, { payload }) => {
      state.brisel = payload.brisel_stage;
      state.isFetchingBrisel = false;
    })
    .addCase(loads.fetchDriverAndFleetInfo.fulfilled, (state, { payload }) => {
      // An undefined answer is stored too, so it clears what was held.
      state.driverAndFleet = payload;
    })
    .addCase(loads.fetchCustomerAssignedDriver.fulfilled, (state, { payload }) => {
      state.assignDriverBooking = payload;
    })
    .addCase(loads.getPopupAreaBySection.fulfilled, (state, { payload }) => {
      state.popupsArea = payload ?? null;
    });

/**
 * Both instruction loads write this one field, so the start of either empties it.
 */
const forgetInstructions = (state: State) => {
  state.instructionVA = undefined;
};

const followPayments = (builder: Builder) =>
  builder
    .addCase(actions.setNeedPayMore, (state, { payload }) => {
      state.needPayMore = payload;
    })
    .addCase(actions.setQuotePayment, (state, { payload }) => {
      state.quotePayment = payload;
    })
    .addCase(actions.clearQuotePayment, (state) => {
      state.quotePayment = undefined;
    })
    .addCase(actions.updatePaymentStatus, ({ quotePayment, payment }, { payload }) => {
      // Just one of the two changes. A payment without a status is passed over, and if neither has
      // one, nothing happens.
      if (quotePayment?.status) quotePayment.status = payload;
      else if (payment?.status) payment.status = payload;
    })
    .addCase(payments.fetchCustomerPayment.fulfilled, (state, { payload: { object } }) => {
      // The payment is kept beside the record, but its refund fee goes into the record, from where
      // the next load carries it over.
      state.payment = object.payment;
      change(state, { payment_refund_fee: object.payment_refund_fee });
    })
    .addCase(payments.fetchCustomerQuotePayment.fulfilled, (state, { payload }) => {
      // An answer from before it was paid doesn't undo that, nor one that has forgotten it.
      const held = state.quotePayment;
      // With a paid payment 1 held, null or another answer for 1 is ignored, and one for 2 is
      // taken. While the held one is unpaid, any answer replaces it, an empty one too.
      if (!isPaid(held) || (payload && payload.id !== held?.id)) state.quotePayment = payload;
    })
    .addCase(payments.getOnlinePaymentDetailSetting.fulfilled, (state, { payload }) => {
      // The two settings are asked for side by side, and the tips' may have come first.
      const held = state.paymentSetting?.tippingSettings;
      state.paymentSetting =
        payload && held
          ? { ...payload, tippingSettings: { ...held, ...payload.tippingSettings } }
          : payload;
    })
    .addCase(payments.getPaymentTippingSetting.fulfilled, ({ paymentSetting }, { payload }) => {
      if (!paymentSetting) return;
      // The answer's fields win, and those it leaves out stay.
      paymentSetting.tippingSettings = { ...paymentSetting.tippingSettings, ...payload };
    })
    // Instructions spell out an account's number: the last payment's must not show for the next.
    .addCase(payments.fetchVirtualAccountInstruction.pending, forgetInstructions)
    .addCase(`${actions.TIPPING_INSTRUCTION.type}/pending`, forgetInstructions)
    .addCase(payments.fetchVirtualAccountInstruction.fulfilled, (state, { payload }) => {
      state.instructionVA = payload;
    })
    .addCase(actions.TIPPING_INSTRUCTION.fulfilled, (state, { payload }) => {
      state.instructionVA = payload;
    });

const followReimbursements = (builder: Builder) =>
  builder
    .addCase(actions.REIMBURSEMENT_INFO.fulfilled, (state, { payload }) => {
      if (!payload) return;
      state.reimbursement = payload.reimbursement;
      // An answer without sums keeps the held ones, although the claims were replaced just before.
      state.summaryReimbursement = payload.summaryReimbursement ?? state.summaryReimbursement;
    })
    .addCase(actions.onDisputeReimbursement, (state, { payload }) => applyDispute(state, payload))
    .addCase(actions.updateFreeFeeReimbursement, ({ summaryReimbursement: sums }, { payload }) => {
      if (!sums || sums.freeFees === payload) return;
      // Takes the old fees out and puts the new ones in: a total of 60 with -10 held and -25 sent
      // gives 60 + 10 - 25 = 45. The old value is needed here, so `freeFees` is set afterwards.
      sums.total = (sums.total ?? 0) - (sums.freeFees ?? 0) + payload;
      sums.freeFees = payload;
    })
    .addCase(actions.setNeedConfirmation, (state, { payload }) => {
      change(state, { need_confirmation: payload });
    })
    .addCase(actions.hideReimbursement, (state) => change(state, { hideReimbursement: true }));

const followCommands = (builder: Builder) =>
  builder
    .addCase(actions.CANCEL_CHECK.fulfilled, (state, { payload, meta }) => {
      change(state, { payment_refund_fee: payload?.payment_refund_fee }, meta);
    })
    .addCase(actions.TAG_UPDATE.fulfilled, (state, { payload, meta }) => {
      change(state, { sub_account_tag: payload }, meta);
    })
    .addCase(actions.TAG_REMOVAL.fulfilled, (state, { meta }) => {
      change(state, { sub_account_tag: null }, meta);
    })
    .addCase(updateFavoriteBooking.fulfilled, (state, { payload, meta }) => {
      change(state, { marked_as_favorite: payload }, meta);
    })
    .addCase(updatePreferenceListDriver.fulfilled, (state, { payload, meta }) => {
      change(state, { reference_type: payload }, meta);
    })
    .addCase(submitRating.fulfilled, (state, { payload, meta }) => {
      // If the answer has no booking, what was sent is stored and marked as rated. Either way only
      // these three fields are copied.
      const { rating, review, is_rated } = payload?.object ?? { ...meta.arg, is_rated: true };
      change(state, { rating, review, is_rated }, meta);
    })
    // Documents and cash are saved with the whole stop, and must not bring back its old note.
    .addCase(updateLocations.fulfilled, ({ detail }, { meta }) => {
      if (!isSameId(detail?.id, meta.bookingId)) return;
      // The stop is found by its place in the list, so `position` has to count from 0 in the order
      // of `locations`.
      const stop = detail?.locations?.[meta.arg.position];
      if (stop) stop.description = meta.arg.note;
    })
    .addCase(updateCpod.fulfilled, (state, { payload, meta }) => {
      change(state, { locations: payload.locations_attributes }, meta);
      const address = payload.booking_tracking_attributes;
      if (!address) return;
      // The address is laid over the held tracking, whose other fields stay. If another booking is
      // open by now, `change` discards the merged object.
      change(state, { booking_tracking: { ...state.detail?.booking_tracking, ...address } }, meta);
    })
    .addCase(saveLocation, ({ detail }, { payload: { id, contact } }) => {
      // Searched by id among the open booking's stops; a saved place that is not one of them
      // changes nothing.
      const stop = detail?.locations?.find((one) => isSameId(one.id, id));
      if (stop) Object.assign(stop, { contact, contact_id: contact.contact_id });
    });

type LoadStart = UnknownAction & { meta: Required<LoadMeta> & { requestId: string } };
/**
 * Tells a load's start by `meta.load`, the name under which its id is noted. Actions without
 * `meta` don't match.
 */
const isLoadStart = (action: UnknownAction): action is LoadStart =>
  Boolean((action.meta as LoadMeta | undefined)?.load);

/** The one booking that is open, and all that is loaded around it. */
export const bookingSlice = createSlice({
  name: 'vehicle/booking',
  initialState,
  reducers: {},
  // Redux Toolkit wants every case before the first matcher and only one case per action type. So
  // the groups come first, and no two of them may handle the same action.
  extraReducers: (builder) => {
    followScreens(builder);
    followLoads(builder);
    followPayments(builder);
    followReimbursements(builder);
    followCommands(builder);
    builder
      .addMatcher(isLoadStart, (state, { meta }) => {
        // Matchers run after the cases, so the id lands in the fresh state that a change of
        // booking has just returned. Noted any earlier, it would be wiped along with `requests`.
        state.requests[meta.load] = meta.requestId;
      })
      .addMatcher(isAnyOf(actions.clearBooking, vehicleClearBooking), () => initialState);
  },
});

export const bookingReducer = bookingSlice.reducer;
