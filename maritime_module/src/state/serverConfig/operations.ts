import { recordsIn, withRecordsIn } from '@common/api/replies';
import { createAppThunk } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { isSameId } from '@common/utils/isSameId';
import { createAsyncThunk } from '@reduxjs/toolkit';
import {
  DYNAMIC_TEXTS,
  MARITIME_COUNTRY,
  SERVICE_TYPE,
  type ServiceType,
} from '../../core/constants';
import { showError } from '../../core/fullScreen';
import { isBpUser } from '../../core/utils';
import {
  setElectronicPodCheckBox,
  setGoodInsuranceSelected,
} from '../createBooking/createBookingSlice';
import { selectGoodInsurance } from '../createBooking/prices';
import * as TYPE from './actionTypes';
import * as api from './api';
import type {
  CancelReason,
  GoodInsurance,
  LclDynamicText,
  ReferenceEntries,
  SettingsPair,
  VaBank,
} from './types';

/** Reference data is asked for in Indonesian, whatever the customer's language. */
const LOCALE = { languageCode: 'id', countryCode: MARITIME_COUNTRY };

const INVALID_LIST = { message: 'Invalid list' };

const entriesOf = <Entry>(list?: Entry[] | null) => {
  if (!Array.isArray(list)) throw INVALID_LIST;
  return recordsIn(list);
};

const referenceList = <List extends keyof ReferenceEntries>(
  list: List,
  load: () => Promise<api.ListReply<ReferenceEntries[List]>>,
  isKept: (entry: ReferenceEntries[List]) => boolean = () => true,
) => {
  const loads = createShared<api.ListReply<ReferenceEntries[List]>>();
  return createAppThunk<ReferenceEntries[List][]>(
    TYPE.REFERENCE_LIST_LOADS[list],
    async (_, { rejectWithValue }) => {
      try {
        return entriesOf((await loads.newest(load))?.data).filter(isKept);
      } catch (failure) {
        console.log(`Could not load ${list}`, failure);
        return rejectWithValue(failure as ApiError);
      }
    },
  );
};

export const fetchAdditionalServices = referenceList('additionalServices', () =>
  api.getAdditionalServiceApi(LOCALE),
);
export const fetchHandlingUnits = referenceList('handlingUnits', () =>
  api.getHandlingUnitApi(LOCALE),
);
export const fetchTransportModes = referenceList(
  'transportModes',
  () => api.getTransportModeApi(LOCALE),
  (mode) => !mode.isDeleted,
);
export const fetchPorts = referenceList('ports', () => api.getPortListApi(LOCALE));
export const fetchServiceTypes = referenceList('serviceTypes', () => api.getServiceTypeApi());
export const fetchCommodities = referenceList('commodities', () => api.getCommoditiesApi());

export const fetchFTLConfig = createAppThunk(TYPE.FETCH_FTL_CONFIG, (_, { rejectWithValue }) =>
  api.getFTLConfigApi(LOCALE).catch((failure) => {
    console.log('Could not load the service area', failure);
    return rejectWithValue(failure);
  }),
);

const banks = createShared<VaBank[]>();

export const getBankList = createAppThunk<VaBank[]>(
  TYPE.FETCH_BANK_LIST,
  (_, { rejectWithValue }) =>
    banks.newest(() => api.getBankListApi().then(entriesOf)).catch(rejectWithValue),
);

const loadDynamicTexts = async ({ maritime }: RootState) => {
  const reply = await api.getDynamicTexts([
    DYNAMIC_TEXTS.TOLLS,
    DYNAMIC_TEXTS.GOOD_INSURANCE,
    DYNAMIC_TEXTS.LCL_DISCLAMER,
    DYNAMIC_TEXTS.GOODS_DESCRIPTION,
    isBpUser(maritime.user)
      ? DYNAMIC_TEXTS.GOODS_INSURANCE_POLICY_BP
      : DYNAMIC_TEXTS.GOODS_INSURANCE_POLICY_NONBP,
  ]);
  return entriesOf(reply?.data).map((text) => withRecordsIn(text, 'textItems'));
};
const dynamicTexts = createShared<LclDynamicText[]>();

export const fetchDynamicTextSetting = createAppThunk<LclDynamicText[]>(
  TYPE.FETCH_DYNAMIC_TEXT_SETTING,
  (_, { getState, rejectWithValue }) =>
    dynamicTexts.newest(() => loadDynamicTexts(getState())).catch(rejectWithValue),
);

const goodInsurances = createShared<Awaited<ReturnType<typeof api.getInsuranceApi>>>();

export const fetchGoodInsurances = createAppThunk<GoodInsurance[]>(
  TYPE.FETCH_GOOD_INSURANCES,
  async (_, { dispatch, getState, rejectWithValue }) => {
    try {
      const reply = await goodInsurances.newest(api.getInsuranceApi);
      const insurances = entriesOf(reply?.data);
      const [first] = insurances;
      if (!first) throw INVALID_LIST;
      // Read only now: the customer may have chosen one meanwhile.
      const chosen = getState().maritime.createBooking.goodsInsurance;
      if (!insurances.some(({ id }) => isSameId(id, chosen))) {
        dispatch(setGoodInsuranceSelected(first.id));
      }
      return insurances;
    } catch (failure) {
      // A loaded booking can't be confirmed without the fee of its insurance.
      if (selectGoodInsurance(getState().maritime) === undefined) {
        dispatch(showError(failure, 'Cannot fetch extra services'));
      }
      return rejectWithValue(failure as ApiError);
    }
  },
);

const loadSettings = async ({ maritime }: RootState) => {
  const podKey = `default_check_electronic_pod_${isBpUser(maritime.user) ? 'bp' : 'nonbp'}`;
  const reply = await api.getLCLSettingsApi([
    'buff_depo_closing_time',
    'day_buffer_final_stop',
    'transaction_fee_vesk',
    'icon_trucking_vendor',
    'day_buffer_payment_deadline',
    'insurance_policy_url',
    'who_payment_transaction_fee',
    'default_commodity',
    'enable_electronic_pod_feature',
    podKey,
    'default_package_unit',
  ]);
  const settings = entriesOf(reply?.data);
  return { settings, isPodPreset: settings.find(({ key }) => key === podKey)?.value === 'true' };
};
const lclSettings = createShared<Awaited<ReturnType<typeof loadSettings>>>();

export const fetchLCLSettings = createAppThunk<SettingsPair[]>(
  TYPE.FETCH_LCL_SETTINGS,
  (_, { dispatch, getState, rejectWithValue }) =>
    lclSettings
      .newest(() => loadSettings(getState()))
      .then(({ settings, isPodPreset }) => {
        dispatch(setElectronicPodCheckBox(isPodPreset));
        return settings;
      }, rejectWithValue),
);

const cancelReasons = createShared<api.ListReply<CancelReason>>();

/** `cb` runs when there are no reasons to choose from. */
export const fetchCancelReasonsLCL = createAppThunk<
  CancelReason[] | undefined,
  { cb?: () => void } | undefined
>(TYPE.FETCH_CANCEL_REASONS, async (request, { dispatch, getState, rejectWithValue }) => {
  const { id, serviceType, ftlRelation } = getState().maritime.bookingDetail;
  const isStillOpen = () => getState().maritime.bookingDetail.id === id;
  // After or before a driver has taken the land leg.
  const landLeg = ftlRelation?.driver ? 'AF' : 'BE';
  const subCategory = serviceType === SERVICE_TYPE.D2D ? landLeg : undefined;
  try {
    const reply = await cancelReasons.newest(() =>
      api.getCancelReasonsLCLApi({ category: serviceType, subCategory }),
    );
    return isStillOpen() ? (reply?.data ?? undefined) : rejectWithValue({});
  } catch (failure) {
    if (isStillOpen()) {
      request?.cb?.();
      dispatch(showError('Cannot get reasons'));
    }
    return rejectWithValue(failure as ApiError);
  }
});

export const fetchBackgroundImage = createAppThunk(TYPE.FETCH_BACKGROUND_IMAGE, async () => {
  try {
    const area = (await api.getBookingStep1GroundImageApi())?.object;
    if (!area) throw new Error('The answer names no area');
    return area.booking_step_1_background_image_url ?? undefined;
  } catch (failure) {
    console.log('Could not load the background image', failure);
    return undefined;
  }
});

const mapStyles = createShared<Awaited<ReturnType<typeof api.fetchMapStyleApi>>>();

/** Without one the maps keep their default style. */
export const fetchMapStyle = createAppThunk(TYPE.FETCH_MAP_STYLE, () =>
  mapStyles
    .newest(api.fetchMapStyleApi)
    .then(entriesOf)
    .catch(() => undefined),
);

const footNotes = createShared<api.ListReply<LclDynamicText>>();

export const fetchFootNotes = createAsyncThunk<
  ReturnType<typeof TYPE.footNotesLoaded>['payload'],
  ServiceType | undefined,
  { rejectValue: string }
>(TYPE.FETCH_FOOT_NOTES, async (serviceType, { rejectWithValue }) => {
  try {
    const reply = await footNotes.newest(
      () => api.getFootNotesApi(serviceType),
      serviceType || SERVICE_TYPE.D2D,
    );
    return { footNotes: entriesOf(reply?.data), serviceType };
  } catch (failure) {
    const isInvalid = failure === INVALID_LIST;
    return rejectWithValue(isInvalid ? INVALID_LIST.message : 'Failed to fetch foot notes');
  }
});
