/*
 * Describes the portal module to the application that loads it.
 */
import type { ModuleDescriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { App } from './App';
import { portalReducer } from './portalReducer';
import { DrawerCustom } from './sideMenu/DrawerCustom';

export { lang } from './lang';

export const portalModuleDescriptor = {
  id: Modules.PORTAL_MODULE,
  // As getters, this and the drawer are read only when asked for, so inlined imports can put off
  // evaluating them.
  get Component() {
    return App;
  },
  get DrawerCustom() {
    return DrawerCustom;
  },
  reducer: { portal: portalReducer },
  theme: razTheme,
  sagas: [],
} satisfies ModuleDescriptor;
