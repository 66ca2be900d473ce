import { useAppNavigation } from '@common/navigation/navigation';
import { WebView } from '@common/platform/WebView';
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from './colors';
import { Header } from './Header';

const LONGEST_TITLE = 30;

const shorten = (title: string) =>
  title.length > LONGEST_TITLE ? `${title.slice(0, LONGEST_TITLE)}...` : title;

export type WebPageParams = {
  uri?: string | null;
  /** Without one, the page's own title shows once it has loaded. */
  title?: string | null;
  /** Runs after the back arrow has led back. */
  leftIconPress?: () => void;
};

type WebPageProps = WebPageParams & {
  titleStyle?: StyleProp<TextStyle>;
  /** The phone's own back button runs `leftIconPress`, too. */
  tellsEveryBack?: boolean;
};

/** A screen with a web page under its title. */
export const WebPage = ({
  uri,
  title,
  leftIconPress,
  titleStyle,
  tellsEveryBack = false,
}: WebPageProps) => {
  const [shownTitle, setShownTitle] = useState(title ?? '');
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
        titleStyle={[styles.title, titleStyle]}
        containerStyle={{ marginTop: top }}
        onLeftIconPress={leave}
        onBackPress={tellsEveryBack ? leave : undefined}
        hardwareBackPressDependencies={[leftIconPress]}
      />
      <WebView
        source={{ uri: uri?.trim() ?? '' }}
        showsVerticalScrollIndicator={false}
        onLoadEnd={(page) => setShownTitle((shown) => shown || page.title || '')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  title: { color: Colors.black, marginHorizontal: 16 },
});
