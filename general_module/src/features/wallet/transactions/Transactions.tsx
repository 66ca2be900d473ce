/*
 * Joins the two transaction pages in a swipeable pager whose position is derived from the reason
 * in the store. Swipes dispatch the new reason and the header's tabs dispatch the same action, so
 * both stay in step without local state.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { leaveSwipes } from '@common/ui/Tab';
import { TabView } from 'react-native-tab-view';
import { REASON } from '../constants';
import { selectReasonType } from '../state/selectors';
import { setSelectReasonType } from '../state/slice';
import { NonBPHeaderView } from './NonBPHeaderView';
import { TransactionContainer } from './TransactionContainer';

/**
 * The order matters: the conversions between index and reason below count on credits at 0 and
 * settlements at 1.
 */
const routes = [{ key: REASON.CREDITS }, { key: REASON.SETTLEMENTS }];

export const Transactions = () => {
  const dispatch = useAppDispatch();
  const reason = useAppSelector(selectReasonType);
  return (
    <TabView
      navigationState={{ index: reason === REASON.CREDITS ? 0 : 1, routes }}
      onIndexChange={(index) =>
        dispatch(setSelectReasonType(index ? REASON.SETTLEMENTS : REASON.CREDITS))
      }
      initialLayout={{ width: SCREEN_WIDTH }}
      renderTabBar={() => <NonBPHeaderView />}
      renderScene={({ route }) => <TransactionContainer reason={route.key} />}
      pagerStyle={leaveSwipes}
    />
  );
};
