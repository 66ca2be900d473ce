import { SCREEN_WIDTH } from '@common/ui/sizes';

// The geometry of the first booking step, in points. Its parts stand on and push each other, so
// they share these.

const CONTAINER_PADDING = 10;

export const SERVICE_LAYOUT = {
  CONTAINER_PADDING,
  CONTAINER_BORDER_RADIUS: 6,
  /** Three and a half services show, so that the list is seen to go on. */
  SERVICE_ITEM_WIDTH: (SCREEN_WIDTH - 2 * CONTAINER_PADDING) / 3.5,
  SERVICE_ITEM_HEIGHT: 68,
  SERVICE_ITEM_PADDING_VER: 8,
  SERVICE_ITEM_BORDER_WIDTH: 4,
  SERVICE_ITEM_IMAGE_HEIGHT: 30,
  SERVICE_ITEM_TEXT_SIZE: 14,
  SERVICE_ITEM_TEXT_HEIGHT: 16,
  SERVICE_ITEM_TEXT_PADDING_HOR: 14,
} as const;

export const VEHICLE_LAYOUT = { VEHICLE_LIST_HEIGHT: 46 } as const;

export const EDIT_LABEL_HEIGHT = 26;

export const TIME_TYPE_LAYOUT = {
  ICON_SIZE: 48,
  PADDING: 10,
  TOP_WITHOUT_VEHICLE_LIST: 88,
} as const;

export const HEADER_HEIGHT = 53;
/** Each of its two lines. Any larger, and the marks over Thai letters would leave the bar. */
export const HEADER_LINE = { numberOfLines: 1, maxFontSizeMultiplier: 1.15 } as const;
export const ONGOING_LABEL_HEIGHT = 61;
export const TALLY_HEIGHT = 45;
export const DIVIDER_HEIGHT = 10;

export const INPUT_ITEM_HEIGHT = 40;
export const EXTRA_INPUT_HEIGHT = 50;
export const INPUT_LOCATION_TEXT_SIZE = 14;
export const BUTTON_GROUP_HEIGHT = 34;
export const CARD_PADDING = 10;
export const PIN_ICON_SIZE = 24;
export const PIN_TEXT_SIZE = 12;

/** The location panel with a pickup and one drop-off, and with three stops and its handle. */
export const CONTAINER_WITH_TWO_ITEM_HEIGHT = 222;
export const CONTAINER_WITH_THREE_ITEM_AND_SLIDE_ICON_HEIGHT = 312;

export const VERTICAL_SLIDE_BUTTON_WIDTH = 65;
export const VERTICAL_SLIDE_BUTTON_HEIGHT = 40;
export const VERTICAL_SLIDE_BUTTON_MARGIN_TOP = 20;
export const NEXT_BUTTON_CONTAINER_HEIGHT = 56;

/** What lies above what on the first step. */
export const MAP_Z_INDEX = {
  MAP: 1,
  /** The picture in place of a hidden map. */
  OVERLAY: 2,
  PICKER: 3,
  SERVICE_TYPE: 3,
  VEHICLE_TYPE: 3,
  TIME_TYPE: 4,
} as const;
