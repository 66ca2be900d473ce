import { type ImageSize, readImageSize } from '@common/platform/imageSize';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { myBookingsTranslate } from '@general/translate';
import dayjs from 'dayjs';
import type { CallToAction, NotificationItem } from './api';

/** What a row leaves for its picture and its buttons. */
export const CONTENT_WIDTH = SCREEN_WIDTH - 30;

export type PreparedNotification = Omit<NotificationItem, 'action'> & {
  action: CallToAction[];
  imageDimension?: ImageSize;
};

const fitted = (size?: ImageSize) =>
  size?.width && size.height
    ? { width: CONTENT_WIDTH, height: (size.height * CONTENT_WIDTH) / size.width }
    : undefined;

/** Pictures are measured first, so that no row changes its height once it is drawn. */
export const prepare = (items: NotificationItem[] | null) =>
  Promise.all(
    (items || []).map(
      async (item): Promise<PreparedNotification> => ({
        ...item,
        action: (item.action ?? []).flatMap((one) =>
          one && one.actionType !== 'default' ? [one] : [],
        ),
        imageDimension: item.image ? fitted(await readImageSize(item.image)) : undefined,
      }),
    ),
  );

export const formatDateTime = (createdAt: NotificationItem['createdAt'], isPh: boolean) => {
  const time = dayjs(createdAt ?? null).locale('en');
  if (!time.isValid()) return '';
  const month = myBookingsTranslate(`format_short_month.month_${time.month()}`);
  return `${time.format(isPh ? 'h:mm a' : 'H:mm')}, ${time.date()}-${month}-${time.format('YY')}`;
};

/** A button may lead to a page or to another app, but never to a script or into the phone's files. */
export const isSafeLink = (value: unknown): value is string => {
  if (typeof value !== 'string') return false;
  // Address parsers skip blanks and control characters.
  const address = [...value].filter((sign) => sign > ' ').join('');
  return address !== '' && !/^(javascript|data|file|content|intent):/i.test(address);
};
