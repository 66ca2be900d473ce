/*
 * Binds the menu's icon names to one shared placeholder. A `fill` from the caller doesn't recolour
 * it, because the square inside sets its own grey.
 */
import { Placeholder } from '../Placeholder';
import type { Drawing } from '../types';

export const MenuHome: Drawing = Placeholder;
export const MenuMyBookings: Drawing = Placeholder;
export const MenuMyLocations: Drawing = Placeholder;
export const MenuWallet: Drawing = Placeholder;
export const MenuNotifications: Drawing = Placeholder;
export const MenuDriverPreferences: Drawing = Placeholder;
export const MenuReferFriends: Drawing = Placeholder;
export const MenuSettings: Drawing = Placeholder;
export const MenuAbout: Drawing = Placeholder;
