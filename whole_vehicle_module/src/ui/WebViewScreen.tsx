import { useAppNavigation } from '@common/navigation/navigation';
import { WebView } from '@common/platform/WebView';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export type WebViewScreenParams = {
  uri?: string;
  /** Without one, the page's own title shows once it has loaded. */
  title?: string;
  /** Runs after the back arrow has led back. The phone's own back button leaves it out. */
  leftIconPress?: () => void;
};

const LONGEST_TITLE = 30;

const shorten = (title: string) =>
  title.length > LONGEST_TITLE ? `${title.slice(0, LONGEST_TITLE)}...` : title;

/** A web page in the module's own stacks. */
export const WebViewScreen = () => {
  const { params } = useRoute<RouteProp<{ WebViewScreen: WebViewScreenParams | undefined }>>();
  const { uri = '', title = '', leftIconPress } = params ?? {};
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
        onLeftIconPress={leave}
      />
      <WebView
        source={{ uri }}
        showsVerticalScrollIndicator={false}
        onLoadEnd={(page) => setShownTitle((shown) => shown || page.title || '')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  title: { color: Colors.black, fontSize: 18, marginHorizontal: 16 },
});
