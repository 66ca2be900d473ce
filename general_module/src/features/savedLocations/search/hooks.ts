/*
 * Gives the search components their access to the slice and one shared way to leave the screen.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { isIOS } from '@common/platform/os';
import { useAppDispatch } from '@common/state/store';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { useGeneralSelector } from '@general/core/hooks';
import { useNavigation } from '@react-navigation/native';
import { resetState } from './searchAddressSlice';

export const useSearchAddress = () => useGeneralSelector(({ searchAddress }) => searchAddress);
export const useSelectedAddress = () =>
  useGeneralSelector(({ searchAddress }) => searchAddress.selectedAddress);

/** Only the host on iOS closes the view when it is asked to. */
export const useCloseSearch = () => {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const { goBack } = useAppNavigation();
  return () => {
    // An address lookup may end after the user has already left; without this check it would go
    // back a second time.
    if (!screen.isFocused()) return;
    if (isIOS) GeneralHostBridge.exitRN();
    else goBack();
    // Clears results and the opening address, so the next search starts from the initial state.
    dispatch(resetState());
  };
};
