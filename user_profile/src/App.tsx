/*
 * Opens the profile module from its route: `options` are handed to `openProfile` once, on
 * mounting, while a later `stack` still reaches `Navigations`. The placeholder is shown beside the
 * screens, so they stay mounted while something loads.
 */
import type { RootParams } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Navigations } from './Navigations';
import { useLoading } from './state/hooks';
import { openProfile } from './state/openProfile';
import { Placeholder } from './ui/Placeholder';
import { commonStyles } from './ui/styles';

export const App = ({ route }: { route?: { params?: RootParams['user_profile_module'] } }) => {
  const { stack, options } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const isLoading = useLoading();
  const [isReady, setReady] = useState(false);

  // Once, whereas `stack` is followed.
  useEffect(() => {
    dispatch(openProfile(options));
    const timer = setTimeout(() => setReady(true), 50);
    // Leaving within the 50 ms stops the timer, so it doesn't set state on a component that is
    // gone.
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={commonStyles.screen}>
      {isReady && <Navigations stack={stack} />}
      {isLoading && <Placeholder />}
    </View>
  );
};
