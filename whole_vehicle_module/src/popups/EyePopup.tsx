import type { ServerPopup } from '@common/state/types';
import { EyePopup as CommonEyePopup } from '@common/ui/EyePopup';
import { openWebPageSoon } from '@vehicle/ui/dialogs/openWebPage';

/** The kit's popup gives these a role. In this module only the types of a family have one. */
const PLAIN_TYPES = ['subtitle', 'content'];

/** An explanation whose content the server defines. */
export const EyePopup = ({ popup, onClose }: { popup?: ServerPopup; onClose: () => void }) => {
  const popup_items = popup?.popup_items?.map((item) =>
    PLAIN_TYPES.includes(item.item_type) ? { ...item, item_type: '' } : item,
  );
  return (
    <CommonEyePopup
      popup={{ ...popup, popup_items }}
      onClose={onClose}
      onPressLink={(_text, address) => openWebPageSoon(address)}
    />
  );
};
