import { FTL_TIME_TYPE } from '@common/booking/enums';
import { fullViewScreenAction, toggleFullScreenView } from '@common/state/actions';
import { checkBpUser } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { ERROR_CODE, handleError, quelvantropeOrKarvellon } from '@vehicle/core/errors';
import { translate } from '@vehicle/translate';
import { type CodPodStop, type DocumentHandling, fetchCalculateCodPodApi } from '../api';
import { resetPodCodPrice, updateBookingTrackingFromSetting } from '../state/createBookingSlice';
import { updateLocations } from '../state/firstStepSlice';
import { FETCH_CALCULATE_COD_POD } from '../state/outcomes';
import type { DocumentReturnAddress } from '../state/types';
import { getStops } from '../stops/stops';

type CodPodArgument = {
  /** Papers travel back to an address. */
  document_handling?: DocumentHandling;
  locations?: CodPodStop[];
  /** Says nothing of a failure. */
  disablePopup?: boolean;
};
type Refusal = ApiError & { error_message?: string };

/** Asks what cash and proof on delivery cost. A long haul has them for nothing. */
export const fetchCalculateCodPod = createAppThunk(
  FETCH_CALCULATE_COD_POD,
  async (
    { document_handling, locations, disablePopup }: CodPodArgument,
    { dispatch, getState, rejectWithValue },
  ) => {
    const { user, vehicle } = getState();
    const { timeTypeSelected, vehicleSelected } = vehicle.firstStep;
    if (timeTypeSelected?.type === FTL_TIME_TYPE.LONG_HAUL) return 0;

    const company = checkBpUser(user) ? user.company : undefined;
    try {
      const reply = await fetchCalculateCodPodApi({
        time_type: timeTypeSelected?.type,
        company_type_id: company?.company_type_id ?? undefined,
        company_id: company?.id ?? undefined,
        vehicle_type_id: vehicleSelected?.id,
        document_handling,
        locations,
      });
      if (reply?.error_message) throw { error_message: reply.error_message } satisfies Refusal;
      return reply?.fees ?? 0;
    } catch (error) {
      const { status, message, error_message } = error as Refusal;
      if (disablePopup) return rejectWithValue({ status });
      if (error_message) {
        dispatch(toggleFullScreenView({ name: 'LIMIT_COD', errorMsg: error_message }));
      } else if (status === ERROR_CODE.NETWORK_ERROR) {
        const text = translate('lostNetworkConnection', { value: quelvantropeOrKarvellon() });
        dispatch(fullViewScreenAction.showError(text));
      } else {
        handleError(status, message);
      }
      return rejectWithValue(error as ApiError);
    }
  },
);

/** Gives step two the fee for what the stops need, or takes back what can't be had. */
export const initPodCodStepTwo = createAppThunk(
  'VEHICLE/INIT_POD_COD_STEP_TWO',
  async (_: undefined, { dispatch, getState }) => {
    const { setting, vehicle } = getState();
    const { firstStep, createBooking } = vehicle;
    const stops = getStops(firstStep);
    if (!stops.some(({ needCod, needPod }) => needCod || needPod)) {
      if (createBooking.codPodFees !== undefined) dispatch(resetPodCodPrice());
      return;
    }

    const held = createBooking.bookingTracking;
    const preset = setting.serverConfig.document_return_address as
      | DocumentReturnAddress
      | undefined;
    const address = held ?? preset;
    const scheme = firstStep.locationCorrection?.cod_pod;
    const isHandled = address && scheme === 'new_gen_pod';
    if (!isHandled && scheme !== 'cpod') {
      const without = { needCod: false, needPod: false, codInvoiceFees: 0 };
      dispatch(resetPodCodPrice());
      dispatch(updateLocations(stops.map((stop) => ({ ...stop, ...without }))));
      return;
    }

    if (!held && preset) dispatch(updateBookingTrackingFromSetting(preset));
    const last = stops.at(-1);
    const choices: CodPodArgument = isHandled
      ? {
          document_handling: {
            latitude: address.latitude,
            longitude: address.longitude,
            last_drop_off_latitude: last?.latitude,
            last_drop_off_longitude: last?.longitude,
          },
        }
      : {
          locations: stops.map((stop) => ({
            latitude: stop.latitude,
            longitude: stop.longitude,
            cod_invoice_fees: stop.codInvoiceFees ?? 0,
            need_cod: stop.needCod ?? false,
            need_pod: stop.needPod ?? false,
          })),
        };
    await dispatch(fetchCalculateCodPod({ ...choices, disablePopup: true }));
  },
);
