import type { ApiError } from '@common/state/types';
import { translate } from '../translate';
import { showError } from './appSlice';

const NO_NETWORK = 4004;

/**
 * Tells the customer that what they asked for has failed, in the server's words if it has any.
 * A 401 needs no words: the host's sign-in opens.
 */
export const showFailure = (failure: unknown) => (dispatch: (action: ShowError) => unknown) => {
  const { status, message } = (failure ?? {}) as Partial<ApiError>;
  if (status === 401) return;
  dispatch(showError((status !== NO_NETWORK && message) || translate('somethingWentWrong')));
};

type ShowError = ReturnType<typeof showError>;
