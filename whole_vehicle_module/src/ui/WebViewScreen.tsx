import { WebPage, type WebPageParams } from '@common/ui/WebPage';
import { type RouteProp, useRoute } from '@react-navigation/native';

export type WebViewScreenParams = WebPageParams;

/** A web page in the module's own stacks. */
export const WebViewScreen = () => {
  const { params } = useRoute<RouteProp<{ WebViewScreen: WebViewScreenParams | undefined }>>();
  return <WebPage {...params} titleStyle={{ fontSize: 18 }} />;
};
