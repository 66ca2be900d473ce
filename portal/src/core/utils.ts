import { copyText } from '@common/platform/clipboard';
import { Toast } from '@common/ui/Toast';
import { convertJSON as readJSON } from '@common/utils/convertJSON';
import deployment from 'deployment-settings';
import { translate } from '../translate';

export { isLoggedUser } from '@common/state/business';

export { openCSSupportPopup } from '@common/state/support';

/** Unlike the shared one, this makes an empty record of an absent value. */
export const convertJSON = (value: unknown) => readJSON(value) ?? {};

/** Whether a link leads into the app itself. */
export const isDeeplinkOfKarvellon = (link: string) =>
  ['karvellon-user', 'quelvantrope-user', deployment.frontPage?.shortLinkHost].some(
    (mark) => !!mark && link.includes(mark),
  );

export const copyAndTell = async (text: string) => {
  if (await copyText(text)) Toast.show(translate('copied'));
};

/** The parts that are there, joined. */
export const joined = (parts: unknown[], separator = ' ') => parts.filter(Boolean).join(separator);
