/*
 * Draws a grey caption and adds the colon itself, so callers pass bare text.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';

export const Label = ({ text }: { text: string }) => (
  <NormalText size={14} color={Colors.warmGreyTwo}>{`${text}:`}</NormalText>
);
