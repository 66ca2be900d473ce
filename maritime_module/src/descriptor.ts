/*
 * Describes the module to its host: its id, root component, reducer and theme.
 */
import type { ModuleDescriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { App } from './App';
import { maritimeReducer } from './maritimeReducer';

export const maritimeModule = {
  id: Modules.MARITIME_MODULE,
  // App is read when the component is asked for, not while this object is built.
  get Component() {
    return App;
  },
  reducer: { maritime: maritimeReducer },
  theme: razTheme,
} satisfies ModuleDescriptor;
