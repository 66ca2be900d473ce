import { createAppThunk } from '@common/state/store';
import { debounce } from '@common/utils/throttle';
import { NativeFunction } from './NativeFunction';

const askForLogin = debounce(() => NativeFunction.showLoginScreen(), 5000, {
  leading: true,
  trailing: false,
});

/** The answer to a 401. Of the requests that fail together, only the first asks the host. */
export const openLoginScreen = createAppThunk('OPEN_LOGIN_SCREEN', () => {
  askForLogin();
});
