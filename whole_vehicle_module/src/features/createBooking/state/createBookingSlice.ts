import { isOnlineMethod, PAYMENT_METHOD } from '@common/booking/payment';
import { refreshPreferenceDriverAction } from '@common/state/actions';
import type { Id, ServerPopup } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { withDialCode } from '@common/utils/phone';
import {
  type ActionReducerMapBuilder,
  createSlice,
  isAnyOf,
  type PayloadAction,
} from '@reduxjs/toolkit';
import type { FootNoteRecord } from '@vehicle/booking/state/types';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import type { PaymentMethodSetting } from '@vehicle/core/paymentMethod';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { fromFirstPage, fromSearch, NO_DRIVERS, withFurtherPage } from './driverList';
import { STATIC_REIMBURSEMENTS } from './enums';
import { setTimeTypeSelected, updateTimeTypeSelected } from './firstStepSlice';
import {
  assignDriverTypeDecided,
  attachmentsUploaded,
  LOADS,
  type Load,
  type LoadTopic,
  NO_ATTACHMENT,
} from './outcomes';
import type {
  AccountDefaults,
  AreaSettings,
  AssignDriverType,
  AttachmentSlot,
  BadgeGroup,
  BlockedTimes,
  DiscountCodeState,
  DocumentReturnAddress,
  DocumentReturnForm,
  ExtraServices,
  ExtrasGroup,
  FeeSwitches,
  PreferenceDriver,
  PreferenceDriverList,
  PricingResponse,
  SelectedAmount,
  StaticReimbursement,
  TallyResponse,
  Wallets,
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
  /** What of both the account has put in. */
  defaults: AccountDefaults;
  favoriteDriverAmount: number;
  assignDriverType: AssignDriverType | null;
  preferenceDriver: PreferenceDriverList;
  /** The price can't be paid in cash, so the pickup pays. */
  hideResponseForPayment: boolean;
  useCreditCheckedFromDetail: boolean;
  /** Step three shows a spinner in place of the price. */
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
  paymentSettings?: PaymentMethodSetting[];
  paymentMethodSelected?: Id;
  settingByArea?: AreaSettings;
  wallets?: Wallets;
  footNotes?: FootNoteRecord[];
  requireSignature?: boolean;
  subAccountSelected?: Id;
  /** What ties the edited booking to its tag, as the server last served it. */
  subAccountTagId?: Id;
  /** The booking that is changed rather than created. */
  bookingId?: Id;
  /** What it had when the form was filled. */
  booked?: Pick<
    VehicleBookingRecord,
    | 'pickup_time'
    | 'locations'
    | 'round_trip_discount'
    | 'booking_extra_requirements'
    | 'booking_extra_requirements_negative_position'
    | 'payment_method_for_non_bp'
  >;
  /** The booking that this one copies. */
  replicatedBookingId?: Id;
  batchId?: Id;
  isMoreOptionsExpended?: boolean;
  isSearchingAssignDriver?: boolean;

  /** The requests that are on their way. Any other answer is late. */
  requests: Partial<Record<LoadTopic, string>>;
  /** The customer has switched credit on or off, and the price that says so has not come yet. */
  useCreditAsked?: boolean;
  /** The price is the newest, and that of the choices. No other may be booked. */
  isPriced?: boolean;
};

const initialState: VehicleCreateBookingState = {
  stepTwoValue: { isLoading: false },
  timeAssignDriver: null,
  itemAttachmentFiles: null,
  job_order_number: '',
  note: null,
  defaults: { note: null, files: [] },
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
  requests: {},
};

type State = VehicleCreateBookingState;

/** A reducer that stores its payload as it comes. */
const set =
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<State[Field]>) => {
    state[field] = payload;
  };

/** A row has changed, and with it its price by `gapPrice`. */
type RowChange = { id: Id; field: 'selected_amount'; value: SelectedAmount; gapPrice?: number };

const forgetCodPodFees = (state: State) => {
  delete state.codPodFees;
  delete state.requests.codPod;
};

/** What has been priced has changed. A price that is on its way is that of the earlier choices. */
const dropPrice = (state: State) => {
  delete state.isPriced;
  delete state.requests.price;
};

const toReturnAddress = (form: DocumentReturnForm): DocumentReturnAddress => {
  const { name, address, phone, postalCode, optionalNoteToDriver, addressComponents, ...rest } =
    form;
  return {
    recipient_name: name,
    recipient_phone: withDialCode(phone?.phone, phone?.dialCode),
    address,
    address_1: address,
    postal_code: postalCode,
    notes: optionalNoteToDriver,
    address_components: addressComponents,
    ...rest,
  };
};

/** An edit keeps the way in which the booking is paid, also where another is marked for new ones. */
const choosePaymentMethod = (
  methods: PaymentMethodSetting[],
  isNormalEdit: boolean,
  { paymentMethodSelected: held, booked }: State,
) => {
  if (isNormalEdit) return held ?? methods.find((method) => !isOnlineMethod(method))?.id;
  const chosen =
    methods.find(({ id }) => isSameId(id, held)) ||
    (!booked?.payment_method_for_non_bp?.includes('cash') &&
      methods.find(({ settings }) => settings?.checkByDefault)) ||
    methods.find(({ method }) => method === PAYMENT_METHOD.cash);
  return chosen?.id;
};

type Reactions<Result, Argument> = {
  pending?: (state: State, argument: Argument) => void;
  fulfilled?: (state: State, result: Result) => void;
  rejected?: (state: State) => void;
};

/** Reacts to a load, unless a newer one has been started or the form has been cleared since. */
const follow = <Result, Argument>(
  builder: ActionReducerMapBuilder<State>,
  { topic, pending, fulfilled, rejected }: Load<Result, Argument>,
  reactions: Reactions<Result, Argument> = {},
) => {
  const end = (state: State, requestId: string) => {
    const isNewest = state.requests[topic] === requestId;
    if (isNewest) delete state.requests[topic];
    return isNewest;
  };
  builder
    .addCase(pending, (state, { meta }) => {
      state.requests[topic] = meta.requestId;
      reactions.pending?.(state, meta.arg);
    })
    .addCase(fulfilled, (state, { meta, payload }) => {
      if (end(state, meta.requestId)) reactions.fulfilled?.(state, payload);
    })
    .addCase(rejected, (state, { meta }) => {
      if (end(state, meta.requestId)) reactions.rejected?.(state);
    });
};

const followExtras = (builder: ActionReducerMapBuilder<State>) => {
  follow(builder, LOADS.extras, {
    fulfilled: (state, result) => {
      const {
        countMoreSectionSelected,
        totalExtrasPrice,
        totalReimbursementPrice,
        resetExtraServices,
        hasReimbursements,
        ...extraServices
      } = result;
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
    },
  });
  follow(builder, LOADS.codPod, {
    fulfilled: (state, fees) => {
      state.codPodFees = fees;
    },
  });
  follow(builder, LOADS.transitTime);
  follow(builder, LOADS.suspension, {
    fulfilled: (state, popup) => {
      state.suspendBookingPopup = popup;
    },
  });
  // The ids are in the slots already: each is stored as soon as its file has arrived.
  builder.addCase(attachmentsUploaded, ({ itemAttachmentFiles: slots }, { payload }) => {
    slots?.forEach((slot, index) => {
      if (payload?.[index] === NO_ATTACHMENT && !slot.document_uri) slots[index] = {};
    });
  });
};

const followDrivers = (builder: ActionReducerMapBuilder<State>) => {
  follow(builder, LOADS.favorites, {
    fulfilled: (state, amount) => {
      state.favoriteDriverAmount = amount;
    },
  });
  follow(builder, LOADS.driverPage, {
    pending: (state, { flow }) => {
      if (flow === 'new') state.preferenceDriver = NO_DRIVERS;
      if (state.isSearchingAssignDriver) state.isSearchingAssignDriver = false;
    },
    fulfilled: (state, page) => {
      const { preferenceDriver: list, assignDriver } = state;
      state.preferenceDriver = list.data
        ? withFurtherPage(list, page, assignDriver)
        : fromFirstPage(page, assignDriver);
    },
    rejected: (state) => {
      state.preferenceDriver.data ??= [];
    },
  });
  follow(builder, LOADS.driverSearch, {
    pending: (state) => {
      state.preferenceDriver = NO_DRIVERS;
      state.isSearchingAssignDriver = true;
    },
    fulfilled: (state, { data }) => {
      state.preferenceDriver = fromSearch(data, state.assignDriver);
    },
    rejected: (state) => {
      state.preferenceDriver = fromSearch([]);
    },
  });
  builder
    .addCase(assignDriverTypeDecided, (state, { payload }) => {
      if (!payload) return;
      state.assignDriverType = payload;
      // A driver who is no longer shown as assigned must not be booked.
      if (payload !== ASSIGN_DRIVER_TYPE.ASSIGN) delete state.assignDriver;
    })
    .addCase(refreshPreferenceDriverAction, (state) => {
      state.preferenceDriver.isRefreshing = true;
    });
};

const followPrice = (builder: ActionReducerMapBuilder<State>) => {
  const end = (state: State) => {
    state.pricingLoading = false;
    delete state.useCreditAsked;
  };
  follow(builder, LOADS.price, {
    pending: (state, argument) => {
      delete state.isPriced;
      if (typeof argument?.useCredit === 'boolean') state.useCreditAsked = argument.useCredit;
    },
    fulfilled: (state, price) => {
      state.pricing = price;
      state.hideResponseForPayment = !price.object?.payment_method_for_non_bp?.includes('cash');
      state.isPriced = true;
      end(state);
    },
    rejected: end,
  });
  follow(builder, LOADS.discount, {
    fulfilled: (state, { discountCode, discount_invalid, discount_invalid_message }) => {
      state.discount = {
        code: discountCode,
        status: discount_invalid === false ? 'valid' : 'error',
        discountInvalidMessage: discount_invalid_message,
      };
    },
  });
  follow(builder, LOADS.footNotes, {
    fulfilled: (state, { object }) => {
      if (object?.footnotes) state.footNotes = object.footnotes;
    },
  });
  follow(builder, LOADS.paymentSettings, {
    fulfilled: (state, result) => {
      // What was offered before stays: Confirm asks the gateway whether it still holds.
      if (!result) return;
      state.paymentSettings = result.paymentSetting;
      state.paymentMethodSelected = choosePaymentMethod(
        result.paymentSetting,
        result.isNormalEdit,
        state,
      );
    },
  });
  follow(builder, LOADS.areaSettings, {
    fulfilled: (state, settings) => {
      state.settingByArea = settings;
    },
  });
  follow(builder, LOADS.wallets, {
    fulfilled: (state, wallets) => {
      state.wallets = wallets;
    },
  });
};

/** What a booking holds that is chosen after the first step: extras, driver, papers, price. */
export const createBookingSlice = createSlice({
  name: 'vehicle/createBooking',
  initialState,
  reducers: {
    // --- Extras, badges and reimbursements ---

    onChangeExtraService: (
      state,
      { payload }: PayloadAction<RowChange & { mainKey: ExtrasGroup | BadgeGroup }>,
    ) => {
      const item = state.extraServices?.[payload.mainKey]?.data.byId[payload.id];
      if (!item) return;
      item[payload.field] = payload.value;
      state.totalExtraPrice += payload.gapPrice || 0;
    },
    onChangeExtraRequirementDropdown: (
      state,
      {
        payload: { mainKey, extraId, pricingId, gapPrice },
      }: PayloadAction<{ mainKey: ExtrasGroup; extraId?: Id; pricingId?: Id; gapPrice?: number }>,
    ) => {
      state.totalExtraPrice += gapPrice || 0;
      const extra = extraId != null && state.extraServices?.[mainKey]?.data.byId[extraId];
      if (!extra) return;
      const options = extra.pricings ?? [];
      for (const option of options) option.isSelected = isSameId(option.id, pricingId);
      extra.display_level_price = options.find(({ isSelected }) => isSelected)?.display_level_price;
    },
    /** Every extra may cost otherwise for another number of days: the total comes whole. */
    onChangeDayPricing: (
      state,
      {
        payload,
      }: PayloadAction<{ actionType: 'inscrease' | 'descrease'; totalExtraPrice: number }>,
    ) => {
      const days = state.extraServices?.full_day_pricing;
      if (!days) return;
      const step = payload.actionType === 'descrease' ? -1 : 1;
      days.selected_amount = (days.selected_amount || 1) + step;
      state.totalExtraPrice = payload.totalExtraPrice;
    },
    onChangeCustomReimbursement: (state, { payload }: PayloadAction<RowChange>) => {
      const item = state.extraServices?.custom_reimbursements?.data.byId[payload.id];
      if (!item) return;
      item[payload.field] = payload.value;
      state.totalReimbursment += payload.gapPrice || 0;
    },
    setStaticReimbursements: (
      state,
      { payload }: PayloadAction<{ type: StaticReimbursement; value: boolean }>,
    ) => {
      const field = STATIC_REIMBURSEMENTS[payload.type]?.choice;
      if (field) state[field] = payload.value;
    },
    setMoreOptionsExpanded: (state, { payload }: PayloadAction<{ value: boolean }>) => {
      state.isMoreOptionsExpended = payload.value;
    },

    // --- Note and files ---

    setNoteToDriver: set('note'),
    setDefaults: set('defaults'),
    setJobNumber: (state, { payload }: PayloadAction<{ data: string }>) => {
      state.job_order_number = payload.data;
    },
    setItemAttachments: set('itemAttachmentFiles'),
    setItemAttachment: (
      { itemAttachmentFiles: slots },
      { payload }: PayloadAction<{ itemIndex: number; data: AttachmentSlot }>,
    ) => {
      if (slots?.[payload.itemIndex]) slots[payload.itemIndex] = payload.data;
    },
    removeItemAttachment: (
      { itemAttachmentFiles: slots },
      { payload }: PayloadAction<{ itemIndex: number }>,
    ) => {
      if (slots?.[payload.itemIndex]) slots[payload.itemIndex] = {};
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
      const wasAdded =
        !payload.is_favorite_driver && !isSameId(payload.id, recently_assigned_driver_id);
      if (recent && !isSearching && wasAdded) {
        recent.data = recent.data.filter(({ id }) => !isSameId(id, payload.id));
        recent.hideHeader = recent.data.length === 0;
      }
      delete state.assignDriver;
      state.assignDriverType = ASSIGN_DRIVER_TYPE.ALL;
      // A change that costs her the driver may be made only once step three is loading its price.
      dropPrice(state);
    },
    setAvailableTime: (
      state,
      { payload }: PayloadAction<{ driverId: Id; blockingTime: BlockedTimes }>,
    ) => {
      const drivers = state.preferenceDriver.data?.flatMap(({ data }) => data);
      const driver = drivers?.find(({ id }) => isSameId(id, payload.driverId));
      if (!driver) return;
      driver.blockingTime = payload.blockingTime;
      driver.showBlock = true;
    },
    setTimeAssignDriver: set('timeAssignDriver'),
    clearDriverPreference: (state) => {
      state.preferenceDriver = NO_DRIVERS;
      delete state.requests.drivers;
    },

    // --- Cash and proof on delivery ---

    resetPodCodPrice: forgetCodPodFees,
    clearCodPodFees: forgetCodPodFees,
    updateBookingTracking: (
      state,
      { payload }: PayloadAction<DocumentReturnForm | null | undefined>,
    ) => {
      if (payload && Object.keys(payload).length) state.bookingTracking = toReturnAddress(payload);
      else delete state.bookingTracking;
    },
    updateBookingTrackingFromSetting: set('bookingTracking'),
    clearBookingTracking: (state) => {
      forgetCodPodFees(state);
      delete state.bookingTracking;
    },

    // --- Estimate, price and payment ---

    setTallyData: set('tallyResponse'),
    updateTransitTime: (state, { payload }: PayloadAction<number>) => {
      if (state.tallyResponse) state.tallyResponse.transit_time = payload;
    },
    /** The total of earlier choices must not stand under the rows of the new ones. */
    setPricingLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.pricingLoading = payload;
      dropPrice(state);
    },
    updateShowTipRemoved: set('hasShownTipRemovedYet'),
    /** Also takes back a code that is still being checked. */
    clearDiscountCode: (state) => {
      delete state.discount;
      delete state.requests.discount;
    },
    selectePaymentMethod: (state, { payload }: PayloadAction<{ id: Id }>) => {
      state.paymentMethodSelected = payload.id;
    },
    onSelectSignature: set('requireSignature'),
    selectSubAccount: set('subAccountSelected'),

    // --- The whole of it ---

    setBookingId: set('bookingId'),
    /** Extras, note and attachments stay, to be carried over to the other account. */
    clearDataAfterSwitchAccount: (state) => {
      delete state.codPodFees;
      delete state.bookingId;
      delete state.pricing;
      dropPrice(state);
      delete state.useCreditAsked;
      delete state.batchId;
      delete state.subAccountSelected;
      delete state.subAccountTagId;
      // They are the other account's: a guest would be offered its credit.
      delete state.wallets;
    },
    clearStepTwoData: () => initialState,
    /** Everything that isn't given is new. */
    initValues: (_, { payload }: PayloadAction<Partial<State>>) => ({
      ...initialState,
      ...payload,
    }),
  },
  extraReducers: (builder) => {
    followExtras(builder);
    followDrivers(builder);
    followPrice(builder);
    builder.addMatcher(isAnyOf(setTimeTypeSelected, updateTimeTypeSelected), dropPrice);
  },
});

export const {
  onChangeExtraService,
  onChangeExtraRequirementDropdown,
  onChangeDayPricing,
  onChangeCustomReimbursement,
  setStaticReimbursements,
  setMoreOptionsExpanded,
  setNoteToDriver,
  setDefaults,
  setJobNumber,
  setItemAttachments,
  setItemAttachment,
  removeItemAttachment,
  setAssignDriverType,
  setAsisgnDriver,
  resetAssignDriver,
  onUnAssignDriver,
  setAvailableTime,
  setTimeAssignDriver,
  clearDriverPreference,
  resetPodCodPrice,
  clearCodPodFees,
  updateBookingTracking,
  updateBookingTrackingFromSetting,
  clearBookingTracking,
  setTallyData,
  updateTransitTime,
  setPricingLoading,
  updateShowTipRemoved,
  clearDiscountCode,
  selectePaymentMethod,
  onSelectSignature,
  selectSubAccount,
  setBookingId,
  clearDataAfterSwitchAccount,
  clearStepTwoData,
  initValues,
} = createBookingSlice.actions;
