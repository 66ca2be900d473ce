/*
 * Shows a web page under the profile header, whose spinner follows the start and end of the page's
 * loading. Without a `url` it draws nothing and goes back.
 */
import { WebView } from '@common/platform/WebView';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ProfileScreens } from '../core/navigation';
import { Header } from './Header';
import { commonStyles } from './styles';

export const WebviewScreen = ({
  route,
  navigation,
}: NativeStackScreenProps<ProfileScreens, 'WebViewScreen'>) => {
  const { url, title } = route.params ?? {};
  const [isLoading, setLoading] = useState(false);

  // The user may have moved on within the 300 ms, so the step back is taken only while this screen
  // has the focus.
  useEffect(() => {
    if (!url) setTimeout(() => navigation.isFocused() && navigation.goBack(), 300);
  }, [url, navigation]);

  if (!url) return null;
  return (
    <View style={commonStyles.screen}>
      <Header title={title} loading={isLoading} />
      <WebView
        source={{ uri: url }}
        onLoadStart={() => setLoading(true)}
        onLoadEnd={() => setLoading(false)}
      />
    </View>
  );
};
