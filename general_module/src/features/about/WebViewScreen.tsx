/*
 * Shows the page given by the route parameters under a header.
 */
import { WebView } from '@common/platform/WebView';
import { Header } from '@common/ui/Header';
import { Colors } from '@general/core/colors';
import { useGeneralParams } from '@general/core/navigation';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Unlike the kit's `WebPage` it never cuts its title: that names a legal document. */
export const WebViewScreen = () => {
  // The host may open the screen without parameters, so both can be undefined; the address then
  // becomes an empty string.
  const { title, uri } = useGeneralParams<'WebViewScreen'>();
  // Stays empty until a load ends, and is shown only if the route's title is missing or empty.
  const [pageTitle, setPageTitle] = useState('');
  return (
    <View style={styles.screen}>
      <Header title={title || pageTitle} />
      <WebView
        source={{ uri: uri ?? '' }}
        onLoadEnd={(page) => setPageTitle(page.title)}
        testID="general_web_view"
      />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
