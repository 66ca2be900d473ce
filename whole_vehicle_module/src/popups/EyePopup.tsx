import type { ServerPopup } from '@common/state/types';
import { EyePopup as CommonEyePopup } from '@common/ui/EyePopup';
import { openWebPage } from '@vehicle/ui/dialogs/openWebPage';

/** An explanation whose content the server defines. */
export const EyePopup = ({ popup, onClose }: { popup?: ServerPopup; onClose: () => void }) => (
  <CommonEyePopup
    popup={popup}
    onClose={onClose}
    onPressLink={(_text, address) => setTimeout(() => openWebPage(address), 200)}
  />
);
