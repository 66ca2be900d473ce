import type { ServerPopup } from '@common/state/types';
import { code, list, type Reader, record, shown, text } from './read';

const item = record({
  item_type: code(),
  content: text,
  link_text: text,
  link_url: text,
  highlight_text: text,
  highlight_color: text,
});

/** An explanation that the server has written. What can't be read of it isn't shown. */
export const serverPopup = shown(
  record({
    popup_type: text,
    icon: text,
    popup_items: shown(list(shown(item))),
  }) as Reader<ServerPopup>,
);
export const serverPopups = shown(list(serverPopup));
