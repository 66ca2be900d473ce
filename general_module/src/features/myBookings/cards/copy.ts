/*
 * Copies a text and shows one toast: 'copied' if the awaited copy reports success, else the
 * general failure text.
 */
import { copyText } from '@common/platform/clipboard';
import { Toast } from '@common/ui/Toast';
import { myBookingsTranslate, translate } from '@general/translate';

export const copyAndTell = async (text: string) =>
  Toast.show(
    (await copyText(text)) ? myBookingsTranslate('copied') : translate('somethingWentWrong'),
  );
