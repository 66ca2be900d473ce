import { isWebAddress } from '@common/api/addresses';
import type { StyleProp, ViewStyle } from 'react-native';

export type WebPage = { url: string; title: string };

/** Shows the platform's loading indicator until the page is there, and fits the page's width. */
export type WebViewProps = {
  source: { uri: string } | { html: string };
  /** For a stranger's HTML text: it is only drawn. No script runs, no file is read, no link leads on. */
  isInert?: boolean;
  onLoadStart?: () => void;
  onLoadEnd?: (page: WebPage) => void;
  /** Each address that the page leads to. */
  onNavigationStateChange?: (page: WebPage) => void;
  showsVerticalScrollIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** No end of loading is told of a page without an address: its spinner would stay. */
export const hasPage = (start: WebViewProps['source']) => !('uri' in start) || start.uri !== '';

/** A page starts at a web address or nowhere: never at a file, a script or another app. */
export const startOf = (source: WebViewProps['source']) => {
  if (!('uri' in source)) return source;
  const uri = String(source.uri).trim();
  return { ...source, uri: isWebAddress(uri) ? uri : '' };
};
