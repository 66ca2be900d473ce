import { isUnanswered } from '@common/api/replies';
import { openRoutes } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import type { ApiError } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { translate } from '../translate';
import { showError } from './appSlice';

const isElsewhere = () => {
  const shown = openRoutes().at(-1);
  return Object.values(Modules).some((name) => name === shown && name !== Modules.GENERAL_MODULE);
};

/**
 * Tells the customer that what they asked for has failed, in the server's words if it has any.
 * A 401 needs no words: the host's sign-in opens.
 */
export const showFailure = (failure: unknown) => (dispatch: (action: ShowError) => unknown) => {
  const { status, message } = (failure ?? {}) as Partial<ApiError>;
  if (status === 401) return;
  const text = (!isUnanswered(message) && message) || translate('somethingWentWrong');
  // The dialog would wait for the module's next opening, and puzzle the customer there.
  if (isElsewhere()) Toast.show(text);
  else dispatch(showError(text));
};

type ShowError = ReturnType<typeof showError>;
