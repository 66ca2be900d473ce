/*
 * Shows the notifications of one category, with pull to refresh and more pages at the end. The
 * list is mounted only for the current tab, so switching tabs unmounts one list and mounts
 * another, and its hook starts with it. The hook owns the data and the loads; the view only picks
 * between loading, failure, empty and rows.
 */
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { LoadFailed } from '@common/ui/LoadFailed';
import { NormalText } from '@common/ui/Text';
import { GeneralTracking } from '@general/core/analytics';
import { Colors } from '@general/core/colors';
import { useUser } from '@general/core/hooks';
import { translate } from '@general/translate';
import { ListLoading } from '@general/ui/ListLoading';
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { NotificationCategory } from '../api';
import { useNotifications } from '../useNotifications';
import { RenderItem } from './RenderItem';

/**
 * One tab as both the bar and the page need it: `key` and `title` for the label, `category` for
 * the loads.
 */
export type CategoryTab = { key: string; title: string; category: NotificationCategory };

const EmptyComponent = () => (
  <View style={styles.empty}>
    <Image source={Images.bgNoMessageNotification} resizeMode="contain" style={styles.picture} />
    <NormalText size={16} color={Colors.warmGreyTwo}>
      {translate('nothingToShow')}
    </NormalText>
  </View>
);

const NotificationList = ({ route }: { route: CategoryTab }) => {
  const { country_code } = useUser();
  // Compared in lower case, so "PH" and "ph" both count; a missing country gives false.
  const isPh = country_code?.toLowerCase() === 'ph';
  // Runs once per mount, and as a list is mounted when its tab becomes current, this reports each
  // selection, the tab shown first included.
  useEffect(() => {
    GeneralTracking.trackingSelectNotificationTab(route.title);
  }, []);
  const { list, hasFailed, isRefreshing, refresh, retry, loadMore } = useNotifications(
    route.category,
    country_code,
  );

  // Only a missing list means loading. An empty one is still an array and goes on to the FlatList,
  // which shows the empty view.
  if (!list) return <ListLoading />;
  // A failure is shown only in place of rows; when there are some, they stay. More is asked for
  // when the end is within 0.6 of the visible height.
  return (
    <FlatList
      data={list}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) => <RenderItem item={item} index={index} isPh={isPh} />}
      ListEmptyComponent={hasFailed ? <LoadFailed onRetry={retry} /> : <EmptyComponent />}
      refreshing={isRefreshing}
      onRefresh={refresh}
      onEndReached={loadMore}
      onEndReachedThreshold={0.6}
      initialNumToRender={10}
      maxToRenderPerBatch={10}
      contentContainerStyle={styles.content}
      testID="rcv_notifications"
    />
  );
};

type TabScreenProps = { route: CategoryTab; tabIndex: number; currentIndex: number };

/** A tab holds its list only while it is current. */
export const TabScreen = ({ route, tabIndex, currentIndex }: TabScreenProps) =>
  tabIndex === currentIndex ? <NotificationList route={route} /> : null;

/**
 * `flexGrow` makes the content at least as tall as the list, which gives the empty view, with its
 * `flex: 1`, the height to centre in.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 10 },
  empty: { flex: 1, gap: 20, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 65.341, height: 50 },
});
