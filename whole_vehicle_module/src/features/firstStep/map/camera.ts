import type { EdgeInsets, MapPoint } from '@common/platform/map/types';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import type { FirstStepState } from '@vehicle/features/createBooking/state/firstStepSlice';
import { isComplete, pointOf } from '@vehicle/features/createBooking/stops/stops';
import {
  CONTAINER_WITH_TWO_ITEM_HEIGHT,
  EDIT_LABEL_HEIGHT,
  EXTRA_INPUT_HEIGHT,
  SERVICE_LAYOUT,
  TIME_TYPE_LAYOUT,
  VEHICLE_LAYOUT,
} from '@vehicle/ui/layout';

/** Places to show and to join, in route order. */
export const getRoutePoints = (stops: FirstStepLocation[]): MapPoint[] =>
  stops.flatMap((stop) => pointOf(stop) ?? []);

type Shown = Pick<
  FirstStepState,
  | 'locationPickerList'
  | 'isReturnDiscount'
  | 'serviceAreaData'
  | 'vehicleSelected'
  | 'ongoingBooking'
>;

/** Here either of the two is enough; the estimate itself asks both. */
const hasTally = ({ serviceAreaData, vehicleSelected, locationPickerList }: Shown) =>
  Boolean(
    serviceAreaData?.settings?.enable_tally_and_transit_time ||
      vehicleSelected?.settings?.tally_enabled,
  ) && locationPickerList.some(isComplete);

const TALLY = 65;
const ONGOING_LABEL = 61;

/** How far the pickers above and the panel below reach into the map. */
export const getFitInsets = (firstStep: Shown, isEditing: boolean): EdgeInsets => {
  const { CONTAINER_PADDING, SERVICE_ITEM_HEIGHT } = SERVICE_LAYOUT;
  const pickers =
    4 * CONTAINER_PADDING +
    SERVICE_ITEM_HEIGHT +
    VEHICLE_LAYOUT.VEHICLE_LIST_HEIGHT +
    TIME_TYPE_LAYOUT.ICON_SIZE;
  // As the panel counts: the pickup and two more rows are seen without scrolling.
  const { locationPickerList, isReturnDiscount } = firstStep;
  const rows = Math.min(locationPickerList.length + (isReturnDiscount ? 1 : 0), 2);
  return {
    top: pickers + (isEditing ? EDIT_LABEL_HEIGHT : 0),
    right: CONTAINER_PADDING + 10,
    bottom:
      CONTAINER_WITH_TWO_ITEM_HEIGHT +
      (rows - 1) * EXTRA_INPUT_HEIGHT +
      (hasTally(firstStep) ? TALLY : 0) +
      (firstStep.ongoingBooking ? ONGOING_LABEL : 0),
    left: CONTAINER_PADDING + 10,
  };
};
