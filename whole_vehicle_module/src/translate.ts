import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';

export const translate = (key: string, options?: Record<string, unknown>) =>
  commonTranslate(Modules.WHOLE_VEHICLE_MODULE, key, options);
