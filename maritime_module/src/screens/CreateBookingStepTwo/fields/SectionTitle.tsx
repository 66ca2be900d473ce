/*
 * Draws the caption above a field, with an icon before it when the field is at fault and a note in
 * brackets when it may be left empty. The title stays on one line by using a smaller font where
 * room is short.
 */
import { Text } from '@common/ui/Text';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { ErrorIcon } from '@maritime/ui/icons/controls';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { CAPTION_MARGIN } from './layout';

type SectionTitleProps = {
  title: string;
  error?: boolean;
  optional?: boolean;
  /**
   * Caps how far the system's text size enlarges the title. The note in brackets does not receive
   * it.
   */
  maxFontSizeMultiplier?: number;
  /**
   * Reports the row without its bottom margin, which is why Commodity adds CAPTION_MARGIN to the
   * height it measures.
   */
  onLayout?: ViewProps['onLayout'];
};

export const SectionTitle = ({
  title,
  error,
  optional = false,
  maxFontSizeMultiplier,
  onLayout,
}: SectionTitleProps) => (
  <View onLayout={onLayout} style={styles.row}>
    {error && (
      <View testID="imgFieldError">
        <ErrorIcon />
      </View>
    )}
    <Text
      size={16}
      numberOfLines={1}
      adjustsFontSizeToFit
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={styles.title}
    >
      {title}
    </Text>
    {optional && (
      <Text size={15} color={MaritimeColors.warmGrey}>
        ({translate('optional')})
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: CAPTION_MARGIN },
  // A Thai line is higher than a Latin one, and the boxes of a row must stay level.
  title: { flexShrink: 1, lineHeight: 24 },
});
