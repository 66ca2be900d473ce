import { failureWords } from '@common/api/replies';
import { openRoutes } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import type { ApiError } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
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
  const error = (failure ?? {}) as ApiError;
  if (error.status === 401) return;
  const text = failureWords(error);
  // The dialog would wait for the module's next opening, and puzzle the customer there.
  if (isElsewhere()) Toast.show(text);
  else dispatch(showError(text));
};

type ShowError = ReturnType<typeof showError>;
