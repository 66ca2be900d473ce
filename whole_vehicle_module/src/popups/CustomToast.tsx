import { ToastBar } from '@common/popups/ToastBar';
import { translate } from '@vehicle/translate';

type CustomToastProps = {
  /** A key of the module's texts. */
  content: string;
  /** Called once the toast has slid away. */
  closeModal: () => void;
};

export const CustomToast = ({ content, closeModal }: CustomToastProps) => (
  <ToastBar text={translate(content)} closeModal={closeModal} />
);
