import { convertJSON as readJSON } from '@common/utils/convertJSON';
import deployment from 'deployment-settings';

export { isLoggedUser } from '@common/state/business';

export { openCSSupportPopup } from '@common/state/support';

/** Unlike the shared one, this makes an empty record of an absent value. */
export const convertJSON = (value: unknown) => readJSON(value) ?? {};

/** Whether a link leads into the app itself. */
export const isDeeplinkOfKarvellon = (link: string) =>
  ['karvellon-user', 'quelvantrope-user', deployment.frontPage?.shortLinkHost].some(
    (mark) => !!mark && link.includes(mark),
  );

/** The parts that are there, joined. */
export const joined = (parts: unknown[], separator = ' ') => parts.filter(Boolean).join(separator);
