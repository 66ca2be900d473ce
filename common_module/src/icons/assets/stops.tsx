/*
 * Binds the stop and driver markers to one placeholder, while their types already fix which extra
 * props callers may pass. A component that asks for fewer props still fits such a type. The labels
 * and colours reach the placeholder's root but aren't drawn as text.
 */
import { Placeholder } from '../Placeholder';
import type { Drawing } from '../types';

export const FromIcon: Drawing<{ content?: string }> = Placeholder;
export const ToIcon: Drawing<{ content?: string }> = Placeholder;
export const CircleFromIcon: Drawing<{ label?: string; titleColor?: string }> = Placeholder;
export const CircleToIcon: Drawing<{ label?: string; titleColor?: string }> = Placeholder;
export const From: Drawing<{ label?: string; pinColor?: string; textColor?: string }> = Placeholder;
export const NewFromIcon: Drawing<{ label?: string; textColor?: string }> = Placeholder;
export const LocationBadgeStopsCopy: Drawing<{ label?: string | number }> = Placeholder;
export const BubleTimeIcon: Drawing = Placeholder;
export const DisconnectDriver: Drawing = Placeholder;
export const DefaultDriverMarker: Drawing = Placeholder;
