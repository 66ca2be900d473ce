// The environment comes first: modules read it as they load.
import './environment/select';
import './requestRecording';
import './crashReporting';
import { customerAppLang } from '@common/i18n/translate';
import { AppRegistry } from 'react-native';
import { App } from './App';

export { ENVS } from './environment/identifiers';

// Read here, so that the store starts restoring before the host mounts the view.
const Root = App;
export const lang = customerAppLang;

// The host knows the same root view by two names.
for (const name of ['Freimondra', 'RAZ']) AppRegistry.registerComponent(name, () => Root);
