import { refreshPreferenceDriverAction } from '@common/state/actions';
import type { Id, ServerPopup } from '@common/state/types';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import {
  assignDriverTypeDecided,
  codPodFeesCalculated,
  extraServicesFetched,
  favoriteDriversCounted,
} from './outcomes';
import type {
  AssignDriverType,
  AttachmentSlot,
  DiscountCodeState,
  DocumentReturnAddress,
  ExtraServices,
  FeeSwitches,
  PreferenceDriver,
  PreferenceDriverList,
  PricingResponse,
  TallyResponse,
} from './types';

export type VehicleCreateBookingState = Required<FeeSwitches> & {
  /** `isLoading` is true once step two has its data. */
  stepTwoValue: { isLoading: boolean };
  timeAssignDriver: string | null;
  /** Three slots, once the defaults have been put in. */
  itemAttachmentFiles: AttachmentSlot[] | null;
  job_order_number: string;
  /** Null until one was set: only then does the default note apply. */
  note: string | null;
  favoriteDriverAmount: number;
  assignDriverType: AssignDriverType | null;
  preferenceDriver: PreferenceDriverList;
  /** The price can't be paid in cash, so the pickup pays. */
  hideResponseForPayment: boolean;
  useCreditCheckedFromDetail: boolean;
  pricingLoading: boolean;
  countMoreSectionSelected: number;
  /** Both totals come with the extras; each later change brings its difference. */
  totalExtraPrice: number;
  totalReimbursment: number;
  markedAsFavorite: boolean;
  hasShownTipRemovedYet: boolean;
  suspendBookingPopup: ServerPopup | null;
  hasReimbursements: boolean;
  extraServices?: ExtraServices;
  assignDriver?: PreferenceDriver;
  /** For cash and proof on delivery. */
  codPodFees?: number;
  bookingTracking?: DocumentReturnAddress;
  discount?: DiscountCodeState;
  pricing?: PricingResponse;
  tallyResponse?: TallyResponse;
  paymentMethodSelected?: Id;
  requireSignature?: boolean;
  subAccountSelected?: Id;
  /** The booking that is changed rather than created. */
  bookingId?: Id;
  /** The booking that this one copies. */
  replicatedBookingId?: Id;
  batchId?: Id;
};

const NO_DRIVERS: PreferenceDriverList = {
  data: null,
  pagination: { next_page: null, page: 0, per_page: 0, previous_page: null, total_count: 0 },
  message: null,
};

const initialState: VehicleCreateBookingState = {
  stepTwoValue: { isLoading: false },
  timeAssignDriver: null,
  itemAttachmentFiles: null,
  job_order_number: '',
  note: null,
  favoriteDriverAmount: 0,
  assignDriverType: null,
  preferenceDriver: NO_DRIVERS,
  allow_tolls_fees: null,
  allow_parking_fees: null,
  allow_waiting_time_fees: null,
  hideResponseForPayment: false,
  useCreditCheckedFromDetail: false,
  pricingLoading: true,
  countMoreSectionSelected: 0,
  totalExtraPrice: 0,
  totalReimbursment: 0,
  markedAsFavorite: false,
  hasShownTipRemovedYet: false,
  suspendBookingPopup: null,
  hasReimbursements: false,
};

/** What a booking holds that is chosen after the first step: extras, driver, papers, price. */
export const createBookingSlice = createSlice({
  name: 'vehicle/createBooking',
  initialState,
  reducers: {
    setItemAttachments: (state, { payload }: PayloadAction<AttachmentSlot[]>) => {
      state.itemAttachmentFiles = payload;
    },
    setNoteToDriver: (state, { payload }: PayloadAction<string>) => {
      state.note = payload;
    },

    // --- The driver ---

    setAssignDriverType: (state, { payload }: PayloadAction<AssignDriverType | undefined>) => {
      state.assignDriverType = payload || null;
    },
    setAsisgnDriver: (state, { payload }: PayloadAction<PreferenceDriver>) => {
      state.assignDriver = payload;
      state.assignDriverType = ASSIGN_DRIVER_TYPE.ASSIGN;
    },
    resetAssignDriver: (state) => {
      state.assignDriverType = null;
      delete state.assignDriver;
    },
    onUnAssignDriver: (state, { payload }: PayloadAction<PreferenceDriver>) => {
      const { data, isSearching, recently_assigned_driver_id } = state.preferenceDriver;
      const [recent] = data ?? [];
      // Who is neither a favourite nor recent was listed there for being assigned.
      const wasAdded = !payload.is_favorite_driver && payload.id !== recently_assigned_driver_id;
      if (recent && !isSearching && wasAdded) {
        recent.data = recent.data.filter(({ id }) => id !== payload.id);
      }
      delete state.assignDriver;
      state.assignDriverType = ASSIGN_DRIVER_TYPE.ALL;
    },

    // --- Cash and proof on delivery ---

    resetPodCodPrice: (state) => {
      delete state.codPodFees;
    },
    updateBookingTrackingFromSetting: (
      state,
      { payload }: PayloadAction<DocumentReturnAddress>,
    ) => {
      state.bookingTracking = payload;
    },

    // --- The estimate ---

    setTallyData: (state, { payload }: PayloadAction<TallyResponse | undefined>) => {
      state.tallyResponse = payload;
    },

    // --- The whole of it ---

    /** Extras, note and attachments stay, to be carried over to the other account. */
    clearDataAfterSwitchAccount: (state) => {
      delete state.codPodFees;
      delete state.bookingId;
      delete state.pricing;
    },
    clearStepTwoData: () => initialState,
    /** Everything that isn't given is new. */
    initValues: (_, { payload }: PayloadAction<Partial<VehicleCreateBookingState>>) => ({
      ...initialState,
      ...payload,
    }),
  },
  extraReducers: (builder) =>
    builder
      .addCase(extraServicesFetched, (state, { payload }) => {
        const {
          countMoreSectionSelected,
          totalExtrasPrice,
          totalReimbursementPrice,
          resetExtraServices,
          hasReimbursements,
          ...extraServices
        } = payload;
        if (resetExtraServices) {
          state.allow_tolls_fees = null;
          state.allow_parking_fees = null;
          state.allow_waiting_time_fees = null;
        }
        state.countMoreSectionSelected = countMoreSectionSelected;
        state.extraServices = extraServices;
        state.stepTwoValue.isLoading = true;
        state.totalExtraPrice = totalExtrasPrice;
        state.totalReimbursment = totalReimbursementPrice;
        state.hasReimbursements = hasReimbursements;
      })
      .addCase(favoriteDriversCounted, (state, { payload }) => {
        state.favoriteDriverAmount = payload;
      })
      .addCase(assignDriverTypeDecided, (state, { payload }) => {
        if (payload) state.assignDriverType = payload;
      })
      .addCase(codPodFeesCalculated, (state, { payload }) => {
        state.codPodFees = payload;
      })
      .addCase(refreshPreferenceDriverAction, (state) => {
        state.preferenceDriver.isRefreshing = true;
      }),
});

export const {
  setItemAttachments,
  setNoteToDriver,
  setAssignDriverType,
  setAsisgnDriver,
  resetAssignDriver,
  onUnAssignDriver,
  resetPodCodPrice,
  updateBookingTrackingFromSetting,
  setTallyData,
  clearDataAfterSwitchAccount,
  clearStepTwoData,
  initValues,
} = createBookingSlice.actions;
