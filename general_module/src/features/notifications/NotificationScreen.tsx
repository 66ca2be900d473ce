/*
 * Shows the notification center: a title, a reminder bar and one tab per category. The categories
 * are loaded on mount through the notification slice, and its state decides between the error, the
 * loading view and the tabs.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Header } from '@common/ui/Header';
import { LoadFailed } from '@common/ui/LoadFailed';
import { NotificationReminderBar } from '@common/ui/NotificationReminderBar';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { ListLoading } from '@general/ui/ListLoading';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContainer } from './components/PageContainer';
import { fetchNotificationCategory, selectNotificationCenter } from './notificationSlice';

const Categories = () => {
  const dispatch = useAppDispatch();
  const { notificationCategories, isLoading, error } = useAppSelector(selectNotificationCenter);
  useEffect(() => {
    dispatch(fetchNotificationCategory());
  }, [dispatch]);

  // The error takes the screen only when there are no categories to show; after a failed reload
  // the old tabs stay. A retry clears the error as it starts, which brings the loading view.
  if (error && !notificationCategories?.length) {
    return <LoadFailed onRetry={() => dispatch(fetchNotificationCategory())} />;
  }
  // Renders nothing before the first load has started and also when a load brought no categories.
  if (!notificationCategories?.length) return isLoading ? <ListLoading /> : null;

  const routes = notificationCategories.map((category) => ({
    key: category.categoryKey,
    title: category.name ?? '',
    category,
  }));
  // Gives -1 when no category is marked, which `Math.max` turns into the first tab. With only the
  // second one marked it is 1.
  const checked = notificationCategories.findIndex((one) => one.isCheckedByDefault);
  return <PageContainer routes={routes} checkedIndex={Math.max(0, checked)} />;
};

export const NotificationScreen = () => (
  <View style={styles.screen} testID="notification_screen">
    <Header title={translate('notifications')} />
    <NotificationReminderBar isOnNotificationCenter isCancelledOrCompleted={false} />
    <Categories />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
