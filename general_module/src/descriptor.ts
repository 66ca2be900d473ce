import type { ModuleDescriptor } from '@common/moduleDescriptor';
import { Modules } from '@common/navigation/routes';
import { razTheme } from '@common/ui/theme';
import { GeneralModule } from './GeneralModule';
import { generalReducer } from './generalReducer';
import {
  FreshChatPlaceholder,
  NotificationCenterPlaceholder,
  WalletPlaceholder,
} from './placeholders';

export { generalTranslations as lang } from './lang';

export const generalModuleDescriptor = {
  id: Modules.GENERAL_MODULE,
  get Component() {
    return GeneralModule;
  },
  get NoticationCenter() {
    return NotificationCenterPlaceholder;
  },
  get FreshChatScreen() {
    return FreshChatPlaceholder;
  },
  get WalletNavigationStack() {
    return WalletPlaceholder;
  },
  reducer: { general: generalReducer },
  theme: razTheme,
} satisfies ModuleDescriptor;
