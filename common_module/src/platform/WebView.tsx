import { StyleSheet } from 'react-native';
import { WebView as PlatformWebView } from 'react-native-webview';
import { hasPage, startOf, type WebViewProps } from './webViewProps';

export const WebView = ({ onLoadEnd, onNavigationStateChange, ...props }: WebViewProps) => (
  <PlatformWebView
    {...props}
    source={startOf(props.source)}
    startInLoadingState={hasPage(startOf(props.source))}
    scalesPageToFit
    onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent)}
    onNavigationStateChange={onNavigationStateChange}
    style={[styles.fill, props.style]}
  />
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
