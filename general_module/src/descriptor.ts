/*
 * Describes the module to the app: its id, views, reducer and theme.
 */
import type { ModuleDescriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { FreshChatScreen } from './features/customerService/FreshChatScreen';
import { NotificationScreen } from './features/notifications/NotificationScreen';
import { WalletNavigationStack } from './features/wallet/WalletNavigationStack';
import { GeneralModule } from './GeneralModule';
import { generalReducer } from './generalReducer';

export { generalTranslations as lang } from './lang';

export const generalModuleDescriptor = {
  id: Modules.GENERAL_MODULE,
  // A getter reads the import when asked, not while this object is built, so an import cycle
  // through the views does no harm. The reducer is read at once and must already be loaded by
  // then.
  get Component() {
    return GeneralModule;
  },
  get NoticationCenter() {
    return NotificationScreen;
  },
  get FreshChatScreen() {
    return FreshChatScreen;
  },
  get WalletNavigationStack() {
    return WalletNavigationStack;
  },
  reducer: { general: generalReducer },
  theme: razTheme,
} satisfies ModuleDescriptor;
