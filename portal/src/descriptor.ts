import type { ModuleDescriptor as Descriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { App } from './App';
import { portalReducer } from './portalReducer';

export const ModuleDescriptor = {
  id: Modules.PORTAL_MODULE,
  get Component() {
    return App;
  },
  reducer: { portal: portalReducer },
  theme: razTheme,
} satisfies Descriptor;

export const lang = { en: {}, id: {}, th: {} };
