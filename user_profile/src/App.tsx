import type { RootParams } from '@common/navigation/navigation';
import { selectAccount } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Navigations } from './Navigations';
import { useLoading } from './state/hooks';
import { openProfile } from './state/openProfile';
import { Placeholder } from './ui/Placeholder';
import { commonStyles } from './ui/styles';

type Params = NonNullable<RootParams['user_profile_module']>;

const Profile = ({ stack, options: given }: Params) => {
  const dispatch = useAppDispatch();
  const isLoading = useLoading();
  // Read once, whereas `stack` is followed.
  const [options] = useState(given);
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    dispatch(openProfile(options));
    const timer = setTimeout(() => setReady(true), 50);
    return () => clearTimeout(timer);
  }, [dispatch, options]);

  return (
    <View style={commonStyles.screen}>
      {isReady && <Navigations stack={stack} />}
      {isLoading && <Placeholder />}
    </View>
  );
};

export const App = ({ route }: { route?: { params?: Params } }) => {
  const { stack, options } = route?.params ?? {};
  const account = useAppSelector(selectAccount);
  const [seen, setSeen] = useState({ account, key: 0 });
  // After an expired sign-in someone else may sign in over the open profile, who must not see or
  // save the former customer's details; nor may a company's name be saved as the customer's own.
  // A forgotten password's road itself ends with a sign-in.
  if (account && account !== seen.account) {
    setSeen({ account, key: seen.account && !stack ? seen.key + 1 : seen.key });
  }
  // The token among the options is the first customer's.
  return <Profile key={seen.key} stack={stack} options={seen.key ? undefined : options} />;
};
