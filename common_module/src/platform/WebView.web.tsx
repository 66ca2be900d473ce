/*
 * Shows a page in an iframe, with a spinner over it until the first load ends. News of a loaded
 * page comes from the frame's load event or from a message of the page inside, and both end in
 * `loaded`, which tells the caller.
 */
import { Colors } from '@common/ui/colors';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { hasPage, startOf, type WebPage, type WebViewProps } from './webViewProps';

/**
 * For another site's page `contentDocument` is null: the title stays empty, and the address is the
 * one the frame was given, not where it has gone since.
 */
const pageIn = (frame: HTMLIFrameElement): WebPage => {
  try {
    const { title = '', URL: url = frame.src } = frame.contentDocument ?? {};
    return { title, url };
  } catch {
    // A browser keeps other sites' pages to themselves.
    return { title: '', url: frame.src };
  }
};

export const WebView = ({
  source,
  isInert,
  onLoadStart,
  onLoadEnd,
  onNavigationStateChange,
  style,
  testID,
}: WebViewProps) => {
  // Never set back to true, so later pages load without the spinner.
  const [isLoading, setLoading] = useState(true);
  const start = startOf(source);
  // A frame tells only of the start of its first page.
  const started = useEffectEvent(() => onLoadStart?.());
  useEffect(() => started(), []);

  const loaded = (page: WebPage) => {
    setLoading(false);
    onNavigationStateChange?.(page);
    onLoadEnd?.(page);
  };
  // Another site's page can tell by a message where the frame has gone.
  const frame = useRef<HTMLIFrameElement>(null);
  // Messages from other windows are ignored. As an effect event it calls the newest callbacks,
  // though the listener below is added only once.
  const hear = useEffectEvent(({ source: sender, data }: MessageEvent) => {
    if (sender === frame.current?.contentWindow && data?.loadedPage) loaded(data.loadedPage);
  });
  useEffect(() => {
    const listener = (message: MessageEvent) => hear(message);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <View style={[styles.fill, style]} testID={testID}>
      <iframe
        ref={frame}
        title="page"
        sandbox={isInert ? '' : undefined}
        {...('uri' in start ? { src: start.uri || 'about:blank' } : { srcDoc: start.html })}
        style={{ border: 0, width: '100%', height: '100%' }}
        onLoad={({ currentTarget }) => loaded(pageIn(currentTarget))}
      />
      {isLoading && hasPage(start) && (
        <ActivityIndicator size="large" color={Colors.forest} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
