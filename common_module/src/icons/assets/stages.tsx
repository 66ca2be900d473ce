/*
 * Binds booking and timeline icon names to a single placeholder component, so at equal props they
 * all render the same grey square.
 */
import { Placeholder } from '../Placeholder';
import type { Drawing } from '../types';

export const BookingIcon: Drawing = Placeholder;
export const Stripping: Drawing = Placeholder;
export const GoodsIcon: Drawing = Placeholder;
export const TimelineBookedIcon: Drawing = Placeholder;
export const TimelineDriverDispatchedIcon: Drawing = Placeholder;
export const TimelinePickupIcon: Drawing = Placeholder;
