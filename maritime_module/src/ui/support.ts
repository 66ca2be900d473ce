import { toggleFullScreenView } from '@common/state/actions';
import { getStore } from '@common/state/store';
import type { ServerConfig } from '@common/state/types';

export const openCSSupportPopup = () => {
  getStore().dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }));
};

/** Whether customer service takes chats or calls from this kind of customer. */
export const shouldShowCSButton = (
  settings: ServerConfig | null | undefined,
  isBusiness: boolean,
) =>
  Boolean(
    isBusiness
      ? settings?.contact_cs_business_chat_service || settings?.contact_cs_business_call_service
      : settings?.contact_cs_individual_chat_service ||
          settings?.contact_cs_individual_call_service,
  );
