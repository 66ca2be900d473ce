import type { EdgeInsets, MapPoint } from '@common/platform/map/types';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import type { FirstStepState } from '@vehicle/features/createBooking/state/firstStepSlice';
import { isComplete, pointOf } from '@vehicle/features/createBooking/stops/stops';
import {
  CONTAINER_WITH_TWO_ITEM_HEIGHT,
  DIVIDER_HEIGHT,
  EDIT_LABEL_HEIGHT,
  EXTRA_INPUT_HEIGHT,
  ONGOING_LABEL_HEIGHT,
  TALLY_HEIGHT,
  TIME_TYPE_LAYOUT,
  VERTICAL_SLIDE_BUTTON_MARGIN_TOP,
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
  | 'longHaulAddressValid'
  | 'mapHeight'
>;

/** Here either of the two is enough; the estimate itself asks both. */
const hasTally = ({ serviceAreaData, vehicleSelected, locationPickerList }: Shown) =>
  Boolean(
    serviceAreaData?.settings?.enable_tally_and_transit_time ||
      vehicleSelected?.settings?.tally_enabled,
  ) && locationPickerList.some(isComplete);

/** The estimate, and the note on a long route. */
const STRIP = TALLY_HEIGHT + DIVIDER_HEIGHT;

/** A pin stands above its place, higher than the tooltip of the way back. */
const PIN = { height: 47, side: 20, foot: 4 };
/** The location button and the tab, on the corners of the card. */
const CORNERS = { height: 40, left: 52, right: 77 };
const TIME_LABEL_END = 185;

/** Less height shows nothing of a route's shape. */
const ENOUGH = 60;
/** With less than this between them, pins are one. */
export const SMALLEST_VIEW = 12;

/** As the panel counts: the pickup and two more rows are seen without scrolling. */
const countRows = ({ locationPickerList, isReturnDiscount }: Shown) =>
  Math.min(locationPickerList.length + (isReturnDiscount ? 1 : 0), 2);

/** From the upper edge of the card of stops down. */
const getPanelHeight = (firstStep: Shown) =>
  CONTAINER_WITH_TWO_ITEM_HEIGHT -
  VERTICAL_SLIDE_BUTTON_MARGIN_TOP +
  (countRows(firstStep) - 1) * EXTRA_INPUT_HEIGHT +
  (hasTally(firstStep) ? STRIP : 0) +
  (firstStep.longHaulAddressValid ? STRIP : 0) +
  (firstStep.ongoingBooking ? ONGOING_LABEL_HEIGHT : 0);

/**
 * Where the stops may lie for their pins to be seen. On a low screen they move in between the
 * card's corners, and at last up beside the time button.
 */
export const getFitInsets = (firstStep: Shown, isEditing: boolean, bottomInset = 0): EdgeInsets => {
  const { TOP_WITH_VEHICLE_LIST, ICON_SIZE, PADDING } = TIME_TYPE_LAYOUT;
  const timeTop = TOP_WITH_VEHICLE_LIST + (isEditing ? EDIT_LABEL_HEIGHT : 0);
  const top = timeTop + ICON_SIZE + PIN.height;
  const panel = getPanelHeight(firstStep) + bottomInset;
  const height = firstStep.mapHeight || Number.POSITIVE_INFINITY;
  if (height - top - panel - CORNERS.height >= 2 * ENOUGH) {
    return { top, right: PIN.side, bottom: panel + CORNERS.height, left: PIN.side };
  }

  // The card never rises above the time button.
  const bottom = Math.min(panel, height - timeTop - ICON_SIZE) + PIN.foot;
  const right = PIN.side + (countRows(firstStep) > 1 ? CORNERS.right : 0);
  // Beside the time button, the tooltip would lie under it.
  const least = firstStep.isReturnDiscount ? SMALLEST_VIEW : ENOUGH;
  return height - top - bottom >= least
    ? { top, right, bottom, left: CORNERS.left + PIN.side }
    : { top: timeTop - PADDING + PIN.height, right, bottom, left: TIME_LABEL_END + PIN.side };
};

/** Beside the time button there is room for the pins alone. */
export const hasRoomForTooltip = ({ left }: EdgeInsets) => left < TIME_LABEL_END;

/** By how many points the panel reaches over the middle of the map. */
export const getCoveredMiddle = ({ bottom }: EdgeInsets, mapHeight: number) =>
  mapHeight ? Math.max(bottom - mapHeight / 2, 0) : 0;

/** The centre of a map that shows the place so many points above its middle. */
export const centerBelow = ({ latitude, longitude }: MapPoint, points: number, zoom: number) => {
  const degreesPerPoint = (360 / (256 * 2 ** zoom)) * Math.cos((latitude * Math.PI) / 180);
  return { latitude: latitude - points * degreesPerPoint, longitude };
};
