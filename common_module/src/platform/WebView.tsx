/*
 * Shows a page in the phone's own web view. The source goes through `startOf` first, which also
 * decides whether a loading state is shown. The load event is unwrapped before the caller gets it.
 */
import { StyleSheet } from 'react-native';
import { WebView as PlatformWebView } from 'react-native-webview';
import { hasPage, startOf, type WebViewProps } from './webViewProps';

/**
 * Spread after the caller's props, so these win over them.
 */
const INERT = {
  javaScriptEnabled: false,
  domStorageEnabled: false,
  allowFileAccess: false,
  allowFileAccessFromFileURLs: false,
  allowUniversalAccessFromFileURLs: false,
  setSupportMultipleWindows: false,
  // An address that is not listed would be handed to the system without asking.
  originWhitelist: ['*'],
  // A tapped link to any other address is refused.
  onShouldStartLoadWithRequest: ({ url }: { url: string }) => url === 'about:blank',
};

export const WebView = ({
  isInert,
  onLoadEnd,
  onNavigationStateChange,
  ...props
}: WebViewProps) => (
  <PlatformWebView
    {...props}
    {...(isInert && INERT)}
    source={startOf(props.source)}
    startInLoadingState={hasPage(startOf(props.source))}
    scalesPageToFit
    onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent)}
    onNavigationStateChange={onNavigationStateChange}
    style={[styles.fill, props.style]}
  />
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
