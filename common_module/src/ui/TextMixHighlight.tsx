/*
 * Shows a text in which a link and a highlighted part stand out from the rest. The content is cut
 * into runs, each with a kind; plain runs are returned as bare strings and the others become
 * nested texts, with a press handler on links. Missing or empty content shows the default text, or
 * nothing.
 */
import type { TextStyle } from 'react-native';
import { Colors } from './colors';
import { FONTS } from './fonts';
import { Text } from './Text';
import { cutIntoRuns } from './textRuns';

export type TextMixHighlightProps = {
  content?: string | null;
  link_text?: string | null;
  highlight_text?: string | null;
  highlight_color?: string | null;
  /** Shown when there is no content. */
  defaultText?: string;
  textStyle?: TextStyle;
  /**
   * Receives the text of the pressed run, not an address.
   */
  onPressLink?: (text: string) => void;
};

/** A text with one highlighted span and one link in it. */
export const TextMixHighlight = ({
  content,
  link_text,
  highlight_text,
  highlight_color,
  defaultText,
  textStyle,
  onPressLink,
}: TextMixHighlightProps) => {
  if (!content) return defaultText ? <Text style={textStyle}>{defaultText}</Text> : null;

  const runs = cutIntoRuns(content, link_text ?? '', highlight_text ?? '');
  return (
    <Text style={textStyle}>
      {runs.map(({ text, kind }, position) => {
        if (kind === 'plain') return text;
        const isLink = kind === 'link';
        // The nested Text sets its own colour and font, which would hide those of the outer one,
        // so textStyle is applied again. The span style after it then brings the font back to
        // regular, and the link or highlight colour comes last to win.
        return (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: runs are cut anew with every text
            key={position}
            accessibilityRole={isLink ? 'link' : undefined}
            onPress={isLink ? () => onPressLink?.(text) : undefined}
            style={[
              textStyle,
              styles.span,
              isLink
                ? styles.link
                : Boolean(highlight_color) && { color: highlight_color as string },
            ]}
          >
            {text}
          </Text>
        );
      })}
    </Text>
  );
};

const styles = {
  span: { fontFamily: FONTS.REGULAR },
  link: { color: Colors.green_44e952, textDecorationLine: 'underline' },
} as const;
