/*
 * Puts together the header, the loading view and the saved locations. The opener decides whether
 * both accounts are fetched and, where there is a company, whether they appear in tabs. While the
 * hook reports waiting, the loading view takes the place of the lists; its load function is also
 * what they call to refresh or retry. Back leaves copy mode first, and the screen after that.
 */
import { useBackRN } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { Header } from '@common/ui/Header';
import { KeyboardAvoidingView } from '@common/ui/KeyboardAvoidingView';
import { setAppLoading } from '@general/core/appSlice';
import { Colors } from '@general/core/colors';
import { useCompany } from '@general/core/hooks';
import { translate } from '@general/translate';
import { ListLoading } from '@general/ui/ListLoading';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useCopyAction } from '../copy/useCopyAction';
import { useCopy, useOpener } from '../hooks';
import { resetLocationState, setIsCopy, setSelectedId } from '../locationsSlice';
import { isBookingOpener } from './handOver';
import { LocationList } from './LocationList';
import { LocationTab } from './LocationTab';
import { useListLoading } from './useListLoading';

/** The rows stay while the screen slides out. */
const RESET_DELAY = 300;

/** The title keeps clear of "All", and leaves the middle when that grows with the phone's texts. */
const besideAll = (fontScale: number) =>
  fontScale > 1 ? { paddingRight: 32 + 60 * fontScale } : { paddingHorizontal: 92 };

export const MyLocationScreen = () => {
  const { fontScale } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const { goBack } = useBackRN();
  const { navigateFrom } = useOpener();
  const companyId = useCompany();
  const isCopying = useCopy();
  const copyAction = useCopyAction(navigateFrom);

  const canSet = isBookingOpener(navigateFrom);
  const ownType = companyId ? 'business' : 'individual';
  // An opener that waits for a location gets both accounts, with or without a company; otherwise
  // the current account is enough.
  const { isWaiting, load } = useListLoading({ companyId, fetchType: canSet ? 'both' : ownType });

  // With no dependencies and nothing but a cleanup, this runs once, when the screen unmounts.
  useEffect(() => {
    return () => {
      dispatch(setSelectedId(null));
      // It must not cover the next screen, however long the answer takes.
      dispatch(setAppLoading(false));
    };
  }, []);

  const onBackPress = () => {
    // In copy mode, Back ends the mode and nothing else. This function reads isCopying, which is
    // why Header gets it as a dependency for the hardware button.
    if (isCopying) return void dispatch(setIsCopy(false));
    // The timer isn't tied to the screen, so the reset still runs when the screen has gone by
    // then.
    setTimeout(() => dispatch(resetLocationState()), RESET_DELAY);
    goBack();
  };

  // In copy mode the title makes room: 92 on both sides at a font scale of 1, but 32 + 60 × 1.5 =
  // 122 on the right alone at 1.5.
  return (
    <View style={styles.screen} testID="my_locations">
      <Header
        title={translate(isCopying ? 'copyLocation' : 'myLocations')}
        titleContainerStyle={isCopying && besideAll(fontScale)}
        onBackPress={onBackPress}
        hardwareBackPressDependencies={[isCopying]}
        {...copyAction}
      />
      {isWaiting ? (
        <ListLoading />
      ) : (
        <KeyboardAvoidingView behavior="padding">
          {canSet && companyId ? (
            <LocationTab companyId={companyId} navigateFrom={navigateFrom} onRefresh={load} />
          ) : (
            <LocationList companyId={companyId} navigateFrom={navigateFrom} onRefresh={load} />
          )}
        </KeyboardAvoidingView>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
});
