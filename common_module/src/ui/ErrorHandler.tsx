import { type ReactNode, useEffect, useState } from 'react';
import { DialogV1 } from './DialogV1';

type ErrorHandlerProps = { message?: string; icon?: ReactNode; onClose?: () => void };

/** A message that is there from the start and hides itself once, then tells its owner. */
export const ErrorHandler = ({ message, icon, onClose }: ErrorHandlerProps) => {
  const [isVisible, setVisible] = useState(true);
  const hide = () => setVisible(false);

  useEffect(() => {
    if (!isVisible) onClose?.();
  }, [isVisible]);

  return (
    <DialogV1
      isVisible={isVisible}
      description={message}
      icon={icon}
      removeFooter
      onBackdropPress={hide}
      onRequestClose={hide}
    />
  );
};
