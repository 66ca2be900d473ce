import type { EdgeInsets, MapPoint } from '@common/platform/map/types';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import type { FirstStepState } from '@vehicle/features/createBooking/state/firstStepSlice';
import { isComplete, pointOf } from '@vehicle/features/createBooking/stops/stops';
import {
  CONTAINER_WITH_THREE_ITEM_AND_SLIDE_ICON_HEIGHT,
  CONTAINER_WITH_TWO_ITEM_HEIGHT,
  DIVIDER_HEIGHT,
  EDIT_LABEL_HEIGHT,
  EXTRA_INPUT_HEIGHT,
  ONGOING_LABEL_HEIGHT,
  SERVICE_LAYOUT,
  TALLY_HEIGHT,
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

/** Without its bars. It rises with the rows below the pickup, as far as the second. */
const getPanelHeight = ({ locationPickerList, isReturnDiscount }: Shown) => {
  const rows = locationPickerList.length + (isReturnDiscount ? 1 : 0);
  if (rows > 1) return CONTAINER_WITH_THREE_ITEM_AND_SLIDE_ICON_HEIGHT;
  return CONTAINER_WITH_TWO_ITEM_HEIGHT - (rows ? 0 : EXTRA_INPUT_HEIGHT);
};

const { CONTAINER_PADDING, SERVICE_ITEM_HEIGHT } = SERVICE_LAYOUT;
const PICKERS =
  4 * CONTAINER_PADDING +
  SERVICE_ITEM_HEIGHT +
  VEHICLE_LAYOUT.VEHICLE_LIST_HEIGHT +
  TIME_TYPE_LAYOUT.ICON_SIZE;

/** What the pickers and the panel leave free for the stops. */
export const getFitInsets = (firstStep: Shown, isEditing: boolean): EdgeInsets => ({
  top: PICKERS + (isEditing ? EDIT_LABEL_HEIGHT : 0),
  right: CONTAINER_PADDING + 10,
  bottom:
    getPanelHeight(firstStep) +
    (hasTally(firstStep) ? TALLY_HEIGHT + 2 * DIVIDER_HEIGHT : 0) +
    (firstStep.ongoingBooking ? ONGOING_LABEL_HEIGHT : 0),
  left: CONTAINER_PADDING + 10,
});
