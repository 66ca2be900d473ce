/*
 * Shows one of two dialogs before a copy: a refusal when the maximum is passed, or a reminder that
 * lets the user proceed.
 */
import { Icons } from '@common/icons/Icons';
import { DialogV1 } from '@common/ui/DialogV1';
import { translate } from '@general/translate';

type CopyWarningPopupProps = {
  isVisible: boolean;
  /** Given when more than this is ticked: nothing can be copied then. */
  maximum?: number;
  /**
   * With a single company the copy runs while the reminder is still open, so its button shows the
   * progress.
   */
  isBusy: boolean;
  onClose: () => void;
  onProceed: () => void;
};

export const CopyWarningPopup = (props: CopyWarningPopupProps) => {
  const { isVisible, maximum, isBusy, onClose, onProceed } = props;
  // The maximum comes first: when both limits are passed, this dialog has no footer and so no way
  // to proceed.
  if (maximum) {
    return (
      <DialogV1
        isVisible={isVisible}
        icon={<Icons.MaximumCopyIcon />}
        description={translate('maximumCopyMsg', { value: maximum })}
        removeFooter
        onBackdropPress={onClose}
        onRequestClose={onClose}
      />
    );
  }
  return (
    <DialogV1
      isVisible={isVisible}
      icon={<Icons.ReminderCopyIcon />}
      description={translate('reminderCopyMsg')}
      rightButtonTitle="Proceed"
      isRightBtnLoading={isBusy}
      onLeftBtnPress={onClose}
      onRightBtnPress={onProceed}
      onRequestClose={onClose}
    />
  );
};
