/*
 * Puts favourite and banned drivers in two tabs under one header. Each tab's list loads and edits
 * itself through the driver slice, while the screen keeps just the index of the open tab. The
 * header's right icon leads on to the recent drivers, where more can be added to either list. When
 * the tabs unmount, the slice returns to its initial state, so lists, selections and a running
 * search don't carry over to the next visit.
 */
import { useBackRN } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { Header } from '@common/ui/Header';
import { KeyboardAvoidingView } from '@common/ui/KeyboardAvoidingView';
import { Tab, type TabItemProps } from '@common/ui/Tab';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { DRIVER_STACK, useGeneralNavigation } from '@general/core/navigation';
import { translate } from '@general/translate';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { BannedDriversList, FavoriteDriversList } from './components/KeptDriversList';
import { AddUserMaleIcon } from './components/LocalIcons';
import { resetDriverState } from './driverSlice';

const DRIVER_PREFERENCE_KEY = { FAVORITES: 'FAVORITES', BANNED: 'BANNED' } as const;

const TabItem = ({ route, isSelected, changeTab }: TabItemProps) => (
  <Pressable
    accessibilityRole="tab"
    aria-selected={isSelected}
    onPress={changeTab}
    style={[styles.tab, isSelected && styles.selected]}
    testID={`tab_${route.key}`}
  >
    <Text medium size={14} color={isSelected ? Colors.forest : Colors.warmGreyTwo}>
      {route.title}
    </Text>
  </Pressable>
);

const PreferenceTab = () => {
  const dispatch = useAppDispatch();
  const [index, setIndex] = useState(0);
  // Nothing happens on mount; the inner function is the cleanup. The reset also drops the request
  // ids held in the slice, so a load that ends after the tabs are gone finds no match and its
  // answer is ignored.
  useEffect(
    () => () => {
      dispatch(resetDriverState());
    },
    [dispatch],
  );
  return (
    <Tab lazy index={index} setIndex={setIndex} renderTabItem={TabItem}>
      <Tab.View
        keyView={DRIVER_PREFERENCE_KEY.FAVORITES}
        title={translate('favorites').toUpperCase()}
      >
        <FavoriteDriversList />
      </Tab.View>
      <Tab.View keyView={DRIVER_PREFERENCE_KEY.BANNED} title={translate('banned').toUpperCase()}>
        <BannedDriversList />
      </Tab.View>
    </Tab>
  );
};

export const DriverPreferencesScreen = () => {
  const { goBack } = useBackRN();
  const { navigate } = useGeneralNavigation();
  return (
    <KeyboardAvoidingView behavior="padding" testID="driver_preferences_screen">
      <Header
        title={translate('driverPreferences')}
        onBackPress={goBack}
        RightIcon={<AddUserMaleIcon label={translate('recentDrivers')} />}
        // Whoever opened the module, these recent drivers lead back here.
        onRightIconPress={() => navigate(DRIVER_STACK.DRIVER_RECENT, { wentFrom: undefined })}
      />
      <PreferenceTab />
    </KeyboardAvoidingView>
  );
};

/**
 * The lower border is 2 thick whether or not the tab is selected and just changes colour, so
 * selecting a tab doesn't shift its title.
 */
const styles = StyleSheet.create({
  tab: {
    flex: 1,
    minHeight: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: Colors.whiteFive,
  },
  selected: { borderBottomColor: Colors.grass, backgroundColor: Colors.lightGrass },
});
