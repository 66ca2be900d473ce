import { registerTexts } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { lang } from '@vehicle/lang';

// For tests and gallery pages that need the vehicle module's texts and nothing else of the app.
registerTexts(Modules.WHOLE_VEHICLE_MODULE, lang);
