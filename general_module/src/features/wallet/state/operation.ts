import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { fullViewScreenAction } from '@common/state/actions';
import { createLatest } from '@common/state/latest';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppDispatch, RootState } from '@common/state/types';
import { openLoginScreen } from '@general/core/login';

type Tools = { getState: () => RootState; dispatch: AppDispatch; requestId: string };

/** Rejects with the failure record; a 401 also leads to the host's login screen. */
export const operation = <Result, Arg = void>(
  type: string,
  run: (arg: Arg, tools: Tools) => Promise<Result>,
  mayStart: (arg: Arg, state: RootState) => boolean = () => true,
) =>
  createAppThunk<Result, Arg>(
    type,
    async (arg, tools) => {
      try {
        return await run(arg, tools);
      } catch (error) {
        const failure = error as ApiError;
        if (failure.status === 401) tools.dispatch(openLoginScreen());
        return tools.rejectWithValue(failure);
      }
    },
    { condition: (arg, { getState }) => mayStart(arg, getState()) },
  );

export const somethingWentWrong = () =>
  commonTranslate(Modules.WHOLE_VEHICLE_MODULE, 'textErrorSomethingWentWrong');

/** What the customer is told of a failure. Nothing of a 401: the login screen speaks for it. */
export const failureText = ({ status = 0, message }: ApiError = {}) => {
  if (status === 401) return;
  // Only a refusal's message is written for customers.
  const isRefusal = status >= 400 && status < 500;
  return (isRefusal && message) || somethingWentWrong();
};

export const showFailure = (dispatch: AppDispatch, failure?: ApiError) => {
  const text = failureText(failure);
  if (text) dispatch(fullViewScreenAction.showError(text));
};

const latestLoading = createLatest();

/** The loading layer shares its place with the dialogs: it takes away only itself. */
export const whileLoading = async <Result>(
  { dispatch, getState }: Omit<Tools, 'requestId'>,
  work: () => Promise<Result>,
) => {
  const isOwn = latestLoading.begin(
    () => getState().setting.fullScreenLayout.viewModalName === 'LOADING',
  );
  dispatch(fullViewScreenAction.showAppLoading());
  try {
    return await work();
  } finally {
    if (isOwn()) dispatch(fullViewScreenAction.hideAppLoading());
  }
};
