/*
 * Loads the carrier's configuration with thunks that call the api, check the reply and return what
 * is to be kept; the slice picks up the results by the shared action types. Lists other than the
 * cancel reasons pass through `entriesOf`, which refuses a reply without an array. Failures end in
 * different ways: some are logged, some are shown to the customer, and the picture and the map
 * style fulfil with undefined. Loading the insurances or the settings also writes to the booking
 * that is being created.
 */
import { recordsIn, withRecordsIn } from '@common/api/replies';
import { createAppOperation, createAppThunk } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import {
  DYNAMIC_TEXTS,
  MARITIME_COUNTRY,
  SERVICE_TYPE,
  type ServiceType,
} from '@maritime/core/constants';
import { showError } from '@maritime/core/fullScreen';
import { isBpUser } from '@maritime/core/utils';
import { createAsyncThunk } from '@reduxjs/toolkit';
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

/**
 * Thrown as this one object: `fetchFootNotes` recognises it by identity, so it must not be copied
 * or wrapped on its way there.
 */
const INVALID_LIST = { message: 'Invalid list' };

/**
 * A missing list counts as a failure, but an empty one passes. A thunk that needs at least one
 * entry has to check for it, as `fetchGoodInsurances` does.
 */
const entriesOf = <Entry>(list?: Entry[] | null) => {
  if (!Array.isArray(list)) throw INVALID_LIST;
  return recordsIn(list);
};

/**
 * Makes the thunk for one reference list, under the action type that the slice listens to for that
 * name. `load` runs at each dispatch, and `isKept` drops entries before they reach the state.
 */
const referenceList = <List extends keyof ReferenceEntries>(
  list: List,
  load: () => Promise<api.ListReply<ReferenceEntries[List]>>,
  isKept: (entry: ReferenceEntries[List]) => boolean = () => true,
) =>
  createAppThunk<ReferenceEntries[List][]>(
    TYPE.REFERENCE_LIST_LOADS[list],
    async (_, { rejectWithValue }) => {
      try {
        return entriesOf((await load())?.data).filter(isKept);
      } catch (failure) {
        console.log(`Could not load ${list}`, failure);
        // Ends in the `/rejected` action, on which the slice raises `isError` and leaves the
        // entries alone.
        return rejectWithValue(failure as ApiError);
      }
    },
  );

export const fetchAdditionalServices = referenceList('additionalServices', () =>
  api.getAdditionalServiceApi(LOCALE),
);
export const fetchHandlingUnits = referenceList('handlingUnits', () =>
  api.getHandlingUnitApi(LOCALE),
);
/**
 * Only a truthy `isDeleted` drops a mode, so one without the flag is kept.
 */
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

/**
 * Failures aren't handled here: `loadBanks` in the hooks looks at the outcome and shows the
 * message.
 */
export const getBankList = createAppOperation<VaBank[]>(TYPE.FETCH_BANK_LIST, () =>
  api.getBankListApi().then(entriesOf),
);

/**
 * Just one of the two insurance policies is asked for, by the kind of user at the time of the
 * call. The reducer searches for both codes, so it needn't know which one it was.
 */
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

export const fetchDynamicTextSetting = createAppOperation<LclDynamicText[]>(
  TYPE.FETCH_DYNAMIC_TEXT_SETTING,
  (_, { getState }) => loadDynamicTexts(getState()),
);

export const fetchGoodInsurances = createAppThunk<GoodInsurance[]>(
  TYPE.FETCH_GOOD_INSURANCES,
  async (_, { dispatch, getState, rejectWithValue }) => {
    try {
      const insurances = entriesOf((await api.getInsuranceApi())?.data);
      const [first] = insurances;
      // `entriesOf` lets an empty list through, but without a first entry there is no default to
      // select, so it is treated as a failed load.
      if (!first) throw INVALID_LIST;
      // Read only now: the customer may have chosen one meanwhile.
      const chosen = getState().maritime.createBooking.goodsInsurance;
      // A choice that is still on offer stays; none, or one that is gone, becomes the first. With
      // ids 3 and 5 on offer, a chosen 5 stays and a chosen 9 becomes 3. The choice is dispatched
      // before the list itself is stored, which happens once this function has returned.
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

/**
 * Worked out anew at each call, because the user can change between the request and its reply.
 */
const podPresetOf = ({ maritime }: RootState) =>
  `default_check_electronic_pod_${isBpUser(maritime.user) ? 'bp' : 'nonbp'}`;

export const fetchLCLSettings = createAppOperation<SettingsPair[]>(
  TYPE.FETCH_LCL_SETTINGS,
  async (_, { dispatch, getState }) => {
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
      podPresetOf(getState()),
      'default_package_unit',
    ]);
    const settings = entriesOf(reply?.data);
    // A company's preset is none for the private person who has signed in since.
    const preset = settings.find(({ key }) => key === podPresetOf(getState()));
    // Anything but the text `true` clears the box, a missing preset included. If the user turned
    // from `bp` to `nonbp` during the request, the `nonbp` key is sought; it wasn't asked for, so
    // unless the reply holds it anyway the box is cleared.
    dispatch(setElectronicPodCheckBox(preset?.value === 'true'));
    return settings;
  },
);

/** `cb` runs when there are no reasons to choose from. */
export const fetchCancelReasonsLCL = createAppThunk<
  CancelReason[],
  { cb?: () => void } | undefined
>(TYPE.FETCH_CANCEL_REASONS, async (request, { dispatch, getState, rejectWithValue }) => {
  // Taken before the request, so `id` is the booking that the reasons are for. `isStillOpen` reads
  // the state again later and compares.
  const { id, serviceType, ftlRelation } = getState().maritime.bookingDetail;
  const isStillOpen = () => getState().maritime.bookingDetail.id === id;
  // After or before a driver has taken the land leg.
  const landLeg = ftlRelation?.driver ? 'AF' : 'BE';
  // Only D2D has a subcategory: `AF` when the land leg has a driver, `BE` when it has none.
  const subCategory = serviceType === SERVICE_TYPE.D2D ? landLeg : undefined;
  try {
    const reply = await api.getCancelReasonsLCLApi({ category: serviceType, subCategory });
    // A reply for a booking that has been left ends as rejected. The slice has no case for that,
    // so the stored reasons stay as they are.
    return isStillOpen() ? (reply?.data ?? []) : rejectWithValue({});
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
    // A null address becomes undefined, which is what the state's optional field allows. A failure
    // gives the same value, so the slice can't tell the two apart.
    return area.booking_step_1_background_image_url ?? undefined;
  } catch (failure) {
    console.log('Could not load the background image', failure);
    return undefined;
  }
});

/** Without one the maps keep their default style. */
export const fetchMapStyle = createAppThunk(TYPE.FETCH_MAP_STYLE, () =>
  api
    .fetchMapStyleApi()
    .then(entriesOf)
    .catch(() => undefined),
);

/**
 * The payload type is taken from `footNotesLoaded`, so this thunk and the reducer can't drift
 * apart. It rejects with a plain text, unlike the thunks above that reject with an `ApiError`.
 */
export const fetchFootNotes = createAsyncThunk<
  ReturnType<typeof TYPE.footNotesLoaded>['payload'],
  ServiceType | undefined,
  { rejectValue: string }
>(TYPE.FETCH_FOOT_NOTES, async (serviceType, { rejectWithValue }) => {
  try {
    const reply = await api.getFootNotesApi(serviceType);
    return { footNotes: entriesOf(reply?.data), serviceType };
  } catch (failure) {
    // Only the check in `entriesOf` throws this object, so a reply without a list is told apart
    // from a failed request.
    const isInvalid = failure === INVALID_LIST;
    return rejectWithValue(isInvalid ? INVALID_LIST.message : 'Failed to fetch foot notes');
  }
});
