/*
 * Binds each arrow name to the same placeholder component, typed as a `Drawing`. The module
 * `drawings/arrows` exports the same names with paths of their own, so the import path decides
 * which picture appears. A caller's width and height replace the placeholder's 24 by 24.
 */
import { Placeholder } from '../Placeholder';
import type { Drawing } from '../types';

export const ChevronRight: Drawing = Placeholder;
export const ChevronLeft: Drawing = Placeholder;
export const ChevronDown: Drawing = Placeholder;
export const ArrowRightIcon: Drawing = Placeholder;
export const RightIcon2: Drawing = Placeholder;
export const BackIcon: Drawing = Placeholder;
export const IndentDownIcon: Drawing = Placeholder;
export const IndentUpIcon: Drawing = Placeholder;
export const CaretUpSolidIcon: Drawing = Placeholder;
export const GreenArrowDownIcon: Drawing = Placeholder;
export const EnterLocation: Drawing = Placeholder;
export const ExitAppIcon: Drawing = Placeholder;
export const Download: Drawing = Placeholder;
export const PullTagIcon: Drawing = Placeholder;
export const TwoLineCurve: Drawing = Placeholder;
export const Rectangle: Drawing = Placeholder;
