/*
 * Gives each exported screen an empty page with a fixed name, independent of state and parameters.
 */
import { EmptyScreen } from '@common/ui/EmptyScreen';

export const GeneralModule = () => <EmptyScreen name="General" />;
export const NoticationCenter = () => <EmptyScreen name="Notification centre" />;
export const FreshChatScreen = () => <EmptyScreen name="Customer service" />;
export const WalletNavigationStack = () => <EmptyScreen name="Wallet" />;
