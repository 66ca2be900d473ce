import type { RootParams } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Navigations } from './Navigations';
import { useLoading } from './state/hooks';
import { openProfile } from './state/openProfile';
import { Placeholder } from './ui/Placeholder';
import { commonStyles } from './ui/styles';

type AppProps = { route?: { params?: RootParams['user_profile_module'] } };

export const App = ({ route }: AppProps) => {
  const dispatch = useAppDispatch();
  const isLoading = useLoading();
  // Read once, whereas `stack` is followed.
  const [options] = useState(route?.params?.options);
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    dispatch(openProfile(options));
    const timer = setTimeout(() => setReady(true), 50);
    return () => clearTimeout(timer);
  }, [dispatch, options]);

  return (
    <View style={commonStyles.screen}>
      {isReady && <Navigations stack={route?.params?.stack} />}
      {isLoading && <Placeholder />}
    </View>
  );
};
