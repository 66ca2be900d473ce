/*
 * Describes the profile module to the app: its id, root component, reducer, theme and texts.
 */
import type { ModuleDescriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { App } from './App';
import { userProfileReducer } from './userProfileReducer';

export const userProfileModuleDescriptor = {
  id: Modules.USER_PROFILE_MODULE,
  // App is read when Component is asked for, not while this object is being built.
  get Component() {
    return App;
  },
  reducer: { userProfile: userProfileReducer },
  theme: razTheme,
} satisfies ModuleDescriptor;

export { lang } from './lang';
