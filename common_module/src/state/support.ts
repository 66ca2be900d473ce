import { toggleFullScreenView } from './actions';
import { getStore } from './store';
import type { ServerConfig } from './types';

export const openCSSupportPopup = () => {
  getStore().dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }));
};

/** The ways in which customer service can be reached by this kind of customer. */
export const getSupportWays = (settings: ServerConfig | null | undefined, isBusiness: boolean) => {
  const kind = isBusiness ? 'business' : 'individual';
  return {
    canChat: Boolean(settings?.[`contact_cs_${kind}_chat_service`]),
    canCall: Boolean(settings?.[`contact_cs_${kind}_call_service`]),
  };
};
