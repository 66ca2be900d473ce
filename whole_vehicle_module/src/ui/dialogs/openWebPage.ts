import { openRoute } from '@common/navigation/navigation';

/** Shows a page over whichever screen the popup stands on. */
export const openWebPage = (uri?: string, title?: string) => openRoute('web_view', { uri, title });
