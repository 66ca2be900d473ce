/*
 * Keeps the booking form in one slice, which is changed by setters from the screens, by answers of
 * the server, and by app-wide actions such as a picked place, a logout or a change of account. The
 * longer rules for items, places and answers sit in helpers that change the Immer draft in place.
 * Loading a booking lays it over the current form and keeps fields it doesn't mention, whereas a
 * reset replaces the form as a whole. Callers that need a clean start therefore reset before they
 * load.
 */
import {
  logoutAction,
  onReceiveDestination,
  onReceivePickup,
  setIsInsideLocation,
  setLCLLocationContacts,
  setUserInfo,
  switchAccountAction,
} from '@common/state/actions';
import { selectAccount } from '@common/state/business';
import { DYNAMIC_TEXTS, PAY_METHOD } from '@maritime/core/constants';
import { BOOKING_FLOW } from '@maritime/core/navigation';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { bookingCancelled } from '../bookingDetail/actionTypes';
import { dynamicTextsLoaded, lclSettingsLoaded } from '../serverConfig/actionTypes';
import { FETCH_LAST_COMPLETED, GET_ATTACHMENT_ADDRESSES } from './actionTypes';
import { initialForm, NO_SCHEDULES } from './initialForm';
import { addAnswers } from './reducers/answers';
import { itemReducers, takeAttachmentAddresses, takeDefaults } from './reducers/items';
import { takeDestination, takeLastPickup, takePhoneBookEntry, takePickup } from './reducers/places';
import { checkIsD2d } from './rules/locations';
import { positionsOf } from './rules/sailings';
import type {
  BookingForm,
  CustomReimbursement,
  FormSnapshot,
  GoodItem,
  LastCompletedBooking,
  ShipSchedule,
} from './types';

export { INITIAL_GOOD_ITEM } from './initialForm';

/**
 * Rebuilt from the type prefix and the suffix that createAsyncThunk adds, so the slice can react
 * to the thunk without importing it.
 */
const addressesLoaded = createAction<GoodItem[]>(`${GET_ATTACHMENT_ADDRESSES}/fulfilled`);
const lastBookingLoaded = createAction<LastCompletedBooking | undefined>(
  `${FETCH_LAST_COMPLETED}/fulfilled`,
);

type Contacts = Pick<BookingForm, 'pickupContact' | 'destinationContact' | 'requireSignature'>;
type AreaCheck = { isValidPickup?: boolean; isValidDestination?: boolean };

/**
 * Builds the reducer for a field that is simply replaced. The type parameter ties the payload to
 * the field, so set('flow') accepts nothing but a flow.
 */
const set =
  <Field extends keyof BookingForm>(field: Field) =>
  (form: BookingForm, { payload }: PayloadAction<BookingForm[Field]>) => {
    form[field] = payload;
  };

/**
 * The flow is the last source of the assignment and so wins over one in the snapshot. The copy is
 * shallow: a nested value such as an address is replaced as a whole, not merged.
 */
const loadAs =
  (flow: BookingForm['flow']) =>
  (form: BookingForm, { payload }: PayloadAction<FormSnapshot>) => {
    Object.assign(form, payload, { flow });
  };

/** Everything that the three steps collect, and what the server has answered to it. */
export const createBookingSlice = createSlice({
  name: 'createBooking',
  initialState: initialForm,
  reducers: {
    ...itemReducers,
    // Returning a value replaces the state completely, so the draft and the server's answers go
    // along with the typed fields.
    resetForm: () => initialForm,
    updateDataFromEditMode: loadAs(BOOKING_FLOW.EDIT),
    updateDataFromDuplicateMode: loadAs(BOOKING_FLOW.DUPLICATE),
    updateBookingFlow: set('flow'),
    setDraftBooking: set('draftBooking'),
    setActiveSchedulesIndexes: set('activeSchedules'),
    setPayMethod: set('payMethod'),
    setGoodInsuranceSelected: set('goodsInsurance'),
    setCheckedInsurancePolicy: set('goodsInsuranceStatus'),
    setDynamicTextPolicy: set('checkedPolicies'),
    setDefaultHLUnit: set('defaultHandingUnit'),
    setServiceType: set('serviceType'),
    setPickUpAddress: set('pickUpAddress'),
    setDestinationAddress: set('destinationAddress'),
    setTransportTypeId: set('transportTypeId'),
    resetPickupAddress: (form) => {
      form.pickUpAddress = null;
    },
    resetShipSchedule: (form) => {
      form.shipSchedule = NO_SCHEDULES;
    },
    // activeSchedules holds positions within the sailings, so both have to change together; old
    // positions could point to other sailings in the new list. The first group becomes the choice.
    updateVesselOnEditingMode: (form, { payload }: PayloadAction<ShipSchedule>) => {
      form.shipSchedule = payload;
      form.activeSchedules = positionsOf(payload.vesselScheduleGroups[0]);
    },
    // Unless the service type passes checkIsD2d, the pickup contact in the payload is ignored and
    // the one in the form stays.
    setContacts: (form, { payload }: PayloadAction<Contacts>) => {
      if (checkIsD2d(form.serviceType)) form.pickupContact = payload.pickupContact;
      form.destinationContact = payload.destinationContact;
      form.requireSignature = payload.requireSignature;
    },
    // An address that is not set is skipped. Both existing addresses count as checked afterwards,
    // even if the payload holds a result for only one; the other then gets isInside undefined.
    setOSAForAddresses: (form, { payload }: PayloadAction<AreaCheck>) => {
      const mark = (place: BookingForm['destinationAddress'], isInside?: boolean) =>
        place && Object.assign(place, { isInside, checkedOSA: true });
      mark(form.pickUpAddress, payload.isValidPickup);
      mark(form.destinationAddress, payload.isValidDestination);
    },
    /** Screens use the operation of this name, which also reports the change. */
    setPickupTime: (form, { payload }: PayloadAction<{ pickupTime: string }>) => {
      form.pickupTimeSelected = payload.pickupTime;
    },
    // This is a toggle: an unset value becomes true, and a second dispatch turns it off again.
    selectExtraService: (form) => {
      form.loadingServicesSelected = !form.loadingServicesSelected;
    },
    setCustomReimbursements: (
      form,
      { payload }: PayloadAction<CustomReimbursement[] | null | undefined>,
    ) => {
      // Null and undefined become an empty list, so the field holds an array after this action.
      form.custom_reimbursements = payload ?? [];
    },
    toggleElectronicPod: (form) => {
      form.electronicPodSelected = !form.electronicPodSelected;
    },
    /** Only a default: the choice of the customer, or of a loaded booking, stays. */
    setElectronicPodCheckBox: (form, { payload }: PayloadAction<boolean>) => {
      // Only null and undefined give way. If the customer has switched it off, the value is false
      // and stays false when the default is true.
      form.electronicPodSelected ??= payload;
    },
  },
  extraReducers: (builder) => {
    addAnswers(builder);
    builder
      .addCase(onReceivePickup, (form, { payload }) => takePickup(form, payload))
      .addCase(onReceiveDestination, (form, { payload }) => takeDestination(form, payload))
      .addCase(setIsInsideLocation, (form, { payload }) => {
        // The result is dropped when no pickup address is set, as there is nothing to attach it
        // to.
        if (form.pickUpAddress) form.pickUpAddress.isInside = payload.isInside;
      })
      .addCase(setLCLLocationContacts, (form, { payload: { isPickup, data } }) =>
        takePhoneBookEntry(isPickup ? form.pickupContact : form.destinationContact, data),
      )
      .addCase(lastBookingLoaded, (form, { payload }) => takeLastPickup(form, payload))
      .addCase(addressesLoaded, (form, { payload }) => takeAttachmentAddresses(form, payload))
      .addCase(lclSettingsLoaded, (form, { payload }) => takeDefaults(form, payload))
      .addCase(dynamicTextsLoaded, (form, { payload }) => {
        const policies = payload.find(({ textCode }) => textCode === DYNAMIC_TEXTS.LCL_DISCLAMER);
        // Fills the list only while it is empty, so ticks already given survive another load of
        // the texts. Each policy gets its own entry in the order of the items: three items give
        // [false, false, false].
        if (policies && !form.checkedPolicies.length) {
          form.checkedPolicies = (policies.textItems ?? []).map(() => false);
        }
      })
      .addCase(bookingCancelled, (form, { meta }) => {
        // By now the form may hold what was typed for another shipment.
        if (!meta.isOpen) return form;
        // Only the two addresses and the service type outlast the cancellation. The draft is read
        // but not changed here, because Immer doesn't allow a reducer to both modify its draft and
        // return a new state.
        const { pickUpAddress, destinationAddress, serviceType } = form;
        return { ...initialForm, pickUpAddress, destinationAddress, serviceType };
      })
      .addCase(logoutAction, () => initialForm)
      .addCase(switchAccountAction, (form, { payload }) => {
        // A missing, null, empty or zero company_id counts as personal, since Number turns it into
        // 0 or NaN and both are falsy.
        const isPersonal = !Number(payload.company_id);
        // Only payment by invoice is withdrawn from a personal account; another chosen method is
        // kept.
        if (isPersonal && form.payMethod === PAY_METHOD.invoice) form.payMethod = undefined;
      })
      .addCase(setUserInfo, (form, { payload: user }) => {
        // Without a draft both ids are undefined, and the check of customerId below then leaves
        // the form alone.
        const { customerId, companyId } = form.draftBooking?.account ?? {};
        // It is all that names a booking that is edited.
        const isEdited = form.flow === BOOKING_FLOW.EDIT;
        // Accounts are compared as text, with 0 standing for no company: customer 7 without a
        // company is "7/0", and within company 3 "7/3".
        const isOwn = selectAccount({ user }) === `${customerId}/${companyId || 0}`;
        // A draft that names no customer is kept, as its owner can't be told. When a draft is
        // dropped, the typed fields stay, and a new draft has to be created before the
        // confirmation.
        if (customerId && !isOwn && !isEdited) form.draftBooking = null;
      });
  },
});

/**
 * setPickupTime is not in this list, so importing it from here fails; its action is reached
 * through createBookingSlice.actions.
 */
export const {
  addGoodItem,
  duplicateGoodItem,
  removeGoodItem,
  removeItemAttachment,
  resetForm,
  resetItemErrors,
  resetPickupAddress,
  resetShipSchedule,
  selectExtraService,
  setActiveSchedulesIndexes,
  setCheckedInsurancePolicy,
  setContacts,
  setCustomReimbursements,
  setDataFieldGoodItem,
  setDefaultHLUnit,
  setDestinationAddress,
  setDraftBooking,
  setDynamicTextPolicy,
  setElectronicPodCheckBox,
  setErrorFieldGoodItem,
  setForceValidationFlag,
  setGoodInsuranceSelected,
  setGoodItems,
  setItemAttachment,
  setItemIsCollasp,
  setOSAForAddresses,
  setPayMethod,
  setPickUpAddress,
  setServiceType,
  setTransportTypeId,
  toggleElectronicPod,
  updateBookingFlow,
  updateDataFromDuplicateMode,
  updateDataFromEditMode,
  updateVesselOnEditingMode,
  uploadEnded,
  uploadStarted,
} = createBookingSlice.actions;
