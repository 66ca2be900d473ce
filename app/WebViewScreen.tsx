import type { RootParams } from '@common/navigation/navigation';
import { WebPage } from '@common/ui/WebPage';
import { type RouteProp, useRoute } from '@react-navigation/native';

/** A web page inside the application, for any module. Another address is another page. */
export const WebViewScreen = () => {
  const { params } = useRoute<RouteProp<Pick<RootParams, 'web_view'>>>();
  return <WebPage key={params?.uri} {...params} tellsEveryBack />;
};
