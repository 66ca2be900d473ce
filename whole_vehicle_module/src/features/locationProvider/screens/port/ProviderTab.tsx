import { leaveSwipes } from '@common/ui/Tab';
import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { useLocationProviderValues } from '../../LocationContext';
import { PortTab } from './PortTab';
import { SearchTabBar } from './SearchTabBar';
import { SEARCH_KEY, searchRoute } from './searchRoute';

/** A sea-freight pickup: at the customer's door, which its content looks for, or at a port. */
export const ProviderTab = ({ children }: { children: ReactNode }) => {
  const { lclData, portIdSelected } = useLocationProviderValues();
  const [index, setIndex] = useState(portIdSelected || lclData?.isShowPortAsDefault ? 1 : 0);
  const navigationState = { index, routes: searchRoute() };

  const onTabChange = (next: number) => {
    Keyboard.dismiss();
    setIndex(next);
  };

  return (
    <TabView
      // A search box that isn't seen yet must not bring up the keyboard.
      lazy
      navigationState={navigationState}
      onIndexChange={onTabChange}
      renderScene={({ route }) => (route.key === SEARCH_KEY.DOOR ? children : <PortTab />)}
      renderTabBar={() => (
        <SearchTabBar
          navigationState={navigationState}
          activeIndex={index}
          onTabChange={onTabChange}
        />
      )}
      pagerStyle={leaveSwipes}
    />
  );
};
