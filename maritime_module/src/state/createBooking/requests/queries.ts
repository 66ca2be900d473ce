// What the form asks the services before it is saved. A missing part gives an absent field.
import type { Id } from '@common/state/types';
import { MARITIME_COUNTRY, SERVICE_TYPE } from '@maritime/core/constants';
import type { MaritimeState } from '@maritime/state/hooks';
import dayjs from 'dayjs';
import { toNumber } from '../rules/numbers';
import { getScheduleSameWebAdmin } from '../selectors';
import type { BookingForm } from '../types';

/**
 * The service type decides, not a port id on the pickup place. The schedule query and the pricing
 * query both ask here, so they agree on where the trip starts.
 */
const isFromPort = (form: BookingForm) => form.serviceType === SERVICE_TYPE.P2D;

/**
 * One blank side drops all three: '10', '', '30' gives undefined, while '10', '20', '30' gives
 * [10, 20, 30]. The order of the caller is kept.
 */
const allOrNone = (sides: string[]) => (sides.every(Boolean) ? sides.map(toNumber) : undefined);

/** The truck's way: from the door to the depot. */
const truckStops = ({ pickUpAddress, departDepot }: BookingForm) => [
  { latitude: pickUpAddress?.location?.latitude, longitude: pickUpAddress?.location?.longitude },
  { latitude: departDepot?.cyLat, longitude: departDepot?.cyLong },
];

/**
 * For a start at a port, portNameId travels as the address and unPortId as the port id. A start at
 * a door sends no portId key, and the no-schedule event relies on that to fall back to the
 * departure port.
 */
export const prepareShipScheduleParams = ({ createBooking: form }: MaritimeState) => {
  const { pickUpAddress: pickup, destinationAddress: destination } = form;
  return {
    serviceType: form.serviceType,
    countryCode: MARITIME_COUNTRY,
    pickUpAddress: isFromPort(form)
      ? { address: pickup?.portNameId, portId: pickup?.unPortId, location: pickup?.location }
      : { address: pickup?.address, location: pickup?.location },
    destinationAddresses: [{ address: destination?.address, location: destination?.location }],
  };
};

/**
 * A start at a port is named by port_id, with portId standing in for an empty unPortId, so only
 * the destination is listed as a location. From a door, port_id is null and both places are
 * listed. Spreading false adds nothing, so port_area_id exists only for an outer city.
 */
export const prepareFetchPriceData = (_method: string | undefined, form: BookingForm) => {
  const { pickUpAddress: pickup, destinationAddress: destination } = form;
  // A time that dayjs cannot read leaves pickup_time undefined. Otherwise 10:30:45 goes out as
  // 10:30:00Z: the hour is not shifted, and the seconds are overwritten by the literal in
  // brackets.
  const time = dayjs(form.pickupTimeSelected);
  return {
    request_id: form.draftBooking?.id,
    country_code: MARITIME_COUNTRY,
    // Pricing goes by the clock on the wall, and wants it labelled as UTC.
    pickup_time: time.isValid() ? time.format('YYYY-MM-DD[T]HH:mm[:00Z]') : undefined,
    items: form.items.map((item) => ({
      weight: toNumber(item.weight),
      quantity: toNumber(item.unitQuantity),
      dimensions: allOrNone([item.length, item.width, item.height]),
    })),
    port_id: isFromPort(form) ? pickup?.unPortId || pickup?.portId : null,
    locations_attributes: isFromPort(form)
      ? [destination?.location]
      : [pickup?.location, destination?.location],
    service_type: form.serviceType,
    // The quote names the loading fee apart, and the app adds it.
    loading_services_selected: false,
    contract_detail_id: form.contractDetailId,
    additional_fee: (form.additionalServices ?? []).reduce(
      (sum, charge) => sum + toNumber(charge?.serviceFee),
      0,
    ),
    ...(form.isOuterCity && { port_area_id: form.outerCityPortAreaId }),
  };
};

/**
 * The previous vessel is the one kept for an edit, else the group just before the first active
 * position. With activeSchedules [1] that is group 0. With [0] or an empty list the index is -1,
 * which finds nothing.
 */
export const preparePickupTime = (state: MaritimeState, vehicleTypeId?: Id | null) => {
  const form = state.createBooking;
  return {
    countryCode: MARITIME_COUNTRY,
    bufferDepotClosingTime: state.serverConfig.veskSettings.buff_depo_closing_time,
    departDepot: form.departDepot,
    vessels: getScheduleSameWebAdmin(state)?.schedules,
    locationsAttributes: truckStops(form),
    vehicleTypeId,
    vesselPrevious:
      form.previousScheduleForEditMode ??
      form.shipSchedule.vesselScheduleGroups[(form.activeSchedules[0] ?? 0) - 1],
  };
};

/**
 * The route is door to depot whatever the service type. Quantity goes out as the form holds it,
 * while weight and sides become numbers.
 */
export const prepareCoreDataService = ({ createBooking: form }: MaritimeState) => ({
  country_code: MARITIME_COUNTRY,
  locations_attributes: truckStops(form),
  items: form.items.map((item) => ({
    weight: toNumber(item.weight),
    quantity: item.unitQuantity,
    // This service takes the height first, unlike pricing.
    dimensions: allOrNone([item.height, item.length, item.width]),
  })),
});
