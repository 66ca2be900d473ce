/*
 * Shows the web page whose address comes with the route, under a header that carries the page's
 * title. The title is unknown until the page has loaded, so it is kept in state and set when a
 * load ends.
 */
import { WebView } from '@common/platform/WebView';
import { Header } from '@common/ui/Header';
import { Text } from '@common/ui/Text';
import type { BookingScreens } from '@maritime/core/navigation';
import { MaritimeColors } from '@maritime/ui/colors';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** A port's information, a policy or a foot note's link, under the page's own title. */
export const WebViewScreen = () => {
  const { params } = useRoute<RouteProp<BookingScreens, 'WebView'>>();
  // Follows each finished load, also after a link within the page; one that gives no title clears
  // the last.
  const [title, setTitle] = useState('');
  return (
    <View style={styles.screen}>
      <Header
        renderTitle={
          <Text size={18} numberOfLines={1} accessibilityRole="header" testID="tv_title_bar">
            {title}
          </Text>
        }
      />
      <WebView
        source={{ uri: params?.uri ?? '' }}
        onLoadEnd={(page) => setTitle(page.title ?? '')}
        testID="web_page"
      />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: MaritimeColors.white } });
