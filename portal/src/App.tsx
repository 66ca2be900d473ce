import { EmptyScreen } from '@common/ui/EmptyScreen';

export const App = () => <EmptyScreen name="Portal" />;
