import type { ModuleDescriptor as Descriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { App } from './App';
import { userProfileReducer } from './userProfileReducer';

export const ModuleDescriptor = {
  id: Modules.USER_PROFILE_MODULE,
  get Component() {
    return App;
  },
  reducer: { userProfile: userProfileReducer },
  theme: razTheme,
} satisfies Descriptor;

export { lang } from './lang';
