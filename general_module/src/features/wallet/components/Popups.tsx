/*
 * Mounts the popups for adding funds side by side under one error boundary, with the chooser's
 * state as the boundary's request.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import { AddFundPopup } from '../addFunds/AddFundPopup';
import { OnlineTopupPopup } from '../addFunds/OnlineTopupPopup';
import { DirectBankTransferPopup } from '../bankTransfer/DirectBankTransferPopup';
import { selectAddFundPopup } from '../state/selectors';
import { closeAddFundPopup, closeOnlineTopupPopup, setOpenDirectBankPopup } from '../state/slice';

/** The ways to add funds. Each of them begins with the chooser. */
export const Popups = () => {
  const dispatch = useAppDispatch();
  const chooser = useAppSelector(selectAddFundPopup);
  // The boundary has a single close for all three popups, so this closes each of them, whichever
  // is open.
  const closeAll = () => {
    dispatch(closeAddFundPopup());
    dispatch(closeOnlineTopupPopup());
    dispatch(setOpenDirectBankPopup(false));
  };
  return (
    <PopupBoundary request={chooser} close={closeAll}>
      <AddFundPopup />
      <OnlineTopupPopup />
      <DirectBankTransferPopup />
    </PopupBoundary>
  );
};
