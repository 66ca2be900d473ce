/*
 * Reads the booking form out of the maritime state. Plain selectors hand back a form field as it
 * is stored, and the memoised ones build on them to make objects for the screens. Such an object
 * stays the same until one of its inputs changes, so components that compare by reference do not
 * render again for unrelated edits. Rules about places, contacts and pickup times are left to the
 * functions in the rules folder.
 */
import { isSameId } from '@common/utils/isSameId';
import { SERVICE_TYPE } from '@maritime/core/constants';
import { BOOKING_FLOW } from '@maritime/core/navigation';
import { getDialCodeFromPhone } from '@maritime/core/utils';
import { createSelector } from '@reduxjs/toolkit';
import type { MaritimeState } from '../hooks';
import { CONFIRM_BOOKING } from './actionTypes';
import { getInitDesData, getInitPickupData } from './rules/contacts';
import { checkIsD2d } from './rules/locations';
import { getMapPoints } from './rules/mapPoints';
import { describePickupTime } from './rules/pickupWindows';
import type { BookingForm } from './types';

/**
 * Makes a selector for one form field, typed by the field's name. It returns the stored reference
 * itself and copies nothing, which lets the memoised selectors below tell by identity whether
 * their input changed.
 */
const field =
  <Field extends keyof BookingForm>(name: Field) =>
  ({ createBooking }: MaritimeState) =>
    createBooking[name];

const selectFlow = field('flow');
export const pickupTimeSelected = field('pickupTimeSelected');
export const selectShipSchedule = field('shipSchedule');
export const selectActiveScheduleIndexes = field('activeSchedules');
export const selectTargetPrice = field('targetPrice');
export const selectPickUpAddress = field('pickUpAddress');
export const selectDestinationAddress = field('destinationAddress');
export const selectPickUpContact = field('pickupContact');
export const selectDestinationContact = field('destinationContact');
export const selectServiceType = field('serviceType');
export const selectDraftBooking = field('draftBooking');
export const selectGoodItems = field('items');
export const selectForceValidation = field('forceValidationFlag');
export const selectCustomReimbursements = field('custom_reimbursements');
export const selectAdditionalCharges = field('additionalServices');
export const selectInsuranceStatus = field('goodsInsuranceStatus');
export const selectElectronicPod = field('electronicPodSelected');
export const selectDefaultHLUnit = field('defaultHandingUnit');
export const selectTransportTypeId = field('transportTypeId');
export const selectPopupAreaBySection = field('popupAreaBySection');
export const getRequireSignature = field('requireSignature');
export const getExtraSelected = field('loadingServicesSelected');
export const getPayMethod = field('payMethod');

export const selectItemCount = (state: MaritimeState) => selectGoodItems(state).length;
export const selectIsD2D = (state: MaritimeState) => checkIsD2d(selectServiceType(state));
/**
 * Compares the form's flow alone. selectEditedBooking relies on it before it looks at the open
 * booking.
 */
export const selectIsEditMode = (state: MaritimeState) => selectFlow(state) === BOOKING_FLOW.EDIT;
/** Outside an edit the open booking is another shipment, and says nothing about this one. */
export const selectEditedBooking = (state: MaritimeState) =>
  selectIsEditMode(state) ? state.bookingDetail : undefined;
export const selectIsDuplicateMode = (state: MaritimeState) =>
  selectFlow(state) === BOOKING_FLOW.DUPLICATE;

/** A quote for the form as it stands, and not an earlier one that is about to be replaced. */
export const selectHasQuote = ({ createBooking: { targetPrice } }: MaritimeState) =>
  Boolean(targetPrice.data) && !targetPrice.isLoading;

/**
 * The form stores a request under its operation's name while it waits for the answer, so a stored
 * value here means that the confirmation is still running.
 */
export const selectIsConfirming = ({ createBooking }: MaritimeState) =>
  Boolean(createBooking.requests[CONFIRM_BOOKING]);

/** The group that begins with the first chosen sailing. */
export const getScheduleSameWebAdmin = ({ createBooking: form }: MaritimeState) =>
  form.activeSchedules.length
    ? form.shipSchedule.vesselScheduleGroups.find((group) =>
        isSameId(group?.index, form.activeSchedules[0]),
      )
    : undefined;

/**
 * Turns chosen positions into sailings, in the order of the positions. A position past the end of
 * the list adds nothing: [0, 5] with two sailings loaded gives just the first.
 */
export const getActiveSchedules = createSelector(
  [selectShipSchedule, selectActiveScheduleIndexes],
  ({ data }, positions) => positions.flatMap((position) => data[position] ?? []),
);

/**
 * Adds the number of sailings in the first group to the stored offer. It is 0 while there are no
 * groups or the first has no sailings.
 */
export const selectShipSchedules = createSelector([selectShipSchedule], (offer) => ({
  ...offer,
  activatedAmount: offer.vesselScheduleGroups[0]?.schedules?.length ?? 0,
}));

/**
 * The pair is memoised because a new object on every call would make selectRouteAddress recompute
 * each time too.
 */
export const selectPortInfo = createSelector(
  [field('departPort'), field('berthingPort')],
  (departPort, berthingPort) => ({ departPort, berthingPort }),
);

/**
 * Gathers both ends of the route in one object. The ports are spread in, so departPort and
 * berthingPort stand beside the addresses and not under a key of their own.
 */
export const selectRouteAddress = createSelector(
  [
    selectIsD2D,
    field('departDepot'),
    selectPortInfo,
    selectPickUpAddress,
    selectDestinationAddress,
  ],
  (isD2D, departDepot, ports, pickUpAddress, destinationAddress) => ({
    isD2D,
    departDepot,
    ...ports,
    pickUpAddress,
    destinationAddress,
  }),
);

/**
 * The inputs reach getMapPoints as arguments in this order, so moving one would swap places on the
 * map. Selecting just the locations means that a change to another part of an address does not
 * recompute the points.
 */
export const selectCoordinates = createSelector(
  [
    ({ createBooking }: MaritimeState) => createBooking.pickUpAddress?.location,
    ({ createBooking }: MaritimeState) => createBooking.departPort?.location,
    ({ createBooking }: MaritimeState) => createBooking.destinationAddress?.location,
    ({ createBooking }: MaritimeState) => createBooking.berthingPort?.location,
    ({ location }: MaritimeState) => location.initLocation,
  ],
  getMapPoints,
);

export const selectPickupTime = createSelector(
  [field('pickupTime'), pickupTimeSelected],
  describePickupTime,
);

/**
 * Starting values for the contact forms at both ends. What is already in the form goes in together
 * with the signed-in user, and the two rule functions settle which is used.
 */
export const getInitContactData = createSelector(
  [
    selectPickUpContact,
    selectDestinationContact,
    ({ user }: MaritimeState) => user,
    selectServiceType,
    field('departDepot'),
    getRequireSignature,
  ],
  (pickup, destination, user, serviceType, depot, requireSignature) => {
    // Both ends get the same calling code, taken from the user's phone and not from either
    // contact.
    const dialCode = getDialCodeFromPhone(user?.phone);
    return {
      pickData: getInitPickupData(pickup, user, dialCode, serviceType === SERVICE_TYPE.P2D, depot),
      desData: getInitDesData(destination, user, dialCode),
      requireSignature,
    };
  },
);

/**
 * The stored query holds longitude first and latitude second. Without a result the place is 0, 0
 * with an empty name, so callers need no null checks.
 */
export const getFromLocation = createSelector([field('geolocation')], ({ query, feature }) => ({
  longitude: query?.[0] ?? 0,
  latitude: query?.[1] ?? 0,
  placeName: feature?.[0]?.placeName ?? '',
}));
