import type { ModuleDescriptor as Descriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { App } from './App';
import { maritimeReducer } from './maritimeReducer';

export const ModuleDescriptor = {
  id: Modules.MARITIME_MODULE,
  get Component() {
    return App;
  },
  reducer: { maritime: maritimeReducer },
  theme: razTheme,
} satisfies Descriptor;
