/*
 * Draws two notices that show the server's message unchanged in a DialogV2. Both hand onClose to
 * the surrounding area and to the dialog, so either can close them.
 */
import { translate } from '@vehicle/translate';
import { DialogV2, PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { Images } from '@vehicle/ui/images';

// The server says why it refused. A tap anywhere closes the notice.

type NoticeProps = { message: string; onClose: () => void };

export const ServerMaintenance = ({ message, onClose }: NoticeProps) => (
  <PopupArea onPress={onClose}>
    <DialogV2
      title={translate('serverMaintaince')}
      mainIcon={Images.serverMaintenance}
      subTitle={message}
      onClose={onClose}
    />
  </PopupArea>
);

/**
 * Has no title: the message alone explains why the driver can't be assigned.
 */
export const DriverNotMatchRequirement = ({ message, onClose }: NoticeProps) => (
  <PopupArea onPress={onClose}>
    <DialogV2 mainIcon={Images.icInvalidDriver} subTitle={message} onClose={onClose} />
  </PopupArea>
);
