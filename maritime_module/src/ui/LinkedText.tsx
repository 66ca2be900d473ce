/*
 * Shows a text with at most one link in it and opens the link's page in the booking stack's web
 * view.
 */
import { Text, type TextProps } from '@common/ui/Text';
import { BOOKING_STACK, useBookingNavigation } from '../core/navigation';
import type { TextPart } from '../core/utils';
import { MaritimeColors } from './colors';

export const useOpenWebPage = () => {
  const navigation = useBookingNavigation();
  return (uri?: string) => navigation.navigate(BOOKING_STACK.WEB_VIEW, { uri });
};

/**
 * Joins the parts without a separator, so the spaces around a link must be in the parts
 * themselves.
 */
export const plainTextOf = (parts: TextPart[]) => parts.map(({ text }) => text).join('');

/** A server's text as `splitAtLink` cuts it: the second part opens its page. */
export const LinkedText = ({ parts, ...text }: TextProps & { parts: TextPart[] }) => {
  const openWebPage = useOpenWebPage();
  // Up to three parts are drawn. A text without a link has just the first, and the other two are
  // skipped.
  const [before, link, after] = parts;
  return (
    <Text {...text}>
      {before?.text}
      {link && (
        <Text
          medium
          size={text.size}
          useRF={text.useRF}
          color={MaritimeColors.grassTwo}
          accessibilityRole="link"
          onPress={() => openWebPage(link.link)}
        >
          {link.text}
        </Text>
      )}
      {after?.text}
    </Text>
  );
};
