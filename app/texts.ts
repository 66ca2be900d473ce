/*
 * Registers the texts of four modules under their module names as a side effect of being imported,
 * so it has to load before those texts are looked up.
 */
import { registerTexts } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { lang as general } from '@general/descriptor';
import { lang as portal } from '@portal/descriptor';
import { lang as userProfile } from '@profile/descriptor';
import { lang as vehicle } from '@vehicle/descriptor';

// The maritime module translates for itself.
registerTexts(Modules.GENERAL_MODULE, general);
registerTexts(Modules.USER_PROFILE_MODULE, userProfile);
registerTexts(Modules.WHOLE_VEHICLE_MODULE, vehicle);
registerTexts(Modules.PORTAL_MODULE, portal);
