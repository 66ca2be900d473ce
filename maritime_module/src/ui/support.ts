import { getSupportWays } from '@common/state/support';
import type { ServerConfig } from '@common/state/types';

export { openCSSupportPopup } from '@common/state/support';

/** Whether customer service takes chats or calls from this kind of customer. */
export const shouldShowCSButton = (
  settings: ServerConfig | null | undefined,
  isBusiness: boolean,
) => {
  const { canChat, canCall } = getSupportWays(settings, isBusiness);
  return canChat || canCall;
};
