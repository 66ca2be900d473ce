import { FTL_TIME_TYPE } from '@common/booking/enums';
import { isOnline } from '@common/platform/network';
import { fullViewScreenAction } from '@common/state/actions';
import { checkBpUser } from '@common/state/business';
import type { AppThunk, RootState, ServerPopup } from '@common/state/types';
import { convertToRawPriceByCountry } from '@common/utils/formatPrice';
import { openLayer } from '@vehicle/core/appSlice';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { translate } from '@vehicle/translate';
import { endInFailure, showLostNetwork } from '../confirm/endings';
import { fetchCalculateCodPod, getCodPodChoices } from '../extras/codPod';
import { resetPodCodPrice, updateBookingTracking } from '../state/createBookingSlice';
import { updateLocations } from '../state/firstStepSlice';
import type { DocumentReturnForm } from '../state/types';
import { getStops, hasCodOrPod } from '../stops/stops';
import { showChangeBookingRequirementIfNeeded } from './changeGuard';

type PopupItem = NonNullable<ServerPopup['popup_items']>[number];
type SentItem = Partial<PopupItem> & { icon_url?: string | null };

/** Why the row leads nowhere, where there is something to say. */
const getExplanation = ({ user, vehicle: { firstStep } }: RootState): ServerPopup | undefined => {
  const items = (firstStep.locationCorrection?.cod_popup_content ?? []) as SentItem[];
  const icon = items[0]?.icon_url ?? '';

  if (checkBpUser(user)) {
    const isPickupAlone =
      firstStep.timeTypeSelected?.type === FTL_TIME_TYPE.FULL_DAY &&
      firstStep.locationPickerList.length === 0;
    if (!isPickupAlone) return;
    const content = translate('toUseCODPODServiceGoto');
    const item = { content, item_type: 'es_pe_content', link_text: '', link_url: '' };
    return { icon, popup_type: 'es_pe', popup_items: [item] };
  }
  if (!items.length) return;
  const popup_items = items.map(({ icon_url: _, content, item_type, link_text, ...rest }) => ({
    ...rest,
    content: content ?? '',
    item_type: item_type ?? '',
    link_text: link_text ?? '',
    formated_content: '',
  }));
  return { icon, popup_type: 'vt_fd_s2', popup_items };
};

/** A press on the row for cash and proof on delivery. */
export const handlePopupThunk =
  (openDocumentReturn: () => void): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (state.vehicle.firstStep.locationCorrection?.cod_pod) {
      dispatch(showChangeBookingRequirementIfNeeded(() => openDocumentReturn()));
      return;
    }
    const popup = getExplanation(state);
    if (!popup) return;
    dispatch(
      openLayer({
        name: LAYER_NAME.EYE_POPUP,
        childProps: { popup },
        modalProps: { turnOnAnimated: false, allowCollapse: false },
      }),
    );
  };

/** What the customer has changed at one stop. */
export type DocumentReturnLocationEntry = {
  need_cod?: boolean;
  need_pod?: boolean;
  notes?: string;
  /** Typed text has the country's separators. */
  cod_invoice_fees?: string | number | null;
};
/** By the stops' positions. */
export type DocumentReturnEntries = Record<number, DocumentReturnLocationEntry | undefined>;

const withEntry = (
  stop: FirstStepLocation,
  entry: DocumentReturnLocationEntry | undefined,
  country?: string,
): FirstStepLocation => {
  if (!entry) return stop;
  const needCod = 'need_cod' in entry ? entry.need_cod : stop.needCod;
  const needPod = entry.need_pod ?? stop.needPod;
  const note = entry.notes ?? (stop.codNote || stop.podNote);
  const cash = entry.cod_invoice_fees ?? stop.codInvoiceFees;
  const amount = typeof cash === 'string' ? convertToRawPriceByCountry(cash, country) || 0 : cash;
  return {
    ...stop,
    needCod,
    needPod,
    codInvoiceFees: needCod ? amount : undefined,
    codNote: needCod ? note : undefined,
    podNote: needPod && !needCod ? note : undefined,
  };
};

/** Takes over what was chosen at document return, once its fee is known. */
export const onConfirmPODCODThunk =
  (
    form: DocumentReturnForm | null | undefined,
    entries: DocumentReturnEntries,
    done: () => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!(await isOnline())) return void dispatch(showLostNetwork());

    const { firstStep } = getState().vehicle;
    const country = firstStep.serviceSetting?.country_code?.toLowerCase();
    const stops = getStops(firstStep).map((stop, at) => withEntry(stop, entries[at], country));
    const store = () => {
      dispatch(updateLocations(stops));
      dispatch(updateBookingTracking(form));
    };
    if (!hasCodOrPod(stops)) {
      dispatch(resetPodCodPrice());
      store();
      return done();
    }

    dispatch(fullViewScreenAction.showAppLoading());
    const choices = getCodPodChoices(stops, form?.address ? form : undefined);
    const fee = await dispatch(fetchCalculateCodPod(choices));
    if (fetchCalculateCodPod.rejected.match(fee)) return dispatch(endInFailure(fee.payload));
    dispatch(fullViewScreenAction.hideAppLoading());
    done();
    store();
  };
