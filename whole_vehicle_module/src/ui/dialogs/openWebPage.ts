import { hasInnerScreen, openInnerScreen, openRoute } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';

/** Shows a page in the stack that the popup stands on, or over a screen that has no stack. */
export const openWebPage = (uri?: string, title?: string) => {
  const screen = CREATE_STACK.WEB_VIEW_SCREEN;
  if (hasInnerScreen(screen)) openInnerScreen(screen, { uri, title });
  else openRoute('web_view', { uri, title });
};

/** For the link of a popup that is on its way out. */
export const openWebPageSoon = (uri?: string) => void setTimeout(() => openWebPage(uri), 200);
