import { EmptyScreen } from '@common/ui/EmptyScreen';

export const WebViewScreen = () => <EmptyScreen name="Web page" />;
