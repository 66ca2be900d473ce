import { Toast } from '@common/ui/Toast';

/** Most browsers have no share sheet: there the text is shown. */
export const shareText = async (message: string) => {
  if ('share' in navigator) await navigator.share({ text: message }).catch(() => undefined);
  else Toast.show(message);
};
