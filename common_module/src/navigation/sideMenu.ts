import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import type { ComponentType } from 'react';

export type SideMenuProps = DrawerContentComponentProps & {
  onNewBooking?: () => void;
  /** Gets the change of account, to run it at once or after asking the customer. */
  onPreChangeAccount?: (proceed: () => void) => void;
};

let load: (() => ComponentType<SideMenuProps>) | undefined;

/** One module draws the side menu, others show it: the app hands it over. */
export const provideSideMenu = (loadMenu: () => ComponentType<SideMenuProps>) => {
  load = loadMenu;
};

export const getSideMenu = () => load?.();
