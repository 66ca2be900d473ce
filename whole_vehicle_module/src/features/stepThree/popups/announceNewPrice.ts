import { openRoute } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import { fullViewScreenAction } from '@common/state/actions';
import type { AppThunk } from '@common/state/types';
import { openLayer, resetLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { CLOSING_MS } from '@vehicle/ui/dialogs/useCloseFirst';

/**
 * Tells that the account has changed. However the notice is closed, the booking starts over: the
 * step behind it has no price any more, and the other account's extras.
 */
export const announceNewPrice: AppThunk = (dispatch) => {
  const onClose = () => {
    dispatch(resetLayer());
    dispatch(fullViewScreenAction.showAppLoading());
    setTimeout(() => {
      openRoute('creation_stack', { stack: CREATE_STACK.FIRST_STEP_SCREEN });
      dispatch(fullViewScreenAction.hideAppLoading());
    }, CLOSING_MS);
  };
  dispatch(
    openLayer({ name: LAYER_NAME.UPDATE_PRICE, modalProps: { turnOnAnimated: false, onClose } }),
  );
};
