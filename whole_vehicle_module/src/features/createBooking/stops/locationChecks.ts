import { FTL_TIME_TYPE } from '@common/booking/enums';
import { selectCompanyId } from '@common/state/business';
import type { Id, RootState, ServerConfig } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { storeDispatch } from '@vehicle/core/errors';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import {
  areaCorrectionApi,
  getCurrentAreaApi,
  getTallyDistanceApi,
  type LegsRequest,
  type LocationCheckRequest,
  locationCorrectionApi,
} from '../placesApi';
import { COUNTRY_CODE } from '../state/enums';
import { setIsShowPickupOSA } from '../state/firstStepSlice';
import { getLocatedStops, isDuplicateLocation } from './stops';

/** Asks what the server says of the first step as it stands. */
export const checkFirstStepLocations = (state: RootState) => {
  const { firstStep } = state.vehicle;
  const { timeTypeSelected, pickupLocation, serviceSetting } = firstStep;
  return locationCorrectionApi({
    locations: getLocatedStops(firstStep).map(({ latitude = 0, longitude = 0 }) => ({
      lat: latitude,
      lng: longitude,
    })),
    vehicle_type_id: firstStep.vehicleSelected?.id,
    service_type_id: firstStep.serviceSelected?.id,
    timeType: timeTypeSelected?.type,
    pickup_time: timeTypeSelected?.pickupTime,
    company_id: selectCompanyId(state),
    country_code:
      pickupLocation.countryCode ||
      serviceSetting?.country_code ||
      state.setting.serverConfig.current_country_code,
  });
};

type PickupCheck = { isOSAError: boolean; isOutSideCountryErr?: true };

const SERVED_COUNTRIES: string[] = Object.values(COUNTRY_CODE);

/** Whether a booking can start at a position. */
export const checkPickup = async (
  latitude: number,
  longitude: number,
  company_id?: Id,
  countryCode?: string | null,
): Promise<PickupCheck> => {
  // A country that isn't known leaves the word to the area.
  if (countryCode != null && !SERVED_COUNTRIES.includes(countryCode.toLowerCase())) {
    return { isOutSideCountryErr: true, isOSAError: true };
  }
  try {
    const area_id = (await getCurrentAreaApi(latitude, longitude, company_id))?.object?.id;
    if (!area_id || Number(area_id) <= 0) return { isOSAError: true };
    const answer = await areaCorrectionApi({ company_id, area_id, latitude, longitude });
    return { isOSAError: !answer?.correct_area };
  } catch {
    return { isOSAError: false };
  }
};

type Flags = Pick<FirstStepLocation, 'isOSAError' | 'isOutSideCountryErr'>;

/** No booking starts there: the first step asks for another pickup. */
export const isNotServed = ({ isOSAError, isOutSideCountryErr }: Flags) =>
  Boolean(isOSAError || isOutSideCountryErr);

const latestPickup = createLatest();

/** Another pickup has been chosen: what is still asked about the last one warns of nothing. */
export const dropPickupCheck = latestPickup.cancel;

/**
 * Checks a pickup that the customer has chosen. The first step's warning follows the one that was
 * checked last, whichever answer comes first.
 */
export const isValidPickup = async (...pickup: Parameters<typeof checkPickup>) => {
  const isNewest = latestPickup.begin();
  const result = await checkPickup(...pickup);
  if (isNewest()) {
    storeDispatch(setIsShowPickupOSA(isNotServed(result)));
  }
  return result;
};

type DropOffCheck = {
  isInside?: boolean;
  /** In the extended part of the area: it costs more. */
  isExtendServices?: boolean;
  /** Outside the full-day zone. */
  isFMZErr?: true;
  /** Only a scheduled booking goes there. */
  isChangeTimeType?: true;
};

/** Whether a drop-off can be booked. `locationIndex` counts the drop-offs. */
export const isValidDropOff = async (
  { locationIndex, ...request }: LocationCheckRequest & { locationIndex: number },
  settings: ServerConfig,
): Promise<DropOffCheck> => {
  const { timeType } = request;
  const answer = await locationCorrectionApi(request).catch(() => undefined);
  if (!answer) return { isInside: true };

  const isSwitched =
    (answer.change_longhaul_to_schedule && timeType === FTL_TIME_TYPE.LONG_HAUL) ||
    (answer.long_haul_address_valid && timeType === FTL_TIME_TYPE.SCHEDULE);
  if (isSwitched) return { isInside: true, isExtendServices: false };

  const position = locationIndex + 1;
  const isOutside = Boolean(answer.outside_list?.includes(position));
  const isExtended = Boolean(answer.extended_list?.includes(position));
  if (timeType === FTL_TIME_TYPE.FULL_DAY && isOutside) return { isFMZErr: true };

  const isAllowed = settings.allow_drop_off_inside_extend_area_for_immediate_booking;
  if (timeType === FTL_TIME_TYPE.IMMEDIATE && isExtended && isOutside && !isAllowed) {
    return { isChangeTimeType: true };
  }
  const isNoticeDue = Boolean(answer.oos_popup_content?.length);
  return { isInside: !isOutside, isExtendServices: !isOutside && isNoticeDue && isExtended };
};

const getLegs = async (request: LegsRequest) =>
  (await getTallyDistanceApi(request))?.object?.routes ?? [];

/** Whether the way to a stop has a length. The same address twice may have none. */
export const isValidDistance = async ({
  locationIndex,
  ...request
}: LegsRequest & { locationIndex: number }) => {
  const legs = await getLegs(request);
  const stops = request.locations_attributes;
  const leg = Math.max(locationIndex, 0);
  const isSamePlace =
    isDuplicateLocation(stops, leg) || (leg > 0 && isDuplicateLocation(stops, leg - 1));
  return legs[leg]?.distance !== 0 || isSamePlace;
};

type DistanceCheck = { locations: FirstStepLocation[]; companyId?: Id; vehicleId?: Id };

/** The stops between which there is no way, though their addresses differ: -1 is the pickup. */
export const checkDistanceErrForAllLocations = async ({
  locations,
  companyId,
  vehicleId,
}: DistanceCheck): Promise<number[] | undefined> => {
  const request: LegsRequest = {
    vehicle_type_id: vehicleId,
    company_id: companyId,
    locations_attributes: locations.map(({ latitude, longitude }) => ({ latitude, longitude })),
  };
  const legs = await getLegs(request).catch(() => []);
  const leg = legs.findIndex(
    ({ distance }, index) => distance === 0 && !isDuplicateLocation(locations, index),
  );
  if (leg < 0) return;
  return locations.length === 2 ? [-1, 0] : [leg];
};
