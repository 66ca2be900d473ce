// The environment comes first: modules read it as they load.
import './environment/select';
import './requestRecording';
import './crashReporting';
// Not left to the first drawing: what was saved is read while the rest of the app loads.
import './store';
import { customerAppLang } from '@common/i18n/translate';
import { AppRegistry } from 'react-native';
import { App } from './App';

export { ENVS } from './environment/identifiers';
export const lang = customerAppLang;

// The host knows the same root view by two names.
for (const name of ['Freimondra', 'RAZ']) AppRegistry.registerComponent(name, () => App);
