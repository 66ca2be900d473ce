import { EmptyScreen } from '@common/ui/EmptyScreen';

export const App = (_launch: Record<string, unknown>) => <EmptyScreen name="Maritime" />;
