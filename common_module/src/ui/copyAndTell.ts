import { somethingWentWrong } from '@common/i18n/translate';
import { copyText } from '@common/platform/clipboard';
import { Toast } from './Toast';

/** `told` is said once the text is on the clipboard. */
export const copyAndTell = async (text: string, told: string) =>
  Toast.show((await copyText(text)) ? told : somethingWentWrong());
