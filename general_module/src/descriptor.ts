import type { ModuleDescriptor as Descriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { generalReducer } from './generalReducer';
import { FreshChatScreen, GeneralModule, NoticationCenter, WalletNavigationStack } from './screens';

export const ModuleDescriptor = {
  id: Modules.GENERAL_MODULE,
  get Component() {
    return GeneralModule;
  },
  get NoticationCenter() {
    return NoticationCenter;
  },
  get FreshChatScreen() {
    return FreshChatScreen;
  },
  get WalletNavigationStack() {
    return WalletNavigationStack;
  },
  reducer: { general: generalReducer },
  theme: razTheme,
} satisfies Descriptor;

export { generalTranslations as lang } from './lang';
