/*
 * Holds the values of an empty booking form and the smaller blanks it is built from. The blanks
 * are shared objects: both contacts are the same one, and the first item is the exported constant
 * itself, so a change has to copy them and not write into them.
 */
import { MARITIME_FLOW } from '@common/navigation/routes';
import type { BookingForm, GoodItem, LclContact, ShipSchedule } from './types';

/**
 * Quantity, sizes and weight are text, as an input holds them, so they need converting before any
 * arithmetic.
 */
export const INITIAL_GOOD_ITEM: GoodItem = {
  handlingUnitId: '',
  unitQuantity: '1',
  length: '',
  width: '',
  height: '',
  weight: '',
  description: '',
  additionalServices: [],
  commodityId: '',
  itemAttachmentFiles: [],
  errors: {
    handlingUnitId: false,
    unitQuantity: false,
    length: false,
    width: false,
    height: false,
    weight: false,
    description: false,
    additionalServices: false,
    commodityId: false,
  },
  isExpanded: false,
};

export const NO_SCHEDULES: ShipSchedule = { isLoading: false, data: [], vesselScheduleGroups: [] };

const NO_CONTACT: LclContact = {
  locationDetail: '',
  contactPhone: '',
  contactName: '',
  contactDialCode: '',
};

/**
 * With requests empty, no request id matches in isAwaited, so an answer still on its way to an
 * emptied form is ignored.
 */
export const initialForm: BookingForm = {
  flow: MARITIME_FLOW.CREATE,
  defaultHandingUnit: null,
  geolocation: {},
  pickupTime: { isLoading: false, time: {} },
  loadingServicesSelected: false,
  pickupTimeSelected: '',
  shipSchedule: NO_SCHEDULES,
  serviceType: null,
  pickUpAddress: null,
  destinationAddress: null,
  pickupContact: NO_CONTACT,
  destinationContact: NO_CONTACT,
  requireSignature: true,
  items: [INITIAL_GOOD_ITEM],
  transportTypeId: { data: '', isError: false },
  targetPrice: { isLoading: false, data: null },
  forceValidationFlag: 0,
  draftBooking: null,
  departPort: null,
  berthingPort: null,
  departDepot: null,
  activeSchedules: [],
  extraServices: [],
  vehicleTypeId: 0,
  goodsInsuranceStatus: 1,
  checkedPolicies: [],
  contractDetailId: -1,
  custom_reimbursements: [],
  additionalServices: [],
  popupAreaBySection: [],
  requests: {},
  uploads: [],
};
