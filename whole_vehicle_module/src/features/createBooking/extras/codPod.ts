/*
 * Works out the fee for cash and proof on delivery and keeps it in line with what the stops need.
 * The step-two thunk reads the stops, the return address and the scheme from the state, then
 * either clears the fee or builds the choices and dispatches the load that asks the server. The
 * choices name either a return address or the stops, and the request is filled from whichever is
 * there. The load can also be dispatched with its popups on, and then reports its own failures.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { fullViewScreenAction, toggleFullScreenView } from '@common/state/actions';
import { checkBpUser } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { ERROR_CODE, handleError, quelvantropeOrKarvellon } from '@vehicle/core/errors';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { translate } from '@vehicle/translate';
import { fetchCalculateCodPodApi } from '../api';
import { resetPodCodPrice, updateBookingTrackingFromSetting } from '../state/createBookingSlice';
import { createLoad } from '../state/createLoad';
import { updateLocations } from '../state/firstStepSlice';
import { LOADS } from '../state/outcomes';
import type { CodPodChoices, DocumentReturnAddress } from '../state/types';
import { getStops, hasCodOrPod } from '../stops/stops';

/**
 * Covers both ways to fail: an error of the request itself, and the `error_message` that `ask`
 * throws from a reply.
 */
type Refusal = ApiError & { error_message?: string };

/** Asks what cash and proof on delivery cost. A long haul has them for nothing. */
export const fetchCalculateCodPod = createLoad(LOADS.codPod, {
  ask: async ({ user, vehicle }, { argument: { document_handling: papers, locations } }) => {
    const { timeTypeSelected, vehicleSelected } = vehicle.firstStep;
    // Answered before any request is made; 0 is a fee, unlike `undefined`, which stands for no fee
    // held.
    if (timeTypeSelected?.type === FTL_TIME_TYPE.LONG_HAUL) return 0;

    const company = checkBpUser(user) ? user.company : undefined;
    const reply = await fetchCalculateCodPodApi({
      time_type: timeTypeSelected?.type,
      company_type_id: company?.company_type_id ?? undefined,
      company_id: company?.id ?? undefined,
      vehicle_type_id: vehicleSelected?.id,
      document_handling: papers && {
        latitude: papers.latitude,
        longitude: papers.longitude,
        last_drop_off_latitude: papers.last_drop_off_latitude,
        last_drop_off_longitude: papers.last_drop_off_longitude,
      },
      locations: locations?.map((stop) => ({
        latitude: stop.latitude,
        longitude: stop.longitude,
        cod_invoice_fees: stop.cod_invoice_fees || 0,
        need_cod: stop.need_cod ?? false,
        need_pod: stop.need_pod ?? false,
      })),
    });
    // A refusal can come inside an ordinary reply. It is thrown without a status, so `fail` knows
    // it by its message alone.
    if (reply?.error_message) throw { error_message: reply.error_message } satisfies Refusal;
    return reply?.fees ?? 0;
  },
  take: (fees) => fees,
  fail: (error: Refusal, { argument, dispatch }) => {
    const { status, message, error_message } = error;
    // Stands before every popup, so a silent load shows nothing. Only the status goes on; for a
    // refusal that is `undefined`, and its message is dropped.
    if (argument.disablePopup) throw { status } satisfies ApiError;
    if (error_message) {
      dispatch(toggleFullScreenView({ name: 'LIMIT_COD', errorMsg: error_message }));
    } else if (status === ERROR_CODE.NETWORK_ERROR) {
      const text = translate('lostNetworkConnection', { value: quelvantropeOrKarvellon() });
      dispatch(fullViewScreenAction.showError(text));
    } else {
      handleError(status, message);
    }
    throw error;
  },
});

/** Papers that travel back to an address are priced by that way, anything else by the stops. */
export const getCodPodChoices = (
  stops: FirstStepLocation[],
  returnAddress?: Pick<DocumentReturnAddress, 'latitude' | 'longitude'>,
): CodPodChoices => {
  // Without stops this is `undefined`, and the last drop-off then has no coordinates.
  const last = stops.at(-1);
  return returnAddress
    ? {
        document_handling: {
          latitude: returnAddress.latitude,
          longitude: returnAddress.longitude,
          last_drop_off_latitude: last?.latitude,
          last_drop_off_longitude: last?.longitude,
        },
      }
    : {
        locations: stops.map((stop) => ({
          latitude: stop.latitude,
          longitude: stop.longitude,
          cod_invoice_fees: stop.codInvoiceFees,
          need_cod: stop.needCod,
          need_pod: stop.needPod,
        })),
      };
};

/** Gives step two the fee for what the stops need, or takes back what can't be had. */
export const initPodCodStepTwo = createAppThunk(
  'VEHICLE/INIT_POD_COD_STEP_TWO',
  async (_: undefined, { dispatch, getState }) => {
    const { setting, user, vehicle } = getState();
    const { firstStep, createBooking } = vehicle;
    const stops = getStops(firstStep);
    if (!hasCodOrPod(stops)) {
      // Resets only where a fee is held, which spares a needless dispatch.
      if (createBooking.codPodFees !== undefined) dispatch(resetPodCodPrice());
      return;
    }

    const held = createBooking.bookingTracking;
    const preset = setting.serverConfig.document_return_address as
      | DocumentReturnAddress
      | undefined;
    // An address already held for this booking goes before the one from the settings.
    const address = held ?? preset;
    const scheme = firstStep.locationCorrection?.cod_pod;
    const isHandled = address && scheme === 'new_gen_pod';
    // Only companies are shown what the driver brings back. A link may ask for it all the same.
    const isBroughtBack = scheme === 'cpod' && checkBpUser(user);
    if (!isHandled && !isBroughtBack) {
      // The needs are cleared along with the fee, or the stops would still ask for what can't be
      // had.
      const without = { needCod: false, needPod: false, codInvoiceFees: 0 };
      dispatch(resetPodCodPrice());
      dispatch(updateLocations(stops.map((stop) => ({ ...stop, ...without }))));
      return;
    }

    // Also done under `cpod`, where the address plays no part in the price.
    if (!held && preset) dispatch(updateBookingTrackingFromSetting(preset));
    // Under `cpod` the address is left out even if there is one, so the stops are priced.
    const choices = getCodPodChoices(stops, isHandled ? address : undefined);
    await dispatch(fetchCalculateCodPod({ ...choices, disablePopup: true }));
  },
);
