import { type RootParams, useAppNavigation } from '@common/navigation/navigation';
import { WebView } from '@common/platform/WebView';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const LONGEST_TITLE = 30;

const shorten = (title: string) =>
  title.length > LONGEST_TITLE ? `${title.slice(0, LONGEST_TITLE)}...` : title;

const Page = ({ uri = '', title = '', leftIconPress }: RootParams['web_view']) => {
  const [shownTitle, setShownTitle] = useState(title);
  const { goBack } = useAppNavigation();
  const { top } = useSafeAreaInsets();

  const leave = () => {
    goBack();
    leftIconPress?.();
  };

  return (
    <View style={styles.screen}>
      <Header
        title={shorten(shownTitle)}
        titleStyle={styles.title}
        containerStyle={{ marginTop: top }}
        onBackPress={leave}
        hardwareBackPressDependencies={[leftIconPress]}
      />
      <WebView
        source={{ uri: uri.trim() }}
        showsVerticalScrollIndicator={false}
        onLoadEnd={(page) => setShownTitle((shown) => shown || page.title || '')}
      />
    </View>
  );
};

/** A web page inside the application, for any module. Another address is another page. */
export const WebViewScreen = () => {
  const { params } = useRoute<RouteProp<Pick<RootParams, 'web_view'>>>();
  return <Page key={params?.uri} {...params} />;
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  title: { color: Colors.black, marginHorizontal: 16 },
});
