/*
 * Gives several picture names the same placeholder, so they differ by name alone when rendered.
 */
import { Placeholder } from '../Placeholder';
import type { Drawing } from '../types';

export const SavedLocations: Drawing = Placeholder;
export const CSIcon: Drawing = Placeholder;
export const EmptySearchIcon: Drawing = Placeholder;
export const LiveChatIcon: Drawing = Placeholder;
