import {
  Children,
  type ComponentType,
  isValidElement,
  type ReactNode,
  useEffect,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TabView as Pager, type TabViewProps as PagerProps } from 'react-native-tab-view';

type TabRoute = { key: string; title: string };

type TabViewProps = { keyView: string; title: string; children?: ReactNode };

/** One page of a `Tab`, which reads its properties. */
const TabView = ({ children }: TabViewProps) => <View>{children}</View>;

export type TabItemProps = {
  route: TabRoute;
  isSelected: boolean;
  isLast: boolean;
  /** Position of the tab, from 0. */
  index: number;
  changeTab: () => void;
};

/** Every other property goes to the swipeable pager, such as `swipeEnabled`. */
export type TabProps = Omit<
  PagerProps<TabRoute>,
  'navigationState' | 'onIndexChange' | 'renderScene' | 'renderTabBar'
> & {
  /** The pages: one `Tab.View` each. They are read once; later changes need a new `Tab`. */
  children: ReactNode;
  renderTabItem: ComponentType<TabItemProps>;
  index: number;
  setIndex: (index: number) => void;
  CustomHeaderTabComponent?: ReactNode;
  tabItemContainerStyle?: StyleProp<ViewStyle>;
};

export const Tab = ({
  children,
  renderTabItem: TabItem,
  index,
  setIndex,
  CustomHeaderTabComponent,
  tabItemContainerStyle,
  ...pagerProps
}: TabProps) => {
  const [pages, setPages] = useState<(TabRoute & { content: ReactNode })[]>([]);
  useEffect(() => {
    const views = Children.toArray(children).filter((child) => isValidElement<TabViewProps>(child));
    setPages(
      views.map(({ props }) => ({
        key: props.keyView,
        title: props.title,
        content: props.children,
      })),
    );
  }, []);

  if (pages.length === 0) return null;
  return (
    <Pager
      pagerStyle={leaveSwipes}
      {...pagerProps}
      navigationState={{ index, routes: pages }}
      onIndexChange={setIndex}
      renderScene={({ route }) => pages.find(({ key }) => key === route.key)?.content}
      renderTabBar={({ jumpTo }) => (
        <>
          <View style={[styles.bar, tabItemContainerStyle]} accessibilityRole="tablist">
            {pages.map(({ key, title }, position) => (
              <TabItem
                key={key}
                route={{ key, title }}
                isSelected={position === index}
                isLast={position === pages.length - 1}
                index={position}
                changeTab={() => jumpTo(key)}
              />
            ))}
          </View>
          {CustomHeaderTabComponent}
        </>
      )}
    />
  );
};

Tab.View = TabView;

// A browser would take a sideways swipe for its own "back". Phones don't know this style.
export const leaveSwipes = { touchAction: 'pan-y' } as ViewStyle;

const styles = StyleSheet.create({ bar: { flexDirection: 'row', backgroundColor: 'white' } });
